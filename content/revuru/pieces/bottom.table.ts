import type { PackedPiece } from '@corvanta/shared/src/games/pets/packed';

export const BOTTOM: readonly PackedPiece[] = [
  {
    id: 'low-shorts',
    slot: 'bottom',
    name: 'Running Shorts',
    desc: 'Pockets for exactly one key.',
    rarity: 'common',
    price: 0,
    colors: ['#2B2230', '#F7F5F0'],
    regions: ['Shorts', 'Stripe'],
    art: {
      body: {
        z: 'bottom',
        from: 42,
        art: `
############################################
MMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMM
aaamammmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
aaamammmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
aaamammmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
aaamammmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
aaamammmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
aaamammmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm`,
      },
      limbs: [
        {
          limbs: ['legNear', 'legFar'],
          spans: [
            [0, 0.5, 'm'],
            [0.5, 0.6, 'a'],
          ],
        },
      ],
    },
  },
  {
    id: 'low-joggers',
    slot: 'bottom',
    name: 'Joggers',
    desc: 'From the sofa to the start line.',
    rarity: 'common',
    price: 200,
    colors: ['#8A8593', '#F7F5F0'],
    regions: ['Joggers', 'Cord'],
    art: {
      body: {
        z: 'bottom',
        from: 42,
        art: `
############################################
MMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMM
MMMMMMMMMMMMMMMMMMMMMMMMMMaMMaMMMMMMMMMMMMMM
mmmmmmmmmmmmmmmmmmmmmmmmmmammammmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmammmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm`,
      },
      limbs: [
        {
          limbs: ['legNear', 'legFar'],
          spans: [
            [0, 0.88, 'm'],
            [0.88, 1.01, 'M'],
          ],
        },
      ],
    },
  },
  {
    id: 'low-jeans',
    slot: 'bottom',
    name: 'Jeans',
    desc: 'Not for squats. Fine, for squats.',
    rarity: 'rare',
    price: 300,
    colors: ['#3C6EA8', '#E8A912'],
    regions: ['Denim', 'Stitches'],
    art: {
      body: {
        z: 'bottom',
        from: 42,
        art: `
############################################
MMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMM
MMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMM
mmmmmmmmmmmmmmmmmmammmmmmmmMmmmmmmmmmammmmmm
mmmmmmmmmmmmmmmmmmammmmmmmmMmmmmmmmmmammmmmm
mmmmmmmmmmmmmmmmmmammmmmmmmMmmmmmmmmmammmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmMmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmMmmmmmmmmmmmmmmmm`,
      },
      limbs: [
        {
          limbs: ['legNear', 'legFar'],
          spans: [
            [0, 0.84, 'm'],
            [0.84, 1.01, 'l'],
          ],
        },
      ],
    },
  },
  {
    id: 'low-skirt',
    slot: 'bottom',
    name: 'Tennis Skirt',
    desc: 'Forty, love.',
    rarity: 'rare',
    price: 350,
    colors: ['#F7F5F0', '#E5484D'],
    regions: ['Skirt', 'Waist'],
    art: {
      layers: [
        {
          z: 'bottom',
          at: [22, 74],
          art: `
...###############################################
...#555555555555555555555555555555555555555555555#
...#666666666666666666666666666666666666666666666#
..#11222222322222223222222322222232222223222222234#
..#12222222322222223222222322222232222223222222234#
..#12222222322222223222222322222232222223222222224#
..#12222223222222223222222322222232222222322222223#
.#1122222232222222232222223222222322222223222222234#
.#1233333232222222232222223222222232222333332222334#
.#3334444433333333333333333333333333333343444333344#
##3344#####444444434444444344444443444444#####4444##
..####.....##############################.....####`,
        },
      ],
    },
  },
];
