import type {
  GymDue,
  GymPayment,
  HostedPage,
  MyGymBilling,
} from '@corvanta/shared/src/gyms/offers/MyGymBilling';
import { isDueOrder } from '@corvanta/shared/src/payments/isDueOrder';
import type { PaymentRecord } from '@corvanta/shared/src/payments/PaymentRecords';
import type { FastifyRequest } from 'fastify';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../answer.ts';
import type { ServerModule } from '../context.ts';
import { badInput, readList, readOptionalText, readRecord, readText } from '../input.ts';
import { inTransaction } from '../inTransaction.ts';
import { openPaymentAccounts } from '../payments/openPaymentAccounts.ts';
import { openPaymentPages } from '../payments/openPaymentPages.ts';
import { openPayments, type StoredOrder } from '../payments/openPayments.ts';
import { Refusal } from '../refusal.ts';
import { serve } from '../routes/route.ts';
import { openBookingRows, owesFee, type StoredBooking } from './bookingRows.ts';
import { openGyms, type StoredGym, unknownGym } from './openGyms.ts';
import { openHoldings } from './openHoldings.ts';
import { openMembers, type StoredMember } from './openMembers.ts';
import { isCharged, openMembership, PLAN, sellerOf, settleOldCharges } from './openMembership.ts';

/** What is bought, as the payments know it. */
const DUE = 'due:';

