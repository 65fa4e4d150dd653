import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import type { Warmth } from './warmWindow';

interface PaneLifecycleOptions extends Warmth {
  count: number;
  index: number;
  livePins: ReadonlySet<WorkspaceKey>;
  everActivated: ReadonlySet<WorkspaceKey>;
  enabledKeys: readonly WorkspaceKey[];
}

/**
 * Decides which panes rest. All panes off screen do, except pinned ones and those that a gesture may bring in for
 * the first time: they must be built before they slide into view.
 */
export function createPaneLifecycle(options: PaneLifecycleOptions) {
  const { count, index, isSwiping, tourWarm, livePins, everActivated, enabledKeys } = options;
  return (pane: number) => {
    const key = enabledKeys[pane];
    const distance = Math.min((pane - index + count) % count, (index - pane + count) % count);
    const inSight = pane === index || tourWarm || (isSwiping && distance <= 1);
    const isPinned = key !== undefined && livePins.has(key);
    const isNew = key !== undefined && !everActivated.has(key);
    const isAwake = pane === index || tourWarm || isPinned || (inSight && isNew);
    return { paused: !isAwake, inSight };
  };
}
