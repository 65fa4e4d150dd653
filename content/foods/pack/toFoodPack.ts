import { idOf } from '@corvanta/shared/src/food/food-engine/pack';
import type { FoodNode, Portion } from '@corvanta/shared/src/food/food-engine/types';
import type { FoodRow } from '../readFoodRows.ts';
import { BESIDE_NAMES } from './besideNames.table.ts';
import { CLASSES } from './classes.table.ts';
import { DISHES } from './dishes.table.ts';
import { type FoodLine, readFoodLines } from './foodLines.ts';
import { FOODS } from './foods.table.ts';
import { MAKERS, PRODUCTS } from './products.table.ts';
import { RESTAURANTS } from './restaurants.table.ts';
import { SPANISH_NAMES } from './spanishNames.table.ts';

/** Every published pack has a higher one than the last. */
export const PACK_REVISION = 10;

/** All that the phone knows of food by itself. */
export function toFoodNodes(rows: readonly FoodRow[]): FoodNode[] {
  const byId = new Map(rows.map((row) => [row.id, row]));
  const spanish = readNames(SPANISH_NAMES);
  const nodes = [
    ...Object.entries(CLASSES).map(([id, node]): FoodNode => ({ id, kind: 'class', ...node })),
    ...Object.entries(DISHES).map(([id, node]): FoodNode => ({ id, kind: 'dish', ...node })),
    ...readFoodLines(FOODS).map((line) => toNode(line, byId.get(line.rowId ?? ''))),
    ...readFoodLines(PRODUCTS).map((line) => toProduct(line)),
    ...MAKERS.map((name): FoodNode => ({ id: `brand:${idOf(name)}`, kind: 'brand', name })),
    ...Object.entries(RESTAURANTS).map(([slug, { name, also, serves }]): FoodNode => ({
      id: `brand:${slug}`,
      kind: 'brand',
      name,
      ...(also && { aliases: also }),
      serves,
      menuSlug: slug,
    })),
  ];
  return nodes.map((node) => {
    const es = spanish.get(node.id);
    const besideNames = BESIDE_NAMES[node.id];
    return { ...node, ...(es && { names: { es } }), ...(besideNames && { besideNames }) };
  });
}

const readNames = (table: string) =>
  new Map(
    table
      .split('\n')
      .filter(Boolean)
      .map((line): [string, string[]] => {
        const [id = '', names = ''] = line.split(' | ');
        return [id, names.split(', ')];
      }),
  );

function toNode(line: FoodLine, row: FoodRow | undefined): FoodNode {
  const { id, name, also, isA, rank, serving, portions, wholes, roles } = line;
  return {
    id,
    kind: 'food',
    name,
    ...(also.length > 0 && { aliases: also }),
    isA,
    rank,
    nutrition: {
      per100g: line.per100g ?? row?.per100g ?? {},
      status: row ? 'reference' : 'estimated',
    },
    portions: [...portions, ...measuredPortions(row, portions)],
    serving,
    ...wholes,
    ...(Object.keys(roles).length > 0 && { roles }),
  };
}

function toProduct(line: FoodLine): FoodNode {
  const maker = MAKERS.find((name) => line.name.startsWith(name)) ?? '';
  return {
    ...toNode(line, undefined),
    kind: 'product',
    // Behind the foods that have no maker.
    rank: 1,
    brand: idOf(maker),
  };
}

/** The cups and spoons that the laboratory weighed. */
function measuredPortions(row: FoodRow | undefined, known: readonly Portion[]): Portion[] {
  return (['cup', 'tbsp', 'tsp', 'slice'] as const).flatMap((unit): Portion[] => {
    const measure = row?.measures.find(({ label }) => label.split(/[ ,]/)[0] === unit);
    if (!measure || known.some((portion) => portion.unit === unit)) return [];
    return [{ unit, grams: Math.round((measure.grams / measure.amount) * 10) / 10 }];
  });
}
