import type { GymBookingStatusEnum } from '../../api/valueSets/gymBookingStatusEnum.generated.ts';
import type { GymSlotKindEnum } from '../../api/valueSets/gymSlotKindEnum.generated.ts';
import type { BookingRules } from './BookingRules.ts';

/** Somebody in a class or on its waitlist. Guests have no `memberId`. */
export interface SlotBooking {
  bookingId: string;
  name: string;
  memberId?: string | null;
  photoUrl?: string | null;
  status: GymBookingStatusEnum;
  checkedIn: boolean;
  /** They can be checked out: whoever has gone home after a class stays checked in to it. */
  isHere?: boolean;
  spot?: number | null;
  forgiven?: boolean;
  feeCents?: number | null;
  feePaid?: boolean;
  /** Everybody else hears from the gym itself what becomes of the class. */
  hasApp?: boolean;
  /** The gym has booked them, not they themselves. */
  isByStaff?: boolean;
}

/** A class of the timetable, with who comes. */
export interface ScheduleSlot {
  slotId: string;
  title: string;
  kind: GymSlotKindEnum;
  /** From 0, Monday, to 6, Sunday. */
  dayOfWeek: number;
  /** After midnight, on the gym's clock. */
  startMinutes: number;
  durationMin: number;
  capacity: number;
  room: string;
  level: string;
  coachStaffId?: string | null;
  coachName?: string | null;
  category?: string | null;
  /** The word for a numbered place. Null when places aren't numbered. */
  spotLabel?: string | null;
  roster: SlotBooking[];
  /** Who waits longest comes first. */
  waitlist: SlotBooking[];
  /** In a dated timetable every slot is one date of a class. */
  date?: string | null;
  /** It takes place on this date alone. */
  oneTime?: boolean;
  /** It was taken off the timetable: this is one of the dates that had begun by then. */
  ended?: boolean;
  cancelled?: boolean;
  cancelReason?: string | null;
  substitute?: boolean;
  usualCapacity?: number | null;
  /** How the class is on its other dates. */
  usual?: Pick<ScheduleSlot, 'title' | 'startMinutes' | 'durationMin' | 'coachStaffId'>;
  /** On all dates to come, waitlists included. */
  bookedAhead: number;
  /** On the fullest of them. */
  mostBooked: number;
  /** Whoever waits first still gets a free place by themselves. */
  movesUp?: boolean;
}

export interface ScheduleCoach {
  staffId: string;
  displayName: string;
}

export interface OrgSchedule {
  /** Each slot has its date. Otherwise there are this week and the next one, without dates. */
  isDated: boolean;
  /** The gym's calendar day, and the minute of it. */
  today: string;
  minute: number;
  rules: BookingRules;
  coaches: ScheduleCoach[];
  slots: ScheduleSlot[];
}

export interface NewSlots {
  weekOffset?: number;
  date?: string;
  category?: string;
  spotLabel?: string;
  daysOfWeek: readonly number[];
  dayOfWeek: number;
  startMinutes: number;
  durationMin: number;
  title: string;
  kind: GymSlotKindEnum;
  room: string;
  level: string;
  capacity: number;
  coachStaffId: string | null;
  coachName: string | null;
}

export interface SlotPatch {
  title?: string;
  kind?: GymSlotKindEnum;
  dayOfWeek?: number;
  startMinutes?: number;
  durationMin?: number;
  capacity?: number;
  room?: string;
  level?: string;
  coachStaffId?: string;
  coachName?: string;
  clearCoach?: true;
  category?: string;
  spotLabel?: string;
}

export interface DeskBookingBody {
  bookingId: string;
  /** A member, or else a guest's name. */
  memberId?: string;
  name?: string;
  date?: string;
  spot?: number;
}

export interface DeskBookingOutcome {
  booking: SlotBooking;
  waitlist: SlotBooking[];
}

/**
 * "BOOKED" gives a free place to somebody who waits. Whoever is checked out once a class has begun was there all the same,
 * unless the check-in was a mistake.
 */
export type BookingChange =
  | { checkedIn: boolean; isMistake?: true }
  | { status: 'NO_SHOW' | 'BOOKED' }
  | { forgiven: boolean };

/** One date of a class is called off, given to somebody else or given other places. Null is as usual. */
export type SessionChange =
  | { cancelled: boolean; cancelReason?: string }
  | { coachStaffId: string | null }
  | { capacity: number | null };

export interface CopiedWeek {
  nextWeek: ScheduleSlot[];
}
