import { HAS_SETS } from '../lines/planLines.ts';
import { saysOnlySets } from '../sets/readSets.ts';

export interface SetsOfWeek {
  /** What all exercises have. */
  rest: string;
  title: string;
  /** Lines that name the exercises, with the sets that some of them have for themselves. */
  tellOwn: (line: string) => string;
}

/** "3x8 (plank 20 s)", "3x8, deadlift 2x5" and "3x8 (easy)" */
const WITH_MORE = /^(\d[^(),;]*?)\s*(?:\(([^()]+)\)|[,;]\s*([^()]+?))[\s.]*$/;
const OWN = /^(\p{L}[^\d@:]*?)[\s@:]*(\d.*)$/u;
const BETWEEN = /\s*[,;+&]\s*|\s+(?:and|y)\s+/i;

/** "Fri: " and the exercises behind it */
function partNames(line: string): [head: string, names: string[]] {
  const [head = ''] = /^[^:]*:\s*/.exec(line) ?? [];
  return [head, line.slice(head.length).split(BETWEEN)];
}
const toPlain = (name: string): string => name.toLowerCase().replaceAll(/^\W+|s?\W*$/g, '');

/** What a week says of all exercises, of single ones among them, and of itself. */
export function readSetsOfWeek(rest: string, lines: readonly string[]): SetsOfWeek {
  const plain = { rest, title: '', tellOwn: (line: string) => line };
  const [, all = '', bracketed, listed] = WITH_MORE.exec(rest) ?? [];
  const more = bracketed ?? listed ?? '';
  if (!more || !HAS_SETS.test(all.replace(/\s*(?:sets\s+of|series\s+de)\s*/i, 'x')) || !saysOnlySets(all))
    return plain;
  const [, count = '1'] = /^(\d+)/.exec(all) ?? [];
  const own = more.split(BETWEEN).map((part) => {
    const [, name = '', value = ''] = OWN.exec(part) ?? [];
    const isNamed = (one: string) => name !== '' && toPlain(one) === toPlain(name);
    if (!lines.some((line) => partNames(line)[1].some(isNamed))) return undefined;
    // "Plank 20 s" is done as often as all others, and "deadlift 65%" with as many repetitions.
    const sets = /\dx\d|sets|series/i.test(value)
      ? value
      : /\d\s*(?:%|kgs?|lbs?)\W*$/i.test(value)
        ? `${all.replace(/\s*(?:@|at\s|al?\s).*$/i, '')} @ ${value}`
        : `${count}x${value}`;
    return { isNamed, sets };
  });
  if (own.every((one) => one !== undefined)) {
    const tellOwn = (line: string) => {
      const [head, names] = partNames(line);
      const sets = names.map((name) => own.find(({ isNamed }) => isNamed(name))?.sets);
      return sets.some(Boolean)
        ? head + names.map((name, index) => `${name} ${sets[index] ?? all}`).join(', ')
        : line;
    };
    return { rest: all, title: '', tellOwn };
  }
  return bracketed && !HAS_SETS.test(bracketed) && !saysOnlySets(bracketed) && !own.some(Boolean)
    ? { ...plain, rest: all, title: bracketed }
    : plain;
}
