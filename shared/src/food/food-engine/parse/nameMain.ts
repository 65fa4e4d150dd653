import type { FoodMatch } from '../Lexicon.ts';
import type { ItemSpec } from '../types.ts';
import { attachToDish } from './attach.ts';
import { foodSpec } from './foodSpec.ts';
import { leaveOutUsualMain } from './formDish.ts';
import { amountOf, type Mention } from './Mention.ts';
import type { ParseContext, ParseEntry } from './ParseContext.ts';

/** "Taco de pollo": what the dish is made of. False when it isn't made of such foods. */
export function nameMain(last: ParseEntry, mention: Mention, context: ParseContext): boolean {
  const { ontology } = context;
  const { key } = last.spec;
  const named = last.mention.food;
  // "Torta" may be a cake, "torta de jamón" is a sandwich.
  for (const candidate of named?.candidates ?? []) {
    if (!ontology.isComposite(ontology.classDefault(candidate.id) ?? candidate.id)) continue;
    const food = { ...named, candidates: [candidate] } as FoodMatch;
    const dish =
      candidate.id === last.spec.food ? last.spec : foodSpec({ ...last.mention, food }, context, { key });
    const { numbers: _, ...rest } = mention;
    if (!dish || !attachToDish(dish, { ...rest, numbers: [] }, context)) continue;
    leaveOutUsualMain(dish, context);
    // "Tacos de pollo x3" counts the tacos.
    const isCountedBehind = mention.numbers.length > 0 && mention.start === mention.foodStart;
    const counted = isCountedBehind && last.mention.numbers.length === 0 && amountOf(mention);
    if (counted) Object.assign(dish, { qty: counted, qtyOrigin: 'stated' });
    last.spec = dish;
    last.attaching = 'with';
    return true;
  }
  return false;
}

/** "Jugo de guayaba": which juice it is, and the pack knows no more of it than a juice. */
export function nameKindOf(
  spec: ItemSpec,
  { conn, foodStart, foodEnd }: Mention,
  { text }: ParseContext,
): true {
  const name = text.slice(foodStart, foodEnd).toLowerCase();
  const kind = conn === 'of' ? `de ${name}` : name;
  spec.unknownWords = [...(spec.unknownWords ?? []), kind];
  return true;
}
