import { getEquipmentGroupCode } from '@corvanta/shared/src/training/equipment/equipment';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { normalizeName, toSearchNames } from '@corvanta/shared/src/training/exercises/search/normalizeName';
import { MUSCLE_GROUPS } from '@corvanta/shared/src/body/muscles/muscleGroups.table';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { database } from '../database';
import type { Change } from '../record/types';
import { parseJsonSafely, toEpochMs } from '../rowFunctions';
import type { LocalTables } from '../schema';

export const exerciseRows = database.get('exercises');

/** Each once and none empty. */
export const toExerciseCodes = (codes: readonly (string | null | undefined)[]): string[] => [
  ...new Set(codes.map(normalizeCode).filter(Boolean)),
];

export const parseExercise = ({ payload }: { payload: string }) => parseJsonSafely<Exercise>(payload);

/** Fills every column from the record. Pass its JSON if you already have it. */
export const hydrateExerciseRow =
  (exercise: Exercise, payload = JSON.stringify(exercise)): Change<LocalTables['exercises']['columns']> =>
  (row) => {
    const muscles = exercise.exerciseMuscles ?? [];
    const primary = muscles.filter(({ isPrimary }) => isPrimary);
    const { required, optional } = exercise.exerciseEquipment ?? {};
    const equipment = [...(required ?? []), ...(optional ?? [])].flat();
    row.exerciseCode = exercise.exerciseCode;
    row.exerciseName = exercise.exerciseName;
    row.exerciseNameNormalized = normalizeName(exercise.exerciseName ?? '');
    row.searchNames = toSearchNames([...namesOf(exercise)]);
    row.popularityRating = exercise.popularityRating ?? 0;
    row.publishedStatus = exercise.publishStatusCode ?? '';
    row.ownerUserId = exercise.ownerUserId ?? '';
    row.exerciseTypeCode = exercise.exerciseTypeCode ?? '';
    row.createdAt = toEpochMs(exercise.createdAt);
    row.updatedAt = toEpochMs(exercise.updatedAt);
    row.muscleCodes = toCodeList(muscles.map(({ muscleCode }) => muscleCode));
    // People who look for triceps want exercises that train them, not every press that uses them a little.
    row.muscleGroupCodes = toCodeList(
      (primary.length > 0 ? primary : muscles).flatMap(
        ({ muscleCode }) => groupsByMuscle.get(muscleCode) ?? [],
      ),
    );
    row.equipmentCodes = toCodeList(equipment);
    row.equipmentGroupCodes = toCodeList(equipment.map(getEquipmentGroupCode));
    row.tagCodes = toCodeList(exercise.exerciseTags ?? []);
    row.payload = payload;
  };

/** Kept for each combination, because working out the names is most of the cost of a row. */
const namesOf = ({ exerciseName, exerciseTranslations }: Exercise) =>
  new Set([exerciseName, ...(exerciseTranslations ?? []).map((other) => other.exerciseName)].filter(Boolean));

/** Each code is enclosed in ";", so that a search finds only complete codes. */
function toCodeList(codes: readonly string[]): string {
  const distinct = new Set(codes.filter(Boolean));
  return distinct.size > 0 ? `;${[...distinct].join(';')};` : '';
}

/** A subgroup and its parts. */
const groupsByMuscle = new Map<string, string[]>();
for (const { muscleGroupCode, muscleGroupMuscles = [] } of MUSCLE_GROUPS) {
  for (const muscle of muscleGroupMuscles) {
    groupsByMuscle.set(muscle, [...(groupsByMuscle.get(muscle) ?? []), muscleGroupCode]);
  }
}
