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

/** As stored: the workspace may have been switched off since, or be none at all. */
export const getStoredWorkspaceKeySync = (): string | null => peekSecureItem(LAST_WORKSPACE);
export const setStoredWorkspaceKey = (key: WorkspaceKey) => void keepSecureItem(LAST_WORKSPACE, key);

export const getStoredWorkspaceTabSync = (key: WorkspaceKey): string | null => peekSecureItem(lastTabOf(key));
export const setStoredWorkspaceTab = (key: WorkspaceKey, tab: string) =>
  void keepSecureItem(lastTabOf(key), tab);

/** A tab to start on, whatever is stored. */
export function getStoredMainTabSync(): MainDestinationKey {
  const destination = mainDestinationForRoute(peekSecureItem(LAST_MAIN_TAB) ?? '');
  return isMainDestinationKey(destination) ? destination : 'TodayTab';
}
export const setStoredMainTab = (tab: string): Promise<void> => keepSecureItem(LAST_MAIN_TAB, tab);
