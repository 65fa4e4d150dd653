import type { DescribeMemory, DescribeSession, ItemSpec } from './types.ts';

export const emptyMemory = (): DescribeMemory => ({ slotPrefs: {}, qtyPrefs: {}, classPrefs: {} });

export const newSession = (memory?: DescribeMemory): DescribeSession => ({
  items: [],
  memory: memory ? copyOf(memory) : emptyMemory(),
  seq: 0,
});

export const memoryKey = (...parts: [string, string, string?]) =>
  parts.filter((part) => part !== undefined).join('/');

/** Under which the amount of a food is remembered: on its own, or in a slot of such dishes. */
export const amountKey = (food: string, dish?: { family: string; slot: string }) =>
  dish ? memoryKey(dish.family, dish.slot, food) : memoryKey(food, 'amount');

/** What a session has learned counts more than what was known before. */
export function layerMemory(base: DescribeMemory | undefined, top: DescribeMemory): DescribeMemory {
  if (!base) return top;
  return {
    slotPrefs: { ...base.slotPrefs, ...top.slotPrefs },
    qtyPrefs: { ...base.qtyPrefs, ...top.qtyPrefs },
    classPrefs: { ...base.classPrefs, ...top.classPrefs },
  };
}

interface FoundSpec {
  spec: ItemSpec;
  parent?: ItemSpec;
  /** The slot of the parent that holds it; empty for an addition. */
  slot?: string;
}

export function findSpec(specs: readonly ItemSpec[], key: string): FoundSpec | undefined {
  for (const spec of specs) {
    if (spec.key === key) return { spec };
    for (const [slot, inside] of partsOf(spec)) {
      const found = findSpec(inside, key);
      if (found) return found.parent ? found : { ...found, parent: spec, slot };
    }
  }
  return undefined;
}

/** What an item holds: the foods of each slot, then its additions. */
export const partsOf = ({ slots = {}, extras = [] }: ItemSpec): [slot: string, specs: ItemSpec[]][] => [
  ...Object.entries(slots).map(([slot, { fills = [] }]): [string, ItemSpec[]] => [slot, fills]),
  ['', extras],
];

/** The specs with the one of that key changed, or removed when the change gives nothing. Nothing is changed in place. */
export function changeSpec(
  specs: readonly ItemSpec[],
  key: string,
  change: (spec: ItemSpec) => ItemSpec | undefined,
): ItemSpec[] {
  return specs.flatMap((spec) => {
    if (spec.key === key) return change(spec) ?? [];
    return key.startsWith(`${spec.key}.`) ? changeParts(spec, key, change) : spec;
  });
}

function changeParts(
  spec: ItemSpec,
  key: string,
  change: (spec: ItemSpec) => ItemSpec | undefined,
): ItemSpec {
  const { extras, slots } = spec;
  const changed: ItemSpec = { ...spec };
  if (slots) {
    changed.slots = Object.fromEntries(
      Object.entries(slots).map(([id, state]) => [
        id,
        state.fills ? { ...state, fills: changeSpec(state.fills, key, change) } : state,
      ]),
    );
  }
  if (extras) {
    const left = changeSpec(extras, key, change);
    if (left.length > 0) changed.extras = left;
    else delete changed.extras;
  }
  return changed;
}

/** The number of the next part of an item. Above the highest in use, so that no two parts ever share a key. */
export function nextPartKey(specs: readonly ItemSpec[], prefix: string): string {
  const numbers = specs.map(({ key }) =>
    key.startsWith(prefix) ? Number(key.slice(prefix.length).replace('~', '')) || 0 : 0,
  );
  return `${prefix}${Math.max(0, ...numbers) + 1}`;
}

/** A copy of plain data that may be changed. Not every phone has `structuredClone`. */
export const copyOf = <Data>(data: Data): Data => JSON.parse(JSON.stringify(data)) as Data;
