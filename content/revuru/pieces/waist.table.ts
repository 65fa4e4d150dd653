import type { PackedPiece } from '@corvanta/shared/src/games/pets/packed';

export const WAIST: readonly PackedPiece[] = [
  {
    id: 'waist-belt',
    slot: 'waist',
    name: 'Lifting Belt',
    desc: 'For the big numbers.',
    rarity: 'common',
    price: 150,
    colors: ['#A9703F', '#FFCB12'],
    regions: ['Leather', 'Buckle'],
    art: {
      body: {
        z: 'waist',
        from: 40,
        art: `
############################################
llllllllllllllllllllllllllllllllllllllllllll
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
############################################`,
      },
      layers: [
        {
          z: 'waist',
          at: [49, 72],
          art: `
.########
#55555557#
#52222227#
#52288888#
#52222228#
#52222228#
#77888888#
.########`,
        },
      ],
      front: {
        layers: [
          {
            z: 'waist',
            at: [43, 72],
            art: `
.########
#55555557#
#52222227#
#52288888#
#52222228#
#52222228#
#77888888#
.########`,
          },
        ],
      },
    },
  },
  {
    id: 'waist-pack',
    slot: 'waist',
    name: 'Belly Bag',
    desc: 'Gels, keys, one emergency biscuit.',
    rarity: 'rare',
    price: 300,
    colors: ['#F08A3C', '#3A3440'],
    regions: ['Bag', 'Strap'],
    art: {
      body: {
        z: 'waist',
        from: 41,
        art: `
############################################
AAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAA
############################################`,
      },
      layers: [
        {
          z: 'waist',
          at: [45, 71],
          art: `
....###########
..##11111111111##
.#155555555555551#
#11222222222222523#
#12222222222222524#
#12222222222222224#
#12222222222222224#
#12222222222222244#
.#322222222222444#
..##44444444444##
....###########`,
        },
      ],
      front: {
        layers: [
          {
            z: 'waist',
            at: [39, 71],
            art: `
....###########
..##11111111111##
.#155555555555551#
#11222222222222523#
#12222222222222524#
#12222222222222224#
#12222222222222224#
#12222222222222244#
.#322222222222444#
..##44444444444##
....###########`,
          },
        ],
      },
    },
  },
];
