import { keepDeviceItem, peekDeviceItem } from '#/lib/stores/deviceItems';
import {
  type MainDestinationKey,
  isMainDestinationKey,
  mainDestinationForRoute,
} from '../navigation/mainDestinations';
import type { WorkspaceKey } from '../workspaces/workspaceKey';

/** Where people left off. This belongs to the device and outlives a sign-out. */
const LAST_WORKSPACE = 'super-nav-last-workspace';
const LAST_MAIN_TAB = 'last-main-tab';
const lastTabOf = (key: WorkspaceKey) => `super-nav-last-tab-${key}`;

/** Storing a place takes a moment, and the workspace may ask for it before that has ended. */
const newest = new Map<string, string>();
const read = (item: string) => newest.get(item) ?? peekDeviceItem(item);
function keep(item: string, place: string): Promise<void> {
  newest.set(item, place);
  return keepDeviceItem(item, place);
}

/** The stored text. The workspace may have been switched off since, or may not exist. */
export const getStoredWorkspaceKeySync = (): string | null => read(LAST_WORKSPACE);
export const setStoredWorkspaceKey = (key: WorkspaceKey) => void keep(LAST_WORKSPACE, key);

export const getStoredWorkspaceTabSync = (key: WorkspaceKey): string | null => read(lastTabOf(key));
export const setStoredWorkspaceTab = (key: WorkspaceKey, tab: string) => void keep(lastTabOf(key), tab);

/** The tab to start on, even if nothing useful is stored. */
export function getStoredMainTabSync(): MainDestinationKey {
  const destination = mainDestinationForRoute(read(LAST_MAIN_TAB) ?? '');
  return isMainDestinationKey(destination) ? destination : 'TodayTab';
}
export const setStoredMainTab = (tab: string): Promise<void> => keep(LAST_MAIN_TAB, tab);
