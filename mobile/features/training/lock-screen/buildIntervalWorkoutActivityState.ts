import {
  getIntervalElapsedMs,
  getIntervalPhaseTargetMs,
} from '@corvanta/shared/src/training/intervals/advanceInterval';
import { findNextOpenIntervalStepIndex } from '@corvanta/shared/src/training/intervals/intervalSession';
import {
  buildIntervalWorkoutSteps,
  type IntervalStep,
} from '@corvanta/shared/src/training/intervals/intervalSteps';
import { getExerciseDisplayName } from '@corvanta/shared/src/training/workout/entryMedia';
import type { ShownIntervalSession } from '#/features/training/intervals/intervalActivity';
import type { WorkoutActivityState } from '#/platform/live-activity/WorkoutActivityState';
import { boundWorkoutActivityPayload } from './boundWorkoutActivityPayload';
import type { CardLook } from './buildWorkoutActivityState';
import { workoutLink } from './getWorkoutActionDeepLink';

const TIMER_LINK = 'corvanta://interval-timer?running=1';

/** Training that is led by the clock, on the lock screen: the running stretch, and what comes after it. */
export function buildIntervalWorkoutActivityState(
  { sessionId, title, exercises, mode, state, source }: ShownIntervalSession,
  { t, colors }: Omit<CardLook, 'measurementSystem'>,
  nowMs: number,
): WorkoutActivityState {
  const steps = buildIntervalWorkoutSteps(exercises, mode);
  const { phase, currentIndex, pendingNextIndex, isRunning } = state;
  const completed = new Set(state.completedStepIds);
  // During a rest people want to know what they rest for.
  const shownIndex = phase === 'rest' && pendingNextIndex !== null ? pendingNextIndex : currentIndex;
  const shown = steps[shownIndex] ?? steps[currentIndex];
  const nextIndex = findNextOpenIntervalStepIndex(steps, shownIndex, completed);
  const next = nextIndex === shownIndex ? undefined : steps[nextIndex];
  const leftMs = getIntervalPhaseTargetMs({ steps }, state) - getIntervalElapsedMs(state, nowMs);
  const isTimer = source.kind === 'timer';
  // The rounds of a timer without a workout have no names.
  const nameOf = (step: IntervalStep | undefined) =>
    step && !isTimer ? getExerciseDisplayName(step.exercise, t) : null;
  const labels = {
    countdown: t('Get ready'),
    exercise: t('Work'),
    rest: steps[currentIndex]?.restLabel ?? t('Rest'),
  };

  return boundWorkoutActivityPayload({
    activityId: isTimer ? sessionId : source.workoutId,
    phase: isRunning ? (phase === 'exercise' ? 'active' : 'rest') : 'paused',
    workoutTitle: title,
    currentExerciseName: nameOf(shown),
    nextExerciseName: nameOf(next),
    followingExerciseName: null,
    nextSetLabel: shown
      ? t('Round {{round}} of {{rounds}}', { round: shown.setNumber, rounds: shown.totalSetsForExercise })
      : null,
    nextSetSummary: null,
    restLabel: isRunning ? labels[phase] : t('Paused'),
    currentExerciseSets: steps
      .filter(({ entryKey }) => entryKey === shown?.entryKey)
      .map(({ id, setNumber }) => ({ setNumber, isCompleted: completed.has(id) })),
    completedSets: completed.size,
    totalSets: steps.length,
    endsAtMs: isRunning ? nowMs + leftMs : null,
    startedAtMs: null,
    clockSeconds: isRunning ? 0 : Math.max(0, Math.ceil(leftMs / 1000)),
    colors,
    currentExerciseThumbnailFileUrl: shown?.exercise.exerciseThumbnailUrl ?? null,
    brandIconFileUrl: null,
    deepLinkUrl: isTimer ? TIMER_LINK : workoutLink(source.workoutId),
    actions: [],
  });
}
