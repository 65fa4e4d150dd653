import type { Mark } from '../marks/tags.ts';
import { listNumbers } from '../values/numbers.ts';
import { isAim } from './partWork.ts';

const TIMES = /^\s*[x×]\s*[x×]?$/i;
const SHARE_AND_REPS = /^(\d{2,3})%?\s*\/\s*(\d{1,2})$/;

/**
 * What stands before "x" and a weight: "3x100" behind "5x60" are three repetitions, "2x24 kg" behind "4x30 m" is a
 * pair, and "4 12x120 kg" are four sets of twelve. Lifters write "70/3x2" for two sets of three at 70%.
 */
export function countLifted(text: string, said: readonly Mark[]): Mark[] {
  const isListed = said.filter(({ tag }) => tag === 'load').length > 1;
  return said.reduce<Mark[]>((marks, mark, index) => {
    const count = marks.at(-1);
    const [, share, times] = (count?.tag === 'load' && SHARE_AND_REPS.exec(count.text)) || [];
    if (count && times && isAim(mark) && TIMES.test(text.slice(count.end, mark.start)))
      return [
        ...marks.slice(0, -1),
        { ...count, text: `${share}%` },
        { ...mark, tag: 'sets' },
        { ...count, tag: 'reps', text: times },
      ];
    const sign = count ? `${text.slice(count.end, mark.start)}${/^[x×]?/i.exec(mark.text)?.[0]}` : '';
    if (mark.tag !== 'load' || count?.tag !== 'sets' || !TIMES.test(sign)) return [...marks, mark];
    const [sets, reps] = listNumbers(count.text);
    const before = marks.slice(0, -1);
    if (reps !== undefined)
      return [
        ...before,
        { ...count, text: String(sets) },
        { ...count, tag: 'reps', text: String(reps) },
        mark,
      ];
    const isAimed = said.some((one, at) => isAim(one) && one.tag !== 'sets' && at !== index);
    if (sets === 2 && isAimed && !isListed)
      return [...before, { ...mark, start: count.start, text: text.slice(count.start, mark.end) }];
    // "Deadlift 1 x 205" is a single.
    return isListed || (sets === 1 && !isAimed)
      ? [...before, { ...count, tag: 'reps' }, mark]
      : [...marks, mark];
  }, []);
}
