import { getLogRecords } from '@corvanta/shared/src/exercises/getLogRecords';
import { mergePersonalBestData, type PersonalBestData } from '@corvanta/shared/src/exercises/personalBests';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import {
  formatMeasurement,
  formatMeasurementValue,
} from '@corvanta/shared/src/measurements/formatMeasurement';
import {
  getMeasurementDisplayName,
  getUnitForMeasurement,
} from '@corvanta/shared/src/measurements/measurementUnit';
import { readNumber } from '@corvanta/shared/src/measurements/measurementValue';
import { computeMuscleGroupSets } from '@corvanta/shared/src/training-stats/muscleGroupSets';
import { muscleGroupDisplayName } from '@corvanta/shared/src/training-stats/muscleGroupTexts';
import { toPeriodOverview } from '@corvanta/shared/src/training-stats/periodOverview';
import { computeTrainingPeriodStats, workoutTotals } from '@corvanta/shared/src/training-stats/periodStats';
import { endedAtLocalDayIso } from '@corvanta/shared/src/training-stats/trainingDays';
import { toVolumeTrend } from '@corvanta/shared/src/training-stats/volumeTrend';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import {
  getBestCompletedSet,
  isLowerBetterMeasurement,
  isScoredMeasurement,
} from '@corvanta/shared/src/workout/setScore';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { getCountableWorkoutExercises } from '@corvanta/shared/src/workout/workoutDataTypes';
import { findVisibleExercise, listVisibleExercises } from '../../exercises/ownExercises.ts';
import { type Answer, dataTable, statRow, toAnswerCard, trendChart } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import type { Period } from '../understand/Wish.ts';
import { findTrainedExercise, listTrainedExercises } from './findTrainedExercise.ts';

const plural = (count: number, one: string) => `${count} ${one}${count === 1 ? '' : 's'}`;
/** "In the last 3 months". */
const asTitle = (name: string) => name.charAt(0).toUpperCase() + name.slice(1);

const nothingYet = ({ name }: Period): Answer => ({
  text: `I see no finished workout ${name}. Once you have trained, I can tell you how it went.`,
});

/** The same figures as in the app's statistics. */
export function tellTraining(asker: Asker, period: Period): Answer {
  const { from, to } = asker.daysOf(period);
  const days = period.from - period.to + 1;
  const workouts = asker.readFinishedWorkouts(2 * days + period.to);
  const stats = computeTrainingPeriodStats(workouts, from, to);
  if (stats.workoutCount === 0 && period.from === 0) {
    // Nobody asks how they are doing to hear that the day is young.
    const week = tellTraining(asker, { from: 6, to: 0, name: 'in the last 7 days' });
    return { ...week, text: `No workout today yet. ${week.text}` };
  }
  if (stats.workoutCount === 0) return nothingYet(period);
  const before = computeTrainingPeriodStats(workouts, addDaysYmd(from, -days), addDaysYmd(from, -1));
  const trend = toVolumeTrend(workouts.filter((workout) => isWithin(workout, from, to)));
  const points = trend.mode === 'none' ? [] : trend.points;
  const hours = roundTo(stats.totalDurationSec / 3600, 1);
  const records = stats.prCount > 0 ? `, with ${plural(stats.prCount, 'personal record')}` : '';
  return {
    text: `${plural(stats.workoutCount, 'workout')} ${period.name}${records}.${compare(stats.workoutCount, before.workoutCount)}`,
    answerCard: toAnswerCard({ title: 'Your training', subtitle: asTitle(period.name) }, [
      statRow([
        { label: 'Workouts', value: stats.workoutCount },
        { label: 'Volume', value: stats.totalVolumeKg, unit: 'kg' },
      ]),
      trendChart({
        label: 'Load of a workout',
        unit: 'kg',
        points: points.map(({ endedAtMs, volumeKg }) => ({
          date: new Date(endedAtMs).toISOString(),
          value: roundTo(volumeKg, 1),
        })),
      }),
      statRow([
        { label: 'Hours', value: hours },
        { label: 'Sets', value: stats.totalSets },
        { label: 'PRs', value: stats.prCount },
      ]),
    ]),
  };
}

