import { inDigits } from '../values/numbers.ts';
import type { Mark, MarkedLine } from './tags.ts';

/** "2 min", "as long as you need" and "full" */
const IS_REST =
  /\d|min|sec|seg|hour|hora|day|d[ií]a|rest|descans|paus|break|recup|recover|breath|respir|long|need|necesi|full|complet|enough|little|none|poco/i;

/** "2 min on the big ones" and "as long as your form holds" name one rest at most. */
const joinRests = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.reduce<Mark[]>((joined, mark) => {
    const before = joined.at(-1);
    if (mark.tag !== 'rest' || IS_REST.test(inDigits(mark.text))) return [...joined, mark];
    const isName = before?.tag === 'of' && /^ones?$/i.test(mark.text);
    return isName
      ? [...joined.slice(0, -1), { ...before, end: mark.end, text: text.slice(before.start, mark.end) }]
      : [...joined, { ...mark, tag: 'note' }];
  }, []);

const BELOW =
  /(?<!\p{L})(?:under|below|less\s+than|beyond|above|over|past|por\s+debajo\s+de|pases?\s+de)\s+$/iu;

const AS_LONG = /(?<!\p{L})as\s+long\s+$/iu;

/** "As long as it stays under RPE 9" asks for no RPE 9. */
const withoutLimits = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.filter(({ tag, start }) => {
    const before = text.slice(0, start);
    return !(tag === 'effort' && BELOW.test(before)) && !(tag === 'same' && AS_LONG.test(before));
  });

const AND = /\s+(?:and|y)(?:\s+(?:the|las?|los|el))?$/iu;

/** "2 more reps on everything and the plank 50 s" */
const cutNames = ({ marks }: MarkedLine): readonly Mark[] =>
  marks.map((mark) => {
    const text = mark.tag === 'of' ? mark.text.replace(AND, '') : mark.text;
    return text === mark.text ? mark : { ...mark, text, end: mark.start + text.length };
  });

const AFTER = /(?<!\p{L})(?:after|despu[eé]s\s+de|tras|pasad[ao]s?)\s+(?:the\s+|las?\s+)?$/iu;

/** "After the first week" begins with the second. */
const startAfter = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.map((mark) => {
    const start = mark.tag === 'week' ? AFTER.exec(text.slice(0, mark.start))?.index : undefined;
    return start === undefined ? mark : { ...mark, start, text: text.slice(start, mark.end) };
  });

/** "Main lifts off your maxes (squat 120, bench 90)" and "squat 120, bench 90, OHP 55" name each one's own. */
const pairMaxes = ({ marks }: MarkedLine): readonly Mark[] => {
  const maxes = marks.filter(({ tag, text }) => tag === 'best' && /^\d/.test(text));
  if (maxes.length < 2) return marks;
  return marks.flatMap((mark, index) => {
    const isOfAll = mark.tag === 'of' && marks[index + 1]?.tag === 'exercise';
    const isMax = mark.tag === 'load' && /^\d+$/.test(mark.text) && marks[index - 1]?.tag === 'exercise';
    return isOfAll ? [] : isMax ? { ...mark, tag: 'best' } : mark;
  });
};

/** "I do 3 rounds, start with 2" weighs nothing. */
const withoutCounts = ({ marks }: MarkedLine): readonly Mark[] =>
  marks.some(({ tag }) => tag === 'rounds')
    ? marks.filter(({ tag, text }) => !(tag === 'load' && /^\d$/.test(text)))
    : marks;

/** What can't be meant in a line that is said of others. */
export const repairRules = <Line extends MarkedLine>(line: Line): Line =>
  line.role === 'rule' || line.role === 'week'
    ? [joinRests, withoutLimits, cutNames, startAfter, pairMaxes, withoutCounts].reduce(
        (held, repair) => ({ ...held, marks: repair(held) }),
        line,
      )
    : line;
