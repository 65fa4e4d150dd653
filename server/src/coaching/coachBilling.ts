/*
 * Serves the billing routes for both sides of coaching: coaches connect payments, keep prices and
 * ask clients for money, and clients see and pay what was asked. Prices are stored here, while
 * orders, payment records, accounts and hosted pages come from the payments modules and are tied
 * to a coach through a seller key. A request needs a stored price and a ready account, and turns
 * into an order. Checkout then checks the account again and leads the payer to a hosted page.
 */
import type {
  ClientBilling,
  CoachBilling,
  CoachPrice,
} from '@corvanta/shared/src/coaching/practice/CoachBilling';
import type { FastifyRequest } from 'fastify';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import { withAddresses } from '../api/content/content.ts';
import type { ServerContext, ServerModule } from '../context.ts';
import { badInput, readChoice, readCount, readRecord, readText } from '../api/input.ts';
import { openPaymentAccounts, type Seller } from '../payments/openPaymentAccounts.ts';
import { openPaymentPages } from '../payments/openPaymentPages.ts';
import { openPayments, type StoredOrder } from '../payments/openPayments.ts';
import { Refusal } from '../api/refusal.ts';
import { serve } from '../api/route.ts';
import { readClient } from './readClient.ts';
import { openRelationships } from './relationships.ts';

const LONGEST_NAME = 60;
/**
 * In cents, so the highest price is 999,999.99 dollars.
 */
const MOST_CENTS = 99_999_999;
const INTERVALS = ['MONTH', 'YEAR', 'ONCE'] as const;

/**
 * The prefix sets coaches apart from other sellers in the payments store. ordersOf filters by the
 * same "coach:", so the two have to change together, and stored orders keep the old key.
 */
const coachAsSeller = (coachId: string): Seller => `coach:${coachId}`;

