import type { RevuruFace } from '@corvanta/shared/src/games/pets/face';
import type { Dyed } from '@corvanta/shared/src/games/pets/look';
import type { Dyes } from '@corvanta/shared/src/games/pets/packed';

interface Dressed {
  userName: string;
  body: Dyed;
  face: Partial<RevuruFace>;
  /** Pieces by their ids, in these colours. */
  wears: Readonly<Record<string, Dyes>>;
}

const OWN: Dyes = [null, null];

export const DRESSED: readonly Dressed[] = [
  {
    userName: 'mia.torres',
    body: { id: 'classic', colors: ['#E3BC96', null] },
    face: { lashes: 'flick', cheeks: 'blush', mouth: 'grin' },
    wears: {
      'hair-waves': ['#5B3A29', null],
      'band-flowers': OWN,
      'top-tank': ['#8B5CF6', '#FFFFFF'],
      'low-shorts': OWN,
      'shoe-high': ['#8B5CF6', '#FFFFFF'],
      'pet-pup': OWN,
    },
  },
  {
    userName: 'noahweber',
    body: { id: 'toasted', colors: OWN },
    face: { eyes: 'relaxed', mouth: 'smirk' },
    wears: {
      'hat-beanie': ['#2E7D55', '#F7F5F0'],
      'face-beard': ['#A9703F', null],
      'top-hoodie': OWN,
      'low-joggers': ['#2B2230', null],
      'shoe-classic': OWN,
    },
  },
  {
    userName: 'lena_park',
    body: { id: 'classic', colors: ['#F4E5D4', null] },
    face: { eyes: 'shining', brows: 'straight', mouth: 'cheer' },
    wears: {
      'hair-bob': OWN,
      'eyes-round': OWN,
      'top-jersey': ['#E5484D', '#FFFFFF'],
      'low-jeans': OWN,
      'shoe-rocket': OWN,
      'aura-speed': OWN,
    },
  },
];
