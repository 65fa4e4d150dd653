import type { MealSlotEnum } from '../../../api/valueSets/mealSlotEnum.generated.ts';
import { isOutsideFood } from '../Lexicon.ts';
import { hasMeasure, toGrams, usualAmount } from '../measure.ts';
import { partsOf } from '../session.ts';
import { CHANGES } from '../changes.table.ts';
import { inSaidState } from '../cookedStates.ts';
import type { Highlight, ItemSpec, UnresolvedPiece } from '../types.ts';
import { addItems } from './addItems.ts';
import { changeItems } from './changeItems.ts';
import { isEditUtterance } from './editItems.ts';
import { isAboutFood, type Mention } from './Mention.ts';
import { preparedFood } from './preparedFood.ts';
import type { ParseContext } from './ParseContext.ts';
import { readMeal, readMentions } from './readMentions.ts';
import { type Piece, readPieces, roleOf } from './readPieces.ts';

export interface ParseResult {
  added: ItemSpec[];
  /** New versions of earlier items. */
  edited: ItemSpec[];
  /** Keys of earlier items that aren't wanted any more. */
  removed: string[];
  mode: 'add' | 'edit';
  highlights: Highlight[];
  unresolved: UnresolvedPiece[];
  meal?: MealSlotEnum;
}

/** What a line adds to a description, and what it changes in it. */
export function parse(text: string, context: ParseContext): ParseResult {
  const { lexicon, ontology } = context;
  const pieces = readPieces(text, lexicon, ontology);
  const mentions = readMentions(pieces, lexicon.language).map((mention) =>
    withPreparation(
      asWhole(asServed(asWeighed(withKnownOutsideFood(mention, context), context), context), context),
      context,
    ),
  );
  const meal = readMeal(pieces);
  const changes = isEditUtterance(pieces, mentions, context)
    ? changeItems(pieces, mentions, context)
    : { edited: [], removed: [], further: mentions, missing: [] };
  const { edited, removed, further, missing } = changes;
  const added = addItems(further, context);
  const understood = pieces.map((piece) => withKnownKind(piece, [...edited, ...added], context));
  return {
    added,
    edited,
    removed,
    mode: edited.length + removed.length > 0 ? 'edit' : 'add',
    highlights: understood.map(toHighlight),
    unresolved: [
      ...findUnresolved(text, understood, [...added, ...edited]),
      ...missing.map(({ foodStart: start, foodEnd: end }) => ({
        text: text.slice(start, end),
        start,
        end,
        isMissing: true as const,
      })),
    ],
    ...(meal && { meal }),
  };
}

/** "Diet" is unknown until the cola becomes a diet cola. */
function withKnownKind(piece: Piece, items: readonly ItemSpec[], { ontology, lexicon }: ParseContext): Piece {
  if (piece.kind !== 'unknown') return piece;
  const isNamed = items.some(({ food }) => {
    const node = ontology.get(food);
    return (
      node !== undefined &&
      lexicon.keyOf(lexicon.namesOf(node).join(' ')).split(' ').includes(lexicon.keyOf(piece.word))
    );
  });
  return isNamed ? { ...piece, kind: 'prep' } : piece;
}

function toHighlight(piece: Piece): Highlight {
  const isCorrected = piece.kind === 'food' && piece.match.corrections.length > 0;
  return {
    start: piece.start,
    end: piece.end,
    role: roleOf(piece),
    ...(isCorrected && { corrected: true as const }),
  };
}

/**
 * A food that was looked up is meant only when nothing else is said with its name, and no line reads differently for it:
 * "dragon" being known changes nothing about "dragon roll".
 */
function withKnownOutsideFood(mention: Mention, { ontology }: ParseContext): Mention {
  const { food, unknown } = mention;
  const isOutside = food?.candidates.every(({ id }) => isOutsideFood(id) || !ontology.get(id));
  if (!food || !isOutside || unknown.length === 0) return mention;
  const { food: _, ...rest } = mention;
  const start = Math.min(mention.foodStart, ...unknown.map((word) => word.start));
  const end = Math.max(mention.foodEnd, ...unknown.map((word) => word.end));
  return { ...rest, foodStart: start, foodEnd: end };
}

const HANDFUL = /\b(?:handful|puñado|puño)s?\b/i;
const HANDFUL_G = 60;

const BOWL = /\b(?:bowl|bol|taz[oó]n)s?\b/i;

