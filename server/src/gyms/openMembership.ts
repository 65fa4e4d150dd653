import type { ServerContext } from '../context.ts';
import { inTransaction } from '../inTransaction.ts';
import { openCalendar } from '../openCalendar.ts';
import { openPayments, type Seller, type StoredOrder } from '../payments/openPayments.ts';
import { Refusal } from '../refusal.ts';
import { openBookings } from './openBookings.ts';
import { openGyms, type StoredGym, type StoredPlan } from './openGyms.ts';
import { openHoldings } from './openHoldings.ts';
import { FORMER_MEMBER, openMembers, type StoredMember } from './openMembers.ts';
import { oncePerServer } from '../oncePerServer.ts';

export const sellerOf = ({ orgId }: Pick<StoredGym, 'orgId'>): Seller => `gym:${orgId}`;

/** Before the id of a plan, where an order pays one. */
export const PLAN = 'plan:';

/** It goes on by itself until somebody ends it. */
export const isCharged = ({ kind, status }: StoredOrder) =>
  kind === 'SUBSCRIPTION' && (status === 'ACTIVE' || status === 'PAST_DUE');

/**
 * Those who were removed, or whose membership was ended or frozen, before charges followed it. Their orders aren't read
 * before that, since reading one charges the months that have fallen due.
 */
export function settleOldCharges({ database }: ServerContext) {
  const ofMember = (isMeant: string) =>
    `EXISTS (SELECT 1 FROM gym_members WHERE payer_id = user_id AND seller = 'gym:' || org_id AND (${isMeant}))`;
  const hasLeft = ofMember("is_removed OR status = 'LEFT' OR membership_status = 'CANCELLED'");
  database.exec(`
    UPDATE payment_orders SET terms = json_set(terms, '$.status', 'CANCELLED')
    WHERE terms ->> '$.status' = 'PAST_DUE' AND ${hasLeft};
    UPDATE payment_orders SET terms = json_set(terms, '$.cancelAtPeriodEnd', json('true'))
    WHERE terms ->> '$.status' = 'ACTIVE' AND NOT terms ->> '$.cancelAtPeriodEnd' AND ${hasLeft};
    UPDATE payment_orders SET terms = json_set(terms, '$.pauses', json_array(json_object('from', '', 'until',
      (SELECT frozen_until FROM gym_members WHERE payer_id = user_id AND seller = 'gym:' || org_id))))
    WHERE terms ->> '$.status' = 'ACTIVE' AND terms ->> '$.pauses' IS NULL
      AND ${ofMember("NOT is_removed AND membership_status = 'FROZEN'")};`);
}

/** How people leave gyms. */
export const openMembership = oncePerServer((context: ServerContext) => {
  const gyms = openGyms(context);
  const members = openMembers(context);
  const bookings = openBookings(context);
  const holdings = openHoldings(context);
  const payments = openPayments(context);

  /** Their places in classes that are still to come are free, and the squad is behind them. */
  const part = (gym: StoredGym, member: StoredMember) => {
    bookings.releaseMember(gym, member.memberId);
    const left = members.change(member, { status: 'LEFT', membershipStatus: 'CANCELLED' });
    if (member.userId) members.leaveSquad(gym, member.userId);
    return left;
  };

  /** Charges follow how staff set a membership: an ended one isn't renewed, and a frozen one costs nothing meanwhile. */
  const adjustCharges = (gym: StoredGym, { userId, membershipStatus, frozenUntil }: StoredMember) => {
    if (!userId) return;
    const thawsAt =
      frozenUntil && new Date(openCalendar(gym.timeZone).instantOf(frozenUntil, 0)).toISOString();
    for (const order of payments.list(sellerOf(gym), userId).filter(isCharged)) {
      if (membershipStatus === 'CANCELLED') payments.endRenewal(order);
      else if (membershipStatus === 'FROZEN') payments.pause(order, thawsAt);
      else payments.resume(order);
    }
  };

  /** An offer for new members is sold once to each, and to nobody who has booked a class. */
  const isOffered = (gym: StoredGym, { memberId, userId }: StoredMember, plan: StoredPlan) =>
    !plan.forNewMembers ||
    (bookings.ofMember(memberId).length === 0 &&
      !holdings.hasHad(memberId, plan.planId) &&
      !(userId ? payments.list(sellerOf(gym), userId) : []).some(
        ({ subject, paidAt }) => paidAt && subject === PLAN + plan.planId,
      ));

  return {
    part,
    isOffered,
    adjustCharges,
    /** Somebody deletes their account. Their visits and payments stay, but nothing says whose they are. */
    forget(userId: string) {
      members.claimInvitations(userId);
      for (const member of members.everOfUser(userId)) {
        bookings.releaseMember(gyms.require(member.orgId), member.memberId);
        for (const booking of bookings.ofMember(member.memberId)) {
          bookings.save({ ...booking, name: FORMER_MEMBER });
        }
        members.forget(member);
      }
    },
    /** Staff take somebody off the roster. What they have paid for runs out, and nothing more is charged. */
    expel: (gym: StoredGym, member: StoredMember) =>
      inTransaction(context, () => {
        adjustCharges(gym, { ...member, membershipStatus: 'CANCELLED' });
        const orders = member.userId ? payments.list(sellerOf(gym), member.userId) : [];
        orders.filter(({ paidAt }) => !paidAt).forEach(payments.end);
        members.remove(member.status === 'ACTIVE' ? part(gym, member) : member);
      }),
    /** Whoever is still charged would lose the page on which to end it. */
    leave: (gym: StoredGym, member: StoredMember) =>
      inTransaction(context, () => {
        const orders = member.userId ? payments.list(sellerOf(gym), member.userId) : [];
        if (orders.some((order) => isCharged(order) && !order.cancelAtPeriodEnd)) {
          const message = `${gym.shortName || gym.name} still charges your membership. End it under payments first.`;
          throw new Refusal(409, message, 'still_charged');
        }
        orders.forEach(payments.end);
        part(gym, member);
      }),
  };
});
