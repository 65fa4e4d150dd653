/*
 * Turns amounts of food into short texts for a metric or an imperial kitchen. Weights go through
 * formatWeight; other units go through householdText, which first converts a volume that is
 * foreign to the system and then lets asKitchenMeasure find a fraction that can be measured. An
 * empty text means that there is nothing to show.
 */
import { OZ_G } from '../nutrition/foodLineSpec.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { roundTo } from '../../units/numberText.ts';
import { asKitchenMeasure, fractionText, pluralizeUnit, unitKey } from './kitchenMeasure.ts';
import { MASS_UNITS, VOLUME_UNITS } from './kitchenUnits.table.ts';

/** "450 g", "1.3 kg", "15.9 oz". Nothing for what weighs nothing. */
export function formatWeight(grams: number, system: MeasurementSystem = 'metric'): string {
  const ounces = grams / OZ_G;
  if (system === 'imperial') return ounces >= 16 ? weighed(ounces / 16, 'lb') : weighed(ounces, 'oz');
  // The unit is chosen before the rounding: 999.96 g reads "1000 g", not "1 kg".
  return grams >= 1000 ? weighed(grams / 1000, 'kg') : weighed(grams, 'g');
}

function weighed(amount: number, unit: string) {
  const rounded = roundTo(amount, 1);
  return rounded > 0 ? `${rounded} ${unit}` : '';
}

/** An amount in cups, spoons or pieces. Null for weights, which have no such measure. */
export function householdText(amount: number, unit: string, system?: MeasurementSystem): string | null {
  if (system && MASS_UNITS.has(unitKey(unit))) return null;
  const volume = VOLUME_UNITS.get(unitKey(unit));
  const [count, measure] =
    system && volume?.foreignTo === system
      ? measureFor(amount * volume.ml, system)
      : ([amount, unit] as const);
  const [shown, shownUnit] = asKitchenMeasure(count, measure);
  return `${fractionText(shown)} ${pluralizeUnit(shownUnit, shown)}`;
}

function measureFor(ml: number, system: MeasurementSystem): readonly [count: number, unit: string] {
  // Rounds to quarters, but never down to nothing: 1 ml is 0.2 tsp and becomes ¼ tsp, 250 ml are
  // 1.04 cups and become 1.
  const inQuarters = (unitMl: number) => Math.max(0.25, Math.round((ml / unitMl) * 4) / 4);
  if (ml < 15) return [inQuarters(5), 'tsp'];
  if (ml < 30) return [inQuarters(15), 'tbsp'];
  if (system === 'imperial') return ml < 120 ? [inQuarters(30), 'fl oz'] : [inQuarters(240), 'cup'];
  if (ml < 45) return [inQuarters(15), 'tbsp'];
  return ml < 1000 ? [Math.round(ml / 5) * 5, 'ml'] : [Math.round(ml / 100) / 10, 'l'];
}

/** "1½ cups", "450 g", "3". Nothing for no amount. */
export function formatUnitAmount(amount: number, unit?: string | null, system?: MeasurementSystem): string {
  if (!Number.isFinite(amount) || amount <= 0) return '';
  if (!unit?.trim()) return fractionText(amount);
  const mass = MASS_UNITS.get(unitKey(unit));
  // A weight that rounds to nothing in grams falls back to its own unit: 20 mg are 0.02 g, so the
  // text stays "20 mg".
  if (mass) return formatWeight(amount * mass.grams, system) || `${fractionText(amount)} ${unit.trim()}`;
  return householdText(amount, unit, system) ?? '';
}
