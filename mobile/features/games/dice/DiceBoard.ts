import type { DicePack } from '@corvanta/shared/src/dice/DicePack';
import type { Ref } from 'react';
import type { DiceGame } from './useDiceGame';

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
  ref: Ref<DiceBoardHandle>;
}
