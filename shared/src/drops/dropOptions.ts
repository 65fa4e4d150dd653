import type { PoopLogVisibilityEnum } from '../api/valueSets/poopLogVisibilityEnum.generated.ts';
import { type Phrase, phrase } from '../localization/phrase.ts';
import type { PoopLog } from './PoopLog.ts';

export const POOP_EMOJI = '💩';

/** The Bristol scale. */
export const BRISTOL_TYPES: readonly { type: number; label: Phrase; hint: Phrase }[] = [
  { type: 1, label: phrase('Pebbles'), hint: phrase('Separate hard lumps') },
  { type: 2, label: phrase('Lumpy'), hint: phrase('Sausage, but lumpy') },
  { type: 3, label: phrase('Cracked'), hint: phrase('Sausage with cracks') },
  { type: 4, label: phrase('The Ideal'), hint: phrase('Smooth and soft') },
  { type: 5, label: phrase('Soft Blobs'), hint: phrase('Clear-cut edges') },
  { type: 6, label: phrase('Mushy'), hint: phrase('Fluffy, ragged edges') },
  { type: 7, label: phrase('Liquid'), hint: phrase('Entirely liquid') },
];

export const RATING_LABELS: readonly Phrase[] = [
  phrase('Rough'),
  phrase('Meh'),
  phrase('Fine'),
  phrase('Great'),
  phrase('Legendary'),
];

/** The most private first. */
export const VISIBILITY_OPTIONS: readonly { value: PoopLogVisibilityEnum; label: Phrase; hint: Phrase }[] = [
  { value: 'PRIVATE', label: phrase('Private'), hint: phrase('Only you') },
  { value: 'CLOSE_FRIENDS', label: phrase('Close Friends'), hint: phrase('People you pick') },
  { value: 'FRIENDS', label: phrase('Friends'), hint: phrase('Mutual follows') },
  { value: 'PUBLIC', label: phrase('Followers'), hint: phrase('Anyone who follows you') },
];

export function bristolLabel(type: number | null | undefined): Phrase | null {
  if (type === null || type === undefined) return null;
  return BRISTOL_TYPES.find((one) => one.type === type)?.label ?? phrase('Type {type}', { type });
}

const clamp = (rating: number) => Math.min(5, Math.max(1, rating));

export const ratingLabel = (rating: number): Phrase =>
  RATING_LABELS[clamp(Math.round(rating)) - 1] ?? phrase('Fine');

/** The better the drop, the larger its pin. */
export const pinSizeForRating = (rating: number) => 26 + 3 * clamp(rating);

/** The chosen minute with the seconds of now, since two drops of one moment would be one. None lies ahead. */
export function dropMoment(chosen: Date, now: Date): Date {
  const moment = new Date(chosen);
  moment.setSeconds(now.getSeconds(), now.getMilliseconds());
  return moment > now ? now : moment;
}

/** Several pages as one list. A drop that has moved on to the next page stands once. */
export function mergeDropPages(pages: readonly (readonly PoopLog[])[]): PoopLog[] {
  const drops = new Map<string, PoopLog>();
  for (const drop of pages.flat()) {
    if (drop.poopLogId && !drops.has(drop.poopLogId)) drops.set(drop.poopLogId, drop);
  }
  return [...drops.values()];
}

export interface PoopLogDefaults {
  visibility: PoopLogVisibilityEnum;
  includeLocation: boolean;
  locationName: string;
}

const LONGEST_PLACE = 120;

export function readPoopLogDefaults(stored: unknown): PoopLogDefaults {
  const { visibility, includeLocation, locationName } = (stored ?? {}) as Record<string, unknown>;
  return {
    visibility: VISIBILITY_OPTIONS.find(({ value }) => value === visibility)?.value ?? 'FRIENDS',
    includeLocation: includeLocation === true,
    locationName: typeof locationName === 'string' ? locationName.slice(0, LONGEST_PLACE) : '',
  };
}
