import type { FoodCandidate, FoodMatch } from '../Lexicon.ts';
import type { Ontology } from '../Ontology.ts';
import type { FoodNode, ItemSpec } from '../types.ts';
import { attachExtra, attachToDish, canTake, goesWith, isExtraFor } from './attach.ts';
import { foodSpec, modifiersOf } from './foodSpec.ts';
import { formImplicitDish, formNamedDish, namesDish, runBefore } from './formDish.ts';
import { countKind, isPartOfNext, isToldAgain } from './headings.ts';
import { amountOf, isAboutFood, isAmountStated, type Mention } from './Mention.ts';
import { nameKindOf, nameMain } from './nameMain.ts';
import type { ParseContext, ParseEntry } from './ParseContext.ts';
import { preparedFood } from './preparedFood.ts';
import { renameSpec } from './renameSpec.ts';
import { sayAmount, sayMore, withFactor } from './sayMore.ts';
import { tellsFlavour } from './tellsFlavour.ts';

/** The items that mentions tell of. Each food joins the dish or food that it goes with, or stands for itself. */
export function addItems(mentions: readonly Mention[], context: ParseContext): ItemSpec[] {
  // Items get their keys at the end, since some of them turn out to be parts of others.
  let drafts = 0;
  const drafting = { ...context, nextKey: () => `draft${++drafts}` };
  const entries: ParseEntry[] = [];
  for (const [index, mention] of mentions.entries()) {
    const between = context.text.slice(mentions[index - 1]?.end, mention.start);
    const isNext = index > 0 && /^ *(?:(?:of|from|de) +)?$/i.test(between);
    const isOfNext = isAmountStated(mention) && isPartOfNext(mentions.slice(index + 1), drafting);
    if (!isOfNext && countKind(mention, mentions[index + 1], entries, drafting)) continue;
    const isOther = isOfNext && mention.conn === 'comma';
    const last = entries.findLast(({ consumed }) => !consumed);
    // The ham of "crisps ham sandwich" is in the sandwich.
    const isFlavour = last && tellsFlavour(last.spec, mention, isNext, drafting);
    if (isFlavour && !isPartOfNext(mentions.slice(index + 1), drafting)) {
      nameKindOf(last.spec, mention, drafting);
      continue;
    }
    if (!isOther && joinEarlier(mention, isNext, entries, drafting)) continue;
    const made = toEntry(mention, entries, drafting);
    const before = entries.findLast(({ consumed }) => !consumed);
    if (before && made[0] && isToldAgain(before, made[0], drafting)) before.consumed = true;
    entries.push(...made);
  }
  return entries.filter(({ consumed }) => !consumed).map(({ spec }) => renameSpec(spec, context.nextKey()));
}

