import type { CoachingGoalCadenceEnum } from '../../api/valueSets/coachingGoalCadenceEnum.generated.ts';
import { type Phrase, phrase, phraseFromData, type Translate } from '../../localization/phrase.ts';
import { normalizePracticeDays } from '../../goals/practiceDays.ts';
import { goalUnitFor } from '../../goals/goalTexts.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { numberText, roundTo } from '../../units/numberText.ts';
import type { CoachingGoal, GoalMetric, GoalType } from './CoachingGoal.ts';
import {
  GOAL_FAMILY_ACCENTS,
  GOAL_METRIC_RECORDS,
  GOAL_UNIT_WORDS,
  type GoalBounds,
  type GoalMetricRecord,
  IMPERIAL_GOAL_BOUNDS,
} from './goalMetrics.table.ts';
import { METRES_PER_MILE } from '../../units/mile.ts';

type Cadence = CoachingGoalCadenceEnum;

/** How a target is stored, and how the coach reads it. */
export interface GoalUnitRule {
  unit: string;
  toStored: (shown: number) => number;
  fromStored: (stored: number) => number;
  decimals: number;
}

/** Not the gym's rounded pounds: a week's tonnes would be off by the weight of a plate. */
const LB_PER_KG = 2.2046226218;

export function goalUnit(metric: GoalMetric, system: MeasurementSystem = 'metric'): GoalUnitRule {
  const isImperial = system === 'imperial';
  if (metric === 'WORKOUT_VOLUME_KG') {
    return isImperial
      ? scaled(
          'lb',
          (shown) => Math.round(shown / LB_PER_KG),
          (stored) => stored * LB_PER_KG,
          0,
        )
      : scaled(
          'kg',
          (shown) => shown,
          (stored) => stored,
          0,
        );
  }
  if (metric === 'ACTIVITY_DISTANCE_METERS') {
    const metres = isImperial ? METRES_PER_MILE : 1000;
    return scaled(
      isImperial ? 'mi' : 'km',
      (shown) => Math.round(shown * metres),
      (stored) => stored / metres,
      1,
    );
  }
  return scaled(
    GOAL_UNIT_WORDS[metric] ?? 'times',
    (shown) => shown,
    (stored) => stored,
    1,
  );
}

const scaled = (
  unit: string,
  toStored: GoalUnitRule['toStored'],
  fromStored: GoalUnitRule['fromStored'],
  decimals: number,
): GoalUnitRule => ({ unit, toStored, fromStored, decimals });

/** A kind of goal, in the coach's units. */
export type GoalMetricRow = GoalMetricRecord & { inputUnit: string };

const toRow = (record: GoalMetricRecord, system: MeasurementSystem): GoalMetricRow => ({
  ...record,
  ...(system === 'imperial' && IMPERIAL_GOAL_BOUNDS[record.metric]),
  inputUnit: goalUnit(record.metric, system).unit,
});

export const goalMetricsFor = (system: MeasurementSystem = 'metric'): GoalMetricRow[] =>
  GOAL_METRIC_RECORDS.map((record) => toRow(record, system));

/** A newer server may know more metrics: they are shown like habits. */
export function goalMetricMeta(metric: GoalMetric, system: MeasurementSystem = 'metric'): GoalMetricRow {
  const record = GOAL_METRIC_RECORDS.find((one) => one.metric === metric) ?? GOAL_METRIC_RECORDS.at(-1);
  if (!record) throw new Error('The table of goal metrics is empty.');
  return toRow(record, system);
}

export function goalTargetBounds(
  metric: GoalMetric,
  cadence: Cadence,
  system: MeasurementSystem = 'metric',
): GoalBounds {
  const { isDayCount, min, max, step } = goalMetricMeta(metric, system);
  return isDayCount ? { min: 1, max: cadence === 'DAILY' ? 1 : 7, step: 1 } : { min, max, step };
}

type Drawn = Pick<CoachingGoal, 'metric' | 'iconKind' | 'iconValue'>;

export const goalIcon = ({ metric, iconKind, iconValue }: Drawn) =>
  iconValue
    ? { kind: iconKind ?? ('IONICON' as const), value: iconValue }
    : { kind: 'IONICON' as const, value: goalMetricMeta(metric).icon };

/** A stored target as the coach types it. */
export function goalTargetInput(
  metric: GoalMetric,
  stored: number,
  system: MeasurementSystem = 'metric',
): number {
  const { fromStored, decimals } = goalUnit(metric, system);
  return roundTo(fromStored(stored), decimals);
}

export const formatGoalAmount = (
  metric: GoalMetric,
  stored: number,
  system: MeasurementSystem = 'metric',
): string =>
  numberText(goalTargetInput(metric, stored, system), {
    minimumFractionDigits: 0,
    maximumFractionDigits: goalUnit(metric, system).decimals,
    useGrouping: true,
  });

