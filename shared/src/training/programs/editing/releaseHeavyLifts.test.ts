/*
 * Sends two weeks of fixed squats through the release with one finished log as the history, then
 * reads which rule each squat still has.
 */
import { expect, test } from 'vitest';
import { workoutProgressionHistory } from '../../progression/performanceHistory.ts';
import { setOf } from '../../workout/testing/setOf.ts';
import { releaseHeavyLifts } from './releaseHeavyLifts.ts';

/**
 * One day after the log ended, so the record's age doesn't depend on when the test runs.
 */
const NOW = Date.parse('2026-03-02T18:00:00Z');

// The first week decides for both. For 98 kg the limit is about 107.8, so 100 stays fixed, and 120
// stays with it although it lies above.
test.each([
  ['has lifted far less', 40, '- -'],
  ['can lift it', 98, 'fixed fixed'],
  ['is stronger', 130, 'fixed fixed'],
  ['has never done it', null, 'fixed fixed'],
])('whoever %s gets squats of 100 and 120 kg accordingly', (_who, knownKg, rules) => {
  const squat = (WEIGHT: number) => ({
    exerciseCode: 'SQUAT',
    exerciseData: [setOf({}, { WEIGHT, REPS: 5 })],
    additionalData: { prescription: { rule: 'fixed' } },
  });
  const weeks = [100, 120].map((kg) => ({ workoutProgramDays: [{ workoutData: [squat(kg)] }] }));
  const done = setOf({ WEIGHT: knownKg, REPS: 5 }, {}, { setCompleted: true });
  const log = {
    workoutId: 'log',
    workoutType: 'Log' as const,
    workoutLogEndedAt: '2026-03-01T18:00:00Z',
    workoutData: [{ exerciseCode: 'SQUAT', exerciseData: [done] }],
  };
  const released = releaseHeavyLifts(weeks, workoutProgressionHistory([log]), NOW);
  const entries = released.flatMap((week) => week.workoutProgramDays?.[0]?.workoutData ?? []);
  // A missing prescription and one without a rule both read as "-".
  const ruleOf = (prescription: unknown) => (prescription as { rule?: string } | undefined)?.rule ?? '-';
  expect(entries.map(({ additionalData }) => ruleOf(additionalData?.prescription)).join(' ')).toBe(rules);
});
