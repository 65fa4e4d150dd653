import type { ExplosionConfig } from '@corvanta/shared/src/utils/bursts/explosion';
import type { FiestaSound } from '#/lib/workout-sounds/playFiestaSound';

export interface BannerStep {
  at: number;
  text: string;
  color: string;
  sub?: string;
}

export interface StrobePhase {
  at: number;
  /** Six digits and an opacity each. Fewer than two stand still. */
  colors: readonly string[];
  stepMs: number;
}

/** Places are shares of the window, so that a party fits every screen. */
export interface Place {
  x: number;
  y: number;
}

interface Sprite {
  source: number;
  /** In points; pictures are square. */
  size: number;
  delay: number;
}

export interface FlyingSpriteSpec extends Sprite {
  from: Place;
  to: Place;
  duration: number;
  wobble: boolean;
}

export interface PopSpriteSpec extends Sprite, Place {
  pulse: boolean;
}

/** One party. All times are milliseconds after it has begun. */
export interface FiestaScript {
  banners: readonly BannerStep[];
  strobePhases: readonly StrobePhase[];
  sounds: readonly { at: number; sound: FiestaSound; volume?: number }[];
  hapticSteps: readonly { at: number; fire: () => void }[];
  bursts: readonly { at: number; place: Place; config: Partial<ExplosionConfig> }[];
  flying: readonly FlyingSpriteSpec[];
  popping: readonly PopSpriteSpec[];
  hasMirrorBall: boolean;
  totalMs: number;
}
