import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { formatSetMeasurements } from '@corvanta/shared/src/training/measurements/measurementFormat';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { getExerciseDisplayName } from '@corvanta/shared/src/training/workout/entryMedia';
import { getExerciseRestLabel } from '@corvanta/shared/src/training/workout/intervalTargets';
import { getElapsedSeconds, getLogState } from '@corvanta/shared/src/training/workout/log/logTimer';
import { setNumberOf } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getCountableWorkoutExercises } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import {
  findWorkoutEntry,
  getWorkoutEntryKey,
  hasOpenSet,
} from '@corvanta/shared/src/training/workout/workoutEntries';
import type { Rest } from '#/features/training/active-workout/activeWorkoutStore';
import { nextEntryKey } from '#/features/training/workout-views/nextSet';
import type { WorkoutActivityState } from '#/platform/live-activity/WorkoutActivityState';
import { boundWorkoutActivityPayload } from './boundWorkoutActivityPayload';
import { getWorkoutActionDeepLink, type WorkoutAction, workoutLink } from './getWorkoutActionDeepLink';

/** How the card speaks and looks. */
export interface CardLook {
  t: Translate;
  measurementSystem: MeasurementSystem;
  colors: WorkoutActivityState['colors'];
}

interface WorkoutMoment extends CardLook {
  rest: Rest | null;
  /** The exercise whose set was ticked last. */
  lastEntryKey: string | null;
  /** Names this state of the card. */
  actionToken: string;
  nowMs: number;
}

/** The open workout on the lock screen: what to do next, and the rest before it. */
export function buildWorkoutActivityState(workout: Workout, moment: WorkoutMoment): WorkoutActivityState {
  const { t, measurementSystem, colors, lastEntryKey, actionToken, nowMs } = moment;
  const { workoutId = '', workoutTitle, workoutData: entries = [] } = workout;
  const exercises = getCountableWorkoutExercises(entries);
  const rest = moment.rest && moment.rest.endsAtMs > nowMs ? moment.rest : null;
  const phase = phaseOf(workout, exercises, rest);
  const current = exercises.some(hasOpenSet)
    ? findWorkoutEntry(entries, nextEntryKey(entries, rest?.entryKey ?? lastEntryKey) ?? '')
    : undefined;
  const sets = current?.exerciseData ?? [];
  const set = sets.find((one) => !one.setCompleted);
  const setNumber = set && setNumberOf(set, sets.indexOf(set));
  const [next, following] = exercises
    .slice(current ? exercises.indexOf(current) + 1 : exercises.length)
    .filter(hasOpenSet);
  const nameOf = (entry: WorkoutDataEntry | undefined) => (entry ? getExerciseDisplayName(entry, t) : null);
  const all = exercises.flatMap(({ exerciseData = [] }) => exerciseData);
  const elapsedSeconds = getElapsedSeconds(workout, nowMs);
  const isRunning = getLogState(workout) === 'running';

  const place = {
    workoutLogId: workoutId,
    exerciseIndex: current ? entries.indexOf(current) : 0,
    entryKey: current && getWorkoutEntryKey(current),
    actionToken,
  };
  const action = (label: string, wanted: Pick<WorkoutAction, 'action' | 'setNumber' | 'restEndsAtMs'>) => {
    const url = getWorkoutActionDeepLink({ ...place, ...wanted });
    return url ? [{ label, url }] : [];
  };
  const actions = {
    ready: () => action(t('Start'), { action: 'startWorkout' }),
    paused: () => action(t('Resume'), { action: 'resumeWorkout' }),
    rest: () => action(t('Skip rest'), { action: 'skipRest', restEndsAtMs: rest?.endsAtMs }),
    active: () => [
      ...action(t('Set done'), { action: 'completeSet', setNumber }),
      ...(sets.filter((one) => !one.setCompleted).length > 1
        ? action(t('All sets done'), { action: 'skipExercise' })
        : []),
    ],
    done: () => [],
  };
  const restLabels = {
    ready: t('Ready'),
    paused: t('Paused'),
    rest: getExerciseRestLabel(findWorkoutEntry(entries, rest?.entryKey ?? '')) ?? t('Rest'),
    active: null,
    done: t('All sets done'),
  };

  return boundWorkoutActivityPayload({
    activityId: workoutId,
    phase,
    workoutTitle: workoutTitle?.trim() || t('Workout'),
    currentExerciseName: nameOf(current),
    nextExerciseName: nameOf(next),
    followingExerciseName: nameOf(following),
    nextSetLabel: setNumber ? t('Set {number} of {count}', { number: setNumber, count: sets.length }) : null,
    nextSetSummary: formatSetMeasurements(set?.setMeasurements, measurementSystem, '', false, true) || null,
    restLabel: restLabels[phase],
    currentExerciseSets: sets.map((one, index) => ({
      setNumber: setNumberOf(one, index),
      isCompleted: one.setCompleted === true,
    })),
    completedSets: all.filter((one) => one.setCompleted).length,
    totalSets: all.length,
    endsAtMs: phase === 'rest' ? (rest?.endsAtMs ?? null) : null,
    startedAtMs: isRunning && phase !== 'rest' ? readStart(workout) : null,
    clockSeconds: isRunning ? 0 : elapsedSeconds,
    colors,
    currentExerciseThumbnailFileUrl: (current ?? exercises.at(-1))?.exerciseThumbnailUrl ?? null,
    brandIconFileUrl: null,
    deepLinkUrl: workoutLink(workoutId),
    actions: actions[phase](),
  });
}

function phaseOf(workout: Workout, exercises: readonly WorkoutDataEntry[], rest: Rest | null) {
  if (!workout.workoutLogStartedAt) return 'ready';
  if (getLogState(workout) === 'paused') return 'paused';
  if (exercises.length > 0 && !exercises.some(hasOpenSet)) return 'done';
  return rest ? 'rest' : 'active';
}

/** When the clock would have begun if it had never stood still. */
const readStart = ({ workoutLogTimerStartedAt, workoutLogDuration }: Workout) =>
  Date.parse(workoutLogTimerStartedAt ?? '') - Math.max(0, workoutLogDuration ?? 0) * 1000;
