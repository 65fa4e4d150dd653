import { resolveActivity } from '@corvanta/shared/src/activity/activityTypes';
import {
  formatActivityPace,
  formatActivitySwimPace,
  formatElevation,
} from '@corvanta/shared/src/activity/activityStats';
import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { phrase, type Translate } from '@corvanta/shared/src/localization/phrase';
import {
  distanceUnitLabel,
  distanceValue,
  speedForUnits,
  speedUnitLabel,
} from '@corvanta/shared/src/activity/runFigures';
import { clockText } from '@corvanta/shared/src/units/formatDuration';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import type { ReplaySample } from './replayTimeline';

export interface ReplayFigure {
  label: string;
  value: string;
  /** The share of a row that it needs at most, so that nothing moves while it counts. */
  room: number;
}

/** What runs along with a replay, in the person's units and language. */
export function createReplayFigures(
  activity: FitnessActivity,
  units: MeasurementSystem,
  t: Translate,
): (sample: ReplaySample) => ReplayFigure[] {
  const { activityType, activityId, elevationGainMeters } = activity;
  const isFast = activityType !== 'SWIM' && resolveActivity(activityId).metric === 'speed';
  const formatPace = activityType === 'SWIM' ? formatActivitySwimPace : formatActivityPace;
  const [distance, time, climb] = [t(phrase('Distance')), t(phrase('Time')), t(phrase('Climb'))];
  const tempo = isFast ? t(phrase('Speed')) : t(phrase('Pace'));
  const distanceUnit = t(distanceUnitLabel(units));
  const speedUnit = t(speedUnitLabel(units));
  const tempoText = (pace: number) => {
    if (!(pace > 0)) return '–';
    if (isFast) return `${speedForUnits(3600 / pace, units).toFixed(1)} ${speedUnit}`;
    const text = formatPace(pace, 1000, units);
    return text ? `${text.value} ${text.unit}` : '–';
  };
  return ({ distanceM, elapsedSec, paceSecPerKm, elevGainM }) => {
    const height = formatElevation(elevGainM, units);
    return [
      { label: distance, value: `${distanceValue(distanceM, units).toFixed(2)} ${distanceUnit}`, room: 11 },
      { label: time, value: clockText(Math.floor(elapsedSec)), room: 9 },
      { label: tempo, value: tempoText(paceSecPerKm), room: 12 },
      ...(elevationGainMeters ? [{ label: climb, value: `${height.value} ${height.unit}`, room: 8 }] : []),
    ];
  };
}
