import { keepSecureItem, peekSecureItem } from '#/lib/stores/secureItems';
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

/** The device stores a place a step later than the workspace that it leads to may ask for it. */
const newest = new Map<string, string>();
const read = (item: string) => newest.get(item) ?? peekSecureItem(item);
function keep(item: string, place: string): Promise<void> {
  newest.set(item, place);
  return keepSecureItem(item, place);
}

/** As stored: the workspace may have been switched off since, or be none at all. */
export const getStoredWorkspaceKeySync = (): string | null => read(LAST_WORKSPACE);
export const setStoredWorkspaceKey = (key: WorkspaceKey) => void keep(LAST_WORKSPACE, key);

export const getStoredWorkspaceTabSync = (key: WorkspaceKey): string | null => read(lastTabOf(key));
export const setStoredWorkspaceTab = (key: WorkspaceKey, tab: string) => void keep(lastTabOf(key), tab);

/** A tab to start on, whatever is stored. */
export function getStoredMainTabSync(): MainDestinationKey {
  const destination = mainDestinationForRoute(read(LAST_MAIN_TAB) ?? '');
  return isMainDestinationKey(destination) ? destination : 'TodayTab';
}
export const setStoredMainTab = (tab: string): Promise<void> => keep(LAST_MAIN_TAB, tab);
