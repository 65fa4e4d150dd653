import { BURST_COUNT } from '@corvanta/shared/src/games/dice/crewBurst';
import { CREW_SIZE } from '@corvanta/shared/src/games/dice/crewStage';
import { readShippedFile } from '#/platform/files/readShippedFile';
import burst from './files/burst.glb';
import die from './files/die.glb';
import figure from './files/figure.glb';
import phone from './files/phone.glb';
import rings from './files/rings.glb';
import tray from './files/tray.glb';

/** Where each model stands in the list of files. The crew comes first. */
export const ARENA = {
  dice: CREW_SIZE,
  rings: CREW_SIZE + 2,
  tray: CREW_SIZE + 3,
  phone: CREW_SIZE + 4,
  burst: CREW_SIZE + 5,
};

export const RING_NAMES = ['ring-0', 'ring-1'] as const;
export const BURST_NAMES = Array.from({ length: BURST_COUNT }, (_, index) => `c${index}`);

export async function readCrewFiles(): Promise<Uint8Array<ArrayBuffer>[]> {
  const read = await Promise.all([figure, die, rings, tray, phone, burst].map(readShippedFile));
  const [person, cube, ...others] = read;
  if (!person || !cube) throw new Error('The crew is incomplete.');
  return [...Array.from({ length: CREW_SIZE }, () => person), cube, cube, ...others];
}
