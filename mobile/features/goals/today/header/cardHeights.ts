import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';

/** The cards of today in their order. */
export const CARDS = [
  'coach',
  'next',
  'runWeek',
  'program',
  'night',
  'food',
  'steps',
  'vitals',
  'gyms',
] as const;
export type CardName = (typeof CARDS)[number];

type Heights = Readonly<Partial<Record<CardName, number>>>;

const UNSEEN: Heights = { coach: 0, next: 74, runWeek: 0, program: 0, steps: 0, vitals: 0, gyms: 0 };

/** How high each card was when it last stood there, and 0 for those that didn't. */
export const cardHeights = createPersistedExternalStore<Heights>({
  initialValue: UNSEEN,
  sanitize: (stored) =>
    Object.fromEntries(Object.entries(toRecord(stored)).filter(([, height]) => Number(height) >= 0)),
  ...deviceJson('cv-today-card-heights'),
});

export const rememberCoachHeight = (height: number) => rememberHeight('coach', height);
export const rememberGymsHeight = (height: number) => rememberHeight('gyms', height);

export function rememberHeight(card: CardName, measured: number) {
  const height = Math.round(measured);
  if (cardHeights.getSnapshot()[card] !== height)
    cardHeights.update((known) => ({ ...known, [card]: height }));
}
