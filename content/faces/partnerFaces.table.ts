import type { Look } from './faces.table.ts';

/** Who trains along in the demo of a live session. */
export const PARTNER_FACES: Readonly<Record<string, Look>> = {
  leo: {
    head: 'short3',
    face: 'smileBig',
    colours: ['edb98a', '724133', '8fa7df', 'dfe6fb'],
    beard: 'goatee1',
  },
};
