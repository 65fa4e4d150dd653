import type { FoodNode, MealLanguageId } from '../types.ts';

/** The food under its name in a language, where it has one. It can still be found by its English names. */
export function nameIn(language: MealLanguageId, node: FoodNode): FoodNode {
  const [name, ...aliases] = node.names?.[language] ?? [];
  if (name === undefined) return node;
  const { plural, ...rest } = node;
  const usual = node.defaultIn?.[language] ?? node.default;
  const english = [node.name, ...(plural ? [plural] : []), ...(node.aliases ?? [])];
  return { ...rest, name, aliases, names: { en: english, ...node.names }, ...(usual && { default: usual }) };
}
