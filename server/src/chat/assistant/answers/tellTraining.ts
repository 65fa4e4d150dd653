import { showValue } from '@corvanta/shared/src/chat/answerCard';
import { nameEntry } from '@corvanta/shared/src/training/workout/entryMedia';
import { getLogRecords } from '@corvanta/shared/src/training/exercises/getLogRecords';
import { mergePersonalBestData, personalBestOf } from '@corvanta/shared/src/training/exercises/personalBests';
import { exerciseName, type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import {
  formatMeasurement,
  formatMeasurementValue,
} from '@corvanta/shared/src/training/measurements/formatMeasurement';
import { formatDurationReadable } from '@corvanta/shared/src/training/measurements/measurementDuration';
import {
  getMeasurementDisplayName,
  getUnitForMeasurement,
} from '@corvanta/shared/src/training/measurements/measurementUnit';
import { readDayStreak } from '@corvanta/shared/src/training/streaks/readDayStreak';
import {
  computeMuscleGroupSets,
  type MuscleGroupSets,
} from '@corvanta/shared/src/training/training-stats/muscleGroupSets';
import { muscleGroupDisplayName } from '@corvanta/shared/src/training/training-stats/muscleGroupTexts';
import { toPeriodOverview } from '@corvanta/shared/src/training/training-stats/periodOverview';
import {
  computeTrainingPeriodStats,
  workoutTotals,
} from '@corvanta/shared/src/training/training-stats/periodStats';
import { endedAtLocalDayIso } from '@corvanta/shared/src/training/training-stats/trainingDays';
import { toVolumeTrend } from '@corvanta/shared/src/training/training-stats/volumeTrend';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import {
  getBestCompletedSet,
  isLowerBetterMeasurement,
  isScoredMeasurement,
} from '@corvanta/shared/src/training/workout/sets/setScore';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getCountableWorkoutExercises } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { findVisibleExercise, listVisibleExercises } from '../../../training/exercises/ownExercises.ts';
import { type Answer, dataTable, statRow, toAnswerCard, trendChart } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import { LATELY, periodBefore } from '../understand/readPeriod.ts';
import type { Period } from '../understand/Wish.ts';
import { findTrainedExercise, listTrainedExercises } from './findTrainedExercise.ts';
import { hasDayOff, suggestTraining } from './suggestTraining.ts';

const countWorkouts = (count: number) =>
  count === 1 ? phrase('1 workout') : phrase('{count} workouts', { count });

const nothingYet = ({ t }: Asker, { name: when, to }: Period): Answer => ({
  text:
    to > 0
      ? t('I see no finished workout {when}.', { when })
      : t('I see no finished workout {when}. Once you have trained, I can tell you how it went.', { when }),
});

/** "How long did I train this week?" */
const ASKS_FOR_TIME = /\bhow (?:long|much time|many (?:h|hours|min|minutes))\b/i;

