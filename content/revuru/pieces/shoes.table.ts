import type { PackedPiece } from '@corvanta/shared/src/games/pets/packed';

export const SHOES: readonly PackedPiece[] = [
  {
    id: 'shoe-high',
    slot: 'shoes',
    name: 'High Tops',
    desc: 'Ankles love them.',
    rarity: 'common',
    price: 200,
    colors: ['#E5484D', '#F7F5F0'],
    regions: ['Canvas', 'Laces'],
    art: {
      shoe: {
        art: `
.########......
.#1122255#.....
.#12222255#....
.#1222225522###
.#1WW22225221W#
.#1WW2222222WW#
.#233333333WWW#
.#WWWWWWWWWWWW#
.#uuuuuuuuuuuu#
..############.`,
      },
    },
  },
  {
    id: 'shoe-boots',
    slot: 'shoes',
    name: 'Rain Boots',
    desc: 'Every puddle counts as a step.',
    rarity: 'rare',
    price: 300,
    colors: ['#FFD84A', '#3A3440'],
    regions: ['Boots', 'Soles'],
    art: {
      shoe: {
        art: `
.#########....
.#5555555#....
.#1122223#....
.#1122223#....
.#1122223###..
.#112222222##.
.#1222222222#.
.#22333333333#
.#55555555555#
..############`,
      },
    },
  },
  {
    id: 'shoe-rocket',
    slot: 'shoes',
    name: 'Rocket Racers',
    desc: 'Carbon, foam and a little fire.',
    rarity: 'epic',
    price: 1000,
    colors: ['#8B5CF6', '#FFD84A'],
    regions: ['Shoe', 'Flame'],
    art: {
      shoe: {
        art: `
.#......###...
#1##...#112#..
#122####1221##
#1255222255122#
#55522555222223#
##555522233333##
55WWWWWWWWWWWWW#
.#8uuuuuuuuuuu#
..############.`,
      },
    },
  },
];
