import type { Mark } from '../../marks/tags.ts';
import { listNumbers } from '../../values/numbers.ts';
import type { PlanLine } from '../Fact.ts';

const REPEATS =
  /^\W*(?:(?:add|do|plus|suma|a[nñ]ade|mete)\s+)?(\d{1,2}|an?(?:other)?|one|two|three|una?|dos|tres|otr[oa])\s+(?:(?:more|extra)\s+)?(sprints?|hills?|repeats?|intervals?|efforts?|strides?|cuestas?|\d{3,4}s?)(?![\p{L}\d]|\s*(?:m|k|kg|lbs?)(?!\p{L}))/iu;

/** "Two more sprints each week" are sets of these, and of nothing else. */
export const addRepeats = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.reduce<Mark[]>((marks, mark) => {
    if (mark.start < (marks.at(-1)?.end ?? 0)) return marks;
    const found = mark.tag === 'step' ? REPEATS.exec(line.text.slice(mark.start)) : null;
    if (!found) return [...marks, mark];
    const [said, count = '', name = ''] = found;
    const end = mark.start + said.length;
    const start = end - name.length;
    const [sets = 1] = listNumbers(count);
    return [
      ...marks,
      { ...mark, text: `add ${sets} sets`, end: start },
      { tag: 'exercise', text: name, start, end },
    ];
  }, []),
});