/** What coaches take, whom they ask for it, and how clients pay. */
export const coachBilling: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS coach_prices (
      price_id TEXT PRIMARY KEY,
      coach_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      name TEXT NOT NULL,
      amount_cents INTEGER NOT NULL,
      interval TEXT NOT NULL,
      is_archived INTEGER NOT NULL DEFAULT 0
    ) STRICT;`,

  routes: (api, context) => {
    const prices = openCoachPrices(context);
    const payments = openPayments(context);
    const accounts = openPaymentAccounts(context);
    const pages = openPaymentPages(context);
    const relationships = openRelationships(context);

    // For routes that set something up or ask for something new. Someone who is signed in but
    // doesn't coach gets 403.
    const requireCoach = (request: FastifyRequest) => {
      const { userId } = authenticate(request);
      if (!relationships.coachOf(userId)) throw new Refusal(403, 'Begin coaching first.', 'not_a_coach');
      return { userId, seller: coachAsSeller(userId) };
    };
    // Doesn't check that the person coaches. The key is built from their own id, so it can only
    // reach their own account and orders.
    const sellerOf = (request: FastifyRequest) => coachAsSeller(authenticate(request).userId);
    // An order that is missing and one that belongs to somebody else get the same 404, so the
    // answer doesn't give away that an id exists.
    const requireOrder = (request: FastifyRequest, isOwn: (order: StoredOrder) => boolean) => {
      const order = payments.find((request.params as { orderId?: string }).orderId ?? '');
      if (!order || !isOwn(order)) throw new Refusal(404, 'This payment is not there.', 'unknown_order');
      return order;
    };
    // Merges the records of several orders into one list, newest first. The payer's id is carried
    // along so that the coach's list can name the client, and toClientBilling takes it out again.
    // Times are compared as text, which needs them all in the same ISO format.
    const listPayments = (orders: StoredOrder[]) =>
      orders
        .flatMap(({ id, payerId }) => payments.listRecords(id).map((record) => ({ ...record, payerId })))
        .toSorted((one, other) => other.createdAt.localeCompare(one.createdAt));
    const toClientBilling = (orders: StoredOrder[]): ClientBilling => ({
      orders: orders.map(toOrder),
      payments: listPayments(orders).map(({ payerId: _payerId, ...record }) => record),
    });

    serve(api, 'getCoachBillingStatus', (request) => answer(accounts.read(sellerOf(request))));
    // Does the same read as the status route. A pending account can turn ready through the read
    // itself once enough time has passed.
    serve(api, 'refreshCoachStripeStatus', (request) => answer(accounts.read(sellerOf(request))));

    serve(api, 'createCoachStripeOnboarding', (request) => {
      const { seller } = requireCoach(request);
      const body = readRecord(request.body);
      // Only a literal true counts as consent. The text "true" is refused.
      if (body.acceptServiceFee !== true) throw badInput('acceptServiceFee', 'has to be accepted');
      // The client sends back the fee that it showed. If that was 0 and the server now takes 250,
      // the coach hasn't agreed to the real fee.
      if (body.platformFeeBasisPoints !== context.serviceFee) {
        throw new Refusal(409, 'The service fee has changed. Look at it once more.', 'fee_changed');
      }
      // Comes after both checks, so a refused consent begins no account.
      accounts.begin(seller);
      return answer(pages.lead(request, { at: 'onboarding', seller }));
    });

    serve(api, 'getCoachStripeDashboard', (request) => {
      const { seller } = requireCoach(request);
      // Asks for an account and not for a ready one, so a coach whose account is still pending can
      // open the dashboard too.
      if (!accounts.read(seller).stripeAccountId) throw notConnected();
      return answer(pages.lead(request, { at: 'dashboard', seller }));
    });

    serve(api, 'getCoachBilling', (request) => {
      const { userId } = authenticate(request);
      const orders = payments.list(coachAsSeller(userId));
      // An order can be without a payer. It stays in the coach's books with null as its client.
      const clientOf = ({ payerId }: Pick<StoredOrder, 'payerId'>) =>
        payerId === null ? null : relationships.personOf(payerId);
      const billing: CoachBilling = {
        prices: prices.list(userId),
        orders: orders.map((order) => ({ ...toOrder(order), client: clientOf(order) })),
        payments: listPayments(orders).map(({ payerId, ...record }) => ({
          ...record,
          client: clientOf({ payerId }),
        })),
      };
      return answer(withAddresses(billing, request));
    });

    serve(api, 'createCoachBillingPrice', (request) => {
      const { userId } = requireCoach(request);
      const body = readRecord(request.body);
      // Checked and then dropped: a price has no field for its currency, so any other has to be
      // refused here.
      readChoice(body, 'currency', ['usd']);
      // The id comes from the caller, which is what lets prices.add recognise a repeated request.
      const price: CoachPrice = {
        id: readText(body, 'priceId'),
        name: readText(body, 'name').trim(),
        amountCents: readCount(body, 'amountCents'),
        interval: readChoice(body, 'interval', INTERVALS),
      };
      if (price.name.length > LONGEST_NAME) throw badInput('name', 'is too long');
      if (price.amountCents > MOST_CENTS) throw badInput('amountCents', 'is too much');
      return answer(prices.add(userId, price));
    });

    serve(api, 'archiveCoachBillingPrice', (request) => {
      const { userId } = authenticate(request);
      // Somebody else's price matches no row and counts as not there. Archiving one's own price
      // twice succeeds, since SQLite counts matched rows even if their value stays the same.
      if (!prices.archive(userId, (request.params as { priceId?: string }).priceId ?? ''))
        throw unknownPrice();
      return answer();
    });

    serve(api, 'getCoachingClientBilling', (request) => {
      const { coachId, client } = readClient(request);
      return answer(toClientBilling(payments.list(coachAsSeller(coachId), client.userId)));
    });

    serve(api, 'requestCoachingClientPayment', (request) => {
      const { coachId, client } = readClient(request);
      const body = readRecord(request.body);
      const seller = coachAsSeller(coachId);
      const id = readText(body, 'requestId');
      // Finds archived prices too, unlike prices.list. The next step tells the two apart.
      const price = prices.find(coachId, readText(body, 'priceId'));
      // A repeat gets its link also when the price has been archived since.
      const isOffered = prices.list(coachId).some((one) => one.id === price?.id);
      // If "Talk" was asked for as "first" and then archived, "first" still passes because its
      // order exists, while a new id gets 404.
      if (!price || !(isOffered || payments.find(id))) throw unknownPrice();
      // Checked before the order is made, so a coach who isn't connected leaves no request that
      // can't be paid.
      if (!accounts.read(seller).ready) throw notConnected();
      // Name, amount and interval come from the stored price. An amount in the request body is
      // never read.
      const order = payments.ask({
        id,
        seller,
        payerId: client.userId,
        subject: price.id,
        title: price.name,
        amountCents: price.amountCents,
        interval: price.interval,
      });
      const url = `${request.protocol}://${request.host}/my-coach?order=${order.id}`;
      return answer({ ...toOrder(order), url });
    });

    // Only the seller can end an order here. A client's own id gives another seller key, so they
    // get 404.
    serve(api, 'cancelCoachBillingOrder', (request) => {
      const seller = sellerOf(request);
      return answer(toOrder(payments.end(requireOrder(request, (order) => order.seller === seller))));
    });

    // A payer can have orders with other kinds of sellers, which don't belong in the coaching
    // views.
    const ordersOf = (payerId: string) =>
      payments.listOfPayer(payerId).filter(({ seller }) => seller.startsWith('coach:'));

    serve(api, 'getMyCoachingBilling', (request) =>
      answer(toClientBilling(ordersOf(authenticate(request).userId))),
    );

    serve(api, 'createMyCoachingCheckout', (request) => {
      const { userId } = authenticate(request);
      const { id, seller } = requireOrder(request, ({ payerId }) => payerId === userId);
      // The account was ready when the order was asked for, but the coach may have disconnected
      // since.
      if (!accounts.read(seller).ready) {
        const message = 'Your coach can’t be paid here at the moment. Nothing was taken from you.';
        throw new Refusal(409, message, 'cannot_pay');
      }
      return answer(pages.lead(request, { at: 'checkout', orderId: id }));
    });

    serve(api, 'openMyCoachingBillingPortal', (request) => {
      const { userId } = authenticate(request);
      // Takes the first active relationship, and the portal is limited to that coach's orders.
      const [own] = relationships.listOfClient(userId, 'ACTIVE');
      if (!own) throw new Refusal(409, 'Nobody coaches you now, so nothing is paid.', 'not_coached');
      return answer(
        pages.lead(request, { at: 'portal', payerId: userId, seller: coachAsSeller(own.coachId) }),
      );
    });
  },
};

