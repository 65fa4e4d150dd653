import type { GoalTrackingMetricEnum } from '../api/valueSets/goalTrackingMetricEnum.generated.ts';
import type { GoalTrackingSourceEnum } from '../api/valueSets/goalTrackingSourceEnum.generated.ts';
import { roundTo } from '../units/numberText.ts';
import type { GoalInstance } from './GoalInstance.ts';
import { METRES_PER_MILE } from '../units/mile.ts';

interface KnownUnit {
  /** How people write it. */
  words: RegExp;
  metric: GoalTrackingMetricEnum;
  /** Goals store meters and seconds. */
  stored: number;
}

/** The first unit of a metric is that of goals whose unit says nothing. */
const UNITS: readonly KnownUnit[] = [
  { words: /^(kms?|kilomet(er|re)s?|kil[oó]metros?)$/i, metric: 'DISTANCE_METERS', stored: 1000 },
  { words: /^(mi|miles?|millas?)$/i, metric: 'DISTANCE_METERS', stored: METRES_PER_MILE },
  { words: /^(mins?|minutes?|minutos?)$/i, metric: 'DURATION_SECONDS', stored: 60 },
  { words: /^(h|hrs?|hours?|horas?)$/i, metric: 'DURATION_SECONDS', stored: 3600 },
];

/** What else than how often the records of a source tell. */
const MEASURED_BY: Partial<Record<GoalTrackingSourceEnum, readonly GoalTrackingMetricEnum[]>> = {
  ACTIVITY: ['DISTANCE_METERS', 'DURATION_SECONDS'],
  STEPS: ['DISTANCE_METERS'],
  WORKOUT: ['DURATION_SECONDS'],
};

const findUnit = (unit: string | null | undefined) => {
  const word = unit?.trim().replace(/\.$/, '') ?? '';
  return UNITS.find(({ words }) => words.test(word));
};

/** What a goal in this unit counts of a source, unless the unit leaves that open. */
export function metricOfUnit(unit: string, source: GoalTrackingSourceEnum) {
  const metric = findUnit(unit)?.metric;
  return metric && MEASURED_BY[source]?.includes(metric) ? metric : undefined;
}

/** Three and a half litres make sense, and so do kilos. Whatever isn't measured is counted. */
const MEASURED =
  /^(l|lit(er|re|ro)s?|gal|gallons?|galones|kg|kilos?|lbs?|pounds?|libras?|t|tons?|tonnes?|toneladas?)$/i;

/** Whether nothing but whole numbers makes sense in a unit: "10.000" steps are ten thousand. */
export const isCountedIn = (unit: string | null | undefined) =>
  !findUnit(unit) && !MEASURED.test(unit?.trim().replace(/\.$/, '') ?? '');

type Measured = Pick<GoalInstance, 'trackingConfig' | 'unit'>;

function storedPerShown({ trackingConfig, unit }: Measured): number {
  const metric = trackingConfig?.metric;
  const named = findUnit(unit);
  const used = named?.metric === metric ? named : UNITS.find((one) => one.metric === metric);
  return used?.stored ?? 1;
}

/** A goal's stored amount as it is shown beside the goal's unit. */
export const shownGoalAmount = (goal: Measured, stored: number): number => {
  const rate = storedPerShown(goal);
  return roundTo(stored / rate, 1);
};

/** Metres and seconds are whole. Of anything else there can be a half. */
export function storedGoalAmount(goal: Measured, shown: number): number {
  const rate = storedPerShown(goal);
  return rate === 1 ? roundTo(shown, 1) : Math.round(shown * rate);
}
