import type { Mark } from '../../../marks/tags.ts';
import { isStretching } from '../../../names/nameExercise.ts';
import { nameToldMove } from '../../../names/toldMoves.ts';
import { isAim } from '../../../work/partWork.ts';
import { type Pass, reach } from './namePass.ts';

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

const POSTURE =
  /^(?:stand|sit|lie|lying|kneel|hold|t[uú]mb|si[eé]nt|sentad|de\s+pie|ponte)\p{L}*(?!.*\d)|^(?:hands?|feet|back|elbows?|manos|pies)\s+(?:on|against|en|contra)\s/iu;

const BESIDE =
  /^(?:near|by|beside|hold(?:ing)?|with|up\s+to|slow|keep|arms?|eyes|knees?|back|cerca|con|sin)(?!\p{L})/iu;

/** "Stand facing the wall | and | walk your fingers up" is one thing to do, and "standing behind a chair: up on your toes" another. */
const joinPostures: Pass = (line, isKnown) =>
  line.marks.reduce<Mark[]>((joined, mark, index, all) => {
    const before = joined.at(-1);
    const isToDo =
      mark.tag === 'exercise' || (mark.tag === 'note' && all.slice(index + 1, index + 2).some(isAim));
    const isBefore =
      before &&
      (before.tag === 'exercise' || before.tag === 'note') &&
      POSTURE.test(before.text) &&
      !isKnown(before.text) &&
      // "Standing on one leg, near the worktop, 30 s" is told by now.
      !nameToldMove(before.text) &&
      !BESIDE.test(mark.text);
    if (!isToDo || !isBefore || joined.filter(({ tag }) => tag !== 'number').length !== 1)
      return [...joined, mark];
    const gap = line.text.slice(before.end, mark.start);
    if (/^\s+(?:and|then|y)\s+$/iu.test(gap))
      return [...joined.slice(0, -1), { ...reach(line, before, before.start, mark.end), tag: 'exercise' }];
    return /^\s*[:,]/.test(gap)
      ? [...joined.slice(0, -1), { ...before, tag: 'note' }, { ...mark, tag: 'exercise' }]
      : [...joined, mark];
  }, []);

/** "Lie down and lift your hips | up" is one thing to do. */
const joinTold: Pass = (line, isKnown) =>
  line.marks.reduce<Mark[]>((joined, mark) => {
    const before = joined.at(-1);
    if (mark.tag !== 'exercise' || before?.tag !== 'note' || isKnown(mark.text)) return [...joined, mark];
    const gap = line.text.slice(before.end, mark.start);
    const whole = reach(line, before, before.start, mark.end);
    // "Bring your hand up to | the ceiling"
    return gap.trim().replace(/^(?:the|your|el|la)$/i, '')
      ? [...joined, mark]
      : [...joined.slice(0, -1), { ...whole, tag: 'exercise' }];
  }, []);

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
  // "Stretch hips, hamstrings and shoulders"
  const holds = head && /^(?:stretch|estir)/i.test(head.text) && MUSCLES.test(head.text);
  const start = holds ? head.start : (head?.end ?? 0);
  const found =
    head && !isTimed && (holds || isStretching(head.text)) ? MUSCLES.exec(text.slice(start)) : null;
  if (!head || !found) return marks;
  const from = start + found.index;
  const names = [...found[0].matchAll(new RegExp(MUSCLE, 'giu'))].map(({ 0: muscle, index }): Mark => {
    const at = from + index;
    const name = /estir/i.test(head.text) ? `estiramiento de ${muscle}` : `${muscle} stretch`;
    return { tag: 'exercise', text: name, start: at, end: at + muscle.length };
  });
  const others = marks.filter((mark) => mark.end <= from || mark.start >= from + found[0].length);
  return [...others.filter((mark) => mark !== head), ...names].toSorted(
    (one, other) => one.start - other.start,
  );
};

/** Exercises that are described, or named by the muscles that they stretch. */
export const TOLD_NAMES: readonly Pass[] = [nameMachines, partStretches, joinPostures, joinTold];
