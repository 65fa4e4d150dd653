import { formatMeasurementValue as formatWithUnit } from './formatMeasurement.ts';
import { CARRY_DISTANCE_UNIT, isWeightedCarryMeasurementCodes } from './measurementUnit.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { isBandMeasurement, MOBILE_BAND_OPTIONS } from './bands.ts';
import { formatDuration } from './measurementDuration.ts';
import type { MeasurementCode } from './measurementData.table.ts';
import { TIME_CODES } from './measurementGroups.ts';
import { findMeasurement, readRange } from './measurementValue.ts';
import type { ExerciseSet, SetMeasurement } from './WorkoutDataEntry.ts';

const NOTHING = '–';

type Sets = readonly ExerciseSet[] | null | undefined;

/** One value of a set, or its planned value if nothing is logged: "100 kg", "8-12 reps", "1:30", "75%", a band's "M". */
export function formatMeasurementValue(
  { measurementCode: code, measurementValue, measurementPlaceholder }: SetMeasurement,
  system: MeasurementSystem = 'metric',
  wholeNumber = false,
  unitCode?: string | null,
): string {
  const value = measurementValue ?? measurementPlaceholder;
  if (value == null || value === 0) return NOTHING;
  if (typeof value === 'string' && readRange(value)) {
    return code === 'REPS' ? `${value.trim()} reps` : value.trim();
  }
  if (typeof value === 'string' && /^\d.*%$/.test(value.trim())) return value.trim(); // of a maximum
  const number = typeof value === 'string' ? Number.parseFloat(value) : value;
  if (!Number.isFinite(number)) return NOTHING;
  if (TIME_CODES.has(code)) return formatDuration(number);
  if (code === 'RPE') return String(number);
  if (code === 'HEART_RATE') return `${Math.round(number)} bpm`;
  if (code === 'REPS') return `${Math.round(number)} reps`;
  const band = isBandMeasurement(code) && MOBILE_BAND_OPTIONS.find((option) => option.value === number);
  return band ? band.label : formatWithUnit(number, code, system, wholeNumber, unitCode);
}

/** The values of one set in a line: "100 kg × 5 reps". */
export function formatSetMeasurements(
  measurements: readonly SetMeasurement[] | null | undefined,
  system: MeasurementSystem = 'metric',
  fallback = '--',
  wholeNumber = false,
  hideRpe = false,
): string {
  const isShown = ({ measurementCode: code, measurementValue: value }: SetMeasurement) =>
    code === 'RPE' ? !hideRpe && value != null && value !== '' : code !== 'REST';
  return valueTexts(measurements, isShown, system, wholeNumber).join(' × ') || fallback;
}

/** What was done last time, without units: "100×5 100×4". */
export function formatLastSetsLine(sets: Sets, system: MeasurementSystem): string {
  const isLogged = ({ measurementCode: code, measurementValue: value }: SetMeasurement) =>
    code !== 'REST' && code !== 'RPE' && value != null;
  return (sets ?? [])
    .filter((set) => set.setCompleted !== false && set.setType !== 'warmup')
    .map((set) => valueTexts(set.setMeasurements, isLogged, system).map(firstWord).join('×'))
    .filter(Boolean)
    .join(' ');
}

/** Planned sets in short: the volume "3 × 5" or "8 / 8 / 6", the load "100 kg" or "80-100 kg". */
export function formatSetsPrescription(
  sets: Sets,
  system: MeasurementSystem,
): { volume: string; load: string } {
  const planned = sets?.filter((set) => set.setType !== 'warmup') ?? [];
  const [first] = planned;
  if (!first) return { volume: '', load: '' };

  const reps = textsOf(planned, 'REPS', system).map((text) => text.replace(/\s*reps$/, ''));
  if (reps.length < planned.length) {
    const values = formatSetMeasurements(first.setMeasurements, system, '', false, true);
    return { volume: values ? `${planned.length} × ${values}` : String(planned.length), load: '' };
  }
  const isEven = reps.every((text) => text === reps[0]);
  return {
    volume: isEven ? `${planned.length} × ${reps[0]}` : reps.join(' / '),
    load: loadText(textsOf(planned, 'WEIGHT', system)),
  };
}

/** One load with its unit, or the lightest and the heaviest. */
function loadText(loads: string[]): string {
  const [first] = loads;
  if (!first) return '';
  const ordered = [...loads].sort((a, b) => Number.parseFloat(a) - Number.parseFloat(b));
  const lightest = firstWord(ordered[0] ?? first);
  const heaviest = firstWord(ordered.at(-1) ?? first);
  if (Number.parseFloat(lightest) === Number.parseFloat(heaviest)) return first;
  return `${lightest}-${heaviest}${first.slice(firstWord(first).length)}`;
}

/** The texts of the kept values, in their order. The distance of a loaded carry has a shorter unit. */
function valueTexts(
  measurements: readonly SetMeasurement[] | null | undefined,
  isKept: (measurement: SetMeasurement) => boolean,
  system: MeasurementSystem,
  wholeNumber = false,
): string[] {
  const all = measurements ?? [];
  const isCarry = isWeightedCarryMeasurementCodes(all.map((measurement) => measurement.measurementCode));
  const distanceUnit = isCarry ? CARRY_DISTANCE_UNIT[system] : undefined;
  return all
    .filter(isKept)
    .map((measurement) => {
      const unitCode = measurement.measurementCode === 'DISTANCE' ? distanceUnit : undefined;
      return formatMeasurementValue(measurement, system, wholeNumber, unitCode);
    })
    .filter((text) => text !== NOTHING);
}

/** The texts of one code for all sets that have a value. */
const textsOf = (sets: readonly ExerciseSet[], code: MeasurementCode, system: MeasurementSystem) =>
  sets
    .flatMap((set) => findMeasurement(set, code) ?? [])
    .map((measurement) => formatMeasurementValue(measurement, system))
    .filter((text) => text !== NOTHING);

const firstWord = (text: string) => text.split(' ', 1)[0] ?? '';
