import type { Mark } from '../../../marks/tags.ts';
import type { IsExercise } from '../../../values/Reading.ts';
import { isAim } from '../../../work/partWork.ts';
import type { PlanLine } from '../../Fact.ts';
import { passLine, type Pass, reach } from './namePass.ts';

const BEHIND =
  /(?<!\p{L})(?:after|before|tras|despu[eé]s\s+de|antes\s+de)\s+(?:(?:the|your|las?|los|el)\s+)?$/iu;
/** "Monday after squats: leg curls 3x12" tells when these are done. */
const notePlaces: Pass = (line) =>
  line.role !== 'work' && line.role !== 'day'
    ? line.marks
    : line.marks.map((mark, index, all) => {
        const [lead = ''] = (mark.tag === 'exercise' && BEHIND.exec(line.text.slice(0, mark.start))) || [];
        const isPlace = lead && all[index + 1] && /^\s*[:,]/.test(line.text.slice(mark.end));
        return isPlace ? { ...reach(line, mark, mark.start - lead.length, mark.end), tag: 'note' } : mark;
      });

const MUSCLES =
  /^(?:chest|back|shoulders?|triceps|biceps|arms|legs|core|abs|glutes|calves|pecho|espalda|hombros?|b[ií]ceps|tr[ií]ceps|brazos|piernas?|gl[uú]teos|core)$/iu;
const SIGN = /[,;:()·&+.!?–—]/u;

