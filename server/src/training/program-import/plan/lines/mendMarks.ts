import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark, Tag } from '../../marks/tags.ts';
import type { IsExercise } from '../../values/Reading.ts';
import type { PlanLine } from '../Fact.ts';
import { countTotal } from './amounts/countTotal.ts';
import { nameLetters } from './names/nameLetters.ts';
import { nameTwoWays } from './names/nameTwoWays.ts';
import { isEvent } from '../facts/readHead.ts';

type MendMark = (mark: Mark, index: number, line: PlanLine) => Mark;

const WEEKS_BEHIND = /^(.*\d)\s+((?:we?e?ks?|semanas?)\s*\d.*)$/iu;
/** "RPE 9 weeks 5-6" are two things. */
function partMark(mark: Mark): Mark[] {
  // "Dumbbell complex - 5 rounds with 35s"
  const [, rounds = '', load = ''] =
    (mark.tag === 'title' &&
      /^(\d+\s+(?:rounds|rondas|vueltas))(?:\s+(?:with|con)\s+(\d.*))?$/iu.exec(mark.text)) ||
    [];
  if (rounds)
    return [
      { ...mark, tag: 'rounds', text: rounds, end: mark.start + rounds.length },
      ...(load ? [{ ...mark, tag: 'load' as const, text: load, start: mark.end - load.length }] : []),
    ];
  // "Lower back's sore today" calls no day.
  if (mark.tag === 'title' && /['’]$/.test(mark.text)) return [];
  const [, number = '', event = ''] =
    (mark.tag === 'week' && /^(\p{L}+\s*\d+)\s+(\p{L}+)$/u.exec(mark.text)) || [];
  if (isEvent(event))
    return [
      { ...mark, text: number, end: mark.start + number.length },
      { tag: 'title', text: event, start: mark.end - event.length, end: mark.end },
    ];
  // "60 kg +5 kg/week"
  const [, base = '', step = ''] =
    (mark.tag === 'load' && /^(.*?)\s*(\+\s?\d[^/]*)\/$/u.exec(mark.text)) || [];
  if (step) {
    const start = mark.start + mark.text.indexOf(step);
    return [
      ...(base ? [{ ...mark, text: base, end: mark.start + base.length }] : []),
      { tag: 'step', text: step, start, end: start + step.length },
    ];
  }
  const [, amount, week] =
    (mark.tag !== 'week' && AMOUNTS.has(mark.tag) && WEEKS_BEHIND.exec(mark.text)) || [];
  if (!amount || !week) return [mark];
  return [
    { ...mark, text: amount, end: mark.start + amount.length },
    { tag: 'week', text: week, start: mark.end - week.length, end: mark.end },
  ];
}
const AMOUNTS: ReadonlySet<Tag> = new Set(['effort', 'load', 'reps', 'sets', 'rest', 'time', 'distance']);

const IS_BAND = /^(?:\p{L}+\s+)?(?:band|tubing)$|^(?:goma|banda|liga)\s+\p{L}+$/iu;
/** "Week 3 on: red band" tells how hard it is to pull. */
const markBand: MendMark = (mark) =>
  mark.tag === 'step' && IS_BAND.test(mark.text) ? { ...mark, tag: 'load' } : mark;

/** "Lower it slowly over 4 seconds" is how long each repetition takes. */
const noteOver: MendMark = (mark, index, { text, marks }) => {
  const [before, next] = [marks[index - 1], marks[index + 1]];
  const isOver = (name: Mark | undefined, time: Mark | undefined) =>
    name?.tag === 'exercise' && time?.tag === 'time' && /\sover\s*$/i.test(text.slice(0, time.start));
  if (isOver(mark, next)) return { ...mark, text: mark.text.replace(/\s+over$/i, '') };
  return isOver(before, mark) ? { ...mark, tag: 'tempo', text: `over ${mark.text}` } : mark;
};

/** "5 min bike sprints 20/40" lasts for 5 minutes. */
const noteTurns: MendMark = (mark, index, { marks }) =>
  mark.tag === 'time' &&
  /^\d+\/\d+$/.test(mark.text) &&
  marks[index - 1]?.tag === 'exercise' &&
  marks.slice(0, index).some(({ tag }) => tag === 'time') &&
  !hasTag({ marks }, 'rounds', 'sets')
    ? { ...mark, tag: 'note' }
    : mark;

const WITH_WEIGHTS = /^(?:dbs?|dumbbells?|kbs?|kettlebells?)\s/iu;
/** "10 DB thrusters (35s)" are done with a pair of 35. */
const markPair: MendMark = (mark, index, { text, marks }) => {
  const before = marks[index - 1];
  const isPair =
    mark.tag === 'rest' &&
    /^[1-5]\d\s?s$/.test(mark.text) &&
    hasTag({ marks }, 'reps') &&
    !hasTag({ marks }, 'sets') &&
    before?.tag === 'exercise' &&
    WITH_WEIGHTS.test(before.text) &&
    /^\s*\($/.test(text.slice(before.end, mark.start)) &&
    text[mark.end] === ')';
  return isPair ? { ...mark, tag: 'load' } : mark;
};

const RULES = [markBand, markPair, noteTurns, noteOver];

const SUPERSET = /\s+super-?\s?sett?(?:ed)?$/iu;
const SUPERSET_WITH = /^(.+?)(\s+super-?\s?sett?(?:ed)?\s+(?:with|w\/)\s+)(.+)$/iu;
/** "Curls and skullcrushers supersetted" and "curls supersetted with dips" take turns. */
const pairNames = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.flatMap((mark, index, all): Mark[] => {
    const [, name = '', gap = '', other = ''] =
      (mark.tag === 'exercise' && SUPERSET_WITH.exec(mark.text)) || [];
    if (gap) {
      const [end, start] = [mark.start + name.length, mark.end - other.length];
      return [
        { ...mark, text: name, end },
        { tag: 'turn', text: 'ss', start: start - 3, end: start - 1 },
        { ...mark, text: other, start },
      ];
    }
    const [said = ''] = (mark.tag === 'exercise' && SUPERSET.exec(mark.text)) || [];
    const before = all[index - 1];
    if (!said || before?.tag !== 'exercise') return [mark];
    const end = mark.end - said.length;
    const turn: Mark = {
      tag: 'turn',
      text: 'ss',
      start: Math.max(before.end, mark.start - 3),
      end: mark.start - 1,
    };
    return [turn, { ...mark, text: mark.text.slice(0, -said.length), end }];
  }),
});

const SETTINGS =
  /^\W*(?:(?:my|your|the|machine|seat|pin|bench|back\s?rest|pad)\s+)*(?:settings?|(?:seat|pin|back\s?rest|pad)\s+(?:heights?|positions?|numbers?))\s*[:=–-]|^\W*(?:altura|ajustes?)\s+(?:del?|de\s+los)\s+asientos?\s*[:=–-]/iu;
/** "Seat settings: leg press 4, chest press 3" */
function areSettings(line: PlanLine): boolean {
  const [head = ''] = SETTINGS.exec(line.text) ?? [];
  const isNamed = line.marks.some(({ tag, start }) => tag === 'exercise' && start >= head.length);
  return head !== '' && isNamed && !hasTag(line, 'sets', 'rounds', 'time', 'distance');
}

/** "Seat setting: 4" below an exercise is said of it. */
function noteSetting(line: PlanLine): PlanLine {
  const [head = ''] = SETTINGS.exec(line.text) ?? [];
  const text = line.text.trim();
  const isOne = head !== '' && line.role === 'work' && /^\s*\d+\W*$/.test(line.text.slice(head.length));
  return isOne
    ? { ...line, role: 'more', marks: [{ tag: 'note', text, start: 0, end: line.text.length }] }
    : line;
}

/** "Keep going like that adding 2.5" and the settings of machines name nothing that is done. */
const keepAdding = (line: PlanLine): PlanLine =>
  areSettings(line) ||
  listTexts(line, 'exercise').some((name) => /^(?:add(?:ing)?|sumando|subiendo)$/i.test(name))
    ? { ...line, role: 'talk', marks: [] }
    : line;

const GROUP_AHEAD = /^\W*((?:group|grupo)\s*[A-F1-6])(?=\s*[:=–-])/iu;
/** "Group A: 8 x 600 m" is for those who run with it. */
function noteGroup(line: PlanLine): PlanLine {
  const [said = '', text = ''] = GROUP_AHEAD.exec(line.text) ?? [];
  const note: Mark = { tag: 'note', text, start: said.length - text.length, end: said.length };
  return text ? { ...line, marks: [note, ...line.marks.filter(({ start }) => start >= note.end)] } : line;
}

const SCHEME = /^\W*(\d+)\s*[x×]\s*(\d+)\W*$/i;
/** "5x5" above all weeks is what the plan is called, and how all of it is done. */
function tellScheme(line: PlanLine): PlanLine {
  const [, sets = '', reps = ''] = (line.role === 'title' && SCHEME.exec(line.text)) || [];
  const [start, end] = [line.text.indexOf(sets), line.text.lastIndexOf(reps)];
  return sets
    ? {
        ...line,
        role: 'work',
        marks: [
          { tag: 'sets', text: sets, start, end: start + sets.length },
          { tag: 'reps', text: reps, start: end, end: end + reps.length },
        ],
      }
    : line;
}

/** "Hundred" above "roll-ups x 8" is one of them, and "core" is none. */
function nameAlone(line: PlanLine, next: PlanLine | undefined, isExercise: IsExercise): PlanLine {
  const [title, ...others] = line.marks;
  const isAlone =
    line.role === 'part' &&
    title?.tag === 'title' &&
    others.length === 0 &&
    line.text.trim() === title.text &&
    isExercise(title.text) &&
    next?.role === 'work' &&
    hasTag(next, 'exercise');
  return isAlone ? { ...line, role: 'work', marks: [{ ...title, tag: 'exercise' }] } : line;
}

/** "Workout - 2-3x week" above the only workout names the plan. */
const nameOnly = (line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine =>
  index === 0 &&
  line.role === 'day' &&
  hasTag(line, 'often') &&
  !hasTag(line, 'day', 'exercise') &&
  lines.every(({ role }, at) => at === 0 || role !== 'day')
    ? { ...line, role: 'title' }
    : line;

/** The lines as they are meant wherever one mark alone says too little, before anything else is read. */
export const mendMarks = (marked: readonly PlanLine[], isExercise: IsExercise): readonly PlanLine[] =>
  nameLetters(marked)
    .map(nameTwoWays)
    .map(noteSetting)
    .map(pairNames)
    .map(nameOnly)
    .map((line, index, all) => {
      const named = nameAlone(line, all[index + 1], isExercise);
      const parted = { ...named, marks: named.marks.flatMap(partMark) };
      // "Hi Joan, for your elbow: hold a tin. Lift it over 4 seconds." begins with the second one.
      const isFirst = all[index - 1]?.role === 'talk' && / over \d/.test(line.text);
      const told = tellScheme(noteGroup(keepAdding(isFirst ? { ...parted, isFurther: false } : parted)));
      return RULES.reduce(
        (mended, rule) => ({ ...mended, marks: mended.marks.map((mark, at) => rule(mark, at, mended)) }),
        told,
      );
    })
    .map(countTotal);
