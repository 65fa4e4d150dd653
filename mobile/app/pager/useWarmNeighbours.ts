import { useEffect } from 'react';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { fetchPaneAhead } from './workspacePanes';

/** Fetches the code of the workspaces that the next swipe may lead to. */
export function useWarmNeighbours(keys: readonly WorkspaceKey[], index: number) {
  useEffect(() => {
    const neighbours = [keys[index + 1] ?? keys[0], keys.at(index - 1)];
    const task = scheduleIdleTask(() => {
      for (const key of neighbours) if (key) fetchPaneAhead(key)?.catch(reportUnexpected);
    }, 2000);
    return task.cancel;
  }, [index, keys]);
}
