import type { Ontology } from '../Ontology.ts';
import type { ItemSpec, LookupRequest } from '../types.ts';

/** What to look up for an item: a dish of a restaurant, unknown words, or a food whose values are only a placeholder. */
export function toLookupRequest(
  spec: ItemSpec,
  ontology: Ontology,
  lineText?: string,
): LookupRequest | undefined {
  const { food, text, brand, unknownWords = [], span } = spec;
  const phrase = span && lineText?.slice(...span).trim();
  const written = phrase ? { phrase } : {};
  if (food === undefined) return text ? { text, ...(brand && { brand }), ...written } : undefined;
  const node = ontology.get(food);
  const fallback = { fallbackFood: food, ...written };
  if (brand) {
    const words = phrase ? withoutBrand(phrase, brand, ontology) : '';
    return { text: words || node?.name || text || '', brand, ...fallback };
  }
  if (unknownWords.length > 0) {
    // As it was said: "wonton soup" is a soup, not the chicken soup that stands in for any.
    const name = text ?? ontology.get(spec.said)?.name ?? node?.name ?? '';
    const line = lineText?.toLowerCase() ?? '';
    const isAfter = line.indexOf(unknownWords[0] ?? '') > (span?.[0] ?? Infinity);
    const words = isAfter ? [name, ...unknownWords] : [...unknownWords, name];
    return { text: words.join(' ').trim(), ...fallback };
  }
  return node?.nutrition?.status === 'stub' ? { text: node.name, ...fallback } : undefined;
}

function withoutBrand(phrase: string, brand: string, ontology: Ontology): string {
  const node = ontology.get(brand);
  const names = node ? [node.name, ...(node.aliases ?? [])] : [];
  return names
    .reduce((text, name) => text.replace(wholeWords(name), ' '), phrase)
    .replace(/\s+/g, ' ')
    .trim();
}

/** Taken literally: a bracket in a name is a bracket. Letters at its ends must not go on. */
const wholeWords = (name: string) =>
  new RegExp(`(?<![\\p{L}\\p{N}])${name.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')}(?![\\p{L}\\p{N}])`, 'giu');
