import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { type Mark, SETS } from '../../marks/tags.ts';
import { isActivity } from '../../names/isActivity.ts';
import type { PlanLine } from '../Fact.ts';
import { withRemarks } from '../facts/listRemarks.ts';
import { isPartName } from '../facts/tellDay.ts';

/** The lines with a note for what stands by itself and for what is left to choose. */
export const mendWords = (lines: readonly PlanLine[]): readonly PlanLine[] =>
  lines
    .map(sayHow)
    .map(holdTools)
    .map(withoutFilms)
    .map(withoutHead)
    .map(addTitled)
    .map(keepEven)
    .map(trimNotes)
    .map(withoutScraps)
    .map(leaveCount)
    .map(withRemarks)
    .map(countWhole)
    .map(countInList)
    .map(countAlone)
    .map(keepChoice);

const TOOL =
  /^(?:the\s+)?(?:thera-?\s?bands?|(?:resistance|mini|loop)?-?\s?bands?|gomas?|banda\s+el[aá]stica)(?:\s+(?:behind|a?round|under|above|below|across|over|detr[aá]s|alrededor|bajo|sobre)\s+(?:de\s+)?(?:(?:your|the|both|tus?|la|las|el|los)\s+)?\p{L}+)?$/iu;
const HOLDS = /(?<!\p{L})(?:hold|aguanta\p{L}*|mant\p{L}*)\s+(?:for\s+|it\s+)?$/iu;

/** "External rotation, red band 3x15" and "chest press, band behind your back" are one exercise each, nobody lifts "hold 5s", and "21-15-9 deadlifts (100/70)" weigh so much. */
function holdTools(line: PlanLine): PlanLine {
  const isBehind = (start: number) => line.marks.some(({ tag, end }) => tag === 'exercise' && end <= start);
  return {
    ...line,
    marks: line.marks.map((mark): Mark => {
      const before = line.text.slice(0, mark.start);
      if (mark.tag === 'exercise' && TOOL.test(mark.text) && isBehind(mark.start))
        return { ...mark, tag: 'note' };
      if (mark.tag === 'load' && /^(?:\d|1[0-4])\s?s$/i.test(mark.text) && HOLDS.test(before))
        return { ...mark, tag: 'time' };
      const isLoad =
        mark.tag === 'reps' &&
        /^\d{2,3}\s?\/\s?\d{2,3}$/.test(mark.text) &&
        before.endsWith('(') &&
        isBehind(mark.start);
      return isLoad ? { ...mark, tag: 'load' } : mark;
    }),
  };
}

const HOW =
  /^\W*(?:(?:nice|really|very|super|keep\s+it|muy|bien)\s+(?:and\s+)?)*(?:slow(?:ly)?|gentl[ey]|controlled|steady|strict|careful(?:ly)?|explosive(?:ly)?|lento|despacio|suave|controlad[oa])(?:\s+(?:and|y)\s+\p{L}+)?\W*$/iu;

/** "Step downs 2x10. Slow!" is one exercise. */
const sayHow = (line: PlanLine): PlanLine =>
  line.role === 'work' && (line.isFurther === true || /!\s*$/.test(line.text)) && HOW.test(line.text)
    ? { ...line, role: 'more', marks: [] }
    : line;

const ADDED = /(?:\+|&|(?<!\p{L})(?:and|plus|y|m[aá]s))\s*$/iu;
/** "Mon - 5 km run + core" does some core as well. */
const addTitled = (line: PlanLine): PlanLine =>
  line.role === 'day'
    ? {
        ...line,
        marks: line.marks.map((mark, index, all) =>
          mark.tag === 'title' &&
          all.slice(0, index).some(({ tag }) => tag === 'exercise') &&
          ADDED.test(line.text.slice(all[index - 1]?.end, mark.start))
            ? { ...mark, tag: 'note', text: `+ ${mark.text}` }
            : mark,
        ),
      }
    : line;

const NUMBER = /(?<![\p{L}\d])(\d{1,2}|two|three|four|five|dos|tres|cuatro|cinco)\s+$/iu;

/** "10 mins 5.5kph" */
const SPEED = /\s+\d+(?:[.,]\d+)?\s*(?:km?ph|km\/h|mph)$/iu;
const UNIT = /^\s?(?:min(?:ute|uto)?s?|hours?|horas?)(?!\p{L})/iu;

/** "Dos series" are two, and "10-15 min" are minutes, where only one of the words is marked. */
const countWhole = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark, index, all) => {
    const from = all[index - 1]?.end ?? 0;
    const [unit] =
      (mark.tag === 'time' && /\d$/.test(mark.text) && UNIT.exec(line.text.slice(mark.end))) || [];
    const [speed] = (mark.tag === 'time' && SPEED.exec(mark.text)) || [];
    if (speed) return { ...mark, text: mark.text.slice(0, -speed.length), end: mark.end - speed.length };
    if (unit) return { ...mark, text: `${mark.text}${unit}`, end: mark.end + unit.length };
    if (/^alternate$/i.test(mark.text) && /^\s+days?(?!\p{L})/iu.test(line.text.slice(mark.end)))
      return { ...mark, text: 'alternate days' };
    const [said = ''] =
      /^(?:sets|series)$/i.test(mark.text) && mark.tag === 'sets'
        ? (NUMBER.exec(line.text.slice(from, mark.start)) ?? [])
        : [];
    return said ? { ...mark, text: `${said}${mark.text}`, start: mark.start - said.length } : mark;
  }),
});

const FILMED =
  /(?<!\p{L})(?:videos?|films?|clips?|photos?|v[ií]deos?|fotos?)\s+(?:of|de|del)\s+(?:\p{L}+\s+){0,2}$/iu;

