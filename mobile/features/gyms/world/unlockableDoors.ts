import type { OrgRoleEnum } from '@corvanta/shared/src/api/valueSets/orgRoleEnum.generated';
import type { GymContext, GymDoor } from './GymWorld';

/** They open every door of their gym. */
const DOOR_ROLES: readonly OrgRoleEnum[] = ['OWNER', 'ADMIN'];

/** The doors of a gym that somebody may open: none where they have no seat. */
export function unlockableDoors(
  contexts: readonly GymContext[],
  doors: readonly GymDoor[],
  gymId: string,
): GymDoor[] {
  const seat = contexts.findLast((context) => context.kind === 'gym' && context.gymId === gymId);
  if (seat?.kind !== 'gym') return [];
  const opensAll = seat.role !== null && DOOR_ROLES.includes(seat.role);
  return doors.filter((door) => door.gymId === gymId && (opensAll || door.staffCanUnlock));
}
