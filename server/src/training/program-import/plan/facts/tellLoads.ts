import { hasTag, listTexts, withoutTags } from '../../marks/MarkedLine.ts';
import { SETS } from '../../marks/tags.ts';
import { type Place, type PlanLine } from '../Fact.ts';
import { type Now, tell } from './Now.ts';

const SEVERAL = /\d\s*(?:,|\/|&|and|y)\s*\d/;

/** "The second week the same, but 105 and 72.5" is kept in words, since no lift gets both. What else the line says is left. */
export function tellLoads(now: Now, said: PlanLine, place: Place, line: PlanLine): PlanLine {
  const areSeveral = listTexts(said, 'load').some((load) => SEVERAL.test(load));
  if (!place.weeks || !areSeveral || hasTag(said, 'exercise', 'of', ...SETS)) return said;
  tell(now, line, place, { is: 'note' });
  return withoutTags(said, 'load');
}
