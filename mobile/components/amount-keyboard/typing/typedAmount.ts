import { roundTo } from '@corvanta/shared/src/units/numberText';
import { isAssistanceMeasurement } from '@corvanta/shared/src/training/measurements/enteredValue';
import { readRange } from '@corvanta/shared/src/training/measurements/measurementValue';
import { formatDuration } from '@corvanta/shared/src/training/measurements/measurementDuration';
import { BAND_OPTIONS, MOBILE_BAND_OPTIONS } from '@corvanta/shared/src/training/measurements/bands';
import { addPlate, breakDownWeight, removePlate, sumLoadedBar } from '../plates/plates';
import {
  type AmountKind,
  allowsDecimals,
  getAmountKind,
  getStep,
  type KeyboardRequest,
} from '../keyboardRequest';
import { appendNumericKey } from './appendNumericKey';
import {
  appendDurationDigit,
  type DurationPart,
  eraseDurationDigit,
  LONGEST_SECONDS,
  splitDigits,
  toDurationDigits,
  toSeconds,
} from './durationDigits';

/** The content of the open keyboard. Every function returns a new one and changes only what the person did. */
export interface TypedAmount {
  /** A number as typed; for durations the digits of the clock. */
  text: string;
  /** The text still is the field's value from opening, or a part that was just chosen: the next digit replaces it. */
  isFresh: boolean;
  /** The person changed something, so there is a value to report. */
  isTyped: boolean;
  durationPart: DurationPart;
  unit: string;
  gramsPerUnit: number;
  barWeight: number;
  /** At one end of the bar. */
  plates: readonly number[];
}

export function openAmount(request: KeyboardRequest, barWeight: number): TypedAmount {
  const text = getOpeningText(request);
  return {
    text,
    isFresh: text !== '',
    isTyped: false,
    durationPart: 'whole',
    unit: request.initialUnit ?? 'g',
    gramsPerUnit: request.initialGramsPerUnit ?? 1,
    barWeight,
    plates: platesFor(request, request.currentValue ?? 0, barWeight),
  };
}

function getOpeningText({ currentValue, measurementCode, allowZero }: KeyboardRequest): string {
  if (currentValue === null || currentValue === undefined) return '';
  if (currentValue === 0 && !allowZero && !isAssistanceMeasurement(measurementCode)) return '';
  if (getAmountKind(measurementCode) === 'duration') return toDurationDigits(currentValue);
  return toPlainText(currentValue, measurementCode);
}

const toPlainText = (value: number, code: string) =>
  String(allowsDecimals(code) ? roundTo(value, 2) : Math.floor(value));

/** With plates on both sides the bar counts. For a single side it doesn't. */
const barOf = ({ plateMode = 'none', isPerSide, measurementSystem }: KeyboardRequest, barWeight: number) => ({
  weight: isPerSide ? 0 : barWeight,
  mode: isPerSide ? ('single' as const) : plateMode,
  system: measurementSystem,
});

const platesFor = (request: KeyboardRequest, weight: number, barWeight: number) =>
  (request.plateMode ?? 'none') === 'none' ? [] : breakDownWeight(weight, barOf(request, barWeight));

/** How the planned weight would be loaded, while nothing is. */
export const getPlannedPlates = (amount: TypedAmount, request: KeyboardRequest) =>
  amount.text === '' && request.placeholder ? platesFor(request, request.placeholder, amount.barWeight) : [];

/**
 * The number that stands there: null for an emptied field, undefined for a point alone, which says nothing yet. Of a range
 * that is only begun it is the lower end.
 */
export function readAmount({ text }: TypedAmount, request: KeyboardRequest): number | null | undefined {
  if (text === '') return null;
  if (text === '.') return undefined;
  return getAmountKind(request.measurementCode) === 'duration' ? toSeconds(text) : Number.parseFloat(text);
}

/** A whole range, such as "8-12", or null. "8-1" may still become one. */
export function readTypedRange({ text }: TypedAmount): string | null {
  const range = readRange(text);
  return range && range.min < range.max ? text : null;
}

/** How the field shows what is being typed. */
export function showAmount({ text }: TypedAmount, { measurementCode }: KeyboardRequest): string {
  if (getAmountKind(measurementCode) === 'band') {
    return MOBILE_BAND_OPTIONS.find(({ value }) => String(value) === text)?.label ?? text;
  }
  if (text === '' || getAmountKind(measurementCode) !== 'duration') return text;
  const { minutes, seconds } = splitDigits(text);
  return seconds < 60 ? formatDuration(toSeconds(text)) : `${minutes}:${seconds}`;
}

