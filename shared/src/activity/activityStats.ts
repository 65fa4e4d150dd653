import { type Phrase, phrase } from '../localization/phrase.ts';
import {
  distanceUnitLabel,
  distanceValue,
  paceUnitLabel,
  speedForUnits,
  speedKmh,
  speedUnitLabel,
  splitMetersFor,
} from './runFigures.ts';
import { getEnergyUnitLabel } from '../units/energyUnit.ts';
import { FOOT_M } from '../units/feet.ts';
import { clockText } from '../units/formatDuration.ts';
import type { MeasurementSystem } from '../units/MeasurementSystem.ts';
import { roundTo, wholeText } from '../units/numberText.ts';
import { resolveActivity } from './activityTypes.ts';
import { splitDisplayValue } from './splitBars.ts';
import type { FitnessActivity } from './FitnessActivity.ts';

/** A figure of an activity. Without a value only its name stands. */
export interface ActivityStat {
  value?: string;
  unit?: string | Phrase;
  label: Phrase;
  icon?: string;
  dotColor?: string;
}

const LOW = '#3b82f6';
const HIGH = '#ef4444';
const CLIMB = '#10b981';
const YARD_M = 0.9144;
const PRIMARY_COUNT = 3;
/** A pause is worth a figure of its own from here on. */
const LEAST_PAUSE_SEC = 60;
/** The body at rest burns that much within a short walk. */
const LEAST_ENERGY_GAP_KCAL = 5;

const paceOver = (seconds: number, metres: number, unitMetres: number, least: number) =>
  seconds > 0 && metres >= least ? clockText(Math.round((seconds * unitMetres) / metres)) : null;

/** The time for a kilometre or a mile. Null for a way too short to tell. */
export function formatActivityPace(
  seconds: number | null | undefined,
  metres: number | null | undefined,
  system: MeasurementSystem,
) {
  const value = paceOver(seconds ?? 0, metres ?? 0, splitMetersFor(system), 50);
  return value && { value, unit: system === 'imperial' ? '/mi' : '/km' };
}

/** The time for a hundred metres or yards, as swimmers count. */
export function formatActivitySwimPace(
  seconds: number | null | undefined,
  metres: number | null | undefined,
  system: MeasurementSystem,
) {
  const isImperial = system === 'imperial';
  const value = paceOver(seconds ?? 0, metres ?? 0, isImperial ? 100 * YARD_M : 100, 25);
  return value && { value, unit: isImperial ? '/100yd' : '/100m' };
}

function tempoStat(activity: FitnessActivity, system: MeasurementSystem): ActivityStat[] {
  const { activityType, activityId, durationSeconds, distanceMeters } = activity;
  if (activityType !== 'SWIM' && resolveActivity(activityId).metric === 'speed') {
    const speed = speedForUnits(speedKmh(distanceMeters ?? 0, durationSeconds), system);
    if (speed === 0) return [];
    return [{ value: String(roundTo(speed, 1)), unit: speedUnitLabel(system), label: phrase('Avg speed') }];
  }
  const format = activityType === 'SWIM' ? formatActivitySwimPace : formatActivityPace;
  const pace = format(durationSeconds, distanceMeters, system);
  return pace ? [{ ...pace, label: phrase('Avg pace') }] : [];
}

