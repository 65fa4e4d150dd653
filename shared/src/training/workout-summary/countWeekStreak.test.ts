import { expect, test } from 'vitest';
import { parseYmd } from '../../utils/localDay.ts';
import { countWeekStreak } from './countWeekStreak.ts';

// 2026-03-08 is a Sunday.
test.each([
  [0, '2026-03-10', ['2026-03-08', '2026-03-07', '2026-02-27'], 3],
  [0, '2026-03-10', ['2026-03-08', '2026-02-27'], 1],
  [0, '2026-03-07', ['2026-03-08'], 0],
  [1, '2026-03-10', ['2026-03-09', '2026-03-08', '2026-02-27'], 3],
  [1, '2026-03-10', ['2026-03-08'], 0],
] as const)(
  'in weeks from day %i, on %s, workouts on %j make %i in a row',
  (start, day, trainedOn, weeks) => {
    const noon = (ymd: string) => parseYmd(ymd).getTime() + 12 * 3_600_000;
    expect(countWeekStreak(trainedOn.map(noon), day, start)).toBe(weeks);
  },
);