const unknownPrice = () => new Refusal(404, 'This price is not there.', 'unknown_price');
const notConnected = () => new Refusal(409, 'Connect payments in Setup first.', 'payments_not_ready');

/** Without what only the server needs to know. */
const toOrder = ({ seller: _seller, payerId: _payerId, subject: _subject, ...order }: StoredOrder) => order;

/**
 * Every statement names the coach, so a price id alone never reaches another coach's price.
 */
function openCoachPrices({ database }: ServerContext) {
  // A price id that is already taken leaves the first row as it was. The add method then compares
  // what is kept.
  const insert = database.prepare(
    `INSERT OR IGNORE INTO coach_prices (price_id, coach_id, name, amount_cents, interval) VALUES (?, ?, ?, ?, ?)`,
  );
  const findOne = database.prepare('SELECT * FROM coach_prices WHERE coach_id = ? AND price_id = ?');
  const listAll = database.prepare(
    'SELECT * FROM coach_prices WHERE coach_id = ? AND NOT is_archived ORDER BY rowid DESC',
  );
  // The row stays, so its id remains taken and repeated requests can still find the price.
  const hide = database.prepare(
    'UPDATE coach_prices SET is_archived = 1 WHERE coach_id = ? AND price_id = ?',
  );
  const find = (coachId: string, id: string): CoachPrice | undefined => {
    const row = findOne.get(coachId, id);
    return row && toPrice(row);
  };
  return {
    find,
    list: (coachId: string) => listAll.all(coachId).map(toPrice),
    archive: (coachId: string, id: string) => hide.run(coachId, id).changes > 0,
    /** A repeat of the same request gets the same price. */
    add(coachId: string, price: CoachPrice): CoachPrice {
      insert.run(price.id, coachId, price.name, price.amountCents, price.interval);
      const kept = find(coachId, price.id);
      // Compares as JSON text, so the route and toPrice have to build their fields in the same
      // order, or every new price would be refused. "Month" for 15000 sent twice passes, but
      // "Month" for 4000 afterwards is a conflict. An id held by another coach finds nothing here
      // and is refused as well.
      if (JSON.stringify(kept) === JSON.stringify(price)) return price;
      throw new Refusal(409, 'This request was made for another price.', 'other_request');
    },
  };
}

/**
 * The interval is cast without a check. It holds because the route lets only values from INTERVALS
 * into the table.
 */
const toPrice = (row: Record<string, unknown>): CoachPrice => ({
  id: String(row.price_id),
  name: String(row.name),
  amountCents: Number(row.amount_cents),
  interval: row.interval as CoachPrice['interval'],
});