/** The same figures as in the app's statistics. What was lifted, or the time it took, comes first for whoever asks. */
export function tellTraining(asker: Asker, sentence: string, period: Period, isOfVolume = false): Answer {
  const { t } = asker;
  const { from, to } = asker.daysOf(period);
  const before = periodBefore(period);
  const workouts = asker.readFinishedWorkouts(before.from + 1);
  const stats = computeTrainingPeriodStats(workouts, from, to);
  if (stats.workoutCount === 0 && period.from === 0) {
    // Nobody asks how they are doing to hear that the day is young.
    const days = phrase('in the last {count} days', { count: 7 });
    const week = tellTraining(asker, sentence, { from: 6, to: 0, name: days }, isOfVolume);
    return { ...week, text: `${t('No workout today yet.')} ${week.text}` };
  }
  if (stats.workoutCount === 0) return nothingYet(asker, period);
  const earlier = asker.daysOf(before);
  const statsBefore = computeTrainingPeriodStats(workouts, earlier.from, earlier.to);
  const trend = toVolumeTrend(workouts.filter((workout) => isWithin(workout, from, to)));
  const points = trend.mode === 'none' ? [] : trend.points;
  const hours = roundTo(stats.totalDurationSec / 3600, 1);
  const done = { workouts: countWorkouts(stats.workoutCount), when: period.name };
  const text =
    stats.prCount === 0
      ? t('{workouts} {when}.', done)
      : stats.prCount === 1
        ? t('{workouts} {when}, with 1 personal record.', done)
        : t('{workouts} {when}, with {count} personal records.', { ...done, count: stats.prCount });
  const lifted = showValue(stats.totalVolumeKg, 'kg', asker.system);
  const volume =
    isOfVolume &&
    t('You have lifted {weight} {when}.', {
      weight: `${lifted.value} ${lifted.unit ?? ''}`.trim(),
      when: period.name,
    });
  const time =
    ASKS_FOR_TIME.test(sentence) &&
    t('You have trained for {time} {when}.', {
      time: formatDurationReadable(stats.totalDurationSec),
      when: period.name,
    });
  const comparison = compare(stats.workoutCount, statsBefore.workoutCount, before);
  return {
    text: [volume, time, text, comparison && t(comparison)].filter(Boolean).join(' '),
    answerCard: toAnswerCard({ title: t('Your training'), subtitle: asker.asTitle(period.name) }, [
      statRow([
        { label: t('Workouts'), value: stats.workoutCount },
        { label: t('Volume'), value: stats.totalVolumeKg, unit: 'kg' },
      ]),
      trendChart({
        label: t('Load of a workout'),
        unit: 'kg',
        points: points.map(({ endedAtMs, volumeKg }) => ({
          date: new Date(endedAtMs).toISOString(),
          value: roundTo(volumeKg, 1),
        })),
      }),
      statRow([
        { label: t('Hours'), value: hours },
        { label: t('Sets'), value: stats.totalSets },
        { label: t('PRs'), value: stats.prCount },
      ]),
    ]),
  };
}

/** The days in a row, as the app celebrates them. */
export function tellStreak(asker: Asker): Answer {
  const { t, today } = asker;
  const trained = asker.readFinishedWorkouts().flatMap((workout) => endedAtLocalDayIso(workout) ?? []);
  const { days, restDaysLeft, trainedToday } = readDayStreak(trained, today);
  const isOff = hasDayOff(asker);
  if (days === 0 && isOff) return suggestTraining(asker);
  if (days === 0) return { text: t('You have no streak right now. A workout today begins one.') };
  const text =
    days === 1
      ? t('You have trained 1 day in a row.')
      : t('You have trained {count} days in a row.', { count: days });
  const isAtRisk = !trainedToday && restDaysLeft === 0 && !isOff;
  return {
    text: isAtRisk ? `${text} ${t('Your days of rest are used up: train today to keep it.')}` : text,
    answerCard: toAnswerCard({ title: t('Workout streak') }, [
      statRow([
        { label: t('Days in a row'), value: days },
        { label: t('Rest days left this week'), value: restDaysLeft },
      ]),
    ]),
  };
}

const isWithin = (workout: Workout, from: string, to: string) => {
  const day = endedAtLocalDayIso(workout) ?? '';
  return day >= from && day <= to;
};

function compare(now: number, before: number, period: Period): Phrase | null {
  if (before === 0) return null;
  if (now === before) return phrase('As many as {when}.', { when: period.name });
  const values = { count: Math.abs(now - before), when: period.name };
  return now > before
    ? phrase('That is {count} more than {when}.', values)
    : phrase('That is {count} fewer than {when}.', values);
}

/** "What did I squat last time?", "what did I last bench?" */
const ASKS_FOR_LAST =
  /\b(?:last|latest|previous|most recent) (?:time|workout|session|set)\b|\b(?:did|have) i last\b|\bmy (?:last|latest|previous)\b(?! \d)/i;