/** Whether a mention says more of what stands before it. */
function joinEarlier(
  mention: Mention,
  isNext: boolean,
  entries: readonly ParseEntry[],
  context: ParseContext,
): boolean {
  const last = entries.findLast(({ consumed }) => !consumed);
  const { conn, neg, food } = mention;
  if (!last) return neg || !isAboutFood(mention);
  const { spec } = last;
  const isDish = context.ontology.isComposite(spec.food ?? '');
  if (!isAboutFood(mention)) {
    sayMore(spec, mention, isDish, context);
    return true;
  }
  if (!food) {
    if (conn === 'comma') return nameKind(spec, mention, context);
    if (!isNext) return isDish && nameBread(spec, mention, context);
    // "Ice cream, 2 scoops vanilla"
    const isKind = nameKind(spec, { ...mention, numbers: [] }, context);
    if (isKind) sayMore(spec, mention, isDish, context);
    return isKind;
  }
  if (isCountBehind(mention, last, context)) {
    const isJoined = joinEarlier({ ...mention, numbers: [] }, isNext, entries, context);
    if (isJoined) sayAmount(last.spec, mention, isDish, context);
    return isJoined;
  }
  // "Dominos pepperoni pizza", "subway blt"
  const variant = isNext && conn === undefined && variantOf(spec, food, context);
  if (variant && !mention.det && !spec.slots) spec.food = variant;
  // "A Corona beer", "doritos chips": the maker and the kind are one.
  const base = context.ontology.get(spec.food)?.extends;
  const isSame =
    isNext && conn === undefined && food.candidates.some(({ id }) => id === spec.food || id === base);
  if (isSame && !mention.det && !spec.slots && !(isAmountStated(mention) && spec.qtyOrigin === 'stated')) {
    sayMore(spec, mention, isDish, context);
    return true;
  }
  if (conn === 'of' && isOnBread(spec, food, context)) {
    return joinEarlier({ ...mention, conn: 'with' }, isNext, entries, context);
  }
  if (conn === 'of') return nameMain(last, mention, context) || nameKindOf(spec, mention, context);
  // "Tacos al pastor", "sándwich jamón y queso".
  if (isRightBehind(mention, last, context) && nameMain(last, mention, context)) return true;
  const isNewDish = namesDish(mention, context.ontology);
  const cue = conn === 'on' || conn === 'in' ? conn : undefined;
  if (conn === 'with' || cue || neg) {
    const isJoined =
      (isDish && attachToDish(spec, mention, context, { cue })) ||
      (!cue &&
        !isNewDish &&
        isExtraFor(spec, mention, context.ontology) &&
        attachExtra(spec, mention, context));
    if (isJoined && conn) last.attaching = conn;
    if (isJoined && neg) last.lacks = true;
    // "A burger without mayo and a cola": nobody leaves cola off a burger.
    const isOther = !isJoined && mention.negSpread && last.lacks;
    return isJoined || (neg && !isOther);
  }
  if (isNewDish) return false;
  // "Omelette 3 eggs and ham" and "burrito bowl steak rice beans" say what is in it, as after "with".
  const isListed = isAmountStated(mention)
    ? spec.qtyOrigin !== 'stated'
    : !mention.det && !isCounted(food, context);
  const isMadeOf = isNext && isDish && isListed;
  if (isMadeOf && !last.attaching && attachToDish(spec, mention, context, { strict: true })) {
    last.attaching = 'with';
    return true;
  }
  if (conn === 'comma' && isDish && isAmountStated(mention) && isPartOf(spec, mention, context)) {
    return attachToDish(spec, mention, context);
  }
  // "Two tacos with chicken and a glass of milk"
  const isDrunkBeside = conn === 'and' && mention.unit === 'cup' && isDrink(food, context);
  if (last.attaching && !isDrunkBeside && (isNext || conn === 'and' || conn === 'comma')) {
    return (
      (isDish && attachToDish(spec, mention, context, { strict: true })) ||
      (isExtraFor(spec, mention, context.ontology) && attachExtra(spec, mention, context))
    );
  }
  // "Cereal and milk": the dish counts on its milk, and there is no second one.
  if (isDish && isCountedOn(spec, mention, context) && attachToDish(spec, mention, context, { strict: true }))
    return true;
  // "Toast and jam", "muesli and milk"
  const isUsual = conn === 'and' && !mention.det && !isAmountStated(mention) && !isDish;
  return (
    isUsual &&
    isAddition(food, context) &&
    goesWith(spec, mention, context.ontology) &&
    attachExtra(spec, mention, context)
  );
}

/** Nobody eats it by itself, while hummus is dipped into. */
function isAddition({ candidates }: FoodMatch, { ontology }: ParseContext) {
  const isOf = (kind: string) => ontology.isA(candidates[0]?.id ?? '', kind);
  return ['spreads', 'milks', 'sweeteners'].some(isOf) && !isOf('dips');
}

/** "Ham omelette, 3 eggs": what the dish is made of anyway is no food besides it. "Boiled eggs" are. */
function isPartOf(
  { food: dish = '', slots }: ItemSpec,
  { food, preps, foodStart, foodEnd }: Mention,
  { ontology, lexicon, text }: ParseContext,
) {
  const words = text.slice(foodStart, foodEnd).toLowerCase().split(' ');
  if (preps.length > 0 || words.some((word) => lexicon.language.preps.has(word))) return false;
  const ids = food?.candidates.map(({ id }) => ontology.classDefault(id) ?? id) ?? [];
  return ontology.slots(dish).some(({ id, include, defaults = [] }) => {
    const usual = include === 'optional' ? [] : defaults;
    return [...usual, ...(slots?.[id]?.fills ?? [])].some((part) => ids.includes(part.food ?? ''));
  });
}

const variantOf = ({ food: base }: ItemSpec, { candidates }: FoodMatch, { ontology }: ParseContext) =>
  candidates.find(({ id }) => base !== undefined && id !== base && ontology.get(id)?.extends === base)?.id;

/** "Tostada de pavo" is toast with turkey. */
const isOnBread = ({ food: bread = '' }: ItemSpec, { candidates }: FoodMatch, { ontology }: ParseContext) =>
  ontology.isA(bread, 'breads') &&
  ['protein-foods', 'cheeses', 'spreads'].some((kind) => ontology.isA(candidates[0]?.id ?? '', kind));

