import type { PersonalRecordResult } from '@corvanta/shared/src/training/exercises/comparePersonalRecords';
import type { ExerciseSet } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { haveSameFields } from '#/utils/haveSameItems';

/** Which records the set beats, once it is done. */
export const useSetRecord = (
  entryKey: string,
  setNumber: number,
  isCompleted: boolean,
  checkIsPR: (set: ExerciseSet) => PersonalRecordResult,
): PersonalRecordResult | null =>
  useEntryPart(
    entryKey,
    (entry) => {
      const set = isCompleted && entry?.exerciseData?.find((one) => one.setNumber === setNumber);
      const result = set ? checkIsPR(set) : null;
      return result?.isPR ? result : null;
    },
    haveSameRecords,
  );

const haveSameRecords = (a: PersonalRecordResult | null, b: PersonalRecordResult | null) =>
  a === b || (a !== null && b !== null && haveSameFields(flatten(a), flatten(b)));

const flatten = ({ prMeasurements, prTypes, repsAtWeight }: PersonalRecordResult) => [
  prMeasurements.join(),
  prTypes.join(),
  repsAtWeight?.weight,
];
