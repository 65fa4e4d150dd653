import type { GarminPush } from '@corvanta/shared/src/health/GarminSend';

/** The latest send of each of these items that is still on the watch. */
export function pushesFor(
  pushes: readonly GarminPush[] | null | undefined,
  entityIds: readonly string[],
): GarminPush[] {
  const latest = new Map<string, GarminPush>();
  for (const push of pushes ?? []) {
    const known = latest.get(push.entityId);
    if (entityIds.includes(push.entityId) && !(known && known.pushedAt >= push.pushedAt)) {
      latest.set(push.entityId, push);
    }
  }
  return [...latest.values()];
}