/** "Tacos de pescado con queso 3" are three tacos, and "mazorcada de pollo la mitad" is half of one. */
function isCountBehind(
  { conn, numbers, unit, start, foodStart }: Mention,
  { spec, mention }: ParseEntry,
  { ontology }: ParseContext,
) {
  const [count = 0] = numbers;
  const isBehind = (conn === 'of' || conn === 'with') && numbers.length > 0 && !unit && start === foodStart;
  const isPiece = ontology.inherited(spec.food ?? '', 'serving')?.unit === 'piece';
  return isBehind && !isAmountStated(mention) && (isPiece || count < 1);
}

/** Who names wings behind a pizza had some beside it. */
const isCounted = ({ candidates, plural }: FoodMatch, { ontology }: ParseContext) =>
  plural && ontology.inherited(candidates[0]?.id ?? '', 'serving')?.unit === 'piece';

const isDrink = ({ candidates }: FoodMatch, { ontology }: ParseContext) =>
  candidates.some(({ id }) => ['drinks', 'milks'].some((kind) => ontology.isA(id, kind)));

/** "Coffee, black" is black coffee, and "milk, skim" skim milk. False when there is no such kind. */
function nameKind(spec: ItemSpec, { unknown, numbers }: Mention, context: ParseContext): boolean {
  const kind = unknown.map(({ word }) => word).join(' ');
  const named = numbers.length === 0 && spec.text && preparedFood([kind], spec.text, context);
  if (!named) return false;
  spec.food = named;
  return true;
}

/** Whether a food stands right behind a dish where the dish's name comes first. */
const isRightBehind = (
  { conn, det, numbers, foodStart }: Mention,
  { mention }: ParseEntry,
  { text, lexicon }: ParseContext,
) =>
  lexicon.language.namesFirst &&
  conn === undefined &&
  !det &&
  numbers.length === 0 &&
  text.slice(mention.foodEnd, foodStart).trim() === '';

/** "A turkey sandwich on white" */
function nameBread(dish: ItemSpec, mention: Mention, context: ParseContext): boolean {
  const words = mention.unknown.map(({ word }) => word);
  const id = mention.conn === 'on' && preparedFood(words, 'bread', context);
  if (!id) return false;
  const food = { candidates: [{ id }], length: words.length, corrections: [], plural: false };
  return attachToDish(dish, { ...mention, unknown: [], food }, context, { cue: 'on' });
}

/** The dish would hold such a food anyway, in a slot that takes one. */
function isCountedOn(
  { food = '' }: ItemSpec,
  { food: said, det, numbers }: Mention,
  { ontology }: ParseContext,
) {
  if (det || numbers.length > 0) return false;
  return ontology
    .slots(food)
    .some(
      (slot) =>
        slot.max === 1 &&
        slot.include !== 'optional' &&
        (said?.candidates.some(({ id }) => canTake(slot, id, ontology)) ?? false),
    );
}

/** "Steak and chips" aren't the chips of a packet: of several foods with one name, the one that goes with what is before. */
function besideOthers(
  mention: Mention,
  entries: readonly ParseEntry[],
  { ontology, lexicon }: ParseContext,
): Mention {
  const host = entries.findLast(({ consumed }) => !consumed)?.spec.food;
  const { food } = mention;
  if (!host || !food) return mention;
  // A potato beside a steak is no portion of fries.
  const isOther = ({ besideNames, names }: FoodNode) =>
    !food.plural && besideNames !== undefined && /^\S+s /.test(names?.[lexicon.language.id]?.[0] ?? '');
  const goesWith = ({ id }: FoodCandidate) => {
    const node = ontology.get(id);
    return (
      node !== undefined &&
      !isOther(node) &&
      Object.keys(node.roles ?? {}).some((role) => ontology.isA(host, role))
    );
  };
  const candidates = food.candidates.toSorted((a, b) => Number(goesWith(b)) - Number(goesWith(a)));
  return { ...mention, food: { ...food, candidates } };
}

/** "Banana muffin" is one food, and so is "broccoli cheddar soup": the pack knows no more of it than a soup. */
function withKind(
  mention: Mention,
  entries: readonly ParseEntry[],
  context: ParseContext,
  from = mention.foodStart,
): Mention {
  const { ontology, text } = context;
  const last = entries.findLast(({ consumed }) => !consumed);
  if (!last || last.spec.extras || !mention.food) return mention;
  const before = last.mention;
  const between = text.slice(before.foodEnd, from).trim();
  // "Chicken and mushroom pie", but "an apple and blueberry muffin" may be two foods
  const isOwn = before.numbers.length > 0 || (before.det && ontology.isA(last.spec.food ?? '', 'fruits'));
  const isListed = from !== mention.foodStart && !isOwn && /^(?:and|&|n)$/i.test(between);
  const isNext =
    (isListed || (mention.conn === undefined && between === '')) && mention.start === mention.foodStart;
  const kinds = ontology.inherited(mention.food.candidates[0]?.id ?? '', 'kinds') ?? [];
  const isKind = kinds.some((kind) => ontology.isA(last.spec.food ?? '', kind));
  // "Eggs muffin" lists two foods.
  if (!isNext || !isKind || before.food?.plural) return mention;
  last.consumed = true;
  const word = text.slice(before.foodStart, before.foodEnd).toLowerCase();
  // "200 g chicken lasagne" and "chicken lasagne, 200 g" tell the same.
  const { numbers, det } = isAmountStated(mention) ? mention : before;
  const { conn: _, ...own } = mention;
  const named = {
    ...before,
    ...own,
    numbers,
    det,
    preps: [...before.preps, ...mention.preps],
    unknown: [...before.unknown, { word, start: before.foodStart, end: before.foodEnd }, ...mention.unknown],
  };
  return withKind(named, entries, context, before.foodStart);
}

