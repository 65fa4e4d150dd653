import type { Mark, MarkedLine, Tag } from './tags.ts';

const UNIT = String.raw`(?:mins?|minutes?|minutos?|secs?|seconds?|segs?|segundos?|s|["'])`;
/** "90 s", "1:30", "1 min 30" and "minuto y medio" */
const TIME = new RegExp(
  String.raw`(?<![\p{L}\d:[]|(?<!\p{L})(?:the|los|las)\s)(?:\d{1,2}:\d\d|(?:(?:\d+(?:\s*[-–]\s*\d+)?|an?|one|una?)\s*|(?=minuto\s+y))${UNIT}(?:\s+(?:y\s+medio|and\s+a\s+half)|\s*\d\d(?![\d\s]*${UNIT}))?)(?![\p{L}\d]|\/km)`,
  'giu',
);
/** What else a sentence that is about rests alone may say. */
const OF_RESTS: readonly Tag[] = ['rest', 'of', 'exercise', 'time', 'sets', 'reps', 'load', 'number', 'note'];
/** "Rest 2 min on Mondays and 90 s on Fridays" */
const ON_DAYS = /^\W*(?:rest|descans\p{L}*)\W+(?:(?:for|durante|de)\s+)?\d/iu;
/** "Intervals: 10 min jog before, 2 min between" and "rest 90 s, 10 min bike first" are about more. */
const BEGINS =
  /^\W*(?:\p{L}+\s+){0,2}(?:rests?|resting|descans\p{L}*|recuper\p{L}*|pausas?|breaks?)(?!\p{L})|^\W*\d/iu;
const AROUND = /warm|calent|cool|stretch|estir|first|antes/i;
const BARE = /^\d{2,3}$/;
/** "2 min on number 1, resto 90 s" */
const OTHERS =
  /(?<!\p{L})(?:(?<=(?<!\p{L})(?:en|on|for|para|after|tras)\s+(?:(?:el|number|no\.)\s+)?)\d(?=\s*(?:[,;.]|$))|resto|otherwise|elsewhere|super-?\s?sets?|superseries?|bi-?series?)(?!\p{L})/giu;

/** "2 min, menos en el peso muerto, que son 3" and "1 min, en sentadilla 2" */
const MINUTES =
  /(?<=(?<!\p{L})(?:(?:son|are)|\d\s?min\p{L}{0,4}[^\d,;]{0,30}[,;]\s?(?:en|on|for)\s[^\d,;]{3,30})\s)\d(?=\s*(?:[,;.]|$))/giu;

const isWithin = (one: Mark, other: Mark) => one.start >= other.start && one.end <= other.end;
const isBeside = (one: Mark, other: Mark) => one.end <= other.start || one.start >= other.end;
const listFound = (text: string, words: RegExp, tag: Tag): Mark[] =>
  [...text.matchAll(words)].map(({ 0: found, index }) => ({
    tag,
    text: found,
    start: index,
    end: index + found.length,
  }));

/** The mark without what a rest takes of it: "los básicos 2" before "min" are "los básicos". */
function cutBefore(mark: Mark, rests: readonly Mark[], text: string): Mark[] {
  const rest = rests.find((one) => !isBeside(one, mark));
  if (!rest) return [mark];
  const left = text.slice(mark.start, rest.start).trimEnd();
  return left ? [{ ...mark, text: left, end: mark.start + left.length }] : [];
}

const BETWEEN = new RegExp(
  String.raw`^\W*(${TIME.source})\s+(?:(?:de\s+)?(?:rest|descanso)(?!\p{L})|(?:between|entre)\s+(?:(?:the|your|las|los)\s+)?(\p{L}{4,}))`,
  'iu',
);

/** "3 min between the squats, dont rush them" and "60 s rest, should take you 40 min" look like talk. */
function readTalk(line: MarkedLine): MarkedLine {
  const found = line.role === 'talk' ? BETWEEN.exec(line.text) : undefined;
  const [said = '', time = '', name = ''] = found ?? [];
  if (!time) return line;
  const start = said.indexOf(time);
  const marks: readonly Mark[] = [
    { tag: 'rest', text: time, start, end: start + time.length },
    ...(name ? [{ tag: 'of' as const, text: name, start: said.length - name.length, end: said.length }] : []),
  ];
  return { ...line, role: 'rule', marks };
}

const BREAKS = new RegExp(
  String.raw`^\W*(?:breaks|pausas|descansos)\W+(?:(?:of|de)\s+)?(${TIME.source})`,
  'iu',
);

/** "Breaks 90 seconds, no phone" is nothing to do. */
function readBreaks(line: MarkedLine): MarkedLine {
  const [said = '', time = ''] = (['work', 'talk'].includes(line.role) && BREAKS.exec(line.text)) || [];
  if (!time) return line;
  const { length: end } = said;
  const rest: Mark = { tag: 'rest', text: time, start: end - time.length, end };
  return { ...line, role: 'rule', marks: [rest, ...line.marks.filter(({ start }) => start >= end)] };
}

/** "2 min rest on squats, about a min on the rest": where one time is a rest, so are the others. */
export function findRests(written: MarkedLine): MarkedLine {
  const line = readBreaks(readTalk(written));
  const { role, text, marks } = line;
  const isOfRests = role === 'rule' && marks.some(({ tag }) => tag === 'rest');
  // "3 sets of 12 on everything, rest 60 s"
  const isOfSets = ['sets', 'reps'].every((one) => marks.some(({ tag }) => tag === one));
  const areTold = ON_DAYS.test(text) ? [...OF_RESTS, 'day' as const] : OF_RESTS;
  const isAlone =
    !isOfSets && BEGINS.test(text) && !AROUND.test(text) && marks.every(({ tag }) => areTold.includes(tag));
  if (!isOfRests || (!isAlone && marks.some(({ tag }) => tag === 'time'))) return line;
  const known = marks.flatMap((mark): Mark[] =>
    mark.tag === 'rest' ||
    (isAlone && (mark.tag === 'time' || (mark.tag !== 'number' && BARE.test(mark.text))))
      ? [{ ...mark, tag: 'rest' }]
      : [],
  );
  const said = [...listFound(text, TIME, 'rest'), ...(isAlone ? listFound(text, MINUTES, 'rest') : [])];
  const found = said.filter((one) =>
    isAlone ? !known.some((rest) => isWithin(one, rest)) : marks.every((mark) => isBeside(one, mark)),
  );
  const rests = [...known.filter((rest) => found.every((one) => isBeside(one, rest))), ...found];
  const others = marks
    .filter((mark) => !known.some(({ start }) => start === mark.start))
    .flatMap((mark) => cutBefore(mark, rests, text));
  const further = (isAlone ? listFound(text, OTHERS, 'of') : []).filter((one) =>
    [...rests, ...others].every((mark) => isBeside(one, mark)),
  );
  return {
    ...line,
    marks: [...rests, ...others, ...further].toSorted((one, other) => one.start - other.start),
  };
}