/** What was only opened and saved stays as it is, however it is rounded for reading. */
export function goalTargetToStored(
  metric: GoalMetric,
  shown: number,
  system: MeasurementSystem = 'metric',
  prior?: Pick<CoachingGoal, 'metric' | 'target'>,
): number {
  const isSame = prior?.metric === metric && goalTargetInput(metric, prior.target, system) === shown;
  return isSame ? prior.target : goalUnit(metric, system).toStored(shown);
}

export const goalDisplayUnit = (
  { metric, unit }: Pick<CoachingGoal, 'metric' | 'unit'>,
  system: MeasurementSystem = 'metric',
): string => (metric === 'MANUAL' && unit?.trim()) || goalUnit(metric, system).unit;

interface NamedGoal {
  metric: GoalMetric;
  cadence: Cadence;
  target: number;
  unit?: string;
}

/** A name for a goal whose coach gave it none. Null where the numbers say too little. */
export function suggestedGoalName({ metric, cadence, target, unit }: NamedGoal): Phrase | null {
  if (!Number.isFinite(target) || target <= 0) return null;
  const isDaily = cadence === 'DAILY';
  const isOne = target === 1;
  const n = numberText(target, { minimumFractionDigits: 0, maximumFractionDigits: 1, useGrouping: true });
  const inUnit = (word: string) => phraseFromData(unit || word);
  switch (metric) {
    case 'WORKOUT_DAYS':
      if (isDaily) return phrase('Train every day');
      return isOne ? phrase('Train {n} day a week', { n }) : phrase('Train {n} days a week', { n });
    case 'WORKOUTS':
      if (isDaily) return isOne ? phrase('{n} workout a day', { n }) : phrase('{n} workouts a day', { n });
      return isOne ? phrase('{n} workout a week', { n }) : phrase('{n} workouts a week', { n });
    case 'WORKOUT_VOLUME_KG':
      return isDaily
        ? phrase('Lift {n} {unit} a day', { n, unit: inUnit('kg') })
        : phrase('Lift {n} {unit} a week', { n, unit: inUnit('kg') });
    case 'MEAL_LOGGING_DAYS':
      if (isDaily) return phrase('Log your meals every day');
      return isOne ? phrase('Log meals {n} day a week', { n }) : phrase('Log meals {n} days a week', { n });
    case 'MEALS_LOGGED':
      if (isDaily) return isOne ? phrase('Log {n} meal a day', { n }) : phrase('Log {n} meals a day', { n });
      return isOne ? phrase('Log {n} meal a week', { n }) : phrase('Log {n} meals a week', { n });
    case 'ACTIVITY_DAYS':
      if (isDaily) return phrase('Be active every day');
      return isOne ? phrase('Be active {n} day a week', { n }) : phrase('Be active {n} days a week', { n });
    case 'ACTIVITY_DISTANCE_METERS':
      return isDaily
        ? phrase('Cover {n} {unit} a day', { n, unit: inUnit('km') })
        : phrase('Cover {n} {unit} a week', { n, unit: inUnit('km') });
    case 'STEPS':
      return phrase('{n} steps a day', { n });
    case 'NUTRITION_ADHERENCE':
      return phrase('Hit {n}% on nutrition', { n });
    case 'MANUAL':
      return null;
  }
  return null;
}

export function defaultGoalAccent(metric: GoalMetric): string {
  if (/^(MEAL|NUTRITION)/.test(metric)) return GOAL_FAMILY_ACCENTS.nutrition;
  if (metric.startsWith('WORKOUT')) return GOAL_FAMILY_ACCENTS.training;
  return metric.startsWith('ACTIVITY') || metric === 'STEPS'
    ? GOAL_FAMILY_ACCENTS.activity
    : GOAL_FAMILY_ACCENTS.habit;
}

export function chosenGoalAccent({
  metric,
  accentColor,
}: Pick<CoachingGoal, 'metric' | 'accentColor'>): string | null {
  const own = accentColor?.trim();
  return own && own.toLowerCase() !== defaultGoalAccent(metric).toLowerCase() ? own : null;
}

/** What is logged fills itself; only habits have other kinds. */
export const goalTypesForMetric = (metric: GoalMetric): readonly GoalType[] =>
  metric === 'MANUAL'
    ? ['CHECKBOX', 'GOAL_COUNT', 'COUNTDOWN_TIMER', 'STAR_RATING', 'EMOJI_CHOICE', 'COUNTER']
    : ['GOAL_COUNT'];

export const effectiveGoalType = (metric: GoalMetric, type: GoalType): GoalType =>
  goalTypesForMetric(metric).includes(type) ? type : 'GOAL_COUNT';