/** How one exercise has come along, over all the time that the app knows, unless somebody asks for certain days. */
export function tellExercise(asker: Asker, sentence: string, period: Period): Answer {
  const { t } = asker;
  const workouts = asker.readFinishedWorkouts().toReversed();
  const exercise = findTrainedExercise(sentence, listTrainedExercises(workouts));
  if (!exercise) return { text: t("I don't see that exercise among your workouts.") };
  const { from, to } = asker.daysOf(period);
  const isEver = period === LATELY;
  const asked = isEver ? workouts : workouts.filter((workout) => isWithin(workout, from, to));
  const sessions = asked.flatMap((workout) => {
    const records = getLogRecords(workout).get(exercise.code);
    return records ? [{ endedAt: workout.workoutLogEndedAt ?? '', records, workout }] : [];
  });
  const when = period.name;
  if (sessions.length === 0) {
    return { text: t('I see no {exercise} {when}.', { exercise: exerciseName(exercise.name), when }) };
  }
  const known = findVisibleExercise(asker.context, asker.userId, exercise.code);
  const followed = known?.exerciseMeasurements?.find(isScoredMeasurement) ?? 'REPS';
  const points = sessions.flatMap(({ endedAt, records }) => {
    const value = personalBestOf(records, followed);
    return value === null ? [] : [{ date: endedAt, value }];
  });
  const all = mergePersonalBestData(...sessions.map(({ records }) => records));
  const best = all && personalBestOf(all, followed);
  if (!all || best === null) {
    return {
      text: t('You have done {exercise}, but logged no sets of it.', {
        exercise: exerciseName(exercise.name),
      }),
    };
  }
  const unit = getUnitForMeasurement(followed, 'metric')?.unitShort.unitName;
  const oneRepMax = all.estimatedOneRepMax?.value;
  const said = (value: number) => formatMeasurementValue(value, followed, asker.system);
  const gained = points[0] ? Math.abs(best - points[0].value) : 0;
  const hasGained = gained >= 0.05 && !isLowerBetterMeasurement(followed);
  const values = { exercise: exerciseName(exercise.name), best: said(best) };
  const last = sessions.at(-1);
  const lastDone = /\bwhen\b/i.test(sentence) && last?.endedAt;
  const count = sessions.length;
  const lastSets = last?.workout.workoutData?.flatMap(({ exerciseCode, exerciseData }) =>
    exerciseCode === exercise.code ? (exerciseData ?? []) : [],
  );
  const lastBest = ASKS_FOR_LAST.test(sentence) && !lastDone && sayBestSet(asker, lastSets);
  const text = lastBest
    ? t('The last time, on {day}, your best set of {exercise} was {best}.', {
        ...values,
        day: asker.sayDay(endedAtLocalDayIso(last?.workout ?? {}) ?? ''),
        best: lastBest,
      })
    : !isEver
      ? t('Your best {exercise} {when} was {best}.', { ...values, when })
      : hasGained
        ? t('Your best {exercise} is {best}, {gained} more than in your first session.', {
            ...values,
            gained: said(gained),
          })
        : t('Your best {exercise} is {best}.', values);
  return {
    text: lastDone
      ? `${t('The last time was on {day}.', { day: asker.sayDay(lastDone.slice(0, 10)) })} ${text}`
      : text,
    answerCard: toAnswerCard(
      {
        title: t(exerciseName(exercise.name)),
        subtitle: count === 1 ? t('1 session') : t('{count} sessions', { count }),
      },
      [
        statRow([
          {
            label: t('Best {measurement}', {
              measurement: t(phraseFromData(getMeasurementDisplayName(followed))).toLowerCase(),
            }),
            value: best,
            ...(unit && { unit }),
          },
          ...(oneRepMax ? [{ label: t('Estimated 1RM'), value: oneRepMax, unit: 'kg' }] : []),
        ]),
        trendChart({
          label: t('Best set of each session'),
          points,
          lowerIsBetter: isLowerBetterMeasurement(followed),
          ...(unit && { unit }),
        }),
      ],
    ),
  };
}

