import type { PackedPiece } from '@corvanta/shared/src/games/pets/packed';

export const GLOVES: readonly PackedPiece[] = [
  {
    id: 'glove-boxing',
    slot: 'gloves',
    name: 'Boxing Gloves',
    desc: 'Float like a marshmallow.',
    rarity: 'epic',
    price: 700,
    colors: ['#E5484D', '#F7F5F0'],
    regions: ['Gloves', 'Cuffs'],
    art: {
      limbs: [
        {
          limbs: ['armNear', 'armFar'],
          spans: [[0.68, 1.01, 'a']],
        },
      ],
      hands: {
        near: `
...#####...
.##11122##.
#1112222223#
#1122222223#
#12222222223#
#12222222223#
#2222222223#
.#222##2333#
.##233##33#.
...######...`,
        far: `
..######..
.#111222##.
#1112222223#
#1122222223#
#1222222223#
#12222#2233#
#2222#22333#
.#2333#333#.
..########..`,
      },
    },
  },
  {
    id: 'glove-mittens',
    slot: 'gloves',
    name: 'Woolly Mittens',
    desc: 'On a string, so none gets lost.',
    rarity: 'common',
    price: 150,
    colors: ['#3C86C8', '#FFFFFF'],
    regions: ['Wool', 'Snow'],
    art: {
      hands: {
        near: `
..#####..
.#112122#.
#11222223#
#1255222##
#12552223#
#2222#223#
.#233#33#
..######.`,
        far: `
..#####..
.#11222#.
#1122222#
#1255223#
#2255223#
##222233#
.#23333#.
..#####..`,
      },
      limbs: [
        {
          limbs: ['armNear', 'armFar'],
          spans: [[0.74, 1.01, 'a']],
        },
      ],
    },
  },
];