export const goalTypeHasTarget = (type: GoalType) => type === 'GOAL_COUNT';

const ONCE_A_DAY: readonly GoalType[] = ['CHECKBOX', 'STAR_RATING', 'EMOJI_CHOICE', 'COUNTDOWN_TIMER'];

export const isDailyOnlyMetric = (metric: GoalMetric) =>
  metric === 'STEPS' ||
  // The days' percentages would add up over a week.
  metric === 'NUTRITION_ADHERENCE';

export const goalIsAlwaysDaily = (metric: GoalMetric, type: GoalType) =>
  isDailyOnlyMetric(metric) || ONCE_A_DAY.includes(effectiveGoalType(metric, type));

export const goalTypeHasUnit = (metric: GoalMetric, type: GoalType) =>
  metric === 'MANUAL' && (type === 'GOAL_COUNT' || type === 'COUNTER');

/** Where nothing is to be reached, nothing can be missed. */
export const goalTypeCanCount = (type: GoalType) => type !== 'COUNTER';

export const coachingGoalType = ({ measurementType }: Pick<CoachingGoal, 'measurementType'>): GoalType =>
  measurementType ?? 'GOAL_COUNT';

export const coachingGoalPracticeDays = ({ cadence, practiceDays }: CoachingGoal) =>
  cadence === 'DAILY' ? normalizePracticeDays(practiceDays) : null;

export const timerMinutesFromSeconds = (seconds: number) => Math.max(1, Math.round(seconds / 60));

/** A length that isn't in whole minutes stays as long as nobody changes it. */
export const timerSecondsToStore = (minutes: number, goal?: CoachingGoal) =>
  goal && coachingGoalType(goal) === 'COUNTDOWN_TIMER' && timerMinutesFromSeconds(goal.target) === minutes
    ? goal.target
    : minutes * 60;

const MOST_EMOJIS = 8;

export const cleanGoalEmojis = (emojis: readonly string[]): string[] => [
  ...new Set(emojis.map((emoji) => emoji.trim()).filter(Boolean)),
];

export function goalEmojiProblem(emojis: readonly string[]): Phrase | null {
  const count = cleanGoalEmojis(emojis).length;
  if (count < 2) return phrase('Offer at least two emojis.');
  return count > MOST_EMOJIS ? phrase('Offer at most {max} emojis.', { max: MOST_EMOJIS }) : null;
}

const WITHOUT_TARGET: Partial<Record<GoalType, { description: Phrase; done: Phrase }>> = {
  CHECKBOX: { description: phrase('Ticked off once a day'), done: phrase('Done', 'completed') },
  STAR_RATING: { description: phrase('Rated out of 10 once a day'), done: phrase('Rated') },
  EMOJI_CHOICE: { description: phrase('One emoji a day'), done: phrase('Answered') },
};

/** How a goal stands today or this week: "2 of 4 days this week". */
export function goalProgressText(goal: CoachingGoal, system: MeasurementSystem = 'metric'): Phrase {
  const { metric, target, reached = 0 } = goal;
  const type = effectiveGoalType(metric, coachingGoalType(goal));
  const words = WITHOUT_TARGET[type];
  if (words) return reached > 0 ? words.done : words.description;
  if (type === 'COUNTDOWN_TIMER') {
    return phrase('{done} of {minutes} min today', {
      done: Math.floor(reached / 60),
      minutes: timerMinutesFromSeconds(target),
    });
  }
  const unitWord = goalDisplayUnit(goal, system);
  const isDaily = goal.cadence === 'DAILY';
  const done = formatGoalAmount(metric, reached, system);
  if (type === 'COUNTER') {
    const unit = phraseFromData(goalUnitFor(reached, unitWord));
    return isDaily
      ? phrase('{done} {unit} today', { done, unit })
      : phrase('{done} {unit} this week', { done, unit });
  }
  const details = {
    done,
    target: formatGoalAmount(metric, target, system),
    unit: phraseFromData(goalUnitFor(goalTargetInput(metric, target, system), unitWord)),
  };
  return isDaily
    ? phrase('{done} of {target} {unit} today', details)
    : phrase('{done} of {target} {unit} this week', details);
}

export const goalProgressLine = (goal: CoachingGoal, system: MeasurementSystem, t: Translate) =>
  t(goalProgressText(goal, system));

/** How much of it is done, from 0 to 1. */
export function goalProgressShare(goal: CoachingGoal): number {
  const type = effectiveGoalType(goal.metric, coachingGoalType(goal));
  const wanted = goalTypeHasTarget(type) || type === 'COUNTDOWN_TIMER' ? Math.max(goal.target, 1) : 1;
  return Math.min(1, (goal.reached ?? 0) / wanted);
}
