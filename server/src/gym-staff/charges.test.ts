import { beforeEach, expect, test } from 'vitest';
import { issueAccessToken } from '../account/accessToken.ts';
import { createGym } from '../gyms/createGym.ts';
import { openGyms } from '../gyms/openGyms.ts';
import { openStaff } from '../gyms/openStaff.ts';
import { openTimetable } from '../gyms/openTimetable.ts';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { settleOldCharges } from '../gyms/openMembership.ts';
import { openMembers } from '../gyms/openMembers.ts';
import { openTestGym } from '../gyms/testing/openTestGym.ts';
import { openPaymentAccounts } from '../payments/openPaymentAccounts.ts';
import { openPayments } from '../payments/openPayments.ts';
import { type RunningServer, start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';

type Person = ReturnType<typeof signedIn>;

const DAY = 86_400_000;
let now: number;
let server: RunningServer;
let owner: Person;
let ada: Person;
let yard: ReturnType<typeof openTestGym>;

const call = <Data = unknown>(person: Person, method: string, path: string, body?: object) =>
  callApi<Data>(server, method, path, { ...issueAccessToken(server.context, person), ...(body && { body }) });
const readPaid = () =>
  openPayments(server.context)
    .listRecords('first')
    .filter(({ status }) => status === 'paid').length;
const readOrder = () => openPayments(server.context).find('first');
const fileOf = ({ userId }: Person) =>
  `/orgs/${yard.gym.orgId}/members/${openMembers(server.context).findOfUser(yard.gym.orgId, userId)?.memberId}`;

beforeEach(async () => {
  now = Date.parse('2026-10-20T17:00:00Z');
  server = await start({ clock: () => now });
  [owner, ada] = [signedIn(server, 'owner'), signedIn(server, 'ada')];
  yard = openTestGym(server.context, owner.userId, [ada.userId]);
  const accounts = openPaymentAccounts(server.context);
  accounts.begin(`gym:${yard.gym.orgId}`);
  accounts.sendForms(`gym:${yard.gym.orgId}`, 'done');
  const buy = { requestId: 'first', planId: yard.plan.planId };
  await call(ada, 'POST', `/me/gyms/${yard.gym.orgId}/billing/checkout`, buy);
  openPayments(server.context).pay('first', 'paid');
  return () => server.close();
});

test.each([
  ['removed', () => call(owner, 'DELETE', fileOf(ada))],
  ['cancelled', () => call(owner, 'PATCH', fileOf(ada), { membershipStatus: 'CANCELLED' })],
])('whoever is %s pays no more, and what they have paid runs out', async (_how, end) => {
  expect((await end()).status).toBe(200);
  const order = readOrder();
  expect(order).toMatchObject({ status: 'ACTIVE', cancelAtPeriodEnd: true });
  // The page of the card processor may still be open.
  if (order) openPayments(server.context).keepRenewing(order, true);
  now += 100 * DAY;
  expect(readOrder()?.status).toBe('CANCELLED');
  expect(readPaid()).toBe(1);
});

test('a payment that has failed is not asked for again once somebody is removed', async () => {
  const order = readOrder();
  if (order) openPayments(server.context).failRenewal(order);
  await call(owner, 'DELETE', fileOf(ada));
  expect(readOrder()?.status).toBe('CANCELLED');
});

test('no month is charged that falls due while a membership is frozen, however late anybody looks', async () => {
  now += 10 * DAY;
  await call(owner, 'PATCH', fileOf(ada), { membershipStatus: 'FROZEN', frozenUntil: '2026-12-25' });
  now += 90 * DAY;
  // Those of November and December aren't, and that of January is.
  expect(readOrder()).toMatchObject({
    status: 'ACTIVE',
    currentPeriodEnd: expect.stringMatching(/^2027-02-20/),
  });
  expect(readPaid()).toBe(2);
});

test('the front desk freezes active memberships only, since thawing revives them', async () => {
  const desk = signedIn(server, 'desk');
  openStaff(server.context).add(yard.gym, desk.userId, 'FRONT_DESK');
  const set = (person: Person, membershipStatus: string) =>
    call(person, 'PATCH', fileOf(ada), { membershipStatus });
  await set(owner, 'PAST_DUE');
  expect((await set(desk, 'FROZEN')).status).toBe(403);
  await set(owner, 'ACTIVE');
  expect([(await set(desk, 'FROZEN')).status, (await set(desk, 'ACTIVE')).status]).toEqual([200, 200]);
});

test('an offer for new members is sold once to each, and to nobody who has booked a class', async () => {
  const bea = signedIn(server, 'bea');
  const gym = createGym(
    server.context,
    owner.userId,
    { name: 'The Mill', slug: 'mill', niche: 'STUDIO', timeZone: 'America/Chicago' },
    {
      plans: [{ name: 'First week', kind: 'PUNCHCARD', classes: 3, priceCents: 900, forNewMembers: true }],
    },
  );
  const members = openMembers(server.context);
  for (const { userId } of [ada, bea]) members.join(gym, members.invite(gym, userId, null));
  openPaymentAccounts(server.context).begin(`gym:${gym.orgId}`);
  openPaymentAccounts(server.context).sendForms(`gym:${gym.orgId}`, 'done');
  const planId = openGyms(server.context).plans(gym.orgId)[0]?.planId;
  const buy = (person: Person, requestId: string) =>
    call(person, 'POST', `/me/gyms/${gym.orgId}/billing/checkout`, { requestId, planId });
  expect((await buy(ada, 'a1')).status).toBe(200);
  openPayments(server.context).pay('a1', 'paid');
  expect(await buy(ada, 'a2')).toMatchObject({ status: 409, code: 'not_new' });

  const beaId = members.findOfUser(gym.orgId, bea.userId)?.memberId ?? '';
  openTimetable(server.context).save({
    slotId: 'mill-intro',
    orgId: gym.orgId,
    title: 'Intro',
    kind: 'INTRO',
    startMinutes: 18 * 60,
    durationMin: 60,
    capacity: 8,
    room: 'Main Floor',
    level: 'All levels',
    date: yard.today,
    isWeekly: true,
  });
  const bookIn = (days: number) =>
    call(bea, 'POST', `/me/gyms/${gym.orgId}/classes/mill-intro/booking`, {
      bookingId: `${beaId} ${days}`,
      date: addDaysYmd(yard.today, days),
    });
  // The first intro class is free, and the next one isn't.
  expect([(await bookIn(0)).status, (await bookIn(7)).status]).toEqual([200, 409]);
  expect(await buy(bea, 'b1')).toMatchObject({ status: 409, code: 'not_new' });
});

test('whoever was removed before charges followed that is charged no more, either', () => {
  const member = openMembers(server.context).findOfUser(yard.gym.orgId, ada.userId);
  if (member) openMembers(server.context).remove(member);
  now += 100 * DAY;
  settleOldCharges(server.context);
  expect(readOrder()?.status).toBe('CANCELLED');
  expect(readPaid()).toBe(1);
});
