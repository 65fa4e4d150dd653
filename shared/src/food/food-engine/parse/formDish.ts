import type { Ontology } from '../Ontology.ts';
import type { ItemSpec } from '../types.ts';
import { attachToDish, canTake } from './attach.ts';
import { foodSpec } from './foodSpec.ts';
import { amountOf, type Mention } from './Mention.ts';
import type { ParseContext, ParseEntry } from './ParseContext.ts';

/** A mention that names a dish with parts, such as "burrito". */
export function namesDish({ food }: Mention, ontology: Ontology): boolean {
  const id = food?.candidates.find((candidate) => ontology.get(candidate.id))?.id;
  return id !== undefined && ontology.isComposite(ontology.classDefault(id) ?? id);
}

/**
 * "Chicken burrito", "turkey and cheese sandwich", "three egg omelet": foods right before a dish are its parts. Their
 * number counts the dish, unless it counts what the dish is made of.
 */
export function formNamedDish(
  mention: Mention,
  entries: readonly ParseEntry[],
  context: ParseContext,
): ItemSpec | undefined {
  const { ontology } = context;
  const last = entries.at(-1);
  if (context.lexicon.language.namesFirst) return undefined;
  // "Chicken, 2 burritos" are two things, "chicken burrito x2" is one twice.
  const isCountedBefore = mention.numbers.length > 0 && mention.start < mention.foodStart;
  if (mention.conn || !last || !canBePart(last) || mention.det || isCountedBefore) return undefined;

  const parts = [last];
  let isList = false;
  for (let at = entries.length - 2; at >= 0; at--) {
    const [entry, after] = [entries[at], entries[at + 1]];
    const conn = after?.mention.conn;
    isList ||= conn === 'and';
    // "Chicken, rice and bean burrito", "peanut butter banana smoothie"; a comma alone parts two items.
    const isLinked = conn === undefined || conn === 'and' || (conn === 'comma' && isList);
    const isPlain = !after?.mention.det && after?.mention.numbers.length === 0;
    if (!entry || !isLinked || !isPlain || !canBePart(entry)) break;
    parts.unshift(entry);
  }
  // "Coffee and a cheese sandwich" leaves the coffee alone.
  while (parts.length > 0) {
    const first = parts[0]?.mention;
    const dish = first && foodSpec(takeOver(mention, first), context, { key: context.nextKey() });
    if (!dish?.food) return undefined;
    const counts = ontology.slot(dish.food, ontology.inherited(dish.food, 'countsSlot') ?? '');
    const isEach =
      !mention.food?.plural &&
      (first?.food?.candidates.some(({ id }) =>
        counts ? canTake(counts, id, ontology) : isCountedIn(first, id, ontology),
      ) ??
        false);
    if (isEach) {
      delete dish.qty;
      delete dish.qtyOrigin;
    }
    const isComplete = parts.every((part, index) => {
      const own = index === 0 && !isEach ? withoutCount(part.mention) : part.mention;
      const { size: _, ...rest } = own;
      return attachToDish(dish, rest, context, { strict: true });
    });
    if (isComplete) {
      for (const part of parts) part.consumed = true;
      leaveOutUsualMain(dish, context);
      return {
        ...dish,
        span: [first?.foodStart ?? mention.foodStart, mention.foodEnd],
      };
    }
    parts.shift();
  }
  return undefined;
}

/** "4 fish finger sandwich" has four of them, and "2 chicken sandwich" is two. */
const isCountedIn = (mention: Mention, food: string, ontology: Ontology) =>
  (amountOf(mention)?.amount ?? 1) > 1 && ontology.inherited(food, 'serving')?.unit === 'piece';

/** A cheese sandwich has no ham. */
export function leaveOutUsualMain(dish: ItemSpec, { ontology }: ParseContext) {
  const slots = ontology.slots(dish.food ?? '');
  const main = slots.find(({ include }) => include === 'required');
  const hasOther = slots.some(({ id, canBeMain }) => canBeMain && dish.slots?.[id]?.fills?.length);
  if (!main || !hasOther || dish.slots?.[main.id]) return;
  dish.slots = { ...dish.slots, [main.id]: { origin: 'inferred', fills: [] } };
}

const canBePart = ({ spec, mention, consumed, attaching }: ParseEntry) =>
  !consumed && !attaching && !mention.neg && !spec.slots && !spec.extras && mention.food !== undefined;

/** What stands before the first part is said of the dish: "two large chicken burritos". */
const takeOver = (dish: Mention, first: Mention): Mention => ({
  ...dish,
  ...(!first.unit && (first.numbers.length > 0 || first.det) && { numbers: first.numbers, det: first.det }),
  ...(first.size && { size: first.size }),
  ...(first.brand && { brand: first.brand }),
  unknown: [...first.unknown, ...dish.unknown],
});

function withoutCount(mention: Mention): Mention {
  const { brand: _, ...rest } = mention;
  return { ...rest, unknown: [], ...(mention.unit ? {} : { numbers: [], det: false }) };
}

/** "Ham on rye": a dish that nobody named, made of the foods before and the one after "on" or "in". */
export function formImplicitDish(
  mention: Mention,
  entries: ParseEntry[],
  context: ParseContext,
): ParseEntry | undefined {
  const { ontology } = context;
  const cue = mention.conn;
  const run = runBefore(entries);
  const first = run[0]?.mention;
  if ((cue !== 'on' && cue !== 'in') || !mention.food || !first) return undefined;
  const { candidates } = mention.food;
  for (const node of ontology.nodes.values()) {
    if (!node.implicit || node.kind !== 'dish') continue;
    const takes = ontology
      .slots(node.id)
      .some((slot) => slot.cues?.includes(cue) && candidates.some(({ id }) => canTake(slot, id, ontology)));
    if (!takes) continue;
    const spec: ItemSpec = { key: context.nextKey(), food: node.id, origin: 'inferred' };
    const isComplete =
      run.every((part) => attachToDish(spec, asPart(part.mention), context)) &&
      attachToDish(spec, mention, context, { cue });
    if (!isComplete) continue;
    for (const part of run) part.consumed = true;
    spec.span = [first.start, mention.end];
    const amount = countOf(first);
    if (amount) Object.assign(spec, { qty: amount, qtyOrigin: 'inferred' });
    return { spec, mention, attaching: 'on' };
  }
  return undefined;
}

/** The foods that go on what follows: back from the last one as far as "and" and commas reach. */
export function runBefore(entries: readonly ParseEntry[]): ParseEntry[] {
  const run: ParseEntry[] = [];
  for (const entry of entries.filter(({ consumed }) => !consumed).toReversed()) {
    const isPlain = entry.mention.food !== undefined && !entry.spec.slots && !entry.spec.extras;
    if (!isPlain) break;
    run.unshift(entry);
    if (entry.mention.conn !== 'and' && entry.mention.conn !== 'comma') break;
  }
  return run;
}

/** "Two eggs on toast" are two eggs, but "a ham on rye" is one sandwich. */
const countsFood = ({ food, unit }: Mention) => unit !== undefined || (food?.plural ?? false);

const asPart = (mention: Mention): Mention =>
  countsFood(mention) ? mention : { ...mention, numbers: [], det: false };

const countOf = (first: Mention) => {
  if (countsFood(first)) return { amount: 1, unit: 'piece' as const };
  return first.det || first.numbers.length > 0
    ? (amountOf(first) ?? { amount: 1, unit: 'piece' as const })
    : undefined;
};
