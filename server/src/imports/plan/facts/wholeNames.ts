import type { Mark } from '../../marks/tags.ts';
import { isActivity } from '../../names/isActivity.ts';
import { COMPOUNDS, IS_LIFT } from '../../names/lifts.ts';
import { isStretching } from '../../names/nameExercise.ts';
import { nameToldMove } from '../../names/toldMoves.ts';
import type { IsExercise } from '../../values/Reading.ts';
import { isAim } from '../../work/partWork.ts';
import type { PlanLine } from '../Fact.ts';

const TO = String.raw`(?:with|w\/|using|holding|on(?:to)?|off|from|at|against|into|con|en|al?|sobre|desde|contra|sin)`;
const ITS = String.raw`(?:(?:the|an?|your|my|el|la|los|las|una?|unos|unas|tus?)\s+)*`;
const THINGS = String.raw`(?:\p{L}+\s+){0,2}(?:dumbbells?|dbs?|(?:\p{L}+\s+)?bars?|kettlebells?|kbs?|bells?|plates?|machines?|cables?|pulley|ropes?|bands?|box(?:es)?|bench(?:es)?|chairs?|steps?|stairs?|wall|floor|mat|balls?|towels?|stick|sofa|table|rail|rings?|straps|belt|backpack|knees?|toes|heels|forearms|elbows|mancuernas?|barra|banco|sillas?|pared|suelo|caj[oó]n|escal[oó]n|polea|m[aá]quina|gomas?|bandas?|toalla|palo|pelota|mesa|rodillas|talones|codos)`;
/** What one trains with or on, and does nothing of by itself. */
const IS_THING = new RegExp(String.raw`^(?:${TO}\s+)?${ITS}${THINGS}$`, 'iu');
const IS_LED = new RegExp(String.raw`^${TO}\s`, 'iu');
const LEADS_ON = new RegExp(String.raw`(?<!\p{L})${TO}\s+${ITS}$`, 'iu');
const BEHIND = new RegExp(
  String.raw`^\s+${TO}\s+${ITS}${THINGS}(?=\s*(?:$|[,;:()·&+.!?]|[-–—]\s|(?:for|x|×)\s*$))`,
  'iu',
);
const GRIP = /^(?:\p{L}+[\s-]){0,2}(?:grip|stance)$|^agarre(?:\s+\p{L}+){1,2}$/iu;
const SIGN = /[,;:()·&+.!?–—]/u;

type Pass = (line: PlanLine, isKnown: (name: string) => boolean) => readonly Mark[];

/** The mark with the words up to another place. */
const reach = ({ text }: PlanLine, mark: Mark, start: number, end: number): Mark => ({
  ...mark,
  text: text.slice(start, end),
  start,
  end,
});

/** "Bike or treadmill" is a choice also where no mark says it. */
const markOr: Pass = ({ text, marks }) =>
  marks.flatMap((mark, index) => {
    const next = marks[index + 1];
    const gap = next ? text.slice(mark.end, next.start) : '';
    const [said = '', or = ''] = /^\s+(or|o|u)\s+(?:(?:the|an?|el|la|una?)\s+)?$/iu.exec(gap) ?? [];
    const start = mark.end + said.indexOf(or);
    return or && mark.tag === 'exercise' && next?.tag === 'exercise'
      ? [mark, { tag: 'or', text: or, start, end: start + or.length }]
      : [mark];
  });

/** "Hamstring stretch with a towel: 30 s" and "step-ups on a | 10 cm step" are more than their first words. */
const reachOut: Pass = (line) =>
  line.marks.reduce<Mark[]>((joined, mark, index, all) => {
    const before = joined.at(-1);
    const isTorn =
      before?.tag === 'exercise' &&
      LEADS_ON.test(`${before.text} `) &&
      !line.text.slice(before.end, mark.start).trim();
    if (isTorn && mark.tag === 'note')
      return [...joined.slice(0, -1), reach(line, before, before.start, mark.end)];
    const [words = ''] =
      (mark.tag === 'exercise' && BEHIND.exec(line.text.slice(mark.end, all[index + 1]?.start))) || [];
    return [...joined, words ? reach(line, mark, mark.start, mark.end + words.length) : mark];
  }, []);

const LEADS_NOTE = /(?<!\p{L})(?:with|using|holding|on(?:to)?|off|from|against|con|sobre|desde|contra)\s+$/iu;

/** "Rows 3x8 with | the band round the door handle" */
const leadNotes: Pass = (line) =>
  line.marks.map((mark, index, all) => {
    const gap = line.text.slice(all[index - 1]?.end ?? 0, mark.start);
    const [lead = ''] = (mark.tag === 'note' && LEADS_NOTE.exec(gap)) || [];
    return lead ? reach(line, mark, mark.start - lead.length, mark.end) : mark;
  });

