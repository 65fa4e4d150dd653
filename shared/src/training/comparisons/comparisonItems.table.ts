/** A hidden mode of the settings, which adds objects of its own. */
export type ComparisonThemeFlag = 'secret' | 'tesmara' | 'schwifty';

export interface ComparisonItem {
  /** In the plural. */
  name: string;
  /** What a single one is called. */
  one: string;
  /** A path on the content host. */
  img: string;
  /** Kilograms. */
  weight: number;
  themeFlag?: ComparisonThemeFlag;
}

/** Usual weights of grown animals and everyday things, rounded so that people believe them. */
const WORKOUT_COMPARISON_ITEMS: readonly ComparisonItem[] = [
  { name: 'Donuts', one: 'Donut', img: '/comparisons/donut.webp', weight: 0.06 },
  { name: 'Croissants', one: 'Croissant', img: '/comparisons/croissant.webp', weight: 0.07 },
  { name: 'Footballs', one: 'Football', img: '/comparisons/football.webp', weight: 0.43 },
  { name: 'Disco Balls', one: 'Disco Ball', img: '/comparisons/discoball.webp', weight: 3 },
  { name: 'House Cats', one: 'House Cat', img: '/comparisons/cat.webp', weight: 4.5 },
  { name: 'Watermelons', one: 'Watermelon', img: '/comparisons/watermelon.webp', weight: 9 },
  { name: 'Bicycles', one: 'Bicycle', img: '/comparisons/bicycle.webp', weight: 12 },
  { name: 'Kangaroos', one: 'Kangaroo', img: '/comparisons/kangaroo.webp', weight: 60 },
  { name: 'Pandas', one: 'Panda', img: '/comparisons/panda.webp', weight: 100 },
  { name: 'Lions', one: 'Lion', img: '/comparisons/lion.webp', weight: 190 },
  { name: 'Horses', one: 'Horse', img: '/comparisons/horse.webp', weight: 500 },
  { name: 'Cows', one: 'Cow', img: '/comparisons/cow.webp', weight: 700 },
  { name: 'Cars', one: 'Car', img: '/comparisons/car.webp', weight: 1500 },
  { name: 'Elephants', one: 'Elephant', img: '/comparisons/elephant.webp', weight: 6000 },
];

const MOBILE_EXTRA_COMPARISON_ITEMS: readonly ComparisonItem[] = [
  {
    name: 'Café Lattes',
    one: 'Café Latte',
    img: '/comparisons/cafe-latte.webp?v=2',
    weight: 0.45,
    themeFlag: 'tesmara',
  },
  { name: 'Shiba Inus', one: 'Shiba Inu', img: '/comparisons/shiba.webp', weight: 10 },
  { name: 'Bananas', one: 'Banana', img: '/comparisons/banana.webp', weight: 0.15 },
  {
    name: 'Chess Pawns',
    one: 'Chess Pawn',
    img: '/comparisons/pawn.webp',
    weight: 0.015,
    themeFlag: 'secret',
  },
  {
    name: 'Pineapples',
    one: 'Pineapple',
    img: '/comparisons/pineapple.webp',
    weight: 0.9,
    themeFlag: 'schwifty',
  },
  {
    name: 'Holy Crosses',
    one: 'Holy Cross',
    img: '/comparisons/cross.webp',
    weight: 1.2,
    themeFlag: 'secret',
  },
];

export const MOBILE_COMPARISON_ITEMS: readonly ComparisonItem[] = [
  ...WORKOUT_COMPARISON_ITEMS,
  ...MOBILE_EXTRA_COMPARISON_ITEMS,
];

export interface PaceItem {
  name: string;
  img: string;
  speedKmh: number;
}

/** By speed: the slowest first. */
export const PACE_COMPARISON_ITEMS: readonly PaceItem[] = [
  { name: 'Snail', img: '/comparisons/snail.webp', speedKmh: 0.05 },
  { name: 'Sloth', img: '/comparisons/sloth.webp', speedKmh: 0.3 },
  { name: 'Turtle', img: '/comparisons/turtle.webp', speedKmh: 1 },
  { name: 'Penguin', img: '/comparisons/penguin.webp', speedKmh: 3 },
  { name: 'Duck', img: '/comparisons/duck.webp', speedKmh: 5 },
  { name: 'Mouse', img: '/comparisons/mouse.webp', speedKmh: 8 },
  { name: 'Hedgehog', img: '/comparisons/hedgehog.webp', speedKmh: 10 },
  { name: 'Chicken', img: '/comparisons/chicken.webp', speedKmh: 14 },
  { name: 'Pig', img: '/comparisons/pig.webp', speedKmh: 17 },
  { name: 'Squirrel', img: '/comparisons/chipmunk.webp', speedKmh: 20 },
  { name: 'Elephant', img: '/comparisons/elephant.webp', speedKmh: 25 },
  { name: 'Dolphin', img: '/comparisons/dolphin.webp', speedKmh: 35 },
  { name: 'Cat', img: '/comparisons/cat.webp', speedKmh: 48 },
  { name: 'Kangaroo', img: '/comparisons/kangaroo.webp', speedKmh: 56 },
  { name: 'Horse', img: '/comparisons/horse.webp', speedKmh: 70 },
];
