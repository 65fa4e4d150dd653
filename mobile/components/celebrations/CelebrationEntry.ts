import type { CelebrationInfo } from '@corvanta/shared/src/training/streaks/CelebrationInfo';
import type { ComponentType } from 'react';

export interface CelebrationEffectProps {
  info: CelebrationInfo;
  /** To be called once, when the effect has played. */
  onDone: () => void;
  /** Shows a still picture of it, which only fades. */
  reducedMotion: boolean;
}

/** An effect fills the screen, takes no touches and plays once. */
export type CelebrationEffect = ComponentType<CelebrationEffectProps>;

export interface CelebrationEntry {
  key: string;
  component: CelebrationEffect;
}
