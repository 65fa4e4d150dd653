/*
 * Holds the plates and bars of each measurement system and the arithmetic between a weight and the
 * plates on a bar. A list of plates stands for one end, so on a barbell it counts twice. The
 * functions for lists return new arrays and leave the given one alone, so callers can keep the old
 * state.
 */
import type { BarKind, PlateLoadingMode } from '@corvanta/shared/src/training/equipment/plateLoading';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { roundTo } from '@corvanta/shared/src/units/numberText';

export interface Plate {
  weight: number;
  hexColor: string;
  thickness: number;
  /**
   * Drawn height before scaling. PlateRow sizes its row for 160, so a taller plate would need more
   * room there.
   */
  height: number;
}

/** Heaviest first, in the colours of competition plates. */
export const PLATES: Record<MeasurementSystem, readonly Plate[]> = {
  metric: [
    { weight: 25, hexColor: '#EF4444', thickness: 4, height: 160 },
    { weight: 20, hexColor: '#3B82F6', thickness: 3.5, height: 160 },
    { weight: 15, hexColor: '#FACC15', thickness: 3, height: 142 },
    { weight: 10, hexColor: '#22C55E', thickness: 2.5, height: 122 },
    { weight: 5, hexColor: '#FFFFFF', thickness: 2, height: 96 },
    { weight: 2.5, hexColor: '#374151', thickness: 2, height: 78 },
    { weight: 1.25, hexColor: '#D1D5DB', thickness: 3, height: 64 },
  ],
  imperial: [
    { weight: 45, hexColor: '#3B82F6', thickness: 4, height: 160 },
    { weight: 35, hexColor: '#FACC15', thickness: 3.5, height: 146 },
    { weight: 25, hexColor: '#22C55E', thickness: 3, height: 128 },
    { weight: 10, hexColor: '#FFFFFF', thickness: 2.5, height: 104 },
    { weight: 5, hexColor: '#374151', thickness: 2, height: 84 },
    { weight: 2.5, hexColor: '#D1D5DB', thickness: 2, height: 68 },
  ],
};

/** The bars to choose from. 0 counts the plates alone. */
export const BARS: Record<MeasurementSystem, readonly number[]> = {
  metric: [0, 7.5, 10, 15, 20, 25],
  imperial: [0, 15, 25, 35, 45, 55],
};

/**
 * Used by kind of bar. A machine has 0, so its plates alone make up the weight.
 */
const DEFAULT_BARS: Record<BarKind, Record<MeasurementSystem, number>> = {
  standard: { metric: 20, imperial: 45 },
  ez: { metric: 10, imperial: 25 },
  trap: { metric: 25, imperial: 55 },
  smith: { metric: 15, imperial: 35 },
  machine: { metric: 0, imperial: 0 },
};

export const getDefaultBarWeight = (kind: BarKind, system: MeasurementSystem) => DEFAULT_BARS[kind][system];

/** How many times each plate counts: a bar carries it at both ends. */
const endsOf = (mode: PlateLoadingMode) => (mode === 'barbell' ? 2 : 1);

/** The plates at one end of the bar, heaviest first, that come closest to the weight without going over it. */
export function breakDownWeight(
  weight: number,
  bar: { weight: number; mode: PlateLoadingMode; system: MeasurementSystem },
): number[] {
  const plates: number[] = [];
  // 100 on a bar of 20 leaves 40 for each end. A weight below the bar gives a negative rest and so
  // no plates.
  let left = roundTo((weight - bar.weight) / endsOf(bar.mode), 2);
  for (const plate of PLATES[bar.system]) {
    // The same plate is taken as often as it fits, so the order of PLATES matters: 40 becomes 25
    // and 15, whereas starting from 1.25 would give 32 small plates.
    while (left >= plate.weight) {
      plates.push(plate.weight);
      // Rounding to two decimals stops tiny errors from hiding a last plate that fits exactly, and
      // still keeps 1.25 whole.
      left = roundTo(left - plate.weight, 2);
    }
  }
  return plates;
}

/**
 * The reverse of the breakdown: 25 and 15 on a barbell of 20 give 20 + 2 × 40 = 100.
 */
export const sumLoadedBar = (plates: readonly number[], bar: { weight: number; mode: PlateLoadingMode }) =>
  roundTo(bar.weight + endsOf(bar.mode) * plates.reduce((sum, plate) => sum + plate, 0), 2);

/** Heavier plates sit closer to the middle. */
export const addPlate = (plates: readonly number[], plate: number) =>
  [...plates, plate].sort((a, b) => b - a);

export function removePlate(plates: readonly number[], plate: number) {
  // One plate goes even if there are several alike. If none matches, the index is -1 and all
  // plates stay.
  const index = plates.lastIndexOf(plate);
  return plates.filter((_plate, at) => at !== index);
}
