import type { Ontology } from './Ontology.ts';

const DRY_WORDS = ['dry', 'dried'];
const UNCOOKED_WORDS = ['uncooked', 'raw', ...DRY_WORDS];

/** The same food before it was cooked, which weighs something else: "white-rice-dry" for "white-rice". */
export const uncookedOf = (food: string, ontology: Ontology): string | undefined =>
  [`${food}-dry`, `${food}-raw`].find((id) => ontology.get(id));

/** What it becomes when it is cooked. */
export function cookedOf(food: string, ontology: Ontology): string | undefined {
  const cooked = food.replace(/-(dry|raw)$/, '');
  return cooked !== food && ontology.get(cooked) ? cooked : undefined;
}

/** The food as somebody says that it was weighed; nothing when the words don't change it. */
export function inSaidState(
  words: readonly string[],
  food: string | undefined,
  ontology: Ontology,
): string | undefined {
  if (food === undefined) return undefined;
  if (words.includes('cooked')) return cookedOf(food, ontology);
  if (!words.some((word) => UNCOOKED_WORDS.includes(word))) return undefined;
  const uncooked = uncookedOf(food, ontology);
  // No chicken is dry.
  return words.some((word) => DRY_WORDS.includes(word)) && uncooked?.endsWith('-raw') ? undefined : uncooked;
}
