/*
 * Turns a line about exercises that stand elsewhere into sayings, each with the names it is about.
 * readSayings first lets withoutSame take out whoever stays as they are, then partRule splits the
 * rest into pieces and readPiece reads each. Marks are shared out by tag there: steps, and shares
 * of what is lifted, go to readChange, while sets, reps, loads and the like go to readEntries.
 * Pieces that tell nothing but names are dropped, and those who stay the same follow last.
 */
import { hasTag, listTexts } from '../marks/MarkedLine.ts';
import type { Mark, Tag } from '../marks/tags.ts';
import { readRounds, readTimes } from '../values/readAmounts.ts';
import { readOften } from '../values/readOften.ts';
import { readWeightChange, type WeightChange } from '../values/readWeightChange.ts';
import { partRule, type Piece } from '../work/partWork.ts';
import type { Entry } from './Entry.ts';
import type { PlanLine, Saying } from './Fact.ts';
import { type Context, readEntries } from './readEntries.ts';

const OF_SETS: ReadonlySet<Tag> = new Set([
  'sets',
  'reps',
  'time',
  'distance',
  'load',
  'effort',
  'tempo',
  'best',
  'kind',
]);

/**
 * With KG as the weightUnit "+2.5" becomes "+2.5 kg", while "5%" and "half" stay as they are.
 */
const HAS_UNIT = /\d\s*(?:%|\p{L})|half|mitad/iu;
/** "+2.5" and "5 on squats" are in the unit of the plan. */
const withUnit = (text: string, { reading }: Context): string =>
  HAS_UNIT.test(text) ? text : text.replace(/\d+(?:[.,]\d+)?/, `$& ${reading.weightUnit.toLowerCase()}`);

/** "Deload, 60%" takes the share of what is lifted, and not of a maximum. */
const isShare = (mark: Mark, said: readonly Mark[]) =>
  mark.tag === 'load' && mark.text.includes('%') && said.some(({ tag }) => tag === 'step' || tag === 'same') && !said.some(({ tag }) => tag === 'reps');

const EASIER = /(?<!\p{L})(?:easy|easier|light(?:er)?\s+week|suave|ligera)(?!\p{L})/iu;

/**
 * Gives undefined when there is no step, or when what was read has at most one key and is no
 * deload, so that readSayings can drop the piece.
 */
function readChange(line: PlanLine, said: readonly Mark[], context: Context): WeightChange | undefined {
  const steps = said.filter((mark) => mark.tag === 'step' || isShare(mark, said));
  if (steps.length === 0) return undefined;
  const change = readWeightChange(withUnit(steps.map(({ text }) => text).join(', '), context));
  // "Add 3 to every percentage"
  const isOfShares = /percent|porcentaje|%/i.test(listTexts(line, 'of').join(' ')) && change.by;
  // The number stays and its unit is replaced, since withUnit may have put the plan's weight unit
  // behind a bare 3.
  if (isOfShares) change.by = { ...isOfShares, unit: '%', isAdded: true };
  if (steps.some(({ text }) => EASIER.test(text))) change.isDeload = true;
  return change.isDeload || Object.keys(change).length > 1 ? change : undefined;
}

/**
 * Bound to both ends of the step: "skip the" switches an exercise off, and "drop 5 kg" doesn't
 * match and stays a change.
 */
const OFF = /^\W*(?:no|skip|leave\s+out|without|drop|sin|salta\p{L}*|quita)(?:\s+(?:the|all|any|el|la|los|las|\+\s+sets))*\W*$/iu;
const TEST = /(?<!\p{L})(?:test\p{L}*|(?:new|nuevo)\s+max\p{L}*|1\s?rm|max\s+set)(?!\p{L})/iu;
const SWAP = /(?<!\p{L})(?:swap|switch|replace|instead|change|sub|cambia\p{L}*|sustitu\p{L}+|en\s+(?:vez|lugar))(?!\p{L})/iu;
const SAME_LIFT = /lift|exercise|ejercicio|levantamiento/i;

