import { idOf } from '@corvanta/shared/src/food/food-engine/pack';
import type {
  FoodNode,
  ItemSize,
  MeasureUnit,
  Portion,
  Quantity,
} from '@corvanta/shared/src/food/food-engine/types';
import { type FoodRow, toNutrients } from '../readFoodRows.ts';

/** A line of foods.table.ts. */
export interface FoodLine {
  id: string;
  name: string;
  /** Its row of foods.tsv, unless its nutrients are given by hand. */
  rowId?: string;
  per100g?: FoodRow['per100g'];
  also: string[];
  isA: string[];
  rank: number;
  serving: Quantity;
  portions: Portion[];
  /** Grams of a whole one, and of a packet, and how many are some. */
  wholes: Pick<FoodNode, 'whole' | 'pack' | 'some'>;
  /** How much of it goes with other foods: on top, or with a class of them. */
  roles: Record<string, Quantity>;
}

const SIZES: readonly string[] = ['mini', 'small', 'medium', 'large', 'extra-large'] satisfies ItemSize[];

export function readFoodLines(table: string): FoodLine[] {
  const foods: FoodLine[] = [];
  let shelf = '';
  let rank = 0;
  for (const line of table.split('\n')) {
    if (line.startsWith('# ')) {
      shelf = line.slice(2);
      rank = 100;
    } else if (line) {
      foods.push(readFoodLine(line, shelf, rank--));
    }
  }
  return foods;
}

function readFoodLine(line: string, shelf: string, rank: number): FoodLine {
  const [name = '', source = '', weights = '', also = '', classes = ''] = line
    .split('|')
    .map((column) => column.trim());
  const { roles, serving, portions, wholes } = readWeights(weights);
  return {
    id: idOf(name),
    name,
    ...(/^\d{5}$/.test(source) ? { rowId: source } : { per100g: toNutrients(source.split(' ')) }),
    also: list(also),
    isA: [shelf, ...list(classes)],
    rank,
    serving,
    portions,
    wholes,
    roles,
  };
}

/**
 * "2 slice 28, cup 140, topping 30 g, whole 900": a serving is two slices of 28 g, a cup weighs 140 g, on top of others go
 * 30 g, and half of it is cut from 900 g.
 */
function readWeights(text: string) {
  const roles: Record<string, Quantity> = {};
  let serving: Quantity | undefined;
  const portions: Portion[] = [];
  const wholes: FoodLine['wholes'] = {};
  for (const entry of list(text)) {
    const [, role, amount, measure] = /^([a-z-]+) ([\d.]+) (\S+)$/.exec(entry) ?? [];
    if (role) {
      roles[role] = { amount: Number(amount), unit: measure as MeasureUnit };
      continue;
    }
    const [, count, word = '', grams] = /^(?:([\d.]+) )?(\S+) ([\d.]+)$/.exec(entry) ?? [];
    if (word === 'whole' || word === 'pack' || word === 'some') {
      wholes[word] = Number(grams);
      continue;
    }
    const isSize = SIZES.includes(word);
    // A size belongs to the unit before it.
    const unit = isSize ? (portions.at(-1)?.unit ?? 'piece') : (word as MeasureUnit);
    serving ??= { amount: Number(count ?? 1), unit };
    portions.push({
      unit,
      grams: Number(grams),
      ...(isSize && { size: word as ItemSize }),
      ...(portions.length === 0 && { default: true }),
    });
  }
  return { roles, serving: serving ?? { amount: 100, unit: 'g' as const }, portions, wholes };
}

const list = (text: string) =>
  text
    .split(',')
    .map((entry) => entry.trim())
    .filter(Boolean);
