import { hasTag } from '../../marks/MarkedLine.ts';
import { SETS } from '../../marks/tags.ts';
import { listNumbers } from '../../values/numbers.ts';
import { has } from '../Entry.ts';
import { listWork, type Place, type PlanLine } from '../Fact.ts';
import { type Now, tell } from './Now.ts';
import { readEntries } from './readEntries.ts';

/** "The second week the same, but 105 and 72.5" tells each lift its own weight, and is kept in words where others are as many. What else the line says is left. */
export function tellLoads(now: Now, said: PlanLine, place: Place, line: PlanLine): PlanLine {
  const loads = said.marks.filter(({ tag }) => tag === 'load');
  const values = loads.flatMap(({ text }) =>
    /\d\s*(?:,|\/|&|and|y)\s*\d/.test(text) ? listNumbers(text) : [],
  );
  if (!place.weeks || values.length < 2 || loads.length > 1 || hasTag(said, 'exercise', 'of', ...SETS))
    return said;
  const lifted = listWork(now.facts).filter(({ sets }) => sets.some((set) => has(set, 'WEIGHT')));
  const names = [...new Set(lifted.map(({ called }) => called))];
  if (names.length === values.length)
    for (const [index, value] of values.entries()) {
      const text = String(value);
      const [sets] = readEntries(
        { text, marks: [{ tag: 'load', text, start: 0, end: text.length }] },
        now.context,
      );
      const of = names.slice(index, index + 1);
      if (sets) tell(now, line, place, { is: 'said', saying: { of, sets } });
    }
  else tell(now, line, place, { is: 'note' });
  return { ...said, marks: said.marks.filter(({ tag }) => tag !== 'load') };
}
