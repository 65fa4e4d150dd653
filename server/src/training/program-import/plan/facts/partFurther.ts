import { cutLine } from '../../marks/MarkedLine.ts';
import { SETS } from '../../marks/tags.ts';
import type { Clause } from './cutHeads.ts';
import { SAME_LIFT } from './readSayings.ts';

/** "5x10 of the same lift, then 50 chin-ups or rows" tells more of one, and what comes behind it. */
export function partFurther(clause: Clause): Clause[] {
  const { said } = clause;
  const same = said.marks.findIndex(({ tag, text }) => tag === 'same' && SAME_LIFT.test(text));
  const behind = said.marks.slice(same + 1);
  const name = behind.find(({ tag }) => tag === 'exercise');
  const first = behind.find(({ tag }) => SETS.includes(tag));
  if (same < 0 || !first || first.start > (name?.start ?? 0)) return [clause];
  const at = said.text.lastIndexOf(',', first.start) + 1 || first.start;
  return [cutLine(said, 0, at), cutLine(said, at)].map((part) => ({ ...clause, said: part }));
}
