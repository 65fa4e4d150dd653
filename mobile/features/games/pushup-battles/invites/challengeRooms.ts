import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const MOST_ROOMS = 100;

const createRoomSet = (key: string) =>
  createPersonalStore<ReadonlySet<string>>(new Set(), {
    ...personalJson(key, readRooms),
    save: (rooms, personId) => personalJson(key, (value) => value).save([...rooms], personId),
  });

const readRooms = (stored: unknown): ReadonlySet<string> =>
  new Set(Array.isArray(stored) ? stored.filter((id) => typeof id === 'string').slice(-MOST_ROOMS) : []);

type RoomSet = ReturnType<typeof createRoomSet>;

/** What the person has joined or declined on this device. Nobody else who uses it learns of that. */
const joined = createRoomSet('pushupChallenge.joinedRoomIds');
const declined = createRoomSet('pushupChallenge.declinedRoomIds');

async function read(rooms: RoomSet) {
  await rooms.whenRead();
  return rooms.getSnapshot();
}

const remember = (rooms: RoomSet, roomId: string) => {
  if (rooms.getSnapshot().has(roomId)) return;
  // A failed write is made up for by the next one: it stores all of them.
  rooms.update((known) => new Set([...known, roomId].slice(-MOST_ROOMS))).catch(reportUnexpected);
};

export const getJoinedChallengeRoomIds = () => read(joined);
export const rememberJoinedChallenge = (roomId: string) => remember(joined, roomId);
export const useJoinedChallengeRooms = () => useExternalStore(joined);

export const getDeclinedChallengeRoomIds = () => read(declined);
export const rememberDeclinedChallenge = (roomId: string) => remember(declined, roomId);
export const useDeclinedChallengeRooms = () => useExternalStore(declined);
