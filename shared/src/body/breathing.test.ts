import { expect, test } from 'vitest';
import {
  BREATH_SCALES,
  buildBreathingSteps,
  phaseEndScale,
  phaseInstruction,
  phaseLabel,
  recordBreathingSession,
  streakOn,
} from './breathing.ts';
import { BREATHING_PATTERNS } from './breathingPatterns.table.ts';

const find = (key: string) => {
  const pattern = BREATHING_PATTERNS.find((one) => one.key === key);
  if (!pattern) throw new Error(`No pattern ${key}.`);
  return pattern;
};

test('power breathing ends each round with a hold until a tap and one with full lungs', () => {
  const steps = buildBreathingSteps(find('power'));
  expect(steps).toHaveLength(186);
  expect(steps[4]).toMatchObject({ key: 'r1-b3-in', phase: 'inhale', breathNumber: 3, totalBreaths: 30 });
  const [retention, recovery] = steps.slice(60, 62);
  expect(retention).toMatchObject({ key: 'r1-retention', untilTap: true, seconds: 0, totalRounds: 3 });
  expect([retention, recovery].map((step) => step && phaseLabel(step).source)).toEqual([
    'Hold',
    'Recovery Hold',
  ]);
  expect(recovery && phaseInstruction(recovery)?.source).toBe('Big breath in and hold');
});

test('a cycle has its own words and sizes', () => {
  expect([0, -2, 2.5].map((rounds) => buildBreathingSteps(find('box'), rounds).length)).toEqual([4, 4, 12]);
  const [first, second, out] = buildBreathingSteps(find('sigh'));
  expect([first, second, out].map((step) => step && phaseEndScale(step))).toEqual([
    0.8,
    1,
    BREATH_SCALES.smallest,
  ]);
  expect([second && phaseLabel(second).source, second && phaseInstruction(second)]).toEqual([
    'A little more',
    null,
  ]);
  expect(phaseEndScale({ phase: 'exhale', targetScale: 7 })).toBe(BREATH_SCALES.largest);
  expect(phaseEndScale('holdFull')).toBe(BREATH_SCALES.largest);
});

test.each([
  [undefined, '2024-02-28', 1],
  ['2024-02-28', '2024-02-29', 5],
  ['2024-02-28', '2024-03-01', 1],
  ['2024-02-28', '2024-02-28', 4],
  ['2024-02-28', '2024-02-27', 1],
  ['28.2.2024', '2024-02-29', 1],
])('after a session on %s, one on %s makes a streak of %d', (lastSessionDate, today, currentStreak) => {
  expect(recordBreathingSession({ totalSessions: 9, currentStreak: 4, lastSessionDate }, today)).toEqual({
    totalSessions: 10,
    currentStreak,
    lastSessionDate: today,
  });
});

test('a streak ends with a day without a session', () => {
  const stats = { totalSessions: 9, currentStreak: 7, lastSessionDate: '2024-02-28' };
  const days = ['2024-02-28', '2024-02-29', '2024-03-01'];
  expect(days.map((today) => streakOn(stats, today))).toEqual([7, 7, 0]);
});
