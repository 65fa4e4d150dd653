import {
  comparePersonalRecords,
  type PersonalRecordResult,
} from '@corvanta/shared/src/exercises/comparePersonalRecords';
import type { PersonalBestData } from '@corvanta/shared/src/exercises/personalBests';
import { useEntryPart } from '#/features/active-workout/WorkoutEntries';
import { haveSameFields } from '../setRowFacts';

/** Which records the set beats, once it is done. */
export const useSetRecord = (
  entryKey: string,
  setNumber: number,
  isCompleted: boolean,
  personalBests: PersonalBestData | null,
): PersonalRecordResult | null =>
  useEntryPart(
    entryKey,
    (entry) => {
      const set =
        isCompleted && personalBests && entry?.exerciseData?.find((one) => one.setNumber === setNumber);
      const result = set ? comparePersonalRecords(set, personalBests) : null;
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
