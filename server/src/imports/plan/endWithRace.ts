import { listTexts } from '../marks/MarkedLine.ts';
import { raceOf } from '../names/nameExercise.ts';
import type { IsExercise, Reading } from '../values/Reading.ts';
import { readWork } from '../work/readWork.ts';
import { readWeeks } from './heads.ts';
import type { PlanWeek } from './PlanDay.ts';
import { isRun, listWeekdays } from './runKinds.ts';
import type { PlanLine } from './Told.ts';

const RACE = /(?<![\d.,])(?:5|10)\s*k(?:m)?(?!\p{L})|parkrun/iu;
const LAST = /(?<!\p{L})(?:last|final|[uú]ltim[oa])(?!\p{L})/iu;
/** "25 min run, " before "last one of the week is your 5K" */
const BEFORE =
  /^(.*\d\s*(?:min\p{L}*|['’])(?:\s*run(?:ning)?)?\P{L}*?)(?:\s*[,.;/–-]\s*|\s+(?=then|or|and)(?:then\s+|or\s+|and\s+)?)/iu;

export interface Finale {
  week: string;
  weekdays: readonly number[];
  said: string;
}

/** Takes "and on Saturday your 5k" from what all runs of a week are. */
export function takeFinales(lines: readonly PlanLine[]): { lines: PlanLine[]; finales: Finale[] } {
  const finales: Finale[] = [];
  const left = lines.flatMap((line, index): PlanLine[] => {
    const above = line.isFurther ? lines[index - 1] : undefined;
    const [week] = listTexts(above ?? line, 'week');
    const ahead = above ? '' : BEFORE.exec(line.text)?.[0];
    if (!week || ahead === undefined || (above && !/\d\s*min/i.test(above.text))) return [line];
    const said = line.text.slice(ahead.length);
    const weekdays = listWeekdays(said);
    const isOne = weekdays.length === 1 || LAST.test(said);
    if (!isOne || !RACE.test(said) || listWeekdays(ahead).length > 0) return [line];
    finales.push({ week, weekdays, said: said.replace(/^(?:then|or|and)\s+|[\s!.]+$/giu, '') });
    return above
      ? []
      : [{ ...line, text: ahead, marks: line.marks.filter(({ end }) => end <= ahead.length) }];
  });
  return { lines: left, finales };
}

/** The last run of such a week is as long as the race. */
export function endWithRace(
  weeks: readonly PlanWeek[],
  finales: readonly Finale[],
  reading: Reading,
  isExercise: IsExercise,
) {
  for (const { week, weekdays, said } of finales) {
    const numbers = readWeeks(week)?.(weeks.length) ?? [];
    for (const { days } of weeks.filter(({ number }) => numbers.includes(number))) {
      const runs = days.filter(({ entries }) => entries.some(isRun));
      const day = runs.find(({ weekday }) => weekdays.includes(weekday ?? 0)) ?? runs.at(-1);
      const way = `${raceOf(said) ?? 5} km`;
      const [entry] = readWork(
        {
          text: `run ${way}`,
          marks: [
            { tag: 'exercise', text: 'run', start: 0, end: 3 },
            { tag: 'distance', text: way, start: 4, end: 4 + way.length },
          ],
        },
        reading,
        isExercise,
      );
      if (day && entry)
        day.entries = day.entries.map((one) => (isRun(one) ? { ...entry, exerciseNotes: said } : one));
    }
  }
}
