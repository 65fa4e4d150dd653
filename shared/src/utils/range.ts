/** Between which numbers something lies. */
export interface Range {
  min: number;
  max: number;
}

/** The numbers from one to another, both included. */
export const range = (from: number, to: number, step: number) =>
  Array.from({ length: Math.round((to - from) / step) + 1 }, (_, index) => from + index * step);