const isWithin = (workout: Workout, from: string, to: string) => {
  const day = endedAtLocalDayIso(workout) ?? '';
  return day >= from && day <= to;
};

function compare(now: number, before: number): string {
  if (before === 0) return '';
  if (now === before) return ' As many as in the time before.';
  return ` That is ${Math.abs(now - before)} ${now > before ? 'more' : 'fewer'} than in the time before.`;
}

/** How one exercise has come along, over all the time that the app knows. */
export function tellExercise(asker: Asker, sentence: string): Answer {
  const workouts = asker.readFinishedWorkouts().toReversed();
  const exercise = findTrainedExercise(sentence, listTrainedExercises(workouts));
  if (!exercise) return { text: "I don't see that exercise among your workouts." };
  const sessions = workouts.flatMap((workout) => {
    const records = getLogRecords(workout).get(exercise.code);
    return records ? [{ endedAt: workout.workoutLogEndedAt ?? '', records }] : [];
  });
  const known = findVisibleExercise(asker.rows, asker.userId, exercise.code);
  const followed = known?.exerciseMeasurements?.find(isScoredMeasurement) ?? 'REPS';
  const points = sessions.flatMap(({ endedAt, records }) => {
    const value = bestOf(records, followed);
    return value === null ? [] : [{ date: endedAt, value }];
  });
  const all = mergePersonalBestData(...sessions.map(({ records }) => records));
  const best = all && bestOf(all, followed);
  if (!all || best === null) return { text: `You have done ${exercise.name}, but logged no sets of it.` };
  const unit = getUnitForMeasurement(followed, 'metric')?.unitShort.unitName;
  const oneRepMax = all.estimatedOneRepMax?.value;
  const said = (value: number) => formatMeasurementValue(value, followed, asker.system);
  const gained = points[0] ? Math.abs(best - points[0].value) : 0;
  const since = gained >= 0.05 ? `, ${said(gained)} more than in your first session` : '';
  return {
    text: `Your best ${exercise.name} is ${said(best)}${isLowerBetterMeasurement(followed) ? '' : since}.`,
    answerCard: toAnswerCard({ title: exercise.name, subtitle: plural(sessions.length, 'session') }, [
      statRow([
        {
          label: `Best ${getMeasurementDisplayName(followed).toLowerCase()}`,
          value: best,
          ...(unit && { unit }),
        },
        ...(oneRepMax ? [{ label: 'Estimated 1RM', value: oneRepMax, unit: 'kg' }] : []),
      ]),
      trendChart({
        label: 'Best set of each session',
        points,
        lowerIsBetter: isLowerBetterMeasurement(followed),
        ...(unit && { unit }),
      }),
    ]),
  };
}

const bestOf = ({ personalBestMeasurements = [] }: PersonalBestData, code: string) =>
  readNumber(personalBestMeasurements.find((best) => best.measurementCode === code)?.personalBestValue);

const MOST_ROWS = 5;

/** What was in the last workout, or the last few. */
export function tellLastWorkouts(asker: Asker, sentence: string, period: Period): Answer {
  const { from, to } = asker.daysOf(period);
  const workouts = asker.readFinishedWorkouts(period.from + 1).filter((one) => isWithin(one, from, to));
  const [latest] = workouts;
  if (!latest) return nothingYet(period);
  const isOne =
    workouts.length === 1 || !/\b(?:workouts|sessions|trainings|recent|logs?|history)\b/i.test(sentence);
  if (isOne) {
    const exercises = getCountableWorkoutExercises(latest.workoutData ?? []);
    const rows = exercises.map((entry) => {
      const sets = (entry.exerciseData ?? []).filter(({ setCompleted }) => setCompleted !== false);
      return [entry.exerciseName ?? 'Exercise', sets.length, sayBestSet(asker, entry.exerciseData)];
    });
    return {
      text: `Your last workout was ${latest.workoutTitle ?? 'a workout'}, with ${plural(exercises.length, 'exercise')}.`,
      answerCard: toAnswerCard(
        { title: latest.workoutTitle ?? 'Workout', subtitle: endedAtLocalDayIso(latest) ?? '' },
        [dataTable([{ label: 'Exercise' }, { label: 'Sets' }, { label: 'Best set' }], rows)],
      ),
    };
  }
  const shown = workouts.slice(0, MOST_ROWS);
  return {
    text: `Your last ${plural(shown.length, 'workout')}.`,
    answerCard: toAnswerCard({ title: 'Your last workouts' }, [
      dataTable(
        [{ label: 'Workout' }, { label: 'Day' }, { label: 'Sets' }],
        shown.map((one) => [
          one.workoutTitle ?? 'Workout',
          endedAtLocalDayIso(one) ?? '',
          workoutTotals(one).sets,
        ]),
      ),
    ]),
  };
}

