import type { PackedPiece } from '@corvanta/shared/src/games/pets/packed';

export const TOP: readonly PackedPiece[] = [
  {
    id: 'top-tee',
    slot: 'top',
    name: 'Plain Tee',
    desc: 'The first one out of the drawer.',
    rarity: 'common',
    price: 0,
    colors: ['#3C86C8', '#F7F5F0'],
    regions: ['Shirt', 'Collar'],
    art: {
      body: {
        z: 'top',
        from: 29,
        art: `
###############..........................###
aaaaaaaaaaaaaa##........................##aa
mmmmmmmmmmmmmmm###....................###mmm
mmmmmmmmmmmmmmmma#####............#####ammmm
mmmmmmmmmmmmmmmmmmaaa##############aaammmmmm
mmmmmmmmmmmmmmmmmmmmmmaaaaaaaaaaaammmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
############################################`,
      },
      limbs: [
        {
          limbs: ['armNear', 'armFar'],
          spans: [
            [0, 0.27, 'm'],
            [0.27, 0.34, 'M'],
          ],
        },
      ],
    },
  },
  {
    id: 'top-stripes',
    slot: 'top',
    name: 'Sailor Stripes',
    desc: 'Ahoy, hill repeats.',
    rarity: 'common',
    price: 150,
    colors: ['#F7F5F0', '#2E4A7A'],
    regions: ['Shirt', 'Stripes'],
    art: {
      body: {
        z: 'top',
        from: 29,
        art: `
###############..........................###
AAAAAAAAAAAAAA##........................##AA
mmmmmmmmmmmmmmm###....................###mmm
aaaaaaaaaaaaaaaaA#####............#####Aaaaa
aaaaaaaaaaaaaaaaaaAAA##############AAAaaaaaa
mmmmmmmmmmmmmmmmmmmmmmAAAAAAAAAAAAmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
############################################`,
      },
      limbs: [
        {
          limbs: ['armNear', 'armFar'],
          spans: [
            [0, 0.1, 'm'],
            [0.1, 0.2, 'a'],
            [0.2, 0.32, 'm'],
            [0.32, 0.42, 'a'],
            [0.42, 0.52, 'm'],
            [0.52, 0.58, 'a'],
          ],
        },
      ],
    },
  },
  {
    id: 'top-tank',
    slot: 'top',
    name: 'Race Singlet',
    desc: 'Weighs less than a wish.',
    rarity: 'common',
    price: 200,
    colors: ['#E5484D', '#FFFFFF'],
    regions: ['Singlet', 'Trim'],
    art: {
      body: {
        z: 'top',
        from: 29,
        art: `
##################....................######
aaaaaaaaaaaaaaaaa#....................#aaaaa
mmmmmmmmmmmmmmmmm##..................##mmmmm
mmmmmmmmmmmmmmmmmm#..................#mmmmmm
mmmmmmmmmmmmmmmmmm##................##mmmmmm
mmmmmmmmmmmmmmmmmmm###............###mmmmmmm
mmmmmmmmmmmmmmmmmmmma###........###ammmmmmmm
mmmmmmmmmmmmmmmmmmmmmma##########ammmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmaaaaaaaammmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmaamaammmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmaaaaammmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmaaammmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmammmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
############################################`,
      },
    },
  },
  {
    id: 'top-hoodie',
    slot: 'top',
    name: 'Hoodie',
    desc: 'Rest day, officially.',
    rarity: 'rare',
    price: 450,
    colors: ['#8A8593', '#F7F5F0'],
    regions: ['Hoodie', 'Strings'],
    art: {
      body: {
        z: 'top',
        from: 27,
        art: `
##############............................##
MMMMMMMMMMMMM#............................#M
MMMMMMMMMMMMM##..........................##M
mmmmmmmmmmmmmm##........................##mm
mmmmmmmmmmmmmmM##......................##Mmm
mmmmmmmmmmmmmmmM###..................###Mmmm
mmmmmmmmmmmmmmmmMM#####..........#####MMmmmm
mmmmmmmmmmmmmmmmmMMMMMa##########aMMMMMmmmmm
mmmmmmmmmmmmmmmmmmmMMMaMMMMMMMMMMaMMMmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmaMMMMMMMMMMammmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmammmmmmmmmmammmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmMMMMMMMMMMMMMMMMMMmmmmmmm
mmmmmmmmmmmmmmmmmmmMmmmmmmmmmmmmmmmmMmmmmmmm
mmmmmmmmmmmmmmmmmmmMmmmmmmmmmmmmmmmmMmmmmmmm
mmmmmmmmmmmmmmmmmmmMmmmmmmmmmmmmmmmmMmmmmmmm
############################################`,
      },
      limbs: [
        {
          limbs: ['armNear', 'armFar'],
          spans: [
            [0, 0.62, 'm'],
            [0.62, 0.72, 'M'],
          ],
        },
      ],
    },
  },
  {
    id: 'top-jersey',
    slot: 'top',
    name: 'Team Jersey',
    desc: 'Number 12. Always was.',
    rarity: 'rare',
    price: 400,
    colors: ['#2E7D55', '#FFD84A'],
    regions: ['Jersey', 'Number'],
    art: {
      body: {
        z: 'top',
        from: 29,
        art: `
###############..........................###
aaaaaaaaaaaaaa##........................##aa
mmmmmmmmmmmmmmm###....................###mmm
mmmmmmmmmmmmmmmma#####............#####ammmm
mmmmmmmmmmmmmmmmmmaaa##############aaammmmmm
mmmmmmmmmmmmmmmmmmmmmmaaaaaaaaaaaammmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmaaamaaaammmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmaaaamaaaaammmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmaammmmaammmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmaammmaammmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmaammaammmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmaamaaaaammmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmaamaaaaammmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
############################################`,
      },
      limbs: [
        {
          limbs: ['armNear', 'armFar'],
          spans: [
            [0, 0.28, 'm'],
            [0.28, 0.4, 'a'],
          ],
        },
      ],
    },
  },
  {
    id: 'top-tuxedo',
    slot: 'top',
    name: 'Tuxedo',
    desc: 'Dressed for a personal best.',
    rarity: 'legendary',
    price: 1600,
    colors: ['#2B2230', '#E5484D'],
    regions: ['Jacket', 'Bow'],
    art: {
      body: {
        z: 'top',
        from: 28,
        art: `
###############..........................###
mmmmmmmmmmmmmm##........................##mm
mmmmmmmmmmmmmmm###....................###mmm
mmmmmmmmmmmmmmmMM#####............#####MMmmm
mmmmmmmmmmmmmmmmMMMWW##############WWMMMmmmm
mmmmmmmmmmmmmmmmmMMMWWWWWWWWWWWWWWWWMMMmmmmm
mmmmmmmmmmmmmmmmmmM#WWWWWaaWWaaWWWWW#Mmmmmmm
mmmmmmmmmmmmmmmmmmmM#WWWWaaaaaaWWWW#Mmmmmmmm
mmmmmmmmmmmmmmmmmmmmM#WWWaaaaaaWWW#Mmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmM#WWaaWWaaWW#Mmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmMM#WWWWWWWW#MMmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmMM#WWkkWW#MMmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmM#WWWWWW#Mmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmM#WWWW#Mmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmM#WW#Mmmmmmmmmmmmmm
############################################`,
      },
      limbs: [
        {
          limbs: ['armNear', 'armFar'],
          spans: [
            [0, 0.66, 'm'],
            [0.66, 0.74, 'W'],
          ],
        },
      ],
    },
  },
];
