import { attachToDish, canTake } from './attach.ts';
import { foodSpec } from './foodSpec.ts';
import { namesDish } from './formDish.ts';
import { isAmountStated, type Mention } from './Mention.ts';
import { nameMain } from './nameMain.ts';
import type { ParseContext, ParseEntry } from './ParseContext.ts';

/** "Tacos, 2 de pastor y 1 de suadero", "3 tacos (2 beef, 1 fish)": so many of each kind. */
export function countKind(mention: Mention, entries: ParseEntry[], context: ParseContext): boolean {
  const { ontology, nextKey, lexicon } = context;
  const last = entries.findLast(({ consumed }) => !consumed);
  if (!last?.spec.food || !tellsKind(mention, last, context)) return false;
  const { numbers, det } = mention;
  const said = { ...last.mention, numbers, det };
  const spec = foodSpec(said, context, { key: nextKey() });
  if (!spec) return false;
  const kind: ParseEntry = { spec, mention: said, heading: last.heading ?? last };
  // "2 galletas, 1 de avena" are cookies, and "2 eggs, 1 coffee" aren't all eggs.
  const isPlainKind = lexicon.language.namesFirst && !ontology.isComposite(last.spec.food);
  if (!nameMain(kind, { ...mention, numbers: [] }, context) && !isPlainKind) return false;
  takeFromAll(last, kind, mention);
  entries.push(kind);
  return true;
}

/** "Stir fry, chicken and peppers": what is in it. "Tacos, rice and beans" have these beside them. */
export function tellsParts(
  mention: Mention,
  next: Mention | undefined,
  entries: readonly ParseEntry[],
  context: ParseContext,
): boolean {
  const { ontology } = context;
  const last = entries.findLast(({ consumed }) => !consumed);
  const parts = [mention, next].flatMap((one) => one ?? []);
  const slots = ontology.slots(last?.spec.food ?? '');
  const fits = ({ food }: Mention, isMain = false) =>
    slots.some(
      (slot) =>
        (!isMain || slot.include === 'required') &&
        food?.candidates.some(({ id }) => canTake(slot, id, ontology)),
    );
  const isPlain = ({ numbers, det, unit }: Mention) => numbers.length === 0 && !det && !unit;
  const isTold =
    last &&
    !last.spec.slots &&
    !last.attaching &&
    mention.conn === 'comma' &&
    next?.conn === 'and' &&
    parts.every((part) => isPlain(part) && fits(part) && !namesDish(part, ontology)) &&
    parts.some((part) => fits(part, true));
  if (!isTold || !attachToDish(last.spec, mention, context)) return false;
  last.attaching = 'with';
  return true;
}

/** The cheese of "2 tacos, 1 cheese quesadilla" */
export function isPartOfNext(following: readonly Mention[], { ontology, lexicon }: ParseContext): boolean {
  if (lexicon.language.namesFirst) return false;
  const isOwn = ({ conn, numbers, det }: Mention) => (conn && conn !== 'and') || numbers.length > 0 || det;
  const end = following.findIndex(isOwn);
  return following.slice(0, end < 0 ? Infinity : end).some((mention) => namesDish(mention, ontology));
}

/** Nobody counts beef, so "2 beef" behind tacos are tacos. */
function tellsKind(
  { numbers, unit, food, start, foodStart }: Mention,
  { spec, mention, heading }: ParseEntry,
  { ontology, text, lexicon }: ParseContext,
): boolean {
  const isCounted = ontology.inherited(spec.food ?? '', 'serving')?.unit === 'piece';
  if (numbers.length === 0 || unit || !food || !isCounted) return false;
  if (lexicon.language.namesFirst) return / de $/i.test(text.slice(start, foodStart));
  const isMany = heading !== undefined || mention.food?.plural || (spec.qty?.amount ?? 1) > 1;
  const isMass = !food.plural && ontology.get(food.candidates[0]?.id)?.kind === 'class';
  return isMany && isMass;
}

/** "3 tacos, 2 de pastor" are one more. "2 beef tacos and 1 chicken" are three. */
function takeFromAll(last: ParseEntry, { spec, heading = last }: ParseEntry, { conn }: Mention) {
  const { qty, slots } = heading.spec;
  if (slots || (conn === 'and' && !last.heading)) return;
  const rest = qty && isAmountStated(heading.mention) ? qty.amount - (spec.qty?.amount ?? 1) : 0;
  if (qty && rest > 0) heading.spec.qty = { ...qty, amount: rest };
  else heading.consumed = true;
}

/** The word behind the next comma or stop: "tacos, 4 of them" */
const NEXT_PART = /^[^,:;.!?(\n]*[,:;.!?(\n][^\p{L}\d]*([\p{L}\d]+)/u;

/** "Fish for dinner, cod with rice", "taco Tuesday! 4 tacos": a heading, and then what it was. */
export function isToldAgain(
  { spec: { food, said = food, text: name = '', slots, extras }, mention }: ParseEntry,
  { spec, mention: next }: ParseEntry,
  { ontology, text, lexicon: { keyOf, language } }: ParseContext,
): boolean {
  if (said === undefined || !ontology.isA(spec.food ?? '', said)) return false;
  const isHeading = !slots && !extras && !isAmountStated(mention) && !mention.det && !mention.size;
  const behind = text.slice(mention.end);
  // "Coffee, 3 cups of coffee" are four.
  const isCounted = isAmountStated(next) && !/^ *,/.test(behind);
  const isMore = isCounted || spec.slots !== undefined || keyOf(spec.text ?? '') !== keyOf(name);
  const word = NEXT_PART.exec(behind)?.[1]?.toLowerCase();
  // "Coffee, later a latte" and "breakfast: eggs, lunch: 2 eggs" tell of two.
  const isOther = word === undefined || language.fillers.has(word) || word in language.meals;
  return isHeading && isMore && next.conn !== 'and' && !isOther && !/^(?:another|otr[oa])$/.test(word);
}
