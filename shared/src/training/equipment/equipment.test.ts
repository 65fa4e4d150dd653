/*
 * Checks that groups of alternatives are flattened into one list by name, with the repeated CHAIR
 * kept once, UNKNOWN dropped and the absent required groups read as empty.
 */
import { expect, test } from 'vitest';
import { getEquipmentFromExerciseEquipment } from './equipment.ts';

const names = (rows: { equipmentName: string }[]) => rows.map(({ equipmentName }) => equipmentName);

test('equipment of several groups is listed once', () => {
  const equipment = {
    optional: [
      ['FLAT_BENCH', 'CHAIR'],
      ['CHAIR', 'UNKNOWN'],
    ],
  };
  const { required, optional } = getEquipmentFromExerciseEquipment(equipment);
  expect([names(required), names(optional)]).toEqual([[], ['Chair', 'Flat Bench']]);
});
