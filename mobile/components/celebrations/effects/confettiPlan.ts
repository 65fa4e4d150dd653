/*
 * Turns the intensity of a streak into a complete timetable of confetti, with every random choice
 * made in advance. planConfetti fixes the number of volleys, their spacing and the paper in each,
 * then has `piece` draw the flight of every scrap. The strongest setting adds a closing salvo that
 * fires to both sides. Times are milliseconds from the start, and each call gives a different
 * plan.
 */
import type { CelebrationInfo } from '@corvanta/shared/src/training/streaks/CelebrationInfo';
import { intensityOf } from '../kit/intensityFor';

export interface ConfettiPiece {
  /** The launch of its volley, and how long that flies. */
  atMs: number;
  flightMs: number;
  /** 1 flies to the right, −1 to the left. */
  side: 1 | -1;
  launchX: number;
  rise: number;
  driftX: number;
  fall: number;
  sway: number;
  swayCycles: number;
  /** A share of the flight. */
  delay: number;
  width: number;
  height: number;
  color: string;
  rot0: number;
  spin: number;
  flips: number;
  flip0: number;
  fadeAt: number;
}

/** Curled strips and dots of paper fly with the pieces. */
const STREAMERS = 3;
const DOTS = 9;

export interface Volley {
  atMs: number;
  flightMs: number;
  salvo: boolean;
  side: 1 | -1;
  pieces: ConfettiPiece[];
  streamers: ConfettiPiece[];
  dots: ConfettiPiece[];
}

/** Soon enough that the last salvo of a long streak has flown before the end. */
const FIRST_LAUNCH_MS = 260;
/** For all volleys together; a salvo has those of two. */
const MOST_PIECES = 60;
const OUTRO_MS = 460;
const COLORS = ['#FFBF00', '#FF4F7B', '#4CC9F0', '#FFF6DC'] as const;

/** When which side fires how much paper. The longer the streak, the more. */
export function planConfetti(info: CelebrationInfo, { width, height }: { width: number; height: number }) {
  const { pick, scale } = intensityOf(info);
  // The five values in each pick belong together. The last launch plus its flight has to end
  // before the matching `doneAt`: in the strongest setting the salvo starts at 260 + 3 × 410 + 550
  // = 2040 and flies 2400, ending at 4440 of 4500 ms.
  const count = pick(1, 2, 3, 4, 4);
  const gap = pick(0, 640, 560, 440, 410);
  const hasSalvo = pick(false, false, false, false, true);
  const flight = pick(1500, 1700, 1700, 1650, 1650);
  // The salvo counts as two volleys in the division. Four volleys and a salvo get at most 60 / 6 =
  // 10 pieces each, and the salvo 20. Streamers and dots come on top of this limit.
  const perVolley = Math.min(
    Math.round(scale(6, 10)),
    Math.floor(MOST_PIECES / (hasSalvo ? count + 2 : count)),
  );
  const launchSpread = scale(0.2, 0.55);
  const riseSpread = scale(0.16, 0.32);

  // Launch and drift carry the sign of `side`, so a piece keeps moving outwards. The fall is a
  // share of the piece's own rise: a rise of 300 gives 135 to 255 in a volley, but only 90 to 180
  // in a salvo.
  const piece = (atMs: number, flightMs: number, side: 1 | -1, salvo: boolean): ConfettiPiece => {
    const rise = height * (0.36 + Math.random() * riseSpread);
    return {
      atMs,
      flightMs,
      side,
      rise,
      launchX: side * width * (0.26 + Math.random() * launchSpread),
      driftX: side * (16 + Math.random() * 64),
      fall: rise * (salvo ? 0.3 + Math.random() * 0.3 : 0.45 + Math.random() * 0.4),
      sway: salvo ? 18 + Math.random() * 26 : 8 + Math.random() * 18,
      swayCycles: (salvo ? 2.5 : 1.5) + Math.random() * 1.5,
      delay: Math.random() * 0.09,
      width: 8 + Math.random() * 6,
      height: 5 + Math.random() * 3,
      color: pickColor(Math.random()),
      rot0: Math.random() * 180,
      spin: (Math.random() - 0.5) * 720,
      flips: 2 + Math.random() * 3,
      flip0: Math.random(),
      fadeAt: salvo ? 0.72 + Math.random() * 0.2 : 0.62 + Math.random() * 0.24,
    };
  };

  const sideOf = (index: number) => (index % 2 === 0 ? 1 : -1);
  const volleys = Array.from({ length: count }, (_, index): Volley => {
    const atMs = FIRST_LAUNCH_MS + index * gap;
    const side = sideOf(index);
    const throwPieces = (length: number) => Array.from({ length }, () => piece(atMs, flight, side, false));
    return {
      atMs,
      flightMs: flight,
      salvo: false,
      side,
      pieces: throwPieces(perVolley),
      streamers: throwPieces(STREAMERS),
      dots: throwPieces(DOTS),
    };
  });
  // Pieces of the salvo alternate sides by their index, and doubled counts are even, so both sides
  // get equally many. It must be pushed last because `lastAt` reads the final entry, and the
  // identity is timed from that.
  if (hasSalvo) {
    const atMs = FIRST_LAUNCH_MS + (count - 1) * gap + 550;
    const throwPieces = (length: number) =>
      Array.from({ length }, (_, index) => piece(atMs, 2400, sideOf(index), true));
    volleys.push({
      atMs,
      flightMs: 2400,
      salvo: true,
      side: 1,
      pieces: throwPieces(2 * perVolley),
      streamers: throwPieces(2 * STREAMERS),
      dots: throwPieces(2 * DOTS),
    });
  }
  const lastAt = volleys.at(-1)?.atMs ?? FIRST_LAUNCH_MS;
  const doneAt = pick(2400, 2950, 3350, 3750, 4500);
  return {
    volleys,
    lastAt,
    identityAt: lastAt + 420,
    outroAt: doneAt - OUTRO_MS,
    doneAt,
    kickScale: scale(0.03, 0.1),
    kickY: scale(2, 8),
    finalHeavy: pick(false, false, false, true, true),
    hasSalvo,
  };
}

/**
 * Splits a draw from 0 to 1 into uneven shares: 38%, 24%, 22% and 16%, in the order of COLORS.
 */
function pickColor(drawn: number): string {
  if (drawn < 0.38) return COLORS[0];
  if (drawn < 0.62) return COLORS[1];
  return drawn < 0.84 ? COLORS[2] : COLORS[3];
}
