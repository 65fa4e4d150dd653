/*
 * Puts together what the staff of a gym see of one member, from the member's stored record, the
 * gym's bookings, the notes and photos, and the plan being charged. The viewer's rights decide
 * field by field: contact details are left out, amounts become null and notes become an empty
 * list. One helper describes the charged order, another each booking, and both are told whether
 * amounts may be seen.
 */
import type { OrgViewer } from '@corvanta/shared/src/gyms/LiveOrg';
import type { ChargedPlan, MemberBooking, MemberFile } from '@corvanta/shared/src/gyms/members/MemberFile';
import { viewerCan } from '@corvanta/shared/src/gyms/team/orgRights';
import { ORG_PERMISSION, type OrgPermission } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import type { ServerContext } from '../../context.ts';
import { type StoredBooking, usesClass } from '../bookingRows.ts';
import { openBookings } from '../openBookings.ts';
import { openGyms, type StoredGym } from '../openGyms.ts';
import type { StoredMember } from '../openMembers.ts';
import { openMembership } from '../openMembership.ts';
import { lowerOf, monthsOf, PLAN } from '../planOrders.ts';
import { paidUntil, type StoredOrder } from '../../payments/openPayments.ts';
import { openFiles } from './openFiles.ts';
import { openRoster } from './openRoster.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';

/** As many classes of the past as a file shows. */
const MOST_PAST = 40;

/** What a gym keeps of a member, and what they do there. Nothing of it comes from the person's own records. */
export const openMemberFile = oncePerServer((context: ServerContext) => {
  const gyms = openGyms(context);
  const bookings = openBookings(context);
  const files = openFiles(context);
  const roster = openRoster(context);
  const membership = openMembership(context);

  // Describes the order a member is charged by, or gives null where there is none. Without the
  // right to amounts, the plan, its months and its state are still shown.
  const toCharged = (
    gym: StoredGym,
    order: StoredOrder | undefined,
    seesAmounts: boolean,
  ): ChargedPlan | null => {
    if (!order) return null;
    const end = paidUntil(order);
    // The state is decided from the top: PAST_DUE counts as failed even if the order is also being
    // cancelled, and an order not set to end renews. ENDED_BY_GYM needs endedByPayer to be exactly
    // false, so an unknown value falls to ENDED_BY_MEMBER.
    return {
      // What comes next stands first, as on their own page.
      agreed: [order.next, order].flatMap((agreed) => {
        // An order without a next one adds nothing here, so the list has one or two entries.
        if (!agreed) return [];
        // The subject is the PLAN prefix followed by the plan's id, so cutting off the prefix
        // leaves the id.
        const planId = agreed.subject.slice(PLAN.length);
        // The plan is looked up as the gym has it now, to set against what was agreed. It is
        // undefined when the gym no longer lists it.
        const terms = lowerOf(
          agreed,
          gyms.plans(gym.orgId).find((plan) => plan.planId === planId),
        );
        return { planId, priceCents: seesAmounts ? terms.amountCents : null, priceMonths: monthsOf(terms) };
      }),
      on: end && gyms.dateIn(gym, end),
      state:
        order.status === 'PAST_DUE'
          ? 'FAILED'
          : !order.cancelAtPeriodEnd
            ? 'RENEWS'
            : order.endedBySeller && order.endedByPayer === false
              ? 'ENDED_BY_GYM'
              : 'ENDED_BY_MEMBER',
    };
  };

  return (gym: StoredGym, member: StoredMember, viewer: OrgViewer): MemberFile => {
    const can = (permission: OrgPermission) => viewerCan(viewer, permission);
    const seesContact = can(ORG_PERMISSION.membersEditProfile);
    const seesAmounts = can(ORG_PERMISSION.billingAmounts);
    const { file, memberId } = member;
    // The day at the gym, not on the server. It divides coming classes from past ones, and today's
    // count as coming.
    const today = gyms.timeIn(gym).date;
    // Read once, then used both for working out what the member holds and for the list of recent
    // classes.
    const own = bookings.ofMember(memberId);
    const held = bookings.hold(gym, member, own, today);
    // Without the right to contact details their keys are absent, while a detail that was never
    // given is null, so the two can be told apart. Coming classes are listed in full, then at most
    // 40 past ones: 3 coming and 60 past give 43 entries. The slice takes the end of the list, so
    // it keeps the latest only if ofMember gives the oldest first.
    return {
      ...roster.toRow(member),
      ...(seesContact && {
        email: file.email ?? null,
        phone: file.phone ?? null,
        emergencyContactName: file.emergencyContactName ?? null,
        emergencyContactPhone: file.emergencyContactPhone ?? null,
        emergencyContactRelation: file.emergencyContactRelation ?? null,
      }),
      waiverSignedAt: file.waiverSignedAt ?? null,
      waiverVersion: file.waiverVersion ?? null,
      planId: file.planId ?? null,
      monthlyPriceCents: seesAmounts ? (file.monthlyPriceCents ?? null) : null,
      frozenUntil: member.frozenUntil,
      freezeReason: file.freezeReason ?? null,
      belt: file.belt ?? null,
      stripes: file.stripes ?? 0,
      has247Access: file.has247Access === true,
      assignedCoachStaffId: member.coachStaffId,
      joinedAt: member.joinedAt === null ? null : new Date(member.joinedAt).toISOString(),
      photos: files.photos(memberId),
      notes: can(ORG_PERMISSION.memberNotes) ? files.notes(memberId) : [],
      passes: held.passes,
      charged: toCharged(gym, membership.findCharged(gym, member.userId), seesAmounts),
      classes: {
        usePasses: held.usePasses,
        passes: held.passes,
        membership: held.membership ?? null,
        today,
        recent: [
          ...own.filter(({ date }) => date >= today),
          ...own.filter(({ date }) => date < today).slice(-MOST_PAST),
        ].map((booking) => toMemberBooking(booking, seesAmounts)),
      },
    };
  };
});

/**
 * The fee's amount is hidden without the right to it, but whether it was paid still shows. What
 * paid for the class is given only while it is booked or usesClass holds for it.
 */
const toMemberBooking = (booking: StoredBooking, seesAmounts: boolean): MemberBooking => ({
  bookingId: booking.bookingId,
  title: booking.title,
  date: booking.date,
  startMinutes: booking.startMinutes,
  status: booking.status,
  checkedIn: booking.checkedIn,
  forgiven: booking.forgiven,
  feeCents: seesAmounts ? booking.feeCents : null,
  feePaid: booking.feePaid,
  paidBy: booking.status === 'BOOKED' || usesClass(booking) ? booking.paidBy : null,
});