/** What an activity came to, the three most telling figures first. */
export function buildActivityDetailStats(
  activity: FitnessActivity & { totalEnergyKcal?: number | null },
  system: MeasurementSystem,
): { primary: ActivityStat[]; secondary: ActivityStat[] } {
  const { durationSeconds, distanceMeters, activeEnergyKcal, totalEnergyKcal, averageHeartRate } = activity;
  const energyUnit = getEnergyUnitLabel(system);
  const stats: ActivityStat[] = [
    ...(distanceMeters
      ? [
          {
            value: distanceValue(distanceMeters, system).toFixed(2),
            unit: distanceUnitLabel(system),
            label: phrase('Distance'),
          },
        ]
      : []),
    { value: clockText(Math.round(durationSeconds)), label: phrase('Time') },
    ...tempoStat(activity, system),
    ...(activeEnergyKcal
      ? [{ value: wholeText(activeEnergyKcal), unit: energyUnit, label: phrase('Energy') }]
      : []),
    ...(averageHeartRate
      ? [
          {
            value: String(Math.round(averageHeartRate)),
            unit: phrase('bpm'),
            label: phrase('Avg heart rate'),
          },
        ]
      : []),
  ];
  const elapsed = Math.round((Date.parse(activity.endedAt) - Date.parse(activity.startedAt)) / 1000);
  if (elapsed > 0 && elapsed >= durationSeconds + LEAST_PAUSE_SEC) {
    stats.push({ value: elapsedText(elapsed), label: phrase('Elapsed'), icon: 'hourglass-outline' });
  }
  if (totalEnergyKcal && totalEnergyKcal > (activeEnergyKcal ?? 0) + LEAST_ENERGY_GAP_KCAL) {
    const value = wholeText(totalEnergyKcal);
    stats.push({ value, unit: energyUnit, label: phrase('Total energy'), icon: 'flame-outline' });
  }
  return { primary: stats.slice(0, PRIMARY_COUNT), secondary: stats.slice(PRIMARY_COUNT) };
}

/** "1h 5m", "5m 09s", "42s". */
function elapsedText(seconds: number): string {
  const minutes = Math.floor(seconds / 60);
  if (minutes >= 60) return `${Math.floor(minutes / 60)}h ${minutes % 60}m`;
  const rest = seconds % 60;
  return minutes > 0 ? `${minutes}m ${String(rest).padStart(2, '0')}s` : `${rest}s`;
}

export const formatElevation = (metres: number, system: MeasurementSystem) =>
  system === 'imperial'
    ? { value: wholeText(metres / FOOT_M), unit: 'ft' }
    : { value: wholeText(metres), unit: 'm' };

export function buildActivityElevationStats(
  { elevationGainMeters: gain }: Pick<FitnessActivity, 'elevationGainMeters'>,
  samples: readonly { altitudeMeters?: number | null }[],
  system: MeasurementSystem,
): ActivityStat[] {
  const heights = samples.flatMap(({ altitudeMeters }) => altitudeMeters ?? []);
  const toValue = (metres: number) => Number.isFinite(metres) && formatElevation(metres, system);
  const [lowest, highest] = [Math.min(...heights), Math.max(...heights)];
  return [
    { ...toValue(lowest), label: phrase('Lowest'), dotColor: LOW },
    { ...toValue(highest), label: phrase('Highest'), dotColor: HIGH },
    ...(gain && gain > 0 ? [{ ...toValue(gain), label: phrase('Climb'), dotColor: CLIMB }] : []),
  ];
}

/** How fast the splits were. An average that is known takes the place of theirs, as where the last one isn't whole. */
export function buildActivitySplitStats(
  { splits }: Pick<FitnessActivity, 'splits'>,
  system: MeasurementSystem,
  { mode = 'pace', averagePace }: { mode?: 'pace' | 'speed'; averagePace?: number } = {},
): ActivityStat[] {
  const paces = (splits ?? []).flatMap(({ paceSecondsPerKm: pace }) => (pace > 0 ? pace : []));
  if (paces.length === 0) return [];
  const isPace = mode === 'pace';
  const unit = isPace ? paceUnitLabel(system) : speedUnitLabel(system);
  const valueOf = (pace: number) => splitDisplayValue(pace, system, mode);
  const mean = averagePace ?? paces.reduce((sum, pace) => sum + pace, 0) / paces.length;
  return [
    { value: valueOf(Math.min(...paces)), unit, label: phrase('Fastest'), dotColor: LOW },
    {
      value: valueOf(mean),
      unit,
      label: isPace ? phrase('Avg pace') : phrase('Avg speed'),
      icon: 'speedometer-outline',
    },
    { value: valueOf(Math.max(...paces)), unit, label: phrase('Slowest'), dotColor: HIGH },
  ];
}