/** "A bowl of hummus" is more than the spoons that go onto a bread, and one of ice cream more than a scoop. */
function asServed(mention: Mention, { ontology, text }: ParseContext): Mention {
  const id = mention.food?.candidates[0]?.id;
  const node = ontology.get(ontology.classDefault(id ?? '') ?? id ?? '');
  if (mention.isPack && mention.size === 'small' && node?.pack) {
    // Beside the bags for many, a small one of crisps is the usual one.
    const { size: _, ...usual } = mention;
    return usual;
  }
  // Berries are held in both hands.
  const isHandful =
    mention.unit === 'serving' &&
    HANDFUL.test(text.slice(mention.start, mention.end)) &&
    !ontology.isA(id ?? '', 'fruits');
  if (isHandful && node && toGrams(ontology, node, usualAmount(ontology, node)) > HANDFUL_G * 1.5) {
    return { ...mention, unit: 'g', unitCount: HANDFUL_G * (mention.unitCount ?? 1) };
  }
  const isBowl = mention.unit === 'serving' && BOWL.test(text.slice(mention.start, mention.end));
  if (!isBowl || !node || ontology.isComposite(node.id)) return mention;
  const { unit } = usualAmount(ontology, node);
  const isInCups = (unit === 'tbsp' || unit === 'cup') && hasMeasure(node, 'cup');
  return isInCups ? { ...mention, unit: 'cup' } : mention;
}

const SLICES = /\b(?:slices|rebanadas)\b/i;

/** "Apple slices" are those of an apple, as long as nobody counts them. */
function asWhole(mention: Mention, { text }: ParseContext): Mention {
  const { unit, numbers, det, start, end } = mention;
  if (unit !== 'slice' || numbers.length > 0 || det || !SLICES.test(text.slice(start, end))) return mention;
  const { unit: _, ...whole } = mention;
  return whole;
}

/** "Avena" is eaten cooked in milk, and "40 g de avena" are weighed before. */
function asWeighed(mention: Mention, { ontology }: ParseContext): Mention {
  const { food, unit } = mention;
  const [usual] = food?.candidates ?? [];
  if (!food || !usual || (unit !== 'g' && unit !== 'tbsp') || !ontology.isComposite(usual.id)) return mention;
  const plain = food.candidates
    .map(({ id }) => ontology.classDefault(id) ?? id)
    .find((id) => ontology.get(id)?.kind === 'food' && !ontology.isComposite(id));
  return plain ? { ...mention, food: { ...food, candidates: [{ id: plain }] } } : mention;
}

const DRIED = 'dried';

/** "Eggs scrambled" are scrambled eggs, and "rice, uncooked" is dry. */
function withPreparation(mention: Mention, context: ParseContext): Mention {
  const { food, preps, foodStart, foodEnd } = mention;
  const { ontology, text } = context;
  const usual = food?.candidates[0]?.id;
  const id =
    food &&
    (preparedFood(preps, text.slice(foodStart, foodEnd), context) ??
      inSaidState(preps, ontology.classDefault(usual ?? '') ?? usual, ontology));
  if (id) {
    // A fried egg was weighed as such.
    const others = preps.filter((word) => !(word in CHANGES));
    return { ...mention, food: { ...food, candidates: [{ id }] }, preps: others };
  }
  const isFresh = usual === undefined || ['fruits', 'vegetables'].some((kind) => ontology.isA(usual, kind));
  if (
    !isAboutFood(mention) ||
    !preps.includes(DRIED) ||
    !isFresh ||
    / dried|dried /i.test(text.slice(foodStart, foodEnd))
  )
    return mention;
  // Dried peaches have six times the energy of fresh ones, so they are looked up.
  const start = text.toLowerCase().indexOf(DRIED, mention.start);
  const unknown = [{ word: DRIED, start, end: start + DRIED.length }, ...mention.unknown];
  return { ...mention, unknown, ...(!food && { foodStart: Math.min(start, foodStart) }) };
}

/** The words that nobody knows, each with the item or part that it was said of. */
function findUnresolved(
  text: string,
  pieces: readonly Piece[],
  items: readonly ItemSpec[],
): UnresolvedPiece[] {
  const specs = items.flatMap(withParts);
  return pieces.flatMap((piece): UnresolvedPiece[] => {
    if (piece.kind !== 'unknown') return [];
    const { start, end } = piece;
    const owner =
      specs.find(({ food, span }) => !food && span && span[0] <= start && end <= span[1]) ??
      nearest(
        specs.filter(({ unknownWords }) => unknownWords?.includes(piece.word)),
        start,
      );
    return [{ text: text.slice(start, end), start, end, ...(owner && { itemKey: owner.key }) }];
  });
}

const withParts = (spec: ItemSpec): ItemSpec[] => [
  spec,
  ...partsOf(spec).flatMap(([, parts]) => parts.flatMap(withParts)),
];

const nearest = (specs: readonly ItemSpec[], place: number) =>
  specs.toSorted((a, b) => Math.abs((a.span?.[0] ?? 0) - place) - Math.abs((b.span?.[0] ?? 0) - place))[0];
