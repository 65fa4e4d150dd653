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

/** Pages that the coach's answers lead to, by their whole address. */
const PAGES: Partial<Record<string, Phrase>> = {
  appearance: phrase('Appearance'),
  breathe: phrase('Breathe'),
  dice: phrase('Workout dice'),
  dududaru: phrase('Exercises'),
  'find-friends': phrase('Find friends'),
  'find-program': phrase('Find a program'),
  fuel: phrase('Diary'),
  'heart-rate': phrase('Heart rate'),
  'import-workouts': phrase('Import workouts'),
  injuries: phrase('Injuries'),
  'interval-timer': phrase('Interval Timer'),
  'log-food': phrase('Add food'),
  'muscle-recovery': phrase('Recovery'),
  'new-workout': phrase('New workout'),
  'notification-settings': phrase('Notifications'),
  'privacy-zones': phrase('Privacy zones'),
  'profile/edit': phrase('Edit profile'),
  programs: phrase('Programs'),
  'push-ups': phrase('Push-ups'),
  record: phrase('Record'),
  'record/dance': phrase('Dance'),
  revuru: phrase('Your Revuru'),
  routes: phrase('Routes'),
  settings: phrase('Settings'),
  tools: phrase('Tools'),
  'training-goals': phrase('Fitness goals'),
  'training-stats': phrase('Statistics'),
  weight: phrase('Body weight'),
};

/** There is one of them, and nothing to name. */
const PAGES_ALONE: readonly CorvantaLinkKind[] = ['train', 'runPlan', 'nutritionGoals'];

export type CorvantaLinkKind = (typeof KINDS)[keyof typeof KINDS] | 'page';

export interface CorvantaLink {
  target: { kind: CorvantaLinkKind; identifier: string };
  url: string;
}

const LABELS: Record<CorvantaLinkKind, Phrase> = {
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
  page: phrase('Open'),
};

/** What a linked page is called. */
export const nameLink = ({ target: { kind, identifier } }: CorvantaLink): Phrase =>
  (kind === 'page' && PAGES[identifier]) || LABELS[kind];

const TABS = ['dududaru', 'fuel', 'programs'];

/** The main tabs lie below the chat. */
export const isTab = ({ target: { kind, identifier } }: CorvantaLink) =>
  kind === 'train' || (kind === 'page' && TABS.includes(identifier));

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
  const page = segments.join('/');
  if (Object.hasOwn(PAGES, page)) return { target: { kind: 'page', identifier: page }, url };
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
