/*
 * Works out what fills one slot of a dish. Fills in the spec win; otherwise an optional slot stays
 * empty, and any other takes the remembered foods or, failing those, the defaults. Exclusions are
 * applied last, to whichever source won.
 */
import type { MealLanguage } from './language/MealLanguage.ts';
import type { Ontology } from './Ontology.ts';
import { memoryKey } from './session.ts';
import type { DescribeMemory, ItemSpec, Origin, SlotDef } from './types.ts';

export interface EngineContext {
  ontology: Ontology;
  memory: DescribeMemory;
  /** What names and labels are in. */
  language: MealLanguage;
}

export interface DecidedFill {
  spec: ItemSpec;
  origin: Origin;
}

/** The foods in a slot of a dish: what was said, else what was chosen last time, else the usual. */
export function decideFills(slot: SlotDef, spec: ItemSpec, context: EngineContext): DecidedFill[] {
  const { ontology } = context;
  const state = spec.slots?.[slot.id];
  const fills = state?.fills?.map((fill) => ({ spec: fill, origin: fill.origin }));
  // An empty list of fills counts as an answer: the slot stays empty and no default comes back.
  const decided = fills ?? (slot.include === 'optional' ? [] : decideUnsaid(slot, spec, context));
  const excluded = state?.excluded ?? [];
  return decided.filter(
    ({ spec: { food } }) => !excluded.some((id) => food !== undefined && ontology.isA(food, id)),
  );
}

function decideUnsaid(slot: SlotDef, spec: ItemSpec, { ontology, memory }: EngineContext): DecidedFill[] {
  // The "~" sets these keys apart from those of chosen fills: "a.milk~1" against "a.milk1".
  const keyOf = (number: number) => `${spec.key}.${slot.id}~${number}`;
  const family = ontology.family(spec.food ?? '');
  // Remembered foods that are unknown or don't fit the slot are skipped. If none is left, the
  // defaults apply.
  const remembered = (memory.slotPrefs[memoryKey(family, slot.id)] ?? []).filter(
    (food) => ontology.get(food) && ontology.fits(slot, food),
  );
  if (remembered.length > 0) {
    return remembered.map((food, index) => ({
      spec: { key: keyOf(index + 1), food, origin: 'remembered' },
      origin: 'remembered',
    }));
  }
  return (slot.defaults ?? []).flatMap((fill, index): DecidedFill[] => {
    const food = ontology.classDefault(fill.food);
    if (food === undefined) return [];
    // A default that names a class is resolved to a food, counts as assumed and keeps the class in
    // `said`.
    const origin = food === fill.food ? 'default' : 'assumed';
    return [
      {
        spec: {
          key: keyOf(index + 1),
          food,
          origin,
          ...(origin === 'assumed' && { said: fill.food }),
          ...(fill.qty && { qty: fill.qty, qtyOrigin: 'default' as const }),
        },
        origin,
      },
    ];
  });
}
