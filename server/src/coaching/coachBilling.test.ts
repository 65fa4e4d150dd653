/*
 * Plays coaching billing through, from connecting payments to renewals, against a started server
 * whose clock the tests move by hand. Each test builds its own practice, calls the coaching routes
 * as coach or client, and presses buttons on the hosted pages whose links those routes return. The
 * steps of a test lean on each other: connect, add a price, ask, pay, then wait. Expected dates
 * count from March 10, 2026.
 */
import type { ClientBilling, CoachBilling } from '@corvanta/shared/src/coaching/practice/CoachBilling';
import type { HostedPage, PaymentAccount } from '@corvanta/shared/src/payments/PaymentRecords';
import { expect, test } from 'vitest';
import { issueAccessToken } from '../account/accessToken.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { CHECK_MS } from '../payments/openPaymentAccounts.ts';
import { openPayments } from '../payments/openPayments.ts';
import { start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';
import { openCoaching } from './openCoaching.ts';

/** Cara coaches Lee and Mia, and may press buttons on the card processor's pages. */
async function openPractice() {
  let now = Date.parse('2026-03-10T10:00:00Z');
  // The fee has to equal the basis points in FEE, or every onboarding below is refused with
  // fee_changed.
  const server = await start({ clock: () => now, serviceFee: 250 });
  const [cara, lee, mia] = [signedIn(server, 'cara'), signedIn(server, 'lee'), signedIn(server, 'mia')];
  const { relationships, accept, end } = openCoaching(server.context);
  relationships.saveCoach(cara.userId, 'cara', null);
  // Asks and accepts in one transaction, so both people are active clients before any billing
  // call.
  const begin = ({ userId }: typeof lee) =>
    inTransaction(server.context, () => accept(relationships.ask(cara.userId, userId)));
  const withLee = begin(lee);
  begin(mia);
  // Issues a fresh token for each call, so jumps of weeks between calls don't depend on how long
  // an older token lasts.
  const call = <Data = unknown>(person: typeof lee, method: string, path: string, body: object = {}) =>
    callApi<Data>(server, method, `/coaching${path}`, {
      ...issueAccessToken(server.context, person),
      ...(method !== 'GET' && { body }),
    });
  const press = async ({ data: { url } }: { data: HostedPage }, button: string) => {
    const sent = { method: 'POST', headers: { 'Content-Type': 'text/plain' }, body: `press=${button}` };
    return (await fetch(url, sent)).text();
  };
  const addPrice = (priceId: string, amountCents: number, interval: string) =>
    call(cara, 'POST', '/billing/prices', { priceId, name: priceId, amountCents, interval, currency: 'usd' });
  // The amount of 1 cent is wrong on purpose. The route has to take the amount from the stored
  // price, so the order must show 4000 for Talk.
  const ask = (priceId: string, requestId: string) =>
    call<{ url: string }>(cara, 'POST', `/clients/${lee.creatorProfileId}/billing/requests`, {
      priceId,
      requestId,
      amountCents: 1,
    });
  return {
    server,
    cara,
    lee,
    mia,
    call,
    press,
    addPrice,
    ask,
    // Moves the server's clock and does nothing else. Whatever falls due in between has to show up
    // when somebody next asks.
    wait: (ms: number) => (now += ms),
    endWithLee: () => inTransaction(server.context, () => end(withLee)),
  };
}

const FEE = { acceptServiceFee: true, platformFeeBasisPoints: 250 };

test('a coach connects payments, asks for a stored price, and the client pays once', async () => {
  const { server, cara, lee, mia, call, press, addPrice, ask, wait } = await openPractice();
  await addPrice('Month', 15_000, 'MONTH');
  await addPrice('Talk', 4000, 'ONCE');
  // Refused before an order is stored, so the id "first" is still free when it is used again
  // further down.
  expect((await ask('Talk', 'first')).code).toBe('payments_not_ready');

  // A coach who agreed to 0 basis points while the server takes 250 has to look again.
  expect((await call(cara, 'POST', '/billing/onboarding', { ...FEE, platformFeeBasisPoints: 0 })).code).toBe(
    'fee_changed',
  );
  const forms = await call<HostedPage>(cara, 'POST', '/billing/onboarding', FEE);
  await press(forms, 'checked');
  const readStatus = async () => (await call<PaymentAccount>(cara, 'POST', '/billing/refresh')).data;
  expect(await readStatus()).toMatchObject({ ready: false, detailsSubmitted: true, status: 'PENDING' });
  // Right after the forms are sent the account still reads as pending. Only once CHECK_MS has
  // passed does the same call find it ready.
  wait(CHECK_MS);
  expect(await readStatus()).toMatchObject({ ready: true, status: 'ENABLED' });

  const asked = await ask('Talk', 'first');
  // The same request id with the same price gives back the same order and link. With another price
  // it is a conflict, not a second order.
  expect((await ask('Talk', 'first')).data).toEqual(asked.data);
  expect((await ask('Month', 'first')).code).toBe('other_request');
  expect(asked.data).toMatchObject({ amountCents: 4000, status: 'PENDING' });
  await addPrice('Old', 100, 'ONCE');
  await call(cara, 'DELETE', '/billing/prices/Old');
  // "second" has no order yet, so the archived price can't be asked for under it.
  expect((await ask('Old', 'second')).code).toBe('unknown_price');

  const checkout = '/mine/billing/orders/first/checkout';
  // Mia is a client of the same coach and Cara is the seller, but neither is the payer. Both get
  // the same 404 as for an order that doesn't exist.
  expect((await call(mia, 'POST', checkout)).status).toBe(404);
  expect((await call(cara, 'POST', checkout)).status).toBe(404);
  const dashboard = await call<HostedPage>(cara, 'POST', '/billing/dashboard');
  await press(dashboard, 'disconnect');
  // Disconnecting leaves the order in place and only blocks paying it. The same order is paid
  // after the coach connects again.
  expect((await call(lee, 'POST', checkout)).code).toBe('cannot_pay');
  await press(await call<HostedPage>(cara, 'POST', '/billing/onboarding', FEE), 'done');
  expect(await press(await call<HostedPage>(lee, 'POST', checkout), 'paid')).toContain('is paid');
  // Paying twice still says it is paid, but the lists below must hold exactly one payment, since
  // toMatchObject also compares the length of arrays.
  expect(await press(await call<HostedPage>(lee, 'POST', checkout), 'paid')).toContain('is paid');

  const mine = (await call<ClientBilling>(lee, 'GET', '/mine/billing')).data;
  expect(mine.payments).toMatchObject([{ status: 'paid', amountCents: 4000 }]);
  const theirs = (await call<CoachBilling>(cara, 'GET', '/billing')).data;
  expect(theirs.payments).toMatchObject([{ status: 'paid', client: { userId: lee.userId } }]);
  // Newest first, and without "Old", which was archived.
  expect(theirs.prices.map(({ name }) => name)).toEqual(['Talk', 'Month']);
  await server.close();
});

test('nobody goes on paying for coaching that has ended', async () => {
  const { server, cara, lee, call, press, addPrice, ask, wait, endWithLee } = await openPractice();
  await press(await call<HostedPage>(cara, 'POST', '/billing/onboarding', FEE), 'done');
  await addPrice('Month', 15_000, 'MONTH');
  await ask('Month', 'runs');
  await ask('Month', 'open');
  const pay = (id: string) => call<HostedPage>(lee, 'POST', `/mine/billing/orders/${id}/checkout`);
  await press(await pay('runs'), 'paid');
  // The page is opened while coaching still runs and pressed after it has ended, so the refusal
  // has to come at the press and not just when the link is made.
  const forgotten = await pay('open');

  endWithLee();
  expect(await press(forgotten, 'paid')).toContain('Nothing to pay');
  // Ninety days from March 10 would take in the renewals of April 10 and May 10. One record for
  // "runs" means neither was charged.
  wait(90 * 86_400_000);
  const { listOfPayer, listRecords } = openPayments(server.context);
  expect(listOfPayer(lee.userId).map(({ id, status }) => [id, status])).toEqual([
    ['open', 'WITHDRAWN'],
    ['runs', 'CANCELLED'],
  ]);
  expect(listRecords('runs')).toHaveLength(1);
  await server.close();
});

test('a card that fails before the month is over costs nobody the rest of it', async () => {
  const { server, cara, lee, call, press, addPrice, ask } = await openPractice();
  await press(await call<HostedPage>(cara, 'POST', '/billing/onboarding', FEE), 'done');
  await addPrice('Month', 15_000, 'MONTH');
  await ask('Month', 'runs');
  await press(await call<HostedPage>(lee, 'POST', '/mine/billing/orders/runs/checkout'), 'paid');
  const portal = await call<HostedPage>(lee, 'POST', '/mine/billing/portal');
  // A button on the portal names what happens and then the order it happens to.
  expect(await press(portal, 'failed runs')).toContain('The last payment failed');
  // The first payment covers March 10 to April 10. Paying again after the failure adds a month to
  // that end, giving May 10, rather than starting over from today.
  expect(await press(portal, 'paid runs')).toContain('Renews on May 10, 2026');
  await server.close();
});

test('nobody pays a coach who has disconnected, and both read the same months', async () => {
  const { server, cara, lee, call, press, addPrice, ask, wait } = await openPractice();
  const connect = async () => press(await call<HostedPage>(cara, 'POST', '/billing/onboarding', FEE), 'done');
  await connect();
  await addPrice('Month', 15_000, 'MONTH');
  await ask('Month', 'runs');
  await press(await call<HostedPage>(lee, 'POST', '/mine/billing/orders/runs/checkout'), 'paid');

  // Nobody looks in the month before, either.
  wait(40 * 86_400_000);
  // It is now April 19. The renewal of April 10 fell due while the coach was still connected, so
  // it has to count as paid although nobody looked until now.
  await press(await call<HostedPage>(cara, 'POST', '/billing/dashboard'), 'disconnect');
  wait(30 * 86_400_000);
  const payAgain = async () =>
    press(await call<HostedPage>(lee, 'POST', '/mine/billing/portal'), 'paid runs');
  // It is now May 19, and the renewal of May 10 has failed for want of a connected coach. This
  // attempt fails too and gets its own record.
  expect(await payAgain()).toContain('The last payment failed');
  await connect();
  const books = async () => {
    const mine = (await call<ClientBilling>(lee, 'GET', '/mine/billing')).data;
    const theirs = (await call<CoachBilling>(cara, 'GET', '/billing')).data;
    return [mine, theirs].map(({ orders, payments }) => [
      orders[0]?.status,
      payments.map(({ status, createdAt }) => `${createdAt.slice(5, 10)} ${status}`),
    ]);
  };
  const months = ['05-19 failed', '05-10 failed', '04-10 paid', '03-10 paid'];
  expect(await books()).toEqual([
    ['PAST_DUE', months],
    ['PAST_DUE', months],
  ]);
  // The payment on May 19 doesn't move the day of renewal: by June 18 the next one is dated June
  // 10.
  await payAgain();
  wait(30 * 86_400_000);
  const [mine, theirs] = await books();
  expect(mine).toEqual(['ACTIVE', ['06-10 paid', '05-19 paid', ...months]]);
  expect(theirs).toEqual(mine);
  await server.close();
});
