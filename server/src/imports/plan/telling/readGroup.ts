/*
 * Turns a line that opens part of a session into a group with a type, a name and a number of
 * rounds, and reads the rests of a line as pauses. readGroup takes the marked texts of the line;
 * where a clock sets the pace, readEvery gives the interval and countTurns tells how many
 * exercises share it, which together yield the rounds. Groups get their ids from one counter in
 * openGroup. readPauses works apart from this and returns the pauses for a caller to merge into a
 * group.
 */
import type { ExerciseGroupType } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark, MarkedLine } from '../../marks/tags.ts';
import type { Reading } from '../../values/Reading.ts';
import { readCount, readTimes } from '../../values/readAmounts.ts';
import { inDigits, listNumbers } from '../../values/numbers.ts';
import type { Group, PlanLine } from '../Told.ts';

export const WARM_UP = /^\W*(?:wu(?!\p{L})|warm|w\/?up|cali?ent|activa)/iu;
export const COOL_DOWN =
  /^\W*(?:cd(?!\p{L})|cool|c\/?down|swim\s+down|enfri|solt|afloj|vuelta\s+a\s+la\s+calma|estir|stretch)/iu;
const OF_ROUNDS =
  /round|vuelta|ronda|circuit|super|pair|through|all\s+(?:of\s+them|five|four|three)|finished|termin/i;
const OF_EXERCISES = /exercise|move|station|ejercicio|estaci|them|cada\s+uno/i;
const IN_TURN = /altern|odd|even|par(?:es)?(?!\p{L})|in\s+turn|por\s+turnos/iu;
const MOST_ROUNDS = /amrap|as\s+many|tantas|tod[oa]s|m[aá]xim|possible|puedas/i;

