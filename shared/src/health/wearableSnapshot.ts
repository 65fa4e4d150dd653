import { addDaysYmd, daysBetween } from '../utils/localDay.ts';
import type {
  WearableFigure,
  WearableHealthDay,
  WearableHealthResponse,
  WearableRange,
  WearableSleep,
  WearableSource,
  WearableWindow,
} from './WearableHealth.ts';

export type WearableMetric =
  | 'sleep'
  | 'hrv'
  | 'restingHeartRate'
  | 'bodyBatteryHigh'
  | 'bodyBatteryLow'
  | 'stress';

/** What is shown of a day: its own figures, and the latest night, which may be an older one. */
export interface WearableSnapshot {
  date: string;
  night: { date: string; sleep: WearableSleep; minutes: number } | null;
  hrv: WearableFigure | null;
  restingHeartRate: WearableFigure | null;
  bodyBattery: WearableRange | null;
  stress: WearableFigure | null;
}

/** So many calendar days, of which this is the last. */
export const healthWindow = (lastDay: string, days: number): WearableWindow => ({
  startDate: addDaysYmd(lastDay, 1 - days),
  endDate: lastDay,
});

export const datesBetween = (startDate: string, endDate: string): string[] =>
  Array.from({ length: Math.max(0, daysBetween(startDate, endDate) + 1) }, (_, day) =>
    addDaysYmd(startDate, day),
  );

const isFigure = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value);
const isPositive = (value: unknown): value is number => isFigure(value) && value > 0;

/** The time asleep. Without a total it is the sum of the stages. */
export function sleepMinutes(sleep: WearableSleep | null | undefined): number | null {
  if (!sleep) return null;
  if (isPositive(sleep.durationMinutes)) return sleep.durationMinutes;
  const stages = [sleep.deepMinutes, sleep.lightMinutes, sleep.remMinutes].filter(isPositive);
  return stages.length > 0 ? stages.reduce((sum, minutes) => sum + minutes, 0) : null;
}

const recordOf = (day: WearableHealthDay, metric: WearableMetric) =>
  metric === 'bodyBatteryHigh' || metric === 'bodyBatteryLow' ? day.bodyBattery : day[metric];

export function metricValue(day: WearableHealthDay, metric: WearableMetric): number | null {
  const value =
    metric === 'sleep'
      ? sleepMinutes(day.sleep)
      : metric === 'bodyBatteryHigh'
        ? day.bodyBattery?.high
        : metric === 'bodyBatteryLow'
          ? day.bodyBattery?.low
          : day[metric]?.value;
  return isFigure(value) ? value : null;
}

/** Who measured a metric in these days. */
export const metricSources = (days: readonly WearableHealthDay[], metric: WearableMetric): WearableSource[] =>
  days.flatMap((day) => (metricValue(day, metric) === null ? [] : [recordOf(day, metric) ?? {}]));

const batteryOf = ({ bodyBattery }: WearableHealthDay) =>
  isFigure(bodyBattery?.high) || isFigure(bodyBattery?.low) ? (bodyBattery ?? null) : null;

/** The latest figures up to a day, or null when there are none. */
export function pickSnapshot(days: readonly WearableHealthDay[], chosenDay: string): WearableSnapshot | null {
  const known = days
    .filter(({ date }) => date <= chosenDay)
    .toSorted((a, b) => (a.date < b.date ? -1 : Number(a.date > b.date)));
  const shown = known.findLast(
    (day) =>
      sleepMinutes(day.sleep) !== null ||
      Boolean(day.hrv ?? day.restingHeartRate ?? batteryOf(day) ?? day.stress),
  );
  if (!shown) return null;
  const { date, hrv = null, restingHeartRate = null, stress = null } = shown;
  return { date, night: latestNight(known), hrv, restingHeartRate, bodyBattery: batteryOf(shown), stress };
}

function latestNight(days: readonly WearableHealthDay[]): WearableSnapshot['night'] {
  for (const { date, sleep } of days.toReversed()) {
    const minutes = sleepMinutes(sleep);
    if (sleep && minutes !== null) return { date, sleep, minutes };
  }
  return null;
}

/** Whether people should be told how old the figures are. */
export const showsOldCopy = (response: WearableHealthResponse | undefined, failed: boolean): boolean =>
  response !== undefined && (response.stale || failed);
