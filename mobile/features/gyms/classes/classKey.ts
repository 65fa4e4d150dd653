import type { MemberGymClass } from '@corvanta/shared/src/gyms/MemberGym';

/** One class on one day. */
export const classKey = ({ slotId, date }: MemberGymClass) => `${slotId}:${date ?? ''}`;

/** The numbers of the places in its room. */
export const placesOf = ({ capacity }: MemberGymClass) =>
  Array.from({ length: capacity }, (_, place) => place + 1);
