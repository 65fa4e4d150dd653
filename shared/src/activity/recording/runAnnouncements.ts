import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { distanceValue, paceForUnits, speedForUnits } from '../runFigures.ts';

/** Words and numbers of which the recorder's sentences are put together. A voice pack has a recording of each. */
export type SpokenWord =
  | number
  | 'start'
  | 'paused'
  | 'autoPaused'
  | 'resumed'
  | 'finished'
  | 'distance'
  | 'time'
  | 'averagePace'
  | 'averageSpeed'
  | 'point'
  | 'hour'
  | 'hours'
  | 'minute'
  | 'minutes'
  | 'second'
  | 'seconds'
  | 'kilometre'
  | 'mile'
  | 'kilometres'
  | 'miles'
  | 'perKilometre'
  | 'perMile'
  | 'kilometresPerHour'
  | 'milesPerHour';

export type SplitMetric = 'pace' | 'speed';

interface RunFigures {
  units: MeasurementSystem;
  metric: SplitMetric;
  elapsedSec: number;
  avgPaceSecPerKm: number;
  avgSpeedKmh: number;
}

export const buildStartAnnouncement = (): SpokenWord[] => ['start'];
export const buildPauseAnnouncement = (isAuto: boolean): SpokenWord[] => [isAuto ? 'autoPaused' : 'paused'];
export const buildResumeAnnouncement = (): SpokenWord[] => ['resumed'];

export const buildSplitAnnouncement = (figures: RunFigures & { splitIndex: number }): SpokenWord[] => [
  figures.units === 'imperial' ? 'mile' : 'kilometre',
  ...numberWords(figures.splitIndex),
  ...figureWords(figures),
];

export const buildFinishAnnouncement = (figures: RunFigures & { distanceM: number }): SpokenWord[] => [
  'finished',
  'distance',
  ...decimalWords(distanceValue(figures.distanceM, figures.units)),
  figures.units === 'imperial' ? 'miles' : 'kilometres',
  ...figureWords(figures),
];

function figureWords({ units, metric, elapsedSec, avgPaceSecPerKm, avgSpeedKmh }: RunFigures): SpokenWord[] {
  const isImperial = units === 'imperial';
  const time: SpokenWord[] = ['time', ...durationWords(elapsedSec)];
  if (metric === 'speed') {
    const speed = decimalWords(speedForUnits(avgSpeedKmh, units));
    return [...time, 'averageSpeed', ...speed, isImperial ? 'milesPerHour' : 'kilometresPerHour'];
  }
  if (avgPaceSecPerKm <= 0) return time;
  const pace = durationWords(paceForUnits(avgPaceSecPerKm, units));
  return [...time, 'averagePace', ...pace, isImperial ? 'perMile' : 'perKilometre'];
}

/** "1, hour, 5, minutes": what is zero isn't said. */
export function durationWords(seconds: number): SpokenWord[] {
  const total = Math.max(0, Math.round(seconds));
  const parts: [number, 'hour' | 'minute' | 'second'][] = [
    [Math.floor(total / 3600), 'hour'],
    [Math.floor((total % 3600) / 60), 'minute'],
    [total % 60, 'second'],
  ];
  const said = parts.filter(([count]) => count > 0);
  return (said.length > 0 ? said : parts.slice(-1)).flatMap(([count, unit]) => [
    ...numberWords(count),
    count === 1 ? unit : (`${unit}s` as const),
  ]);
}

function decimalWords(value: number): SpokenWord[] {
  const tenths = Math.round(value * 10);
  const whole = numberWords(Math.floor(tenths / 10));
  return tenths % 10 === 0 ? whole : [...whole, 'point', tenths % 10];
}

/** Recorded are the numbers to twenty, the tens and the hundreds. */
function numberWords(value: number): number[] {
  if (value <= 20) return [value];
  const step = value >= 100 ? 100 : 10;
  const rest = value % step;
  return rest === 0 ? [value] : [value - rest, ...numberWords(rest)];
}

const COACH_WORDS: readonly SpokenWord[] = ['paused', 'resumed', 'finished'];

/** The names of the recordings in the run coach's pack. The coach has sentences of their own for some words. */
export const runCoachRecorderKeys = (words: readonly SpokenWord[]): string[] =>
  words.map((word) => (COACH_WORDS.includes(word) ? String(word) : `recorder-${word}`));

const LONGEST_PHRASE_MIN = 60;

/** The recording that says a step's length in one go. There are only some for whole minutes. */
export function runCoachDurationPhraseKeys(seconds: number): string[] {
  const minutes = seconds / 60;
  const isRecorded = Number.isInteger(minutes) && minutes >= 1 && minutes <= LONGEST_PHRASE_MIN;
  return isRecorded ? [`for-${minutes}-minutes`] : [];
}
