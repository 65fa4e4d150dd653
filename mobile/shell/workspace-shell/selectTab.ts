import { shouldScrollWorkspaceTabToTop } from '../requests/tabScroll';
import type { WorkspaceConfig } from './workspaceConfig';

/** Links and stored tabs may name anything, even "constructor". */
export const hasScreen = (config: WorkspaceConfig, tab: string | null | undefined): tab is string =>
  tab != null && Object.hasOwn(config.screens, tab);

/**
 * Tells the workspace of a selection, which it may handle itself. Returns true when the open screen should scroll to
 * its top.
 */
export function announceSelection(config: WorkspaceConfig, tab: string, isReselect: boolean): boolean {
  const handledBySelect = config.onSelectTab?.(tab) === true;
  const handledByReselect = isReselect && !handledBySelect && config.onReselectTab?.(tab) === true;
  return shouldScrollWorkspaceTabToTop({ isReselect, handledBySelect, handledByReselect });
}
