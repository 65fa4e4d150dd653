import type { DicePack } from '@corvanta/shared/src/games/dice/DicePack';
import type { Ref } from 'react';
import type { DiceGame } from './useDiceGame';

/** How far the phone's movements push the dice, in sizes. */
export const PUSH_SIZES = 2.2;

/** Softer knocks aren't heard, and neither is one right after another. */
export const KNOCK = { threshold: 0.1, gapS: 0.055 };

export interface DiceBoardHandle {
  /** Throws the dice as a tap does. */
  roll: () => void;
}

/** Where the dice roll: a tray, or the crew around one. */
export interface DiceBoardProps {
  pack: DicePack;
  game: DiceGame;
  /** While somebody does what the dice said, nothing can be thrown. */
  isLocked: boolean;
  onRefuse: () => void;
  onKnock: (intensity: number) => void;
  onLand: (amountFace: number, moveFace: number) => void;
  /** A board that loads says when it stands, or that it can't. Until then it has no handle. */
  onReady: () => void;
  onFail: () => void;
  /** Leads to the other game, where there is one. */
  onSwitch: (() => void) | undefined;
  ref: Ref<DiceBoardHandle | null>;
}
