import type { FoodCandidate } from '../Lexicon.ts';
import { amountWith } from '../measure.ts';
import type { Ontology } from '../Ontology.ts';
import { nextPartKey } from '../session.ts';
import type { ItemSpec, Quantity, SlotDef, SlotState } from '../types.ts';
import { foodSpec } from './foodSpec.ts';
import type { Mention } from './Mention.ts';
import type { ParseContext } from './ParseContext.ts';

/** What goes with another food rather than being eaten for itself. */
const EXTRA_TAGS = [
  'condiment',
  'topping',
  'sauce',
  'spread',
  'sweetener',
  'dressing',
  'garnish',
  'creamer',
  'seasoning',
];

const DRY = ['baked-goods', 'breads', 'desserts', 'snacks'];

interface Attachment {
  cue?: 'on' | 'in' | undefined;
  /** Don't take the place of a food that was named. */
  strict?: boolean;
  /** It takes the place of all foods in its slot. */
  replaces?: boolean;
}

/** Puts a mentioned food into the slot of a dish that is made for it. False when there is none. */
export function attachToDish(
  dish: ItemSpec,
  mention: Mention,
  context: ParseContext,
  { cue, strict = false, replaces = false }: Attachment = {},
): boolean {
  const { ontology } = context;
  const food = dish.food ?? '';
  if (!mention.food) return false;
  const slots = fittingSlots(food, mention.food.candidates, ontology);
  const probe = probeOf(mention.food.candidates, ontology);
  const order = probe === undefined ? [] : ontology.fittingSlots(food, probe).map(({ id }) => id);
  const place = (slot: SlotDef) => {
    const index = order.indexOf(slot.id);
    return (cue && slot.cues?.includes(cue) ? 0 : 1000) + (index < 0 ? 999 : index);
  };
  const slot = slots
    .filter(({ id, max }) => !strict || max !== 1 || !dish.slots?.[id]?.fills?.some(isNamed))
    .toSorted((a, b) => place(a) - place(b))[0];
  if (!slot) return false;

  const { fills, ...others } = dish.slots?.[slot.id] ?? { origin: 'stated' as const };
  const state: SlotState = fills && !replaces ? { ...others, fills } : others;
  const changed = mention.neg
    ? exclude(
        state,
        mention.food.candidates.map(({ id }) => id),
      )
    : fillSlot(state, dish, mention, slot, context);
  if (!changed) return false;
  dish.slots = { ...dish.slots, [slot.id]: changed };
  return true;
}

const isNamed = ({ origin }: ItemSpec) => origin === 'stated' || origin === 'inferred';

const exclude = (state: SlotState, foods: readonly string[]): SlotState => ({
  ...state,
  excluded: [...new Set([...(state.excluded ?? []), ...foods])],
});

function fillSlot(
  state: SlotState,
  dish: ItemSpec,
  mention: Mention,
  slot: SlotDef,
  context: ParseContext,
): SlotState | undefined {
  const before = state.fills ?? [];
  const key = nextPartKey(before, `${dish.key}.${slot.id}`);
  const family = context.ontology.family(dish.food ?? '');
  const fill = foodSpec(mention, context, { key, slot, family });
  if (!fill?.food) return undefined;
  if (mention.replaced) return exclude(state, [fill.food]);
  const factor = mention.factor === undefined ? {} : { factor: mention.factor };
  const same = before.find(({ food }) => food === fill.food);
  if (same) {
    const amount = fill.qtyOrigin === 'stated' && fill.qty && { qty: fill.qty, qtyOrigin: 'stated' as const };
    const fills = before.map((one) => (one === same ? { ...one, ...amount } : one));
    return { ...state, ...factor, origin: 'stated', fills };
  }
  return { ...state, ...factor, origin: 'stated', fills: slot.max === 1 ? [fill] : [...before, fill] };
}

/** The slots for the first of the words' meanings that fits any. */
function fittingSlots(dish: string, candidates: readonly FoodCandidate[], ontology: Ontology): SlotDef[] {
  for (const { id } of candidates) {
    const slots = ontology.slots(dish).filter((slot) => canTake(slot, id, ontology));
    if (slots.length > 0) return slots;
  }
  return [];
}

