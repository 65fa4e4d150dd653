/*
 * Turns days that merely list exercise names into circuits, by writing the rounds or intervals
 * told elsewhere above each day's list. readRounds reads such a line, alone or behind a week
 * header. roundsOfDays keeps weeks, rounds and days in arrays that share the index of the line,
 * then writes the days once, or again below each week. Lines that don't fit this pattern come back
 * unchanged.
 */
import { isRule } from '../lines/planLines.ts';
import { readDayHeader, readLength, readWeekHeader } from '../lines/planHeaders.ts';

const SECONDS = String.raw`\s*(?:(?:secs?|seconds?|segs?|segundos|s)(?!\p{L})|")?\s*`;
/** "30 s on, 30 s off", "40 s work / 20 s rest" and "40/20 s" */
const INTERVALS = new RegExp(
  String.raw`(?<!\d)(\d{2,3})${SECONDS}(?:(?:of\s+|de\s+)?(?:work|on|trabajo)\s*(?:[,/&+-]|and|y)?|\/)\s*(\d{2,3})${SECONDS}(?:(?:of\s+|de\s+)?(?:rest|off|descanso))?`,
  'iu',
);
const ROUNDS = /(?<!\d)(\d{1,2})\s*(?:rounds?|rondas?|vueltas?)(?!\p{L})/iu;
const OF_EACH_DAY =
  /(?:on\s+|for\s+|en\s+)?(?:each|every|all|cada|todos\s+los|per|a|por)\s+(?:days?|sessions?|workouts?|d[ií]as?|sesi[oó]n|entrenos?)(?!\p{L})/iu;

interface Rounds {
  count?: string;
  /** "30 s work, 30 s rest" */
  times?: string;
}

/** What "3 rounds each day, 30 s on, 30 s off" says. Undefined for a line that says anything else. */
function readRounds(line: string): Rounds | undefined {
  const [times = '', work, rest] = INTERVALS.exec(line) ?? [];
  const [rounds = '', count] = ROUNDS.exec(line.replace(times, '')) ?? [];
  const left = line.replace(times, '').replace(rounds, '').replace(OF_EACH_DAY, '');
  // "3 rounds each day, 30 s on, 30 s off" leaves a comma and spaces and counts; "3 rounds of
  // squats" leaves words and doesn't.
  if ((!work && !count) || /[\p{L}\d]/u.test(left)) return undefined;
  // A missing part gets no key at all: as undefined it would wipe out the usual value when
  // writeDays spreads a week's rounds over it.
  return { ...(count && { count }), ...(work && { times: `${work} s work, ${rest} s rest` }) };
}

/** Where days only name their exercises, "3 rounds each day" and "Week 1: 30 s on, 30 s off" make a circuit of each day. */
export function roundsOfDays(lines: readonly string[]): readonly string[] {
  const weeks = lines.map((line) => readWeekHeader(line.trim()));
  const said = lines.map((line, index) => readRounds(weeks[index]?.rest ?? line));
  const days = lines.map((line, index) => {
    const { rest = '' } = (!weeks[index] && !said[index] && readDayHeader(line.trim())) || {};
    const names = rest.split(/\s*[,;+&]\s*|\s+(?:and|y)\s+/);
    // "Home plan, 4 weeks (Mon, Wed)" names none.
    const isPlain = !/\dx\d|\d\s*(?:sets|series|km?|min)/i.test(rest) && !readLength(rest);
    const isList = names.length > 1 && isPlain && !isRule(line);
    return isList ? { head: line.trim().slice(0, line.trim().lastIndexOf(rest)), names } : undefined;
  });
  const first = days.findIndex(Boolean);
  const last = days.findLastIndex(Boolean);
  const ofAll = said.filter((one, index) => one && !weeks[index]);
  // The whole block of days is repeated for each week, so week headers must bring rounds of their
  // own, start at week 1 and stand outside the block.
  const areAlike =
    (weeks.find(Boolean)?.from ?? 1) === 1 &&
    weeks.every((week, index) => !week || said[index]) &&
    lines.slice(first, last).every((line, index) => !line.trim() || days[first + index]);
  if (first < 0 || !said.some(Boolean) || ofAll.length > 1 || !areAlike) return lines;
  const [usual] = ofAll;
  const writeDays = (own?: Rounds) => {
    // Usual "3 rounds" and a week's "40/20 s" give "3 rounds, 40 s work, 20 s rest:".
    const { count = '', times } = { ...usual, ...own };
    const rounds = [count && `${count} rounds`, times].filter(Boolean).join(', ');
    return days.flatMap((day) => (day ? [day.head, `${rounds}:`, ...day.names, ''] : []));
  };
  // Leaves out the lines already read as rounds, week headers among them, since they are written
  // anew with the days.
  const others = (from: number, to: number) =>
    lines.slice(from, to).filter((_line, index) => !said[from + index]);
  return [
    ...others(0, first),
    ...(weeks.some(Boolean)
      ? weeks.flatMap((week, index) =>
          week ? [`Week ${week.from}-${week.to ?? week.from}`, ...writeDays(said[index])] : [],
        )
      : writeDays()),
    ...others(last + 1, lines.length),
  ];
}
