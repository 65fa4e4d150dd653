import { roundTo } from '@corvanta/shared/src/units/numberText';

/** Two months side by side, with a dot for each day in rows of seven. */
export function dotGeometry(width: number, between: number, { gap = 3, aspect = 0.72 } = {}) {
  const monthWidth = Math.max(0, (width - between) / 2);
  const pitchX = (monthWidth + gap) / 7;
  // Rounded down, or the seventh dot would begin the next row.
  const dot = Math.max(0, Math.floor((pitchX - gap) * 10) / 10);
  const height = roundTo(dot * aspect, 1);
  return { monthWidth, pitchX, pitchY: height + gap, width: dot, height, gap };
}
