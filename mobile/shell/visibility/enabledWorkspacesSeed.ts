import type { WorkspaceKey } from '../workspaces/workspaceKey';

/**
 * The workspaces that people switch on and off, in the order in which the list is sent. Training is always on, and
 * the chat has its own sheet.
 */
export const LOCALLY_TOGGLEABLE_WORKSPACES = [
  'nutrition',
  'goals',
  'activity',
  'coaches',
  'poop',
  'corvantawords',
  'gyms',
] as const satisfies readonly WorkspaceKey[];

export type ToggleableWorkspace = (typeof LOCALLY_TOGGLEABLE_WORKSPACES)[number];
export type WorkspaceVisibility = Partial<Record<ToggleableWorkspace, boolean>>;

export const isToggleable = (key: unknown): key is ToggleableWorkspace =>
  LOCALLY_TOGGLEABLE_WORKSPACES.some((toggleable) => toggleable === key);

/** After a list was sent, the server may return the old one for this long. */
export const PUSH_SETTLE_MS = 15_000;

export type SeedDecision = { unknownServerKeys: string[] } & (
  | { action: 'apply'; visibility: Record<ToggleableWorkspace, boolean> }
  | { action: 'pushLocal' | 'none' }
);

/** Decides what to do with the server's list of enabled workspaces: adopt it, send the device's own, or neither. */
export function decideEnabledWorkspacesSeed({
  serverList,
  hasPendingLocalPush,
  localVisibility,
  msSinceLastSuccessfulPush,
}: {
  serverList: readonly unknown[] | null | undefined;
  hasPendingLocalPush: boolean;
  localVisibility: WorkspaceVisibility;
  msSinceLastSuccessfulPush?: number | null | undefined;
}): SeedDecision {
  const unknownServerKeys = [...new Set(serverList?.filter(isUnknownKey))];
  if (hasPendingLocalPush) return { action: 'pushLocal', unknownServerKeys };
  if (!serverList) {
    const hasChoice = shownKeys(localVisibility).length > 0;
    return { action: hasChoice ? 'pushLocal' : 'none', unknownServerKeys };
  }
  const sincePush = msSinceLastSuccessfulPush;
  // A negative time means that the clock was set back, so nothing is known about the last push.
  if (sincePush != null && sincePush >= 0 && sincePush < PUSH_SETTLE_MS) {
    return { action: 'none', unknownServerKeys };
  }
  return { action: 'apply', visibility: toVisibility(serverList), unknownServerKeys };
}

export const toVisibility = (list: readonly unknown[]) =>
  Object.fromEntries(LOCALLY_TOGGLEABLE_WORKSPACES.map((key) => [key, list.includes(key)])) as Record<
    ToggleableWorkspace,
    boolean
  >;

/** The complete list to send. It keeps the server's keys that only other clients know. */
export const buildEnabledWorkspacesPatchList = (
  visibility: WorkspaceVisibility,
  unknownServerKeys: readonly string[],
): string[] => [...new Set<string>([...shownKeys(visibility), ...unknownServerKeys])];

const shownKeys = (visibility: WorkspaceVisibility) =>
  LOCALLY_TOGGLEABLE_WORKSPACES.filter((key) => visibility[key] === true);

const isUnknownKey = (key: unknown): key is string =>
  typeof key === 'string' && key !== '' && !isToggleable(key);
