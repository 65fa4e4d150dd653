import { numberText } from '@corvanta/shared/src/units/numberText';

/** An amount with the unit that a nutrient's field names: "2.4 g", "120 mg", "5 µg". */
export function formatNutrient(field: string, amount: number): string {
  const text = (maximumFractionDigits: number) =>
    numberText(amount, { minimumFractionDigits: 0, maximumFractionDigits, useGrouping: true });
  if (field.endsWith('Mg')) return `${text(0)} mg`;
  return field.endsWith('Ug') ? `${text(1)} µg` : `${text(1)} g`;
}
