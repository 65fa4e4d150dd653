import type { ImportedSet } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { joinLines, listTexts } from '../marks/MarkedLine.ts';
import { isEmpty, joinNotes, joinWritten, numbered } from '../work/entries.ts';
import type { SaidSet } from '../work/tellParts.ts';
import { isOneWay } from '../values/measures.ts';
import { capitalize } from './capitalize.ts';
import type { PlanEntry } from './Told.ts';

const MOST_SETS = 20;
/** Nobody counts lengths as sets. */
const IS_SWIM = /^swim/;
const isWarmUp = ({ setType }: ImportedSet) => setType === 'warmup';
const WALK = /^(?:brisk\s+)?walk(?:ing)?$/i;
export const isWalk = ({ exerciseName }: PlanEntry) => WALK.test(exerciseName ?? '');

/** "Squat 1x5" and further down "Squat 3x8" are one exercise with four sets: no day of a program has it twice. */
export function addEntry(entries: PlanEntry[], entry: PlanEntry) {
  const run = entries.find(({ exerciseName }) => RUN.test(exerciseName?.toLowerCase() ?? ''));
  if (run && isWalk(entry) && walkWithin(entries, run, entry)) return;
  const nameOf = (one: PlanEntry) => one.exerciseName?.toLowerCase() ?? '';
  const isRun = (one: PlanEntry) => one.exerciseGroupType !== 'CIRCUIT' && RUN.test(nameOf(one));
  if (entry.group?.type === 'CIRCUIT') nameWarmUp(entries, entry);
  const same = entries.find((one) => nameOf(one) === nameOf(entry) || (isRun(one) && isRun(entry)));
  if (
    !same?.exerciseData ||
    same.exerciseData.length >= (IS_SWIM.test(nameOf(entry)) ? 3 * MOST_SETS : MOST_SETS)
  ) {
    entries.push(entry);
    return;
  }
  if (isAgainAtEnd(entries, same, entry)) {
    const name = nameLast(entry);
    addEntry(entries, { ...entry, exerciseName: name });
    return;
  }
  const line = joinLines(same.line, entry.line);
  // A swim with a warm-up, drills and a main set belongs to none of them.
  if (
    (same.group?.type === 'SECTION' || (IS_SWIM.test(nameOf(same)) && same.group?.type !== 'WARMUP')) &&
    same.group?.id !== entry.group?.id
  )
    leaveGroup(same);
  const further = (entry.exerciseData ?? []).filter((set: SaidSet) => !isEmpty(set) || set.said);
  if (same.exerciseGroupType === 'WARMUP' && entry.exerciseGroupType !== 'WARMUP') {
    // Who runs to warm up, and again in the circuit, has it there.
    const before = same.exerciseData.map((set): ImportedSet => ({ ...set, setType: 'warmup' }));
    entries.splice(entries.indexOf(same), 1);
    entries.push({
      ...entry,
      line,
      exerciseData: numbered([...before, ...further]),
      exerciseNotes: joinNotes(same.exerciseNotes, entry.exerciseNotes),
      writtenAs: joinWritten(same.writtenAs, entry.writtenAs),
    });
    return;
  }
  same.parts = [...(same.parts ?? [structuredClone(same)]), entry];
  const known = further.length > 0 && same.exerciseData.every(isEmpty) ? [] : same.exerciseData;
  const all = [...known, ...further];
  // "2 laps to warm up" also comes first where it is told last.
  same.exerciseData = numbered([...all.filter(isWarmUp), ...all.filter((set) => !isWarmUp(set))]);
  same.line = line;
  same.exerciseTempo ??= entry.exerciseTempo ?? null;
  same.exerciseNotes = joinNotes(same.exerciseNotes, entry.exerciseNotes);
  same.writtenAs = joinWritten(same.writtenAs, entry.writtenAs);
}

const MACHINE =
  /^(?:(?:stationary\s+)?bike|cycling|row(?:er|ing)(?:\s+machine)?|cross-?\s?trainer|elliptical|treadmill(?:\s\w+)?|ski\s?erg|stair\s?master)$/i;

