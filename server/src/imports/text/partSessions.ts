/*
 * Spreads a week told in one line over numbered days, each with its work on the line below.
 * partSessions takes the first of three readers that finds something: an amount for each day, work
 * with its number of days behind it, or a counted list of sessions. A line that none of them can
 * read comes back unchanged.
 */
import { WEEKDAY_NAMES } from '../lines/planHeaders.ts';

const WEEK = String.raw`^(\W*(?:(?:weeks?|wk|semanas?)\s*\d{1,2}(?:\s*[-–]\s*\d{1,2})?|(?:phase|block|fase|bloque)\s*\d\s*\(\d+\s*(?:weeks|semanas)\))\s*[:=-]\s*)`;
const A_WEEK = String.raw`(?:\s*(?:an?|per|\/|por|a\s+la)\s*(?:week|semana))?`;

/** "Week 1: 10 a day" and "Week 2: 50 squats a day" */
const EACH_DAY = new RegExp(
  String.raw`${WEEK}(\d{1,3})\s*(s|secs?|seconds|seg|segundos|min)?(?!\p{L})\s*(?:reps?\s+)?(\p{L}[\p{L}\s-]*?)??\s*(?:(?:an?|per|each|every|al|por|cada)\s+(?:day|d[ií]a)|daily)\W*$`,
  'iu',
);
/** "Week 1: walk 30 min x 4 days" */
const TIMES_BEHIND = new RegExp(
  String.raw`${WEEK}(\S.*?\d.*?)[\s,(-]+(?:(?:x\s*)?([2-7])\s*(?:days?|times|d[ií]as|veces|x(?=\s*(?:an?|per|\/|por)))${A_WEEK}|(?:every\s+day|daily|cada\s+d[ií]a|todos\s+los\s+d[ií]as))\W*$`,
  'iu',
);
/** "Week 1: 3 runs, each 8 x 1 min" and "Week 2: 2 runs: 3 km, 5 km" */
const COUNTED =
  /^(.*?(?:week|wk|semana)\s*\d{1,2}\W+)(\d)\s+(run|ride|swim|walk|session|workout|carrera|sesion|entreno)e?s\b[\s,:(-]*(each|of|cada\s+un[oa]|de)?[\s:]*(\d.*?)\)?$/iu;

/** The sessions of a week that are told in one line, each below a day of its own. */
export function partSessions(line: string): string[] {
  // The order matters: "Week 1: 50 squats daily" also fits TIMES_BEHIND, which would give "50
  // squats" where readEachDay gives "squats 1x50".
  const [, week = '', works = []] = readEachDay(line) ?? readTimes(line) ?? readCounted(line) ?? [];
  return works.length > 0 ? [week, ...works.flatMap((work, index) => [`Day ${index + 1}`, work])] : [line];
}

type Sessions = [line: string, week: string, works: string[]] | undefined;

function readEachDay(line: string): Sessions {
  const [, week = '', reps, unit = '', name = ''] = EACH_DAY.exec(line) ?? [];
  return reps ? [line, week, WEEKDAY_NAMES.map(() => `${name} 1x${reps}${unit}`.trim())] : undefined;
}

function readTimes(line: string): Sessions {
  // "Daily" and "every day" leave the number undefined, so the work is repeated once for each of
  // WEEKDAY_NAMES.
  const [told, week = '', work = '', times = WEEKDAY_NAMES.length] = TIMES_BEHIND.exec(line) ?? [];
  return told ? [line, week, Array.from({ length: Number(times) }, () => work)] : undefined;
}

function readCounted(line: string): Sessions {
  const [, week = '', count, kind = '', each, work = ''] = COUNTED.exec(line) ?? [];
  const parts = work.split(/\s*[,;]\s*/);
  const isMixed = /\d\s+(?:\p{L}+\s+)?(?:sessions|workouts|runs|sesiones)\b/iu.test(work);
  // Without "each" there must be one part for each session: "2 runs: 3 km, 5 km" gives "run 3 km"
  // and "run 5 km", but three distances for two runs give nothing.
  if (!count || isMixed || (!each && parts.length !== Number(count))) return undefined;
  const own = /^(?:run|ride|swim|walk)$/i.test(kind) && !work.includes(kind) ? `${kind} ` : '';
  return [
    line,
    week,
    Array.from({ length: Number(count) }, (_none, index) => `${own}${each ? work : parts[index]}`),
  ];
}
