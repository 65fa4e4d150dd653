import type { GymBilling, HostedPage } from '@corvanta/shared/src/gyms/offers/MyGymBilling';
import { ORG_PERMISSION } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import { HIGHEST_PRICE, isPrice, LOWEST_PRICE } from '@corvanta/shared/src/gyms/offers/planPrices';
import type { FastifyRequest } from 'fastify';
import { openGymAccess } from '../access/openGymAccess.ts';
import { answer } from '../answer.ts';
import type { ServerModule } from '../context.ts';
import { toGymPayment } from '../gyms/myGymBilling.ts';
import { openGymPeople } from '../gyms/openGymPeople.ts';
import { openGyms, type StoredGym } from '../gyms/openGyms.ts';
import { FORMER_MEMBER, openMembers } from '../gyms/openMembers.ts';
import { sellerOf } from '../gyms/openMembership.ts';
import { openPaymentAccounts } from '../payments/openPaymentAccounts.ts';
import { openPaymentPages } from '../payments/openPaymentPages.ts';
import { openPayments } from '../payments/openPayments.ts';
import { badInput, readRecord } from '../input.ts';
import { Refusal } from '../refusal.ts';
import { serve } from '../routes/route.ts';
import { openCalendar } from '../openCalendar.ts';

const MOST_PAYMENTS = 50;

/** What a gym's members pay, and the account into which they pay it. */
export const gymBilling: ServerModule = {
  routes: (api, context) => {
    const { database } = context;
    const gyms = openGyms(context);
    const members = openMembers(context);
    const payments = openPayments(context);
    const accounts = openPaymentAccounts(context);
    const pages = openPaymentPages(context);
    const access = openGymAccess(context);
    const people = openGymPeople(context);
    const sumFees = database.prepare(
      `SELECT coalesce(sum(booking ->> '$.feeCents'), 0) AS cents FROM gym_bookings
       WHERE org_id = ? AND member_id IS NOT NULL AND NOT booking ->> '$.feePaid' AND NOT booking ->> '$.forgiven'`,
    );
    const countPastDue = database.prepare(
      `SELECT count(*) AS count FROM gym_members
       WHERE org_id = ? AND status = 'ACTIVE' AND membership_status = 'PAST_DUE' AND NOT is_removed`,
    );

    const requireGym = (request: FastifyRequest) =>
      gyms.require(access.requireStaff(request, ORG_PERMISSION.billingAmounts).orgId);

    const toBilling = (gym: StoredGym): GymBilling => {
      const { ready, status, requirements } = accounts.read(sellerOf(gym));
      const records = payments
        .list(sellerOf(gym))
        .flatMap((order) => payments.listRecords(order.id).map((record) => ({ ...record, order })))
        .toSorted((a, b) => b.createdAt.localeCompare(a.createdAt));
      const month = `${gyms.timeIn(gym).date.slice(0, 8)}01`;
      const since = new Date(openCalendar(gym.timeZone).instantOf(month, 0)).toISOString();
      const isNamed = status !== 'NOT_CONNECTED' && status !== 'DISCONNECTED';
      return {
        status: ready ? 'READY' : isNamed ? 'PENDING' : 'NOT_CONNECTED',
        requirements,
        paidCents: records
          .filter((one) => one.status === 'paid' && one.createdAt >= since)
          .reduce((sum, one) => sum + one.amountCents - one.refundedCents, 0),
        dueCents: Number(sumFees.get(gym.orgId)?.cents),
        currency: 'usd',
        pastDueCount: Number(countPastDue.get(gym.orgId)?.count),
        payments: records.slice(0, MOST_PAYMENTS).map(({ order, ...record }) => ({
          ...toGymPayment(record),
          memberName: (order.payerId && members.findOfUser(gym.orgId, order.payerId)?.name) || FORMER_MEMBER,
        })),
      };
    };

    serve(api, 'getGymBilling', (request) => answer(toBilling(requireGym(request))));
    serve(api, 'refreshGymStripeStatus', (request) => answer(toBilling(requireGym(request))));

    /** It holds for those who buy from now on: whoever is charged already goes on paying what they have agreed to. */
    serve(api, 'updateGymPlan', (request) => {
      const { orgId } = access.requireStaff(request, ORG_PERMISSION.settingsEdit);
      const { planId } = request.params as { planId?: string };
      const plan = gyms.plans(orgId).find((one) => one.planId === planId);
      if (!plan) throw new Refusal(404, 'This plan is not there.', 'unknown_plan');
      const { priceCents } = readRecord(request.body);
      if (priceCents !== null && !isPrice(priceCents)) {
        throw badInput('priceCents', `must be null or whole cents from ${LOWEST_PRICE} to ${HIGHEST_PRICE}`);
      }
      const priceMonths = plan.kind === 'MEMBERSHIP' ? plan.priceMonths || 1 : 0;
      gyms.changePlan(orgId, { ...plan, priceCents, priceMonths });
      people.tell(orgId);
      return answer();
    });

    /** The same page connects a gym with the card processor, as long as it isn't. */
    serve(api, 'getGymStripeDashboard', (request) => {
      const seller = sellerOf(requireGym(request));
      const { ready } = accounts.read(seller);
      if (!ready) accounts.begin(seller);
      const page: HostedPage = pages.lead(request, { at: ready ? 'dashboard' : 'onboarding', seller });
      return answer(page);
    });
  },
};
