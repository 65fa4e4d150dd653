/**
 * Names the groups that equipment belongs to. The keys of the name table form the type that checks
 * the group in each row of equipment.table.ts, and the exported list unfolds them in the order
 * written.
 */
export interface EquipmentGroup {
  equipmentGroupCode: string;
  equipmentGroupName: string;
  equipmentGroupType: 'main_group';
}

const NAMES = {
  BARBELLS: 'Barbells',
  DUMBBELLS: 'Dumbbells',
  KETTLEBELLS: 'Kettlebells',
  CABLES: 'Cables',
  MACHINES: 'Machines',
  BENCHES: 'Benches & Boxes',
  BARS: 'Pull-Up & Dip Bars',
  BANDS: 'Bands',
  STRAPS: 'Rings & Straps',
  BALLS: 'Balls',
  CARDIO: 'Cardio Machines',
  SMALL_GEAR: 'Small Gear',
};

export type EquipmentGroupCode = keyof typeof NAMES;

export const EQUIPMENT_GROUPS: readonly EquipmentGroup[] = Object.entries(NAMES).map(
  ([equipmentGroupCode, equipmentGroupName]) => ({
    equipmentGroupCode,
    equipmentGroupName,
    equipmentGroupType: 'main_group',
  }),
);
