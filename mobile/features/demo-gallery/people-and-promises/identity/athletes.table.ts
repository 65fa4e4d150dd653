import type { IconName } from '#/components/type/Icon';

export const ATHLETE_ACCENT = '#7C6CF5';

export const TRAIT_LABELS = {
  patience: 'Patience',
  power: 'Power',
  stamina: 'Stamina',
  company: 'Company',
  play: 'Play',
} as const;

export type TraitKey = keyof typeof TRAIT_LABELS;

export interface AthleteType {
  id: string;
  name: string;
  /** In percent. */
  match: number;
  glyph: IconName;
  line: string;
  plan: { name: string; days: string; minutes: string };
  traits: Readonly<Record<TraitKey, number>>;
}

/** The best match first. Nobody is only one of them. */
export const ATHLETES: readonly AthleteType[] = [
  {
    id: 'builder',
    name: 'The builder',
    match: 86,
    glyph: 'layers-outline',
    line: 'You like to see a number grow, and you can wait for it.',
    plan: { name: 'Strong in 30 minutes', days: '3 days', minutes: '30 min' },
    traits: { patience: 84, power: 78, stamina: 46, company: 35, play: 40 },
  },
  {
    id: 'wanderer',
    name: 'The wanderer',
    match: 71,
    glyph: 'trail-sign-outline',
    line: 'You train best when there is something to look at.',
    plan: { name: 'First 5 km', days: '3 days', minutes: '25 min' },
    traits: { patience: 66, power: 32, stamina: 80, company: 42, play: 58 },
  },
  {
    id: 'teammate',
    name: 'The teammate',
    match: 58,
    glyph: 'people-outline',
    line: 'You come because somebody waits for you.',
    plan: { name: 'Two by two', days: '2 days', minutes: '45 min' },
    traits: { patience: 40, power: 50, stamina: 55, company: 94, play: 72 },
  },
  {
    id: 'sprinter',
    name: 'The sprinter',
    match: 43,
    glyph: 'flash-outline',
    line: 'Short, hard, done. Then coffee.',
    plan: { name: 'Twelve busy minutes', days: '3 days', minutes: '12 min' },
    traits: { patience: 20, power: 74, stamina: 60, company: 30, play: 66 },
  },
];
