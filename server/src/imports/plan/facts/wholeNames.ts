import type { Mark } from '../../marks/tags.ts';
import { isActivity } from '../../names/isActivity.ts';
import { COMPOUNDS, IS_LIFT } from '../../names/lifts.ts';
import { isStretching } from '../../names/nameExercise.ts';
import { nameToldMove } from '../../names/toldMoves.ts';
import type { IsExercise } from '../../values/Reading.ts';
import { isAim } from '../../work/partWork.ts';
import type { PlanLine } from '../Fact.ts';

const TO = String.raw`(?:with|w\/?|using|holding|on(?:to)?|off|from|at|against|into|con|en|al?|sobre|desde|contra|sin)`;
const ITS = String.raw`(?:(?:the|an?|your|my|el|la|los|las|una?|unos|unas|tus?)\s+)*`;
const THINGS = String.raw`(?:\p{L}+\s+){0,2}(?:dumbbells?|dbs?|(?:\p{L}+\s+)?bars?|kettlebells?|kbs?|bells?|plates?|machines?|cables?|pulley|ropes?|bands?|box(?:es)?|bench(?:es)?|chairs?|steps?|stairs?|wall|floor|mat|balls?|towels?|stick|sofa|table|rail|rings?|straps|belt|backpack|knees?|toes|heels|forearms|elbows|mancuernas?|barra|banco|sillas?|pared|suelo|caj[oó]n|escal[oó]n|polea|m[aá]quina|gomas?|bandas?|toalla|palo|pelota|mesa|rodillas|talones|codos|pause|pausa)(?:\s+el[aá]stic[ao]s?)?`;
/** What one trains with or on, and does nothing of by itself. */
const IS_THING = new RegExp(String.raw`^(?:${TO}\s+)?${ITS}${THINGS}$`, 'iu');
const IS_LED = new RegExp(String.raw`^${TO}\s`, 'iu');
const LEADS_ON = new RegExp(String.raw`(?<!\p{L})${TO}\s+${ITS}$`, 'iu');
const BEHIND = new RegExp(
  String.raw`^\s+(?:work|drills?|${TO}\s+${ITS}${THINGS})(?=\s*(?:$|[,;:()·&+.!?]|[-–—]\s|(?:for|x|×)\s*$))`,
  'iu',
);
const TOOL =
  /^(?:barbell|dumbbells?|dbs?|kettlebells?|kbs?|cable|machine|smith|bands?|barra|mancuernas?|polea|m[aá]quina|gomas?)$/iu;
const GRIP = /^(?:\p{L}+[\s-]){0,2}(?:grip|stance)$|^agarre(?:\s+\p{L}+){1,2}$/iu;
const SIGN = /[,;:()·&+.!?–—]/u;

export type Pass = (line: PlanLine, isKnown: (name: string) => boolean) => readonly Mark[];

