import type { CelebrationKey } from '#/components/celebrations/celebrationKeys';
import { PEOPLE } from '../../kit/people';

/** White letters read on both. */
export const WELCOME_ACCENT = '#0B7A75';
export const COMEBACK_ACCENT = '#C2410C';

export const RESTORE_CELEBRATION_KEY: CelebrationKey = 'fireworks-finale';

/** What three weeks away leave of a session: fewer sets, lighter weights, and nothing to catch up on. */
export const SESSIONS = {
  gentle: {
    label: 'Gentle',
    minutes: 18,
    sets: 6,
    share: 60,
    exercises: [
      { code: 'GOBLET.SQUAT', name: 'Goblet squat', before: '20 kg × 10', now: '12 kg × 8' },
      { code: 'DUMBBELL.ROW', name: 'Dumbbell row', before: '18 kg × 10', now: '10 kg × 8' },
      { code: 'GLUTE.BRIDGE', name: 'Glute bridge', before: '3 × 15', now: '2 × 10' },
    ],
  },
  usual: {
    label: 'Nearly as before',
    minutes: 28,
    sets: 9,
    share: 80,
    exercises: [
      { code: 'GOBLET.SQUAT', name: 'Goblet squat', before: '20 kg × 10', now: '16 kg × 8' },
      { code: 'DUMBBELL.ROW', name: 'Dumbbell row', before: '18 kg × 10', now: '14 kg × 8' },
      { code: 'GLUTE.BRIDGE', name: 'Glute bridge', before: '3 × 15', now: '3 × 12' },
    ],
  },
} as const;

/** Who was active meanwhile, and doesn't mind the break. */
export const SQUAD = [
  { key: 'omar', ...PEOPLE.omar },
  { key: 'grace', ...PEOPLE.grace },
  { key: 'kenji', ...PEOPLE.kenji },
];
