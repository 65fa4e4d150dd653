import type { Scene } from '@corvanta/shared/src/games/pets/scenes';

export const SCENES: readonly Scene[] = [
  {
    id: 'track',
    name: 'Track',
    map: {
      a: '#BFE3F5',
      b: '#A9D8F0',
      c: '#8FA3B8',
      d: '#6F8299',
      q: '#E5848A',
      w: '#F2E6C8',
      e: '#7CA8D8',
      r: '#F0C05A',
      t: '#9BC7A0',
      g: '#7CC08A',
      h: '#69B07A',
      l: '#D97A5B',
      m: '#C96A4D',
    },
    bands: [
      [22, 'a'],
      [16, 'b'],
      [18, 'c'],
      [4, 'g'],
      [4, 'h'],
      [32, 'l'],
      [16, 'm'],
    ],
    props: [
      {
        at: [0, 36],
        art: `
dddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddd
dddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddddd
cccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccc
cccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccc
qqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccww
qqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccww
cccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccc
cccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccc
cccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccc
cccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccc
cccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccc
cccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccc
ttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqq
ttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqq
cccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccc
cccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccc
ccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccc
ccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccccrrccccqqcccceeccccttccccwwccc
cccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccc
cccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccc
cccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccccc`,
      },
      {
        at: [0, 70],
        art: `
WWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWW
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
WWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWW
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
WWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWW`,
      },
    ],
  },
  {
    id: 'gym',
    name: 'Gym',
    map: {
      a: '#E7DDF0',
      b: '#D8CBE6',
      f: '#9C8DB3',
      m: '#CFE4EC',
      n: '#E4F2F6',
      k: '#4A4354',
      r: '#E5848A',
      y: '#F0C05A',
      e: '#7CC08A',
      s: '#7CA8D8',
      g: '#8D8799',
      h: '#7C7688',
      z: '#827C8E',
    },
    bands: [
      [46, 'a'],
      [20, 'b'],
      [2, 'f'],
      [28, 'g'],
      [16, 'h'],
    ],
    props: [
      {
        at: [8, 16],
        art: `
fffffffffffffffffffffffffffffffffffffffffffffffffffffffff
fffffffffffffffffffffffffffffffffffffffffffffffffffffffff
ffmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmff
ffmmmmmmmmnnnmmnnnmmnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmff
fffffffffffffffffffffffffffffffffffffffffffffffffffffffff
fffffffffffffffffffffffffffffffffffffffffffffffffffffffff`,
      },
      {
        at: [146, 30],
        art: `
..kkk.................................kkk
..kkk.................................kkk
..kkk.................................kkk
..kkk.................................kkk
..kkk.................................kkk
..kkk..k....k..k....k..k....k..k....k.kkk
..kkk..krrrrk..kyyyyk..keeeek..kssssk.kkk
..kkk..krrrrk..kyyyyk..keeeek..kssssk.kkk
..kkk..krrrrk..kyyyyk..keeeek..kssssk.kkk
..kkk..krrrrk..kyyyyk..keeeek..kssssk.kkk
kkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkk
kkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkk
kkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkk
..kkk.................................kkk
..kkk.................................kkk
..kkk.................................kkk
..kkk.................................kkk
..kkk.................................kkk
..kkk.................................kkk
..kkk..k....k..k....k..k....k..k....k.kkk
..kkk..krrrrk..kyyyyk..keeeek..kssssk.kkk
..kkk..krrrrk..kyyyyk..keeeek..kssssk.kkk
..kkk..krrrrk..kyyyyk..keeeek..kssssk.kkk
..kkk..krrrrk..kyyyyk..keeeek..kssssk.kkk
kkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkk
kkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkk
kkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkk
..kkk.................................kkk
..kkk.................................kkk
..kkk.................................kkk
..kkk.................................kkk
..kkk.................................kkk
..kkk.................................kkk
..kkk.................................kkk
..kkk.................................kkk
..kkk.................................kkk
..kkk.................................kkk`,
      },
      {
        at: [0, 68],
        art: `
..................z.......................z.......................z.......................z.......................z.......................z.......................z.......................z
.................z.......................z.......................z.......................z........................z.......................z.......................z.......................z
................z.......................z.......................z........................z.......................z.......................z........................z.......................z
...............z.......................z........................z.......................z........................z.......................z........................z.......................z
..............z.......................z........................z........................z.......................z........................z........................z.......................z
............zz.......................z........................z........................z........................z........................z.......................z........................z
...........z........................z........................z........................z........................z........................z........................z........................z
..........z........................z.........................z........................z........................z........................z........................z........................z
.........z........................z.........................z........................z.........................z........................z........................z.........................z
........z.........................z........................z.........................z........................z.........................z........................z.........................z
.......z.........................z........................z.........................z.........................z........................z.........................z.........................z
......z.........................z.........................z........................z.........................z.........................z.........................z.........................z
.....z.........................z.........................z.........................z.........................z.........................z.........................z.........................z
....z.........................z.........................z.........................z.........................z.........................z..........................z.........................z
..zz.........................z.........................z..........................z.........................z.........................z..........................z.........................z
.z..........................z.........................z..........................z.........................z..........................z.........................z..........................z
z..........................z..........................z.........................z..........................z..........................z.........................z..........................z
..........................z..........................z..........................z..........................z.........................z..........................z..........................z
.........................z..........................z..........................z..........................z..........................z..........................z..........................z
........................z..........................z...........................z..........................z..........................z..........................z..........................z
.......................z...........................z..........................z..........................z...........................z..........................z..........................z
......................z...........................z..........................z...........................z..........................z...........................z..........................z
.....................z...........................z...........................z..........................z...........................z...........................z..........................z
....................z...........................z...........................z...........................z...........................z...........................z..........................z
...................z...........................z...........................z............................z...........................z...........................z...........................z
...................z...........................z...........................z...........................z...........................z...........................z............................z
..................z...........................z...........................z............................z...........................z...........................z............................z
.................z...........................z............................z...........................z............................z...........................z............................z
................z...........................z............................z............................z...........................z............................z............................z
...............z............................z...........................z............................z............................z............................z............................z
..............z............................z............................z............................z............................z............................z............................z
.............z............................z............................z............................z.............................z............................z............................z
............z............................z.............................z............................z............................z.............................z............................z
...........z.............................z............................z.............................z............................z.............................z............................z
..........z.............................z............................z.............................z.............................z.............................z............................z
.........z.............................z.............................z.............................z.............................z............................z.............................z
........z.............................z.............................z.............................z.............................z.............................z.............................z
.......z.............................z..............................z.............................z.............................z.............................z.............................z
......z..............................z.............................z.............................z..............................z.............................z.............................z
.....z..............................z.............................z..............................z.............................z..............................z..............................z
....z..............................z..............................z..............................z.............................z..............................z..............................z
...z..............................z..............................z..............................z..............................z..............................z..............................z
...z..............................z..............................z..............................z..............................z..............................z..............................z
..z..............................z..............................z..............................z..............................z...............................z..............................z`,
      },
    ],
  },
  {
    id: 'park',
    name: 'Park',
    map: {
      a: '#C4E9F7',
      b: '#D9F1F5',
      h: '#A8D9A0',
      i: '#95CD90',
      g: '#84C27F',
      q: '#E6D3A8',
      r: '#D6C08F',
      n: '#9A7250',
      t: '#6DB37A',
      u: '#579C68',
      v: '#8CCB92',
      y: '#F7D25C',
      p: '#F2A0B5',
      o: '#E88A4A',
    },
    bands: [
      [34, 'a'],
      [30, 'b'],
      [20, 'g'],
      [12, 'q'],
      [2, 'r'],
      [14, 'g'],
    ],
    props: [
      {
        at: [47, 10],
        art: `
.............W
........WWWWWWWWWWW
......WWWWWWWWWWWWWWW
.....WWWWWWWWWWWWWWWWW
..WWWWWWWWWWWWWWWWWWWWWWWW
.WWWWWWWWWWWWWWWWWWWWWWWWWWW
WWWWWWWWWWWWWWWWWWWWWWWWWWWWW
.WWWWWWWWWWWWWWWWWWWWWWWWWWW
..WWWWWWWWWWWW.WWWWWWWWWWW.............................................W
.......W............W.............................................WWWWWWWWWWW
................................................................WWWWWWWWWWWWWWW
...............................................................WWWWWWWWWWWWWWWWW
............................................................WWWWWWWWWWWWWWWWWWWWWWWW
...........................................................WWWWWWWWWWWWWWWWWWWWWWWWWWW
..........................................................WWWWWWWWWWWWWWWWWWWWWWWWWWWWW
...........................................................WWWWWWWWWWWWWWWWWWWWWWWWWWW
............................................................WWWWWWWWWWWW.WWWWWWWWWWW
.................................................................W............W`,
      },
      {
        at: [0, 44],
        art: `
................................................................................................................................................................h
.............................................................................................................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
.....................................................................................................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
...............................................................................................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
..............................h...........................................................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
...........hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh....................................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
....hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh.........................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh........................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh.................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh...........................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh......................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh.................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh.............hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh........hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh.....hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh..hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh.....iiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh..................iiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiihhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
....hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh...........................................i.hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
...........hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh.......................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
..............................h.............................................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
...............................................................................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
..................................................................................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
......................................................................................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
..........................................................................................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
...............................................................................................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
.....................................................................................................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
.............................................................................................................................................hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
................................................................................................................................................................h`,
      },
      {
        at: [8, 17],
        art: `
..................................................................................................................................................................t
.............................................................................................................................................................ttttttttttt
...........................................................................................................................................................ttttttttttttttt
.........................................................................................................................................................ttttttttttttttttttt
........................................................................................................................................................ttttttttttttttttttttt
.......................................................................................................................................................ttttttttttttttttttttttt
................t.....................................................................................................................................ttttvvvvvvttttttttttttttt
............ttttttttt.................................................................................................................................tttvvvvvvvvvttttttttttttt
..........ttttttttttttt..............................................................................................................................tttvvvvvvvvvvtttttttttttttt
........ttttttttttttttttt............................................................................................................................tttvvvvvvvvvvvttttttttttttt
.......ttttttttttttttttttt..........................................................................................................................ttttvvvvvvvvvvtttttttttttttuu
......ttttvvvvttttttttttttt.........................................................................................................................tttttvvvvvvvvvttttttttttttuuu
......ttvvvvvvvvttttttttttt.........................................................................................................................ttttttvvvvvvtttttttttttttuuuu
.....tttvvvvvvvvtttttttttttt........................................................................................................................ttttttttttttttttttttttttuuuuu
.....ttvvvvvvvvvtttttttttttt........................................................................................................................tttttttttttttttttttttttuuuuuu
....ttttvvvvvvvvtttttttttttuu......................................................................................................................tttttttttttttttttttttttuuuuuuuu
....tttttvvvvvvtttttttttttuuu.....................................................................................................................tttttttttttttttttttttttuuuuuuuuuu
....tttttttvvttttttttttttuuuu....................................................................................................................tttttttttttttttttttttttuuuuuuuuuuuu
....ttttttttttttttttttttuuuuu...................................................................................................................tttttttttttttttttttttttuuuuuuuuuuuuuu
...ttttttttttttttttttttuuuuuuu..................................................................................................................ttttttttttttttttttttttuuuuuuuuuuuuuuu
..ttttttttttttttttttttuuuuuuuuu.....................................................................................................t..........ttttttttttttttttttttttuuuuuuuuuuuuuuuuu
.ttttttttttttttttttttuuuuuuuuuuu................................................................................................ttttttttt......tttttttttttttttttttttuuuuuuuuuuuuuuuuuu
.tttttttttttttttttttuuuuuuuuuuuu...............................................................................................ttttttttttt.....ttttttttttttttttttttuuuuuuuuuuuuuuuuuuu
tttttttttttttttttttuuuuuuuuuuuuuu.............................................................................................ttttttttttttt....tttttttttttttttttttuuuuuuuuuuuuuuuuuuuu
ttttttttttttttttttuuuuuuuuuuuuuuu............................................................................................ttvvvvvtttttttt...ttttttttttttttttttuuuuuuuuuuuuuuuuuuuuu
tttttttttttttttttuuuuuuuuuuuuuuuu...........................................................................................ttvvvvvvttttttttt..tttttttttttttttttuuuuuuuuuuuuuuuuuuuuuu
ttttttttttttttttuuuuuuuuuuuuuuuuu...........................................................................................ttvvvvvvttttttttu...tttttttttttttttuuuuuuuuuuuuuuuuuuuuuu
tttttttttttttttuuuuuuuuuuuuuuuuuu...........................................................................................tttvvvvvtttttttuu...ttttttttttttttuuuuuuuuuuuuuuuuuuuuuuu
ttttttttttttttuuuuuuuuuuuuuuuuuuu...........................................................................................ttttttttttttttuuu....ttttttttttttuuuuuuuuuuuuuuuuuuuuuuu
.ttttttttttttuuuuuuuuuuuuuuuuuuu...........................................................................................ttttttttttttttuuuuu....tttttttttttuuuuuuuuuuuuuuuuuuuuuu
.tttttttttttuuuuuuuuuuuuuuuuuuuu..........................................................................................ttttttttttttttuuuuuuu.....ttttttttttt..nun..uuuuuuuuuuu
..ttttttttttuuuuuuuuuuuuuuuuuuu...........................................................................................tttttttttttttuuuuuuuu.......ttttttt....nnn....uuuuuuu
....tttttttttt.nun.uuuuuuuuuu............................................................................................tttttttttttttuuuuuuuuuu.................nnn
......ttttt....nnn....uuuuu..............................................................................................ttttttttttttuuuuuuuuuuu.................nnn
...............nnn.......................................................................................................tttttttttttuuuuuuuuuuuu.................nnn
...............nnn.......................................................................................................ttttttttttuuuuuuuuuuuuu.................nnn
...............nnn........................................................................................................ttttttttuuuuuuuuuuuuu..................nnn
...............nnn........................................................................................................tttttttuuuuuuuuuuuuuu..................nnn
...............nnn..........................................................................................................tttttttnunuuuuuuu....................nnn
...............nnn.................................................................................................................nnn...........................nnn
...............nnn.................................................................................................................nnn...........................nnn
...............nnn.................................................................................................................nnn...........................nnn
...............nnn.................................................................................................................nnn...........................nnn
...............nnn.................................................................................................................nnn...........................nnn
...............nnn.................................................................................................................nnn...........................nnn
...............nnn.................................................................................................................nnn...........................nnn
...............nnn.................................................................................................................nnn...........................nnn
...............nnn.................................................................................................................nnn
...............nnn.................................................................................................................nnn
...................................................................................................................................nnn
...................................................................................................................................nnn
...................................................................................................................................nnn
...................................................................................................................................nnn
...................................................................................................................................nnn
...................................................................................................................................nnn`,
      },
      {
        at: [11, 99],
        art: `
.y...................................................................................................................................................................p
yoy.................................................................................................................................................................pop
.y.....................................................W.............................................................................................................p
......................................................WoW
.......................................................W.................................................................................y
.......................p................................................................................................................yoy
......................pop................................................................................................................y
.......................p.....................................................................................p...................................................................W
............................................................................................................pop.................................................................WoW
.............................................................................................................p...................................................................W`,
      },
    ],
  },
  {
    id: 'beach',
    name: 'Beach',
    map: {
      a: '#F7C59A',
      b: '#F9D5A8',
      c: '#FBE3BC',
      y: '#FFF0B0',
      s: '#6FB7C9',
      w: '#9FD3DC',
      d: '#F0DDB0',
      e: '#E3CB98',
      n: '#A87850',
      t: '#5FA37A',
    },
    bands: [
      [18, 'a'],
      [16, 'b'],
      [16, 'c'],
      [21, 's'],
      [25, 'd'],
      [16, 'e'],
    ],
    props: [
      {
        at: [33, 30],
        art: `
...................y
.............yyyyyyyyyyyyy
...........yyyyyyyyyyyyyyyyy
.........yyyyyyyyyyyyyyyyyyyyy
.......yyyyyyyyyyyyyyyyyyyyyyyyy
......yyyyyyyyyyyyyyyyyyyyyyyyyyy
.....yyyyyyyyyyyyyyyyyyyyyyyyyyyyy
....yyyyyyyyyyyyyyyyyyyyyyyyyyyyyyy
...yyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyy
...yyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyy
..yyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyy
..yyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyy
.yyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyy
.yyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyy
yyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyy
yyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyy
yyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyy
yyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyy
yyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyy
yyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyyy
.
.
.........yyyyyyyyyyyyyyyyyyyyyyyy
.
.
.......yyyyyyyyyyyyyyyyyyyyyyyyy
.
.
.........yyyyyyyyyyyyyyyyyy
.
.
...........yyyyyyyyyyyyyyyy
.
.
.............yyyyyyyyyyyyyy`,
      },
      {
        at: [0, 53],
        art: `
wwwww...........................................................wwwww
.....................................................................................................wwwwww
..........................................................................................................................................wwwwwww
...............................................................................................................................................................................wwwwwwww
................wwwww...........................................................wwwww
.....................................................wwwwww..........................................................wwwwww
..........................................................................................................................................................wwwwwww
...............................................................................................................................................................................................wwwwwwww
................................wwwww
.....................................................................wwwwww..........................................................wwwwww
..........................................................................................................wwwwwww.........................................................wwwwwww
...........wwwwwwww
................................................wwwww
.....................................................................................wwwwww
..........................................................................................................................wwwwwww
...........................wwwwwwww............................................................................................................................wwwwwwww
.
WWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWW..............WWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWW..............WWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWW..............WWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWW
WWWWWWWWWWWWWWWWWWWWWWWWWWWWW............................WWWWWWWWWWWWWWWWWWWWWWWWWWWW.............................WWWWWWWWWWWWWWWWWWWWWWWWWWWW............................WWWWWWWWWWWWWWWWWWWWWWWWWWWW
........WWWWWWWWWWWWWW..........................................WWWWWWWWWWWWWW...........................................WWWWWWWWWWWWWW..........................................WWWWWWWWWWWWWW`,
      },
      {
        at: [150, 26],
        art: `
......................t
.....................tt
.....................tt
....................tt
......ttttttttt.....ttt
.........ttttttt....ttt.....tttttttt
.............tttt...ttt...ttttttttttttt
..............tttt.tttt..ttttt
..........t...ttttttttttttttt
........tttttttttttttttttttt
......ttttttttttttttttttttt
.....ttttttttttttttttttttttttttt
...ttttt....ttttttttttttttttttttt
.tttt.......ttttttttttttttttttttttt
tt.........ttttttttttttttttttttttttt
..........tttttttttttttt.........tttt
.........ttttt.....nnnn...........tttt
.........ttt........nnnn............tttt
........ttt.........nnnn..............ttt
.......ttt..........nnnn................tt
.......tt............nnnn................tt
......tt.............nnnn
.....tt..............nnnn
....tt................nnnn
....t.................nnnn
......................nnnnn
.......................nnnn
.......................nnnn
.......................nnnnn
........................nnnn
........................nnnnn
........................nnnnn
.........................nnnn
.........................nnnnn
.........................nnnnn
..........................nnnn
..........................nnnnn
..........................nnnnn
...........................nnnn
...........................nnnn
...........................nnnnn
...........................nnnnn
...........................nnnnn
...........................nnnnn
............................nnnn
............................nnnnn
............................nnnnn
............................nnnnn
............................nnnnn
............................nnnnn
.............................nnnnn
.............................nnnnn
.............................nnnnn
.............................nnnnn
.............................nnnnn
.............................nnnnnn
..............................nnnnn
..............................nnnnn
..............................nnnnn
..............................nnnnn
...............................nnn`,
      },
    ],
  },
  {
    id: 'peaks',
    name: 'Peaks by night',
    map: {
      a: '#3B3F6B',
      b: '#4A4F80',
      c: '#5E6396',
      v: '#A9AED6',
      y: '#F7E3A0',
      m: '#6C72A3',
      n: '#7E84B3',
      t: '#3E5A68',
      g: '#E9EEF7',
      h: '#D3DBEA',
    },
    bands: [
      [26, 'a'],
      [22, 'b'],
      [26, 'c'],
      [22, 'g'],
      [16, 'h'],
    ],
    props: [
      {
        at: [0, 0],
        art: `
W..........................................................................................................................................v
.......................................................................................................................................................................................W
............................v
............v
........................................................v
........................................v
....................................................................................v
....................................................................v
................................................................................................................v
............................................................................................................................................................W
............................................................................................................................................W...............yy
...........................................................................................................................................................yy...........................v
..........................................................................................................................................................yyy...........v
.............v...........................................................................................................................................yyy
........................................................................................................................................................yyyy........................................v
.........................................v..............................................................................................................yyyy
.....................................................................................v..................................................................yyyy
.....................................................................v..................................................................................yyyy
.................................................................................................................W.....................................yyyyyy
.................................................................................................W......................................................yyyyy
.............................................................................................................................................v..........yyyyyy
.............................................................................................................................v..........................yyyyyyy
........................................................................................................................................................yyyyyyyy.........v
..............v..........................................................................................................................................yyyyyyyyy.....y
..........................................................................................................................................................yyyyyyyyyyyyy..............................v
..........................................v................................................................................................................yyyyyyyyyyy
..........................v.................................................................................................................................yyyyyyyyy
......................................................................W.........................................................................................y
......................................................W
..................................................................................................v
..............................................................................................................................................v
..............................................................................................................................v
..........................................................................................................................................................................v
..........................................................................................................................................................v
......................................................................................................................................................................................................v
......................................................................................................................................................................................v
...........................W
...........W...........................................................v
.......................................................v
...................................................................................................v
...................................................................................v
...............................................................................................................................v
...............................................................................................................v
...........................................................................................................................................................v`,
      },
      {
        at: [0, 25],
        art: `
.....................................................................................................................................................WWW
....................................................................................................................................................WWWWW
...................................................................................................................................................WWWWWWW
..................................................................................................................................................WWWWWWWWW
.................................................................................................................................................WWWWWWWWWWW
................................................................................................................................................WWWWWWWWWWWWW
.......................................WWW....................................................................................................mWWWWWWWWWWWWWWWm
......................................WWWWW..................................................................................................WWWWWWWWWWWWWWWWWWW
.....................................WWWWWWW................................................................................................mWWWmWWWmWWWmWWWmWWWm
....................................WWWWWWWWW..............................................................................................WmmWWmmWWmmWWmmWWmmWWmm
...................................WWWWWWWWWWW............................................................................................mWmmmWmmmWmmmWmmmWmmmWmmm
.................................mWWWWWWWWWWWWWm.........................................................................................mmmmmmmmmmmmmmmmmmmmmmmmmmm
................................mWWWWWWWWWWWWWWWm......................................................................................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
...............................WWWWWWWWWWWWWWWWWWW....................................................................................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
..............................WWmWWWmWWWmWWWmWWWmWW..................................................................................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
.............................mWWmmWWmmWWmmWWmmWWmmWW................................................................................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
...........................mmmmWmmmWmmmWmmmWmmmWmmmWm..........................................WWW.................................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
..........................mmmmmmmmmmmmmmmmmmmmmmmmmmmmm.......................................WWWWW...............................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
.........................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm....................................nWWWWWWWn...........................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
........................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm..................................nWWWWWWWWWn.........................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
.......................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm................................nWWWWWWWWWWWn.......................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
......................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm.............................nnWWWWWWWWWWWWWnn....................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
....................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm..........................nnWWWWWWWWWWWWWWWnn..................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
...................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm........................nWWWWWWWWWWWWWWWWWWWn................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
..................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm.....................nnWWnWWWnWWWnWWWnWWWnWWnn............mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
.................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm...................nnnWWnnWWnnWWnnWWnnWWnnWWnn..........mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
................mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm.................nnnnnWnnnWnnnWnnnWnnnWnnnWnnn........mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
..............mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm..............nnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnn.....mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
.............mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm...........nnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnn...mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
............mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm.........nnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnn.mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
...........mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm......nnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
..........mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm....nnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
.........mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm.nnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
.......mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
......mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
.....mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
....mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
...mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
.mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm
mmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm`,
      },
      {
        at: [2, 55],
        art: `
......t.................t.....................................t.......................................................t.................t...............................................t
......t.................t.....................................t.......................................................t.................t...............................................t
.....ttt...............ttt...................................ttt.....................................................ttt...............ttt.............................................ttt
.....ttt...............ttt...................................ttt.....................................................ttt...............ttt.............................................ttt
....ttttt.............ttttt.................................ttttt...................................................ttttt.............ttttt...........................................ttttt
....ttttt.............ttttt.................................ttttt...................................................ttttt.............ttttt...........................................ttttt
....ttttt.............ttttt.................................ttttt...................................................ttttt.............ttttt...........................................ttttt
...ttttttt...........ttttttt...............................ttttttt.................................................ttttttt...........ttttttt.........................................ttttttt
...ttttttt...........ttttttt...............................ttttttt.................................................ttttttt...........ttttttt.........................................ttttttt
..ttttttttt.........ttttttttt.............................ttttttttt...............................................ttttttttt.........ttttttttt.......................................ttttttttt
..ttttttttt.........ttttttttt.............................ttttttttt...............................................ttttttttt.........ttttttttt.......................................ttttttttt
...tttttt............tttttt................................tttttt..................................................tttttt............tttttt..........................................tttttt
...ttttttt...........ttttttt...............................ttttttt.................................................ttttttt...........ttttttt.........................................ttttttt
..tttttttt..........tttttttt..............................tttttttt................................................tttttttt..........tttttttt........................................tttttttt
..ttttttttt.........ttttttttt.............................ttttttttt...............................................ttttttttt.........ttttttttt.......................................ttttttttt
.tttttttttt........tttttttttt............................tttttttttt..............................................tttttttttt........tttttttttt......................................tttttttttt
.ttttttttttt.......ttttttttttt...........................ttttttttttt.............................................ttttttttttt.......ttttttttttt.....................................ttttttttttt
...ttttttt...........ttttttt...............................ttttttt.................................................ttttttt...........ttttttt.........................................ttttttt
..ttttttttt.........ttttttttt.............................ttttttttt...............................................ttttttttt.........ttttttttt.......................................ttttttttt
..ttttttttt.........ttttttttt.............................ttttttttt...............................................ttttttttt.........ttttttttt.......................................ttttttttt
.ttttttttttt.......ttttttttttt...........................ttttttttttt.............................................ttttttttttt.......ttttttttttt.....................................ttttttttttt
.ttttttttttt.......ttttttttttt...........................ttttttttttt.............................................ttttttttttt.......ttttttttttt.....................................ttttttttttt
ttttttttttttt.....ttttttttttttt.........................ttttttttttttt...........................................ttttttttttttt.....ttttttttttttt...................................ttttttttttttt`,
      },
    ],
  },
];
