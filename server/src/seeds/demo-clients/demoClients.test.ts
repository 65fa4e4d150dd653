import type {
  CoachingClient,
  CoachingClientDetail,
  CoachingDemoClient,
  CoachSquad,
} from '@corvanta/shared/src/coaching/CoachingRecords';
import type { ChatConversationDto } from '@corvanta/shared/src/chat/ChatRecords';
import type { CoachingClientPreview } from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { requireAccount } from '../../account/accounts.ts';
import { eraseAccount } from '../../account/deleteAccount.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { openCoaching } from '../../coaching/openCoaching.ts';
import { type RunningServer, start } from '../../start.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';

type Person = ReturnType<typeof signedIn>;

let server: RunningServer;
let [cara, lee] = [] as unknown as [Person, Person];

beforeEach(async () => {
  server = await start({ clock: () => Date.parse('2026-05-20T12:00:00Z') });
  [cara, lee] = [signedIn(server, 'cara'), signedIn(server, 'lee')];
  inTransaction(server.context, () => {
    const { relationships, accept } = openCoaching(server.context);
    relationships.saveCoach(cara.userId, 'cara', null);
    accept(relationships.ask(cara.userId, lee.userId));
  });
});
afterEach(() => server.close());

const ask = async <Data>(method: string, path: string, body?: object, { accessToken } = cara) =>
  (await callApi<Data>(server, method, path, { accessToken, ...(body && { body }) })).data;
const restore = (demoKey: string | null = null) =>
  ask<CoachingDemoClient[]>('POST', '/coaching/demo-clients/restore', { demoKey });
const clientsOf = () => ask<CoachingClient[]>('GET', '/coaching/clients');

test('a coach gets three people with weeks behind them, and each of them once', async () => {
  await restore();
  const people = await restore();
  expect(people.map(({ relationshipId }) => typeof relationshipId)).toEqual(['string', 'string', 'string']);
  const demos = (await clientsOf()).filter(({ demoKey }) => demoKey);
  expect(demos.map(({ demoKey, adherenceStatus }) => [demoKey, adherenceStatus])).toEqual([
    ['ada', 'ON_TRACK'],
    ['ben', 'ISSUES'],
    ['cleo', undefined],
  ]);
  const [ada] = demos;
  const path = `/coaching/clients/${ada?.client.creatorProfileId}`;
  const { goals } = await ask<CoachingClientDetail>('GET', path);
  expect(goals).toHaveLength(2);
  const { workouts = [], diary = [] } = await ask<CoachingClientPreview>('GET', `${path}/preview`);
  expect([workouts.length, diary.length].every((count) => count > 0)).toBe(true);
});

test('nobody but their coach meets them', async () => {
  await restore();
  const [ada] = (await clientsOf()).filter(({ demoKey }) => demoKey);
  const seen = await Promise.all(
    [
      '/feed?feedType=global',
      '/leaderboard/buddies?feedType=global',
      '/creator-profiles?search=Ada',
      '/chat/contacts?search=Ada',
    ].map((path) => ask<unknown>('GET', path, undefined, lee).then((data) => JSON.stringify(data))),
  );
  expect(seen.filter((text) => text.includes('Ada Brandt'))).toEqual([]);
  const squad = await ask<CoachSquad>('POST', '/coaching/squads', {
    requestId: 'first',
    name: 'All of us',
    clientIds: [lee.creatorProfileId, ada?.client.creatorProfileId],
  });
  expect(squad.clients.map(({ userId }) => userId)).toEqual([lee.userId]);
});

test('whoever is taken off is gone with their chat, and can come back', async () => {
  const [ada] = await restore('ada');
  const { conversationId } = await ask<{ conversationId: string }>(
    'POST',
    `/coaching/relationships/${ada?.relationshipId}/chat`,
  );
  const message = { id: '0198f3a0-0000-7000-8000-000000000001', kind: 'text', text: 'Well done!' };
  await ask('POST', `/chat/conversations/${conversationId}/messages`, message);
  await ask('POST', `/coaching/relationships/${ada?.relationshipId}/end`);
  expect((await clientsOf()).filter(({ demoKey }) => demoKey)).toEqual([]);
  const { items } = await ask<{ items: ChatConversationDto[] }>('GET', '/chat/conversations');
  expect(items.map(({ id }) => id)).not.toContain(conversationId);
  expect((await restore('ada')).map(({ relationshipId }) => relationshipId !== null)).toEqual([
    true,
    false,
    false,
  ]);
});

test('they go with their coach', async () => {
  await restore();
  const count = () => server.context.database.prepare('SELECT count(*) AS count FROM accounts').get()?.count;
  const before = Number(count());
  eraseAccount(server.context, requireAccount(server.context, cara.userId));
  expect(count()).toBe(before - 4);
});