/** What a member pays to a gym: memberships, passes, and fees for classes that they have dropped. */
export const myGymBilling: ServerModule = {
  follows: (context) => {
    const gyms = openGyms(context);
    const members = openMembers(context);
    const holdings = openHoldings(context);
    const bookings = openBookingRows(context);

    const followPlan = (gym: StoredGym, member: StoredMember, order: StoredOrder) => {
      const planId = order.subject.slice(PLAN.length);
      const plan = gyms.plans(gym.orgId).find((one) => one.planId === planId);
      if (!plan) return;
      if (plan.kind !== 'MEMBERSHIP') {
        if (order.status === 'PAID') holdings.givePass(gym, member.memberId, plan, order.id);
        return;
      }
      const { file } = member;
      const months = plan.priceMonths || 1;
      if (order.status === 'ACTIVE' || order.status === 'PAID') {
        const monthlyPriceCents = Math.round(order.amountCents / months);
        const paid = { ...file, planId, tierName: plan.name, monthlyPriceCents };
        members.change(member, { membershipStatus: 'ACTIVE', file: paid });
      }
      // What somebody has moved on from says nothing about what they have now.
      if (file.planId !== planId) return;
      if (order.status === 'PAST_DUE') members.change(member, { membershipStatus: 'PAST_DUE' });
      if (order.status === 'CANCELLED') members.change(member, { membershipStatus: 'CANCELLED' });
    };

    return {
      payments(userId, changes) {
        for (const { before, after } of changes) {
          const order = JSON.parse(after ?? 'null') as StoredOrder | null;
          // Each month is a change, too, but a frozen membership stays frozen.
          if (!order || (JSON.parse(before ?? 'null') as StoredOrder | null)?.status === order.status)
            continue;
          const gym = order.seller.startsWith('gym:') ? gyms.find(order.seller.slice(4)) : undefined;
          const member = gym && members.findOfUser(gym.orgId, userId);
          if (!member) continue;
          if (order.subject.startsWith(PLAN)) followPlan(gym, member, order);
          else if (order.status === 'PAID') {
            for (const id of order.subject.slice(DUE.length).split(',')) {
              const booking = bookings.find(id);
              if (booking) bookings.save({ ...booking, feePaid: true });
            }
          }
        }
      },
    };
  },

  routes: (api, context) => {
    settleOldCharges(context);
    const gyms = openGyms(context);
    const members = openMembers(context);
    const bookings = openBookingRows(context);
    const payments = openPayments(context);
    const accounts = openPaymentAccounts(context);
    const pages = openPaymentPages(context);
    const membership = openMembership(context);

    const requireMember = (request: FastifyRequest) => {
      const { userId } = authenticate(request);
      const { orgId } = request.params as { orgId: string };
      const gym = gyms.find(orgId);
      const member = members.findOfUser(orgId, userId);
      if (!gym || member?.status !== 'ACTIVE') throw unknownGym();
      return { gym, member, userId, orders: payments.list(sellerOf(gym), userId) };
    };

    serve(api, 'getMyGymBilling', (request) => {
      const { gym, orders } = requireMember(request);
      // The orders may have just changed the membership.
      const { member } = requireMember(request);
      const plan = gyms.plans(gym.orgId).find(({ planId }) => planId === member.file.planId);
      const name = plan?.name ?? member.file.tierName;
      const charged = orders.find((order) => isCharged(order) && order.subject === `${PLAN}${plan?.planId}`);
      const endsAt = charged?.currentPeriodEnd?.slice(0, 10) ?? null;
      const billing: MyGymBilling = {
        membership: name
          ? {
              planId: plan?.planId ?? null,
              name,
              status: member.membershipStatus,
              priceCents: charged?.amountCents ?? member.file.monthlyPriceCents ?? null,
              priceMonths: charged ? (plan?.priceMonths ?? 1) : 1,
              renewsOn:
                charged?.status === 'ACTIVE' &&
                !charged.cancelAtPeriodEnd &&
                member.membershipStatus !== 'FROZEN'
                  ? endsAt
                  : null,
              endsOn: charged?.cancelAtPeriodEnd ? endsAt : null,
            }
          : null,
        due: bookings.ofMember(member.memberId).filter(owesFee).map(toDue),
        payments: orders.flatMap(({ id }) => payments.listRecords(id)).map(toGymPayment),
        canPay: accounts.read(sellerOf(gym)).ready,
      };
      return answer(billing);
    });

    serve(api, 'createMyGymCheckout', (request) => {
      const { gym, member, userId, orders } = requireMember(request);
      const body = readRecord(request.body);
      const id = readText(body, 'requestId');
      if (!accounts.read(sellerOf(gym)).ready) {
        throw new Refusal(409, 'This gym can’t be paid here yet. Ask at the desk.', 'cannot_pay');
      }
      const planId = readOptionalText(body, 'planId');
      const wanted = planId ? readPlan(gym, planId) : readDues(member, body);
      const order = inTransaction(context, () => {
        const known = payments.find(id);
        const plan = gyms.plans(gym.orgId).find((one) => one.planId === planId);
        if (!known && plan && !membership.isOffered(gym, member, plan)) {
          throw new Refusal(409, 'This offer is only for new members.', 'not_new');
        }
        if (!known) makeRoomFor(wanted, orders);
        return payments.ask({ id, seller: sellerOf(gym), payerId: userId, ...wanted });
      });
      return answer(pages.lead(request, { at: 'checkout', orderId: order.id }) satisfies HostedPage);
    });
    serve(api, 'createMyGymBillingPortal', (request) => {
      const { gym, userId } = requireMember(request);
      return answer(pages.lead(request, { at: 'portal', payerId: userId, seller: sellerOf(gym) }));
    });

    type Wanted = Pick<StoredOrder, 'subject' | 'title' | 'amountCents' | 'interval'>;

    function readPlan({ orgId }: StoredGym, planId: string): Wanted {
      const plan = gyms.plans(orgId).find((one) => one.planId === planId);
      if (plan?.priceCents == null) throw new Refusal(404, 'This is not for sale.', 'unknown_plan');
      const interval = plan.priceMonths ? (plan.priceMonths === 12 ? 'YEAR' : 'MONTH') : 'ONCE';
      return { subject: PLAN + planId, title: plan.name, amountCents: plan.priceCents, interval };
    }

    /** Also what is paid already, for a repeated request. */
    function readDues({ memberId }: StoredMember, body: Record<string, unknown>): Wanted {
      const ids = readList(body, 'dueIds').map(String).toSorted();
      const dues = bookings
        .ofMember(memberId)
        .filter((one) => ids.includes(one.bookingId) && one.feeCents > 0);
      if (dues.length === 0 || dues.length !== ids.length) throw badInput('dueIds', 'must be what is due');
      return {
        subject: DUE + ids.join(','),
        title: dues.length === 1 ? feeTitle(dues[0] as StoredBooking) : `Fees for ${dues.length} classes`,
        amountCents: dues.reduce((sum, { feeCents }) => sum + feeCents, 0),
        interval: 'ONCE',
      };
    }

    /** Nothing is paid twice, also not on a page that was left open. */
    function makeRoomFor({ subject, interval }: Wanted, orders: readonly StoredOrder[]) {
      if (interval !== 'ONCE' && orders.some((order) => isCharged(order) && !order.cancelAtPeriodEnd)) {
        throw new Refusal(409, 'You have a membership that is charged. End that one first.', 'still_charged');
      }
      if (subject.startsWith(DUE)) {
        const ids = subject.slice(DUE.length).split(',');
        if (ids.some((id) => bookings.find(id)?.feePaid)) {
          throw new Refusal(409, 'This is paid already.', 'paid_already');
        }
      }
      if (orders.some((order) => order.payment === 'pending')) {
        throw new Refusal(409, 'Your last payment is still being checked.', 'payment_pending');
      }
      orders.filter((order) => !order.paidAt && isDueOrder(order)).forEach(payments.end);
    }
  },
};

const feeTitle = ({ status, title }: StoredBooking) =>
  `${status === 'NO_SHOW' ? 'Missed' : 'Cancelled late'}: ${title}`;

const toDue = (booking: StoredBooking): GymDue => ({
  dueId: booking.bookingId,
  title: booking.title,
  status: booking.status === 'NO_SHOW' ? 'NO_SHOW' : 'LATE_CANCEL',
  amountCents: booking.feeCents,
  dueOn: booking.date,
});

const STATES = { paid: 'PAID', pending: 'PENDING', failed: 'FAILED' } as const;

/** An amount counts once it is settled. */
export const toGymPayment = (record: PaymentRecord): GymPayment => ({
  paymentId: record.id,
  title: record.title,
  amountCents: record.status === 'pending' ? null : record.amountCents,
  status: record.refundedCents > 0 ? 'REFUNDED' : STATES[record.status],
  createdAt: record.createdAt,
});
