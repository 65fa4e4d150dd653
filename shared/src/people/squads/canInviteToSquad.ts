/**
 * Weighs optional flags where a missing one counts as false, so an empty standing may not invite;
 * privacy stops plain members but not admins.
 */
interface Standing {
  isPrivate?: boolean | undefined;
  isSquadAdmin?: boolean | undefined;
  isMember?: boolean | undefined;
  isHomeTeam?: boolean | undefined;
  isCoachSquad?: boolean | undefined;
}

/** Whether somebody may bring others into a squad. */
export const canInviteToSquad = ({ isPrivate, isSquadAdmin, isMember, isHomeTeam, isCoachSquad }: Standing) =>
  !isHomeTeam && !isCoachSquad && (isSquadAdmin === true || (isMember === true && !isPrivate));