/** "Squats holding a dumbbell", "pull-ups 4x5 on the assisted machine" and "rows, narrow grip" name one exercise each. */
const joinThings: Pass = (line, isKnown) =>
  line.marks.reduce<Mark[]>((joined, mark, index, all) => {
    const lift = joined.findLast(({ tag }) => tag === 'exercise');
    const before = joined.at(-1);
    if (mark.tag !== 'exercise' || !lift || !before) return [...joined, mark];
    const ahead = line.text.slice(0, mark.start);
    const [lead = ''] = LEADS_ON.exec(ahead) ?? [];
    if (IS_THING.test(mark.text) && (lead || IS_LED.test(mark.text))) {
      const start = Math.max(before.end, mark.start - lead.length);
      // "Jumps onto the box or a bench"
      if (before.tag === 'or')
        return [...joined.slice(0, -1), { ...reach(line, mark, before.start, mark.end), tag: 'note' }];
      return before === lift && !SIGN.test(line.text.slice(lift.end, mark.start))
        ? [...joined.slice(0, -1), reach(line, lift, lift.start, mark.end)]
        : [...joined, { ...mark, tag: 'note', text: `${lead}${mark.text}`, start }];
    }
    if (!GRIP.test(mark.text) || isKnown(mark.text)) return [...joined, mark];
    // "Pull-ups 3x8, wide grip 3x8"
    const isOther = isAim(before) && all.slice(index + 1, index + 2).some(isAim);
    return [...joined, isOther ? { ...mark, text: `${mark.text} ${lift.text}` } : { ...mark, tag: 'note' }];
  }, []);

/** "Lie down and lift your hips | up" is one thing to do, and "(seat nice | and high)" none. */
const joinTold: Pass = (line, isKnown) =>
  line.marks.reduce<Mark[]>((joined, mark) => {
    const before = joined.at(-1);
    if (mark.tag !== 'exercise' || before?.tag !== 'note' || isKnown(mark.text)) return [...joined, mark];
    const gap = line.text.slice(before.end, mark.start);
    const whole = reach(line, before, before.start, mark.end);
    const isInBrackets =
      line.text.lastIndexOf('(', mark.start) > line.text.lastIndexOf(')', mark.start) &&
      /^\s+(?:(?:and|but|y|pero)\s+)?$/iu.test(gap);
    if (!gap.trim() && nameToldMove(whole.text))
      return [...joined.slice(0, -1), { ...whole, tag: 'exercise' }];
    return isInBrackets ? [...joined.slice(0, -1), whole] : [...joined, mark];
  }, []);

/** "Antagonists: press-ups 3x15" and "last 10 min grip: plate pinches" are headed by no exercise. */
const noteHead: Pass = (line, isKnown) => {
  const { text, marks, role } = line;
  const at = marks.findIndex(({ tag }) => tag === 'exercise');
  const next = marks.findIndex(({ tag }, index) => index > at && tag === 'exercise');
  const [head, name] = [marks[at], marks[next]];
  if (role !== 'work' || !head || !name || isKnown(head.text)) return marks;
  const between = marks.slice(at + 1, next);
  const aims = between.filter(isAim);
  const isHead =
    ((/^\s*:/.test(text.slice(head.end)) && isKnown(name.text)) ||
      (aims.length > 0 && between[0]?.tag === 'note')) &&
    between.every((mark) => isAim(mark) || mark.tag === 'note') &&
    !SIGN.test(text.slice((aims[0] ?? name).start, name.start));
  if (!isHead) return marks;
  const from = marks.findIndex((mark, index) => index <= at && (isAim(mark) || mark === head));
  const note = reach(line, head, marks[from]?.start ?? head.start, head.end);
  return [...marks.slice(0, from), { ...note, tag: 'note' }, ...marks.slice(at + 1)];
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

const MUSCLE = String.raw`(?:hamstrings?|quads?|cal(?:f|ves)|glutes?|hip\s+flexors?|hips?|chest|lats?|adductors?|shoulders?|gemelos?|cu[aá]driceps|isquios?|isquiotibiales|gl[uú]teos?|psoas|aductores|pectoral(?:es)?|cuello)`;
const MUSCLES = new RegExp(
  String.raw`(?<!\p{L})${MUSCLE}(?:\s*(?:,|,?\s+(?:and|y)\s|&|\+|\/)\s*(?:your\s+)?${MUSCLE}(?!\p{L}))+`,
  'iu',
);

/** "Stretches, hold each for 20 s: hamstrings, quads, calves" are three. */
const partStretches: Pass = ({ text, marks }) => {
  const head = marks.find(({ tag }) => tag === 'exercise');
  // "5 min stretching: calves, hips" is told of all.
  const isTimed = marks
    .slice(
      0,
      marks.findIndex((mark) => mark === head),
    )
    .some(isAim);
  const found = head && !isTimed && isStretching(head.text) ? MUSCLES.exec(text.slice(head.end)) : null;
  if (!head || !found) return marks;
  const from = head.end + found.index;
  const names = [...found[0].matchAll(new RegExp(MUSCLE, 'giu'))].map(({ 0: muscle, index }): Mark => {
    const start = from + index;
    const name = /estir/i.test(head.text) ? `estiramiento de ${muscle}` : `${muscle} stretch`;
    return { tag: 'exercise', text: name, start, end: start + muscle.length };
  });
  const others = marks.filter((mark) => mark.end <= from || mark.start >= from + found[0].length);
  return [...others.filter((mark) => mark !== head), ...names].toSorted(
    (one, other) => one.start - other.start,
  );
};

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

const PASSES: readonly Pass[] = [
  noteAllowed,
  partStretches,
  noteExamples,
  markOr,
  joinTold,
  reachOut,
  joinThings,
  leadNotes,
  noteHead,
];

/** The line with the names as they are meant: whole, and none for what only stands beside one. */
export function wholeNames(line: PlanLine, isExercise: IsExercise): PlanLine {
  const isKnown = (name: string) =>
    isExercise(name) || isActivity(name) || IS_LIFT.test(name) || COMPOUNDS.test(name);
  return PASSES.reduce((whole, pass) => ({ ...whole, marks: pass(whole, isKnown) }), line);
}
