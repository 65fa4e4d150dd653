import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { expect, test } from 'vitest';
import { start } from '../start.ts';
import { signedIn } from '../testing/signedIn.ts';
import { openGyms } from './openGyms.ts';
import { openTimetable } from './openTimetable.ts';
import { openTestGym } from './testing/openTestGym.ts';
import { mondayOf } from '@corvanta/shared/src/utils/weekStartIso';

const WEEK_MS = 7 * 86_400_000;

test('a timetable without dates goes on as it is until somebody writes the next week', async () => {
  let now = Date.parse('2026-10-20T17:00:00Z');
  const server = await start({ clock: () => now });
  const { gym, addClass, today } = openTestGym(server.context, signedIn(server, 'owner').userId, [], {
    isDated: false,
  });
  const { save, occurrences } = openTimetable(server.context);
  const slot = addClass('yard-lift', { isWeekly: false });
  const titlesOf = (weeks: number) => {
    const monday = addDaysYmd(mondayOf(today), weeks * 7);
    const current = openGyms(server.context).require(gym.orgId);
    return occurrences(current, monday, addDaysYmd(monday, 6)).map(({ title }) => title);
  };
  expect([titlesOf(0), titlesOf(1)]).toEqual([['Lift'], []]);

  now += 2 * WEEK_MS;
  expect([titlesOf(2), titlesOf(3)]).toEqual([['Lift'], []]);
  save({ ...slot, slotId: 'next', title: 'Press', date: addDaysYmd(today, 21) });
  now += WEEK_MS;
  expect(titlesOf(3)).toEqual(['Press']);
  // What was deleted doesn't come back with its week.
  save({ ...slot, slotId: 'next', date: addDaysYmd(today, 21), lastDate: addDaysYmd(today, 21) });
  now += WEEK_MS;
  expect(titlesOf(4)).toEqual([]);
  await server.close();
});
