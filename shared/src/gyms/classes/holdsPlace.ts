import type { SlotBooking } from './OrgSchedule.ts';

/** Whether somebody has a place in a class, and came or not. */
export const holdsPlace = ({ status }: Pick<SlotBooking, 'status'>) =>
  status === 'BOOKED' || status === 'NO_SHOW';
