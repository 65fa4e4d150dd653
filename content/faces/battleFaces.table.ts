import type { Look } from './faces.table.ts';

/** Whom people do push-ups against when nobody else is there. */
export const BATTLE_FACES: Readonly<Record<string, Look>> = {
  noor: { head: 'hijab', face: 'driven', colours: ['d08b5b', '5b4bc4', '9ddadb', 'd5eff0'] },
  tomas: {
    head: 'short4',
    face: 'smileBig',
    colours: ['ae5d29', '2c1b18', 'ffcf77', 'fff0c9'],
    beard: 'moustache3',
  },
  ingrid: { head: 'bun', face: 'smile', colours: ['ffdbb4', 'd6b370', 'e279c7', 'fbdcf3'] },
  kofi: { head: 'twists', face: 'calm', colours: ['694d3d', '2c1b18', '78e185', 'd9f5dc'] },
  mei: { head: 'mediumBangs2', face: 'cute', colours: ['ffdbb4', '2c1b18', 'e78276', 'ffdfd0'] },
};