/** How often "EMOM 12", "every 90 s x 8" and "E2MOM for 10 min" begin something anew. */
function readEvery(clock: string): { every: number; total?: number; rounds?: number } | undefined {
  const said = inDigits(clock);
  const [, minutes] = /(?<!\p{L})e(\d)?mom(?!\p{L})/iu.exec(said) ?? [];
  const isEmom = /(?<!\p{L})e\d?mom(?!\p{L})|on\s+the\s+min|every\s+min|cada\s+min/iu.test(said);
  const [, amount = '', unit = ''] =
    /(?:every|cada|(?<!\p{L})e)\s*(\d+(?::\d\d)?)\s*(\p{L}*|["'])/iu.exec(said.replace(/e\d?mom/i, '')) ?? [];
  if (!isEmom && !amount) return undefined;
  // An interval without a unit is in minutes, and one that can't be read falls back to 60 seconds.
  // "E2MOM" has no amount here, so its digit gives 2 * 60 = 120.
  const every = amount
    ? (readTimes(`${amount} ${unit || 'min'}`, FIRST)[0] ?? 60)
    : 60 * Number(minutes ?? 1);
  // The interval is cut out first, or its own number would be taken for the count: "every 90 s x
  // 8" leaves "x 8".
  const others = said
    .replace(/e\d?mom/i, ' ')
    .replace(/(?:every|cada|(?<!\p{L})e)\s*\d+(?::\d\d)?\s*(?:\p{L}+|["'])?/iu, ' ');
  const [count] = listNumbers(others);
  if (!count) return { every };
  // "x 8" is a number of rounds, but the bare 12 of "EMOM 12" is minutes, so a total of 720
  // seconds.
  return /round|sets|times|(?<!\p{L})x|serie|ronda|vuelta|vece/iu.test(others)
    ? { every, rounds: count }
    : { every, total: count * 60 };
}
const FIRST = { pick: (low: number) => low };

/** Somebody has to breathe before the next minute. */
const MOST_SECONDS = 50;
/**
 * A rough guess, used to see whether the work fits into a minute: 20 reps and 15 reps are 30 +
 * 22.5 = 52.5 seconds, more than MOST_SECONDS, so the two take turns.
 */
const guessSeconds = ({ tag, text }: Mark): number => {
  const [amount = 0] = listNumbers(text);
  return tag === 'reps'
    ? amount * 1.5
    : tag === 'distance'
      ? amount * 3
      : tag === 'time'
        ? (readTimes(text, FIRST)[0] ?? 0)
        : 0;
};

/** How many exercises take turns, where each has its own minute: those that are numbered, or all that don't fit into one. */
function countTurns(line: PlanLine, below: readonly MarkedLine[]): number {
  const exercises = line.marks.filter(({ tag }) => tag === 'exercise').length;
  // Exercises on the line itself decide alone; the lines below count when it names none.
  if (exercises > 0)
    return exercises > 1 &&
      (IN_TURN.test(line.text) ||
        line.marks.reduce((sum, mark) => sum + guessSeconds(mark), 0) > MOST_SECONDS)
      ? exercises
      : 1;
  const numbered = below.filter((one) => hasTag(one, 'number')).length;
  return IN_TURN.test(line.text) ? below.length : Math.max(1, numbered);
}

/**
 * Shared by all callers and never reset, so each opened group has an id of its own within the
 * process. A spread copy keeps the id of its source unless it is replaced.
 */
let count = 0;
export const openGroup = (type: ExerciseGroupType, name: string, rounds = 1): Group => ({
  id: (count += 1),
  type,
  name,
  rounds,
});

/** The part of a session that a line opens, with the lines that belong to it. */
export function readGroup(line: PlanLine, below: readonly MarkedLine[], reading: Reading): Group {
  const title = listTexts(line, 'title').join(' ');
  const turn = listTexts(line, 'turn').join(' ');
  const rounds = listTexts(line, 'rounds').join(' ');
  const clock = listTexts(line, 'clock').join(' ');
  const isMost = MOST_ROUNDS.test(`${clock} ${rounds}`);
  const isAround = WARM_UP.test(title) || COOL_DOWN.test(title);
  // The order matters: a warm-up or cool-down title wins over any turn, rounds or clock on the
  // same line.
  const type = WARM_UP.test(title)
    ? 'WARMUP'
    : isAround
      ? 'COOLDOWN'
      : /super|bi-?serie|tri|giant|gigante/i.test(turn)
        ? 'SUPERSET'
        : turn || rounds || clock || (hasTag(line, 'time') && hasTag(line, 'rest'))
          ? 'CIRCUIT'
          : 'SECTION';
  const every = clock && !isMost ? readEvery(clock) : undefined;
  const turns = every ? countTurns(line, below) : 1;
  // "EMOM 12" above three numbered lines is 720 / 60 / 3 = 4 rounds. A rest that fills no whole
  // round is dropped.
  const timed = every?.rounds ?? (every?.total ? Math.floor(every.total / every.every / turns) : 1);
  // Sets stand for rounds just where the line has no work of its own. Beside reps, a time or an
  // exercise they belong to that work.
  const sets =
    hasTag(line, 'reps', 'time', 'exercise') || (type !== 'SECTION' && /each|cada/i.test(line.text))
      ? []
      : listTexts(line, 'sets');
  // "More" comes on top of the round already done, so "2 more rounds" are 3. An AMRAP has no known
  // number and counts as 1.
  const told = isMost
    ? 1
    : (readCount(rounds || (sets[0] ?? ''), reading) ?? 1) +
      // "Then repeat the whole thing twice more"
      Number(/(?<!\p{L})(?:more|m[aá]s)(?!\p{L})/iu.test(rounds));
  // A bare number is in minutes: "AMRAP 12" gives 720 seconds and the name "AMRAP 12 min". Without
  // a number the name is just "AMRAP".
  const seconds = isMost
    ? /\d\s*(?:s|m|'|")/i.test(clock)
      ? (readTimes(clock, reading)[0] ?? 0)
      : (listNumbers(clock)[0] ?? 0) * 60
    : 0;
  const name = isMost
    ? `AMRAP${seconds ? ` ${seconds / 60} min` : ''}`
    : isAround
      ? title
      : (turn && (/cap(?!\p{L})/iu.test(clock) ? `${clock}, ${turn}` : turn)) ||
        (/time|tiempo/i.test(clock) && `${rounds} ${clock}`) ||
        clock ||
        rounds ||
        title;
  // Rounds that are told win over those worked out from the clock, and the result is at least 1.
  return openGroup(
    type,
    name.replaceAll(/^[\s(]+|[\s:).]+$/g, '') || 'Circuit',
    Math.max(1, told > 1 ? told : timed),
  );
}

/** "Rest 1 min between rounds" is behind the last exercise, and "15 s between them" behind each. What is left belongs to each set. */
export function readPauses(
  line: PlanLine,
  reading: Reading,
): { pauses: Pick<Group, 'pause' | 'between'>; left: Mark[] } {
  const pauses: Pick<Group, 'pause' | 'between'> = {};
  const left: Mark[] = [];
  for (const [index, mark] of line.marks.entries()) {
    if (mark.tag !== 'rest') continue;
    const [seconds] = readTimes(mark.text, reading);
    const next = line.marks[index + 1];
    // What a rest is said of comes from an "of" mark next to it, the following one first, or else
    // from the plain text up to the next mark.
    const around =
      [next, line.marks[index - 1]].find((one) => one?.tag === 'of')?.text ??
      line.text.slice(mark.end, next?.start ?? line.text.length);
    // "3 rounds, 1 min between them"
    const isOfRounds = OF_ROUNDS.test(around) || (hasTag(line, 'rounds') && /them|ell[oa]s/i.test(around));
    // An unreadable rest is left over, and so is one beside a work time, as in "40 s on, 20 s
    // off", unless it is said of rounds. Of two pauses of the same kind, the later one replaces
    // the earlier.
    if (!seconds || (hasTag(line, 'time') && !isOfRounds)) left.push(mark);
    else if (OF_EXERCISES.test(around) && !isOfRounds) pauses.between = seconds;
    else pauses.pause = seconds;
  }
  return { pauses, left };
}
