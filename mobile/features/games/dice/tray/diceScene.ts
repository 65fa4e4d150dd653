import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import type { DiceTable } from '@corvanta/shared/src/games/dice/DiceSim';
import type { FaceLine, MarkPlacement } from './faceLines';

/** How one die is drawn. */
export interface DieLook {
  body: string;
  /** The edges, a little darker than the sides. */
  outline: string;
  ink: string;
  /** For each side, what is written on it. */
  faces: readonly (readonly FaceLine[])[];
  mark: MarkPlacement | null;
}

/** What a frame needs besides the dice themselves: a floor that leans back, seen from above. */
export interface DiceScene {
  cx: number;
  cy: number;
  camera: number;
  tiltSin: number;
  tiltCos: number;
  size: number;
  /** The radius of a die's corners. */
  round: number;
}

const FLOOR_TILT = 0.35;
const CAMERA_FACTOR = 11;
const ROUNDNESS = 0.13;
const OUTLINE_DARKNESS = 0.22;

export function buildDieLook(
  { body, ink }: { body: string; ink: string },
  faces: DieLook['faces'],
  mark: MarkPlacement | null = null,
): DieLook {
  return { body, outline: mixHex(body, '#000000', OUTLINE_DARKNESS), ink, faces, mark };
}

export const buildDiceScene = ({ left, right, top, bottom, size }: DiceTable): DiceScene => ({
  cx: (left + right) / 2,
  cy: (top + bottom) / 2,
  camera: size * CAMERA_FACTOR,
  tiltSin: Math.sin(FLOOR_TILT),
  tiltCos: Math.cos(FLOOR_TILT),
  size,
  round: size * ROUNDNESS,
});

const MOST = 104;

/** The part of the view in which dice may lie. Its far side looks shorter, and dice fly above it. */
export function toDiceTable(width: number, height: number): DiceTable {
  const size = Math.min(MOST, width * 0.265, height * 0.36);
  return { left: size * 0.2, right: width - size * 0.2, top: size * 0.25, bottom: height - size * 0.1, size };
}