/** A "ham and cheese baguette" is more than its bread. */
function asFilled(mention: Mention, ontology: Ontology): Mention {
  const { food, ...rest } = mention;
  const filled = food?.candidates.find(({ id }) => ontology.isComposite(id));
  return food && filled ? { ...rest, food: { ...food, candidates: [filled] } } : rest;
}

/** An item of its own. It may take in foods that stand before it. */
function toEntry(said: Mention, entries: ParseEntry[], context: ParseContext): ParseEntry[] {
  const { ontology } = context;
  const mention = withKind(besideOthers(said, entries, context), entries, context);
  if ((mention.neg && !mention.negSpread) || !isAboutFood(mention)) return [];
  const dish = formNamedDish(
    namesDish(mention, ontology) ? mention : asFilled(mention, ontology),
    entries,
    context,
  );
  if (dish) {
    const entry = { spec: withFactor(dish, mention, context), mention: withConnector(mention, entries) };
    if (entry.mention.conn === 'with') takeCountedOn(entry, entries, context);
    return [entry];
  }
  const spec = foodSpec(mention, context, { key: context.nextKey() }) ?? unknownSpec(mention, context);
  if (mention.conn === 'on' || mention.conn === 'in') {
    const run = runBefore(entries);
    // "Butter on toast" is toast with butter, "ham on rye" a sandwich.
    if (run.length > 0 && run.every((entry) => isExtraFor(spec, entry.mention, ontology))) {
      for (const entry of run) entry.consumed = attachExtra(spec, entry.mention, context);
      return [{ spec, mention }];
    }
    const implicit = formImplicitDish(mention, entries, context);
    if (implicit) return [implicit];
  }
  // "Pasta with pesto" is a name, and what follows goes on with it.
  const isOpen = / with /i.test(spec.text ?? '') && ontology.isComposite(spec.food ?? '');
  takeCountedOn({ spec, mention }, entries, context);
  return [{ spec: withFactor(spec, mention, context), mention, ...(isOpen && { attaching: 'with' }) }];
}

/** "Milk and cereal" has its milk already, and "200 g pasta with bolognese" its pasta. "Rice with a burrito" is two foods. */
function takeCountedOn({ spec, mention }: ParseEntry, entries: readonly ParseEntry[], context: ParseContext) {
  const before = entries.findLast(({ consumed }) => !consumed);
  const isNamedBefore = mention.conn === 'with' && !spec.qty;
  if (!before || !(isNamedBefore || mention.conn === 'and' || mention.conn === 'comma')) return;
  const counted = isNamedBefore ? { ...before.mention, det: false, numbers: [] } : before.mention;
  if (!isCountedOn(spec, counted, context)) return;
  if (attachToDish(spec, before.mention, context, { strict: true })) before.consumed = true;
}

/** A dish stands where the first of its parts stood. */
function withConnector(mention: Mention, entries: readonly ParseEntry[]): Mention {
  const conn = entries[entries.findLastIndex(({ consumed }) => !consumed) + 1]?.mention.conn;
  return conn ? { ...mention, conn } : mention;
}

/** A food that has to be looked up. */
function unknownSpec(mention: Mention, { text, nextKey }: ParseContext): ItemSpec {
  const qty = amountOf(mention);
  const { size, prep, brand, kcal } = modifiersOf(mention);
  return {
    key: nextKey(),
    origin: 'stated',
    text: text.slice(mention.foodStart, mention.foodEnd),
    span: [mention.foodStart, mention.foodEnd],
    ...(qty && { qty, qtyOrigin: isAmountStated(mention) ? ('stated' as const) : ('inferred' as const) }),
    ...(size && { size }),
    ...(prep && { prep }),
    ...(brand && { brand }),
    ...(kcal !== undefined && { kcal }),
  };
}
