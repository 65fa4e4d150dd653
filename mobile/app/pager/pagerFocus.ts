import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';

/** Which pane is in front, and what follows when the list of panes changes. */
export interface PagerFocus {
  keys: readonly WorkspaceKey[];
  index: number;
  /** The workspace last in front; it stays there while it is in the list. */
  focusedKey: WorkspaceKey;
  everActivated: ReadonlySet<WorkspaceKey>;
  /** The workspace that was open last time, kept until the real list of workspaces arrives. */
  remembered: string | null;
  /** Asks the pager to place itself on the pane without moving there. Every request has a number of its own. */
  anchor: { index: number; nonce: number };
}

export function startFocus(keys: readonly WorkspaceKey[], remembered: string | null): PagerFocus {
  const index = Math.max(0, indexOf(keys, remembered));
  const key = keys[index];
  return {
    keys,
    index,
    focusedKey: key ?? 'workout',
    everActivated: new Set(key && [key]),
    remembered: keys.length > 1 ? null : remembered,
    anchor: { index, nonce: 0 },
  };
}

export function withIndex(focus: PagerFocus, index: number): PagerFocus {
  const key = focus.keys[index];
  if (!key || (index === focus.index && key === focus.focusedKey)) return focus;
  const everActivated = focus.everActivated.has(key)
    ? focus.everActivated
    : new Set([...focus.everActivated, key]);
  return { ...focus, index, focusedKey: key, everActivated };
}

/** A jump: the pane is in front at once. */
export const withJumpTo = (focus: PagerFocus, index: number): PagerFocus => ({
  ...withIndex(focus, index),
  anchor: { index, nonce: focus.anchor.nonce + 1 },
});

/**
 * The list starts as a placeholder with one workspace, so the remembered one is restored once, when the real list
 * arrives. After that the workspace in front stays there. The first one takes its place when it is removed.
 */
export function withKeys(focus: PagerFocus, keys: readonly WorkspaceKey[]): PagerFocus {
  if (keys === focus.keys) return focus;
  const changed = { ...focus, keys, remembered: keys.length > 1 ? null : focus.remembered };
  const restored = indexOf(keys, focus.remembered);
  if (restored >= 0) return withJumpTo(changed, restored);
  const index = Math.max(0, indexOf(keys, focus.focusedKey));
  return index === focus.index ? withIndex(changed, index) : withJumpTo(changed, index);
}

const indexOf = (keys: readonly string[], key: string | null) => (key === null ? -1 : keys.indexOf(key));
