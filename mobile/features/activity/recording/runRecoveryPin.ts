import { pinWorkspaceLive } from '#/shell/workspaces/livePins';
import { getActiveRunDraft } from './activeRunDraft';

let release: (() => void) | null = null;

/** Keeps the activity workspace running while a recording waits to be finished or saved. */
export async function initRunRecoveryPin(): Promise<void> {
  const draft = await getActiveRunDraft();
  if (draft) release ??= pinWorkspaceLive('activity');
}

export function releaseRunRecoveryPin() {
  release?.();
  release = null;
}
