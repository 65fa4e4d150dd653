import { classifyImportContent } from '@corvanta/shared/src/api/client/classifyImportContent.generated';
import { createProgramImport } from '@corvanta/shared/src/api/client/createProgramImport.generated';
import { createWorkoutImport } from '@corvanta/shared/src/api/client/createWorkoutImport.generated';
import { createWorkoutProgram } from '@corvanta/shared/src/api/client/createWorkoutProgram.generated';
import { type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import type {
  CanonicalProgram,
  ImportSource,
  ProgramImportResult,
} from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import {
  buildExerciseMatchGroups,
  type ExerciseMatchChoice,
  type ExerciseMatchGroup,
  getProgramImportMatchStats,
  removeExerciseMatchItem,
  removeNonExerciseUnknownRows,
  runProgramExerciseAutoMatching,
} from '@corvanta/shared/src/training/program-import/exerciseMatches';
import { finalizeProgramImport } from '@corvanta/shared/src/training/program-import/finalizeProgramImport';
import { listTrainingMaxes } from '@corvanta/shared/src/training/program-import/listTrainingMaxes';
import { chooseForAll, withEarlierChoices } from '@corvanta/shared/src/training/program-import/matchRows';
import { mergeCanonicalProgram } from '@corvanta/shared/src/training/program-import/mergeCandidates';
import {
  createProgramImportReviewSession,
  type ProgramImportReviewSession,
  selectCandidate,
} from '@corvanta/shared/src/training/program-import/reviewSession';
import { toSingleWorkout } from '@corvanta/shared/src/training/program-import/toSingleWorkout';
import { toStoredProgram } from '@corvanta/shared/src/training/program-import/toStoredProgram';
import { withSharesNoted } from '@corvanta/shared/src/training/program-import/withSharesNoted';
import { toast } from '#/components/toast/toast';
import { optional } from '#/db/optional';
import { seedIfMissing } from '#/features/training/exercise-cache/seedIfMissing';
import { saveProgressionAccount } from '#/features/training/progression/useWorkoutProgressionAccount';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { chosenLanguage, getT } from '#/lib/localization/chosenLanguage';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { createImportServer } from './createImportServer';
import { keepImport, readKeptImport } from './keptImport';
import { IDLE, type ImportWork, type ProgramReview } from './importWork';
import { importVideo } from './importVideo';
import { createDeviceMatcher } from './matching/createDeviceMatcher';
import type { ImportInput } from './source/ImportInput';
import { readImportSource } from './source/readImportSource';

/** Reading a source takes the server minutes. */
export const READING_TIMEOUT_MS = 180_000;

const EMPTY: ImportInput = { text: '', attachments: [] };

/** What was pasted, and how far it is. It outlives the screen, and no answer is lost with the connection. */
export const importInput = createExternalStore<ImportInput>({ initialValue: EMPTY });
export const importWork = createExternalStore<ImportWork>({ initialValue: IDLE });

importWork.subscribe(() => void keepImport(importWork.getSnapshot(), importInput.getSnapshot().text));

/** Goes on with a program that waited for answers when the app was closed. */
export async function resumeImport(): Promise<void> {
  const kept = importWork.getSnapshot() === IDLE ? await readKeptImport() : null;
  if (!kept || importWork.getSnapshot() !== IDLE) return;
  const { importId, result, content, selectedCandidates, step, groups, madeLists, text = '' } = kept;
  importInput.set({ ...EMPTY, text });
  const { isWorkout = false } = kept;
  const session = { ...openSession(result, isWorkout), selectedCandidates };
  const review = { importId, session, content, isWorkout, earlier: groups, madeLists: new Map(madeLists) };
  if (step === null) matchExercises(review);
  else importWork.set({ stage: 'reviewing', step, ...review });
}

/** What was answered about this source, for whoever has it read again: by question, and the chosen exercises. */
const answered = new Map<string, string>();
let chosen: readonly ExerciseMatchGroup[] = [];

function forgetAnswers() {
  answered.clear();
  chosen = [];
}

let lastRead = EMPTY;

/** Who corrects a line of what was read has answered for all others. */
function isCorrection(before: ImportInput, now: ImportInput): boolean {
  const known = new Set(before.text.split('\n').filter((line) => line.trim()));
  const kept = now.text.split('\n').filter((line) => known.has(line)).length;
  return before.attachments === now.attachments && (before.text === now.text || kept * 2 >= known.size);
}

/** Ends what runs. A result that comes later is dropped. */
let run = new AbortController();

export function restartImport() {
  run.abort();
  const work = importWork.getSnapshot();
  if (work.stage === 'matching') chosen = work.groups;
  if (work.stage === 'reviewing') chosen = work.earlier;
  importWork.set(IDLE);
}

export function clearImport() {
  restartImport();
  forgetAnswers();
  importInput.set(EMPTY);
}

/** Also removes what waits on the device. */
export async function forgetImport(): Promise<void> {
  clearImport();
  await keepImport(IDLE);
}

export function changeImportInput(change: Partial<ImportInput>) {
  restartImport();
  importInput.update((input) => ({ ...input, ...change }));
}

/** Reads what was pasted, and goes on as far as it can without the person. */
export async function startImport(): Promise<void> {
  const input = importInput.getSnapshot();
  if (!isCorrection(lastRead, input)) forgetAnswers();
  lastRead = input;
  run.abort();
  run = new AbortController();
  const { signal } = run;
  const show = (work: ImportWork) => {
    if (!signal.aborted) importWork.set(work);
  };
  const config = { timeoutMs: READING_TIMEOUT_MS, signal };
  try {
    const { video, source } = await readImportSource(input, () => show({ stage: 'detecting' }));
    if (video) {
      const opens = await importVideo(video, signal, (entry) => show({ stage: 'video-importing', entry }));
      return show({ stage: 'done', opens });
    }
    const { kind } = (await classifyImportContent(source, config)).data;
    if (kind === 'program') return await importProgram(source, config, show);
    if (kind === 'unknown') return show({ ...IDLE, problem: NOTHING_FOUND });
    show({ stage: 'generating' });
    const { data: result } = await createProgramImport(source, config);
    const review = beginReview(result, openSession(result, true), true);
    if (await hasQuestions(review)) {
      if (!signal.aborted) matchExercises(review);
      return;
    }
    const asked = { ...source, language: chosenLanguage.getSnapshot() };
    const { workoutId = '' } = (await createWorkoutImport(asked, config)).data;
    await optional.syncDatabase({});
    show({ stage: 'done', opens: { workoutId } });
  } catch (failure) {
    show({ ...IDLE, problem: toProblem(failure) });
  }
}

const NOTHING_FOUND = phrase('No exercises were found in this. Paste a plan with sets and repetitions.');

const toProblem = (failure: unknown): Phrase => phraseFromData(getErrorMessage(failure));

async function importProgram(
  source: ImportSource,
  config: { timeoutMs: number; signal: AbortSignal },
  show: (work: ImportWork) => void,
) {
  show({ stage: 'program-importing' });
  const { data: result } = await createProgramImport(source, config);
  const unanswered = createProgramImportReviewSession(result);
  const session = unanswered.steps.reduce((now, { id, options }) => {
    const earlier = answered.get(id);
    return options.some(({ candidateId }) => candidateId === earlier) && earlier
      ? selectCandidate(now, id, earlier)
      : now;
  }, unanswered);
  const review = beginReview(result, session, false);
  if (session.steps.length > 0) show({ stage: 'reviewing', step: 0, ...review });
  else if (!config.signal.aborted) matchExercises(review);
}

/** Of a single workout the likeliest reading is taken. Only what wasn't understood is asked. */
const openSession = (result: ProgramImportResult, isWorkout: boolean): ProgramImportReviewSession => ({
  ...createProgramImportReviewSession(result),
  ...(isWorkout && { steps: [] }),
});

const beginReview = (
  result: ProgramImportResult,
  session: ProgramImportReviewSession,
  isWorkout: boolean,
): Answered => ({
  importId: createUuidV4(),
  session,
  content: result.content ?? null,
  isWorkout,
  earlier: chosen,
  madeLists: new Map(),
});

/** Whether a line or an exercise of a workout is for the person to tell. */
async function hasQuestions(review: Answered): Promise<boolean> {
  const program = readAnswers(review);
  if (program.unreadLines?.length) return true;
  let groups = buildExerciseMatchGroups(program);
  await seedIfMissing();
  await runProgramExerciseAutoMatching(groups, await createDeviceMatcher(), (change) => {
    groups = change(groups);
  });
  return getProgramImportMatchStats(groups).unresolved > 0;
}

export function answerQuestion(stepId: string, candidateId: string) {
  answered.set(stepId, candidateId);
  importWork.update((work) =>
    work.stage === 'reviewing'
      ? { ...work, session: selectCandidate(work.session, stepId, candidateId) }
      : work,
  );
}

export function goToQuestion(step: number) {
  importWork.update((work) => {
    if (work.stage === 'reviewing') return { ...work, step };
    if (work.stage !== 'matching') return work;
    const { importId, session, content, isWorkout, groups, madeLists } = work;
    return { stage: 'reviewing', step, importId, session, content, isWorkout, earlier: groups, madeLists };
  });
}

type Answered = Omit<ProgramReview, 'stage' | 'step'>;

/** One program of all answers. */
function readAnswers({ session, isWorkout }: Answered): CanonicalProgram {
  const program = removeNonExerciseUnknownRows(toStoredProgram(mergeCanonicalProgram(session)));
  return isWorkout ? withSharesNoted(program) : program;
}

/** Makes one program of the answers, and looks for its exercises. */
export function matchExercises(review: Answered) {
  const { importId, session, content, isWorkout, earlier, madeLists } = review;
  const program = readAnswers(review);
  const groups = withEarlierChoices(buildExerciseMatchGroups(program), earlier);
  const problem = null;
  importWork.set({
    stage: 'matching',
    importId,
    session,
    content,
    isWorkout,
    program,
    groups,
    madeLists,
    problem,
    conflictIds: [],
  });
  void findExercises(program, groups);
}

async function findExercises(program: CanonicalProgram, groups: readonly ExerciseMatchGroup[]) {
  // Right after the first sign-in, the device may have no exercises yet.
  await seedIfMissing();
  await runProgramExerciseAutoMatching(groups, await createDeviceMatcher(), (change) => {
    // Other answers may have made another program meanwhile, with other exercises in the same places.
    const work = importWork.getSnapshot();
    if ('program' in work && work.program === program) changeGroups(change);
  });
}

const changeGroups = (change: (groups: readonly ExerciseMatchGroup[]) => ExerciseMatchGroup[]) => {
  importWork.update((work) =>
    work.stage === 'matching' || work.stage === 'finalizing'
      ? { ...work, groups: change(work.groups) }
      : work,
  );
};

export function chooseExercise(itemIds: readonly string[], match: ExerciseMatchChoice) {
  forgetConflicts(itemIds);
  changeGroups((groups) => chooseForAll(groups, itemIds, match));
}

export function leaveOut(itemIds: readonly string[]) {
  forgetConflicts(itemIds);
  changeGroups((groups) =>
    itemIds.reduce<ExerciseMatchGroup[]>((changed, id) => removeExerciseMatchItem(changed, id), [...groups]),
  );
}

const forgetConflicts = (itemIds: readonly string[]) =>
  importWork.update((work) =>
    work.stage === 'matching' && work.conflictIds.some((id) => itemIds.includes(id))
      ? { ...work, problem: null, conflictIds: work.conflictIds.filter((id) => !itemIds.includes(id)) }
      : work,
  );

/** Saves the program. Whatever goes wrong, all choices stay. */
export async function finishImport(): Promise<void> {
  const work = importWork.getSnapshot();
  if (work.stage !== 'matching') return;
  importWork.set({ ...work, stage: 'finalizing', problem: null, conflictIds: [] });
  const goBack = (problem: Phrase, conflictIds: string[]) =>
    importWork.update((now) =>
      now.stage === 'finalizing' ? { ...now, stage: 'matching', problem, conflictIds } : now,
    );
  try {
    const finalized = await finalizeProgramImport({ ...work, t: getT() }, createImportServer(work));
    if (!finalized.ok) return void goBack(finalized.message, finalized.targetIds);
    if (work.isWorkout) {
      const workout = toSingleWorkout(finalized.program, {
        workoutId: work.importId,
        now: new Date().toISOString(),
        t: getT(),
      });
      await optional.saveLocalWorkout(workout);
      void optional.syncDatabase({});
      importWork.update((now) =>
        now.stage === 'finalizing' ? { stage: 'done', opens: { workoutId: work.importId } } : now,
      );
      return;
    }
    const { data: saved } = await createWorkoutProgram(finalized.program, {
      timeoutMs: READING_TIMEOUT_MS,
      once: { id: work.importId },
    });
    await optional.saveLocalWorkoutProgram(saved, { syncStatus: 'synced', isOwnedByCurrentUser: true });
    const maxesKg = listTrainingMaxes(finalized.program);
    if (saved.workoutProgramId && Object.keys(maxesKg).length > 0) {
      await saveProgressionAccount({ trainingMaxesKg: { [saved.workoutProgramId]: maxesKg } });
    }
    for (const warning of finalized.warnings) toast.info(getT()(warning));
    importWork.update((now) =>
      now.stage === 'finalizing'
        ? { stage: 'done', opens: { programId: saved.workoutProgramId ?? '', program: saved } }
        : now,
    );
  } catch (failure) {
    goBack(toProblem(failure), []);
  }
}
