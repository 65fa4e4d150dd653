import {
  type Phrase,
  phrase,
  phraseFromData,
  type Translate,
} from '@corvanta/shared/src/localization/phrase';
import type { ExerciseType } from '@corvanta/shared/src/training/exercises/exerciseTypes.table';
import { MEASUREMENT_DATA } from '@corvanta/shared/src/training/measurements/measurementData.table';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { getApiErrorDetails } from '#/lib/client/apiErrors';

export interface ExerciseForm {
  name: string;
  exerciseTypeCode: string | null;
  /**
   * One entry for each chosen muscle group, with the group's code. The server replaces it with the group's muscles.
   */
  muscles: readonly { muscleCode: string }[];
  equipmentCodes: readonly string[];
}

/** An exercise without a type would have nothing to log. */
export const isComplete = ({ name, exerciseTypeCode }: ExerciseForm) =>
  name.trim() !== '' && exerciseTypeCode !== null;

export const toCreateRequest = ({ name, exerciseTypeCode, muscles, equipmentCodes }: ExerciseForm) => ({
  ...(exerciseTypeCode && { exerciseTypeCode }),
  publishStatusCode: 'UNREVIEWED',
  exerciseTranslations: [{ localeCode: 'en-US', exerciseName: name.trim(), isPrimary: true }],
  ...(muscles.length > 0 && { exerciseMuscles: muscles }),
  ...(equipmentCodes.length > 0 && { exerciseEquipment: { required: [equipmentCodes] } }),
});

export const toggleMuscle = (muscles: ExerciseForm['muscles'], muscleCode: string) =>
  muscles.some((muscle) => muscle.muscleCode === muscleCode)
    ? muscles.filter((muscle) => muscle.muscleCode !== muscleCode)
    : [...muscles, { muscleCode }];

/** What a set of this type records: "Weight · Reps". */
export const measurementLine = ({ exerciseTypeExerciseMeasurements }: ExerciseType, t: Translate) =>
  exerciseTypeExerciseMeasurements
    .map((code) => t(phraseFromData(MEASUREMENT_DATA[code].measurementName)))
    .join(' · ');

/** What people are told when an exercise could not be created. */
export function describeCreationFailure(failure: unknown): { title: Phrase; description: string } {
  const { status, message } = getApiErrorDetails(failure);
  const { status: ownStatus, error } = toRecord(failure);
  const isTaken = [status, ownStatus, toRecord(error).status].some(
    (answered) => answered === 409 || answered === 'Conflict',
  );
  return { title: phrase(isTaken ? 'That name is taken' : "Couldn't create exercise"), description: message };
}
