import { readWeightChange } from '../lines/changeWeights.ts';
import { saysOnlyChange } from '../lines/saysOnlyChange.ts';
import { readChangedWeeks } from '../lines/changedWeeks.ts';
import { readGrowingEffort } from '../lines/growingEffort.ts';
import { partRules } from './partRules.ts';
import { readLength, readWeekHeader } from '../lines/planHeaders.ts';
import { cleanLine, HAS_SETS, isRule, isSentence } from '../lines/planLines.ts';
import { AS_WRITTEN } from '../lines/weekWords.ts';

/** What comes after an easier week goes on from before it. */
export const GOES_ON = /^(?:go on|continue|carry on|resume|back to normal|contin[uú]a|sigue)\b/i;

/** Writes "Deload every 4th week" and "add a set in week 3" of a plan for 8 weeks as these weeks, and those in between. */
export function writeDeloads(written: readonly string[]): readonly string[] {
  const lines = written
    .flatMap(partRules)
    // "Week 1 at RPE 7, then add 0.5 each week" is said of all weeks.
    .map((line) =>
      readGrowingEffort(line)
        ? line.replace(/^\W*(week|semana)\s*1\W+/i, (_all, week: string) =>
            /^w/i.test(week) ? 'Start ' : 'Empieza ',
          )
        : line,
    );
  const clean = lines.map(cleanLine);
  const said = clean.map(readChangedWeeks);
  const length = Math.max(
    clean.flatMap((line, index) => (said[index] ? [] : (readLength(line)?.low ?? []))).at(0) ?? 0,
    ...said.flatMap((change) => change?.listWeeks(0) ?? []),
  );
  const isApart = (line: string, index: number) =>
    said[index] &&
    (readWeekHeader(line) ? isOutOfPlace(clean, index, length) : said[index].listWeeks(length).length > 0);
  if (!clean.some(isApart) || clean.some((line, index) => !said[index] && readWeekHeader(line))) return lines;
  const changes = said
    .flatMap((change, index) =>
      (change?.listWeeks(length) ?? []).map((week) => ({ week, ...change, line: clean[index] ?? '' })),
    )
    .toSorted((one, other) => one.week - other.week)
    // "From week 5 on 4 sets" is said once of all these weeks.
    .filter(({ isEasier, line }, index, all) => isEasier || all[index - 1]?.line !== line);
  const weeks = changes.flatMap(({ week, isEasier, line, manner = '' }, index) => {
    const next = (changes[index + 1]?.week ?? length + 1) - 1;
    if (!isEasier) return [`Week ${week}-${Math.max(week, next)}: ${manner}`];
    const isBack = readWeightChange(manner).by?.amount === -Infinity;
    const name = isBack ? '' : /descarga|semana/i.test(line) ? 'descarga' : 'deload';
    return [
      `Week ${week}: ${[name, manner].filter(Boolean).join(', ')}`,
      ...(next > week ? [`Week ${week + 1}-${next}: go on`] : []),
    ];
  });
  return [...lines.filter((_line, index) => !said[index]), '', ...weeks];
}

/** "Week 4 is a deload" stands above all exercises, or further weeks come after it. */
function isOutOfPlace(lines: readonly string[], said: number, length: number): boolean {
  const work = lines.flatMap((line, index) =>
    index !== said && HAS_SETS.test(line) && !isRule(line) && !isSentence(line) ? [index] : [],
  );
  const line = lines[said] ?? '';
  const number = readWeekHeader(line)?.from ?? length;
  if (!number || work.length === 0) return false;
  // "The last one is a deload", "Week 4 is a deload"
  if (!readWeekHeader(line) || /^(?:is|are|as|es|son|will)\b/i.test(readWeekHeader(line)?.rest ?? ''))
    return true;
  return work.every((index) => index > said) || (number < length && work.every((index) => index < said));
}

/** "Week 4: deload" */
export const isEasierWeek = (line: string): boolean =>
  /^(?:de-?load|descarga)(?!\p{L})/iu.test(readWeekHeader(line)?.rest ?? '');
/** Whether a week only says how it differs from the others. */
export const isChangedWeek = (line: string): boolean => {
  const { rest = '' } = readWeekHeader(line) ?? {};
  return [GOES_ON, AS_WRITTEN].some((one) => one.test(rest)) || isEasierWeek(line) || saysOnlyChange(rest);
};
