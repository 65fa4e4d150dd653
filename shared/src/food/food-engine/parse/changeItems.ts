import { decideFills } from '../decideFills.ts';
import type { ItemSpec } from '../types.ts';
import { addItems } from './addItems.ts';
import { editItem, endsWithInstead, findEditTarget, findRemoved, isAlike, isNamedBy } from './editItems.ts';
import type { Mention } from './Mention.ts';
import type { ParseContext } from './ParseContext.ts';
import type { Piece } from './readPieces.ts';
import { renameSpec } from './renameSpec.ts';
import { resolveInSlot } from './resolveInSlot.ts';

/** Cues that name the old food first: "swap the rice for quinoa". */
const REPLACING = ['swap', 'replace', 'switch', 'substitute', 'change'];

interface Changes {
  edited: ItemSpec[];
  removed: string[];
  /** What more the line tells of. */
  further: Mention[];
  /** Foods that should go or change, and are in no item. */
  missing: Mention[];
}

/** What a line does to earlier items. */
export function changeItems(
  pieces: readonly Piece[],
  mentions: readonly Mention[],
  context: ParseContext,
): Changes {
  const told = markReplaced(pieces, mentions);
  const old = told.find(({ food, replaced }) => food && replaced);
  if (old) {
    const others = told.filter((mention) => mention !== old);
    return swapFood(old, others, context);
  }
  const target = findEditTarget(told, context);
  const removals = findRemoved(told, target, context);
  const removed = removals.map(({ key }) => key);
  const edited = new Map<string, ItemSpec>();
  const missing: Mention[] = [];
  const open: Mention[] = [];
  for (const mention of told) {
    if (removals.some((removal) => removal.mention === mention)) continue;
    const isNamed = context.items.some(({ food = '' }) => isNamedBy(food, mention, context.ontology));
    const isAboutPart = mention.food && !isNamed && (mention.neg || mention.factor !== undefined);
    const holder = isAboutPart ? findHolder(mention, context) : undefined;
    if (holder && !removed.includes(holder.key)) {
      edited.set(holder.key, editItem(edited.get(holder.key) ?? holder, [mention], context).spec);
    } else if (isAboutPart && mention.neg) {
      missing.push(mention);
    } else {
      open.push(mention);
    }
  }
  if (open.length === 0) return { edited: [...edited.values()], removed, further: [], missing };
  const item = target && !removed.includes(target.key) ? (edited.get(target.key) ?? target) : undefined;
  const edit = item && editItem(item, open, context);
  const left = edit?.left ?? open;
  if (edit && left.length < open.length) edited.set(edit.spec.key, edit.spec);
  // What the item can't take is more food: "add a coffee". "Make it zesty" names none.
  const refersBack = pieces.some(({ kind }) => kind === 'ref');
  const further = left.filter(({ food, neg }) => !neg && (food || !refersBack));
  const [other, ...more] = endsWithInstead(pieces) ? addItems(further, context) : [];
  if (item && other?.food && more.length === 0) {
    return { edited: [renameSpec(other, item.key)], removed, further: [], missing };
  }
  return { edited: [...edited.values()], removed, further, missing };
}

function markReplaced(pieces: readonly Piece[], mentions: readonly Mention[]): Mention[] {
  const isSwap = pieces.some((piece) => piece.kind === 'edit' && REPLACING.includes(piece.word));
  const foods = mentions.filter(({ food }) => food);
  const old = isSwap && foods.length > 1 && !foods.some(({ replaced }) => replaced) ? foods[0] : undefined;
  return mentions.map((mention) => (mention === old ? { ...mention, replaced: true } : mention));
}

/** Puts other foods where one was: in its item, or in its place. */
function swapFood(old: Mention, others: readonly Mention[], context: ParseContext): Changes {
  const { items, ontology, memory } = context;
  const unchanged = { edited: [], removed: [], further: [], missing: [] };
  const item = items.findLast(({ food = '' }) => isNamedBy(food, old, ontology));
  if (item) {
    const { food: before = '' } = item;
    const named = others.find(({ food }) => food)?.food;
    const found = named && resolveInSlot(ontology, named.candidates, undefined, memory)?.food;
    const isKind = found && (isAlike(found, before, ontology) || ontology.isA(found, before));
    if (!isKind) {
      const [next, ...more] = addItems(others, context);
      // It stays where it was. An unknown food is looked up with the line that names it.
      return next?.food !== undefined && more.length === 0
        ? { ...unchanged, edited: [renameSpec(next, item.key)] }
        : { ...unchanged, removed: [item.key], further: [...others] };
    }
    const { spec, left } = editItem(item, others, context);
    return { ...unchanged, edited: [spec], further: left };
  }
  const holder = findHolder(old, context);
  if (!holder) return { ...unchanged, missing: [old] };
  // "Swap the cheese for feta" takes away all cheese but that.
  const isOfKind = others.some(({ food }) =>
    food?.candidates.some(({ id }) => old.food?.candidates.some((kind) => ontology.isA(id, kind.id))),
  );
  const gone = { ...old, neg: true, replaced: false };
  const isDish = ontology.isComposite(holder.food ?? '');
  const { spec, left } = editItem(holder, [...(isOfKind && isDish ? [] : [gone]), ...others], context);
  return { ...unchanged, edited: [spec], further: left.filter((mention) => mention !== gone) };
}

/** The last item that has the food, whether somebody said so or it is usual there. */
function findHolder({ food }: Mention, context: ParseContext): ItemSpec | undefined {
  const { items, ontology } = context;
  const isMeant = (part: ItemSpec) =>
    food?.candidates.some(({ id }) => ontology.isA(part.food ?? '', id)) ?? false;
  return items.findLast(
    (item) =>
      item.extras?.some(isMeant) ||
      ontology
        .slots(item.food ?? '')
        .some((slot) => decideFills(slot, item, context).some(({ spec }) => isMeant(spec))),
  );
}
