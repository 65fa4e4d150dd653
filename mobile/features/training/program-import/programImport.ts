import { classifyImportContent } from '@corvanta/shared/src/api/client/classifyImportContent.generated';
import { createProgramImport } from '@corvanta/shared/src/api/client/createProgramImport.generated';
import { createWorkoutImport } from '@corvanta/shared/src/api/client/createWorkoutImport.generated';
import { createWorkoutProgram } from '@corvanta/shared/src/api/client/createWorkoutProgram.generated';
import { type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import type { CanonicalProgram, ImportSource } from '@corvanta/shared/src/program-import/CanonicalProgram';
import {
  buildExerciseMatchGroups,
  type ExerciseMatchChoice,
  type ExerciseMatchGroup,
  removeExerciseMatchItem,
  removeNonExerciseUnknownRows,
  runProgramExerciseAutoMatching,
} from '@corvanta/shared/src/program-import/exerciseMatches';
import { finalizeProgramImport } from '@corvanta/shared/src/program-import/finalizeProgramImport';
import { chooseForAll, withEarlierChoices } from '@corvanta/shared/src/program-import/matchRows';
import { mergeCanonicalProgram } from '@corvanta/shared/src/program-import/mergeCandidates';
import {
  createProgramImportReviewSession,
  selectCandidate,
} from '@corvanta/shared/src/program-import/reviewSession';
import { toStoredProgram } from '@corvanta/shared/src/program-import/toStoredProgram';
import { toast } from '#/components/toast/toast';
import { optional } from '#/db/optional';
import { seedIfMissing } from '#/features/training/exercise-cache/seedIfMissing';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { getT } from '#/lib/localization/chosenLanguage';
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
  const session = { ...createProgramImportReviewSession(result), selectedCandidates };
  const review = { importId, session, content, earlier: groups, madeLists: new Map(madeLists) };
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
    const { workoutId = '' } = (await createWorkoutImport(source, config)).data;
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
  const review = {
    importId: createUuidV4(),
    session,
    content: result.content ?? null,
    earlier: chosen,
    madeLists: new Map(),
  };
  if (session.steps.length > 0) show({ stage: 'reviewing', step: 0, ...review });
  else if (!config.signal.aborted) matchExercises(review);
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
    const { importId, session, content, groups, madeLists } = work;
    return { stage: 'reviewing', step, importId, session, content, earlier: groups, madeLists };
  });
}

type Answered = Omit<ProgramReview, 'stage' | 'step'>;

/** Makes one program of the answers, and looks for its exercises. */
export function matchExercises({ importId, session, content, earlier, madeLists }: Answered) {
  const program = removeNonExerciseUnknownRows(toStoredProgram(mergeCanonicalProgram(session)));
  const groups = withEarlierChoices(buildExerciseMatchGroups(program), earlier);
  const problem = null;
  importWork.set({
    stage: 'matching',
    importId,
    session,
    content,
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
    const finalized = await finalizeProgramImport(work, createImportServer(work.madeLists));
    if (!finalized.ok) return void goBack(finalized.message, finalized.targetIds);
    const toSend = { ...finalized.program, importId: work.importId };
    const { data: saved } = await createWorkoutProgram(toSend, { timeoutMs: READING_TIMEOUT_MS });
    await optional.saveLocalWorkoutProgram(saved, { syncStatus: 'synced', isOwnedByCurrentUser: true });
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
