import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { listNumbers } from '../../values/numbers.ts';
import { readCount, readReps, readRounds, readTimes } from '../../values/readAmounts.ts';
import { readClock } from '../../values/readClock.ts';
import { readLoads } from '../../values/readLoads.ts';
import type { Reading } from '../../values/Reading.ts';
import type { Target } from '../../values/WrittenSet.ts';
import type { Group } from '../Entry.ts';
import type { PlanLine } from '../Fact.ts';
import { readRests } from './readRests.ts';

export const WARM_UP = /^\W*(?:warm(?!\s*-?\s*down)|w\/?up|cali?ent|entrada\s+en\s+calor|activa)/iu;
export const COOL_DOWN =
  /^\W*(?:cool|warm\s*-?\s*down|c\/?down|swim\s+down|enfri|vuelta\s+a\s+la\s+calma|estir|stretch)/iu;
const MOST_ROUNDS = /amrap|as\s+many|tantas|tod[oa]s|m[aá]xim|possible|puedas/i;

/** "Then 3 sets of:" above a list does all of it three times. */
const SETS_OF = /(?<!\p{L})(?:sets\s+of|series\s+de)\s*:\s*$/iu;

const EMOM = /(?<!\p{L})e\d?mom(?!\p{L})/iu;

/** "45/15" */
const ON_OFF = /^\W*\d+\s*\/\s*(\d+)\W*$/;

/** "21-15-9" and "40 s work" are told once for all. */
function readAims(line: PlanLine): Target[] {
  const [reps] = listTexts(line, 'reps');
  const each = reps ? readReps(reps).each : [];
  // "21-15-9", and "1 set of 15 on each, then go round again"
  if (each.length > 1 || (each.length === 1 && hasTag(line, 'sets') && hasTag(line, 'rounds')))
    return each.map((count) => ({ REPS: count }));
  const rest = line.marks.find(({ tag }) => tag === 'rest');
  const times = line.marks.filter(({ tag }) => tag === 'time');
  // "20 min: stations, 30 s on, 30 s off"
  const time = rest ? times.at(-1) : times[0];
  // "1 min rest after each round. Done in 20 min"
  const isApart = time && rest && /[.!?]\s/.test(line.text.slice(rest.end, time.start));
  return readTimes(time && ((rest && !isApart) || ON_OFF.test(time.text)) ? time.text : '')
    .slice(0, 1)
    .map((seconds) => ({ DURATION: seconds }));
}

/** "20 s off" is behind each exercise, and "1 min between rounds" behind the last one. */
export function readPauses(line: PlanLine, isTimed: boolean): Pick<Group, 'between' | 'pause'> {
  const pauses: Pick<Group, 'between' | 'pause'> = {};
  const [, off] = ON_OFF.exec(listTexts(line, 'time')[0] ?? '') ?? [];
  if (off) pauses.between = Number(off);
  for (const {
    seconds: [seconds],
    behind,
  } of readRests(line))
    // "40 s on, 20 s off, 3 times, 2 min between"
    if (behind === 'exercise' || (isTimed && !behind && pauses.between === undefined))
      pauses.between ??= seconds;
    else pauses.pause ??= seconds;
  return pauses;
}

const CAP = /cap|time|limit|tope|tiempo/i;

const ONE_BY_ONE =
  /^\s*(?:(?:each|cada\s+un[oa])(?!\s+side)|(?:per|por|of\s+each|de\s+cada)\s+(?:exercise|ejercicio)|\W*(?:and\s+)?then\s+(?:\p{L}+\s+){0,3}next)(?!\p{L})/iu;
/** "8 rounds each" and "8 times, then on to the next exercise" */
function areOneByOne({ text, marks }: PlanLine): boolean {
  const end = marks.find(({ tag }) => tag === 'rounds')?.end;
  return end !== undefined && ONE_BY_ONE.test(text.slice(end));
}

const trim = (text: string) => text.replaceAll(/^[\s(]+|[\s:).,]+$/g, '');

/** "AMRAP 12 min" */
function nameMost(clock: string, reading: Reading): string {
  const isTimed = /\d\s*(?:s|m|'|")/i.test(clock);
  const minutes = isTimed ? (readTimes(clock, reading)[0] ?? 0) / 60 : listNumbers(clock)[0];
  return minutes ? `AMRAP ${minutes} min` : 'AMRAP';
}

/** What a line opens whose exercises are done in turn or to warm up. Undefined where it is only a heading. */
export function readPart(line: PlanLine, reading: Reading): Group | undefined {
  const [title = '', turn = '', said = '', times = ''] = (['title', 'turn', 'rounds', 'clock'] as const).map(
    (tag) => listTexts(line, tag).join(' '),
  );
  // "Kettlebell EMOM, 20 min"
  const [emom = ''] = EMOM.test(times) ? [] : (EMOM.exec(title) ?? []);
  const clock = `${emom} ${times}`.trim();
  const told = readClock(clock);
  // "12 min: 10 burpees, 5 pull-ups, repeat"
  const isMost =
    MOST_ROUNDS.test(`${clock} ${said}`) ||
    (clock !== '' && !told && /^\W*(?:repeat|repit|repet|keep|same|sigue|otra)\D*$/i.test(said));
  const every = isMost ? undefined : told;
  const aims = readAims(line);
  const isAround = WARM_UP.test(title) || COOL_DOWN.test(title);
  const isList = SETS_OF.test(line.text);
  const sets = (turn || times || isList) && !hasTag(line, 'exercise') ? listTexts(line, 'sets') : [];
  const rounds = isMost
    ? 1
    : said
      ? readRounds(said, reading)
      : (every?.rounds ?? readCount(sets[0] ?? '', reading) ?? 1);
  // A heading is nothing that goes round, and neither is "once through".
  if (rounds === 1 && !isMost && !turn && !clock && aims.length === 0 && !isAround) return undefined;
  const weight = hasTag(line, 'exercise') ? undefined : readLoads(listTexts(line, 'load')[0] ?? '', reading);
  const load = weight && { [`WEIGHT:${weight.unit}`]: weight.each[0] ?? null };
  const timed = /time|tiempo/i.test(clock) ? `${said} ${clock}` : clock;
  const [lasts] = every || isMost || CAP.test(times) ? [] : readTimes(times, reading);
  const name =
    isAround || (!isMost && !turn && !clock)
      ? trim(title)
      : isMost
        ? nameMost(clock, reading)
        : trim((every && turn ? `${times} ${turn}` : turn) || timed || said);
  const isTabata = /tabata/i.test(name) && aims.length === 0;
  return {
    type: WARM_UP.test(title)
      ? 'WARMUP'
      : isAround
        ? 'COOLDOWN'
        : /super|bi-?serie|tri|giant|gigante|^\W*(?:pair|pareja)/i.test(turn)
          ? 'SUPERSET'
          : 'CIRCUIT',
    name,
    rounds,
    ...(every && { clock: every }),
    ...(lasts && { lasts }),
    turns: 0,
    ...(areOneByOne(line) && { isOneByOne: true }),
    ...(hasTag(line, 'number') && { isNumbered: true }),
    aims,
    ...(load && { load }),
    ...readPauses(
      line,
      aims.some((aim) => 'DURATION' in aim),
    ),
    ...(isTabata && { ...TABATA, ...(said && { rounds }) }),
  };
}

/** Who says no more than "Tabata" means 20 s of work and 10 s of rest, eight times. */
const TABATA: Pick<Group, 'aims' | 'rounds' | 'between'> = {
  aims: [{ DURATION: 20 }],
  rounds: 8,
  between: 10,
};
