export interface SnapPoint {
  type: 'height' | 'fraction';
  value: number;
}

/** Reads 320, "320" and "50%". */
export function parseSnapPoint(written: number | string): SnapPoint {
  if (typeof written === 'number') return { type: 'height', value: written };
  const value = Number.parseFloat(written);
  return written.endsWith('%') ? { type: 'fraction', value: value / 100 } : { type: 'height', value };
}