/** "Crosstrainer 8 min", three exercises, and "crosstrainer 5 min" are begun and ended with. */
const isAgainAtEnd = (entries: readonly PlanEntry[], same: PlanEntry, entry: PlanEntry): boolean =>
  MACHINE.test(entry.exerciseName ?? '') &&
  entries.at(-1) !== same &&
  [same, entry].every((one) => one.group?.type !== 'CIRCUIT' && isOneWay(one));

const SPANISH = /(?<!\p{L})(?:de|en|con|al|para|bici\p{L}*|cinta|el[ií]ptica|remo)(?!\p{L})/iu;
/** A day has each exercise once. */
export const nameLast = ({ exerciseName, line }: PlanEntry): string =>
  `${exerciseName} ${SPANISH.test(line.text) ? 'para terminar' : 'to finish'}`;

const RUN = /^(?:run(?:s|ning)?|jog(?:s|ging)?)$/;
const MOVES =
  /^(?:(?:easy\s+)?(?:run|jog|row|bike|skip)(?:ning|ging|ping|ing)?|trote(?:\s+suave)?|correr|remo|bici|comba)$/i;

/** Who jogs or squats to warm up, and again in each round of a circuit, does two things. */
function nameWarmUp(entries: readonly PlanEntry[], { exerciseName }: PlanEntry) {
  const own = exerciseName?.toLowerCase() ?? '';
  for (const one of entries) {
    const name = one.exerciseName?.toLowerCase() ?? '';
    const [said = name] = listTexts(one.line, 'exercise');
    const isAgain = name === own || (RUN.test(name) && RUN.test(own) && MOVES.test(said));
    if (one.group?.type !== 'WARMUP' || !isAgain) continue;
    const isSpanish = /^calent/i.test(one.group.name);
    one.exerciseName = isSpanish ? capitalize(`${said} para calentar`) : `Warm-up ${said.toLowerCase()}`;
  }
}

/** Who walks before a run, between its parts and after it does so at its place: in turn with the run, or as a part of it. */
function walkWithin(entries: PlanEntry[], run: PlanEntry, walk: PlanEntry): boolean {
  const other = entries.find(isWalk);
  const isInTurn = (one: PlanEntry) => one.group !== undefined && one.group.id === run.group?.id;
  if (!other && isInTurn(walk)) return false;
  if (other && isInTurn(other)) {
    entries.splice(entries.indexOf(other), 1);
    restWalking(run, other);
  }
  if (walk.group?.type === 'CIRCUIT') restWalking(run, walk);
  else {
    const sets = (walk.exerciseData ?? []).map((set: SaidSet): SaidSet => ({
      ...set,
      said: [walk.exerciseName, set.said].filter(Boolean).join(', '),
    }));
    run.exerciseData = numbered([...(run.exerciseData ?? []), ...sets]);
    run.writtenAs = joinWritten(run.writtenAs, walk.writtenAs);
  }
  return true;
}

/** "6 x 1 min run / 2 min walk" rests for the walks. */
function restWalking(run: PlanEntry, { exerciseData }: PlanEntry) {
  const walks = exerciseData ?? [];
  const first = (run.exerciseData?.length ?? 0) - walks.length;
  run.exerciseData = (run.exerciseData ?? []).map((set: SaidSet, index): SaidSet => {
    const [way] = walks[index - first]?.setMeasurements ?? [];
    if (!way) return set;
    const rest = { ...way, measurementCode: 'REST' };
    const isTimed = way.measurementCode === 'DURATION';
    return {
      ...set,
      said: [
        set.said ?? 'run',
        isTimed ? 'walk' : `${way.measurementValue} ${way.preferredUnit ?? 'km'} walk`,
      ]
        .filter(Boolean)
        .join(' / '),
      setMeasurements: [...(set.setMeasurements ?? []), ...(isTimed ? [rest] : [])],
    };
  });
  leaveGroup(run);
}

export function leaveGroup(entry: PlanEntry) {
  for (const key of ['group', 'exerciseGroupId', 'exerciseGroupName', 'exerciseGroupType'] as const)
    delete entry[key];
}
