import type { OrgViewer } from '@corvanta/shared/src/gyms/LiveOrg';
import { minutesUntil } from '@corvanta/shared/src/gyms/gymClock';
import { holdsPlace } from '@corvanta/shared/src/gyms/classes/holdsPlace';
import { viewerCan } from '@corvanta/shared/src/gyms/team/orgRights';
import { ORG_PERMISSION } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import type {
  OrgSchedule,
  ScheduleCoach,
  ScheduleSlot,
  SlotBooking,
} from '@corvanta/shared/src/gyms/classes/OrgSchedule';
import type { ServerContext } from '../../context.ts';
import { isBookedByStaff, type StoredBooking } from '../bookingRows.ts';
import { isComing, openBookings } from '../openBookings.ts';
import { openGyms, type StoredGym } from '../openGyms.ts';
import { openMembers } from '../openMembers.ts';
import { openStaff } from '../openStaff.ts';
import { openVisits } from '../openVisits.ts';
import { type Occurrence, openTimetable } from '../openTimetable.ts';
import { openFiles } from './openFiles.ts';
import { readPerson } from './readPerson.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';
import { weekdayOf } from '@corvanta/shared/src/utils/weekday';

/** The classes of a gym as its staff see them, with everybody's name. */
export const openStaffTimetable = oncePerServer((context: ServerContext) => {
  const gyms = openGyms(context);
  const timetable = openTimetable(context);
  const bookings = openBookings(context);
  const members = openMembers(context);
  const files = openFiles(context);
  const staff = openStaff(context);
  const visits = openVisits(context);

  const faceOf = (memberId: string) => {
    const desk = files.photos(memberId).find(({ isPrimaryDeskPhoto }) => isPrimaryDeskPhoto);
    return readPerson(context, members.find(memberId)?.userId ?? null)?.photoUrl ?? desk?.imageUrl ?? null;
  };
  const isHere = (gym: StoredGym, booking: StoredBooking): boolean => {
    const time = gyms.timeIn(gym);
    if (!booking.checkedIn || minutesUntil(booking, time) > 0) return booking.checkedIn;
    return (
      booking.date === time.date &&
      booking.memberId !== null &&
      visits.read(booking.memberId).checkedInAt !== null
    );
  };
  const toSlotBooking = (gym: StoredGym, booking: StoredBooking, seesAmounts: boolean): SlotBooking => ({
    bookingId: booking.bookingId,
    name: (booking.memberId && members.find(booking.memberId)?.name) || booking.name,
    memberId: booking.memberId,
    photoUrl: booking.memberId && faceOf(booking.memberId),
    status: booking.status,
    checkedIn: booking.checkedIn,
    isHere: isHere(gym, booking),
    spot: booking.spot,
    forgiven: booking.forgiven,
    feeCents: seesAmounts ? booking.feeCents : null,
    feePaid: booking.feePaid,
    hasApp: Boolean(booking.memberId && members.find(booking.memberId)?.userId),
    isByStaff: isBookedByStaff(booking),
  });

  /** What is booked of a class on dates that haven't begun, and on the fullest of them. */
  const ahead = (gym: StoredGym, slotId: string) => {
    const time = gyms.timeIn(gym);
    const coming = bookings
      .ofSlotFrom(slotId, time.date)
      .filter((booking) => isComing(booking) && minutesUntil(booking, time) > 0);
    const held = Map.groupBy(coming.filter(holdsPlace), ({ date }) => date);
    return {
      coming,
      bookedAhead: coming.length,
      mostBooked: Math.max(0, ...Array.from(held.values(), ({ length }) => length)),
      dates: [...new Set(coming.map(({ date }) => date))],
    };
  };

  const toScheduleSlot = (gym: StoredGym, one: Occurrence, viewer: OrgViewer): ScheduleSlot => {
    const seesAmounts = viewerCan(viewer, ORG_PERMISSION.billingAmounts);
    const all = bookings.ofClass(one.slotId, one.date);
    const toShown = (booking: StoredBooking) => toSlotBooking(gym, booking, seesAmounts);
    const { bookedAhead, mostBooked } = ahead(gym, one.slotId);
    const usual = timetable.find(gym, one.slotId);
    return {
      slotId: one.slotId,
      title: one.title,
      kind: one.kind,
      dayOfWeek: weekdayOf(one.date),
      startMinutes: one.startMinutes,
      durationMin: one.durationMin,
      capacity: one.capacity,
      room: one.room,
      level: one.level,
      coachStaffId: one.coachStaffId ?? null,
      coachName: one.coachName ?? null,
      category: one.category ?? null,
      spotLabel: one.spotLabel ?? null,
      // Those who come first, and behind them whoever has dropped out.
      roster: [...all.filter(holdsPlace), ...all.filter(({ status }) => status === 'LATE_CANCEL')].map(
        toShown,
      ),
      waitlist: all.filter(({ status }) => status === 'WAITLISTED').map(toShown),
      bookedAhead,
      mostBooked,
      movesUp: bookings.movesUp(gym, one),
      ended: one.lastDate !== undefined,
      ...(gym.isDated && {
        date: one.date,
        oneTime: !one.isWeekly,
        cancelled: one.session.cancelled === true,
        cancelReason: one.session.cancelReason ?? null,
        substitute: one.session.coach !== undefined && one.coachStaffId !== usual?.coachStaffId,
        usualCapacity: one.usualCapacity,
        ...(usual && {
          usual: {
            title: usual.title,
            startMinutes: usual.startMinutes,
            durationMin: usual.durationMin,
            coachStaffId: usual.coachStaffId ?? null,
          },
        }),
      }),
    };
  };

  /** Whoever may lead a class. */
  const coaches = ({ orgId }: StoredGym): ScheduleCoach[] =>
    staff
      .list(orgId)
      .filter(({ role }) => role !== 'FRONT_DESK')
      .map(({ staffId, userId }) => ({
        staffId,
        displayName: readPerson(context, userId)?.displayName ?? 'Somebody',
      }));

  return {
    ahead,
    coaches,
    toScheduleSlot,
    read(gym: StoredGym, from: string, to: string, viewer: OrgViewer): OrgSchedule {
      const { date: today, minute } = gyms.timeIn(gym);
      return {
        isDated: gym.isDated,
        today,
        minute,
        rules: gym.rules,
        coaches: coaches(gym),
        slots: timetable.occurrences(gym, from, to).map((one) => toScheduleSlot(gym, one, viewer)),
      };
    },
  };
});
