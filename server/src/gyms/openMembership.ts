import type { ServerContext } from '../context.ts';
import { inTransaction } from '../inTransaction.ts';
import { openPayments, type Seller, type StoredOrder } from '../payments/openPayments.ts';
import { Refusal } from '../refusal.ts';
import { openBookings } from './openBookings.ts';
import type { StoredGym } from './openGyms.ts';
import { openMembers, type StoredMember } from './openMembers.ts';
import { oncePerServer } from '../oncePerServer.ts';

export const sellerOf = ({ orgId }: Pick<StoredGym, 'orgId'>): Seller => `gym:${orgId}`;

/** It goes on by itself until somebody ends it. */
export const isCharged = ({ kind, status }: StoredOrder) =>
  kind === 'SUBSCRIPTION' && (status === 'ACTIVE' || status === 'PAST_DUE');

/** How people leave gyms. */
export const openMembership = oncePerServer((context: ServerContext) => {
  const members = openMembers(context);
  const bookings = openBookings(context);
  const payments = openPayments(context);

  /** Their places in classes that are still to come are free, and the squad is behind them. */
  const part = (gym: StoredGym, member: StoredMember) => {
    bookings.releaseMember(gym, member.memberId);
    const left = members.change(member, { status: 'LEFT', membershipStatus: 'CANCELLED' });
    if (member.userId) members.leaveSquad(gym, member.userId);
    return left;
  };

  return {
    part,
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