function sayBestSet({ system }: Asker, sets: Parameters<typeof getBestCompletedSet>[0]): string {
  const parts = (getBestCompletedSet(sets)?.setMeasurements ?? [])
    .filter(({ measurementCode }) => isScoredMeasurement(measurementCode ?? ''))
    .flatMap((measurement) => formatMeasurement(measurement, system) ?? []);
  const isLifted = parts.length > 1 && parts.some(({ code }) => code === 'REPS');
  return parts
    .map(({ code, value, unit }) => (isLifted && code === 'REPS' ? value : `${value} ${unit}`.trim()))
    .join(' × ');
}

const MUSCLES: readonly (readonly [words: RegExp, name: string, groups: readonly string[]])[] = [
  [
    /\blegs?\b/i,
    'legs',
    ['QUADS', 'HAMSTRINGS', 'GLUTES_AND_HIPS', 'CALVES_SHINS', 'HIP_ADDUCTORS', 'HIP_ABDUCTORS'],
  ],
  [/\bglutes?\b/i, 'glutes', ['GLUTES_AND_HIPS']],
  [/\bchest\b/i, 'chest', ['CHEST']],
  [/\bback\b/i, 'back', ['BACK']],
  [/\bshoulders?\b/i, 'shoulders', ['SHOULDERS']],
  [/\bbiceps?\b/i, 'biceps', ['BICEPS']],
  [/\btriceps?\b/i, 'triceps', ['TRICEPS']],
  [/\barms?\b/i, 'arms', ['BICEPS', 'TRICEPS', 'FOREARMS']],
  [/\b(?:abs|core)\b/i, 'core', ['CORE']],
];
const MOST_GROUPS = 6;

/** How often muscles were trained, and the sets that they get in an average week. */
export function tellMuscles(asker: Asker, sentence: string, period: Period): Answer {
  const exercises = new Map(
    listVisibleExercises(asker.rows, asker.userId).map((exercise) => [exercise.exerciseCode, exercise]),
  );
  const days = period.from + 1;
  const overview = toPeriodOverview(asker.readFinishedWorkouts(2 * days), exercises, asker.today, days);
  if (overview.workouts.length === 0) return nothingYet(period);
  const [, name, codes] = MUSCLES.find(([words]) => words.test(sentence)) ?? [];
  const rows = overview.weeklySets
    .filter(({ muscleGroupCode }) => !codes || codes.includes(muscleGroupCode))
    .slice(0, MOST_GROUPS)
    .map(({ muscleGroupCode, weightedSets, weeklySetTarget }) => [
      inEnglish(muscleGroupDisplayName(muscleGroupCode)),
      roundTo(weightedSets, 1),
      weeklySetTarget || '–',
    ]);
  const trained = overview.workouts.filter((workout) =>
    computeMuscleGroupSets([workout], exercises).some(
      ({ muscleGroupCode, weightedSets }) => codes?.includes(muscleGroupCode) && weightedSets >= 1,
    ),
  );
  const last = trained[0] && endedAtLocalDayIso(trained[0]);
  return {
    text: name
      ? `You trained your ${name} in ${plural(trained.length, 'workout')} ${period.name}${last ? `, the last time on ${asker.sayDay(last)}` : ''}.`
      : `This is what your muscles got ${period.name}.`,
    answerCard: toAnswerCard({ title: 'Sets in an average week', subtitle: asTitle(period.name) }, [
      dataTable([{ label: 'Muscle' }, { label: 'Sets' }, { label: 'Aim' }], rows),
    ]),
  };
}
