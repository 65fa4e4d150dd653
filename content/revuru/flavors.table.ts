import type { PackedFlavor } from '@corvanta/shared/src/games/pets/packed';

/** What bodies are made of. Letters are explained where they are painted. */
export const FLAVORS: readonly PackedFlavor[] = [
  {
    id: 'toasted',
    name: 'Toasted',
    desc: 'Ten seconds over the campfire.',
    rarity: 'common',
    price: 150,
    colors: ['#F4E5D4', '#C98A4B'],
    regions: ['Marshrevuru', 'Crust'],
    art: {
      body: {
        z: 'flavor',
        from: 0,
        art: `
AAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAA
AAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAA
AAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAA
AAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAA
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
aaaaaaaaaai.i.aaaaaaaai.i.aaaaaaaaaaaai.iaaa
aaaaaaaa.i.i.i.iaaaa.i.i.i.iaaaaaaaaai.i.i.a
iaaaaaa.i.....i.i.i.i.....i.iaaaaaa.i.....i
.iaaaa.i.........i.i.........iaaaa.i.......i
..i.i.i.......................i.i.i
...i.i.........................i.i
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
.
..........aaa.........aaaa
........aaaaaaaa....aaaaaaaa.........aaaaaa
a......aaaaaaaaaaaaaaaaaaaaaa......aaaaaaaaa
aaa..aaaaaaaaaaaaaaaaaaaaaaaaaa..aaaaaaaaaaa
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
AAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAA
AAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAA`,
      },
    },
  },
  {
    id: 'cocoa',
    name: 'Cocoa Dip',
    desc: 'Waist-deep in chocolate.',
    rarity: 'rare',
    price: 400,
    colors: ['#F4EFE6', '#5B3322'],
    regions: ['Marshrevuru', 'Chocolate'],
    art: {
      body: {
        z: 'flavor',
        from: 33,
        art: `
..............i
............iiaii
...........iaaaaai........iiiiiiiiii
..........iaaaaaaa.......iaaaaaaaaaaii
iiiiiiiiiiaaaaaaaai.....iaaaaaaaaaaaaai....i
aaaaaaaaaaaaaaaaaaaii.iiaaaaaaaaaaaaaaai..ia
aaaaaaaaaaaaaaaaaaaaaiaaaaaaaaaaaaaaaaaaiiaa
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa
aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa`,
      },
    },
  },
  {
    id: 'berry',
    name: 'Strawberry',
    desc: 'Five a day, one at a time.',
    rarity: 'common',
    price: 200,
    colors: ['#F79AB0', '#FFF1B8'],
    regions: ['Marshrevuru', 'Seeds'],
    art: {
      body: {
        z: 'flavor',
        from: 5,
        art: `
.............a................a
.............aA...............aA
.
......a..............a
......aA.............aA...............a
......................................aA
.
.
.
...........a
...........aA
.
....a....................................a
....aA...................................aA
.
.
.
.
...........a
...........aA
.
.
.....a..................................a
.....aA.................................aA
.
.
.
............a
............aA
.
.
....a.............................a
....aA.............a..............aA....a
...................aA...................aA
.
...........................a
...........................aA
..........a
..........aA
.
..................a..............a
..................aA.............aA`,
      },
    },
  },
  {
    id: 'sprinkles',
    name: 'Birthday Cake',
    desc: 'Today counts double. In spirit.',
    rarity: 'rare',
    price: 500,
    colors: ['#FFF6F0', null],
    regions: ['Marshrevuru', '-'],
    art: {
      body: {
        z: 'flavor',
        from: 3,
        art: `
...........................s
............yyy...........s
.........................s
.......r..............................o
.......r...............................o
......r.................................o
..................e.............pp
...................e
...................e
.
.
.....r
.....r....................................e
....r......................................e
...........................................e
.
...........yyy
.
.
.
.
.......s
......s..................................o
.....s....................................o
...........................................o
.
............pp
.
.
.
.
.
.....r
.....r.......................s...........o
....r........yyy............s.............o
...........................s...............o
.
.
....................e
..........r..........e............pp
..........r..........e
.........r
.
..........................yyy`,
      },
    },
  },
  {
    id: 'galaxy',
    name: 'Galaxy',
    desc: 'Soft, sweet and infinite.',
    rarity: 'legendary',
    price: 1800,
    colors: ['#5B4B9A', '#8B6BD0'],
    regions: ['Marshrevuru', 'Nebula'],
    art: {
      body: {
        z: 'flavor',
        from: 0,
        art: `
....a.aaaaaaaaaaaaa
.....aaaaaaaaaaa.a
....a.aaaaaaaaa.a
.....a.aaaaaaa.a
....a.a.a.a.a........................s
.......a.a......W...................sWs
.....................................s
.
.......s...................W..a.a.a.a
......sWs..................a.a.a.a.a.a
.......s..................a.aaaaaaaaa.a
.........................a.aaaaaaaaa.a
........................aaaaaaaaaaaaa
.......................aaaaaaaaaaaaa.a
......................a.aaaaaaaaaaaaa
.....................a.aaaaaaaaaaaaa
......................aaaaaaaaaaaaa
.....................aaaaaaaaaaaaa
....................a.aaaaaaaaaaa
.....................a.aaaaaaa.a
.....W..............a.a.a.a.a.a..........W
.....................a.a.a.a
.
.
.
.
..........................................a
.........................................a.a
........................................a.aa
.........s.............................a.aaa
........sWs...........................a.aaaa
.........s.............................aaaaa
a.a...................................aaaaaa
aa.a.................................a.aaWaa
aaa.a.................................aaaaaa
aaaa.................................a.aaaaa
aaa.a...............................a.a.aaaa
aaaa.................................a.a.a.a
aaa
aa..W...............................s
a.a...........W....................sWs
.a..................................s
a
........................W
.
.
.
.
..............a.a.a
...........a.a.a.a.a`,
      },
    },
  },
];
