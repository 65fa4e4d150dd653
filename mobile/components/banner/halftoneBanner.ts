import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';

export interface HalftonePattern {
  background: string;
  ink: string;
  /** Every dot of the pattern in one vector path. */
  path: string;
}

const GROUNDS = ['#1f3a4d', '#4a2f4f', '#5a3a24', '#24493a', '#3a3560', '#5c2f35', '#2d4a5c', '#46491f'];
const CELL = 14;
const LARGEST_DOT = CELL * 0.46;

/** A halftone pattern that is always the same for a seed and a size: dots that swell toward one corner. */
export function halftoneBanner(seed: string, width: number, height: number): HalftonePattern {
  const hash = hashOf(seed);
  const background = GROUNDS[hash % GROUNDS.length] ?? '#1f3a4d';
  const centreX = ((hash >>> 8) & 0xff) / 255;
  const centreY = ((hash >>> 16) & 0xff) / 255;
  const dots: string[] = [];
  for (let row = 0; row * CELL < height + CELL; row++) {
    for (let column = 0; column * CELL < width + CELL; column++) {
      const x = column * CELL + (row % 2 ? CELL / 2 : 0);
      const y = row * CELL;
      const distance = Math.hypot(x / width - centreX, (y / height - centreY) * 0.6);
      const radius = LARGEST_DOT * (1 - distance);
      if (radius > 0.6) dots.push(dotPath(x, y, radius));
    }
  }
  return { background, ink: mixHex(background, '#ffffff', 0.16), path: dots.join('') };
}

function dotPath(x: number, y: number, radius: number): string {
  const r = Math.round(radius * 10) / 10;
  return `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;
}

function hashOf(text: string): number {
  let hash = 0x811c9dc5;
  for (const letter of text) hash = Math.imul(hash ^ (letter.codePointAt(0) ?? 0), 0x01000193);
  return hash >>> 0;
}
