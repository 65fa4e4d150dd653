import { expect, test } from 'vitest';
import { inEnglish } from '../../../localization/phrase.ts';
import { formatMinuteClock } from '../../../utils/clockTime.ts';
import { computeFastingState, formatCountdown, readFastingConfig } from './fasting.ts';

test.each([
  ['noon to eight', 720, 1200, '10:00:00', 'fasting', 7200, '12:00 PM'],
  ['noon to eight', 720, 1200, '12:00:00', 'eating', 28_800, '8:00 PM'],
  ['noon to eight', 720, 1200, '20:00:00', 'fasting', 57_600, '12:00 PM'],
  ['over midnight', 1200, 240, '23:00:00', 'eating', 18_000, '4:00 AM'],
  ['over midnight', 1200, 240, '02:00:00', 'eating', 7200, '4:00 AM'],
  ['over midnight', 1200, 240, '04:00:00', 'fasting', 57_600, '8:00 PM'],
  ['over midnight', 1200, 240, '19:59:59', 'fasting', 1, '8:00 PM'],
  ['all day', 600, 600, '13:00:00', 'eating', 86_400, '10:00 AM'],
])(
  'in a window %s (%s to %s) it is %s: %s for %s s, until %s',
  (_name, start, end, time, phase, rest, at) => {
    const state = computeFastingState(start, end, new Date(`2026-03-02T${time}`));
    expect([state.phase, state.secondsRemaining, inEnglish(formatMinuteClock(state.flipsAtMinute))]).toEqual([
      phase,
      rest,
      at,
    ]);
  },
);

test('a window needs both its ends, and what is left of it is told in two units at most', () => {
  const window = { fastingEatStartMinutes: -60, fastingEatEndMinutes: 1440 };
  expect(readFastingConfig(window)).toEqual({ enabled: false, eatStartMinutes: 1380, eatEndMinutes: 0 });
  expect(readFastingConfig({ fastingEnabled: true, fastingEatStartMinutes: 60 })).toBeNull();
  expect([3725, 3600, 60, 59.9, -5, 86_400].map(formatCountdown)).toEqual([
    '1h 2m',
    '1h 0m',
    '1m',
    '59s',
    '0s',
    '24h 0m',
  ]);
});
