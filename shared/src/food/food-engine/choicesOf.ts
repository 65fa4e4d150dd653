/*
 * Builds the questions behind what can be tapped on an item: its size, its kind, the food of a
 * part and what else a dish could have. Each choice pairs a label with a question that never
 * blocks. Foods come from the item's alternatives or from the ontology, and the three food choices
 * share `foodQuestion`, which turns ids into options. Where there is nothing to choose, the size
 * and kind choices are undefined and the further ones are left out.
 */
import { type Phrase, phrase, phraseFromData } from '../../localization/phrase.ts';
import type { Ontology } from './Ontology.ts';
import { SIZE_LABELS } from './questionsOf.ts';
import { shortName } from './shortName.ts';
import type { ItemQuestion, ItemSize, RealizedComponent, RealizedItem } from './types.ts';

/** Something of an item that a tap changes, whether or not anybody was unsure about it. */
export interface ItemChoice {
  label: Phrase;
  question: ItemQuestion;
}

const MOST_FOODS = 12;
const SIZES: readonly ItemSize[] = ['small', 'medium', 'large'];

/** The size that it has, where it comes in several. */
export function sizeChoice(
  { key, food = '', size, qty, share }: RealizedItem,
  ontology: Ontology,
): ItemChoice | undefined {
  // Sizes may come from a node above the food, but portions are read from the food itself.
  const sold = ontology.inherited(food, 'sizes') ?? [];
  const isSized = sold.length > 0 || ontology.get(food)?.portions?.some((portion) => portion.size);
  const isCounted = share === undefined && (qty.unit === 'piece' || qty.unit === 'serving');
  // An item that already has a size gets the choice even when it is weighed or shared.
  if (!size && !(isSized && isCounted)) return undefined;
  const now = size ?? 'medium';
  // The present size joins the list even if it isn't among those sold, so that the value always
  // has an option.
  const sizes = [...new Set([...(sold.length > 0 ? sold : SIZES), now])];
  return {
    label: SIZE_LABELS[now],
    question: {
      id: `${key}|sizes`,
      itemKey: key,
      kind: 'size',
      prompt: phrase('What size?'),
      options: sizes.map((value) => ({ value, label: SIZE_LABELS[value] })),
      value: now,
      blocking: false,
    },
  };
}

/** Which one it is of its kind: another milk. A dish is told by its parts. */
export function kindChoice(
  { key, food = '', name, alternatives }: RealizedItem,
  ontology: Ontology,
): ItemChoice | undefined {
  const node = ontology.get(food);
  if (!node || ontology.isComposite(food)) return undefined;
  // Without alternatives, the foods under its first class stand in. Fewer than two leave nothing
  // to pick.
  const others = alternatives.length > 0 ? alternatives : ontology.members(node.isA?.[0] ?? '');
  if (others.length < 2) return undefined;
  // The present food goes first, so the cut to 12 can't drop it.
  return {
    label: phraseFromData(name),
    question: foodQuestion(
      key,
      phrase('What was it?'),
      [...new Set([food, ...others])].slice(0, MOST_FOODS),
      ontology,
      food,
    ),
  };
}

/** What else a part of a dish could be. */
export function partChoice(
  dish: RealizedItem,
  { key, food = '', slot: slotId, name, alternatives }: RealizedComponent,
  ontology: Ontology,
): ItemChoice {
  const slot = ontology.slot(dish.food ?? '', slotId);
  const others = slot ? ontology.candidates(slot, MOST_FOODS) : alternatives;
  return {
    label: phraseFromData(name),
    question: foodQuestion(key, phrase('What was it?'), [...new Set([food, ...others])], ontology, food),
  };
}

/** What a dish can also have: more toppings, or a cheese where it has none. */
export function furtherChoices(
  { key, food = '', components }: RealizedItem,
  ontology: Ontology,
): (ItemChoice & { slot: string })[] {
  return ontology.slots(food).flatMap((slot) => {
    const inIt = components.filter((part) => part.slot === slot.id).map((part) => part.food);
    // A slot without a maximum is never full.
    const isFull = inIt.length >= (slot.max ?? Infinity);
    if (slot.hidden || isFull) return [];
    // The limit applies before the foods already in are taken out: 12 candidates with three of
    // them in leave nine.
    const foods = ontology.candidates(slot, MOST_FOODS).filter((id) => !inIt.includes(id));
    if (foods.length === 0) return [];
    // The slot id in the key keeps the questions of one dish apart. `itemKey` is this joined key
    // too, so the slot is returned beside the question.
    const question = foodQuestion(`${key}|${slot.id}`, phrase('What else was in it?'), foods, ontology);
    return [{ slot: slot.id, label: phraseFromData(slot.label ?? slot.id), question }];
  });
}

const foodQuestion = (
  key: string,
  prompt: Phrase,
  foods: readonly string[],
  ontology: Ontology,
  value?: string,
): ItemQuestion => ({
  id: `${key}|foods`,
  itemKey: key,
  kind: 'food',
  prompt,
  options: foods.flatMap((id) => {
    // Ids that the ontology doesn't know are left out of the options.
    const node = ontology.get(id);
    return node ? { value: id, label: phraseFromData(shortName(node)) } : [];
  }),
  ...(value && { value }),
  blocking: false,
});
