import { expect, it } from 'vitest';
import {
  createReviewAskState,
  markReviewAskDismissed,
  markReviewAskShown,
  migrateLegacyReviewState,
  normalizeReviewAskState,
  reviewAskEligibility,
} from './reviewAsk';

const nowMs = Date.parse('2026-06-01T12:00:00.000Z');
const daysAgo = (days: number) => new Date(nowMs - days * 86_400_000).toISOString();

it.each([
  ['nothing before', {}, 'too-few-workouts', null],
  ['three workouts', { workoutsFinished: 3 }, null, null],
  [
    'asked after a workout a year ago',
    { workoutsFinished: 9, workoutAskedAt: daysAgo(365) },
    'workout-asked',
    null,
  ],
  ['asked 20 days ago', { workoutsFinished: 3, lastShownAt: daysAgo(20) }, 'cooldown', 'cooldown'],
  [
    'asked after the same news',
    { workoutsFinished: 3, lastShownAt: daysAgo(40), lastShownRelease: '3.14' },
    null,
    'asked-this-release',
  ],
  ['rated 119 days ago', { ratedAt: daysAgo(119) }, 'rated-recently', 'rated-recently'],
  ['rated 121 days ago', { ratedAt: daysAgo(121), workoutsFinished: 3 }, null, null],
  ['reviewed half a year ago', { reviewedAt: daysAgo(180) }, 'reviewed-recently', 'reviewed-recently'],
  ['closed three times', { dismissalsInARow: 3 }, 'dismissed-too-often', 'dismissed-too-often'],
  ['never again', { optedOutAt: daysAgo(900), ratedAt: daysAgo(1) }, 'opted-out', 'opted-out'],
] as const)('%s', (_what, changes, afterWorkout, afterNews) => {
  const state = { ...createReviewAskState(), ...changes };
  const refusal = (source: string) => {
    const verdict = reviewAskEligibility(state, { source, release: '3.14', nowMs });
    return verdict.eligible ? null : verdict.reason;
  };
  expect([refusal('workout-finished'), refusal('whats-new'), refusal('settings')]).toEqual([
    afterWorkout,
    afterNews,
    null,
  ]);
});

it('counts only what the app did of its own accord', () => {
  const state = createReviewAskState();
  expect(markReviewAskShown(state, { source: 'settings', release: null, nowMs })).toBe(state);
  expect(markReviewAskDismissed('settings')(state)).toBe(state);
  expect(markReviewAskShown(state, { source: 'whats-new', release: '3.14', nowMs })).toMatchObject({
    shownCount: 1,
    lastShownRelease: '3.14',
    workoutAskedAt: null,
  });
});

it('reads what was stored as far as it makes sense, also of earlier versions', () => {
  expect(normalizeReviewAskState({ shownCount: '3.7', workoutsFinished: -2, ratedAt: 'yesterday' })).toEqual({
    ...createReviewAskState(),
    shownCount: 3,
  });
  expect(
    migrateLegacyReviewState({
      totalPromptCount: 2,
      neverRemindAgainAt: daysAgo(5),
      triggerOccurrences: { firstWorkoutCompleted: 5 },
    }),
  ).toEqual({ ...createReviewAskState(), shownCount: 2, optedOutAt: daysAgo(5), workoutsFinished: 5 });
});
