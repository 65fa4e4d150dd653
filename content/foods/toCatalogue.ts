import { FoodEngine } from '@corvanta/shared/src/food/food-engine/FoodEngine';
import type { FoodNode, Quantity } from '@corvanta/shared/src/food/food-engine/types';
import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import { EVERYDAY_NAMES } from './everydayNames.table.ts';
import type { FoodLine } from './pack/foodLines.ts';
import { NUTRIENT_KEYS } from '@corvanta/shared/src/food/nutrition/nutrients';
import { per100gFields } from '@corvanta/shared/src/food/nutrition/per100gFields';
import { type FoodRow, type Measure, toMeasure } from './readFoodRows.ts';
import { toPlainNames } from './toPlainNames.ts';

/** A food of the server's search. */
export interface CatalogueFood {
  food: FoodSnapshot;
  /** How often people eat it: 0 for what hardly anybody does. */
  popularity: number;
  /** Other names that people look for. */
  also: string[];
  /** It weighs something else before it is cooked, and its name doesn't tell. */
  isCooked?: true;
}

type Names = Pick<FoodLine, 'name' | 'also' | 'rank'>;

const EVERYDAY_POPULARITY = 40;
const DISH_POPULARITY = 60;

/** Kinds that people look for by themselves: who types "rice" mostly wants the usual one. */
const KINDS = [
  'beans',
  'beefs',
  'breads',
  'cereals',
  'cheeses',
  'chickens',
  'coffees',
  'fishes',
  'juices',
  'milks',
  'nuts',
  'pastas',
  'porks',
  'potatoes',
  'rices',
  'sodas',
  'soups',
  'tortillas',
  'turkeys',
  'vegetables',
  'wines',
  'yogurts',
];

/** Dishes that would bear the name of their kind of food: with milk they are something else. */
const IN_FULL: Record<string, string> = { cereal: 'Cereal with milk' };

/** What people say of a food that the search finds already, with another amount. */
const NAMED_AMOUNTS = [
  'Half chicken',
  'Whole chicken',
  'Half baguette',
  'Bottle of wine',
  'Bottle of white wine',
  'Chocolate bar',
];

/** All foods as the server's search knows them, those eaten most first. */
export function toCatalogue(
  rows: readonly FoodRow[],
  lines: readonly FoodLine[],
  nodes: readonly FoodNode[],
): CatalogueFood[] {
  const known = lines.filter(({ name }) => !NAMED_AMOUNTS.includes(name));
  const byRow = new Map(
    known.flatMap((food) => (food.rowId ? [[food.rowId, { ...food, rank: rankOf(food) }] as const] : [])),
  );
  const everyday = new Map(
    Object.entries(EVERYDAY_NAMES).map(([id, text]) => {
      const [name = '', also = '', measure = ''] = text.split(' | ');
      const names = also.trim() ? also.split(', ') : [];
      return [id, { name, also: names, rank: EVERYDAY_POPULARITY, serving: toMeasure(measure)[0] }] as const;
    }),
  );
  const named = new Map<string, Names>([...everyday, ...byRow]);
  const plainNames = toPlainNames(
    rows,
    new Map([...named].map(([id, { name }]) => [id, name])),
    [...named.values(), ...nodes.map(({ name, aliases = [] }) => ({ name, also: aliases }))].flatMap(
      ({ name, also }) => [name, ...also],
    ),
  );
  const measured = rows.map((row): CatalogueFood => {
    const food = byRow.get(row.id);
    const name = plainNames.get(row.id) ?? row.name;
    return toCatalogueFood({
      id: row.id,
      name,
      isCooked: isSilentlyCooked(row, name),
      per100g: row.per100g,
      serving: food ? servingOf(food) : (everyday.get(row.id)?.serving ?? usualMeasure(row)),
      popularity: named.get(row.id)?.rank ?? 0,
      also: named.get(row.id)?.also ?? [],
    });
  });
  // One row can stand behind two foods, such as coffee and iced coffee.
  const other = known
    .filter((food) => !food.rowId || byRow.get(food.rowId)?.id !== food.id)
    .map((food) => {
      const row = rows.find(({ id }) => id === food.rowId);
      return toCatalogueFood({
        id: food.id,
        name: food.name,
        isCooked: row !== undefined && isSilentlyCooked(row, food.name),
        per100g: food.per100g ?? row?.per100g ?? {},
        serving: servingOf(food),
        popularity: rankOf(food),
        also: food.also,
      });
    });
  const names = new Set([...measured, ...other].map(({ food }) => food.name));
  const dishes = toDishes(nodes).filter(({ food }) => !names.has(food.name));
  const foods = [...measured, ...other, ...dishes];
  const kinds = toKinds(nodes, foods);
  return [...kinds, ...foods].sort((a, b) => b.popularity - a.popularity);
}

/** What people eat often is cooked by then. */
const rankOf = ({ isA, rank }: FoodLine) => (isA.includes('uncooked') ? EVERYDAY_POPULARITY : rank);

const SWELLS_OR_SHRINKS = /^(Cereal Grains|Legumes|Poultry|Beef|Pork|Lamb|Finfish)/;
const COOKED = /\b(cooked|boiled|broiled|braised|grilled|pan-fried|pan-broiled|roasted|heat|heated)\b/i;
const TELLS_SO =
  /cooked|canned|roast|rotisserie|fried|grilled|braised|broiled|baked|boiled|stewed|steamed|smoked|jerky|raw|dry|peanuts/i;

