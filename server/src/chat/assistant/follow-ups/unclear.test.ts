import { afterAll, beforeAll, expect, it } from 'vitest';
import { type RunningServer, start } from '../../../start.ts';
import { AFTERNOON, makeKnownPerson } from '../testing/knownPerson.ts';
import { openTalk } from '../testing/openTalk.ts';

let server: RunningServer;
let talk: ReturnType<typeof openTalk>;

beforeAll(async () => {
  server = await start({ clock: () => AFTERNOON });
  talk = openTalk(server, (await makeKnownPerson(server)).ada.userId);
});
afterAll(() => server.close());

const BOOKS = ['can you book me a table for 7', 'get me a reservation for tonight then'];

it('whoever is not understood twice is offered what comes closest, and gets what they choose', () => {
  const [first, second, third] = talk([...BOOKS, 'the first one I guess']);
  expect(first?.cards).toBe('');
  expect(second?.cards).toBe('userChoice');
  expect(third?.text).not.toMatch(/help with that|don’t get it/);
});

it('something understood in between begins anew', () => {
  expect(talk([BOOKS[0] ?? '', 'how far did i run this month', BOOKS[1] ?? '']).at(-1)?.cards).toBe('');
});

it.each([
  ['yes please', 'workouts 1'],
  ['add 2 eggs for lunch', 'diary_entries 1'],
])('after an offer, "%s" changes %s', (said, changes) => {
  expect(talk(['how do i tone my arms', said]).at(-1)?.changes).toBe(changes);
});
