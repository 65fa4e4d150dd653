import { isAlike } from './isAlike.ts';

/**
 * Joins two changes of one record, field by field: what only one of them has changed is taken from that one. Where both
 * did, the first counts.
 */
export function joinFields<Fields extends object>(
  before: Fields | undefined,
  first: Fields,
  second: Fields,
): Fields {
  const old = (before ?? {}) as Record<string, unknown>;
  const theirs = second as Record<string, unknown>;
  const joined = { ...first } as Record<string, unknown>;
  for (const name of new Set([...Object.keys(first), ...Object.keys(second)])) {
    if (!isAlike(old[name] ?? null, joined[name] ?? null)) continue;
    if (theirs[name] === undefined) delete joined[name];
    else joined[name] = theirs[name];
  }
  return joined as Fields;
}

interface ItemRules<Item> {
  /** Tells an item from all others of its list, and is the same in each version. */
  nameOf: (item: Item, index: number) => string;
  join: (before: Item | undefined, first: Item, second: Item) => Item;
  /** Whether an item stays that only one side has removed. */
  outlivesRemoval: (before: Item, left: Item) => boolean;
}

/** Joins two changes of one list: new items of both, without those that one side has removed. */
export function joinItems<Item>(
  before: readonly Item[] | undefined,
  first: readonly Item[],
  second: readonly Item[],
  { nameOf, join, outlivesRemoval }: ItemRules<Item>,
): Item[] {
  const [known, here, there] = [before ?? [], first, second].map(
    (items) => new Map(items.map((item, index) => [nameOf(item, index), item] as const)),
  ) as [Map<string, Item>, Map<string, Item>, Map<string, Item>];
  const orderOfKnown = (items: Map<string, Item>) =>
    [...items.keys()].filter((name) => known.has(name) && here.has(name) && there.has(name));
  const isReordered = !isAlike(orderOfKnown(here), orderOfKnown(known));
  const [leading, other] = isReordered ? [here, there] : [there, here];

  return placeNames([...leading.keys()], [...other.keys()]).flatMap((name) => {
    const [old, mine, theirs] = [known.get(name), here.get(name), there.get(name)];
    if (mine !== undefined && theirs !== undefined) return [join(old, mine, theirs)];
    const left = mine ?? theirs;
    return left !== undefined && (old === undefined || outlivesRemoval(old, left)) ? [left] : [];
  });
}

/** The names of both lists: those that only the other has stand behind the one that they follow there. */
function placeNames(leading: readonly string[], other: readonly string[]): string[] {
  const isLeading = new Set(leading);
  const followers = new Map<string | null, string[]>([null, ...leading].map((name) => [name, []]));
  let last: string | null = null;
  for (const name of other) {
    if (isLeading.has(name)) last = name;
    else followers.get(last)?.push(name);
  }
  return [...followers].flatMap(([name, behind]) => (name === null ? behind : [name, ...behind]));
}

/**
 * Joins what two devices have changed of one record. The fields of a group make sense only together, so they come from one
 * of them. Null without a version that both build on.
 */
export const joinRecords =
  <Fields extends object>(...groups: readonly (readonly (keyof Fields & string)[])[]) =>
  (before: unknown, stored: unknown, sent: unknown): object | null => {
    if (!before) return null;
    const [known, theirs, ours] = [before, stored, sent] as Record<string, unknown>[];
    if (!known || !theirs || !ours) return null;
    const joined = joinFields(known, ours, theirs);
    for (const group of groups) {
      const isOurs = group.some((name) => !isAlike(known[name] ?? null, ours[name] ?? null));
      const source = isOurs ? ours : theirs;
      for (const name of group) {
        if (source[name] === undefined) delete joined[name];
        else joined[name] = source[name];
      }
    }
    return joined;
  };
