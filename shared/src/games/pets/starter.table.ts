import type { PackedCatalogue } from './packed.ts';

/** What every pet has from the start, and the app without asking anybody. */
export const STARTER_CATALOGUE: PackedCatalogue = {
  version: '3b82ed9c3fd7',
  engine: 'cb8a4d7320ed',
  skinTones: [
    '#F4EFE6',
    '#F4E5D4',
    '#EFD4B8',
    '#E3BC96',
    '#D09D71',
    '#BB8259',
    '#A26946',
    '#8B553A',
    '#774732',
    '#663B2A',
  ],
  flavors: [
    {
      id: 'classic',
      name: 'Classic',
      desc: 'The original. Dye it any colour you like.',
      rarity: 'common',
      price: 0,
      colors: ['#F4EFE6', null],
      regions: ['Marshrevuru', '-'],
    },
  ],
  items: [
    {
      id: 'band-terry',
      slot: 'headband',
      name: 'Terry Headband',
      desc: 'The original. Ziv approved.',
      rarity: 'common',
      price: 0,
      colors: ['#FFCB12', null],
      regions: ['Band', '-'],
      art: {
        layers: [
          {
            z: 'headband',
            at: [26, 37],
            art: `
..##....................................##
.#11####################################33#
.#1111112211221122112211221122112211221133#
#111112222222222222222222222222222222222333#
#111112222221122222211222222112222221122333#
#111112222222222222222222222222222222222333#
#111112222112222221122222211222222112222443#
####222233223322332233223322332233223322####
....####################################`,
          },
        ],
      },
    },
    {
      id: 'shoe-classic',
      slot: 'shoes',
      name: 'Toy Kicks',
      desc: 'The house shoe. Bouncy, round, reliable.',
      rarity: 'common',
      price: 0,
      colors: ['#26212C', '#F7F5F0'],
      regions: ['Upper', 'Trim'],
      art: {
        shoe: {
          art: `
.#......###
#5##...#112#
#122####5#51##
#12222555255#2#
#1222562222223#
#2366333333333#
#WWWWWWWWWWWWW#
.#uuuuuuuuuuu#
..###########`,
        },
      },
    },
    {
      id: 'glove-wrist',
      slot: 'gloves',
      name: 'Wristbands',
      desc: 'Ziv wears them. Now you can too.',
      rarity: 'common',
      price: 0,
      colors: ['#FFCB12', null],
      regions: ['Band', '-'],
      art: {
        limbs: [
          {
            limbs: ['armNear', 'armFar'],
            cells: {
              run: {
                armNear:
                  '.............................................................bc.....bbcd....dcdd....ddd.....d.............',
                armFar:
                  '..................................................................dd..dcdd.cccd..bbd...c..................',
              },
              stand: {
                armNear:
                  '...........................................................c.....bbbd....cccdd...ddd.....d.............',
                armFar:
                  '................................................................d...dcddcbccd.bbd...c..................',
              },
            },
          },
        ],
      },
    },
  ],
};