const isSilentlyCooked = ({ group, name }: FoodRow, plainName: string) =>
  SWELLS_OR_SHRINKS.test(group) &&
  COOKED.test(name) &&
  !/\bunheated\b/.test(name) &&
  !TELLS_SO.test(plainName);

/** "Rice" with the values of white rice. */
function toKinds(nodes: readonly FoodNode[], foods: readonly CatalogueFood[]): CatalogueFood[] {
  return nodes
    .filter(({ id }) => KINDS.includes(id))
    .flatMap(({ id, name, default: usual }) => {
      const same = nodes.find((node) => node.id === usual)?.name;
      const found = foods.find(({ food }) => food.name === same);
      return found ? { ...found, food: { ...found.food, foodItemId: `food-${id}`, name }, also: [] } : [];
    });
}

/** Dishes as the phone puts them together: nobody measured a latte. */
function toDishes(nodes: readonly FoodNode[]): CatalogueFood[] {
  const engine = new FoodEngine(nodes);
  return nodes
    .filter(({ kind, implicit }) => kind === 'dish' && !implicit)
    .map(({ id, name, aliases = [] }) => {
      const spec = { key: 'i1', food: id, origin: 'stated' } as const;
      const { grams, nutrients, qty } = engine.realizeOne(spec, engine.newSession());
      const known = NUTRIENT_KEYS.flatMap((key) => {
        const amount = nutrients[key];
        return amount === null ? [] : [[key, Math.round((amount * 1000) / grams) / 10] as const];
      });
      return toCatalogueFood({
        id,
        name: IN_FULL[id] ?? name,
        per100g: Object.fromEntries(known),
        serving: { amount: qty.amount, label: labelOf(qty), grams: Math.round(grams) },
        popularity: DISH_POPULARITY,
        also: aliases,
      });
    });
}

interface Source {
  id: string;
  name: string;
  per100g: FoodRow['per100g'];
  serving: Measure | undefined;
  popularity: number;
  also: string[];
  isCooked?: boolean;
}

function toCatalogueFood({
  id,
  name,
  per100g,
  serving,
  popularity,
  also,
  isCooked = false,
}: Source): CatalogueFood {
  const { kcal = null } = per100g;
  const grams = serving && serving.grams;
  const food: FoodSnapshot = {
    foodItemId: `food-${id}`,
    offFoodId: null,
    customFoodId: null,
    name,
    brand: null,
    imageUrl: null,
    gtin: null,
    servingSizeG: grams ?? null,
    servingLabel: serving ? `${serving.amount} ${serving.label}` : null,
    ...per100gFields((nutrient) => per100g[nutrient] ?? null),
    kcalPerServing: grams && kcal !== null ? Math.round((kcal * grams) / 100) : null,
    dietBadges: [],
    isCustom: false,
  };
  return { food, popularity, also, ...(isCooked && { isCooked }) };
}

const labelOf = ({ amount, unit }: Quantity) =>
  amount > 1 && ['piece', 'slice', 'cup'].includes(unit) ? `${unit}s` : unit;

/** "1 medium" for a banana, "2 slices" for bacon. */
function servingOf({ serving, portions }: FoodLine): Measure | undefined {
  const portion = portions.find(({ default: isDefault }) => isDefault);
  if (!portion) return undefined;
  const hasSizes = portions.some(({ unit, size }) => unit === portion.unit && size);
  const label = hasSizes && portion.unit === 'piece' ? 'medium' : portion.unit;
  return {
    amount: serving.amount,
    label: label === 'medium' ? label : labelOf(serving),
    grams: Math.round(serving.amount * portion.grams * 10) / 10,
  };
}

/** "serving 9 servings per 24 oz package" is a serving. */
const toPlainMeasure = (label: string) =>
  label
    .replace(/^each |^NLEA |\s*[(,].*| \d.*$| (from|not|varied)\b.*|^from\b.*/gi, '')
    .replace(/^.*\b(small|medium|large)\b.*$/i, (_, size: string) => size.toLowerCase())
    .replace(/^item$/, 'piece')
    .trim();

/** The better way to measure a portion comes first: a medium one, a piece, a cup, a spoon. */
const MEASURES = [/^medium|serving/i, /^(?!cup|tbsp|tsp|tablespoon|teaspoon|fl oz|oz)/i, /^cup/i, /./];

const MOST_KCAL = 600;

/** What one eats of it at once: not a pound, nor a pinch, and no cup of oil. */
function usualMeasure({ measures, per100g: { kcal } }: FoodRow): Measure | undefined {
  const most = Math.min(450, kcal ? (MOST_KCAL / kcal) * 100 : Infinity);
  const plain = measures
    .filter(({ grams, label }) => grams >= 4 && grams <= most && !/yield|refuse|cubic|^lb\b/i.test(label))
    .map((measure) => ({ ...measure, label: toPlainMeasure(measure.label) }))
    .filter(({ label }) => label !== '' && label.length <= 24);
  // Nobody eats 0.333 cups.
  const whole = plain.filter(({ amount }) => Number.isInteger(amount * 2));
  for (const wanted of MEASURES) {
    const measure = whole.find(({ label }) => wanted.test(label));
    if (measure) return measure;
  }
  return plain[0];
}
