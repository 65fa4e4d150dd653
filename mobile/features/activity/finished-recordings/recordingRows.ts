import type { Recording } from '@corvanta/shared/src/activity/Recording';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import type { PersonalStorage } from '#/lib/stores/createPersonalStore';
import { keyForUser } from '#/lib/stores/deviceItems';
import { keyValueStore } from '#/platform/storage/keyValueStore';

/**
 * Keeps each recording in a place of its own. A change writes one of them, and what can't be read costs only itself: its
 * text stays where it is.
 */
export function createRecordingRows<Item extends Recording>(key: string): PersonalStorage<readonly Item[]> {
  /** What the device has. */
  let held: readonly Item[] = [];
  const placesOf = (personId: string) => `${keyForUser(key, personId)}:`;

  return {
    load: async (personId) => {
      const places = (await keyValueStore.keys()).filter((place) => place.startsWith(placesOf(personId)));
      const texts = await Promise.all(places.map((place) => keyValueStore.get(place)));
      held = texts
        .flatMap((text) => readItem<Item>(text) ?? [])
        .toSorted((a, b) => b.startedAt.localeCompare(a.startedAt));
      return held;
    },

    save: async (items, personId) => {
      const changed = items.filter((item) => !held.includes(item));
      const ids = new Set(items.map(({ id }) => id));
      const gone = held.filter(({ id }) => !ids.has(id));
      if (changed.length > 0) {
        await keyValueStore.setMany(
          changed.map((item) => [placesOf(personId) + item.id, JSON.stringify(item)]),
        );
      }
      if (gone.length > 0) await keyValueStore.removeMany(gone.map(({ id }) => placesOf(personId) + id));
      held = items;
    },
  };
}

function readItem<Item extends Recording>(text: string | null): Item | null {
  try {
    const item = toRecord(JSON.parse(text ?? 'null'));
    return typeof item.id === 'string' && typeof item.startedAt === 'string'
      ? (item as unknown as Item)
      : null;
  } catch {
    return null;
  }
}
