import { hasTag, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import { type Mark, SETS, type Tag } from '../../marks/tags.ts';
import { readRest } from '../../values/readRest.ts';
import type { PlanLine, Rest } from '../Fact.ts';

/** A rest with the marks that tell whose it is, or when. */
export interface SaidRest {
  /** Several are told one after the other. */
  seconds: readonly number[];
  behind: Rest['behind'] | undefined;
  names: readonly Mark[];
  /** "Everything but the planks" */
  but: readonly Mark[];
  /** What stands around it. */
  words: readonly string[];
}

const NAMES: ReadonlySet<Tag> = new Set(['exercise', 'of', 'day', 'week', 'title', 'turn']);
const OF_RESTS: ReadonlySet<Tag> = new Set([...NAMES, 'rest', 'note', 'number']);

/** Whether a line tells who rests how long, and nothing else. */
export const isOfRests = (line: PlanLine): boolean =>
  hasTag(line, 'rest') && line.marks.every(({ tag }) => OF_RESTS.has(tag));

/** "Rest 3 min between the chin-ups, and finish with 2x20 s of hangs" says two things. */
export function partRests(line: PlanLine): { rests: PlanLine; work: PlanLine } {
  // "Run 4x4 min with 3 min of walking between" says nothing of the squats.
  const [name, ...others] = line.marks.filter(({ tag }) => tag === 'exercise');
  const isOwn =
    name !== undefined &&
    others.length === 0 &&
    hasTag(line, 'sets') &&
    line.marks.findIndex(({ tag }) => tag === 'rest') > line.marks.indexOf(name);
  if (isOwn) return { rests: withoutTags(line, 'rest'), work: line };
  const aim = line.marks.findIndex(({ tag }) => SETS.includes(tag));
  const [before, first] = [line.marks[aim - 1], line.marks[aim]];
  const isNamed = before?.tag === 'exercise' && !line.text.slice(before.end, first?.start).trim();
  const from = isNamed ? aim - 1 : aim;
  const last = line.marks.findLastIndex(({ tag }) => tag === 'rest');
  const isAhead = last >= 0 && last < from;
  const [ahead, behind] = [line.marks.slice(0, from), line.marks.slice(from)];
  return isAhead
    ? {
        rests: onlyTags({ ...line, marks: ahead }, 'rest', 'exercise', 'of'),
        work: { ...line, marks: behind },
      }
    : { rests: onlyTags(line, 'rest'), work: withoutTags(line, 'rest') };
}

const PARTS = /[,;/]|(?<!\p{L}|\d\p{L}{0,2}\s)(?:and|then|but|y|luego|pero)(?!\p{L})/iu;
const EXCEPT = /(?<!\p{L})(?:except|but|apart|not|salvo|menos|excepto)(?!\p{L})/iu;

const OF_ROUNDS =
  /(?<!\p{L})(?:both|amb[oa]s|l[oa]s\s+dos(?!\s+\p{L})|rounds?|vueltas?|rondas?|circuit\p{L}*|(?:each|every)\s+(?:time\s+)?through|super-?\s?se\p{L}+|(?:bi|tri)-?series?|pairs?|parejas?|laps?)(?!\p{L})|after\s+[A-G]\d/iu;
const OF_EACH =
  /(?<!\p{L})(?:after|tras|despu[eé]s\s+de)\s+(?:each|every|cada)\s+(?:one|exercise|un[oa]|ejercicio)(?!\p{L})/iu;
const OF_EXERCISES =
  /(?<!\p{L})(?:between|within|after|entre|tras)\s+(?:(?:the|each|every|cada|los)\s+)*(?:two|reps?|repeticiones|exercises?|moves?|stations?|machines?|them|ejercicios?|estaci\p{L}+|m[aá]quinas?)(?!\p{L})|(?:between|entre)\s+[A-G]\d/iu;
const OF_SETS = /(?<!\p{L})(?:sets?|series?)(?!\p{L})/iu;

const NONE = /^\W*(?:no|sin|0)(?![\p{L}\d])/iu;

export const readBehind = (words: string): Rest['behind'] | undefined =>
  OF_EACH.test(words)
    ? 'each'
    : OF_EXERCISES.test(words)
      ? 'exercise'
      : OF_ROUNDS.test(words)
        ? 'round'
        : OF_SETS.test(words)
          ? 'set'
          : undefined;

const runOf = (marks: readonly Mark[]): readonly Mark[] => {
  const end = marks.findIndex(({ tag }) => !NAMES.has(tag));
  return end < 0 ? marks : marks.slice(0, end);
};

/** How many of the names behind a rest are its own: of "3 min on squats, rows 2 min" the squats. */
function countOwn(text: string, rest: Mark, names: readonly Mark[], [next, behind]: readonly Mark[]): number {
  const gaps = names.map(({ start }, index) => text.slice((names[index - 1] ?? rest).end, start));
  const other = gaps.findIndex((gap) => EXCEPT.test(gap));
  const last = names.at(-1);
  if (other >= 0 || !last || next?.tag !== 'rest') return other < 0 ? names.length : other;
  if (PARTS.test(gaps[0] ?? '')) return 0;
  // "2 min on squats and rows 60 s on curls"
  const isLed = behind && NAMES.has(behind.tag) && !PARTS.test(text.slice(next.end, behind.start));
  const part = gaps.findLastIndex((gap) => PARTS.test(gap));
  return isLed || part < 0 || PARTS.test(text.slice(last.end, next.start)) ? names.length : part;
}

/** The rests of a sentence, each with its names: "3 min on squats, 2 min on rows" and "squats 3 min, rows 2 min". */
export function readRests({ text, marks }: PlanLine): SaidRest[] {
  const said = marks.filter(({ tag }) => tag !== 'note' && tag !== 'number');
  const taken = new Set<Mark>();
  return said.flatMap((rest, at): SaidRest[] => {
    if (rest.tag !== 'rest') return [];
    const ahead = runOf(said.slice(0, at).toReversed()).toReversed();
    const behind = runOf(said.slice(at + 1));
    const further = said.slice(at + 1 + behind.length);
    const own = behind.slice(0, countOwn(text, rest, behind, further));
    // "RPE 8 on everything, 2 min rest on the squats"
    const [before, last] = [said[at - 1 - ahead.length], ahead.at(-1)];
    const isOfOther = own.length > 0 && before && last && before.tag !== 'rest';
    const near = [...(isOfOther ? [] : ahead.filter((mark) => !taken.has(mark))), ...own];
    // "Main lift: 5x5, rest 3 min", and not "5 kg more on squats, rest 3 min"
    const names =
      near.length > 0 || hasTag({ marks: said }, 'step')
        ? near
        : said.slice(0, at).filter((mark) => NAMES.has(mark.tag) && !taken.has(mark));
    for (const mark of names) taken.add(mark);
    // "90 s between the 400s"
    const next = said.slice(at + 1).find(({ tag }) => tag !== 'distance' && tag !== 'of');
    const words = [
      ...names.flatMap((name) => (name.tag === 'of' ? name.text : [])),
      text.slice(rest.end, next?.start).split(PARTS)[0] ?? '',
      text
        .slice(said[at - 1]?.end ?? 0, rest.start)
        .split(PARTS)
        .at(-1) ?? '',
    ];
    if (NONE.test(rest.text)) return [];
    // "No rest between the two, then 90 s"
    const isBehindTurns = said.slice(0, at).some(({ tag, text: none }) => tag === 'rest' && NONE.test(none));
    return [
      {
        seconds: readRest(rest.text),
        names,
        but: further[0]?.tag === 'rest' ? [] : behind.slice(own.length),
        behind: words.map(readBehind).find(Boolean) ?? (isBehindTurns ? 'round' : undefined),
        words,
      },
    ];
  });
}
