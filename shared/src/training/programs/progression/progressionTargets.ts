import { type Phrase, phrase } from '../../../localization/phrase.ts';
import { getUnitForMeasurement } from '../../measurements/measurementUnit.ts';
import { isBandMeasurement } from '../../measurements/bands.ts';
import type { ExerciseSet, SetMeasurement } from '../../measurements/WorkoutDataEntry.ts';
import type { MeasurementSystem } from '../../../units/MeasurementSystem.ts';
import { roundTo } from '../../../units/numberText.ts';
import { convertGymLbsToKg, convertKgToGymLbs } from '../../../units/pounds.ts';
import { twoDigits } from '../../../utils/twoDigits.ts';

/** What a set aims for: its value, or what is planned for it. */
export const progressionTarget = ({ measurementValue, measurementPlaceholder }: SetMeasurement) =>
  measurementValue ?? measurementPlaceholder ?? null;

const isClock = (code: string) => code === 'DURATION' || code === 'REST';

/** A target as it stands in its field. */
export function progressionTargetText(measurement: SetMeasurement, system: MeasurementSystem): string {
  const target = progressionTarget(measurement);
  if (target === null || typeof target === 'string') return target ?? '';
  const { measurementCode: code } = measurement;
  if (code === 'WEIGHT' && system === 'imperial') return String(Math.round(convertKgToGymLbs(target)));
  const seconds = Math.round(target);
  if (isClock(code) && seconds >= 60) return `${Math.floor(seconds / 60)}:${twoDigits(seconds % 60)}`;
  return String(roundTo(target, 2));
}

export type ParsedTarget = { ok: true; value: number | null } | { ok: false; message: Phrase };

const LONGEST_SECONDS = 86_400;
const MOST_REPS = 999;
const HEAVIEST = 2000;

/** What was typed into a target's field. Nothing clears the target. */
export function parseProgressionTarget(code: string, typed: string, system: MeasurementSystem): ParsedTarget {
  const text = typed.trim();
  if (!text) return { ok: true, value: null };
  if (isClock(code)) {
    const seconds = readClock(text);
    return seconds === null || seconds > LONGEST_SECONDS
      ? refuse(phrase('Enter seconds, or minutes and seconds like 1:30.'))
      : { ok: true, value: seconds };
  }
  if (!/^\d+([.,]\d+)?$/.test(text)) return refuse(phrase('Enter a number.'));
  const value = Number(text.replace(',', '.'));
  if (code === 'REPS' && !(Number.isInteger(value) && value <= MOST_REPS)) {
    return refuse(phrase('Enter a whole number of reps.'));
  }
  if (code !== 'WEIGHT') return { ok: true, value };
  if (value > HEAVIEST) return refuse(phrase('That weight is too heavy to be right.'));
  return { ok: true, value: system === 'imperial' ? convertGymLbsToKg(value) : value };
}

const refuse = (message: Phrase): ParsedTarget => ({ ok: false, message });

function readClock(text: string): number | null {
  const [, minutes, seconds] = /^(\d{1,3}):([0-5]\d)$/.exec(text) ?? [];
  if (minutes) return Number(minutes) * 60 + Number(seconds);
  return /^\d{1,5}$/.test(text) ? Number(text) : null;
}

/** The unit in which a target is typed. Only weights on the bar follow the person's own system. */
export function progressionTargetUnit(code: string, system: MeasurementSystem): string {
  if (isClock(code)) return 'min:s';
  if (code === 'REPS') return ''; // its name says it
  const unit = getUnitForMeasurement(code, code === 'WEIGHT' ? system : 'metric');
  return unit?.unitShort.unitNamePlural ?? '';
}

/** What can be typed as a number. A band is chosen, and the heart rate is only measured. */
export const editableMeasurements = (set: ExerciseSet): SetMeasurement[] =>
  (set.setMeasurements ?? []).filter(
    ({ measurementCode: code }) => !isBandMeasurement(code) && code !== 'HEART_RATE',
  );
