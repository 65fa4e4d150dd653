import type { BurstOptions, BurstSettings } from './particleField.ts';

/** A short burst of emoji out of a point, as a reward. */
export interface ExplosionConfig {
  emojis: readonly string[];
  maxCount: number;
  burstCount: number;
  emojiSize: number;
  speed: readonly [number, number];
  /** The width of the fan in radians: 2π is a full circle. */
  spread: number;
  gravity: number;
  /** Milliseconds. */
  lifetime: number;
  spin: readonly [number, number];
  /** The last part of the lifetime in which a particle fades. */
  fadeOutFraction: number;
  initialScale: number;
  maxScale: number;
  haptics: boolean;
  hapticStyle: HapticStrength;
  /** Several impacts in place of one. */
  hapticPattern: readonly HapticStrength[];
  /** Vibrates where the phone knows no impacts: for so long, or in turns of rest and vibration. */
  vibrationFallback: boolean;
  vibrationDuration: number;
  vibrationPattern: readonly number[];
  sound: boolean;
  /** One that ships with the app, or an address. */
  soundSource: number | string;
  soundVolume: number;
  /** A point of the window. */
  origin: readonly [number, number];
}

export type HapticStrength = 'light' | 'medium' | 'heavy';

export const DEFAULT_EXPLOSION: ExplosionConfig = {
  emojis: ['🎉'],
  maxCount: 12,
  burstCount: 12,
  emojiSize: 28,
  speed: [8, 18],
  spread: 2 * Math.PI,
  gravity: 0.4,
  lifetime: 2200,
  spin: [-0.12, 0.12],
  fadeOutFraction: 0.35,
  initialScale: 0.3,
  maxScale: 1,
  haptics: true,
  hapticStyle: 'medium',
  hapticPattern: [],
  vibrationFallback: true,
  vibrationDuration: 15,
  vibrationPattern: [],
  sound: false,
  soundSource: '',
  soundVolume: 0.5,
  origin: [0, 0],
};

export const FEED_CLAP_DEFAULTS: Partial<ExplosionConfig> = {
  emojis: ['💪', '🔥', '⭐', '✨', '👏', '🙌', '💥', '🎉', '🖐️', '✋'],
  maxCount: 9,
  burstCount: 9,
  emojiSize: 29,
  speed: [8, 17],
  spread: 1.28 * Math.PI,
  gravity: 0.24,
  lifetime: 3200,
  fadeOutFraction: 0.3,
  spin: [-0.14, 0.14],
  initialScale: 0.3,
  maxScale: 1.24,
  haptics: true,
  hapticStyle: 'medium',
};

export const HIGH_FIVE_DEFAULTS: Partial<ExplosionConfig> = {
  emojis: ['🙏', '🖐️', '✋', '🤚', '👏', '⭐', '🔥', '💥', '✨', '💪'],
  maxCount: 11,
  burstCount: 11,
  emojiSize: 31,
  speed: [4, 11],
  spread: 1.7 * Math.PI,
  gravity: 0.28,
  lifetime: 3400,
  fadeOutFraction: 0.3,
  spin: [-0.12, 0.12],
  initialScale: 0.38,
  maxScale: 1.3,
  haptics: true,
  hapticStyle: 'medium',
};

export const resolveConfig = (partial: Partial<ExplosionConfig>): ExplosionConfig => ({
  ...DEFAULT_EXPLOSION,
  ...partial,
  burstCount: partial.burstCount ?? partial.maxCount ?? DEFAULT_EXPLOSION.burstCount,
});

const clamp = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));

/** An explosion as the particles' own settings. */
export function mapConfigToEmojiBurstProps(config: ExplosionConfig, poolSize: number): BurstSettings {
  const [slowest, fastest] = config.speed;
  const speed = (slowest + fastest) / 2;
  const lifetime = config.lifetime / 1000;
  const width = 125 + 185 * Math.min(1, config.spread / (2 * Math.PI));
  const [left, right] = config.spin;
  const [x, y] = config.origin;
  return {
    emojis: config.emojis,
    maxParticles: Math.max(poolSize, config.maxCount, config.burstCount, 8),
    particlesPerBurst: config.burstCount,
    emojiSize: config.emojiSize + 3,
    origin: { x, y },
    gravity: 405 + config.gravity * 1020,
    initialVelocityY: [245 + 10 * speed, 350 + 12 * speed],
    initialVelocityX: [-width, width],
    scaleRange: [
      Math.max(0.84, Math.min(2.45 * config.initialScale, 0.94 * config.maxScale)),
      Math.min(1.48, config.maxScale + 0.18),
    ],
    rotationSpeedRange: [Math.max(-2.8, 18 * left), Math.min(2.8, 18 * right)],
    lifetime,
    fadeOutAfter: Math.min(Math.max(0.05, lifetime * (1 - config.fadeOutFraction)), lifetime - 0.04),
  };
}

export function mapConfigToBurstOptions({ burstCount, origin, speed }: ExplosionConfig): BurstOptions {
  const [x, y] = origin;
  return {
    count: burstCount,
    origin: { x, y },
    intensity: clamp((speed[0] + speed[1]) / 2 / 15.5, 0.88, 1.18),
  };
}