/** A class fits also where one of its members does. */
export const canTake = (slot: SlotDef, food: string, ontology: Ontology) =>
  ontology.get(food) !== undefined &&
  (ontology.fits(slot, food) ||
    (ontology.get(food)?.kind === 'class' &&
      ontology.members(food).some((member) => ontology.fits(slot, member))));

function probeOf(candidates: readonly FoodCandidate[], ontology: Ontology): string | undefined {
  const first = candidates.find(({ id }) => ontology.get(id) && ontology.get(id)?.kind !== 'brand');
  return first && (ontology.classDefault(first.id) ?? first.id);
}

/** Butter goes with toast, and milk with coffee. */
export function goesWith(item: ItemSpec, mention: Mention, ontology: Ontology): boolean {
  const id = mention.food?.candidates[0]?.id;
  const pairs = ontology.inherited(item.food ?? '', 'pairsWith') ?? [];
  return (
    ontology.get(id) !== undefined &&
    pairs.some((pair) => ontology.isA(id ?? '', pair) || ontology.isA(pair, id ?? ''))
  );
}

/** Whether a food is added to another. */
export function isExtraFor(item: ItemSpec, mention: Mention, ontology: Ontology): boolean {
  const id = mention.food?.candidates[0]?.id;
  if (id === undefined || !ontology.get(id)) return false;
  if (goesWith(item, mention, ontology)) return true;
  // "Cookies with milk" are two foods, and coffee with milk is one.
  const isDry = DRY.some((kind) => ontology.isA(item.food ?? '', kind));
  if (isDry && ontology.isA(id, 'milks')) return false;
  return [...ontology.ancestors(id)].some(
    (above) =>
      EXTRA_TAGS.includes(above) || ontology.get(above)?.tags?.some((tag) => EXTRA_TAGS.includes(tag)),
  );
}

/** One that isn't wanted adds nothing, and is dealt with all the same. */
export function attachExtra(item: ItemSpec, mention: Mention, context: ParseContext): boolean {
  if (mention.neg) return true;
  const extras = item.extras ?? [];
  const extra = foodSpec(mention, context, { key: nextPartKey(extras, `${item.key}.x`) });
  if (!extra) return false;
  // "A" and a plural guess how much of an item there is. Of an addition there is the usual.
  if (extra.qtyOrigin === 'inferred') {
    const usual = amountWith(context.ontology, extra.food ?? '', item.food);
    delete extra.qty;
    delete extra.qtyOrigin;
    if (usual && mention.factor !== undefined) {
      extra.qty = { ...usual, amount: usual.amount * mention.factor };
      extra.qtyOrigin = 'inferred';
    }
  }
  const same = mention.factor === undefined ? undefined : extras.find(({ food }) => food === extra.food);
  if (same?.qty && mention.factor !== undefined) {
    extra.qty = { ...same.qty, amount: same.qty.amount * mention.factor };
  }
  item.extras = [...extras.filter((one) => one !== same), extra];
  return true;
}

/** Measures where an amount belongs to a part of a dish: spoons and slices. Weights are those of the dish. */
const PART_UNITS = ['tbsp', 'tsp', 'slice', 'cup'];

/** "Latte, 2 tbsp": the amount of the part that is measured so. False when the dish has none. */
export function amountForUnitSlot(dish: ItemSpec, mention: Mention, { ontology }: ParseContext): boolean {
  const { unit, unitCount = 1, numbers, factor = 1 } = mention;
  const food = dish.food ?? '';
  if (!unit || !PART_UNITS.includes(unit) || ontology.inherited(food, 'units')?.[unit] !== undefined)
    return false;
  const slot = ontology.slots(food).find((one) => ontology.defaultFills(one)[0]?.qty?.unit === unit);
  const usual = slot && ontology.defaultFills(slot)[0];
  if (!slot || !usual) return false;
  const amount = numbers.reduce((product, number) => product * number, unitCount * factor);
  const qty: Quantity = { amount, unit };
  const state = dish.slots?.[slot.id] ?? { origin: 'stated' };
  const fills: ItemSpec[] = state.fills?.length
    ? state.fills
    : [{ key: `${dish.key}.${slot.id}1`, food: usual.food, origin: 'default' }];
  const measured = fills.map((fill) => ({ ...fill, qty, qtyOrigin: 'stated' as const }));
  dish.slots = { ...dish.slots, [slot.id]: { ...state, fills: measured } };
  return true;
}
