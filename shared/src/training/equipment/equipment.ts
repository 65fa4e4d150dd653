import type { ExerciseEquipment } from '../exercises/Exercise.ts';
import { EQUIPMENT, type Equipment } from './equipment.table.ts';

const rowByCode = new Map(EQUIPMENT.map((row) => [row.equipmentCode, row]));

/** The group of a piece of equipment, or an empty text for an unknown code. */
export const getEquipmentGroupCode = (equipmentCode: string): string =>
  rowByCode.get(equipmentCode)?.equipmentGroupCode ?? '';

const byName = (a: Equipment, b: Equipment) => a.equipmentName.localeCompare(b.equipmentName);

/** The known rows of these codes, by name. */
export const getEquipmentFromCodes = (codes: readonly string[]): Equipment[] =>
  codes.flatMap((code) => rowByCode.get(code) ?? []).sort(byName);

/** What an exercise needs and what it can use, without the unknown. */
export function getEquipmentFromExerciseEquipment(equipment: ExerciseEquipment | null | undefined) {
  const rowsOf = (groups: readonly (readonly string[])[] | null | undefined) =>
    getEquipmentFromCodes([...new Set((groups ?? []).flat())]);
  return { required: rowsOf(equipment?.required), optional: rowsOf(equipment?.optional) };
}
