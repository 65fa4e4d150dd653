import { getComparisonPicture } from '#/components/comparison-pictures/comparisonPictures';
import { haptics } from '#/lib/haptics/haptics';
import type { SecretMode } from '../secretModes';
import type { FiestaScript, FlyingSpriteSpec, PopSpriteSpec } from './FiestaScript';

const picture = (name: string) => getComparisonPicture(`/comparisons/${name}.webp`) ?? 0;

const fly = (name: string, y: number, delay: number, more: Partial<FlyingSpriteSpec> = {}) => ({
  source: picture(name),
  size: 88,
  from: { x: -0.2, y },
  to: { x: 1.2, y: y - 0.08 },
  duration: 2600,
  delay,
  wobble: true,
  ...more,
});

const pop = (name: string, x: number, y: number, delay: number): PopSpriteSpec => ({
  source: picture(name),
  size: 72,
  x,
  y,
  delay,
  pulse: true,
});

const haptic = (at: number, fire: () => void) => ({ at, fire });

/** What happens when somebody finds a mode. */
export const FIESTA_SCRIPTS: Readonly<Record<SecretMode, FiestaScript>> = {
  secret: {
    banners: [
      { at: 200, text: 'Access granted', color: '#7dffb2' },
      { at: 2200, text: 'Welcome, agent', color: '#ffffff', sub: 'This workout never happened.' },
      { at: 4300, text: 'A new cover', color: '#ffd166', sub: 'It waits under Appearance.' },
    ],
    strobePhases: [
      { at: 0, colors: ['#c1121f33', '#c1121f00'], stepMs: 600 },
      { at: 2200, colors: ['#0f5c3a55'], stepMs: 1000 },
    ],
    sounds: [
      { at: 0, sound: 'alarm', volume: 0.6 },
      { at: 900, sound: 'alarm', volume: 0.6 },
      { at: 2200, sound: 'fanfare' },
    ],
    hapticSteps: [haptic(0, haptics.warning), haptic(900, haptics.warning), haptic(2200, haptics.success)],
    bursts: [
      { at: 2300, place: { x: 0.5, y: 0.7 }, config: { emojis: ['🕶️', '🔑', '🗝️', '📁'], burstCount: 24 } },
      { at: 4400, place: { x: 0.5, y: 0.7 }, config: { emojis: ['🤫', '✨'], burstCount: 18 } },
    ],
    flying: [fly('cat', 0.78, 700), fly('duck', 0.9, 1500, { size: 64 })],
    popping: [],
    hasMirrorBall: false,
    totalMs: 6800,
  },
  tesmara: {
    banners: [
      { at: 300, text: 'Are you ready for it?', color: '#ffb3d1' },
      { at: 2300, text: 'Gym era', color: '#ffe066', sub: 'Every set is a chorus.' },
      { at: 4600, text: 'Two new looks', color: '#ffffff', sub: 'They wait under Appearance.' },
    ],
    strobePhases: [
      { at: 0, colors: ['#8e44ad44', '#e84393aa', '#2980b944'], stepMs: 700 },
      { at: 4600, colors: ['#e8439355'], stepMs: 1000 },
    ],
    sounds: [
      { at: 300, sound: 'launch', volume: 0.7 },
      { at: 2300, sound: 'fanfare' },
      { at: 4600, sound: 'finale', volume: 0.8 },
    ],
    hapticSteps: [haptic(300, haptics.light), haptic(2000, haptics.heavy), haptic(4600, haptics.success)],
    bursts: [
      { at: 2300, place: { x: 0.25, y: 0.75 }, config: { emojis: ['💖', '✨', '🎤'], burstCount: 20 } },
      { at: 2700, place: { x: 0.75, y: 0.75 }, config: { emojis: ['💜', '🪩', '🎶'], burstCount: 20 } },
      { at: 4700, place: { x: 0.5, y: 0.7 }, config: { emojis: ['🫶', '💪', '✨'], burstCount: 28 } },
    ],
    flying: [fly('cat', 0.82, 2600)],
    popping: [pop('cafe-latte', 0.16, 0.62, 1500), pop('croissant', 0.84, 0.62, 1800)],
    hasMirrorBall: true,
    totalMs: 7200,
  },
  schwifty: {
    banners: [
      { at: 200, text: 'A portal opens', color: '#8cff66' },
      { at: 2200, text: 'Get schwifty', color: '#66f0ff', sub: 'Gravity is only a suggestion.' },
      {
        at: 4400,
        text: 'C\u2011137',
        color: '#8cff66',
        sub: 'The way to that dimension is under Appearance.',
      },
    ],
    strobePhases: [
      { at: 0, colors: ['#39ff1422', '#39ff1466'], stepMs: 500 },
      { at: 2200, colors: ['#00c2ff44', '#39ff1455', '#b300ff44'], stepMs: 600 },
    ],
    sounds: [
      { at: 0, sound: 'launch' },
      { at: 2200, sound: 'fanfare', volume: 0.8 },
      { at: 4400, sound: 'finale', volume: 0.8 },
    ],
    hapticSteps: [haptic(0, haptics.heavy), haptic(2200, haptics.heavy), haptic(4400, haptics.success)],
    bursts: [
      { at: 400, place: { x: 0.5, y: 0.7 }, config: { emojis: ['🌀', '🟢', '✨'], burstCount: 24 } },
      { at: 2500, place: { x: 0.5, y: 0.7 }, config: { emojis: ['👽', '🛸', '🪐'], burstCount: 28 } },
    ],
    flying: [
      fly('pineapple', 0.8, 900),
      fly('cow', 0.24, 1700, { from: { x: 1.2, y: 0.24 }, to: { x: -0.2, y: 0.12 } }),
      fly('penguin', 0.9, 2900, { size: 70 }),
    ],
    popping: [pop('donut', 0.18, 0.66, 2500), pop('banana', 0.82, 0.66, 2800)],
    hasMirrorBall: false,
    totalMs: 7000,
  },
};
