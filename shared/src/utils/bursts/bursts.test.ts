import { expect, test } from 'vitest';
import {
  FEED_CLAP_DEFAULTS,
  mapConfigToBurstOptions,
  mapConfigToEmojiBurstProps,
  resolveConfig,
} from './explosion.ts';
import {
  createParticleField,
  launchParticles,
  mergeConfig,
  PARTICLE_STRIDE,
  ParticleField,
  stepParticles,
} from './particleField.ts';

const countLive = (field: readonly number[]) =>
  field.filter((value, index) => index % PARTICLE_STRIDE === ParticleField.Active && value === 1).length;

test('particles fall, fade and are gone', () => {
  const settings = mergeConfig({ maxParticles: 4, lifetime: 1, fadeOutAfter: 0.5, gravity: 1000 });
  const field = createParticleField(settings);
  launchParticles(field, settings, { count: 500, origin: { x: 50, y: 60 } });
  expect(countLive(field)).toBe(4);
  expect(stepParticles(field, settings, 0.75)).toBe(true);
  expect(field[ParticleField.Opacity]).toBeCloseTo(0.5);
  expect(stepParticles(field, settings, 0.3)).toBe(false);
  expect(countLive(field)).toBe(0);
});

test('where there is no room, those that fade give way first, and then the oldest', () => {
  const settings = mergeConfig({ maxParticles: 3, lifetime: 2, fadeOutAfter: 1, emojis: ['a', 'b', 'c'] });
  const field = createParticleField(settings);
  const throwOne = (emojiIndex: number) => launchParticles(field, settings, { count: 1, emojiIndex });
  for (const emoji of [0, 1, 2]) {
    throwOne(emoji);
    stepParticles(field, settings, 0.4);
  }
  throwOne(9);
  const shown = [0, 1, 2].map((slot) => field[slot * PARTICLE_STRIDE + ParticleField.EmojiIndex]);
  expect(shown).toEqual([2, 1, 2]);
});

test('a clap is thrown as it is meant', () => {
  const clap = resolveConfig(FEED_CLAP_DEFAULTS);
  expect(mapConfigToEmojiBurstProps(clap, 60)).toMatchObject({
    particlesPerBurst: 9,
    emojiSize: 32,
    gravity: expect.closeTo(649.8) as number,
    initialVelocityY: [370, 500],
    scaleRange: [0.84, expect.closeTo(1.42)],
    fadeOutAfter: expect.closeTo(2.24) as number,
  });
  expect(mapConfigToBurstOptions(clap).intensity).toBe(0.88);
  expect(resolveConfig({ maxCount: 20 }).burstCount).toBe(20);
});
