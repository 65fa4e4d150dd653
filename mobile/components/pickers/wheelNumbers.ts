import { range } from '@corvanta/shared/src/utils/range';

/** The entries of a wheel for whole numbers. */
export const wheelNumbers = (from: number, to: number, toLabel: (value: number) => string = String) =>
  range(from, to, 1).map((value) => ({ value, label: toLabel(value) }));