/** "The others stay the same", and whoever is named so doesn't grow with all. */
function withoutSame(line: PlanLine): { line: PlanLine; same: string[] } {
  const same = line.marks.flatMap((mark, index) => {
    if (mark.tag !== 'same') return [];
    // With something before the run of names, as the step is here, just the name next to the
    // "same" mark is taken: "the rest", and neither squats nor bench. A run that opens the line is
    // taken whole.
    const before = line.marks.slice(0, index).findLastIndex(({ tag }) => tag !== 'exercise' && tag !== 'of') + 1;
    // "2.5 kg more on squats and bench, the rest stays the same"
    return line.marks.slice(before > 0 ? index - 1 : 0, index).filter((one) => line.marks.indexOf(one) >= before);
  });
  // "Rows stay at 35 kg"
  const isTold = hasTag(line, ...OF_SETS);
  // With a weight or sets in the line the name stays among the marks, because that weight still
  // needs its exercise. It is listed as the same nevertheless.
  return {
    line: { ...line, marks: line.marks.filter((mark) => isTold || !same.includes(mark)) },
    same: same.map(({ text }) => text),
  };
}

/** "Takes 20 min" is said of the session, and of no exercise. */
const isWholeLength = (names: readonly Mark[], [entry]: readonly Entry[]): boolean =>
  names.length === 0 &&
  entry?.sets.length === 1 &&
  entry.sets.every(({ target }) => Number(target['DURATION']) >= LEAST_LENGTH && Object.keys(target).length === 1);
/**
 * A lone DURATION from here on, with no name beside it, is no set. It may stand below its use, as
 * isWholeLength runs after the module has loaded.
 */
const LEAST_LENGTH = 600;

function readPiece({ names, said }: Piece, line: PlanLine, context: Context): Saying {
  const sets = said.filter((mark) => OF_SETS.has(mark.tag) && !isShare(mark, said));
  // Names can stand behind their sets, so both are put back into the order of the line before
  // readEntries gets them.
  const own = [...names.filter(({ tag }) => tag === 'exercise'), ...sets].toSorted((one, other) => one.start - other.start);
  const steps = listTexts({ marks: said }, 'step');
  const isTest = steps.some((step) => TEST.test(step));
  const isInstead = steps.some((step) => SWAP.test(step));
  const entries = readEntries({ text: line.text, marks: own }, context);
  // Just the first entry counts as the sets. A test keeps it even without sets, while a swap
  // passes on all entries as named.
  const [told] = (sets.length > 0 && !isWholeLength(names, entries)) || isTest ? entries : [];
  const change = readChange(line, said, context);
  const [rounds] = listTexts({ marks: said }, 'rounds');
  const [rest] = listTexts({ marks: said }, 'rest').flatMap((text) => readTimes(text, { pick: (low) => low }));
  const isOff = steps.some((step) => OFF.test(step));
  // "Same letters are supersets, then rest 90 s"
  const turns = names.length === 0 ? listTexts(line, 'turn') : [];
  // Parts are spread in only when they are there. A key with an undefined value would count as
  // told in readSayings, and a piece with nothing but names would stay.
  return {
    of: [...names.map(({ text }) => text), ...turns],
    ...(told && { sets: told }),
    ...(change && !isOff && { change }),
    ...(rounds && { rounds: readRounds(rounds, context.reading) }),
    ...(rest && { rest }),
    ...(told && listTexts(line, 'same').some((same) => SAME_LIFT.test(same)) && { isFurther: true }),
    ...(isTest && { isTest }),
    ...(isInstead && { isInstead, named: entries }),
    ...(names.length > 0 && isOff && { isOff: true }),
  };
}

/** What a line says of exercises that stand elsewhere, each with whom it is about. */
export function readSayings(written: PlanLine, context: Context): Saying[] {
  const { line, same } = withoutSame(written);
  const every = listTexts(line, 'often')
    .map((often) => readOften(often, context.reading).every)
    .find(Boolean);
  // "Use 90% of your real max" is no weight.
  if (hasTag(line, 'load') && hasTag(line, 'best') && !hasTag(line, 'exercise')) return [];
  // These get a change of their own that is no deload, so "the rest" in "the rest stays the same"
  // is named with it rather than left unmentioned.
  const still = same.map((called): Saying => ({ of: [called], change: { isDeload: false }, every: { weeks: 1 } }));
  const told = partRule(line)
    .map((piece) => readPiece(piece, line, context))
    .filter(({ of: _of, ...told }) => Object.keys(told).length > 0)
    .map((saying) => (saying.change && every ? { ...saying, every } : saying));
  return [...told, ...still];
}
