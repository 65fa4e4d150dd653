/*
 * Sorts exercises whose equipment is at hand to the front, after turning the wishes into one set
 * of equipment codes.
 */
import type { Exercise } from '../exercises/Exercise.ts';
import { collectEquipmentCodes, resolveViradEquipmentCodes } from './equipmentChoice.ts';
import { hasEquipment } from './filterCandidates.ts';
import { buildOptimProfile } from './profiles.ts';
import type { WorkoutWishes } from './workoutWishes.ts';

/** What somebody has the equipment for comes before the rest. */
export function putDoableFirst(
  exercises: readonly Exercise[],
  { gymChoice, customEquipment, gymEquipment }: WorkoutWishes,
): Exercise[] {
  const available = new Set(
    resolveViradEquipmentCodes({
      gymChoice,
      allEquipment: [...collectEquipmentCodes(exercises), ...customEquipment],
      customEquipmentCodes: customEquipment,
      gymEquipmentCodes: gymEquipment ?? [],
    }),
  );
  const isDoable = (exercise: Exercise) => hasEquipment(buildOptimProfile(exercise), available);
  // True counts as 1, so it comes first. The sort is stable and copies, so both halves keep their
  // order and the input stays as it was.
  return exercises.toSorted((a, b) => Number(isDoable(b)) - Number(isDoable(a)));
}
