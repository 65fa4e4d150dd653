import { createDraws } from '../utils/createDraws.ts';

/** Numbers that look drawn and come again from the same seed. */
export function createChance(seed: number) {
  const draw = createDraws(seed);
  const below = (limit: number) => Math.floor(draw() * limit);

  return {
    draw,
    below,
    happens: (probability: number) => draw() < probability,
    pick<Item>(items: readonly Item[]): Item {
      const item = items[below(items.length)];
      if (item === undefined) throw new Error('There is nothing to pick from');
      return item;
    },
    /** One of the names, each as often as its weight says. */
    pickWeighted<Name extends string>(weights: Readonly<Record<Name, number>>): Name {
      const entries = Object.entries(weights) as [Name, number][];
      let rest = draw() * entries.reduce((sum, [, weight]) => sum + weight, 0);
      for (const [name, weight] of entries) {
        rest -= weight;
        if (rest < 0) return name;
      }
      throw new Error('There is nothing to pick from');
    },
  };
}

export type Chance = ReturnType<typeof createChance>;
