/*
 * Tries a line against one reader after another and hands what they find to the draft. An ending,
 * aims or readable work for each session settles the line at once. Weights or maxes and growing
 * effort are read together, since one line may tell both.
 */
import { isMisread, readExerciseLine } from '../sets/exerciseLine.ts';
import { readAimsOfAll } from '../lines/aimsOfAll.ts';
import { readGrowingEffort } from '../lines/growingEffort.ts';
import { readEndOfAll } from '../lines/lastSets.ts';
import type { PlanDraft } from './planDraft.ts';
import type { IsExercise, Reading } from '../sets/Reading.ts';
import { splitExercises } from '../text/splitExercises.ts';
import { readFirstWeights, readMaxes } from '../lines/weightLists.ts';
import { readWorkOfEach } from '../lines/workOfEach.ts';

/** Tells the draft what a line says of the whole plan, such as what every session begins with. False for any other line. */
export function tellOfAll(
  line: string,
  note: string,
  draft: PlanDraft,
  reading: Reading,
  isExercise: IsExercise,
): boolean {
  const ending = readEndOfAll(line);
  if (ending) {
    draft.endEachWith(ending);
    return true;
  }
  const aims = readAimsOfAll(line);
  if (aims) {
    draft.aimEverywhere(aims);
    if (aims.rest) draft.addNote(aims.rest, true);
    return true;
  }
  const ofEach = readWorkOfEach(line);
  const work = ofEach ? readWork(ofEach.work, reading, isExercise) : [];
  if (ofEach && work.length > 0) {
    draft.addToEach(work, ofEach);
    return true;
  }
  const weights = readFirstWeights(line, reading);
  // Maxes are looked for only where no first weights were found, so no line counts as both.
  const maxes = weights.length > 0 ? [] : readMaxes(line, reading);
  const growing = readGrowingEffort(line);
  draft.knowWeights(weights);
  draft.knowMaxes(maxes);
  if (growing) draft.beginWithEffort(growing);
  // Work of each session gets this far only if it couldn't be read: the line then still counts as
  // told, and is kept as a note.
  const isTold = Boolean(ofEach ?? growing) || weights.length + maxes.length > 0;
  if (isTold) draft.addNote(growing ? note : line, true);
  return isTold;
}

/** "5 min bike, 10 leg swings". Empty where one of them can't be read. */
function readWork(line: string, reading: Reading, isExercise: IsExercise) {
  const work = splitExercises(line, '', isExercise).map((part) =>
    readExerciseLine(part, reading, isExercise),
  );
  const entries = work.flatMap((entry) => (entry?.exerciseData?.length && !isMisread(entry) ? entry : []));
  // All or nothing: if one of two parts has no sets or is misread, 1 is not 2 and the other is
  // dropped, too.
  return entries.length === work.length ? entries : [];
}
