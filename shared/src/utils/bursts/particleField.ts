/** Particles that are thrown, fall, turn and fade. Each is a slot of numbers in one list, so that no frame allocates. */

export interface BurstSettings {
  emojis: readonly string[];
  maxParticles: number;
  particlesPerBurst: number;
  /** The side of a particle at scale 1, in points. */
  emojiSize: number;
  origin: BurstOrigin;
  /** Points per second squared. */
  gravity: number;
  /** Points per second, upwards and sideways. */
  initialVelocityY: readonly [number, number];
  initialVelocityX: readonly [number, number];
  scaleRange: readonly [number, number];
  /** Radians per second. */
  rotationSpeedRange: readonly [number, number];
  /** Seconds. */
  lifetime: number;
  fadeOutAfter: number;
}

/** A point, or a region in which particles start anywhere. */
export interface BurstOrigin {
  x: number;
  y: number;
  width?: number;
  height?: number;
}

export interface BurstOptions {
  count?: number | undefined;
  /** Multiplies the speeds. */
  intensity?: number | undefined;
  /** The same emoji for all. */
  emojiIndex?: number | undefined;
  origin?: BurstOrigin | undefined;
}

export const DEFAULT_CONFIG: BurstSettings = {
  emojis: ['💪', '🏋️', '👏', '🐐', '🔥'],
  maxParticles: 200,
  particlesPerBurst: 12,
  emojiSize: 32,
  origin: { x: 0, y: 0, width: 0, height: 0 },
  gravity: 980,
  initialVelocityY: [400, 800],
  initialVelocityX: [-200, 200],
  scaleRange: [0.6, 1.2],
  rotationSpeedRange: [-3, 3],
  lifetime: 2.5,
  fadeOutAfter: 1.5,
};

type Given = { [Name in keyof BurstSettings]?: BurstSettings[Name] | undefined };

export function mergeConfig(given: Given): BurstSettings {
  const named = Object.fromEntries(Object.entries(given).filter(([, value]) => value !== undefined));
  const settings: BurstSettings = { ...DEFAULT_CONFIG, ...named };
  const { lifetime, fadeOutAfter } = settings;
  return fadeOutAfter < lifetime ? settings : { ...settings, fadeOutAfter: Math.max(0, lifetime - 0.1) };
}

export const ParticleField = {
  X: 0,
  Y: 1,
  VX: 2,
  VY: 3,
  Scale: 4,
  Rotation: 5,
  RotationSpeed: 6,
  Opacity: 7,
  EmojiIndex: 8,
  Age: 9,
  Active: 10,
} as const;
export const PARTICLE_STRIDE = 11;

/** A fading particle is given up before any that isn't. */
const FADING_FIRST = 10_000;

export function randomRange(min: number, max: number): number {
  'worklet';
  return min + Math.random() * (max - min);
}

export function randomInt(min: number, max: number): number {
  'worklet';
  return Math.min(max - 1, Math.floor(min + Math.random() * (max - min)));
}

/** Throws particles into free slots, and then in place of those that are nearly gone. */
export function launchParticles(
  field: number[],
  settings: BurstSettings,
  { count, intensity = 1, emojiIndex, origin = settings.origin }: BurstOptions,
) {
  'worklet';
  const capacity = Math.min(settings.maxParticles, Math.floor(field.length / PARTICLE_STRIDE));
  const wanted = Math.min(count ?? settings.particlesPerBurst, capacity);
  const { emojis } = settings;
  const pick = () => {
    if (emojis.length === 0) return 0;
    if (emojiIndex !== undefined && emojiIndex >= 0) return Math.min(emojiIndex, emojis.length - 1);
    return randomInt(0, emojis.length);
  };
  const fill = (slot: number) => {
    const at = slot * PARTICLE_STRIDE;
    field[at + ParticleField.X] = origin.x + Math.random() * (origin.width ?? 0);
    field[at + ParticleField.Y] = origin.y + Math.random() * (origin.height ?? 0);
    field[at + ParticleField.VX] = randomRange(...settings.initialVelocityX) * intensity;
    field[at + ParticleField.VY] = -randomRange(...settings.initialVelocityY) * intensity;
    field[at + ParticleField.Scale] = randomRange(...settings.scaleRange);
    field[at + ParticleField.Rotation] = randomRange(0, 2 * Math.PI);
    field[at + ParticleField.RotationSpeed] = randomRange(...settings.rotationSpeedRange);
    field[at + ParticleField.Opacity] = 1;
    field[at + ParticleField.EmojiIndex] = pick();
    field[at + ParticleField.Age] = 0;
    field[at + ParticleField.Active] = 1;
  };

  let launched = 0;
  for (let slot = 0; slot < capacity && launched < wanted; slot += 1) {
    if (field[slot * PARTICLE_STRIDE + ParticleField.Active] === 1) continue;
    fill(slot);
    launched += 1;
  }
  for (; launched < wanted; launched += 1) {
    let oldest = -1;
    let highest = -1;
    for (let slot = 0; slot < capacity; slot += 1) {
      const age = field[slot * PARTICLE_STRIDE + ParticleField.Age] ?? 0;
      const rank = age >= settings.fadeOutAfter ? age + FADING_FIRST : age;
      if (rank > highest) {
        highest = rank;
        oldest = slot;
      }
    }
    if (oldest < 0) return;
    fill(oldest);
  }
}

/** Moves all of them on, and tells whether any is left. */
export function stepParticles(field: number[], settings: BurstSettings, seconds: number): boolean {
  'worklet';
  let isLive = false;
  const { gravity, lifetime, fadeOutAfter } = settings;
  for (let at = 0; at < field.length; at += PARTICLE_STRIDE) {
    if (field[at + ParticleField.Active] !== 1) continue;
    const age = (field[at + ParticleField.Age] ?? 0) + seconds;
    const fall = (field[at + ParticleField.VY] ?? 0) + gravity * seconds;
    field[at + ParticleField.Age] = age;
    field[at + ParticleField.VY] = fall;
    field[at + ParticleField.X] =
      (field[at + ParticleField.X] ?? 0) + (field[at + ParticleField.VX] ?? 0) * seconds;
    field[at + ParticleField.Y] = (field[at + ParticleField.Y] ?? 0) + fall * seconds;
    field[at + ParticleField.Rotation] =
      (field[at + ParticleField.Rotation] ?? 0) + (field[at + ParticleField.RotationSpeed] ?? 0) * seconds;
    field[at + ParticleField.Opacity] = Math.min(
      1,
      Math.max(0, (lifetime - age) / (lifetime - fadeOutAfter)),
    );
    if (age >= lifetime) field[at + ParticleField.Active] = 0;
    else isLive = true;
  }
  return isLive;
}

export const createParticleField = ({ maxParticles }: BurstSettings): number[] =>
  Array.from({ length: maxParticles * PARTICLE_STRIDE }, () => 0);
