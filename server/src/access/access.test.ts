import { afterAll, beforeAll, expect, test } from 'vitest';
import { openFollows } from './follows.ts';
import { type RunningServer, start } from '../start.ts';
import { signedIn } from '../testing/signedIn.ts';
import { openAccess } from './access.ts';

let server: RunningServer;
let people: Record<'ada' | 'fan' | 'friend' | 'stranger', { userId: string; creatorProfileId: string }>;

beforeAll(async () => {
  server = await start();
  const [ada, fan, friend] = [signedIn(server, 'ada'), signedIn(server, 'fan'), signedIn(server, 'friend')];
  people = { ada, fan, friend, stranger: signedIn(server, 'stranger') };
  const follows = openFollows(server.context);
  follows.follow(fan.userId, ada.userId);
  follows.follow(friend.userId, ada.userId);
  follows.follow(ada.userId, friend.userId);
});
afterAll(() => server.close());

test.each([
  ['see', 'follower', ['ada', 'fan', 'friend']],
  ['see', 'everybody', ['ada', 'fan', 'friend', 'stranger']],
  ['see', null, ['ada']],
  ['read', 'everybody', ['ada']],
  ['write', 'everybody', ['ada']],
] as const)('who may %s a goal that is shown to %s', (right, shownTo, expected) => {
  const { may } = openAccess(server.context);
  const { creatorProfileId } = people.ada;
  const allowed = Object.entries(people).flatMap(([name, { userId }]) =>
    may(userId, right, { subject: 'goals', creatorProfileId, shownTo }) ? name : [],
  );
  expect(allowed).toEqual(expected);
});

test('friends follow each other', () => {
  const { is, list } = openAccess(server.context);
  const { ada, fan, friend } = people;
  expect(is('friend', fan.userId, ada.userId)).toBe(false);
  expect(list('friend', ada.userId)).toEqual([friend.userId]);
  expect(list('friend', friend.userId)).toEqual([ada.userId]);
});