/** The mark with the words up to another place. */
export const reach = ({ text }: PlanLine, mark: Mark, start: number, end: number): Mark => ({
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

/** "Bike, elliptical or a swim" leaves three to choose from. */
const markList: Pass = ({ text, marks }) =>
  marks.flatMap((mark, index) => {
    const [next, or, last] = marks.slice(index + 1);
    const isListed =
      mark.tag === 'exercise' &&
      next?.tag === 'exercise' &&
      or?.tag === 'or' &&
      last?.tag === 'exercise' &&
      /^\s*,\s*$/.test(text.slice(mark.end, next.start));
    return isListed ? [mark, { ...or, start: mark.end, end: mark.end + 1 }] : [mark];
  });

/** "Rest, or 40 min on the bike" and "Sunday: nothing or a walk" leave it open whether anything is done. */
const noteRest: Pass = ({ text, marks }) => {
  const at = marks.findIndex(({ tag }) => tag === 'or');
  const [or, title] = [marks[at], marks[at - 1]];
  const isTitle = title?.tag === 'title';
  const from = (isTitle ? marks[at - 2] : title)?.end ?? 0;
  const words = text.slice(from, or?.start).replaceAll(/^[^\p{L}]+|[^\p{L}]+$/gu, '');
  const isOpen = or && words && (isTitle || !title || title.tag === 'day') && marks[at + 1];
  if (!isOpen) return marks;
  const note: Mark = { ...or, tag: 'note', text: `${or.text} ${words.toLowerCase()}` };
  return [...marks.slice(0, isTitle ? at - 1 : at), ...marks.slice(at + 1), note];
};

/** "Snatch pull: 95% of snatch" weighs as much of another lift. */
const joinShares: Pass = (line) =>
  line.marks.reduce<Mark[]>((joined, mark) => {
    const before = joined.at(-1);
    const isShare =
      mark.tag === 'exercise' &&
      before?.tag === 'load' &&
      joined.some(({ tag }) => tag === 'exercise') &&
      /%\s*(?:of|de)\s+(?:(?:the|your|el|la|tu)\s+)?$/iu.test(line.text.slice(before.start, mark.start));
    return isShare
      ? [...joined, { ...reach(line, mark, before.start, mark.end), tag: 'note' }]
      : [...joined, mark];
  }, []);

const WHERE =
  /(?:the\s+)?(?:machine|one)\s+(?:where|that|which)\s+you\s+[^,;.()\d]+|(?:some|any)thing\s+for\s+(?:(?:your|the)\s+)?\p{L}+|algo\s+(?:de|para)\s+(?:(?:el|la|los|las)\s+)?\p{L}+/giu;

/** "The machine where you push your arms forward" and "something for your abs" */
const nameMachines: Pass = ({ text, marks }) =>
  [...text.matchAll(WHERE)].reduce((left, { 0: words, index }) => {
    const end = index + words.trimEnd().length;
    const name: Mark = { tag: 'exercise', text: words.trimEnd(), start: index, end };
    const others = left.filter((mark) => mark.end <= index || mark.start >= end);
    return others.length > 0 ? [...others, name].toSorted((one, other) => one.start - other.start) : left;
  }, marks);

const HOURS = /^(?:horas?|hours?|hrs?)$/i;

/** "2 | horas" */
const joinHours: Pass = (line) =>
  line.marks.reduce<Mark[]>((joined, mark) => {
    const before = joined.at(-1);
    return mark.tag === 'exercise' && HOURS.test(mark.text) && before && isAim(before)
      ? [...joined.slice(0, -1), { ...reach(line, before, before.start, mark.end), tag: 'time' }]
      : [...joined, mark];
  }, []);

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
    // "Hip | work"
    const [words = ''] =
      (mark.tag === 'exercise' && BEHIND.exec(line.text.slice(mark.end, all[index + 1]?.start))) || [];
    return [...joined, words ? reach(line, mark, mark.start, mark.end + words.length) : mark];
  }, []);

const LEADS_NOTE =
  /(?:(?<!\p{L})(?:with|using|holding|on(?:to)?|off|from|against|con|sobre|desde|contra)|^\W*or)\s+$/iu;
