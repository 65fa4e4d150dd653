import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import {
  editableMeasurements,
  parseProgressionTarget,
  progressionTargetText,
} from '@corvanta/shared/src/training/programs/progression/progressionTargets';
import { isSharePlanned, readShare } from '@corvanta/shared/src/training/progression/trainingMaxShares';
import { writeTarget } from '@corvanta/shared/src/training/progression/writeTargets';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import type {
  SetMeasurement,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';

export interface EditView {
  at: 'edit';
  weekId: string;
  /** The entry's place in that week's copy of the day, and what stood there. */
  dataIndex: number;
  key: string | null;
}

export interface WrittenTargets {
  /** The exercise with its sets as they are written. Its percentages stand in them. */
  entry: WorkoutDataEntry;
  /** What was typed so far, by `fieldKey`. */
  texts: Readonly<Record<string, string>>;
}

export interface CopyView {
  at: 'copy';
  destinationWeekIds: readonly string[];
  error: Phrase | null;
}

export interface ProgressionPanel {
  /** The week from which the others are compared. Null for the first that trains. */
  sourceWeekId: string | null;
  /** What was changed last. */
  notice: string | null;
  view: { at: 'compare' } | EditView | CopyView;
}

export const FIRST_VIEW: ProgressionPanel = { sourceWeekId: null, notice: null, view: { at: 'compare' } };

export const fieldKey = (setIndex: number, code: string) => `${setIndex}:${code}`;

/**
 * The exercise with everything that was typed, or what is wrong with it. A field that still shows its target counts as
 * untouched.
 */
export function applyTypedTargets(
  { entry, texts }: WrittenTargets,
  system: MeasurementSystem,
): { entry: WorkoutDataEntry } | { error: Phrase } {
  let typed = entry;
  for (const [index, set] of (entry.exerciseData ?? []).entries()) {
    for (const measurement of editableMeasurements(set)) {
      const { measurementCode: code } = measurement;
      const field = toField(measurement, isSharePlanned(entry));
      const text = texts[fieldKey(index, code)]?.trim();
      if (text === undefined || text === progressionTargetText(field, system)) continue;
      const parsed = parseProgressionTarget(field.measurementCode, text, system);
      if (!parsed.ok)
        return { error: phrase('Set {number}: {problem}', { number: index + 1, problem: parsed.message }) };
      typed = writeTarget(typed, set.setNumber ?? index + 1, code, parsed.value);
    }
  }
  return { entry: typed };
}

const PERCENT = 'TRAINING_MAX_PERCENT';

/** What the field of a measurement shows and takes: of a share of the training maximum the percentage. */
export function toField(measurement: SetMeasurement, isShare: boolean): SetMeasurement {
  if (!isShare || measurement.measurementCode !== 'WEIGHT') return measurement;
  const share = readShare(measurement.measurementPlaceholder);
  return { measurementCode: PERCENT, measurementPlaceholder: share && roundTo(share * 100, 2) };
}

export const isPercentField = ({ measurementCode }: SetMeasurement) => measurementCode === PERCENT;
