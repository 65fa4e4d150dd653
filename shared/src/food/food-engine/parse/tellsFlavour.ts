import type { ItemSpec } from '../types.ts';
import type { Mention } from './Mention.ts';
import type { ParseContext } from './ParseContext.ts';

const FLAVOURS = ['protein-foods', 'cheeses', 'vegetables', 'seasonings', 'spreads', 'desserts', 'pastas'];

/** "Poptart strawberry" is one, and a "yogurt strawberries" has some in it: only what is told as its kind is in the singular. */
export function tellsFlavour(
  { food: host = '', unknownWords }: ItemSpec,
  { food, conn, det, numbers, unit }: Mention,
  isNext: boolean,
  { ontology, lexicon }: ParseContext,
): boolean {
  const id = food?.candidates[0]?.id;
  const isBehind = conn === undefined ? isNext : conn === 'and' && unknownWords !== undefined;
  if (!isBehind || !food || id === undefined || food.plural || det || numbers.length > 0 || unit)
    return false;
  const node = ontology.get(id);
  const isKind = ontology.inherited(host, 'kinds')?.some((kind) => ontology.isA(id, kind)) ?? false;
  const isSingular =
    ontology.isA(id, 'fruits') && /[^s]s$/.test(node ? (lexicon.namesOf(node)[0] ?? '') : '');
  // A bar or an ice cream is of chocolate, and popcorn has some beside it.
  const isSolid = ontology.isA(id, 'chocolate') && ontology.inherited(host, 'serving')?.unit !== 'serving';
  // "Crisps cheese and onion", "pot noodle chicken"
  const isOfPacket = ontology.isA(host, 'packets') && FLAVOURS.some((kind) => ontology.isA(id, kind));
  return isOfPacket || (isKind && (isSingular || isSolid));
}
