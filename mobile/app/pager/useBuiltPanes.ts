import { useState } from 'react';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';

/** A pane is built when it first wakes, and then kept. */
export function useBuiltPanes(awake: readonly WorkspaceKey[]): ReadonlySet<WorkspaceKey> {
  const [built, setBuilt] = useState<ReadonlySet<WorkspaceKey>>(new Set(awake));
  if (awake.every((key) => built.has(key))) return built;
  const more = new Set([...built, ...awake]);
  setBuilt(more);
  return more;
}
