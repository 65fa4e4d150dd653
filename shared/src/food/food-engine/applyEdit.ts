/*
 * Turns one edit into a new session and leaves the old one as it was. The edited spec is looked up
 * first; `changeOne` then picks the change by `op`, and the slot edits all go through `withSlot`.
 * Two kinds of edit also teach the memory: an amount, and a food picked for a class that was said.
 * Chosen foods are marked with the origin 'user', which `allow` relies on to lift earlier
 * exclusions.
 */
import { isOutsideFood } from './Lexicon.ts';
import { keepsMeasure } from './measure.ts';
import type { Ontology } from './Ontology.ts';
import { amountKey, changeSpec, findSpec, nextPartKey } from './session.ts';
import type { DescribeMemory, DescribeSession, EditOp, ItemSpec, SlotFood, SlotState } from './types.ts';

/** A new session with one edit made. An edit of something that is no longer there changes nothing. */
export function applyEdit(session: DescribeSession, edit: EditOp, ontology: Ontology): DescribeSession {
  const spec = findSpec(session.items, edit.key)?.spec;
  if (!spec) return session;
  if (edit.op === 'explode') {
    return {
      ...session,
      items: session.items.flatMap((item): ItemSpec[] => (item.key === edit.key ? edit.components : [item])),
    };
  }
  const items = changeSpec(session.items, edit.key, (found) => changeOne(found, edit, ontology));
  // `learnAmount` gets the session from before the edit, because the new items already carry the
  // origin 'user' and would hide that an amount was stated.
  if (edit.op === 'quantity') return { ...session, items, memory: learnAmount(session, edit, ontology) };
  // Who picks another milk means that one when they say "milk" again.
  if (edit.op !== 'food' || !spec.said || !ontology.isA(edit.food, spec.said)) return { ...session, items };
  // With "milk" said and "oat-milk" picked, this stores milk → oat-milk. A food outside the said
  // class teaches nothing.
  const classPrefs = { ...session.memory.classPrefs, [spec.said]: edit.food };
  return { ...session, items, memory: { ...session.memory, classPrefs } };
}

/** Who corrects an amount that nobody said means it the next time, too. Two eggs that become three are today's. */
function learnAmount(
  { items, memory }: DescribeSession,
  { key, qty }: Extract<EditOp, { op: 'quantity' }>,
  ontology: Ontology,
): DescribeMemory {
  const { spec, parent, slot } = findSpec(items, key) ?? {};
  const isPlain = !spec?.size && !parent?.size && slot !== '';
  if (!spec?.food || !isPlain || spec.qtyOrigin === 'stated' || isOutsideFood(spec.food)) return memory;
  // An amount inside a dish is kept by dish family and slot, apart from that of the food eaten on
  // its own. Variants of one dish share it.
  const dish = parent && slot ? { family: ontology.family(parent.food ?? ''), slot } : undefined;
  return { ...memory, qtyPrefs: { ...memory.qtyPrefs, [amountKey(spec.food, dish)]: qty } };
}

type EditOfOne = Exclude<EditOp, { op: 'explode' }>;

function changeOne(spec: ItemSpec, edit: EditOfOne, ontology: Ontology): ItemSpec | undefined {
  switch (edit.op) {
    case 'quantity':
      return { ...spec, qty: edit.qty, qtyOrigin: 'user' };
    case 'size':
      return { ...spec, size: edit.size };
    case 'food':
      return withFood(spec, edit.food, ontology);
    case 'slot': {
      // The new fills replace all earlier ones and are numbered from 1: "a.milk1", "a.milk2".
      const fills = edit.foods.map((food, index) => toChosen(`${spec.key}.${edit.slot}${index + 1}`, food));
      return withSlot(spec, edit.slot, (state) => allow({ ...state, origin: 'user', fills }, ontology));
    }
    case 'add':
      return withAdded(spec, edit, ontology);
    case 'remove':
      // The only case without a spec, which is how a removal reaches `changeSpec`.
      return undefined;
    case 'exclude':
      return withSlot(spec, edit.slot, (state) => ({
        ...state,
        excluded: [...new Set([...(state.excluded ?? []), edit.food])],
      }));
  }
}

/** Another food keeps the amount where it makes sense, and only the parts that it has, too. */
function withFood(spec: ItemSpec, food: string, ontology: Ontology): ItemSpec {
  // The wording, brand and said class belong to the old food and are dropped. `span` is taken out
  // here but put back below.
  const { text: _text, span, said: _said, brand: _brand, unknownWords: _words, slots, qty, ...kept } = spec;
  const { qtyOrigin, ...others } = kept;
  const left = Object.entries(slots ?? {}).filter(([slot]) => ontology.slot(food, slot));
  // A default amount was that of the old food, so it goes even when the unit would suit the new
  // one.
  const isMeasured = qty && qtyOrigin !== 'default' && keepsMeasure(ontology.get(food), qty.unit);
  return {
    ...others,
    food,
    origin: 'user',
    ...(span && { span }),
    ...(left.length > 0 && { slots: Object.fromEntries(left) }),
    ...(isMeasured && { qty, ...(qtyOrigin && { qtyOrigin }) }),
  };
}

function withAdded(spec: ItemSpec, edit: Extract<EditOp, { op: 'add' }>, ontology: Ontology): ItemSpec {
  const { slot: slotId, key: _, op: __, ...food } = edit;
  if (!slotId) {
    const extras = spec.extras ?? [];
    return { ...spec, extras: [...extras, toChosen(nextPartKey(extras, `${spec.key}.x`), food)] };
  }
  return withSlot(spec, slotId, (state) => {
    // A slot that holds one food swaps it, others add to what is there. The next key is still
    // worked out from the old fills, also when they are swapped out.
    const before = ontology.slot(spec.food ?? '', slotId)?.max === 1 ? [] : (state.fills ?? []);
    const added = toChosen(nextPartKey(state.fills ?? [], `${spec.key}.${slotId}`), food);
    return allow({ ...state, fills: [...before, added] }, ontology);
  });
}

const toChosen = (key: string, { food, qty }: SlotFood): ItemSpec => ({
  key,
  food,
  origin: 'user',
  ...(qty && { qty, qtyOrigin: 'user' as const }),
});

/**
 * A slot without state starts with the origin 'user' and no fills. Both the spec and its slots are
 * copied, so the old session keeps its own.
 */
const withSlot = (spec: ItemSpec, slot: string, change: (state: SlotState) => SlotState): ItemSpec => ({
  ...spec,
  slots: { ...spec.slots, [slot]: change(spec.slots?.[slot] ?? { origin: 'user' }) },
});

/** What is chosen now was not meant when it was ruled out before. */
function allow(state: SlotState, ontology: Ontology): SlotState {
  const { excluded, ...others } = state;
  // Picking cheddar lifts an exclusion of cheese, since cheddar is a kind of it. Fills of other
  // origins lift nothing, and an emptied list is left out altogether.
  const left = excluded?.filter(
    (id) => !state.fills?.some(({ food, origin }) => origin === 'user' && ontology.isA(food ?? '', id)),
  );
  return left?.length ? { ...others, excluded: left } : others;
}
