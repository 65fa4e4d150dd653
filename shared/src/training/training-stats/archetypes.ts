/*
 * Picks one label for a period of training, with a sentence that gives the number behind it. The
 * facts are reduced to metrics once, and the rules are tried on them in order until one fits. That
 * rule then writes its sentence from the same metrics, so the text can't disagree with the choice.
 */
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { computeMetrics, type TrainingFacts, type TrainingMetrics } from './trainingMetrics.ts';

export interface TrainingArchetype {
  key: string;
  /** What to call the person. */
  label: Phrase;
  /** The fact that it rests on. */
  line: Phrase;
}

/**
 * Turns a share from 0 to 1 into a whole percentage, such as 2 of 3 into 67.
 */
const percent = (share: number) => Math.round(share * 100);

interface Rule {
  key: string;
  label: Phrase;
  fits: (metrics: TrainingMetrics) => boolean;
  line: (metrics: TrainingMetrics) => Phrase;
}

/** The first that fits holds: the rarer habits stand first, and the last one always fits. */
const RULES: readonly Rule[] = [
  {
    key: 'comeback',
    label: phrase('The Comeback'),
    // A long gap alone isn't enough: until the third training day after it, a later rule names the
    // person.
    fits: (one) => one.longestGapDays >= 14 && one.daysAfterLongestGap >= 3,
    line: (one) =>
      phrase('{gap} days off, and {days} training days since.', {
        gap: one.longestGapDays,
        days: one.daysAfterLongestGap,
      }),
  },
  {
    key: 'record-hunter',
    label: phrase('The Record Hunter'),
    // The least count of workouts keeps one or two record days from deciding. An average of 2.25
    // is told as 2.3.
    fits: (one) => one.workoutCount >= 4 && one.prsPerWorkout >= 2,
    line: (one) => phrase('{count} records a workout.', { count: Math.round(one.prsPerWorkout * 10) / 10 }),
  },
  {
    key: 'weekend-warrior',
    label: phrase('The Weekend Warrior'),
    fits: (one) => one.workoutCount >= 3 && one.weekendShare >= 0.6,
    line: (one) =>
      phrase('{percent}% of your workouts are on Saturday and Sunday.', {
        percent: percent(one.weekendShare),
      }),
  },
  {
    key: 'leg-lover',
    label: phrase('The Foundation Builder'),
    fits: (one) => one.workoutCount >= 3 && one.legShare >= 0.5,
    line: (one) => phrase('{percent}% of your sets are for the legs.', { percent: percent(one.legShare) }),
  },
  {
    key: 'daily',
    label: phrase('The Daily Mover'),
    // This stands before the clockwork rule, so whoever trains five times a week or more doesn't
    // get that far.
    fits: (one) => one.workoutsPerWeek >= 5,
    line: (one) => phrase('{count} workouts a week.', { count: Math.round(one.workoutsPerWeek * 10) / 10 }),
  },
  {
    key: 'clockwork',
    label: phrase('The Clockwork'),
    fits: (one) => one.workoutCount >= 6 && one.topThreeShare >= 0.85 && one.workoutsPerWeek >= 2,
    line: (one) =>
      phrase('{percent}% of your workouts are on the same days of the week.', {
        percent: percent(one.topThreeShare),
      }),
  },
  {
    key: 'marathoner',
    label: phrase('The Long Hauler'),
    fits: (one) => one.workoutCount >= 3 && one.avgDurationMin >= 75,
    line: (one) => phrase('{minutes} minutes a workout.', { minutes: Math.round(one.avgDurationMin) }),
  },
  {
    key: 'steady',
    label: phrase('The Steady One'),
    // Has to stay last and without a condition, since any rule after it could never be reached.
    fits: () => true,
    line: (one) =>
      one.workoutCount === 1
        ? phrase('One workout so far. The next one makes it a habit.')
        : phrase('{count} workouts on {days} days.', { count: one.workoutCount, days: one.activeDays }),
  },
];

/** Gives a period's training a name. */
export function classifyTrainingArchetype(facts: TrainingFacts): TrainingArchetype {
  const metrics = computeMetrics(facts);
  // The last rule fits everything, so the search always finds one. The fallback is there for the
  // type, as find may return undefined.
  const rule = RULES.find(({ fits }) => fits(metrics)) ?? (RULES.at(-1) as Rule);
  return { key: rule.key, label: rule.label, line: rule.line(metrics) };
}
