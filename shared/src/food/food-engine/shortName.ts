import type { FoodNode } from './types.ts';

const LONGEST = 28;

const isShort = (name: string) => !/[,(]/.test(name) && name.length <= LONGEST;

/** A name that fits a chip or a label. */
export function shortName({ name, aliases = [] }: FoodNode): string {
  if (isShort(name)) return name;
  const alias = aliases.find(isShort);
  return alias ? alias.charAt(0).toUpperCase() + alias.slice(1) : name;
}
