import { cutLine, hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { raceOf } from '../../names/nameExercise.ts';
import type { IsExercise, Reading } from '../../values/Reading.ts';
import { readWork } from '../../work/readWork.ts';
import { listWeekdays, readWeeks } from '../heads.ts';
import type { PlanDay, PlanWeek } from '../PlanDay.ts';
import { EASY, isRun } from './runKinds.ts';
import type { PlanLine } from '../Told.ts';
import { type Word, writeWords } from './writeWords.ts';

const RACE = /(?<![\d.,])(?:5|10)\s*k(?:m)?(?!\p{L})|parkrun/iu;
/** "The last one of the week" and "el último día", and not "the last 5 min" */
const LAST =
  /(?<!\p{L})(?:(?:last|final)\s+(?:one|day|run|session|time)|[uú]ltim[oa]\s+(?:d[ií]a|vez|carrera|salida|sesi[oó]n))(?!\p{L})/iu;
const WEEKEND = /(?<!\p{L})(?:weekend|finde|fin\s+de\s+semana)(?!\p{L})/iu;
const TIME = /\d+(?:[.,]\d+)?\s*(?:min\p{L}*|['’])(?!\p{L})/giu;
/** What parts "25 min run" from "the last one of the week is your 5K" */
const SIGNS = /\s*[,.;](?=\s)\s*|\s+[/–-]\s+|\s+(?=(?:then|or|and|y|luego)\s)/giu;
const JOINING = /^(?:(?:then|or|and|y|luego)\s+)+|[\s!.]+$/giu;
/** "Two easy 20 min runs" are what is left of three. */
const COUNTED = /(?<!\p{L})(?:two|both|dos)\s+(?=\p{L})/iu;

export interface Finale {
  week: string;
  weekdays: readonly number[];
  said: string;
  /** "The last day 25 min without a break" */
  time?: string | undefined;
}

function toFinale(week: string, written: string): Finale | undefined {
  const said = written.replaceAll(JOINING, '');
  const weekdays = listWeekdays(said);
  const isLast = LAST.test(said);
  if (RACE.test(said))
    return weekdays.length === 1 || isLast || WEEKEND.test(said) ? { week, weekdays, said } : undefined;
  const [time, ...others] = said.match(TIME) ?? [];
  return isLast && time && others.length === 0 ? { week, weekdays, said, time } : undefined;
}

/** What the other runs of the week are. */
function toOthers(
  line: PlanLine,
  end: number,
  { weekdays }: Finale,
  areDaysTold: boolean,
): PlanLine | undefined {
  const ahead = cutLine(line, 0, end);
  const [time, ...further] = ahead.text.match(TIME) ?? [];
  const own = listWeekdays(ahead.text);
  if (!time || own.some((weekday) => weekdays.includes(weekday))) return undefined;
  if (own.length === 0 && !COUNTED.test(ahead.text)) return ahead;
  const [, ...days] = listTexts(ahead, 'day');
  const isMore = hasTag(ahead, 'distance', 'sets', 'rest') || further.length + days.length > 0;
  // "Tuesday 20 min, Thursday 15 min" are days of their own.
  if (isMore || own.length === 1 || (own.length > 0 && !areDaysTold)) return undefined;
  const [easy] = EASY.exec(ahead.text) ?? [];
  const words: Word[] = [['exercise', 'run'], ' ', ['time', time]];
  return writeWords(
    line,
    line.marks.filter(({ tag }) => tag === 'week'),
    easy ? [...words, ' ', ['note', easy]] : words,
  );
}

/** Takes "and on Saturday your 5k" from what all runs of a week are. */
export function takeFinales(lines: readonly PlanLine[]): { lines: PlanLine[]; finales: Finale[] } {
  const finales: Finale[] = [];
  const areDaysTold = lines.some(
    (line) => !hasTag(line, 'week', 'time') && listWeekdays(line.text).length > 1,
  );
  const left = lines.flatMap((line, index): PlanLine[] => {
    const above = line.isFurther ? lines[index - 1] : undefined;
    const [week] = listTexts(above ?? line, 'week');
    if (!week) return [line];
    const next = lines[index + 1];
    const isEnd = !(next?.isFurther && hasTag(next, 'day'));
    const whole = above && isEnd && /\d\s*min/i.test(above.text) ? toFinale(week, line.text) : undefined;
    if (whole) finales.push(whole);
    if (above) return whole ? [] : [line];
    for (const { 0: sign, index: end } of line.text.matchAll(SIGNS)) {
      const finale = toFinale(week, line.text.slice(end + sign.length));
      const others = finale && toOthers(line, end, finale, areDaysTold);
      if (!finale || !others) continue;
      finales.push(finale);
      return [others];
    }
    return [line];
  });
  return { lines: left, finales };
}

const listRuns = (days: readonly PlanDay[]) => days.filter(({ entries }) => entries.some(isRun));

/** The last run of such a week is as long as the race. */
export function endWithRace(
  weeks: readonly PlanWeek[],
  finales: readonly Finale[],
  reading: Reading,
  isExercise: IsExercise,
) {
  for (const { week, weekdays, said, time } of finales) {
    const numbers = readWeeks(week)?.(weeks.length) ?? [];
    const way = time ?? `${raceOf(said) ?? 5} km`;
    const [entry] = readWork(
      {
        text: `run ${way}`,
        marks: [
          { tag: 'exercise', text: 'run', start: 0, end: 3 },
          { tag: time ? 'time' : 'distance', text: way, start: 4, end: 4 + way.length },
        ],
      },
      reading,
      isExercise,
    );
    const finale = entry && { ...entry, exerciseNotes: said };
    for (const [index, { number, days }] of weeks.entries()) {
      const runs = numbers.includes(number) ? listRuns(days) : [];
      const last = runs.find(({ weekday }) => weekday && weekdays.includes(weekday)) ?? runs.at(-1);
      if (!last || !finale) continue;
      const [weekday = last.weekday] = last.weekday ? weekdays : [];
      const isFurther = runs.length === 1 || runs.length < listRuns(weeks[index - 1]?.days ?? []).length;
      // "Monday and Wednesday 20 min", and then "parkrun on Saturday"
      if (isFurther && weekday !== last.weekday)
        days.push({ head: { weekdays: [], title: '', name: '' }, weekday, notes: [], entries: [finale] });
      else {
        // Who walked in turn with the runs now runs at one go.
        const turn = last.entries.find(isRun)?.group;
        last.entries = last.entries.flatMap((one) =>
          isRun(one) ? finale : turn && one.group?.id === turn.id ? [] : one,
        );
        last.weekday = weekday;
      }
    }
  }
}
