import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { startInterval } from '@corvanta/shared/src/training/intervals/advanceInterval';
import { buildIntervalWorkoutSteps } from '@corvanta/shared/src/training/intervals/intervalSteps';
import { standaloneExercises } from '@corvanta/shared/src/training/intervals/standaloneTimer';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { expect, test } from 'vitest';
import type { WorkoutActivityState } from '#/platform/live-activity/WorkoutActivityState';
import {
  boundWorkoutActivityPayload,
  getWorkoutActivityPayloadBytes,
  WORKOUT_ACTIVITY_PAYLOAD_BUDGET,
} from './boundWorkoutActivityPayload';
import { buildIntervalWorkoutActivityState } from './buildIntervalWorkoutActivityState';
import { buildWorkoutActivityState } from './buildWorkoutActivityState';
import { getWorkoutActionDeepLink } from './getWorkoutActionDeepLink';

const START = Date.parse('2026-01-01T10:00:00Z');
const colors = { background: '#fff', text: '#000', muted: '#888', button: '#fb0', onButton: '#000' };
const look = { t: inEnglish, measurementSystem: 'imperial', colors } as const;

const set = (setCompleted: boolean) => ({
  setCompleted,
  setMeasurements: [
    { measurementCode: 'WEIGHT', measurementPlaceholder: 60 },
    { measurementCode: 'REPS', measurementPlaceholder: 8 },
  ],
});
const workout = (done: readonly [number, number], more: Partial<Workout> = {}): Workout => ({
  workoutId: 'w1',
  workoutTitle: ' ',
  workoutLogStartedAt: new Date(START).toISOString(),
  workoutLogTimerStartedAt: new Date(START).toISOString(),
  workoutLogDuration: 30,
  workoutData: done.map((count, index) => ({
    entryKey: `entry ${index}`,
    exerciseCode: `E${index}`,
    exerciseName: ['Squat', 'Lunge'][index] ?? '',
    exerciseData: [0, 1, 2].map((place) => set(place < count)),
  })),
  ...more,
});
const moment = { ...look, rest: null, lastEntryKey: null, actionToken: 'x', nowMs: START + 10_000 };
const rest = { startedAtMs: START, endsAtMs: START + 90_000, entryKey: 'entry 0' };

test('the card says what comes next, and its button does it', () => {
  const card = buildWorkoutActivityState(workout([1, 0]), moment);
  expect(card).toMatchObject({
    phase: 'active',
    workoutTitle: 'Workout',
    currentExerciseName: 'Squat',
    nextExerciseName: 'Lunge',
    nextSetLabel: 'Set 2 of 3',
    nextSetSummary: '132 lb × 8 reps',
    startedAtMs: START - 30_000,
    completedSets: 1,
  });
  expect(card.actions[0]?.url).toBe(
    'corvanta://active-workout/w1?liveActivityAction=completeSet&exerciseIndex=0&actionId=completeSet%3A0%3Ax&setNumber=2&entryKey=entry+0',
  );
});

test.for([
  ['before the start', workout([0, 0], { workoutLogStartedAt: null }), null, 'ready', 'startWorkout'],
  // The clock stands, although the rest that was begun before goes on.
  ['in a pause', workout([1, 0], { workoutLogTimerStartedAt: null }), rest, 'paused', 'resumeWorkout'],
  ['during a rest', workout([1, 0]), rest, 'rest', 'skipRest'],
  ['after a rest that nobody ended', workout([1, 0]), { ...rest, endsAtMs: START }, 'active', 'completeSet'],
  ['when all is done', workout([3, 3]), null, 'done', undefined],
] as const)('%s', ([, log, running, phase, action]) => {
  const card = buildWorkoutActivityState(log, { ...moment, rest: running });
  expect([card.phase, card.endsAtMs !== null]).toEqual([phase, phase === 'rest']);
  const [first] = card.actions;
  expect(first && new URL(first.url).searchParams.get('liveActivityAction')).toBe(action);
});

test('timed training counts down, and stands still in a pause', () => {
  const config = { rounds: 3, workSeconds: 40, restSeconds: 20, color: '#f00' };
  const exercises = standaloneExercises(config);
  const steps = buildIntervalWorkoutSteps(exercises, 'circuit');
  const state = startInterval({ steps }, 'circuit', [], START);
  const session = { sessionId: 's', title: 'Timer', mode: 'circuit', exercises, state } as const;
  const source = { kind: 'timer', config } as const;
  expect(buildIntervalWorkoutActivityState({ ...session, source }, look, START + 2000)).toMatchObject({
    activityId: 's',
    restLabel: 'Get ready',
    nextSetLabel: 'Round 1 of 3',
    endsAtMs: START + 5000,
    deepLinkUrl: 'corvanta://interval-timer?running=1',
  });
  const paused = { ...state, isRunning: false, phase: 'exercise', accumulatedMs: 10_000 } as const;
  expect(
    buildIntervalWorkoutActivityState({ ...session, source, state: paused }, look, START + 60_000),
  ).toMatchObject({ phase: 'paused', endsAtMs: null, clockSeconds: 30 });
});

test.for([
  [{ workoutTitle: 'ab' }, 95],
  [{ workoutTitle: 'ab/' }, 97],
  [{ workoutTitle: 'ab"' }, 99],
  [{ workoutTitle: 'ab…' }, 98],
] as const)('%o takes %i bytes', ([state, bytes]) => {
  expect(getWorkoutActivityPayloadBytes(state)).toBe(bytes);
});

test('a card that is too large loses the ends of its texts first, then its pictures', () => {
  const card = { ...buildWorkoutActivityState(workout([1, 0]), moment), workoutTitle: '🏋️'.repeat(100) };
  const withPicture = (length: number): WorkoutActivityState => ({
    ...card,
    currentExerciseThumbnailFileUrl: 'a'.repeat(length),
  });
  const shortened = boundWorkoutActivityPayload(
    withPicture(WORKOUT_ACTIVITY_PAYLOAD_BUDGET - getWorkoutActivityPayloadBytes(card) + 10),
  );
  expect(Array.from(shortened.workoutTitle ?? '')).toHaveLength(80);
  expect(shortened.currentExerciseName).toBe('Squat');
  expect(boundWorkoutActivityPayload(withPicture(9000)).currentExerciseThumbnailFileUrl).toBeNull();
  expect(() => boundWorkoutActivityPayload({ ...card, deepLinkUrl: 'a'.repeat(4000) })).toThrow(
    'Workout Live Activity exceeds its native payload budget.',
  );
});

test.for([
  [{ workoutLogId: ' ', exerciseIndex: 0 }, null],
  [{ workoutLogId: 'w', exerciseIndex: -1 }, null],
  [{ workoutLogId: 'w', exerciseIndex: 2, setNumber: 3 }, 'completeSet:2:3'],
  [{ workoutLogId: 'w', exerciseIndex: 2, setNumber: 3, restEndsAtMs: 99 }, 'completeSet:2:99'],
  [{ workoutLogId: 'w', exerciseIndex: 2 }, 'completeSet:2:all'],
] as const)('the press of %o is told from others as %s', ([wanted, id]) => {
  const link = getWorkoutActionDeepLink({ ...wanted, action: 'completeSet' });
  expect(link && new URL(link).searchParams.get('actionId')).toBe(id);
});
