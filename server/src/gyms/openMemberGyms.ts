import type {
  MemberGym,
  MemberGymClass,
  MemberInvitation,
  MyGymSchedule,
} from '@corvanta/shared/src/gyms/MemberGym';
import { daysShown } from '@corvanta/shared/src/gyms/classes/daysShown';
import { decideBooking } from '@corvanta/shared/src/gyms/classes/decideBooking';
import { type GymTime, isClassOver } from '@corvanta/shared/src/gyms/gymClock';
import { ORG_PERMISSION } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { openAccess } from '../access/access.ts';
import { openGymAccess } from '../access/openGymAccess.ts';
import { findAccount, toCreatorProfile } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';
import { openCalendar } from '../account/openCalendar.ts';
import { feesFor, type StoredBooking } from './bookingRows.ts';
import { inventedClasses } from './inventedClasses.ts';
import { bookedThatDay, isComing, openBookings } from './openBookings.ts';
import { openGyms, type StoredGym, toGymOrg } from './openGyms.ts';
import { openMembers, type StoredMember } from './openMembers.ts';
import { openMembership } from './openMembership.ts';
import { type Occurrence, openTimetable } from './openTimetable.ts';
import { openVisits } from './openVisits.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

/** Gyms as their members see them. */
export const openMemberGyms = oncePerServer((context: ServerContext) => {
  const gyms = openGyms(context);
  const members = openMembers(context);
  const timetable = openTimetable(context);
  const bookings = openBookings(context);
  const visits = openVisits(context);
  const membership = openMembership(context);
  const { seatOf } = openGymAccess(context);

  /** Turns the dates of classes into what one member sees of them. */
  const viewOf = (gym: StoredGym, member: StoredMember, time: GymTime, from: string, to: string) => {
    const own = bookings.ofMember(member.memberId);
    const all = Map.groupBy(bookings.between(gym.orgId, from, to), ({ slotId, date }) => `${slotId} ${date}`);
    const calendar = openCalendar(gym.timeZone);
    const held = new Map<string, ReturnType<typeof bookings.hold>>();
    const holdOn = (day: string) => {
      const holdings = held.get(day) ?? bookings.hold(gym, member, own, day);
      held.set(day, holdings);
      return holdings;
    };

    return (one: Occurrence): MemberGymClass => {
      const taken = all.get(`${one.slotId} ${one.date}`) ?? [];
      const mine = findLatest(own, one);
      const entry = bookings.toEntry(one, taken);
      const isMine = mine !== undefined && isComing(mine);
      // Whoever waits may take a place that is free.
      const isSettled = isMine && !(mine.status === 'WAITLISTED' && entry.bookedCount < entry.capacity);
      const decision = isSettled
        ? ({ canBook: false, blockedReason: null } as const)
        : decideBooking(entry, gym.rules, holdOn(one.date), {
            ...time,
            bookedThatDay: bookedThatDay(own, one.date, mine),
          });
      const waiting = taken.filter(({ status }) => status === 'WAITLISTED');
      return {
        ...entry,
        startsAt: new Date(calendar.instantOf(one.date, one.startMinutes)).toISOString(),
        coachName: one.coachName ?? null,
        room: one.room,
        canBook: decision.canBook,
        blockedReason: decision.canBook ? null : decision.blockedReason,
        myBookingStatus: mine?.status ?? null,
        myCheckedIn: mine?.checkedIn ?? false,
        isMovedLate: mine?.isMovedLate ?? false,
        fees: isMine ? feesFor(gym, mine) : undefined,
        mySpot: mine?.spot ?? null,
        myWaitlistPosition:
          mine?.status === 'WAITLISTED'
            ? waiting.findIndex(({ bookingId }) => bookingId === mine.bookingId) + 1
            : null,
        paysWith: isSettled ? mine.paidBy : decision.canBook ? decision.paysWith : null,
        paysWithName: isSettled ? mine.paidName : decision.canBook ? decision.name : null,
        ...(one.spotLabel && {
          spotLabel: one.spotLabel,
          takenSpots: taken.flatMap(({ spot, status }) =>
            spot !== null && status !== 'LATE_CANCEL' ? [spot] : [],
          ),
        }),
      };
    };
  };

  const toMemberGym = (member: StoredMember): MemberGym => {
    const gym = gyms.require(member.orgId);
    members.bringUpToDate(gym);
    const current = members.find(member.memberId) ?? member;
    const time = gyms.timeIn(gym);
    const seat = member.userId ? seatOf(member.userId, gym.orgId) : null;
    const demoMode = gym.demoMode === true;
    const ahead = bookings.ofMember(member.memberId).filter((one) => isComing(one) && one.date >= time.date);
    const own = new Set(ahead.map((one) => `${one.slotId} ${one.date}`));
    // The desk books people in as late as it likes.
    const last = ahead.at(-1)?.date ?? time.date;
    const view = viewOf(gym, current, time, time.date, last);
    const coming = timetable.occurrences(gym, time.date, last);
    return {
      memberId: member.memberId,
      org: toGymOrg(gym),
      crowd: demoMode ? visits.inventedCrowdOf(gym) : visits.crowdOf(gym),
      demoMode,
      canManageDemoMode: seat?.permissions.includes(ORG_PERMISSION.settingsEdit) ?? false,
      ...visits.read(member.memberId),
      joinedAt: new Date(current.joinedAt ?? context.now()).toISOString(),
      upcomingClasses: coming
        .filter((one) => own.has(`${one.slotId} ${one.date}`) && !isClassOver(one, time))
        .map(view),
      todayClasses: demoMode
        ? inventedClasses(gym.niche, time.date)
        : coming.filter(({ date }) => date === time.date).map(view),
      rules: gym.rules,
      passes: bookings.hold(gym, current, bookings.ofMember(member.memberId), time.date),
      keytag: current.file.keytag ?? null,
      creatorSquadId: gym.squadId,
    };
  };

  return {
    list: (userId: string): MemberGym[] => members.listOfUser(userId, 'ACTIVE').map(toMemberGym),

    invitations(userId: string): MemberInvitation[] {
      members.claimInvitations(userId);
      return members.listOfUser(userId, 'INVITED').flatMap(({ memberId, orgId, file }) => {
        const inviter = file.invitedBy && findAccount(context, { column: 'user_id', value: file.invitedBy });
        if (inviter && openAccess(context).is('apart', userId, inviter.userId)) return [];
        return {
          memberId,
          org: toGymOrg(gyms.require(orgId)),
          invitedBy: inviter ? (toCreatorProfile(inviter).displayName ?? null) : null,
          message: file.invitation ?? null,
        };
      });
    },

    schedule(gym: StoredGym, member: StoredMember): MyGymSchedule {
      const time = gyms.timeIn(gym);
      const last = addDaysYmd(time.date, daysShown(gym.rules) - 1);
      if (gym.demoMode) return { classes: inventedClasses(gym.niche, time.date), offers: [] };
      return {
        classes: timetable
          .occurrences(gym, time.date, last)
          .filter((one) => !isClassOver(one, time))
          .map(viewOf(gym, member, time, time.date, last)),
        offers: gyms
          .plans(gym.orgId)
          .filter((plan) => plan.priceCents != null && membership.isOffered(gym, member, plan))
          .map(({ categories: _categories, forNewMembers: _isForNew, ...offer }) => offer),
      };
    },
  };
});

/** Somebody may have cancelled late and booked again. */
const findLatest = (own: readonly StoredBooking[], { slotId, date }: Occurrence) => {
  const ofClass = own.filter((booking) => booking.slotId === slotId && booking.date === date);
  return ofClass.find(isComing) ?? ofClass.at(-1);
};
