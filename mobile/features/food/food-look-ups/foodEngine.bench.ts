import { FoodEngine } from '@corvanta/shared/src/food/food-engine/FoodEngine';
import { decodePack } from '@corvanta/shared/src/food/food-engine/pack';
import { readDescription } from '@corvanta/shared/src/food/food-engine/readDescription';
import type { BenchJob } from '../../../../scripts/benchJob.ts';
import { FOOD_PACK } from './foodPack';

const MEAL = [
  'three egg omelet with cheese and ham',
  '2 slices of whole wheat toast with butter',
  'large oat milk latte',
  'chicken burrito with brown rice, no beans',
  'burger without onions and large fries',
  'chicken caesar salad with bacon',
  'spaghetti bolognese',
  'greek yogurt with granola and blueberries',
  'salmon 150g, rice and broccoli',
  'a glass of red whin',
];

function timeToStart(): number {
  const started = performance.now();
  new FoodEngine(decodePack(FOOD_PACK)).interpret('an egg');
  return performance.now() - started;
}

/** The last line is typed letter by letter below nine others, and the slowest letter counts. */
function slowestKeyPress(): number {
  const engine = new FoodEngine(decodePack(FOOD_PACK));
  const [last = '', ...others] = MEAL.toReversed();
  const resolved = new Map();
  const lines = others.map((text, index) => ({ id: `line${index}`, text }));
  const times = Array.from(last, (_, typed) => {
    const started = performance.now();
    readDescription([...lines, { id: 'last', text: last.slice(0, typed + 1) }], {}, resolved, engine);
    return performance.now() - started;
  });
  // The first reading is that of opening the meal.
  return Math.max(...times.slice(1));
}

export const jobs: BenchJob[] = [
  { name: 'food engine ready, in ms', atMost: 150, run: () => Promise.resolve(timeToStart()) },
  {
    name: 'slowest key press in a described meal of ten lines, in ms',
    atMost: 16,
    run: () => Promise.resolve(slowestKeyPress()),
  },
];