/** "Strength 30 min - split squats 3x8, planks 3x30 s" lasts as long as its parts. */
const isTotal = ({ text, marks }: PlanLine, [time, ...others]: readonly Mark[], name: Mark): boolean =>
  time?.tag === 'time' &&
  others.length === 0 &&
  /^\s*[-–—:(]\s*$/.test(text.slice(time.end, name.start)) &&
  marks.slice(marks.indexOf(name) + 1).some(({ tag }) => tag === 'sets');

const ENDS_HEAD = /^(?:\s+(?:workout|session|circuit|routine|entreno|rutina|circuito))?\s*:/iu;

/** "Antagonists: press-ups 3x15", "hotel room workout: 20 squats" and "last 10 min grip: plate pinches" are headed by no exercise. */
const noteHead: Pass = (line, isKnown) => {
  const { text, marks, role } = line;
  const at = marks.findIndex(({ tag }) => tag === 'exercise' || (tag === 'title' && role === 'part'));
  const next = marks.findIndex(({ tag }, index) => index > at && tag === 'exercise');
  const [head, name] = [marks[at], marks[next]];
  if (!head || !name || (isKnown(head.text) && !MUSCLES.test(head.text))) return marks;
  const between = marks.slice(at + 1, next);
  const aims = between.filter(isAim);
  const isHead =
    ((ENDS_HEAD.test(text.slice(head.end)) && isKnown(name.text)) ||
      (aims.length > 0 && between[0]?.tag === 'note')) &&
    between.every((mark) => isAim(mark) || mark.tag === 'note') &&
    !SIGN.test(text.slice((aims[0] ?? name).start, name.start));
  if (isTotal(line, between, name))
    return [
      ...marks.slice(0, head.tag === 'title' ? at + 1 : at),
      { ...reach(line, head, head.start, between[0]?.end ?? head.end), tag: 'note' },
      ...marks.slice(next),
    ];
  if (!isHead || role !== 'work') return marks;
  const from = marks.findIndex((mark, index) => index <= at && (isAim(mark) || mark === head));
  const note = reach(line, head, marks[from]?.start ?? head.start, head.end);
  return [...marks.slice(0, from), { ...note, tag: 'note' }, ...marks.slice(at + 1)];
};

/** "Hammer rotations: hold a hammer by its handle and turn the palm" tells how one of them is done. */
const noteHow: Pass = (line, isKnown) => {
  const { text, marks } = line;
  const at = marks.findIndex(({ tag }) => tag === 'exercise');
  const [head, ...behind] = marks.slice(at);
  const isHow =
    line.role === 'work' &&
    head &&
    behind.some(({ tag }) => tag === 'exercise') &&
    /^\s*:/.test(text.slice(head.end)) &&
    !behind.some((mark) => isAim(mark) || (mark.tag === 'exercise' && isKnown(mark.text)));
  if (!isHow) return marks;
  const start = text.length - text.slice(head.end).replace(/^[\s:]*/, '').length;
  return [...marks.slice(0, at + 1), { ...reach(line, head, start, text.trimEnd().length), tag: 'note' }];
};

const EXAMPLES =
  /\((?:(?:e\.?g\.?|like|such\s+as|any\s+of|p\.?\s*ej\.?|por\s+ejemplo|como)(?!\p{L})[^()]*|[^()]*(?<!\p{L})(?:whatever|etc|or\s+(?:similar|so|something)|lo\s+que\s+(?:sea|quieras)))[^()]{0,12}\)/giu;

/** "Something for the back (rows, chins, whatever)" asks for one of them. */
const noteExamples: Pass = ({ text, marks }) =>
  [...text.matchAll(EXAMPLES)].reduce((left, { 0: words, index }) => {
    const [start, end] = [index + 1, index + words.length - 1];
    const isWithin = (mark: Mark) => mark.start >= start && mark.end <= end;
    const isBehindName = left.some(({ tag, end: last }) => tag === 'exercise' && last <= start);
    if (!isBehindName || !left.some((mark) => isWithin(mark) && mark.tag === 'exercise')) return left;
    const note: Mark = { tag: 'note', text: text.slice(start, end), start, end };
    return [...left.filter((mark) => !isWithin(mark)), note].toSorted(
      (one, other) => one.start - other.start,
    );
  }, marks);

const FORBIDS = /(?<!\p{L})(?:no(?:\s+more)?|never|avoid|nada\s+de|evita\p{L}*)\s+(?:any\s+)?$/iu;
const ALLOWS =
  /^\s+(?:is|are|est[aá]n?)\s+(?:(?:all|also|perfectly|totally|absolutely)\s+)*(?:ok|okay|fine|allowed|bien|permitid[oa]s?)(?!\p{L})/iu;
const CLAUSE = /^[^.,;!?()]*/u;

/** "No bench for 3 weeks, but wall push-ups are fine" asks for neither. */
const noteAllowed: Pass = ({ role, text, marks }) =>
  role !== 'rule' || marks.some(({ tag }) => tag === 'step')
    ? marks
    : marks.reduce<Mark[]>((left, mark) => {
        if (mark.start < (left.at(-1)?.end ?? 0)) return left;
        const [no = ''] = FORBIDS.exec(text.slice(0, mark.start)) ?? [];
        const isSaid = mark.tag === 'exercise' && (no !== '' || ALLOWS.test(text.slice(mark.end)));
        const start = mark.start - no.length;
        const [words = ''] = CLAUSE.exec(text.slice(start)) ?? [];
        return [...left, isSaid ? { tag: 'note', text: words, start, end: start + words.length } : mark];
      }, []);

const IS_NOTHING = /^(?:\p{Lu}|one|it|them|this|that|these|those|all|each|both|uno|una)$/u;
/** "Abs at the end of A and C" names two days, "pick one" nothing, and "25 m pool" where one swims. */
const dropOthers: Pass = ({ text, marks }) =>
  marks.filter((mark) =>
    mark.tag === 'distance'
      ? !/^\s*(?:pool|piscina)/i.test(text.slice(mark.end))
      : mark.tag !== 'exercise' || !IS_NOTHING.test(mark.text),
  );

/** "Walk/jog: 1 min jog, 1 min walk" names both twice, and begins with the jog. */
const dropHeads: Pass = ({ text, marks }) => {
  const names = marks.filter(({ tag }) => tag === 'exercise');
  const count = names.findIndex(({ end }) => /^\s*:/.test(text.slice(end))) + 1;
  const [heads, others] = [names.slice(0, count), names.slice(count)];
  const isAgain = ({ text: head }: Mark) =>
    others.some(({ text: name }) => name.slice(0, 3).toLowerCase() === head.slice(0, 3).toLowerCase());
  return count > 1 && heads.every(isAgain) ? marks.filter((mark) => !heads.includes(mark)) : marks;
};

/** "Training A - chest, shoulder, triceps" is what a day is called. */
const nameDay: Pass = (line) => {
  const { role, marks } = line;
  const names = marks.filter(({ tag }) => tag === 'exercise');
  const muscles = names.flatMap(({ text }) => text.split(/[\s,/&+]+/));
  const isName = role === 'day' && muscles.length > 1 && muscles.every((word) => MUSCLES.test(word));
  const [first, last] = [names[0], names.at(-1)];
  if (!isName || !first || !last || marks.some(isAim)) return marks;
  const tag = marks.some((mark) => mark.tag === 'title') ? 'note' : 'title';
  return [
    ...marks.filter(({ end }) => end <= first.start),
    { ...reach(line, first, first.start, last.end), tag },
  ];
};

const PASSES: readonly Pass[] = [
  noteAllowed,
  notePlaces,
  dropOthers,
  dropHeads,
  nameDay,
  noteExamples,
  noteHow,
  noteHead,
];

/** The line without names for what looks like an exercise and is none. */
export const noteOthers = (line: PlanLine, isExercise: IsExercise): PlanLine =>
  passLine(PASSES, line, isExercise);
