import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Reading } from '../../values/Reading.ts';
import { readCount, readReps } from '../../values/readAmounts.ts';
import { openGroup } from './readGroup.ts';
import type { Group, PlanLine } from '../Told.ts';

/** "3 supersets:" has one in each line below. */
const OF_PAIRS = /(?:supersets|bi-?series|superseries|pairs|parejas)(?!\p{L})/iu;
const ROUND = /^\W*(?:r|rounds?|asaltos?|rondas?)\s*(\d+)(?:\s*(?:-|–|to|a|y|and|&)\s*r?(\d+))?\W*$/iu;
const AS_CIRCUIT = /circuit|complex|complejo/i;
const BLOCK = /^\W*(?:block|bloque|pair|pareja|couplet|part|parte)(?!\p{L})/iu;
const OF_EACH = /(?<!\p{L})(?:each|cada)(?!\p{L})/iu;
/** "Curls + pushdowns 3x12 each" are done one after the other. */
const ONE_BY_ONE = /(?<!\p{L})(?:each|(?:de\s+)?cada(?:\s+un[oa])?)\W*$/iu;
/** "Clean + jerk" is one lift. */
const LIFTED_AT_ONCE = /clean|jerk|snatch|cargada|arrancada|env[ií]on/i;
const LEAST_STEPS = 3;

/** "Block 1 - 3 sets" has its exercises one after the other, and "block 1 - 3 sets of each" hasn't. */
export const isBlockOfSets = (line: PlanLine): boolean =>
  line.role === 'part' && BLOCK.test(line.text) && hasTag(line, 'sets') && !OF_EACH.test(line.text);

/** "2 x" as "2 rounds" */
const toCircuitName = (said: string) =>
  said.replace(/^\W*x?\s*(\d+)\s*x?\W*$/i, '$1 rounds').replace(/\W+$/, '');

/** What the exercises of one line are done in, when they are done in turn. */
export function groupOfLine(
  line: PlanLine,
  held: Group | undefined,
  countPairs: () => number,
  reading: Reading,
): Group | undefined {
  const exercises = line.marks.filter(({ tag }) => tag === 'exercise');
  const openPair = (rounds: number) =>
    openGroup('SUPERSET', `Superset ${String.fromCodePoint(65 + countPairs())}`, rounds);
  const isPair = exercises.length > 1;
  // "Block 2: lunges + press ups"
  const [number = ''] = listTexts(line, 'number');
  const isBlock = held && isPair && BLOCK.test(number);
  if (isBlock) return { ...held, id: openGroup('CIRCUIT', '').id, name: number.replace(/\W+$/, '') };
  // "R3-R6 heavy bag" are four of the rounds.
  const [, from, to = from] = ROUND.exec(number) ?? [];
  if (held && held.rounds > 1 && from) return { ...held, rounds: Number(to) - Number(from) + 1 };
  if (held && !(isPair && OF_PAIRS.test(held.name))) return held;
  if (held) return { ...openPair(held.rounds), ...(held.pause && { pause: held.pause }) };
  if (!isPair) return undefined;
  const [again = ''] = listTexts(line, 'rounds');
  const rounds = (again && readCount(again, reading)) || 1;
  // "Dips 3x12 superset curls to failure"
  const [sets = ''] = listTexts(line, 'sets');
  const [turn = ''] = listTexts(line, 'turn');
  if (AS_CIRCUIT.test(turn)) return openGroup('CIRCUIT', turn, rounds);
  if (turn) return openPair(rounds > 1 ? rounds : (sets && readCount(sets, reading)) || 1);
  // "Curls + pushdowns 3x12"
  const [first, second] = exercises;
  const isJoined =
    exercises.length === 2 &&
    sets &&
    /^\s*\+\s*$/.test(line.text.slice(first?.end, second?.start)) &&
    !ONE_BY_ONE.test(line.text);
  if (isJoined && !exercises.some(({ text }) => LIFTED_AT_ONCE.test(text)))
    return openPair(readCount(sets, reading) || 1);
  const [clock = ''] = listTexts(line, 'clock');
  if (rounds > 1 || clock) return openGroup('CIRCUIT', toCircuitName(again || clock), rounds);
  return toLadder(line);
}

/** "10-8-6 of burpees and squats" are three rounds. */
export function toLadder(line: PlanLine): Group | undefined {
  const [ladder, ...others] = line.marks.filter(({ tag }) => tag === 'reps');
  const second = line.marks.filter(({ tag }) => tag === 'exercise')[1];
  const isLadder =
    ladder &&
    others.length === 0 &&
    !hasTag(line, 'sets') &&
    readReps(ladder.text).each.length >= LEAST_STEPS &&
    (ladder.start < (second?.start ?? 0) || OF_EACH.test(line.text.slice(ladder.end)));
  return isLadder ? openGroup('CIRCUIT', ladder.text) : undefined;
}
