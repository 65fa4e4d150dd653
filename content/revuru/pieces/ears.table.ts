import type { PackedPiece } from '@corvanta/shared/src/games/pets/packed';

export const EARS: readonly PackedPiece[] = [
  {
    id: 'ears-hoops',
    slot: 'ears',
    name: 'Gold Hoops',
    desc: 'Jingle, jingle, jog.',
    rarity: 'common',
    price: 150,
    colors: ['#FFCB12', null],
    regions: ['Metal', '-'],
    art: {
      layers: [
        {
          z: 'ears',
          at: [32, 54],
          art: `
..112
.12.22
22...22
2.....2
22...22
.22.23
..233`,
        },
      ],
    },
  },
  {
    id: 'ears-buds',
    slot: 'ears',
    name: 'Earbuds',
    desc: 'Your playlist knows the way.',
    rarity: 'common',
    price: 250,
    colors: ['#F7F5F0', null],
    regions: ['Buds', '-'],
    art: {
      layers: [
        {
          z: 'ears',
          at: [33, 52],
          art: `
.###
#113#
#123#
#134#
.#3#
.#3#
.#3#
.#3#
.#3#
..#`,
        },
      ],
    },
  },
  {
    id: 'ears-elf',
    slot: 'ears',
    name: 'Elf Ears',
    desc: 'Hear the ice cream van first.',
    rarity: 'epic',
    price: 700,
    colors: ['#F4E5D4', null],
    regions: ['Ears', '-'],
    art: {
      layers: [
        {
          z: 'ears',
          at: [20, 46],
          art: `
###
.#1####
..#2111###
..#1222211####
...#2232322111###
....#22333322223#
....#12223232224#
.....#2222323324#
......#222233234#
......##22222324#
........#2222224#
.........#444444#
..........#######`,
        },
      ],
    },
  },
];
