import type { PlateLoadingMode } from '@corvanta/shared/src/training/equipment/plateLoading';
import { nameOfSet } from '@corvanta/shared/src/training/workout/sets/nameOfSet';
import { setOutcomeFor } from '@corvanta/shared/src/training/progression/planSets';
import { progressionAdditionalData } from '@corvanta/shared/src/training/progression/progressionEntry';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import {
  isDropsetSubItem,
  getDisplaySetNumber,
  hasDropsetContinuation,
  setNumberOf,
} from '@corvanta/shared/src/training/workout/sets/setNumbers';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { HolderPurpose } from '#/features/training/active-workout/EntriesHolder';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import type { EffortScale } from '#/components/amount-keyboard/EffortScaleToggle';
import { useLocalization } from '#/lib/localization/useLocalization';
import { haveSameFields } from '#/utils/haveSameItems';

/** What all rows of a card share. The same object until one of these changes. */
export interface CardFacts {
  entryKey: string;
  exerciseCode: string;
  /** The columns, in order. */
  codes: readonly string[];
  measurementSystem: MeasurementSystem;
  distanceUnit: string | null;
  isWeightPerSide: boolean;
  plateLoadingMode: PlateLoadingMode;
  isPushup: boolean;
  keyboardGroupOrder: number;
  effortScale: EffortScale;
  editable: boolean;
  /** The entry belongs to a workout that was logged. */
  isWorkoutLog: boolean;
  purpose: HolderPurpose;
  /** The weights of a plan are percentages of the training maximum. */
  isShareOfMax: boolean;
  canSwipe: boolean;
}

/** What a row draws apart from its values. */
export const useSetRowFacts = (entryKey: string, setNumber: number) =>
  useEntryPart(entryKey, (entry) => getSetRowFacts(entry, setNumber), haveSameFields);

/** What the set is called aloud. */
export function useSetName(entryKey: string, setNumber: number): string {
  const { t } = useLocalization();
  return useEntryPart(entryKey, ({ exerciseData: sets = [] } = {}) =>
    t(
      nameOfSet(
        sets,
        sets.findIndex((set, index) => setNumberOf(set, index) === setNumber),
      ),
    ),
  );
}

function getSetRowFacts(entry: WorkoutDataEntry | undefined, setNumber: number) {
  const sets = entry?.exerciseData ?? [];
  const index = sets.findIndex((one, at) => setNumberOf(one, at) === setNumber);
  const set = sets[index];
  return {
    setType: set?.setType ?? null,
    isCompleted: set?.setCompleted === true,
    displaySetNumber: getDisplaySetNumber(sets, index),
    isDropSub: isDropsetSubItem(sets, index),
    hasDropBelow: hasDropsetContinuation(sets, index),
    isNext: index >= 0 && index === sets.findIndex((one) => !one.setCompleted),
    hasMultipleSets: sets.length > 1,
    outcome: set?.setCompleted ? setOutcomeFor(set, progressionAdditionalData(entry).prescription) : null,
  };
}

export type SetRowFacts = ReturnType<typeof getSetRowFacts>;
