import type { WorkspaceKey } from '../workspaces/workspaceKey';

/** What people switch themselves, in the order of a pushed list. Training is always on; the chat has its own sheet. */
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

/** A server that has just taken a list may still hand out the one before. */
export const PUSH_SETTLE_MS = 15_000;

export type SeedDecision = { unknownServerKeys: string[] } & (
  | { action: 'apply'; visibility: Record<ToggleableWorkspace, boolean> }
  | { action: 'pushLocal' | 'none' }
);

/** What to do when the server's list of enabled workspaces has arrived: adopt it, send the device's own, or neither. */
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
  // Below zero the clock has been set back since, which says nothing about the push.
  if (sincePush != null && sincePush >= 0 && sincePush < PUSH_SETTLE_MS) {
    return { action: 'none', unknownServerKeys };
  }
  const visibility = Object.fromEntries(
    LOCALLY_TOGGLEABLE_WORKSPACES.map((key) => [key, serverList.includes(key)]),
  ) as Record<ToggleableWorkspace, boolean>;
  return { action: 'apply', visibility, unknownServerKeys };
}

/** The whole list to send. Keys that only other clients know go back as they came. */
export const buildEnabledWorkspacesPatchList = (
  visibility: WorkspaceVisibility,
  unknownServerKeys: readonly string[],
): string[] => [...new Set<string>([...shownKeys(visibility), ...unknownServerKeys])];

const shownKeys = (visibility: WorkspaceVisibility) =>
  LOCALLY_TOGGLEABLE_WORKSPACES.filter((key) => visibility[key] === true);

const isUnknownKey = (key: unknown): key is string =>
  typeof key === 'string' && key !== '' && !isToggleable(key);
