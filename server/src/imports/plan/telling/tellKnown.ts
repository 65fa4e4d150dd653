import { AIMS } from '../../marks/tags.ts';
import { hasTag, joinLines, listTexts, withoutTags } from '../../marks/MarkedLine.ts';
import { isCalled } from '../../names/isCalled.ts';
import { readWork } from '../../work/readWork.ts';
import type { PlanLine } from '../Told.ts';
import type { Telling } from './Telling.ts';

/** "Plank always 3x40 s" below all days is for the planks that are named there without any sets. */
export function tellKnown(now: Telling, line: PlanLine): boolean {
  const [name, ...others] = listTexts(line, 'exercise');
  if (!ALWAYS.test(line.text) || !name || others.length > 0 || !hasTag(line, ...AIMS)) return false;
  const known = now.told
    .flatMap((one) => (one.is === 'entries' ? one.entries : []))
    .filter(
      (entry) =>
        !hasTag(entry.line, ...AIMS) &&
        listTexts(entry.line, 'exercise').some((text) => text.toLowerCase() === name.toLowerCase()),
    );
  // What weeks say of the lines above isn't said of it.
  for (const entry of known)
    Object.assign(
      entry,
      readWork(joinLines(withoutTags(line, 'exercise'), entry.line), now.reading, now.isExercise)[0],
    );
  return known.length > 0;
}
const ALWAYS = /(?<!\p{L})(?:always|siempre)(?!\p{L})/iu;

/** "Mon: squat, rows", "Thu: bench, chins" and below them "rows 3x10, chins 3x6" */
export function tellOpen(now: Telling, line: PlanLine): boolean {
  const open = now.told
    .flatMap((one) => (one.is === 'entries' && one.day && !one.weeks ? one.entries : []))
    .filter((entry) => !hasTag(entry.line, ...AIMS, 'sets'));
  if (now.day || open.length === 0 || !hasTag(line, ...AIMS, 'sets')) return false;
  const read = readWork(line, now.reading, now.isExercise).map((one) => ({
    one,
    known: open.filter(({ exerciseName }) => isCalled(exerciseName ?? '', one.exerciseName ?? '')),
  }));
  if (!read.every(({ known }) => known.length > 0)) return false;
  for (const { one, known } of read)
    for (const entry of known)
      Object.assign(entry, structuredClone(one), { exerciseName: entry.exerciseName });
  return true;
}
