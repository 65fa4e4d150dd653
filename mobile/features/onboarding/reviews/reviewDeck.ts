import { REVIEW_DECK_OBJECT_KEY } from '@corvanta/shared/src/onboarding/whats-new/objectKeys';
import {
  parseReviewDeck,
  type ReviewDeckEntry,
} from '@corvanta/shared/src/onboarding/whats-new/parseReviewDeck';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { fetchRemoteMarkdown } from '#/lib/content/fetchRemoteMarkdown';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const KEY = 'review-deck-v1';

const deck = createExternalStore<readonly ReviewDeckEntry[]>({
  initialValue: [],
  equals: (one, other) =>
    one.length === other.length && one.every(({ body }, index) => body === other[index]?.body),
});

/** What people wrote about the app in stores. Empty until it has been fetched. */
export const useReviewDeck = () => useExternalStore(deck);

let preload: Promise<void> | null = null;

/** Fetches the reviews once. While there are none, the next call tries again. */
export function preloadReviewDeck(): Promise<void> {
  preload ??= load().finally(() => {
    if (deck.getSnapshot().length === 0) preload = null;
  });
  return preload;
}

async function load() {
  const stored = await keyValueStore.get(KEY).catch(() => null);
  const known = stored && parseReviewDeck(stored).value;
  if (known && deck.getSnapshot().length === 0) deck.set(known);
  const fetched = await fetchRemoteMarkdown(REVIEW_DECK_OBJECT_KEY);
  if (fetched.kind !== 'ok') return;
  const { value } = parseReviewDeck(fetched.text);
  if (!value) return;
  deck.set(value);
  await keyValueStore.set(KEY, fetched.text).catch(reportUnexpected);
}
