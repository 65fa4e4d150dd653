import { parseTiles, type SquadTile, writeTiles } from '@corvanta/shared/src/people/squads/squadTiles';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { keyForUser } from '#/lib/stores/deviceItems';
import { keyValueStore } from '#/platform/storage/keyValueStore';

const KEY = 'cv-squad-tiles';

/** How the person has arranged their squads. Null while they haven't. */
export const squadLayout = createPersonalStore<readonly SquadTile[] | null>(null, {
  load: async (personId) => parseTiles(await keyValueStore.get(keyForUser(KEY, personId))),
  save: (tiles, personId) => keyValueStore.set(keyForUser(KEY, personId), tiles ? writeTiles(tiles) : ''),
});