export function pressKey(amount: TypedAmount, key: string, request: KeyboardRequest): TypedAmount {
  const { measurementCode: code } = request;
  const { text, isFresh, durationPart } = amount;
  if (getAmountKind(code) === 'duration') {
    if (key === '.' || key === '-') return amount;
    return typed(amount, appendDurationDigit(text, key, durationPart, isFresh), request);
  }
  if (getAmountKind(code) === 'band') {
    const band = BAND_OPTIONS.find(({ value }) => String(value) === key);
    return band ? pickValue(amount, band.value, request) : amount;
  }
  if (key === '-') {
    if (request.onRangeChange && /^\d+$/.test(text)) return typed(amount, `${text}-`, request);
    // Where only one number can stand, the next digit begins it anew: "8-10" must not become 810.
    return text === '' ? amount : { ...amount, isFresh: true };
  }
  const next = appendNumericKey(isFresh ? '' : text, key, allowsDecimals(code));
  // A key that says nothing leaves the value that it would have replaced.
  return next === '' ? amount : typed(amount, next, request);
}

export function eraseKey(amount: TypedAmount, request: KeyboardRequest): TypedAmount {
  const { text, durationPart } = amount;
  if (text === '') return amount;
  const isDuration = getAmountKind(request.measurementCode) === 'duration';
  return typed(amount, isDuration ? eraseDurationDigit(text, durationPart) : text.slice(0, -1), request);
}

export const clearAmount = (amount: TypedAmount, request: KeyboardRequest) =>
  amount.text === '' ? amount : typed(amount, '', request);

/** A value picked as a whole: on the wheel, from a list, or by a step. */
export function pickValue(amount: TypedAmount, value: number, request: KeyboardRequest): TypedAmount {
  const { measurementCode: code } = request;
  const isDuration = getAmountKind(code) === 'duration';
  const text = isDuration ? toDurationDigits(value) : toPlainText(value, code);
  return { ...typed(amount, text, request), isFresh: true };
}

const LIMITS: Partial<Record<AmountKind, { least?: number; most: number }>> = {
  duration: { most: LONGEST_SECONDS },
  band: { least: 1, most: BAND_OPTIONS.length },
};

/** Plus or minus: from the planned value while the field is empty, and never below nothing. */
export function stepAmount(amount: TypedAmount, direction: 1 | -1, request: KeyboardRequest): TypedAmount {
  const from = readAmount(amount, request) ?? request.placeholder ?? request.plannedFrom ?? 0;
  const next = roundTo(from + direction * getStep({ ...request, initialUnit: amount.unit }), 2);
  const { least = 0, most = Infinity } = LIMITS[getAmountKind(request.measurementCode)] ?? {};
  return pickValue(amount, Math.min(most, Math.max(least, next)), request);
}

function typed(amount: TypedAmount, text: string, request: KeyboardRequest): TypedAmount {
  const changed = { ...amount, text, isFresh: false, isTyped: true };
  return { ...changed, plates: platesFor(request, readAmount(changed, request) ?? 0, amount.barWeight) };
}

export const chooseDurationPart = (amount: TypedAmount, durationPart: DurationPart): TypedAmount => ({
  ...amount,
  durationPart,
  isFresh: true,
});

export const chooseServing = (amount: TypedAmount, unit: string, gramsPerUnit: number): TypedAmount =>
  unit === amount.unit ? amount : { ...amount, unit, gramsPerUnit, isTyped: true };

export const putPlateOn = (amount: TypedAmount, plate: number, request: KeyboardRequest) =>
  load(amount, addPlate(amount.plates, plate), request);

export const takePlateOff = (amount: TypedAmount, plate: number, request: KeyboardRequest) =>
  load(amount, removePlate(amount.plates, plate), request);

function load(amount: TypedAmount, plates: readonly number[], request: KeyboardRequest): TypedAmount {
  const weight = sumLoadedBar(plates, barOf(request, amount.barWeight));
  return { ...amount, text: String(weight), isFresh: true, isTyped: true, plates };
}

/** Plates stay on the new bar. A weight that wasn't made of plates stays as it was. */
export function chooseBar(amount: TypedAmount, barWeight: number, request: KeyboardRequest): TypedAmount {
  const changed = { ...amount, barWeight };
  if (amount.isTyped && amount.plates.length > 0) return load(changed, amount.plates, request);
  const weight = readAmount(amount, request) ?? 0;
  return { ...changed, plates: platesFor(request, weight, barWeight) };
}
