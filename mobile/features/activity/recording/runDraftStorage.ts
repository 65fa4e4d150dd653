import type { RunTrackingDraft } from '@corvanta/shared/src/activity/recording/RunTrackingDraft';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import type { PersonalStorage } from '#/lib/stores/createPersonalStore';
import { keyForUser } from '#/lib/stores/deviceItems';
import { keyValueStore } from '#/platform/storage/keyValueStore';

/**
 * The way and its times only grow, and after hours they are long. They are kept in pages, so that a position writes no
 * more than the last ones.
 */
const PAGE = 500;

const headKey = (personId: string) => keyForUser('cv-run-draft', personId);

type Line = 'way' | 'track';

interface Held {
  id: string;
  way: number;
  track: number;
}

interface Head extends Omit<RunTrackingDraft, 'segments' | 'routeTrack'> {
  /** How many places each stretch of the way has. */
  stretches: number[];
  trackCount: number;
}

export function createRunDraftStorage(): PersonalStorage<RunTrackingDraft | null> {
  /** What the device has of the lines. */
  let held: Held | null = null;

  return {
    load: async (personId) => {
      held = null;
      const head = readHead(await keyValueStore.get(headKey(personId)));
      if (!head) return null;
      const { stretches, trackCount, ...draft } = head;
      const wayCount = stretches.reduce((sum, count) => sum + count, 0);
      const [way, routeTrack] = await Promise.all([
        readLine<RunTrackingDraft['segments'][number][number]>(personId, draft.id, 'way', wayCount),
        readLine<RunTrackingDraft['routeTrack'][number]>(personId, draft.id, 'track', trackCount),
      ]);
      // What is left of a damaged way is written anew with the next change.
      const isWhole = way.length === wayCount && routeTrack.length === trackCount;
      held = { id: draft.id, way: isWhole ? wayCount : 0, track: isWhole ? trackCount : 0 };
      let start = 0;
      const segments = stretches.map((count) => way.slice(start, (start += count)));
      return { ...draft, segments, routeTrack };
    },

    save: async (draft, personId) => {
      const before = held;
      const isOther = before !== null && before.id !== draft?.id;
      if (draft) {
        const { segments, routeTrack, ...rest } = draft;
        const way = segments.flat();
        const known = isOther ? null : before;
        const head: Head = {
          ...rest,
          stretches: segments.map(({ length }) => length),
          trackCount: routeTrack.length,
        };
        await keyValueStore.setMany([
          ...pagesFrom(known?.way ?? 0, way, (page) => pageKey(personId, draft.id, 'way', page)),
          ...pagesFrom(known?.track ?? 0, routeTrack, (page) => pageKey(personId, draft.id, 'track', page)),
          [headKey(personId), JSON.stringify(head)],
        ]);
        held = { id: draft.id, way: way.length, track: routeTrack.length };
      }
      if (!draft || isOther) {
        const pages = before ? allPages(personId, before) : [];
        await keyValueStore.removeMany(draft ? pages : [headKey(personId), ...pages]);
        if (!draft) held = null;
      }
    },
  };
}

const pageKey = (personId: string, id: string, line: Line, page: number) =>
  `${headKey(personId)}.${id}.${line}.${page}`;

/** The pages that have something new since the device held so many entries. */
function pagesFrom(
  count: number,
  entries: readonly unknown[],
  toKey: (page: number) => string,
): [string, string][] {
  const pages: [string, string][] = [];
  for (let page = Math.floor(count / PAGE); page * PAGE < entries.length; page += 1) {
    pages.push([toKey(page), JSON.stringify(entries.slice(page * PAGE, (page + 1) * PAGE))]);
  }
  return pages;
}

const pageCount = (entries: number) => Math.ceil(entries / PAGE);

const allPages = (personId: string, { id, way, track }: Held) => [
  ...Array.from({ length: pageCount(way) }, (_none, page) => pageKey(personId, id, 'way', page)),
  ...Array.from({ length: pageCount(track) }, (_none, page) => pageKey(personId, id, 'track', page)),
];

async function readLine<Entry>(personId: string, id: string, line: Line, count: number): Promise<Entry[]> {
  const pages = await Promise.all(
    Array.from({ length: pageCount(count) }, (_none, page) =>
      keyValueStore.get(pageKey(personId, id, line, page)),
    ),
  );
  return pages.flatMap((text) => readPage<Entry>(text)).slice(0, count);
}

/** A page that can't be read costs only itself: the distance and the times stand elsewhere. */
function readPage<Entry>(text: string | null): Entry[] {
  try {
    const entries: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(entries) ? (entries as Entry[]) : [];
  } catch {
    return [];
  }
}

/** What this version can't have written is no recording. */
function readHead(text: string | null): Head | null {
  try {
    const head = toRecord(JSON.parse(text ?? 'null'));
    const isWhole = head.version === 1 && typeof head.id === 'string' && Array.isArray(head.stretches);
    return isWhole ? (head as unknown as Head) : null;
  } catch {
    return null;
  }
}
