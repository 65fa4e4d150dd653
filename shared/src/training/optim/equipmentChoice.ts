import type { Exercise } from '../exercises/Exercise.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import { isOptimHomeEquipmentCode } from './homeEquipment.ts';

type WithEquipment = Pick<Exercise, 'exerciseEquipment'>;
const known = new WeakMap<readonly WithEquipment[], string[]>();

/** Every piece of equipment that the catalogue's exercises are done with. */
export function collectEquipmentCodes(exercises: readonly WithEquipment[]): string[] {
  const codes = known.get(exercises) ?? collect(exercises);
  known.set(exercises, codes);
  return codes;
}

function collect(exercises: readonly WithEquipment[]): string[] {
  const codes = exercises.flatMap(({ exerciseEquipment }) =>
    [...(exerciseEquipment?.required ?? []), ...(exerciseEquipment?.optional ?? [])].flat(),
  );
  return [...new Set(codes.map(normalizeCode).filter(Boolean))].sort();
}

/** How a choice begins that names a gym; the gym's id follows. */
export const GYM_CHOICE_PREFIX = 'gym:';

interface EquipmentFacts {
  /** One of the fixed choices, or a gym. */
  gymChoice: string;
  allEquipment: readonly string[];
  customEquipmentCodes: readonly string[];
  /** Of the chosen gym, as far as it has said. */
  gymEquipmentCodes: readonly string[];
}

/** What a workout may be made with. */
export function resolveViradEquipmentCodes({
  gymChoice,
  allEquipment,
  customEquipmentCodes,
  gymEquipmentCodes,
}: EquipmentFacts): readonly string[] {
  switch (gymChoice) {
    case 'bodyweight':
      return [];
    case 'home':
      return allEquipment.filter(isOptimHomeEquipmentCode);
    case 'dumbbells':
      return ['DUMBBELLS', 'EXERCISE_MAT'];
    case 'custom': {
      const chosen = new Set(customEquipmentCodes);
      return allEquipment.filter((code) => chosen.has(code));
    }
  }
  const isKnownGym = gymChoice.startsWith(GYM_CHOICE_PREFIX) && gymEquipmentCodes.length > 0;
  return isKnownGym ? gymEquipmentCodes : allEquipment;
}
