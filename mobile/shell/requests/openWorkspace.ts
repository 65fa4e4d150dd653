import type { WorkspaceKey } from '../workspaces/workspaceKey';
import { setStoredWorkspaceKey, setStoredWorkspaceTab } from './rememberedPlaces';
import { requestWorkspaceSwitch } from './workspaceSwitch';
import { requestWorkspaceTab } from './workspaceTabs';

/**
 * Opens a workspace from anywhere: now, when the pager is ready, or at the next start. A later call replaces an
 * earlier one that is still waiting.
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

/** Repeats one request until a listener accepts it. The next request replaces it. */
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
