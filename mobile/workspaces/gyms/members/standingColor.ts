import type { RosterMember } from '@corvanta/shared/src/gyms/members/MemberFile';

/** Of the word that says how it stands with somebody. */
export function standingColor({ checkedInNow, membershipStatus, needsPass }: RosterMember) {
  if (checkedInNow) return 'success';
  if (membershipStatus === 'PAST_DUE') return 'error';
  return needsPass ? 'warning' : 'textSecondary';
}
