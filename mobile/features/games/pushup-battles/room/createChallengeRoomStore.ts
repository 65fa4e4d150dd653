import {
  CHALLENGE_DURATION_SEC,
  type ChallengeGame,
} from '@corvanta/shared/src/games/pushups/challengeGames';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { createExternalStore, type ExternalStore } from '#/lib/stores/createExternalStore';
import type { ChallengeParticipantState, ChallengeRoomMeta, RoomConnection } from './ChallengeRoom';

interface RoomSnapshot {
  meta: ChallengeRoomMeta;
  rows: readonly ChallengeParticipantState[];
  connection: RoomConnection;
}

/** What the screens of a room read, whoever fills it. */
export interface ChallengeRoomStore extends Pick<ExternalStore<RoomSnapshot>, 'getSnapshot' | 'subscribe'> {
  upsert: (row: ChallengeParticipantState) => void;
  setRows: (rows: readonly ChallengeParticipantState[]) => void;
  setMeta: (meta: ChallengeRoomMeta) => void;
  setConnection: (connection: RoomConnection) => void;
  /** Forgets what belongs to the last round alone. */
  resetRound: () => void;
  /** The others' birds: they change too often for the rows. */
  setGhost: (id: string, altitude: number) => void;
  getGhosts: () => ReadonlyMap<string, number>;
  subscribeGhosts: (listener: () => void) => () => void;
}

export function createChallengeRoomStore(game: ChallengeGame): ChallengeRoomStore {
  const store = createExternalStore<RoomSnapshot>({
    initialValue: { meta: emptyMeta(game), rows: [], connection: 'connecting' },
  });
  const ghosts = new Map<string, number>();
  const ghostListeners = createListeners();
  return {
    getSnapshot: store.getSnapshot,
    subscribe: store.subscribe,
    upsert: (row) =>
      void store.update((room) => {
        const isKnown = room.rows.some(({ id }) => id === row.id);
        const rows = isKnown
          ? room.rows.map((other) => (other.id === row.id ? row : other))
          : [...room.rows, row];
        return { ...room, rows };
      }),
    setRows: (rows) => void store.update((room) => ({ ...room, rows })),
    setMeta: (meta) => void store.update((room) => ({ ...room, meta })),
    setConnection: (connection) => void store.update((room) => ({ ...room, connection })),
    resetRound() {
      ghosts.clear();
      ghostListeners.tell();
    },
    setGhost(id, altitude) {
      ghosts.set(id, altitude);
      ghostListeners.tell();
    },
    getGhosts: () => ghosts,
    subscribeGhosts: ghostListeners.add,
  };
}

const emptyMeta = (game: ChallengeGame): ChallengeRoomMeta => ({
  state: 'lobby',
  creatorId: null,
  startAtMs: null,
  endAtMs: null,
  durationSec: CHALLENGE_DURATION_SEC,
  game,
  seed: null,
  playerIds: [],
  starterId: null,
});
