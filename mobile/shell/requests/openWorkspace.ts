import type { WorkspaceKey } from '../workspaces/workspaceKey';
import { setStoredWorkspaceKey, setStoredWorkspaceTab } from './rememberedPlaces';
import { requestWorkspaceSwitch } from './workspaceSwitch';
import { requestWorkspaceTab } from './workspaceTabs';

/**
 * Brings a workspace to the front from anywhere: now, as soon as the pager is there, or at the next start. The last call
 * wins: it ends the one before, whose workspace may still be awaited.
 */
export function openWorkspaceFromDeepLink(key: WorkspaceKey) {
  setStoredWorkspaceKey(key);
  askForSwitch(() => requestWorkspaceSwitch(key));
}

/** The same for one tab of a workspace. */
export function openWorkspaceTabFromDeepLink(key: WorkspaceKey, tab: string) {
  setStoredWorkspaceTab(key, tab);
  openWorkspaceFromDeepLink(key);
  askForTab(() => requestWorkspaceTab(key, tab));
}

const RETRY_EVERY_MS = 100;
const MOST_RETRIES = 20;

const askForSwitch = createAsking();
const askForTab = createAsking();

/** Repeats one request until somebody takes it; the next request takes its place. */
function createAsking() {
  let timer: ReturnType<typeof setInterval> | undefined;
  return (ask: () => boolean) => {
    clearInterval(timer);
    if (ask()) return;
    let retries = 0;
    const own = setInterval(() => {
      retries += 1;
      if (ask() || retries === MOST_RETRIES) clearInterval(own);
    }, RETRY_EVERY_MS);
    timer = own;
  };
}
