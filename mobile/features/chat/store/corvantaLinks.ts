import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';

/** The pages of the public site that people share, by the first part of their address. */
const KINDS = {
  p: 'program',
  recipes: 'recipe',
  post: 'post',
  w: 'workout',
  a: 'activity',
  r: 'route',
  e: 'exercise',
  g: 'goal',
  squads: 'squad',
  u: 'profile',
  'meal-plans': 'mealPlan',
  'run-plan': 'runPlan',
  'nutrition-goals': 'nutritionGoals',
  workout: 'train',
  ps: 'train',
  'my-coach': 'payment',
  words: 'wordGame',
} as const;

/** There is one of them, and nothing to name. */
const PAGES_ALONE: readonly CorvantaLinkKind[] = ['train', 'runPlan', 'nutritionGoals'];

export type CorvantaLinkKind = (typeof KINDS)[keyof typeof KINDS];

export interface CorvantaLink {
  target: { kind: CorvantaLinkKind; identifier: string };
  url: string;
}

export const CORVANTA_LINK_LABEL: Record<CorvantaLinkKind, Phrase> = {
  program: phrase('Program'),
  recipe: phrase('Recipe'),
  post: phrase('Post'),
  workout: phrase('Workout'),
  activity: phrase('Activity'),
  route: phrase('Route'),
  exercise: phrase('Exercise'),
  goal: phrase('Goal'),
  squad: phrase('Squad'),
  profile: phrase('Profile'),
  mealPlan: phrase('Meal plan'),
  runPlan: phrase('Running plan'),
  nutritionGoals: phrase('Nutrition goals'),
  train: phrase('Train'),
  payment: phrase('Payment'),
  wordGame: phrase('Word game'),
};

/** A full stop behind an address belongs to the sentence. */
const ADDRESS = /https?:\/\/[^\s<>"]+[^\s<>".,;:!?)\]}'’”]/giu;

/** The links to the product's own pages in a text, in their order. */
export const findCorvantaLinks = (text: string, origin = SITE_ORIGIN): CorvantaLink[] =>
  Array.from(text.matchAll(ADDRESS), ([url]) => readLink(url, origin)).filter((link) => link !== null);

function readLink(url: string, origin: string): CorvantaLink | null {
  if (!URL.canParse(url)) return null;
  const { host, pathname, searchParams } = new URL(url);
  if (host !== new URL(origin).host) return null;
  const segments = pathname.split('/').filter(Boolean);
  const [first = ''] = segments;
  if (/^@./.test(first)) return { target: { kind: 'profile', identifier: first }, url };
  const kind = Object.hasOwn(KINDS, first) ? KINDS[first as keyof typeof KINDS] : undefined;
  // The name of whoever shared it may stand between.
  const parameter = first === 'run-plan' ? 'plan' : first === 'my-coach' ? 'order' : null;
  const identifier = parameter ? searchParams.get(parameter) : segments.slice(1).at(-1);
  if (!kind || !(identifier || PAGES_ALONE.includes(kind))) return null;
  return { target: { kind, identifier: decode(identifier ?? '') }, url };
}

function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

export const isBareLinkMessage = (text: string, { url }: CorvantaLink) => text.trim() === url;