const MOST_ROWS = 5;

/** What was in the last workout, or the last few. */
export function tellLastWorkouts(asker: Asker, sentence: string, period: Period): Answer {
  const { t } = asker;
  const { from, to } = asker.daysOf(period);
  const workouts = asker.readFinishedWorkouts(period.from + 1).filter((one) => isWithin(one, from, to));
  const [latest] = workouts;
  if (!latest) return nothingYet(asker, period);
  const isOfDays = period !== LATELY;
  const isOne =
    workouts.length === 1 ||
    !(isOfDays || /\b(?:workouts|sessions|trainings|recent|logs?|history)\b/i.test(sentence));
  if (isOne) {
    const exercises = getCountableWorkoutExercises(latest.workoutData ?? []);
    const rows = exercises.map((entry) => {
      const sets = (entry.exerciseData ?? []).filter(({ setCompleted }) => setCompleted !== false);
      return [nameEntry(entry, t), sets.length, sayBestSet(asker, entry.exerciseData)];
    });
    const title = latest.workoutTitle ?? t('Workout');
    const count = exercises.length;
    const endedOn = endedAtLocalDayIso(latest) ?? '';
    const day = asker.sayDay(endedOn);
    return {
      text: isOfDays
        ? t('{title} on {day}, with {exercises}.', {
            title,
            day,
            exercises: count === 1 ? phrase('1 exercise') : phrase('{count} exercises', { count }),
          })
        : count === 1
          ? t('Your last workout was {title} on {day}, with 1 exercise.', { title, day })
          : t('Your last workout was {title} on {day}, with {count} exercises.', { title, day, count }),
      answerCard: toAnswerCard({ title, subtitle: endedOn }, [
        dataTable([{ label: t('Exercise') }, { label: t('Sets') }, { label: t('Best set') }], rows),
      ]),
    };
  }
  const [, wanted = MOST_ROWS] = /\b(?:last|latest) ([1-9])\b/i.exec(sentence) ?? [];
  const shown = workouts.slice(0, Number(wanted));
  return {
    text: isOfDays
      ? t('{workouts} {when}: {titles}.', {
          workouts: countWorkouts(workouts.length),
          when: period.name,
          titles: shown.map(({ workoutTitle }) => workoutTitle ?? t('Workout')).join(', '),
        })
      : t('Your last {count} workouts.', { count: shown.length }),
    answerCard: toAnswerCard(
      isOfDays
        ? { title: t('Workouts'), subtitle: asker.asTitle(period.name) }
        : { title: t('Your last workouts') },
      [
        dataTable(
          [{ label: t('Workout') }, { label: t('Day') }, { label: t('Sets') }],
          shown.map((one) => [
            one.workoutTitle ?? t('Workout'),
            endedAtLocalDayIso(one) ?? '',
            workoutTotals(one).sets,
          ]),
        ),
      ],
    ),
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

const MUSCLES: readonly (readonly [words: RegExp, name: Phrase, groups: readonly string[]])[] = [
  [
    /\blegs?\b/i,
    phrase('legs', 'muscles trained'),
    ['QUADS', 'HAMSTRINGS', 'GLUTES_AND_HIPS', 'CALVES_SHINS', 'HIP_ADDUCTORS', 'HIP_ABDUCTORS'],
  ],
  [/\bglutes?\b/i, phrase('glutes', 'muscles trained'), ['GLUTES_AND_HIPS']],
  [/\bchest\b/i, phrase('chest', 'muscles trained'), ['CHEST']],
  [/\bback\b/i, phrase('back', 'muscles trained'), ['BACK']],
  [/\bshoulders?\b/i, phrase('shoulders', 'muscles trained'), ['SHOULDERS']],
  [/\bbiceps?\b/i, phrase('biceps', 'muscles trained'), ['BICEPS']],
  [/\btriceps?\b/i, phrase('triceps', 'muscles trained'), ['TRICEPS']],
  [/\barms?\b/i, phrase('arms', 'muscles trained'), ['BICEPS', 'TRICEPS', 'FOREARMS']],
  [/\b(?:abs|core)\b/i, phrase('core', 'muscles trained'), ['CORE']],
];
const MOST_GROUPS = 6;
/** "What am I neglecting?", "Which muscle did I train least?" */
const NEGLECTED =
  /\b(?:neglect\w*|least|less|ignor\w+|forg[eo]t\w*|weakest|lagging|behind|not|never)\b|n['’]t\b/i;
const MOST_NEGLECTED = 3;

/** Above 0 where a group gets fewer sets than its aim, and 1 where it gets none. */
const lackOf = ({ weightedSets, weeklySetTarget }: MuscleGroupSets) =>
  weeklySetTarget > 0 ? 1 - weightedSets / weeklySetTarget : -Infinity;

/** How often muscles were trained, and the sets that they get in an average week. */
export function tellMuscles(asker: Asker, sentence: string, period: Period): Answer {
  const { t } = asker;
  const exercises = new Map(
    listVisibleExercises(asker.rows, asker.userId).map((exercise) => [exercise.exerciseCode, exercise]),
  );
  const days = period.from - period.to + 1;
  const workouts = asker.readFinishedWorkouts(2 * days + period.to);
  const overview = toPeriodOverview(workouts, exercises, asker.daysOf(period).to, days);
  if (overview.workouts.length === 0) return nothingYet(asker, period);
  const [, name, codes] = MUSCLES.find(([words]) => words.test(sentence)) ?? [];
  const isAboutLeast = !name && NEGLECTED.test(sentence);
  const byLack = overview.weeklySets.toSorted(
    (a, b) => lackOf(b) - lackOf(a) || b.weeklySetTarget - a.weeklySetTarget,
  );
  const behind = byLack
    .filter((group) => lackOf(group) > 0)
    .slice(0, MOST_NEGLECTED)
    .map(({ muscleGroupCode }) => t(muscleGroupDisplayName(muscleGroupCode)));
  const rows = (isAboutLeast ? byLack : overview.weeklySets)
    .filter(({ muscleGroupCode }) => !codes || codes.includes(muscleGroupCode))
    .slice(0, MOST_GROUPS)
    .map(({ muscleGroupCode, weightedSets, weeklySetTarget }) => [
      t(muscleGroupDisplayName(muscleGroupCode)),
      roundTo(weightedSets, 1),
      weeklySetTarget || '–',
    ]);
  const trained = overview.workouts.filter((workout) =>
    computeMuscleGroupSets([workout], exercises).some(
      ({ muscleGroupCode, weightedSets }) => codes?.includes(muscleGroupCode) && weightedSets >= 1,
    ),
  );
  const last = trained[0] && endedAtLocalDayIso(trained[0]);
  const when = period.name;
  const values = { muscles: name ?? '', workouts: countWorkouts(trained.length), when };
  return {
    text: isAboutLeast
      ? behind.length > 0
        ? t('Furthest below their aim {when}: {muscles}.', { muscles: behind.join(', '), when })
        : t('All your muscles got what they aim for {when}.', { when })
      : !name
        ? t('This is what your muscles got {when}.', { when })
        : last
          ? t('You trained your {muscles} in {workouts} {when}, the last time on {day}.', {
              ...values,
              day: asker.sayDay(last),
            })
          : t('You trained your {muscles} in {workouts} {when}.', values),
    answerCard: toAnswerCard({ title: t('Sets in an average week'), subtitle: asker.asTitle(when) }, [
      dataTable([{ label: t('Muscle') }, { label: t('Sets') }, { label: t('Aim') }], rows),
    ]),
  };
}
