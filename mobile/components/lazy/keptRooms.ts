import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { getUserId } from '#/lib/session/sessionState';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';

/** Parts of pages that come a moment after the rest, and aren't as high for everybody. */
export type KeptPart = 'stories' | 'squads' | 'leaderboard' | 'runPlan' | 'daySummaries';

type Heights = Readonly<Partial<Record<KeptPart, number>>>;
interface Rooms {
  /** Whose pages these are. Somebody else's are filled otherwise. */
  personId: string;
  heights: Heights;
}

/** How high each part was when it last stood there, and 0 for those that were empty. */
const rooms = createPersistedExternalStore<Rooms>({
  initialValue: { personId: '', heights: {} },
  sanitize: (stored) => {
    const { personId, heights } = toRecord(stored);
    const known = Object.entries(toRecord(heights)).filter(([, height]) => Number(height) >= 0);
    return { personId: typeof personId === 'string' ? personId : '', heights: Object.fromEntries(known) };
  },
  ...deviceJson('cv-kept-rooms'),
});

const getPersonId = () => getUserId() ?? '';

export const getKeptRoom = (part: KeptPart): number | undefined => {
  const { personId, heights } = rooms.getSnapshot();
  return personId === getPersonId() ? heights[part] : undefined;
};

export function keepRoom(part: KeptPart, measured: number) {
  const height = Math.round(measured);
  if (getKeptRoom(part) === height) return;
  const personId = getPersonId();
  rooms.update((known) => ({
    personId,
    heights: { ...(known.personId === personId && known.heights), [part]: height },
  }));
}
