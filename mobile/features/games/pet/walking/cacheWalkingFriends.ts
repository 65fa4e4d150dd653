import { decodePng, encodePng } from '@corvanta/shared/src/media/png';
import { hash } from '@corvanta/shared/src/pets/spriteFile';
import { placeAll, viewFriends, type Walker } from '#/features/goals/steps-path/pathRules';
import { getT } from '#/lib/localization/chosenLanguage';
import { openActivityFolder } from '#/platform/files/activityFolder';
import type { DeviceFolder } from '#/platform/files/folder';
import { readPicture } from './readPicture';

interface WalkingFriend extends Walker {
  /** Where the picture of their pet lies for the lock screen. */
  spriteFileUrl?: string | null;
}

interface StepsActivity {
  friends: readonly WalkingFriend[];
  /** The part of the way that is shown, in steps. */
  from: number;
  to: number;
}

/** Puts the pets of those who are shown where the lock screen can read them. Only they are handed back. */
export async function cacheWalkingFriends<State extends StepsActivity>(state: State): Promise<State> {
  const folder = await openActivityFolder('walk-together-sprites');
  if (!folder) throw new Error(getT()('Live Activities need a newer Corvanta build.'));
  const { drawn } = viewFriends(placeAll(state.friends), state.from, state.to);
  const shown = new Set(drawn.map(({ id }) => id));
  const friends = await Promise.all(
    state.friends
      .filter(({ id }) => shown.has(id))
      .map(async (friend) => {
        const { marshrevuruUrl: url } = friend;
        return url ? { ...friend, spriteFileUrl: await keepSprite(folder, url) } : friend;
      }),
  );
  return { ...state, friends };
}

/** The file of a picture, or null when there is none to be had. */
async function keepSprite(folder: DeviceFolder, url: string): Promise<string | null> {
  const name = `${hash(url)}.png`;
  const known = folder.find(name);
  if (known) return known;
  try {
    return await folder.write(name, await encodePng(await decodePng(await readPicture(url))));
  } catch {
    return null;
  }
}
