import type { CelebrationInfo } from '@corvanta/shared/src/training/streaks/CelebrationInfo';
import { clamp } from '@corvanta/shared/src/utils/clamp';

export interface DominoTile {
  /** The day that it stands for. A long streak has too many to name them. */
  label: string | null;
  appearDelay: number;
  flipDelay: number;
  fallDur: number;
  /** How it lies against the next, in degrees. */
  restAngle: number;
  /** Where the last blow throws it. */
  blastDx: number;
  blastDy: number;
  blastSpin: number;
}

export interface DominoSpeck {
  dx: number;
  rise: number;
  size: number;
  color: string;
  start: number;
  x0: number;
}

/** From 77 on, an effect would be cut off before its end; a dozen is enough to run. */
const MOST_TILES = 12;

/** Everything that happens, in milliseconds from the start. `width` is that of the picture. */
export function planDominoes(
  { streakDays, accent }: Pick<CelebrationInfo, 'streakDays' | 'accent'>,
  width: number,
) {
  const count = clamp(streakDays - 1, 0, MOST_TILES);
  const bigAppearDelay = 90 + 34 * count;
  const pushAt = Math.max(640, bigAppearDelay + 34 + 300);
  let [at, gap] = [pushAt, 230];
  const tiles = Array.from({ length: count }, (_, index): DominoTile => {
    const flipDelay = Math.round(at + Math.random() * 14 - 7);
    at += gap;
    gap = Math.max(76, 0.84 * gap);
    return {
      label: streakDays <= 100 ? String(streakDays - count + index) : null,
      appearDelay: 90 + 34 * index,
      flipDelay,
      fallDur: Math.max(190, 300 - 12 * index),
      restAngle: 60 + Math.random() * 6,
      blastDx: -(18 + Math.random() * 44),
      blastDy: -(2 + Math.random() * 14),
      blastSpin: -(4 + Math.random() * 9),
    };
  });
  const last = tiles.at(-1);
  const bigHitAt = last ? Math.round(last.flipDelay + 0.5 * last.fallDur) : pushAt + 160;
  const thudAt = bigHitAt + 700;
  const msgAt = thudAt + 190;
  const outroAt = msgAt + 1250;
  const particles = Array.from({ length: 10 }, (_, index): DominoSpeck => ({
    dx: (index % 2 === 0 ? -1 : 1) * (30 + Math.random() * 66),
    rise: -(6 + Math.random() * 34),
    size: 3.5 + Math.random() * 3.5,
    color: Math.random() < 0.55 ? accent : '#FFFFFF',
    start: Math.random() * 0.2,
    x0: (Math.random() - 0.5) * width * 0.5,
  }));
  return {
    tiles,
    bigAppearDelay,
    pushAt,
    midFlipAt: count >= 3 ? tiles[Math.floor(count / 2)]?.flipDelay : undefined,
    bigHitAt,
    thudAt,
    msgAt,
    outroAt,
    doneAt: outroAt + 540,
    particles,
  };
}
