/*
 * Works out the rows of the two weight wheels and which of them a weight selects. The step sizes
 * per measurement system drive both the row lists and splitWeight, so the keys made from a split
 * weight match the keys of the rows.
 */
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { range } from '@corvanta/shared/src/utils/range';
import type { WheelRow } from './SideWheel';
import type { WheelMarkId } from './wheelMarks';

/** One wheel goes by pairs of the smallest plates, the other adds what lies between. */
const STEPS: Record<MeasurementSystem, { coarse: number; fine: number; most: number }> = {
  metric: { coarse: 2.5, fine: 0.25, most: 500 },
  imperial: { coarse: 5, fine: 0.5, most: 1100 },
};

/** The rows that a weight stands on. One between two rows stands on the lower. */
export function splitWeight(weight: number, system: MeasurementSystem) {
  const { coarse, fine, most } = STEPS[system];
  // Rounding to four places before the floor keeps a tiny floating-point shortfall from dropping a
  // row: 99.99999999 / 2.5 counts as 40, not 39.
  const whole = Math.min(most, Math.floor(roundTo(weight / coarse, 4)) * coarse);
  // The cap matters above the highest row: a metric 600 becomes 500 and 2.25.
  const rest = Math.min(coarse - fine, Math.floor(roundTo((weight - whole) / fine, 4)) * fine);
  return { whole, rest };
}

export function getWholeRows(
  system: MeasurementSystem,
  marked: Readonly<Partial<Record<WheelMarkId, number | null | undefined>>>,
): WheelRow<number>[] {
  const { coarse, most } = STEPS[system];
  // Marks keep the order of the caller's object, and the first ones win where room is short. A
  // planned 101.25 marks the row of 100.
  const markedRows = Object.entries(marked)
    .filter((entry): entry is [WheelMarkId, number] => typeof entry[1] === 'number' && entry[1] > 0)
    .map(([id, weight]) => ({ id, whole: splitWeight(weight, system).whole }));
  return range(0, most, coarse).map((value) => {
    const marks = markedRows.filter((one) => one.whole === value).map(({ id }) => id);
    return { key: String(value), label: String(value), value, ...(marks.length > 0 && { marks }) };
  });
}

export function getRestRows(system: MeasurementSystem): WheelRow<number>[] {
  const { coarse, fine } = STEPS[system];
  // Only the label has the plus sign; the key stays bare to match String(rest).
  return range(0, coarse - fine, fine).map((value) => ({
    key: String(value),
    label: `+${value}`,
    value,
  }));
}
