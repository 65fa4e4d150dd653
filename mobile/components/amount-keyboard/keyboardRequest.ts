import type { RecordedLap } from '@corvanta/shared/src/training/laps/lapSets';
import { type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { getMeasurementDisplayName } from '@corvanta/shared/src/training/measurements/measurementUnit';
import type { PlateLoadingMode } from '@corvanta/shared/src/training/equipment/plateLoading';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { isBandMeasurement } from '@corvanta/shared/src/training/measurements/bands';
import { GYM_WEIGHT_CODES, TIME_CODES } from '@corvanta/shared/src/training/measurements/measurementGroups';
import type { EffortScale } from './EffortScaleToggle';

export const FOOD_AMOUNT = 'FOOD_AMOUNT';
/** A weight of a plan, as a percentage of the training maximum. */
export const TRAINING_MAX_PERCENT = 'TRAINING_MAX_PERCENT';

export interface ServingOption {
  unit: string;
  gramsPerUnit: number;
}

export interface ServingAmount {
  grams: number;
  quantity: number;
  unit: string;
}

/** What a field asks the keyboard for. Values are in the units that the person sees. */
export interface KeyboardRequest {
  inputId: string;
  /** A measurement code of sets, `FOOD_AMOUNT` or `TRAINING_MAX_PERCENT`. */
  measurementCode: string;
  /** What the field is called aloud. */
  spokenName?: string | undefined;
  currentValue?: number | null | undefined;
  /** The planned value, where the wheel and the steps begin while nothing is typed. */
  placeholder?: number | null | undefined;
  /** The lower end of a planned range. It isn't a value, but steps begin there. */
  plannedFrom?: number | null | undefined;
  measurementSystem: MeasurementSystem;
  /** For efforts: whether they count what was given or what was left. */
  effortScale?: EffortScale | undefined;
  /** A 0 is a value and not an empty field. */
  allowZero?: boolean | undefined;
  unitSuffix?: string | null | undefined;
  isPerSide?: boolean | undefined;
  plateMode?: PlateLoadingMode | undefined;
  exerciseCode?: string | null | undefined;
  setNumber?: number | undefined;
  groupId?: string | undefined;
  /** Called only for changes by the person. Null means that the field was emptied. */
  onValueChange?: ((value: number | null) => void) | undefined;
  /** For fields that also take a range, such as "8-12". */
  onRangeChange?: ((range: string) => void) | undefined;
  /** Called once when the person leaves a field that they changed. */
  onValueCommit?: ((value: number | null) => void) | undefined;
  onAddSet?: (() => void) | undefined;
  enablePushupAutoCount?: boolean | undefined;
  enableLapCounter?: boolean | undefined;
  enablePaceMap?: boolean | undefined;
  enableHeartRateMonitor?: boolean | undefined;
  onLapsRecorded?: ((laps: RecordedLap[]) => void) | undefined;
  /** For the tools that the keyboard offers. */
  hint?: unknown;
  servingOptions?: readonly ServingOption[] | undefined;
  initialUnit?: string | undefined;
  initialGramsPerUnit?: number | undefined;
  onServingCommit?: ((amount: ServingAmount) => void) | undefined;
}

/** Decides what the keyboard shows in place of digits. */
export type AmountKind = 'number' | 'weight' | 'duration' | 'band' | 'effort' | 'serving';

export function getAmountKind(measurementCode: string): AmountKind {
  if (measurementCode === FOOD_AMOUNT) return 'serving';
  if (GYM_WEIGHT_CODES.has(measurementCode)) return 'weight';
  if (TIME_CODES.has(measurementCode)) return 'duration';
  if (isBandMeasurement(measurementCode)) return 'band';
  return measurementCode === 'RPE' ? 'effort' : 'number';
}

const WITH_DECIMALS = new Set(['DISTANCE', 'SPEED', 'JUMP_HEIGHT', TRAINING_MAX_PERCENT]);

/** The field's name, for its label and the keyboard's head. */
export function nameOfField(measurementCode: string): Phrase {
  if (measurementCode === FOOD_AMOUNT) return phrase('Amount');
  if (measurementCode === TRAINING_MAX_PERCENT) return phrase('% of training max');
  return phraseFromData(getMeasurementDisplayName(measurementCode));
}

export const allowsDecimals = (measurementCode: string) =>
  ['weight', 'effort', 'serving'].includes(getAmountKind(measurementCode)) ||
  WITH_DECIMALS.has(measurementCode);

/** Sleds are pushed and loads carried that far. */
const SHORT_UNITS = new Set(['m', 'yd', 'ft']);

/** How much one press on plus or minus changes: a pair of small plates, one repetition, ten grams. */
export function getStep({
  measurementCode,
  measurementSystem,
  unitSuffix,
  initialUnit = 'g',
}: KeyboardRequest): number {
  switch (getAmountKind(measurementCode)) {
    case 'weight':
      return measurementSystem === 'metric' ? 2.5 : 5;
    case 'duration':
      return 5;
    case 'effort':
      return 0.5;
    case 'serving':
      return initialUnit === 'g' ? 10 : 0.5;
    case 'band':
      return 1;
    case 'number':
      if (measurementCode === TRAINING_MAX_PERCENT) return 2.5;
      if (measurementCode === 'DISTANCE' && SHORT_UNITS.has(unitSuffix ?? '')) return 5;
      return measurementCode === 'DISTANCE' || measurementCode === 'SPEED' ? 0.1 : 1;
  }
}