/** "Send me a video of your squat in the first week" asks for no squats. */
function withoutFilms(line: PlanLine): PlanLine {
  const at = line.marks.findIndex(
    ({ tag, start }) => tag === 'exercise' && FILMED.test(line.text.slice(0, start)),
  );
  return at < 0 ? line : { ...line, marks: line.marks.slice(0, at) };
}

/** "Accessory: leg press 3x10" names one exercise. */
function withoutHead(line: PlanLine): PlanLine {
  const [head, next] = line.marks;
  const isNamed =
    head?.tag === 'exercise' &&
    (isPartName(head.text) ||
      // "Jogging: 1 min jog, 1 min walk"
      (isActivity(head.text) && listTexts(line, 'exercise').slice(1).some(isActivity)));
  const isHead =
    isNamed && (next?.tag === 'exercise' || isActivity(head.text)) && /^\s*:/.test(line.text.slice(head.end));
  return isHead ? { ...line, marks: line.marks.slice(1) } : line;
}

const OF_SETS =
  /^\s*(?:for|on|in|across|en|para)\s+(?:(?:all|every|each|the|tod[oa]s|las|cada)\s+)+(?:sets?|series?)/iu;

/** "5x5, same weight for all sets" is no weight of another exercise. */
const keepEven = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark) => {
    const [behind] = (mark.tag === 'same' && OF_SETS.exec(line.text.slice(mark.end))) || [];
    return behind ? { ...mark, tag: 'note', text: mark.text + behind, end: mark.end + behind.length } : mark;
  }),
});

const LEADS_ON = /\s+(?:with|and|then|con|y|luego)$/iu;

/** "Quick but relaxed with 2 min rest": the last word belongs to what follows. */
const trimNotes = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark) => {
    const [end = ''] = (mark.tag === 'note' && LEADS_ON.exec(mark.text)) || [];
    return end ? { ...mark, text: mark.text.slice(0, -end.length), end: mark.end - end.length } : mark;
  }),
});

const ANY_COUNT = /^(?:whatever|some|a\s+few|lo\s+que\s+(?:sea|quieras))\W*$/iu;
/** "Abs, whatever" aren't done to failure. */
const leaveCount = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark) =>
    mark.tag === 'reps' && ANY_COUNT.test(mark.text) ? { ...mark, tag: 'note' } : mark,
  ),
});

const SCRAP = /^(?:as|not|except|going|an?|to|of|on|in|the)(?:\s+(?:as|an?|to|of|the))*$/i;

/** "As a superset" has no note. */
const withoutScraps = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.filter(
    ({ tag, text }) =>
      !(tag === 'note' && SCRAP.test(text)) &&
      // "Friday: circuit, 3 rounds: 20 squats"
      !(tag === 'exercise' && /^circuit[oa]?$/i.test(text) && hasTag(line, 'rounds', 'clock')),
  ),
});

const COUNT = /^\W*(\d{1,2})(?=[\s.):])/;

/** "5 push-ups" below "10 swings" and "5 squats" are five. */
function countInList(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const countOf = ({ text }: PlanLine) => Number(COUNT.exec(text)?.[1]);
  const [first, next] = line.marks;
  const above = lines[index - 1];
  const isCount =
    first?.tag === 'number' &&
    /^\d+$/.test(first.text) &&
    next?.tag === 'exercise' &&
    /^\s+$/.test(line.text.slice(first.end, next.start)) &&
    !hasTag(line, ...SETS) &&
    above?.marks[0]?.tag === 'reps' &&
    COUNT.test(above.text) &&
    countOf(above) + 1 !== countOf(line);
  return isCount ? { ...line, marks: [{ ...first, tag: 'reps' }, ...line.marks.slice(1)] } : line;
}

/** "Squats x 5" are five of them. */
function countAlone(line: PlanLine): PlanLine {
  const [sets, ...others] = line.marks.filter(({ tag }) => SETS.includes(tag));
  const isAlone =
    line.role === 'work' &&
    sets?.tag === 'sets' &&
    others.length === 0 &&
    /^\d+$/.test(sets.text) &&
    /\p{L}\s*[x×]\s*$/u.test(line.text.slice(0, sets.start));
  return isAlone
    ? { ...line, marks: line.marks.map((mark) => (mark === sets ? { ...mark, tag: 'reps' } : mark)) }
    : line;
}

const PERSON =
  /^\s*(?:(?:for|para|the|las|los)\s+)*(?:women|men|girls|boys|ladies|guys|mujeres|hombres|chic[ao]s)(?!\p{L})/iu;
const OR = /^\s+(?:or|o)\s+(?:(?:the|el|la|los|las)\s+)?$/i;

/** "30 kg women, 40 kg men" and "use the 8 kg or the 12 kg" are for each to choose. */
function keepChoice(line: PlanLine): PlanLine {
  const personOf = ({ end }: Mark) => PERSON.exec(line.text.slice(end))?.[0];
  const all = line.marks.filter(({ tag }) => tag === 'load');
  const isEither =
    all.length === 2 && !hasTag(line, ...SETS) && OR.test(line.text.slice(all[0]?.end, all[1]?.start));
  const loads = isEither ? all : all.filter(personOf);
  const [first, last] = [loads[0], loads.at(-1)];
  if (!first || !last || first === last) return line;
  const [start, end] = [first.start, last.end + (personOf(last)?.length ?? 0)];
  const note: Mark = { tag: 'note', text: line.text.slice(start, end), start, end };
  return {
    ...line,
    marks: line.marks.flatMap((mark) =>
      mark === first ? note : mark.start >= start && mark.end <= end ? [] : mark,
    ),
  };
}
