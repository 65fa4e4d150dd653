/*
 * Joins a stored and a sent record and compares the whole result, so place, days, count and breaks
 * are checked together.
 */
import { expect, test } from 'vitest';
import { joinProgramProgress } from './joinProgramProgress.ts';

/**
 * The total follows from the ids. Cases in which a record counts more days than it names set it
 * afterwards.
 */
const at = (startedAt: string, lastCompletedDay: number, ...completedDayIds: string[]) => ({
  workoutProgramId: 'p',
  startedAt,
  lastCompletedDay,
  completedDayIds,
  totalWorkoutsCompleted: completedDayIds.length,
});

// The order of the ids matters to the comparison: stored ones come first, even when the sent
// record is further. A count is used only from a record without ids, so 4 beside "c" gives way to
// the two joined days, while 3 without ids outweighs the single "d".
test.each([
  ['a day done on a device that lagged behind', at('1', 3, 'c'), at('1', 2, 'b'), at('1', 3, 'c', 'b')],
  ['the next day', at('1', 3, 'c'), at('1', 4, 'd'), at('1', 4, 'c', 'd')],
  ['a program begun anew', at('1', 3, 'c'), at('2', 0), at('2', 0)],
  [
    'a break of which the device has not heard',
    { ...at('1', 3), programTimeOff: { version: 2 } },
    { ...at('1', 4), programTimeOff: { version: 1 } },
    { ...at('1', 4), programTimeOff: { version: 2 } },
  ],
  [
    'the end of the last break',
    { ...at('1', 4), programTimeOff: { version: 2 } },
    { ...at('1', 3), programTimeOff: { version: 3, periods: [] } },
    { ...at('1', 4), programTimeOff: { version: 3, periods: [] } },
  ],
  [
    'a day that was counted whenever it was done',
    { ...at('1', 3, 'c'), totalWorkoutsCompleted: 4 },
    at('1', 4, 'd'),
    at('1', 4, 'c', 'd'),
  ],
  [
    'the count of a device that didn’t say which days',
    { ...at('1', 3), totalWorkoutsCompleted: 3 },
    at('1', 4, 'd'),
    { ...at('1', 4, 'd'), totalWorkoutsCompleted: 3 },
  ],
  ['what belongs to an earlier start', at('2', 0), at('1', 4, 'd'), at('2', 0)],
])('progress takes %s as it should', (_what, stored, sent, joined) => {
  expect(joinProgramProgress(stored, sent)).toEqual(joined);
});