const ENDS_NOTE = /^(?:\s+[\p{L}'’]+){1,5}(?=\s*(?:$|[,;:.!?()]))/u;

/** "Rows 3x8 with | the band round the door handle", and "lo que | prefieras" */
const reachNotes: Pass = (line) =>
  line.marks.map((mark, index, all) => {
    if (mark.tag !== 'note' || line.text.slice(mark.start, mark.end) !== mark.text) return mark;
    const next = all[index + 1];
    const [lead = ''] = LEADS_NOTE.exec(line.text.slice(all[index - 1]?.end ?? 0, mark.start)) ?? [];
    // Up to the next mark, they may lead to it.
    const [end = ''] = ENDS_NOTE.exec(`${line.text.slice(mark.end, next?.start)}${next ? '|' : ''}`) ?? [];
    return lead || end
      ? reach(line, mark, mark.start - lead.trimStart().length, mark.end + end.length)
      : mark;
  });

/** "Squats holding a dumbbell", "pull-ups 4x5 on the assisted machine" and "rows, narrow grip" name one exercise each. */
const joinThings: Pass = (line, isKnown) =>
  line.marks.reduce<Mark[]>((joined, mark, index, all) => {
    const lift = joined.findLast(({ tag }) => tag === 'exercise');
    const before = joined.at(-1);
    // "With the band: take your foot outwards 3x12"
    if (
      mark.tag === 'note' &&
      before?.tag === 'exercise' &&
      IS_LED.test(before.text) &&
      IS_THING.test(before.text)
    )
      return [...joined.slice(0, -1), reach(line, before, before.start, mark.end)];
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
    // "Hip thrust, barbell, 4x8"
    if (TOOL.test(mark.text) && before === lift) return [...joined, { ...mark, tag: 'note' }];
    if (!GRIP.test(mark.text) || isKnown(mark.text)) return [...joined, mark];
    // "Pull-ups 3x8, wide grip 3x8"
    const isOther = isAim(before) && all.slice(index + 1, index + 2).some(isAim);
    return [...joined, isOther ? { ...mark, text: `${mark.text} ${lift.text}` } : { ...mark, tag: 'note' }];
  }, []);

const POSTURE = /^(?:stand|sit|lie|kneel|get|t[uú]mb\p{L}*|si[eé]nt\p{L}*|ponte|de\s+pie)(?!\p{L})(?!.*\d)/iu;

/** "Stand facing the wall | and | walk your fingers up" is one thing to do. */
const joinPostures: Pass = (line, isKnown) =>
  line.marks.reduce<Mark[]>((joined, mark) => {
    const before = joined.at(-1);
    const isOne =
      mark.tag === 'exercise' &&
      before?.tag === 'exercise' &&
      POSTURE.test(before.text) &&
      !isKnown(before.text) &&
      /^\s+(?:and|then|y)\s+$/iu.test(line.text.slice(before.end, mark.start));
    return isOne ? [...joined.slice(0, -1), reach(line, before, before.start, mark.end)] : [...joined, mark];
  }, []);

/** "Lie down and lift your hips | up" is one thing to do, and "(seat nice | and high)" none. */
const joinTold: Pass = (line, isKnown) =>
  line.marks.reduce<Mark[]>((joined, mark, index, all) => {
    const before = joined.at(-1);
    // "Lift your leg to the side 10 times, lift your leg behind you 10 times"
    const isOther =
      mark.tag === 'note' && before && isAim(before) && all.slice(index + 1, index + 2).some(isAim);
    if (isOther && nameToldMove(mark.text)) return [...joined, { ...mark, tag: 'exercise' }];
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

const ENDS = new RegExp(String.raw`\s+${TO}(?:\s+(?:the|an?|your|my|el|la|los|las|una?))*\s*$`, 'iu');

/** "Reverse lunge holding | 10 lb" */
const dropEnds: Pass = (line) =>
  line.marks.map((mark) => {
    const [end = ''] = (mark.tag === 'exercise' && ENDS.exec(mark.text)) || [];
    return end ? { ...mark, text: mark.text.slice(0, -end.length), end: mark.end - end.length } : mark;
  });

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

const PASSES: readonly Pass[] = [
  nameMachines,
  joinHours,
  joinShares,
  partStretches,
  markOr,
  markList,
  noteRest,
  joinPostures,
  joinTold,
  reachOut,
  joinThings,
  reachNotes,
  dropEnds,
];

export const isKnownName = (name: string, isExercise: IsExercise): boolean =>
  isExercise(name) || isActivity(name) || IS_LIFT.test(name) || COMPOUNDS.test(name);

/** The line with its names as people say them: with the tools, places and ways that belong to them. */
export const wholeNames = (line: PlanLine, isExercise: IsExercise): PlanLine =>
  PASSES.reduce(
    (whole, pass) => ({ ...whole, marks: pass(whole, (name) => isKnownName(name, isExercise)) }),
    line,
  );
