import type { PackedPiece } from '@corvanta/shared/src/games/pets/packed';

export const SOCKS: readonly PackedPiece[] = [
  {
    id: 'sock-crew',
    slot: 'socks',
    name: 'Crew Socks',
    desc: 'Pulled up, obviously.',
    rarity: 'common',
    price: 0,
    colors: ['#F7F5F0', '#E5484D'],
    regions: ['Socks', 'Stripes'],
    art: {
      limbs: [
        {
          limbs: ['legNear', 'legFar'],
          spans: [
            [0.5, 0.58, 'm'],
            [0.58, 0.66, 'a'],
            [0.66, 0.74, 'm'],
            [0.74, 0.82, 'a'],
            [0.82, 1.01, 'm'],
          ],
        },
      ],
    },
  },
  {
    id: 'sock-knee',
    slot: 'socks',
    name: 'Compression Socks',
    desc: 'Science, but colourful.',
    rarity: 'rare',
    price: 250,
    colors: ['#4FB477', '#2E7D55'],
    regions: ['Socks', 'Cuffs'],
    art: {
      limbs: [
        {
          limbs: ['legNear', 'legFar'],
          spans: [
            [0.3, 0.42, 'a'],
            [0.42, 1.01, 'm'],
          ],
        },
      ],
    },
  },
];
