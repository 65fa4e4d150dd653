import { phrase, phraseFromData } from '../../localization/phrase.ts';
import { SETTLED_ORIGINS } from './combineParts.ts';
import { cookedOf, uncookedOf } from './cookedStates.ts';
import type { EngineContext } from './decideFills.ts';
import { formatQuantity } from './formatQuantity.ts';
import { usualAmount } from './measure.ts';
import { tokenize } from '../../text/tokenize.ts';
import { shortName } from './shortName.ts';
import type { FoodNode, ItemQuestion, ItemSize, ItemSpec, QuestionOption, RealizedItem } from './types.ts';

const COUNTS = [1, 2, 3, 4];
const MOST_OPTIONS = 12;

export const SIZE_LABELS = {
  mini: phrase('Mini'),
  small: phrase('Small'),
  medium: phrase('Medium'),
  large: phrase('Large'),
  'extra-large': phrase('Extra large'),
} satisfies Record<ItemSize, QuestionOption['label']>;

/** What would make an item surer. None of it has to be answered before it is logged. */
export function questionsOf(item: RealizedItem, spec: ItemSpec, context: EngineContext): ItemQuestion[] {
  const { ontology } = context;
  const { key, food = '', qty, qtyOrigin } = item;
  const questions: ItemQuestion[] = [];
  const isMeasured = item.share !== undefined || !['piece', 'serving'].includes(qty.unit);

  const sizes = ontology.inherited(food, 'sizes') ?? [];
  if (sizes.length > 0 && !spec.size && !isMeasured) {
    questions.push({
      id: `${key}|size`,
      itemKey: key,
      kind: 'size',
      prompt: phrase('What size?'),
      options: sizes.map((size) => ({ value: size, label: SIZE_LABELS[size] })),
      value: 'medium',
      blocking: false,
    });
  }
  if (ontology.inherited(food, 'askCount') && !SETTLED_ORIGINS.includes(qtyOrigin)) {
    questions.push({
      id: `${key}|count`,
      itemKey: key,
      kind: 'count',
      prompt: phrase('How many?'),
      options: countOptions(qty.amount),
      value: String(qty.amount),
      blocking: false,
      unit: qty.unit,
    });
  }
  return [...questions, ...stateQuestion(item, spec, context), ...slotQuestions(item, context)];
}

/** Asked about an amount that nobody eats: a few usual ones to choose from. */
export function amountQuestion(
  { key }: RealizedItem,
  node: FoodNode,
  { ontology }: EngineContext,
): ItemQuestion {
  const { amount, unit } = usualAmount(ontology, node);
  return {
    id: `${key}|amount`,
    itemKey: key,
    kind: 'count',
    prompt: phrase('How much was it?'),
    options: COUNTS.map((count) => ({
      value: String(count * amount),
      label: formatQuantity({ amount: count * amount, unit }),
    })),
    blocking: true,
    unit,
  };
}

/** Dry rice has three times the energy of cooked rice, and scales don't tell which it was. */
function stateQuestion(
  { key, food = '', qty, qtyOrigin }: RealizedItem,
  { text = '', prep }: ItemSpec,
  { ontology, language }: EngineContext,
): ItemQuestion[] {
  const cooked = cookedOf(food, ontology) ?? food;
  const uncooked = uncookedOf(cooked, ontology);
  const isWeighed = (qty.unit === 'g' || qty.unit === 'oz') && qtyOrigin === 'stated';
  const isTold = prep !== undefined || tokenize(text).some(({ word }) => language.preps.has(word));
  if (!uncooked || !isWeighed || isTold) return [];
  return [
    {
      id: `${key}|state`,
      itemKey: key,
      kind: 'food',
      prompt: phrase('How was it weighed?'),
      options: [
        { value: cooked, label: phrase('Cooked') },
        { value: uncooked, label: uncooked.endsWith('-dry') ? phrase('Dry') : phrase('Raw') },
      ],
      value: food,
      blocking: false,
    },
  ];
}

function slotQuestions(item: RealizedItem, { ontology }: EngineContext) {
  const { key, food = '', components } = item;
  const counted = ontology.inherited(food, 'countsSlot');
  return ontology.slots(food).flatMap((slot): ItemQuestion[] => {
    const part = components.find((component) => component.slot === slot.id);
    if (!part?.food) return [];
    const basics = { id: `${key}|${slot.id}`, itemKey: key, slot: slot.id, blocking: false };
    if (slot.id === counted && part.qty.unit === 'piece' && !SETTLED_ORIGINS.includes(part.qtyOrigin)) {
      const value = String(part.qty.amount);
      const options = countOptions(part.qty.amount);
      const label = phraseFromData((slot.label ?? slot.id).toLowerCase());
      const prompt = phrase('How many {part}?', { part: label });
      return [{ ...basics, kind: 'quantity', prompt, options, value }];
    }
    const isOpen = slot.include === 'required' && !ontology.get(food)?.presets?.[slot.id];
    if (part.origin !== 'assumed' && !(part.origin === 'default' && isOpen)) return [];
    // Who said "cheese" is asked which cheese.
    const foods = ontology
      .candidates(slot, Infinity)
      .filter((id) => !part.said || ontology.isA(id, part.said))
      .slice(0, MOST_OPTIONS);
    const options = foods.flatMap((id) => {
      const node = ontology.get(id);
      return node ? { value: id, label: phraseFromData(shortName(node)) } : [];
    });
    const kind = ontology.get(part.said)?.name ?? slot.label ?? slot.id;
    const prompt = phrase('Which {part}?', { part: phraseFromData(kind.toLowerCase()) });
    return [{ ...basics, kind: 'food', prompt, options, value: part.food }];
  });
}

const countOptions = (now: number) =>
  [...new Set([...COUNTS, now])]
    .toSorted((a, b) => a - b)
    .map((count) => ({ value: String(count), label: phraseFromData(String(count)) }));
