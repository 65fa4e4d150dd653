import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { MEASUREMENT_DATA } from './measurementData.table.ts';
import { getMeasurementUnitData } from './measurementUnitData.ts';
import { UNIT_DATA } from '../../units/unitData.table.ts';

const WITHOUT_UNIT = new Set([
  'HOLD_DURATION',
  'RESISTANCE_BAND',
  'ASSISTED_RESISTANCE_BAND',
  'REPS',
  'RPE',
  'CALORIES',
  'DURATION',
]);

/** The header of a column of the set table: "Weight (kg)", "Reps". */
export function getMeasurementColumnHeader(
  code: string,
  system: MeasurementSystem = 'metric',
  preferredUnit?: string | null,
): string {
  const name = MEASUREMENT_DATA[code]?.measurementDisplayName;
  if (!name) return code;
  if (WITHOUT_UNIT.has(code)) return name;
  const unit = preferredUnit
    ? UNIT_DATA[preferredUnit]
    : getMeasurementUnitData({ measurementCode: code, measurementSystem: system });
  const label = unit?.unitShort.unitNamePlural || unit?.unitShort.unitName;
  return label ? `${name} (${label})` : name;
}
