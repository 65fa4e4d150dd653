/*
 * Runs training plans through the import and compares what comes out with what a lifter would
 * expect. One group of tests talks to a running server: a source is posted, its questions are
 * answered, exercise names are matched, and the saved program is printed as an outline and held
 * against a stored text. The larger group calls readPlan directly and boils its result down to
 * short strings. Server and access token are set just before the tests run, so requests belong
 * inside tests, whereas the catalogue rows, the matcher and the file listings are ready while the
 * test tables are being built.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { createExerciseRowSearch } from '@corvanta/shared/src/training/exercises/search/createExerciseRowSearch';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { normalizeName, toSearchNames } from '@corvanta/shared/src/training/exercises/search/normalizeName';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import type {
  ImportClassification,
  ImportedEntry,
  ImportedSet,
  ImportSource,
  ProgramImportResult,
} from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { createExerciseMatcher } from '@corvanta/shared/src/training/program-import/createExerciseMatcher';
import {
  buildExerciseMatchGroups,
  getAllExerciseMatchItems,
  runProgramExerciseAutoMatching,
  setProgramExerciseMatchSelection,
} from '@corvanta/shared/src/training/program-import/exerciseMatches';
import { finalizeProgramImport } from '@corvanta/shared/src/training/program-import/finalizeProgramImport';
import { mergeCanonicalProgram } from '@corvanta/shared/src/training/program-import/mergeCandidates';
import {
  createProgramImportReviewSession,
  selectCandidate,
} from '@corvanta/shared/src/training/program-import/reviewSession';
import { outlineProgram } from '@corvanta/shared/src/training/program-import/testing/outlineProgram';
import { progressionAdditionalData } from '@corvanta/shared/src/training/progression/progressionEntry';
import { toStoredProgram } from '@corvanta/shared/src/training/program-import/toStoredProgram';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { getExerciseListAdditionalData } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { getCatalogue } from '../exercises/catalogue.ts';
import { type RunningServer, start } from '../../start.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';
import { createNameCheck, USUAL_READING } from './importedWorkout.ts';
import { readPlan } from './readPlan.ts';

/**
 * Stays unset until beforeAll has run. The helper `call` reads it at the moment of a request,
 * which is why a request made while a test.each table is being built would find no server.
 */
let server: RunningServer;
/**
 * One account serves the whole run. Nothing here deletes what was saved, so programs, workouts and
 * lists pile up under the same account, and a new test shouldn't rely on that account being empty.
 */
let accessToken: string;

// One start serves all the tests, which keeps the hundreds of rows below cheap. The order inside
// matters: signedIn takes the server as its argument, so the server has to be awaited first.
beforeAll(async () => {
  server = await start();
  // The round brackets are needed: a statement that begins with a curly bracket would be parsed as
  // a block, not as a destructuring assignment to the variable declared above.
  ({ accessToken } = signedIn(server, 'mia'));
});
// The result of close is handed back, so if it is a promise, vitest waits for it before it ends
// the run.
afterAll(() => server.close());

/**
 * Adds the shared server and token to a request, so that tests name just method, path and body.
 * `Data` is a promise to the compiler and isn't checked at run time: a refused request still comes
 * back with a status and some data. Tests that care about refusal therefore compare `status`, and
 * the others notice a failure when a field they read is missing.
 */
const call = <Data>(method: string, path: string, body?: object) =>
  callApi<Data>(server, method, path, { accessToken, body });

/**
 * The slash at the end matters: without it, resolving a name against this URL would replace
 * `plans` instead of going into it. Starting from import.meta.url makes the path independent of
 * the directory in which the tests are started. Four steps up from the folder of this module lead
 * out of `server`, so `content` lies beside it.
 */
const FOLDER = new URL('../../../../content/plans/', import.meta.url);
/**
 * Gives raw bytes, which callers turn into text or base64. Reading synchronously lets textOf and
 * fileOf be used inside test.each tables. The price is that a source missing from such a table
 * stops the whole module from loading, while a missing outline, which is read inside a test, fails
 * that one test.
 */
const read = (name: string) => readFileSync(new URL(name, FOLDER));
/**
 * The name comes without its extension and may hold a folder, as in `made/no-unit`. The same name
 * with `.program.txt` behind it leads to the expected outline, so source and outline have to share
 * their base name.
 */
const textOf = (name: string): ImportSource => ({ text: read(`${name}.txt`).toString() });
/**
 * Here the extension belongs to the name, and the content type is passed separately and not
 * derived from it. That makes it possible to send a file under a type that doesn't fit its
 * content, which the test on unreadable sources does with a text file declared as a JPEG.
 */
const fileOf = (name: string, contentType: string): ImportSource => ({
  files: [{ base64: read(name).toString('base64'), contentType }],
});

/**
 * One search row for each exercise of the catalogue, in the shape that createExerciseRowSearch
 * takes. The search names are made of the exercise's own name and those of its translations, so a
 * Spanish name can lead to the same row as the English one. An exercise without a rating counts as
 * 0. The normalized name is what the first test compares, so its expectations are written in lower
 * case and without hyphens.
 */
const rows = [...getCatalogue().values()].map((exercise) => ({
  exercise,
  id: exercise.exerciseCode,
  search_names: toSearchNames(
    [exercise, ...(exercise.exerciseTranslations ?? [])].map((one) => one.exerciseName),
  ),
  popularity_rating: exercise.popularityRating ?? 0,
  exercise_name_normalized: normalizeName(exercise.exerciseName),
}));
/**
 * Works on the catalogue in memory and needs no server. It gives null when nothing fits, and
 * otherwise the row together with a confidence and whether all words were found. bringAlong uses
 * the same matcher, so a change in its judgement shows both in the first test and in the outlines
 * of whole plans.
 */
const match = createExerciseMatcher(createExerciseRowSearch(rows));
/**
 * Cuts a catalogue exercise down to the fields that a proposed match carries. Measurements that
 * are undefined become null, and thumbnail, publish status and creator are set to null, so the
 * object has the same keys for whichever exercise was found.
 */
const toChoice = ({ exerciseCode, exerciseName, exerciseMeasurements }: Exercise) => ({
  exerciseCode,
  exerciseName,
  exerciseThumbnailUrl: null,
  publishStatusCode: null,
  creatorProfileId: null,
  exerciseMeasurements: exerciseMeasurements ?? null,
});

// Both directions matter to someone who imports a plan: a loose name should lead to a proposal,
// and a name that the catalogue doesn't hold shouldn't be bent to some exercise that merely shares
// a word with it.
test('people are asked about a likely exercise, and not about any', () => {
  // An informal name has to land on one particular exercise. The optional chaining turns a missing
  // match into undefined, so the failure shows as a wrong name and not as a TypeError.
  expect(match('bro curls')?.row.exercise_name_normalized).toBe('dumbbell biceps curl');
  // toBeNull is strict, so undefined wouldn't pass. The first word names a lift and the second
  // says nothing, and that isn't enough for a proposal.
  expect(match('Zottman thing')).toBeNull();
  // Phrases from rehabilitation and warm-ups, several of which share words with common lifts, such
  // as `raises` or `leg`. A match on one of those shared words would put a wrong exercise into the
  // plan.
  const others = ['static quads', 'glute sets', 'stretching', 'heel slides', 'straight leg raises'];
  // `match(name) ?? []` lets a null vanish in flatMap, while a found match stays in the list.
  // Comparing with an empty list therefore checks five names at once, and a failure prints the
  // matches that shouldn't be there.
  expect(others.flatMap((name) => match(name) ?? [])).toEqual([]);
  // A proposal is allowed for these words, but not one that claims to hold all the words of the
  // name. The filter keeps the offending words, so the failure names them. A null match gives
  // undefined and drops out.
  expect(['core', 'wod', 'extra'].filter((word) => match(word)?.hasAllWords)).toEqual([]);
  // Hyphen and plural have to disappear on the way: `weighted chin-ups` is expected to reach the
  // row whose normalized name is `weighted chin up`.
  expect(match('weighted chin-ups')?.row.exercise_name_normalized).toBe('weighted chin up');
  // Demands two things at once. There has to be a match, since undefined isn't a number and fails
  // toBeLessThan, and its confidence has to stay under 0.8, so the proposal remains a doubtful
  // one.
  expect(match('Log press')?.confidence).toBeLessThan(0.8);
});

/** Goes the whole way of an import, and gives each question the answer of this reader. */
async function bringAlong(source: ImportSource, reader: string) {
  // The first of the steps, which have to run in this order: read, answer, match, finalize, save.
  // `result` is needed twice, for the questions here and for its `content` at the end. The status
  // isn't looked at, so a refused source shows up as an error in one of the next lines.
  const { data: result } = await call<ProgramImportResult>('POST', '/imports/programs', source);
  // Opens the review on what the server read. `let` is needed because selectCandidate returns the
  // changed session, which has to replace the old one.
  let session = createProgramImportReviewSession(result);
  // The loop takes `session.steps` once, from the session as it was before the first answer, so
  // replacing `session` inside doesn't disturb the iteration. The same reader's version is chosen
  // at each step. With no steps the session stays as it was created.
  for (const { id } of session.steps) session = selectCandidate(session, id, reader);
  // Has to come after the answers, because the merged program is made from the choices held in the
  // session. Merging earlier would give the program as it was before the answers.
  const program = toStoredProgram(mergeCanonicalProgram(session));
  // Collects the exercise names of the program for matching. The variable is replaced several
  // times below, by automatic matching and by the accepted proposals, and its last state is what
  // goes into finalizing.
  let groups = buildExerciseMatchGroups(program);
  // Must be awaited before the statuses are read further down, since those are a result of this
  // matching. It gets two callbacks: one that looks up a name and one through which it changes the
  // groups.
  await runProgramExerciseAutoMatching(
    groups,
    async (name) => {
      // The local matcher answers here in place of a request, so the result depends on the
      // catalogue alone.
      const found = match(name);
      // A null match passes through `&&` unchanged and is paired with confidence 0. A found one is
      // reduced by toChoice and keeps the matcher's own confidence.
      return { match: found && toChoice(found.row.exercise), confidence: found?.confidence ?? 0 };
    },
    (change) => {
      // The change arrives as a function and is applied to the groups as they are at that moment.
      // Handing over finished groups instead could overwrite what another change had put there in
      // the meantime.
      groups = change(groups);
    },
  );
  // What the automatic matching left to the user. The list is taken before the loop below starts
  // replacing `groups`, so it stays fixed while the answers come in.
  const asked = getAllExerciseMatchItems(groups).filter(({ status }) => status === 'needs-review');
  // Plays a user who accepts each proposal. An item without a proposal is left as it is, and
  // finalizing has to cope with it.
  for (const { id, proposedMatch } of asked) {
    if (proposedMatch) groups = setProgramExerciseMatchSelection(groups, id, proposedMatch);
  }
  // Turns program and choices into something that can be saved. The first argument holds the data,
  // including the source content from the first response. The second holds the access to the
  // outside, which this test fills with real requests to its server, so the existence of exercises
  // and the making of lists are covered as well.
  const finalized = await finalizeProgramImport(
    { program, groups, content: result.content },
    {
      // Only status 200 counts as there. A missing exercise, and equally a request that fails for
      // another reason, reads as absent.
      hasExercise: async (code) => (await call('GET', `/exercises/${code}`)).status === 200,
      madeLists: new Map(),
      // Nothing is remembered when a list is made, and `madeLists` begins as a new Map in each
      // call of bringAlong. Lists made for one plan are thus not offered to the next, and each
      // plan goes through the making of its own.
      onListMade: () => undefined,
      // Renames `listName` to the field that the route takes and unwraps the id from the response.
      // That id is what addToList needs for its path, so returning the whole response here would
      // break the requests that follow.
      createList: async ({ listName, description }) =>
        (
          await call<{ exerciseListId: string }>('POST', '/exercise-lists', {
            exerciseListName: listName,
            description,
          })
        ).data.exerciseListId,
      // Gives back the promise of the request, so the caller can wait until the exercise is in the
      // list.
      addToList: (listId, exerciseCode) => call('POST', `/exercise-lists/${listId}/items`, { exerciseCode }),
    },
  );
  // A failed finalize reports through `ok` and a message instead of throwing. Raising it here
  // stops the test with the reason in English, and it also tells the compiler that
  // `finalized.program` exists from here on.
  if (!finalized.ok) throw new Error(inEnglish(finalized.message));
  // The outline is made from the server's answer and not from `finalized.program`, so a field that
  // gets lost or altered while saving shows up as a difference in the outline.
  const { data: saved } = await call<WorkoutProgram>('POST', '/workout-programs', finalized.program);
  // Questions are flattened to lists of plain strings: first the question, then the labels of its
  // options in their order, for example `In which unit is it?`, `kg`, `lb`. `saved` is returned
  // beside the outline for tests that look at stored details such as progression rules.
  return {
    questions: session.steps.map(({ question, options }) => [
      inEnglish(question),
      ...options.map(({ label }) => inEnglish(label)),
    ]),
    outline: outlineProgram(saved),
    saved,
  };
}

/**
 * Named once because it is used in two tables: this plan asks for its unit, so it stands with its
 * question and its own reader in the first table and is filtered out of the second, where `eager`
 * answers everything.
 */
const NO_UNIT = 'made/no-unit';

// Covers the kinds of source: pasted text, a web address, an image and a PDF. The third column
// lists exactly the questions that the review may ask, so an empty list means that the plan has to
// be read without a doubt. The last column is the reader whose version is chosen. When it is left
// out, `eager` is taken, and the plan without a unit passes another reader so that the second
// answer is tried as well.
test.each<[name: string, source: ImportSource, questions: string[][], reader?: string]>([
  [
    'push-pull-legs',
    textOf('push-pull-legs'),
    [['How many weeks does it last?', '4 weeks', '5 weeks', '6 weeks']],
  ],
  ['linear-strength', textOf('linear-strength'), []],
  [
    'either-or',
    { url: 'https://example.com/plans/busy-parent?from=mail' },
    [['How many sets are there?', '3 sets', '4 sets', '5 sets']],
  ],
  ['typing-errors', textOf('typing-errors'), []],
  ['three-phases', textOf('three-phases'), []],
  ['next-week', textOf('next-week'), []],
  ['training-log', textOf('training-log'), []],
  ['assistant', textOf('assistant'), []],
  ['table', textOf('table'), []],
  ['shorthand', textOf('shorthand'), []],
  ['whiteboard', fileOf('whiteboard.webp', 'image/webp'), []],
  ['coach-sheet', fileOf('coach-sheet.pdf', 'application/pdf'), []],
  [NO_UNIT, textOf(NO_UNIT), [['In which unit is it?', 'kg', 'lb']], 'eager-other-unit'],
])('the plan "%s" becomes the program that is meant', async (name, source, questions, reader = 'eager') => {
  // The whole import runs before anything is compared, so an error on the way, such as a refusal
  // to finalize, fails the row before its questions are looked at.
  const brought = await bringAlong(source, reader);
  // Compares wording, number and order of questions and options. A plan that suddenly asks
  // something new fails here even if its outline is still right.
  expect(brought.questions).toEqual(questions);
  // The expected file is found by the name in the first column and not by the source, which is how
  // the row with a web address gets its outline. The comparison is exact to the last character, so
  // white space and line ends in the file count.
  expect(brought.outline).toBe(read(`${name}.program.txt`).toString());
});

/**
 * Starts from the expected outlines and not from the plans: a plan text joins the tests once a
 * file ending in `.program.txt` lies beside it. For example `no-unit.program.txt` in `made`
 * becomes `made/no-unit`, which textOf and read can both complete. It runs while the table is
 * built, hence the synchronous listing.
 */
const listPlans = (folder: string) =>
  readdirSync(new URL(folder, FOLDER))
    .filter((file) => file.endsWith('.program.txt'))
    .map((file) => `${folder}/${file.replace('.program.txt', '')}`);

// The names are plain strings, so vitest passes each as the single argument of the test. Adding a
// plan with its outline to one of these three folders is enough to have it tested, with no change
// here.
test.each(
  [...listPlans('found'), ...listPlans('made'), ...listPlans('outside')].filter((name) => name !== NO_UNIT),
)('the plan "%s" becomes the program that is meant', async (name) => {
  // The questions of the review are ignored here and answered by `eager`. A plan whose questions
  // matter belongs in the table above, which compares them.
  const { outline } = await bringAlong(textOf(name), 'eager');
  // As above, an exact comparison. An outline is a readable text, so a failure shows which week,
  // day or set has changed.
  expect(outline).toBe(read(`${name}.program.txt`).toString());
});

/** What is stored of the first exercise in each week beside its sets. */
const rulesOf = ({ programWeeks }: WorkoutProgram) =>
  (programWeeks ?? []).map(({ workoutProgramDays }) => {
    // flatMap joins the days of the week, so rest days in front are skipped and the first exercise
    // of the week is found on whatever day it stands. A week without exercises gives undefined,
    // which is passed on as it is.
    const [entry] = (workoutProgramDays ?? []).flatMap((day) => day.workoutData ?? []);
    // Gives one element per week, so the position in the returned list is the week's number minus
    // one. The tests below rely on that when they pick weeks by destructuring.
    return progressionAdditionalData(entry);
  });

// Outlines don't carry these details, so the stored additional data is examined directly. Each
// plan goes through the whole import and is read from the saved program.
test('what a plan says of its weights holds', async () => {
  // The two holes skip weeks two and three, so `deload` is the fourth week of the plan.
  const [first, , , deload] = rulesOf((await bringAlong(textOf('made/same-but-heavier'), 'eager')).saved);
  // Weights that the plan writes out itself must be marked as fixed. toEqual compares the whole
  // prescription, so an additional field would fail.
  expect(first?.prescription).toEqual({ rule: 'fixed' });
  // A lighter week keeps the same rule and carries a flag on top of it. The first week must not
  // have the flag, which the line before makes sure of.
  expect(deload?.prescription).toEqual({ rule: 'fixed', deload: true });
  // Just the first week is taken here, as the plan has its percentages in a title.
  const [ramp] = rulesOf((await bringAlong(textOf('made/slashes-in-title'), 'eager')).saved);
  // Shares of the training max are stored as fractions in the order of the sets: 65, 75 and 85
  // percent become 0.65, 0.75 and 0.85. The fourth, 0.5, is lower than those before it, so the
  // list is neither sorted nor cut to the rising part.
  expect(ramp?.prescription).toEqual({
    rule: 'percentTrainingMax',
    trainingMaxPercents: [0.65, 0.75, 0.85, 0.5],
  });
  // From here on it is about locks, which are kept as strings of a number, a colon and a
  // measurement code.
  const [single] = rulesOf((await bringAlong(textOf('made/week-and-day-titles'), 'eager')).saved);
  // The optional chaining covers a first week without data, which would then fail as undefined
  // instead of throwing.
  expect(single?.progressionLocks).toEqual(['1:WEIGHT']);
  const [legs] = rulesOf((await bringAlong(textOf('made/warm-ups-and-drops'), 'eager')).saved);
  // This time the whole object is compared and not just its locks. toEqual treats a key with the
  // value undefined as absent, so the line says that two locks are stored and no prescription with
  // a value stands beside them.
  expect(legs).toEqual({ progressionLocks: ['1:WEIGHT', '2:WEIGHT'] });
});

// The route for single workouts needs its own check, as its answer is one workout and not a
// program with weeks. One source is text and the other a web address, and both have their outline
// under the name in the first column.
test.each<[name: string, source: ImportSource]>([
  ['supersets', textOf('supersets')],
  ['post', { url: 'https://x.com/corvanta/status/1871234567890123456' }],
])('the single day "%s" becomes a workout', async (name, source) => {
  // Classifying comes first, as it decides which of the two import routes fits a source. The same
  // source is then sent again, since the answer holds a kind and not the workout itself.
  const { data } = await call<ImportClassification>('POST', '/imports/classify', source);
  expect(data.kind).toBe('workout');
  // This request also saves: the answer carries a workoutId, which the last step of the test uses.
  const { data: workout } = await call<Workout>('POST', '/imports/workouts', source);
  // outlineProgram prints programs, so the workout is wrapped as day 1 of week 1. That lets single
  // workouts share the notation of the expected files with whole plans.
  const week = { weekNumber: 1, workoutProgramDays: [{ ...workout, dayNumber: 1 }] };
  // The workout's title serves as the program's title, and a missing one becomes null.
  const outline = outlineProgram({ programTitle: workout.workoutTitle ?? null, programWeeks: [week] });
  // Compared before the workout is fetched again, so a misreading shows as a difference between
  // outlines and not as a missing title.
  expect(outline).toBe(read(`${name}.program.txt`).toString());
  // Fetches the workout anew by its id. The title in the first answer alone wouldn't prove that
  // anything was stored.
  expect((await call<Workout>('GET', `/workouts/${workout.workoutId}`)).data.workoutTitle).toBe(
    workout.workoutTitle,
  );
});

// Separates three outcomes that a client has to tell apart: readable text without a plan is
// classified as `unknown`, a source that can't be turned into a plan or read at all gives 422, and
// a request that names no source gives 400.
test('what holds no exercise or can’t be read is not taken for a plan', async () => {
  // Holds numbers on purpose. `8` is a time and `2 towels` looks like an amount with a thing, yet
  // neither is an exercise with repetitions.
  const chat: ImportSource = { text: 'See you at 8?\nBring 2 towels' };
  // Classifying succeeds for such a text: the answer is a kind and not an error, because the text
  // itself could be read.
  expect((await call<ImportClassification>('POST', '/imports/classify', chat)).data.kind).toBe('unknown');
  // The import route refuses the same text, since there is no program that it could return.
  expect((await call('POST', '/imports/programs', chat)).status).toBe(422);
  // Two ways of being unreadable: an address that yields nothing, and a text file that is declared
  // as an image. The name passed to fileOf carries its real extension, and the type beside it
  // contradicts it.
  const unread = [{ url: 'https://example.com/other' }, fileOf('post.txt', 'image/jpeg')];
  // Here even classifying gives 422, in contrast to the chat above, because there is no text to
  // judge.
  for (const source of unread) expect((await call('POST', '/imports/classify', source)).status).toBe(422);
  // An empty body holds neither text, address nor files, so the request itself is wrong and the
  // status is 400 instead of 422.
  expect((await call('POST', '/imports/classify', {})).status).toBe(400);
});

// Pairs a text with the first day that should come out of it, in a short notation. A bar parts
// exercises, a comma parts sets, and a slash introduces the description of the day. In a set the
// weight stands first, then `x` with the repetitions, metres, seconds, `@` with the effort, the
// rest in seconds and the type of set. Notes follow in brackets. So `Flyes 1x12 - 14kg - 60s` is
// expected as `Flyes: 14 x12 rest 60`. A new reading rule is best pinned down with one more pair.
test.each([
  [
    'Squat 4x8\nPull-ups 4x6\nCurls 3x10\n\n1 min rest between sets, on squats and deadlifts 2 min',
    'Squat: x8 rest 120, x8 rest 120, x8 rest 120, x8 rest 120 | Pull-ups: x6 rest 60, x6 rest 60, x6 rest 60, x6 rest 60 | Curls: x10 rest 60, x10 rest 60, x10 rest 60',
  ],
  [
    'Exercise | Sets | Reps | Week 1 | Week 2\nSquat | 1 | 5 | 80 kg | 85 kg\nDips | 1 | 10 | - | -',
    'Squat: 80 x5 | Dips: x10',
  ],
  [
    'Mon: squat 5x5\nWed: bench 5x5\n\nAfter the main lift do two accessories 3x10, your choice',
    'squat: x5, x5, x5, x5, x5 / After the main lift do two accessories 3x10, your choice',
  ],
  ['Squat 5/3/1+ @ 75/85/95%', 'Squat: 75% x5, 85% x3, 95% x1 failure'],
  ['Squat 1x5 @ 60 warm-up, 2x5 @ 100', 'Squat: 60 x5 warmup, 100 x5, 100 x5'],
  ['Exercise | Set 1 | Set 2\nSquat | 100x5 | 110x3', 'Squat: 100 x5, 110 x3'],
  ['Squat 2x5\nbp 2x5x70\nC&J 1x1', 'Squat: x5, x5 | Bench press: 70 x5, 70 x5 | C&J: x1'],
  ['Lunges w/ 12s 2x10', 'Lunges: 12 x10, 12 x10'],
  ['Squat 2x5, 2 sec pause', 'Squat: x5, x5 (2 sec pause)'],
  ['Row 500m x 2', 'rowing machine: 500 m, 500 m'],
  ['Bench 2x5\nSquat 3x85 @ 100 kg', 'Bench: x5, x5 | Squat: 100 x85, 100 x85, 100 x85'],
  [
    'Squats: 3 min rest. Everything else: 1 min.\n\nSquat 1x5\nCurls 1x8',
    'Squat: x5 rest 180 | Curls: x8 rest 60',
  ],
  ['Squat 2x3, working up to a heavy triple', 'Squat: x3, x3 (working up to a heavy triple)'],
  [
    'Squat 1x5\nFront squat 1x5\nSplit squat 1x5\nRest 3 min between all squat sets, 90 s for the split squats',
    'Squat: x5 rest 180 | Front squat: x5 rest 180 | Split squat: x5 rest 90',
  ],
  ['Squat 2 x 8-10, 60s', 'Squat: x8-10 rest 60, x8-10 rest 60'],
  ['Leg press 2x8 - 2 min', 'Leg press: x8 rest 120, x8 rest 120'],
  ['Plank 2 sets, 45s', 'Plank: 45 s, 45 s'],
  ['Bench: 60kg 2x5, 80kg 1x5', 'Bench: 60 x5, 60 x5, 80 x5'],
  ['Bench 1x5 60kg, 2x8 50kg', 'Bench: 60 x5, 50 x8, 50 x8'],
  ['Bird dog, 10 reps each side, hold 5 seconds, 2 sets', 'Bird dog: x10, x10 (Each side. hold 5 seconds)'],
  ['Deadlift: 5 @ RPE 6, 3 @ 8', 'Deadlift: x5 @6, x3 @8'],
  ['Curls 2x12kg DBs 2x10', 'dumbbell Curls: 12 x10, 12 x10'],
  ['Swings 2 x 20s on / 40s off', 'Swings: 20 s rest 40, 20 s rest 40'],
  ['Lateral raise 12kg x 10, drop to 8kg x 12', 'Lateral raise: 12 x10, 8 x12 dropset'],
  ['Bench 1x3 @ 8\n1x8 -20%', 'Bench: x3 @8, x8 (1x8: 20% below the top set)'],
  ['Bench 1x1 @ 100 kg, 1x8 -20%', 'Bench: 100 x1, 80 x8'],
  ['Day 1 - Press (TM 60)\n5 @ 65%, 5+ @ 85%', 'overhead press: 65% x5, 85% x5 failure (TM 60)'],
  ['Flyes 1x12 - 14kg - 60s', 'Flyes: 14 x12 rest 60'],
  ["I'd go with leg press 1x10 and then some calf raises 1x15", 'leg press: x10 | calf raises: x15'],
  [
    'Squat 1x5\nCalories: 2000 cal\nIf it hurts, stop after 2 sets',
    'Squat: x5 / Calories: 2000 cal\nIf it hurts, stop after 2 sets',
  ],
  ['Push-ups x 12\nT2B 1x10', 'Push-ups: x12 | toes to bar: x10'],
  ['OHS 1x5\nWB 1x20', 'Barbell overhead squat: x5 | Wall ball: x20'],
  ['Squat 1x5\nCurls 1x8\nRest 2-3 min on squats, 90s on the rest', 'Squat: x5 rest 120 | Curls: x8 rest 90'],
  ['Split squat 1x10/10 ea, 3010', 'Split squat: x10 (tempo 3010. Each side)'],
  ['| Squat | 1 | 5 | 60 kg | 2 min |', 'Squat: 60 x5 rest 120'],
  ['Exercise | Sets | Reps | RIR\nSquat | 1 | 5 | 2', 'Squat: x5 @8'],
  ['Squat\n- 1x5\n- chest up\nBench 1x5', 'Squat: x5 (chest up) | Bench: x5'],
  ['Bird dogs x 8\nSquats x 5\nRepeat 2 times', 'Bird dogs: x8, x8 | Squats: x5, x5'],
  [
    'Please start with 1 set of 8 squats at 60 kg. Finish with a plank for 1 x 45 seconds.',
    'squats: 60 x8 | plank: 45 s',
  ],
  ['21-15-9\nThrusters', 'Thrusters: x21, x15, x9'],
  ['40 sec work, 20 sec rest, 2 rounds\nBurpees', 'Burpees: 40 s rest 20, 40 s rest 20'],
  ['Curls / pushdowns superset: 1x12', 'Curls: x12 | pushdowns: x12'],
  ['Standing march - 30 seconds', 'Standing march: 30 s'],
  [
    'Semana 1\nDía 1\nSentadilla 1 serie de 8, descanso 90 s\nPrensa 1x12 por pierna',
    'Barbell Squat: x8 rest 90 | Leg Press: x12 (Por pierna)',
  ],
  ['L: Zancadas 1x6\nX: Dominadas 1xmax', 'Bodyweight Lunge: x6'],
  ['Squat 3x5 @ RPE 7, 8, 9', 'Squat: x5 @7, x5 @8, x5 @9'],
  ['Curls 2x10, RIR 2/1', 'Curls: x10 @8, x10 @9'],
  ['Snatch 70%/2, 80%/2x2', 'Snatch: 70% x2, 80% x2, 80% x2'],
  ['Leg curls 1x12, then a drop set: 40kg x 12, 30kg x 10', 'Leg curls: x12, 40 x12 dropset, 30 x10 dropset'],
  ['Dips BW+10 1x8', 'Dips: 10 x8'],
  ['Split squats 1x8 each leg holding 2x14kg', 'Split squats: 14 x8 (Each side)'],
  ['Clean + jerk (1+1)\n1 @ 70%\n1 @ 80%', 'Clean and jerk: 70% x1, 80% x1 (1+1)'],
  ['Clean + jerk 1x(1+1) @ 70%', 'Clean and jerk: 70% x1 (1+1)'],
  [
    'The first session is squats, 1 set of 10, and a one-minute plank two times. In the second session do 1 set of 8 rows.',
    'squats: x10 | plank: 60 s, 60 s',
  ],
  [
    'At home, 2 times through:\n15 squats\n10 push-ups\n1 min rest between rounds',
    'squats: x15, x15 | push-ups: x10 rest 60, x10 rest 60 / At home',
  ],
  ['Bench 155 1x8', 'Bench: 155 x8'],
  ['Bench 135x10, 185x8 lbs', 'Bench: 135 x10, 185 x8'],
  ['Squats\nbar x 10\n60 x 5', 'Squats: 20 x10, 60 x5'],
  [
    'Machine\tSeat\tWeight (kg)\tReps\tSets\nLeg press\t4\t60\t12\t1\nBike\t8\t-\t10 min\t-',
    'Leg press: 60 x12 (Seat: 4) | Bike: 600 s (Seat: 8)',
  ],
  [
    'Exercise | Last week | This week\nSquat | 80 kg 5, 5, 4 | 82.5 kg 1x5\nRow | 50 kg 8, 8, 8 | 50 kg 1x8',
    'Squat: 82.5 x5 (Last week: 80 kg 5, 5, 4) | Barbell row: 50 x8 (Last week: 50 kg 8, 8, 8)',
  ],
  ['Day 1\tSets\tReps\tRest\tWk 1\tWk 2\nSquat\t1\t5\t3 min\t100 kg\t105 kg', 'Squat: 100 x5 rest 180'],
  [
    'Swings 1x15 (12 kg women, 16 kg men)\nGoblet squat 1x10 (16-20 kg)\nBall squeeze: 10 squeezes of 5 seconds',
    'Swings: x15 (12 kg women, 16 kg men) | Goblet squat: 16 x10 (16-20 kg) | Ball squeeze: x10 (10 squeezes of 5 seconds)',
  ],
  [
    'Cable fly - 15 - 1 x 12\nHammer curl 12 1x10\nBike 1½ min fast, 30 s slow x 2\nDeadlift 1 x 205',
    'Cable fly: 15 x12 | Hammer curl: 12 x10 | Bike: 90 s rest 30, 90 s rest 30 (fast, 30 s slow) | Deadlift: 205 x1',
  ],
  [
    'EZ curl 30 kilos 10 reps, 20 kilos 10 reps, 10 kilos until you can’t, 2 times',
    'EZ curl: 30 x10, 20 x10, 10 failure, 30 x10, 20 x10, 10 failure',
  ],
  ['Bench\nbar x 12\n30 x 8\n40 x 5', 'Bench: 20 x12, 30 x8, 40 x5'],
  [
    'Bike 10 min easy, then 3 min hard 2 min easy x 2, 5 min easy',
    'Bike: 600 s, 180 s rest 120, 180 s rest 120, 300 s (10 min: easy. 2×3 min: hard. 5 min: easy)',
  ],
  ['Exercise | Previous | Target\nSquat | 1x6 @ 70 | 1x6 @ 72.5', 'Squat: 72.5 x6 (Previous: 1x6 @ 70)'],
  [
    '10 squats, 12 press ups\nTakes 5 minutes and you are done.',
    'squats: x10 | press ups: x12 / Takes 5 minutes and you are done.',
  ],
  ['2 rounds:\nPull-ups 5\nPlank 45s\nRest 1 min', 'Pull-ups: x5, x5 | Plank: 45 s rest 60, 45 s rest 60'],
  ['1 serie de 12 sentadillas con mancuernas de 10 kg', 'Dumbbell Squat: 10 x12'],
  [
    'Starting weights: squat 60 kg, press 30 kg\nDay 1\nSquat 1x5\nPress 1x5',
    'Squat: 60 x5 | overhead press: 30 x5',
  ],
  ['20 squats\n15 push-ups\nx 2 rounds, fast', 'squats: x20, x20 | push-ups: x15, x15 / fast'],
  ['Squat 1x5\n\nDescansos de 90 segundos. Bebe agua.', 'Squat: x5 rest 90 / Bebe agua.'],
  [
    'Warm up for 5 minutes on the bike. Then do 1 set of 8 rows. Finish with two 30-second planks.',
    'bike: 300 s | rows: x8 | planks: 30 s, 30 s',
  ],
  ['Chest and back - 60 to 90 secs rest\n1 - Bench - 1 x 5', 'Bench: x5 rest 60'],
  [
    'Row workout\n500m easy\n2x500m, 2 min rest',
    'rowing machine: 500 m, 500 m rest 120, 500 m rest 120 (500 m: easy)',
  ],
  ['Hammer curls 30s 1x10', 'Hammer curls: 30 x10'],
  ['Bench 12-10-8 (60, 65, 70 kg)', 'Bench: 60 x12, 65 x10, 70 x8'],
  ['Superset 1: Bench 1x8 (60 kg) / Row 1x8 (50 kg)', 'Bench: 60 x8 | Barbell row: 50 x8'],
  [
    'Mañana toca pierna: empezamos con sentadillas, 1 serie de 8, luego prensa 1 serie de 12 y para terminar gemelos 1 de 15',
    'Barbell Squat: x8 | Leg Press: x12 | Standing Calf Raise: x15',
  ],
  ['Raises 10kg x 12, 8kg x 12, 6kg x 15 drop set', 'Raises: 10 x12, 8 x12 dropset, 6 x15 dropset'],
  [
    'Squat: 1 top set of 5 @ RPE 8, then 1 back-off set of 5 at 90%',
    'Squat: x5 @8, x5 (1x5: 10% below the top set)',
  ],
  ['Superset A (2 rounds): Bench x 8, Row x 8', 'Bench: x8, x8 | Row: x8, x8'],
  [
    '| | Mon | Wed |\n|---|---|---|\n| 1 | Squat 1x5 | Bench 1x5 |\n| 2 | Leg curl 1x8 | Row 1x8 |',
    'Squat: x5 | Leg curl: x8',
  ],
  ['Exercise | Sets | Reps | Weight\nLateral raise | 1 | 15 | 10', 'Lateral raise: 10 x15'],
  ['4 min EMOM, alternating:\nA: 5 deadlifts\nB: 10 push-ups', 'deadlifts: x5, x5 | push-ups: x10, x10'],
  ['Squat, bench, dips 1x5', 'Squat: x5 | bench: x5 | dips: x5'],
  ['2 rounds for time: 15 wall balls, 200m run', 'wall balls: x15, x15 | run: 200 m, 200 m'],
  ['Finisher: 100 kettlebell swings 16kg', 'kettlebell swings: 16 x100'],
  ['Buenos días, rutina de hoy:\nPrensa 1x8', 'Leg Press: x8'],
  ['EMOM 4\nMin 1: 15/12 cal row\nMin 2: 10 burpees', 'rowing machine: ,  (15/12 cal) | burpees: x10, x10'],
  ['1A Bench 1x8\n1B Row 1x8\nrest 1 min', 'Bench: x8 | Row: x8 rest 60'],
  ['Curls drop set 16kg x 10, 12kg x 10', 'Curls: 16 x10 dropset, 12 x10 dropset'],
  ['Squat 2x5 @ 60, 65 kg', 'Squat: 60 x5, 65 x5'],
  ['Bench 1x6-8, when you get 8 add 2.5kg', 'Bench: x6-8 (when you get 8 add 2.5kg)'],
  [
    'Deadlift 1 set of 5, then pull-ups, 1 set of 8, and leg curls for 1 set of 12 and calf raises for 1 set of 15',
    'Deadlift: x5 | pull-ups: x8 | leg curls: x12 | calf raises: x15',
  ],
  ['EMOM 4:\nMin 1: 12 swings\nMin 2: 10 burpees', 'swings: x12, x12 | burpees: x10, x10'],
  ['Every 90 sec for 2 sets: 2 snatches 75%', 'snatches: 75% x2, 75% x2 (Every 90 sec)'],
  ['A1. Squat 1x5\nA2. Box jumps 1x3\nrest 2 min', 'Squat: x5 | Box jumps: x3 rest 120'],
  ['Day 1\n2x400m, 90s jog between', 'run: 400 m rest 90, 400 m rest 90 (90s jog)'],
  [
    'Circuito x2 vueltas, 40" trabajo / 20" descanso\nBurpees\nPlancha\n2 min entre vueltas',
    'Burpees: 40 s rest 20, 40 s rest 20 | Plank: 40 s rest 120, 40 s rest 120',
  ],
  ['10 min de bici suave para calentar\nPrensa 1x8', 'Stationary Bike: 600 s warmup (suave) | Leg Press: x8'],
  [
    'Squat 1x5\nBench 1x5\nRow 1x8\nRest 2 min on the first two',
    'Squat: x5 rest 120 | Bench: x5 rest 120 | Row: x8',
  ],
  ['Squat, log press and rows 1x8', 'Squat: x8 | log press: x8 | rows: x8'],
  ['Handstand practice 10 min\nRing dips 1x6', 'Handstand practice: 600 s | Ring dips: x6'],
  ['Curls 2x12, last set drop set', 'Curls: x12, x12 dropset'],
  [
    'Hip thrust 1x8\nSumo deadlift 1x8\nStep ups 1x10\n\nrest 2 min on the heavy ones, 1 min on everything else',
    'Hip thrust: x8 rest 120 | Sumo deadlift: x8 rest 120 | Step ups: x10 rest 60',
  ],
  [
    'DAY 1\nA. Squat 1x8\nB. Bench 1x8\nC1. Curls 1x8\nC2. Dips 1x8\n\nDAY 2\nA. Deadlift 1x8\nB. Rows 1x8\nC1. Leg curl 1x8\nC2. Face pull 1x8\n\nC1/C2 are supersets, so go straight from one to the other and then rest 60-90 sec. For A and B rest 2 min.',
    'Squat: x8 rest 120 | Bench: x8 rest 120 | Curls: x8 | Dips: x8 rest 60',
  ],
  [
    'DÍA 1\nSentadilla 1x8\nGemelos de pie 1x15\n\nDÍA 2\nPress banca 1x8\nFondos en banco 1x12\n\nDescansos de 90 segundos. El último ejercicio de cada día, 1 minuto.',
    'Barbell Squat: x8 rest 90 | Standing Calf Raise: x15 rest 60',
  ],
  [
    '2k warm up\n2 x (2 x 300m) at 3k pace, 60 sec between reps, 3 min between sets',
    'run: 2 m warmup, 300 m rest 60, 300 m rest 180, 300 m rest 60, 300 m rest 180 (3k pace)',
  ],
  [
    'Bench 1x6\nSquat 1x6\nCurls 1x8\n\nRest 2 min on the bench and squat, 60 sec on everything else.',
    'Bench: x6 rest 120 | Squat: x6 rest 120 | Curls: x8 rest 60',
  ],
  ["Ok today we're doing squats 1x3. After that RDLs 1x8.", 'squats: x3 | RDLs: x8'],
  ['Day 1\nSquat 1x5\nDay 2\nBench 1x5\nRest 90 s between sets', 'Squat: x5 rest 90'],
  ['Squat cycle, 1RM 200kg\nWeek 1: 1x5 @ 70%', 'Squat: 70% x5'],
  ['1 set of 8 rows and a 30 second plank twice', 'rows: x8 | plank: 30 s, 30 s'],
  ['Squat 5/3/1+ @ 75/85/95%', 'Squat: 75% x5, 85% x3, 95% x1 failure'],
  ['E2MOM for 4 min:\n3 power cleans\n6 burpees', 'power cleans: x3, x3 | burpees: x6, x6'],
  [
    'Circuit (2 rounds, 30s rest between exercises)\nSwings x 15\nSit-ups x 20',
    'Swings: x15 rest 30, x15 rest 30 | Sit-ups: x20 rest 30, x20 rest 30',
  ],
  [
    'Week 1: 2 rounds - 10 squats, 8 push-ups, 20s plank\nWeek 2: 3 rounds - 10 squats, 8 push-ups, 20s plank',
    'squats: x10, x10 | push-ups: x8, x8 | plank: 20 s, 20 s',
  ],
  ['2 x (1 min run, 90 sec walk)', 'run: 60 s, 60 s | walk: 90 s, 90 s'],
  [
    'Squat 1x5\nCurls 1x8\nPlease rest two minutes between sets on the big lifts and one minute on everything else.',
    'Squat: x5 rest 120 | Curls: x8 rest 60',
  ],
  [
    '4 min EMOM, alternate:\n10 swings\n8 squats\nThen 1x9 rows',
    'swings: x10, x10 | squats: x8, x8 | rows: x9',
  ],
  ['Do this circuit 2 times:\n20 squats\n10 push-ups', 'squats: x20, x20 | push-ups: x10, x10'],
  ['Curls 2x12 + drop set on last one', 'Curls: x12, x12 dropset'],
  ['Prensa 1x12\nDescanso entre series: 1 min 30 s', 'Leg Press: x12 rest 90'],
  ['Run 2 x 400 m at 5:00/km', 'Run: 400 m, 400 m (5:00/km)'],
  ['EMOM for 2 minutes: 5 burpees + 10 squats', 'burpees: x5, x5 | squats: x10, x10'],
  ['A1 Dips 1x6\nA2 Rows 1x8\n(90s rest)', 'Dips: x6 | Rows: x8 rest 90'],
  ['Full body A (rest 90s)\nSquat 1x8\nFull body B (rest 60s)\nLeg press 1x12', 'Squat: x8 rest 90'],
  ['Mon - back/bi: pull-ups, rows\n2 sets of 10 for everything', 'pull-ups: x10, x10 | rows: x10, x10'],
  [
    'Can you do 2 rounds of 8 thrusters at 40 kg and a 200 m run? Then stretch for 10 minutes.',
    'thrusters: 40 x8, 40 x8 | run: 200 m, 200 m | Stretching: 600 s',
  ],
  ['Incline DB press 1x10 @ 40s', 'Incline DB press: 40 x10'],
  ['SS: Curl 1x12 / Triceps extension 1x12', 'Curl: x12 | Triceps extension: x12'],
  ['2 rounds:\n15 swings (24/16 kg)\n10 burpees', 'swings: 24 x15, 24 x15 (or 16 kg) | burpees: x10, x10'],
  [
    '1 set of 12 squats at 60 kg and finish with 3 one-minute planks.',
    'squats: 60 x12 | planks: 60 s, 60 s, 60 s',
  ],
  ['Push A: Bench 1x6, Dips 1x10\nPull A: Deadlift 1x5, Curls 1x12\nDay 7 off', 'Bench: x6 | Dips: x10'],
  ['Leg press 1x10 160kg, last set: drop to 120kg x 12', 'Leg press: 160 x10, 120 x12 dropset'],
  ['Push/pull, 2 days\nPush (Mon, Thu): bench 1x8, dips 1x10\nPull (Tue): rows 1x8', 'bench: x8 | dips: x10'],
  ['Squat 1x5\nCurls 1x8\n3 min on the 1x5, a minute on the 1x8', 'Squat: x5 rest 180 | Curls: x8 rest 60'],
  ["Bench 1x6\nDips 1x8\nRest: 3', 2'", 'Bench: x6 rest 180 | Dips: x8 rest 120'],
  ['Monday, Wednesday and Friday\nSquat 1x5', 'Squat: x5'],
  ['Prensa 1x12\nEstiramientos', 'Leg Press: x12 | Estiramientos: '],
  [
    'Day 1\nSquat 1x5\nDay 2\nBench 1x5\n\nRun it for 2 weeks. Rest 2 min between sets.',
    'Squat: x5 rest 120',
  ],
  ['Day 1\n20 squats\n10 push-ups\n2 rounds\n\nDay 2\nBench 1x5', 'squats: x20, x20 | push-ups: x10, x10'],
  ['Run-up\nMon: 2 x 1 min run, 2 min walk', 'run: 60 s, 60 s | walk: 120 s, 120 s'],
  [
    'A1 Bench 1x5\nA2 Row 1x8\nB1 Dips 1x8\nB2 Curls 1x12\nRest 2 min after A, 1 min after B',
    'Bench: x5 | Row: x8 rest 120 | Dips: x8 | Curls: x12 rest 60',
  ],
  [
    'Mon: upper (heavy)\nThu: upper (light)\n\nUpper: bench, dips\n\nHeavy days 1x5, light days 1x12',
    'bench: x5 | dips: x5',
  ],
  [
    'Day 1\nA1 Bench 1x8\nA2 Row 1x8\nDay 2\nA1 Squat 1x8\nA2 Leg curl 1x8\n\nRest 60s after each superset',
    'Bench: x8 | Row: x8 rest 60',
  ],
  [
    '2 rondas de 10 burpees, 20 sentadillas y 30 segundos de plancha, con 1 minuto de descanso entre rondas.',
    'burpees: x10, x10 | Barbell Squat: x20, x20 | Plank: 30 s rest 60, 30 s rest 60',
  ],
  [
    'I’d like 1 set of 6 front squats at 60 kg, 1 set of 10 step-ups per leg and 1 set of 15 calf raises.',
    'front squats: 60 x6 | step-ups: x10 (Each side) | calf raises: x15',
  ],
  ['Bench press / barbell row 1x8', 'Bench press: x8 | barbell row: x8'],
  [
    'Leg extensions and leg curls, 1 set of 12 each. Then finish off with 50 walking lunges.',
    'Leg extensions: x12 | leg curls: x12 | walking lunges: x50',
  ],
  ['Leg curl 1x12 50 kg, on the last set drop to 35 kg and go to failure', 'Leg curl: 50 x12, 35 dropset'],
  ['Bench press pyramid:\n12 reps @ 50 kg\n8 reps @ 70 kg', 'Bench press: 50 x12, 70 x8 (pyramid)'],
  ['Pull-up ladder: 1-2-3, two times through', 'Pull-up: x1, x2, x3, x1, x2, x3 (ladder)'],
  [
    'Run 2 x 1 min at 15 km/h, 2 min easy in between',
    'Run: 60 s rest 120, 60 s rest 120 (15 km/h, 2 min easy)',
  ],
  ['Flyes 1x12 12s', 'Flyes: 12 x12'],
  [
    'Mon (turbo, 14 min)\n5 min warm up\n2 x 1 min hard, 1 min easy\ncool down to finish',
    'bike: 300 s warmup, 60 s rest 60, 60 s rest 60, 300 s (2×60 s: hard, 1 min easy) / cool down to finish',
  ],
  [
    'Mon 28k long run. First 20k easy, last 8k at marathon pace',
    'run: 20 m, 8 m (20 km: long, easy. 8 km: at marathon pace)',
  ],
  ['Squats, work up to a heavy set of 5', 'Squats: x5 (work up to a heavy set of 5)'],
  ['20 swings (2 sets of 10) @ 24 kg', 'swings: 24 x10, 24 x10'],
  ['Lunges 1x10 with two 12 kg dumbbells', 'dumbbell Lunges: 12 x10'],
  ['90/90 hip switches x 10', '90/90 hip switches: x10'],
  [
    'Each exercise for 45s with 15s rest, 2 rounds\nAir squats\nBurpees',
    'Air squats: 45 s rest 15, 45 s rest 15 | Burpees: 45 s rest 15, 45 s rest 15',
  ],
  ['4 min EMOM alternating between\n8 deadlifts\n12 push-ups', 'deadlifts: x8, x8 | push-ups: x12, x12'],
  ['As many rounds as possible in 10 minutes of 10 sit-ups and 10 burpees.', 'sit-ups: x10 | burpees: x10'],
  ['Curl: 1 set of 10 @ 14 kg, drop set at the end (10 kg to failure)', 'Curl: 14 x10, 10 dropset'],
  ['Pyramid on the bench: 10@60, 8@65', 'bench: 60 x10, 65 x8'],
  [
    'Squat: 5 reps @ RPE 8, then 2 back off sets with 10% less',
    'Squat: x5 @8, x5, x5 (2x5: 10% below the top set)',
  ],
  ['Deadlift 225x5 275x3 lb', 'Deadlift: 225 x5, 275 x3'],
  ['Run 8 km: 2 km easy, 4 km at 4:45/km, 2 km easy', 'Run: 2 m, 4 m, 2 m (2 km: easy. 4 km: 4:45/km)'],
  [
    'Fran: 21-15-9 thrusters (43 kg) and pull-ups',
    'thrusters: 43 x21, 43 x15, 43 x9 | pull-ups: x21, x15, x9',
  ],
  [
    'Buy in: 500m row\n2 rounds:\n15 burpees\nCash out: 50 sit-ups',
    'rowing machine: 500 m | burpees: x15, x15 | sit-ups: x50',
  ],
  ['Squat:\nSet 1: 10 reps, 60kg\nSet 2: 8 reps, 70kg', 'Squat: 60 x10, 70 x8'],
  ['Max push-ups in 2 minutes', 'push-ups: failure (in 2 minutes)'],
  ['Press banca 2 series: 12 y 8 repeticiones (40 y 45 kg)', 'Barbell Bench Press: 40 x12, 45 x8'],
  ['Bar muscle-ups 1x5\nReverse butterfly 1x12', 'Muscle-up: x5 | Reverse pec deck: x12'],
  ['Curls 2x12, last set drop set: 14kg/10kg/6kg', 'Curls: 14 x12, 14 x12, 10 dropset, 6 dropset'],
  ['Deadlift waves: 5 @ 75%, 3 @ 80%, repeat twice', 'Deadlift: 75% x5, 80% x3, 75% x5, 80% x3 (waves)'],
  ['Squat 1x6 @ 3010, 80 kg\nRest between exercises: 60 seconds', 'Squat: 80 x6 rest 60 (tempo 3010)'],
  ['20 min stairmaster level 8, then 1x20 crunches', 'stairmaster: 1200 s (level 8) | crunches: x20'],
  ['Mini squats 1x10 holding a chair', 'Bodyweight squat: x10 (Mini. holding a chair)'],
  ['Leg curl 1x12, lying', 'lying Leg curl: x12'],
  [
    'Reverse lunges 1x8, jump squats 1x10\nSwap the lunges for step-ups on a low box, and leave the jump squats out completely.',
    'box step-ups: x8',
  ],
  ['Squats 1x8\nWalk 5 min on the treadmill', 'Squats: x8 | Treadmill walking: 300 s'],
  [
    'Rows 1x10 (dumbbell or cable, whatever is free)\nIce for 10 minutes afterwards.',
    'dumbbell Rows: x10 (dumbbell or cable, whatever is free) / Ice for 10 minutes afterwards.',
  ],
  [
    'Band rows 1x10\nDips 1x8\n\nKeep your elbows in on the first one, and rest 60 s',
    'Resistance band row: x10 rest 60 (Keep your elbows in on the first one) | Dips: x8',
  ],
  [
    'Calf stretch, hold for 30 seconds, 2 reps\nRope pushdowns 2x12\nLast set of pushdowns to failure',
    'Calf stretch: 30 s, 30 s | Rope pushdowns: x12, x12 failure',
  ],
  ['2 rounds\n10 squats\n8 push-ups\nStretch off', 'squats: x10, x10 | push-ups: x8, x8 | Stretching: '],
  [
    'Flyes 2x15 and straight into 10 push-ups each time\nCurls 1x8\n3 seconds down on the curls',
    'Flyes: x15, x15 | push-ups: x10, x10 | Curls: x8 (tempo 3 seconds down)',
  ],
  [
    'Swings 1x15 @ 1x16 kg\nWall slides (small ones!) 1x10',
    'Swings: 16 x15 | Wall slides: x10 (small ones!)',
  ],
  ['1 Battle ropes 20 s\n2 Step-ups\n3 Burpees 10', 'Battle ropes: 20 s | Step-ups:  | Burpees: x10'],
  ['TRX row 40s/20s x2', 'TRX row: 40 s rest 20, 40 s rest 20'],
  ['40 push-ups in sets of 20', 'push-ups: x20, x20'],
  ['1 set of 8-12 reps: leg press, leg curl', 'leg press: x8-12 | leg curl: x8-12'],
  ['Optional: curls 1x10', 'curls: x10 (Optional)'],
  ['1 set of 10 squats holding a 12 kg kettlebell', 'goblet squat: 12 x10'],
  ['Press militar sentado 1x8 (16 kg cada mancuerna)', 'Seated Dumbbell Shoulder Press: 16 x8'],
  ['Burpees over the bar 1x10', 'Burpees: x10 (over the bar)'],
  ['Curls 1x12 14 kg + drop set (10kg x 10, 6kg x 10)', 'Curls: 14 x12, 10 x10 dropset, 6 x10 dropset'],
  [
    '10 min easy, then 30 s fast / 30 s slow, 2 times',
    'run: 600 s, 30 s rest 30, 30 s rest 30 (10 min: easy. 2×30 s: fast, 30 s slow)',
  ],
  [
    '2 sets of 2 x 300 m, 60 s between reps and 4 min between sets',
    'run: 300 m rest 60, 300 m rest 240, 300 m rest 60, 300 m rest 240',
  ],
  [
    'Swim\nWarm-up: 300 free, 200 pull\n2x100, 20 s rest\n700 m in total',
    'Swimming: 300 m warmup, 200 m, 100 m rest 20, 100 m rest 20 (300 m: free. 200 m: pull)',
  ],
  ['Bike 20 km\nRun 5 km\nBike 10 km', 'Bike: 20 m | Run: 5 m | stationary bike: 10 m'],
  ['Begin with a 5-minute warm-up on the rowing machine.', 'rowing machine: 300 s warmup'],
  [
    'Run: 10 min warm-up, 1x3 min at 10k pace with 2 min jog recovery, 10 min cool-down',
    'Run: 600 s warmup, 180 s rest 120, 600 s (3 min: 10k pace, 2 min jog recovery. 10 min: cool-down)',
  ],
  [
    'Hola Sara, hoy quiero que hagas 2 rondas de 15 sentadillas y 10 flexiones.',
    'Barbell Squat: x15, x15 | Push-Up: x10, x10',
  ],
  ['15-minute AMRAP of 10 push-ups and 20 sit-ups', 'push-ups: x10 | sit-ups: x20'],
  ['Deadlift: 8-6-4 @ 80-90-100 kg', 'Deadlift: 80 x8, 90 x6, 100 x4'],
  ['Curls: 1x10 @ 14kg, then one drop set 12kg x 8, 10kg x 8', 'Curls: 14 x10, 12 x8 dropset, 10 x8 dropset'],
  ['10 min calentamiento en bici', 'Stationary Bike: 600 s warmup'],
  ['Lunges 3x8 (40-45-50)', 'Lunges: 40 x8, 45 x8, 50 x8'],
  ['Ladder 3-2-1:\nBurpees\nSwings 20 kg', 'Burpees: x3, x2, x1 | Swings: 20 x3, 20 x2, 20 x1'],
  ['Incline DB press 20s x 10, 22s x 8', 'Incline DB press: 20 x10, 22 x8'],
  [
    'Bike: 5 min easy, 2 x (30s hard / 90s easy), 5 min easy',
    'Bike: 300 s, 30 s rest 90, 30 s rest 90, 300 s (5 min: easy. 2×30 s: hard, 90s easy)',
  ],
  [
    'Track session: 900 m warm up, 2x800 m in 3:00 with 400 m jog',
    'run: 900 m warmup, 800 m, 800 m (2×800 m: 3:00, 400 m jog)',
  ],
  [
    '20 squats, 10 push-ups, 30 sec plank. Repeat 2 times with a minute rest between rounds.',
    'squats: x20, x20 | push-ups: x10, x10 | plank: 30 s rest 60, 30 s rest 60',
  ],
  [
    'Can you give me a session with 1x5 bench at 70, 1x5 rows at 60 and then 1x12 dips and curls?',
    'bench: 70 x5 | Barbell row: 60 x5 | dips: x12 | curls: x12',
  ],
  ['At the end, hold a plank for 45 seconds, two times.', 'plank: 45 s, 45 s'],
  ['Walking lunges 2 lengths of the gym', 'Walking lunges:  (2 lengths of the gym)'],
  ['EMOM 2: 5 pull-ups, 10 push-ups', 'pull-ups: x5, x5 | push-ups: x10, x10'],
  ['EMOM 4: 15 cal row, 12 burpees', 'rowing machine: ,  | burpees: x12, x12'],
  ['EMOM 4\n1 - 12 burpees\n2 - 15 squats', 'burpees: x12, x12 | squats: x15, x15'],
  ['Mon: squat 1x5\nThu: bench 1x5\nAccessories every day: pull-ups 1x8', 'squat: x5 | pull-ups: x8'],
  [
    'Mon: squat 1x5\nThu: bench 1x5\n\nAfter the main lift each day do 1x8 pull-ups.',
    'squat: x5 | pull-ups: x8',
  ],
  ['Mon: 2 x 400 m fast, 200 m jog', 'run: 400 m, 400 m (fast, 200 m jog)'],
  ['Mon: 90 min with the last 20 min fast', 'run: 5400 s (with the last 20 min fast)'],
  ['Mon: 10 km with 5 km at tempo', 'run: 10 m (with 5 km at tempo)'],
  ['Mon: Half marathon 21.1 km', 'run: 21.1 m (Half marathon)'],
  ['10 min jog\n2x400 m\n5 min cool-down', 'jog: 600 s, 400 m, 400 m, 300 s (5 min: cool-down)'],
  ['Warm-up: 10 min jog\n2x400 m', 'run: 600 s warmup, 400 m, 400 m'],
  ['Squat 2x8\nCurls 1x12\nLast set to failure on all', 'Squat: x8, x8 failure | Curls: x12 failure'],
  ['Clean 1x2 70%\nClean + jerk 1x(1+1)', 'Clean: 70% x2 | Clean and jerk: x1 (1+1)'],
  [
    'Calentamiento 10 min suave\n2 series de 3 min a tope con 2 min suave',
    'run: 600 s warmup, 180 s rest 120, 180 s rest 120 (10 min: suave. 2×3 min: a tope, 2 min suave)',
  ],
  ['2 rounds: 10 squats, 10 push-ups\nPlank 1 min', 'squats: x10, x10 | push-ups: x10, x10 | Plank: 60 s'],
  ['Squat 3,2,1 @ 80,85,90%', 'Squat: 80% x3, 85% x2, 90% x1'],
  ['Push-ups until you can’t do any more x2', 'Push-ups: failure, failure'],
  ['Run 2x400 m at 1:35, 1 min jog', 'Run: 400 m rest 60, 400 m rest 60 (1:35, 1 min jog)'],
  ['2 RFT:\n400 m run\n12 pull-ups', 'run: 400 m, 400 m | pull-ups: x12, x12'],
  ['Prensa 1x12\nDescansa 1 min y medio entre series', 'Leg Press: x12 rest 90'],
  [
    'EMOM 4\n1 - 10 DB snatches (22.5)\n2 - 15 KB swings 24/16',
    'DB snatches: 22.5 x10, 22.5 x10 | KB swings: 24 x15, 24 x15 (or 16 kg)',
  ],
  ['Side plank, 30 seconds each side, 2 times', 'Side plank: 30 s, 30 s (Each side)'],
  ['Fartlek\n1 min on / 2 min off x 2\nCool-down 10 min', 'run: 60 s rest 120, 60 s rest 120, 600 s'],
  ['Swim 400m:\n200m easy\n2x100m pull', 'Swimming: 200 m, 100 m, 100 m (200 m: easy. 2×100 m: pull)'],
  ['Kettlebell workout - 20 kg\nSwings 1x15\nPush-ups 1x8', 'Swings: 20 x15 | Push-ups: x8'],
  ['Bench 2 sets 50 kg\nCurls 2 sets\nAll 10-12 reps', 'Bench: 50 x10-12, 50 x10-12 | Curls: x10-12, x10-12'],
  ['Morning circuit (2x)\n15 squats\n8 burpees', 'squats: x15, x15 | burpees: x8, x8'],
  ['Leg raises 1x8, stop one short of failure', 'Leg raises: x8 @9 (one short of failure)'],
  [
    'Do bench press 1x8, and finish with push-ups until you can’t do any more',
    'bench press: x8 | push-ups: failure',
  ],
  ['Hola Ana, hoy espalda. Empezamos con dominadas, 1 serie al fallo', 'Pull-Up: failure'],
  [
    'Turbo session: 10 min warm-up, 2 x 8 min at threshold with 4 min easy between, 10 min cool-down',
    'bike: 600 s warmup, 480 s rest 240, 480 s rest 240, 600 s (2×8 min: threshold, 4 min easy. 10 min: cool-down)',
  ],
  [
    'Warm-up 10 min\n3 min fast / 2 min slow x 2',
    'run: 600 s warmup, 180 s rest 120, 180 s rest 120 (2×3 min: fast, 2 min slow)',
  ],
  ['10 push-ups x 2\n20 s plank, 2 sets', 'push-ups: x10, x10 | plank: 20 s, 20 s'],
  ['Dips x failure x 2', 'Dips: failure, failure'],
  [
    'Monday\t\t\tThursday\nExercise\tSets\tReps\tExercise\tSets\tReps\nSquat\t1\t6\tDeadlift\t1\t5\nBench\t1\t8\tChin up\t1\t6',
    'Squat: x6 | Bench: x8',
  ],
  [
    '1 BENT-OVER ROW\nSets: 1 Reps: 12\nKeep your back flat.\n\n2 GLUTE BRIDGE\nSets: 1 Reps: 15',
    'BENT-OVER ROW: x12 (Keep your back flat) | GLUTE BRIDGE: x15',
  ],
  [
    'Squat 2x5\nLeg press 2x8\nLeg curl 2x9\n\nUpper (Thursday)\nBench 2x5',
    'Squat: x5, x5 | Leg press: x8, x8 | Leg curl: x9, x9',
  ],
  [
    'Do each move for 40 seconds, rest for 20 seconds, then move on to the next. Repeat the circuit two times.\n\nMONDAY: LEGS\nGlute bridge\nSqueeze at the top.\nCurtsy lunge\n\nFRIDAY: CORE\nDead bug',
    'Glute bridge: 40 s rest 20, 40 s rest 20 (Squeeze at the top) | Curtsy lunge: 40 s rest 20, 40 s rest 20',
  ],
  [
    'Session one: start with 5 minutes on the bike. Then leg press, 1 set of 12, followed by seated row, 1 set of 10. Finish with a 30 second plank, twice.',
    'bike: 300 s | leg press: x12 | seated row: x10 | plank: 30 s, 30 s',
  ],
  [
    "Squat 1x5\n\nFAQ\nCan I add curls? Yes, 2 sets at the end won't hurt.",
    "Squat: x5 / Can I add curls?\nYes, 2 sets at the end won't hurt.",
  ],
  [
    'Set a timer for 20 minutes and work through the list below as many times as you can.\n10 burpees\n15 squats',
    'burpees: x10 | squats: x15',
  ],
  [
    '                 Week 1      Week 2\nPlank            1 x 30 s    1 x 40 s\nCarry, 2 x 20 kg 1 x 25 m    2 x 25 m\nDips                         1 x 8',
    'Plank: 30 s | Carry: 20 25 m',
  ],
  [
    '5x3 min at 275 W, 3 min easy between',
    'bike: 180 s rest 180, 180 s rest 180, 180 s rest 180, 180 s rest 180, 180 s rest 180 (275 W, 3 min easy)',
  ],
  [
    'Circuito: 2 vueltas, 30 segundos de trabajo y 15 segundos de descanso, con 2 minutos de descanso entre vuelta y vuelta.\nPlancha\nSentadillas',
    'Plank: 30 s rest 15, 30 s rest 15 | Barbell Squat: 30 s rest 120, 30 s rest 120',
  ],
  [
    '1. Sit to stand: 8 times\n2. Lift your arms to the side, with a small bottle of water in each: 9 times\n3. Marchar en el sitio: 2 minutos',
    'Sit to stand: x8 | Lateral raise: x9 (Lift your arms to the side. small bottle of water in each) | Marching in Place: 120 s',
  ],
  ['🌸 Plancha 1x20 s\n🌸 Saludo al sol 15 min', 'Plank: 20 s | Saludo al sol: 900 s'],
  [
    'CLIENT: Ann\tBLOCK 2\tStart 6 Jan\nDay\tExercise\tSets\tReps\tWk 1\tNotes\nMon\tCurls\t1\t8\t10\tslow',
    'Curls: 10 x8 (slow)',
  ],
  [
    'Thruster (12 reps)\nHold the bar at your shoulders, squat, then press it.',
    'Thruster: x12 (Hold the bar at your shoulders, squat, then press it)',
  ],
  ['Squat 3x5 (80, 90, 100)', 'Squat: 80 x5, 90 x5, 100 x5'],
  [
    'Boot camp, 2 rounds, 1 min rest\n\n20 squats\n8 burpees',
    'squats: x20, x20 | burpees: x8 rest 60, x8 rest 60',
  ],
  ['Giant set x 2:\nPull-ups x 6\nRow 10 @ 50 kg', 'Pull-ups: x6, x6 | Barbell row: 50 x10, 50 x10'],
  [
    'Tabata x 2 (20 on / 10 off)\nBurpees\nThen 2 rounds: 8 sit-ups, 8 push-ups',
    'Burpees: 20 s rest 10, 20 s rest 10 | sit-ups: x8, x8 | push-ups: x8, x8',
  ],
  ['Take 2 minutes between the big lifts.\nSquat 1x5\nCurls 1x8', 'Squat: x5 rest 120 | Curls: x8'],
  [
    '10 swings\n5 presses each side\n5 front squats',
    'swings: x10 | overhead press: x5 (Each side) | front squats: x5',
  ],
  [
    'Wall slides 1x10\nPendulum 2 minutes\nScapular squeezes, hold 5 sec, 10 reps\nPlank 1x30s',
    'Wall slides: x10 | Pendulum: 120 s | Scapular squeezes: x10 (hold 5 sec) | Plank: 30 s',
  ],
  [
    '2 rounds:\n8 squats\n8 burpees\nNo rest between moves, 1 min between rounds',
    'squats: x8, x8 | burpees: x8 rest 60, x8 rest 60',
  ],
  [
    'Press banca 1x6\nPress inclinado 1x8\nDescanso 2 min en press banca y 1 min en el resto',
    'Barbell Bench Press: x6 rest 120 | Incline Barbell Bench Press: x8 rest 60',
  ],
  ['Goblet squat - 1 set of 12 - 35 kg', 'Goblet squat: 35 x12'],
  [
    'A1 Dips 1x6\nA2 Rows 1x8\n(60s between rounds)\nB1 Curls 1x12\nB2 Raises 1x15\n(30s between rounds)',
    'Dips: x6 | Rows: x8 rest 60 | Curls: x12 | Raises: x15 rest 30',
  ],
  ['Squat 1x5\nWarm-up: 5 min bike', 'bike: 300 s | Squat: x5'],
  ['60 min zone 2, include 3x10 min at tempo', 'run: 3600 s (zone 2, include 3x10 min at tempo)'],
  ['10 min jog\n2x45 s uphill, walk down', 'jog: 600 s, 45 s, 45 s (2×45 s: uphill, walk down)'],
  ['Warm up 200m easy\n1x100m freestyle', 'Swimming: 200 m warmup, 100 m (200 m: easy. 100 m: freestyle)'],
  ['Stretching after the run: calves 1x30s, quads 1x30s', 'calves stretch: 30 s | quads stretch: 30 s'],
  ['1x5 squat 100, bench 80 kg', 'squat: 100 x5 | bench: 80 x5'],
  ['Core (2 rounds): 15 sit-ups, 20 crunches', 'sit-ups: x15, x15 | crunches: x20, x20'],
  [
    'Next is dumbbell rows, 1 set of 10 with the 22s. Then 1 set of face pulls for 15.',
    'dumbbell rows: 22 x10 | face pulls: x15',
  ],
  ['Superset bench 1x8 60 kg with row 1x8 50 kg', 'bench: 60 x8 | Barbell row: 50 x8'],
  ['Zancadas 1x10 por pierna con 2 mancuernas de 10 kg', 'Dumbbell Lunge: 10 x10 (Por pierna)'],
  [
    'Deadlift 1x5\nCurls 1x8\n3 min on the deads, 90s on everything else',
    'Deadlift: x5 rest 180 | Curls: x8 rest 90',
  ],
  ['Swings 1x10, on the minute', 'Swings: x10 (on the minute)'],
  [
    'Heel raises holding the kitchen bench - 1 set of 12\nPress-ups against the worktop 1x10',
    'Bodyweight calf raise: x12 (holding the kitchen bench) | Incline push-up: x10 (against the worktop)',
  ],
  [
    'Elevación de talones agarrada a la silla 1x15\nHip extensions holding a chair 1x10',
    'Bodyweight calf raise: x15 (agarrada a la silla) | standing Hip extensions: x10 (holding a chair)',
  ],
  [
    'Goblet squats 1x10\n\nUse the 8kg or the 12kg. It took me 5 minutes of stretching to move after, crazy.',
    'Goblet squats: x10 / Use the 8kg or the 12kg.\nIt took me 5 minutes of stretching to move after, crazy.',
  ],
  [
    'Goblet squats 1x10\nDumbbell rows 1x8\nBridges 1x12\n\nRest 60 s, use the 8kg for squats and rows',
    'Goblet squats: 8 x10 rest 60 | Dumbbell rows: 8 x8 rest 60 | Bridges: x12 rest 60',
  ],
  [
    'Home workout with your 4 kg dumbbells\nShoulder press 1x10\nHeel slides 1x8',
    'Shoulder press: 4 x10 | Heel slides: x8',
  ],
  ['Squat 1x5, bench 1x5\nStart weights\nsquat 40\nbench 30', 'Squat: 40 x5 | bench: 30 x5'],
  [
    '1. Squat: 1 set of 5. Rest: 3 minutes.\n2. Leg press: 1 set of 8. Rest: 2 minutes.',
    'Squat: x5 rest 180 | Leg press: x8 rest 120',
  ],
  [
    'Deadlift\nWarm-up: 5x60, 3x100, 1x140\n1x5 @ 150',
    'Deadlift: 60 x5 warmup, 100 x3 warmup, 140 x1 warmup, 150 x5',
  ],
  [
    'Circuit 1 (x2)\nLunge x 8\nPlank 30s\nCircuit 2 (x1)\nDips 3 to failure',
    'Lunge: x8, x8 | Plank: 30 s, 30 s | Dips: failure, failure, failure',
  ],
  [
    'Strength\nSquat 1x5\n\nAccessories\nCurls 1x8\n\nCore\nPlank 1x30s',
    'Squat: x5 | Curls: x8 | Plank: 30 s',
  ],
  ['Push day\nChest:\nBench 1x8\nTriceps:\nDips 1x8', 'Bench: x8 | Dips: x8'],
  ['Warm-up (2 rounds)\n10 cat cows\n\nSquat 1x5', 'cat cows: x10, x10 | Squat: x5'],
  ['5/3/1 Squat (TM 100)\n75% x 5, 85% x 3', 'Squat: 75% x5, 85% x3 (TM 100)'],
  ['Goblet squats 1x10, 3 seconds down, 16 kg', 'Goblet squats: 16 x10 (tempo 3 seconds down)'],
  [
    'Bench\n| Set | Weight | Reps |\n|---|---|---|\n| 1 | 60 kg | 10 |\n| 2 | 65 kg | 8 |',
    'Bench: 60 x10, 65 x8',
  ],
  ['A1 | Bench | 1 | 8 | 60 kg | 0\nA2 | Row | 1 | 10 | 24 kg | 90s', 'Bench: 60 x8 | Row: 24 x10 rest 90'],
  [
    'Ejercicio: Press banca\nSeries: 1\nRepeticiones: 8\nPeso: 60 kg\n\nDips\nSets: 1\nReps: 10\nRest: 60 s',
    'Barbell Bench Press: 60 x8 | Dips: x10 rest 60',
  ],
  [
    'Kettlebell (16 kg) session: 2 rounds of 10 swings, 5 burpees, rest 1 min between rounds',
    'kettlebell swings: 16 x10, 16 x10 | burpees: x5 rest 60, x5 rest 60',
  ],
  ['Curls: 2 sets: 12 reps @ 12kg\nBiceps 1x12x10', 'Curls: 12 x12, 12 x12 | Biceps: 10 x12'],
  [
    '45/15 x 2 rounds\nSwings\nBurpees',
    'Swings: 45 s rest 15, 45 s rest 15 | Burpees: 45 s rest 15, 45 s rest 15',
  ],
  [
    'Incline DB press 22s: 10, 8\nPushdowns 25: 15, 12',
    'Incline DB press: 22 x10, 22 x8 | Pushdowns: 25 x15, 25 x12',
  ],
  [
    'W/up 10 min jog\n2 x 3 min @ 5k effort, 2 min jog\nC/down 10 min',
    'run: 600 s warmup, 180 s rest 120, 180 s rest 120, 600 s (2×3 min: 5k effort, 2 min jog)',
  ],
  [
    'Deadlifts 1x5 at 120, then 2 rounds of 10 pull ups and 20 sit ups, then stretch.',
    'Deadlifts: 120 x5 | pull ups: x10, x10 | sit ups: x20, x20 | Stretching: ',
  ],
  [
    '1x8-12 @ RIR 2:\n- Leg press\n- Chest press machine',
    'Leg press: x8-12 @8 | machine Chest press: x8-12 @8',
  ],
  ['Workout: "DT" 2 rounds for time of 12 deadlifts, 9 burpees', 'deadlifts: x12, x12 | burpees: x9, x9'],
  [
    'Swim\n2x50 kick, 15s rest\n1x200 pull',
    'Swimming: 50 m rest 15, 50 m rest 15, 200 m (2×50 m: kick. 200 m: pull)',
  ],
  ['Block 1 (2 sets):\nPush-up x 10\nBlock 2: 1 sets\nPlank 30 s', 'Push-up: x10, x10 | Plank: 30 s'],
  ['Lunges\nSet 1 - 12kg - 10 reps\nSet 2 - 14kg - 8 reps', 'Lunges: 12 x10, 14 x8'],
  ['For time: 30 burpees, 30 pull-ups, 30 swings', 'burpees: x30 | pull-ups: x30 | swings: x30'],
  ['Round 1: 10 squats, 8 burpees\nRound 2: 12 squats, 10 burpees', 'squats: x10, x12 | burpees: x8, x10'],
  ['Do 100 reps of each:\nSit-ups\nPush-ups', 'Sit-ups: x100 | Push-ups: x100'],
  [
    'Zancadas 1x10 12 kg\nPeso muerto rumano 1x12 mancuernas 16kg',
    'Dumbbell Lunge: 12 x10 | Dumbbell Romanian Deadlift: 16 x12',
  ],
  [
    'Superset A (2x): bench 8 reps 50 kg + row 8 reps 40 kg',
    'bench: 50 x8, 50 x8 | Barbell row: 40 x8, 40 x8',
  ],
  [
    'Circuit, 2 times round, 45 s per exercise, 15 s between:\nBurpees, sit-ups',
    'Burpees: 45 s rest 15, 45 s rest 15 | sit-ups: 45 s rest 15, 45 s rest 15',
  ],
  ['WOD 14/11\nExtra: 1x10 GHD sit-ups', 'GHD sit-ups: x10 (Extra)'],
  [
    'Squat 1x3 @ 80%\nBench 1x3 @ 80%\nDeadlift 1x3 @ 80%\n\nWorking off 140 / 82.5 / 165 for squat, bench, deadlift.',
    'Squat: 80% x3 (max 140) | Bench: 80% x3 (max 82.5) | Deadlift: 80% x3 (max 165)',
  ],
  [
    'Bench 1x3 @ 80%\nDeadlift 1x3 @ 80%\n\nMaxes (S/B/D): 140/82.5/165',
    'Bench: 80% x3 (max 82.5) | Deadlift: 80% x3 (max 165)',
  ],
  [
    'Deadlift 1x5 100 kg\nSquat 1x5, same weight for all sets',
    'Deadlift: 100 x5 | Squat: x5 (same weight for all sets)',
  ],
  ['Squat: 1 set of 3 at 80% of your max (120 kg)', 'Squat: 80% x3 (max 120 kg)'],
  ['21-15-9 thrusters 43 kg / pull-ups', 'thrusters: 43 x21, 43 x15, 43 x9 | pull-ups: x21, x15, x9'],
  ['Tabata de 2 ejercicios (20"/10" x 2):\nBurpees', 'Burpees: 20 s rest 10, 20 s rest 10'],
  ['Incline Bench Press (Dumbbell) 1x8', 'Dumbbell Incline Bench Press: x8'],
  [
    'A. Squat\n  5-3-1 heavy\nB. 2 RFT:\n  15 burpees\n  12 pull-ups',
    'Squat: x5, x3, x1 (heavy) | burpees: x15, x15 | pull-ups: x12, x12',
  ],
  ['Squat 5 5 5\nBench 1 8 60', 'Squat: x5, x5, x5 | Bench: 60 x8'],
  [
    'Empieza con 5 minutos de remo. Después 2 rondas de 12 zancadas y 30 segundos de plancha, con un minuto entre rondas.',
    'rowing machine: 300 s | Bodyweight Lunge: x12, x12 | Plank: 30 s rest 60, 30 s rest 60',
  ],
  ['Deads 1x3 @ 150, calves 1x15. rest 2 min on deads x', 'Deadlift: 150 x3 rest 120 | calves: x15'],
  ['EMOM 2\n10 DB bench press 22.5s', 'DB bench press: 22.5 x10, 22.5 x10'],
  ['10 clean & jerks 60/40kg', 'clean & jerks: 60 x10 (or 40 kg)'],
  [
    'Swim\nMain: 2x50 m fast (20 s rest), 1x200 m\nCool-down: 100 m backstroke',
    'Swimming: 50 m rest 20, 50 m rest 20, 200 m, 100 m (2×50 m: fast. 100 m: backstroke)',
  ],
  ['10k run: 3k easy, 4k steady, 3k fast', 'run: 3 m, 4 m, 3 m (3 km: easy. 4 km: steady. 3 km: fast)'],
  [
    'Run 1-2-1 min hard, 90 s easy between',
    'Run: 60 s rest 90, 120 s rest 90, 60 s rest 90 (hard, 90 s easy)',
  ],
  [
    'EMOM 6 (2 rounds)\nMin 1: 12 swings\nMin 2: 10 burpees\nMin 3: rest',
    'swings: x12, x12 | burpees: x10 rest 60, x10 rest 60',
  ],
  [
    '40 sec work / 20 sec rest, 2 rounds\n\nBurpees\nPlank\n\n1 min rest between rounds',
    'Burpees: 40 s rest 20, 40 s rest 20 | Plank: 40 s rest 60, 40 s rest 60',
  ],
  [
    "10' suave de calentamiento\n2 x 1000 m, recuperación 2' trotando",
    "run: 600 s warmup, 1000 m rest 120, 1000 m rest 120 (10 min: suave. 2×1000 m: 2' trotando)",
  ],
  [
    'Dominadas 1x6\nRemo con barra 1x8\n\nDescanso: 90 segundos en todos',
    'Pull-Up: x6 rest 90 | Barbell Row: x8 rest 90',
  ],
  [
    '21-15-9\nThrusters\n2 rounds:\n400 m run\n15 deadlifts',
    'Thrusters: x21, x15, x9 | run: 400 m, 400 m | deadlifts: x15, x15',
  ],
  ['Bench day\nWarm up to 90x3\n1x5 @ 100 kg', 'Bench: 90 x3 warmup, 100 x5'],
  ['Track: 200/400/200 m, 90 s rest', 'run: 200 m rest 90, 400 m rest 90, 200 m rest 90 (200/400/200 m)'],
  ['Squat 1x5\nLeg press 1x9\nRest 90 s except squats: 3 min', 'Squat: x5 rest 180 | Leg press: x9 rest 90'],
  [
    "Run\n2 x (1' hard + 2' easy)\n11' easy",
    "run: 60 s rest 120, 60 s rest 120, 660 s (2×60 s: hard, 2' easy. 11 min: easy)",
  ],
  ['Plank 45 s, bird dog 10 per side, repeat 2 times', 'Plank: 45 s, 45 s | bird dog: x10, x10 (Each side)'],
  ['2x through:\nGoblet squat x12\nDead bug x8', 'Goblet squat: x12, x12 | Dead bug: x8, x8'],
  [
    'Good morning! Today: 20 min walk, 2 rounds of 9 squats and 20 sec plank',
    'walk: 1200 s | squats: x9, x9 | plank: 20 s, 20 s',
  ],
  ['Easy run 10 km. Drink at 5 km.', 'run: 10 m (Easy) / Drink at 5 km.'],
  ['Run 12 km, turn around at 6 km', 'Run: 12 m (turn around at 6 km)'],
  ['Push-ups 1x10 feet elevated\nLunges 1x50 feet', 'Push-ups: x10 (feet elevated) | Lunges: 50 m'],
  ['Squat 5-3-1, build to a heavy single', 'Squat: x5, x3, x1 (build to a heavy single)'],
  ['Squat 2x3, then build to a heavy triple', 'Squat: x3, x3 (build to a heavy triple)'],
  [
    'Press banca 1x8\nRemo con barra 1x8\n\nDescanso 90 seg entre series, en banca 2 min',
    'Barbell Bench Press: x8 rest 120 | Barbell Row: x8 rest 90',
  ],
  ['Curls 1x10 (12)\nRide 20 min @ 180 w', 'Curls: 12 x10 | Ride: 1200 s (180 w)'],
  [
    "Press banca 1x8\nRemo 1x8\n\nDescansos 1'30 en el primer ejercicio de cada día y 1' en los demás.",
    'Barbell Bench Press: x8 rest 90 | Dumbbell Row: x8 rest 60',
  ],
  [
    'Mon (heavy)\nSquat 1x3\nSat (light)\nSquat 1x8\n\nRest 3 min heavy day / 2 min light day',
    'Squat: x3 rest 180',
  ],
  ['Zancadas 1x10 por pierna, mancuernas de 8', 'Dumbbell Lunge: 8 x10 (Por pierna)'],
  ['Squat 1x5\nRow 1x8\n\nmin rest between sets', 'Squat: x5 rest 60 | Row: x8 rest 60'],
  ['Squat cycle. Your max is 120, work from that.\nWeek 1: 1x5 @ 70%', 'Squat: 70% x5'],
  [
    'Squat 1x5\nRow 1x8\nCurl 1x12\n\n3 min rest on the first lift of the day, 2 min on the second and 60-90s on the rest.',
    'Squat: x5 rest 180 | Row: x8 rest 120 | Curl: x12 rest 60',
  ],
  ['Squat 1x5\nThen 1x10 back extensions every week', 'Squat: x5 | back extensions: x10'],
  [
    'Sets/reps: 1 x 15 (week 1), 1 x 12 (week 2)\n\nCross trainer 5 mins\nLeg press 40kg',
    'Cross trainer: 300 s | Leg press: 40 x15',
  ],
  [
    'Squat 1x5\nRow 1x8\n\nRest 30 sec between exercises and 1 min between sets.',
    'Squat: x5 rest 60 | Row: x8 rest 60',
  ],
  [
    'Squat 1x5\nA1. Dips 1x8\nA2. Curls 1x8\n\nDo each pair back to back, then rest 90 sec. Rest 2 min on everything else.',
    'Squat: x5 rest 120 | Dips: x8 | Curls: x8 rest 90',
  ],
  [
    'Squat 1x5 @ 80%\nRow 1x8\n\nDescansa 3 min en lo que lleva porcentaje y 90 segundos en lo demás.',
    'Squat: 80% x5 rest 180 | Row: x8 rest 90',
  ],
  [
    'Squat 1x5\nCurls 1x12\n\nRest 3 min on the barbell lifts, 60 sec on the small stuff.',
    'Squat: x5 rest 180 | Curls: x12 rest 60',
  ],
  [
    'Squat 1x5\nDB row 1x8\nLat pulldown 1x8\n\nRest 3 min on the barbell lifts, 1 min on the other two.',
    'Squat: x5 rest 180 | DB row: x8 rest 60 | Lat pulldown: x8 rest 60',
  ],
  ['Squat 1x5\nDips 1x8\n\n3 min rest between the squat sets.', 'Squat: x5 rest 180 | Dips: x8'],
  [
    'Monday\nSquat 1x5\n\nThursday\nBench 1x5\n\nRest 90 sec on Thursday and 3 min on Monday.',
    'Squat: x5 rest 180',
  ],
  [
    'Rest 2 min between sets.\n\nMonday\nPull-ups 1x5\n\nAfter the pull-ups always: dead hang 1x20 sec',
    'Pull-ups: x5 rest 120 | dead hang: 20 s',
  ],
  [
    '2 cleans\n1 press\n3 front squats\nThen a minute off.\n\n2 rounds',
    'cleans: x2, x2 | overhead press: x1, x1 | front squats: x3 rest 60, x3 rest 60',
  ],
  [
    'Bench 1x8\nRow 1x8\nFly 1x12\n\nRest: 2 mins for the big two, 1 min for the others',
    'Bench: x8 rest 120 | Row: x8 rest 120 | Fly: x12 rest 60',
  ],
  [
    'Squat 1x5\nBench 1x5\nrest 3 min\n\nLeg curl 1x12\nCalf raise 1x15\nrest 60 sec',
    'Squat: x5 rest 180 | Bench: x5 rest 180 | Leg curl: x12 rest 60 | Calf raise: x15 rest 60',
  ],
  [
    'A. Front Squat 1x5\nB. Nordic Curl 1x6\n\nLeave 2 reps in the tank on A.',
    'Front Squat: x5 @8 | Nordic Curl: x6',
  ],
  ['Mon 6 km recovery or rest', 'run: 6 m (recovery or rest)'],
  [
    'Monday: rows 1x8, then 2 sets of bicep curls and 2 sets of tricep pushdowns for 12.',
    'rows: x8 | bicep curls: x12, x12 | tricep pushdowns: x12, x12',
  ],
  [
    'Push-ups: 2 sets to near failure\nWall sit 2 x 20 second holds\nSquats - warm up with the bar, then 60, then 2 sets of 5 at 95',
    'Push-ups: @9, @9 (near failure) | Wall sit: 20 s, 20 s | Squats: 60 warmup, 95 x5, 95 x5',
  ],
  [
    'Pull-ups 1x3\nRows 1x10 and some core, your choice, 5 mins\n\nDo this for a month, then see if you can do 5 pull-ups in a row',
    'Pull-ups: x3 (Do this for a month, then see if you can do 5 pull-ups in a row) | Rows: x10 | core: 300 s (your choice)',
  ],
  [
    "Day 1: Bench 1x8 and some curls if you've got time\nCinta 20 min al terminar",
    "Bench: x8 | curls:  (if you've got time) | Treadmill Running: 1200 s (al terminar)",
  ],
  [
    'Mon: 6 km easy\n\nIf your knee still hurts on Monday, do 30 min on the bike.',
    'run: 6 m (easy) / If your knee still hurts on Monday, do 30 min on the bike.',
  ],
  [
    'Mon: 4 x 400m at 5k pace, 90 sec jog between\nThu: 40 min easy\n\nAlways warm up 10-15 min before the intervals.',
    'run: 600 s warmup, 400 m rest 90, 400 m rest 90, 400 m rest 90, 400 m rest 90 (4×400 m: 5k pace, 90 sec jog)',
  ],
  [
    'Mon: 2 x 400 m\nSun: 8 km easy\n\nEasy = 6:15/km, intervals = 5:00/km with 90 sec jog between. Warm up and cool down 10 min on Mondays.',
    'run: 600 s warmup, 400 m rest 90, 400 m rest 90, 600 s (intervals = 5:00/km with 90 sec jog between)',
  ],
  [
    'Semana 1\nLunes: 3 km suaves\nSemana 2\nLunes: 4x400 m rec 90 s\n\nSuave a 6:00. Los lunes 2 km de calentamiento y 1 km de vuelta a la calma.',
    'run: 3 m (Suave a 6:00. suaves)',
  ],
  [
    'Week 1: 5 min walk, then 90 sec run, 1 min walk, 3 min run, 2 min walk, do it twice, 5 min walk\nWeek 2: 25 min run',
    'walk: 300 s | run: 90 s, 60 s, 180 s, 120 s, 90 s, 60 s, 180 s, 120 s (60 s: walk. 2 min: walk) | walking: 300 s',
  ],
  [
    'Bike 1 km\nRest 30 s\nRow 500 m\nRest 90 s\nx2',
    'Bike: 1 m rest 30, 1 m rest 30 | rowing machine: 500 m rest 90, 500 m rest 90',
  ],
  ['Mon: parkrun, if you like, or 7k easy', 'run: 7 m (parkrun, if you like, easy)'],
  ['Mon 20 min run with 4 strides\nSun 40 min recovery or a swim', 'run: 1200 s (4 strides)'],
  ["L 8 km, J 5x1000 (rec 2'), D 15 km", 'run: 8 m'],
  [
    'Week 1: Tue 2 x 400m\nWeek 2: Tue 3 x 400m\nWeek 3: Tue 4 x 400m\nEvery Monday: 7 miles, 8 miles, 9 miles',
    'run: 7 m',
  ],
  [
    'Monday: relays!\n2 x (800, 400) 2 min between reps, 5 min between sets',
    'run: 800 m rest 120, 400 m rest 300, 800 m rest 120, 400 m rest 300',
  ],
  [
    'Mon: 2 x 3 min hard with 2 min easy jog, 10 min cool-down',
    'run: 180 s rest 120, 180 s rest 120, 600 s (2×3 min: hard, 2 min easy jog. 10 min: cool-down)',
  ],
  [
    '5 min jog, drills, 4 strides\nthen 2 sets of (400, 200). 400 in 80, 200 in 36. 1 min rest between the reps and 4 min between the sets',
    'jog: 300 s, 400 m rest 60, 200 m rest 240, 400 m rest 60, 200 m rest 240 (400 in 80, 200 in 36. 5 min: drills, 4 strides)',
  ],
  ['Every Sunday: 30 min easy\nEvery Monday, the long one:\nwk1 6k\nwk2 7k', 'run: 6 m'],
  ['3 runs a week\nWeek 1: run 20 min twice, then your 5k on Saturday', 'run: 1200 s'],
  [
    'Monday squad 650m\nWarm up\n200 free easy\nMain\n4 x 100 free on 2:00\nCool down\n50 choice',
    'Swimming: 200 m, 100 m, 100 m, 100 m, 100 m, 50 m (200 m: free, easy. 4×100 m: free, on 2:00. 50 m: choice)',
  ],
  [
    'Sentadillas 1x10\nAntes damos dos vueltas al parque trotando para calentar (unos 10 min)',
    'Running: 600 s warmup (dos vueltas al parque) | Barbell Squat: x10',
  ],
  [
    'Mon: 10km with the middle 5km at race pace\nTue: 4 x 400 m\nSun: 16 km. Meet at the car park at 8.30\n\nPlease warm up with 10 min easy jogging before the intervals, and bring a head torch on Mondays.',
    'run: 10 m (with the middle 5km at race pace) / bring a head torch on Mondays.',
  ],
  [
    'Mon - fartlek, 1 min fast 1 min slow x 3. Warm up 15 min before\nTue - track. 2 x 400 m, 1 mile warm down',
    'run: 900 s warmup, 60 s rest 60, 60 s rest 60, 60 s rest 60 (3×60 s: fartlek, fast, 1 min slow)',
  ],
  [
    'Mon: 5 min walk, then 2 x 8 min run with 2 min walk between, 5 min walk',
    'walk: 300 s | run: 480 s rest 120, 480 s rest 120 (2 min walk) | walking: 300 s',
  ],
  [
    'Rowing machine 10 min\nPull-ups 1x5\nTo finish 500 m on the rowing machine',
    'Rowing machine: 600 s | Pull-ups: x5 | rowing: 500 m',
  ],
  [
    'Mon: 2 x 400 m\nTue: 5 km tempo\n\n400s = 1:52, tempo = 5:20/km\n200m jog between the reps on Mondays. On Mondays we meet at the track at 18:45.',
    'run: 400 m, 400 m (200m jog between the reps on Mondays. 400s = 1:52) / On Mondays we meet at the track at 18:45.',
  ],
  ['Mon: 8k - 2k easy, 4k at 5:10, 2k easy', 'run: 2 m, 4 m, 2 m (2 km: easy. 4 km: 5:10)'],
  ['Mon: 3k easy + 4 strides', 'run: 3 m (easy. 4 strides)'],
  ['Mon: Bike 8 min, 20 sec hard / 40 sec easy', 'Bike: 480 s (20 sec hard / 40 sec easy)'],
  [
    "Lunes: 2x800 m a 5:00 con 2' de trote + 1 km suave",
    "run: 800 m rest 120, 800 m rest 120, 1 m (2×800 m: 5:00, 2' de trote. 1 km: suave)",
  ],
  [
    'Mon: 20 min tempo\nSun: 8 km easy\n\nIntervals and tempo: 10 min easy jog before and after.',
    'run: 600 s warmup, 1200 s, 600 s (10 min: easy. 20 min: tempo)',
  ],
  [
    'Mon: 2x1 km\nSat: 2x400 m\n\n90 sec jog between the 400s, 2 min between the 1ks',
    'run: 1 m rest 120, 1 m rest 120',
  ],
  ['Mon: 10K race - aim for under 55 minutes!', 'run: 10 m (10K race. aim for under 55 minutes)'],
  [
    'Mon bike 50 min: 15 warm up, 2 x 10 min hard (5 min easy), 5 cool down',
    'bike: 900 s warmup, 600 s rest 300, 600 s rest 300, 300 s (2×10 min: hard, 5 min easy. 5 min: cool down)',
  ],
  [
    'Mon: run 5 km\n\nWarm up with a 5 min walk and stretch your calves after every run.',
    'walk: 300 s | run: 5 m | stretch your calves: ',
  ],
  [
    'Lunes: 2x500 m, recupera 1:30 andando. Calienta 10 min y acaba con 5 min de trote',
    'run: 600 s warmup, 500 m rest 90, 500 m rest 90, 300 s',
  ],
  ['10K plan - goal sub 50 min\nMon: race', 'run: 10 m (race)'],
  [
    'Warm up: 5 min jog\n\nCircuit, 2 rounds\n10 dips\n200 m run',
    'jog: 300 s | dips: x10, x10 | run: 200 m, 200 m',
  ],
  [
    'Curls 1x8\n\nStart with 5 min on the bike or cross trainer.',
    'bike: 300 s (or cross trainer) | Curls: x8',
  ],
  [
    'Pool session\n\nPre set: 2x25 build, 10s rest\nMain: 1x100 front crawl on 2:00\n(odds steady, evens fast)',
    'Swimming: 25 m rest 10, 25 m rest 10, 100 m (2×25 m: build. 100 m: front crawl, on 2:00) / (odds steady, evens fast)',
  ],
  ['Mon: run 90 min, last 15 min a bit quicker', 'run: 5400 s (last 15 min a bit quicker)'],
  [
    'Semana 1: 2 rondas\nLUNES\n12 flexiones\n12 fondos\n\nMiércoles caminar 40 min.',
    'Push-Up: x12, x12 | Dip: x12, x12',
  ],
  [
    'Swim Monday (300 m)\n\nWarm-up\n200 easy\nMain\n100 fast',
    'Warm-up swimming: 200 m (easy) | Swimming: 100 m (fast)',
  ],
  [
    'Mon - Squat 1x1 @ 93%, then 1x2 @ 80%. Paused Bench same\nWed - Deadlift 1x1 @ 90%',
    'Squat: 93% x1, 80% x2 | Paused bench press: 93% x1, 80% x2',
  ],
  [
    'Block 2 / week 1 (3 RIR across the board)\n\nLower\nHack Squat....1 x 8-10\n\nWeek 2: 2 RIR. Week 3: 1 RIR.',
    'Hack Squat: x8-10 @7',
  ],
  [
    'Mon\nSquat 1x5\nCurl 1x12\nFri\nBench 1x5\n\nRest 2-3 min on the first lift each day, 90 sec on everything else.',
    'Squat: x5 rest 120 | Curl: x12 rest 90',
  ],
  [
    'Squat 1x5\nRow 1x8\n\nStart with the empty bar and add 2.5kg every session, 5kg for squats.',
    'Squat: 20 x5 (Start with the empty bar and add 2.5kg every session, 5kg for squats) | Row: 20 x8 (Start with the empty bar and add 2.5kg every session, 5kg for squats)',
  ],
  [
    'Heel raises holding the worktop: 1x12\nBand pull-ups 1x6 purple band',
    'Bodyweight calf raise: x12 (holding the worktop) | Band-assisted pull-up: x6 (purple band)',
  ],
  [
    'Sentadilla 1x8\nDominadas 1x8\nCurl con barra 1x8\n\nDescanso 90 seg. en los básicos y 60 en lo demás. Cada semana más peso!',
    'Barbell Squat: x8 rest 90 | Pull-Up: x8 rest 90 | Barbell Curl: x8 rest 60 / Cada semana más peso!',
  ],
  [
    'Squat 1x5\nBench 1x5\nDeadlift 1x5\n\nStart with the empty bar (20kg), bench 30kg and deadlift 40kg',
    'Squat: 20 x5 | Bench: 30 x5 | Deadlift: 40 x5',
  ],
  [
    'Lat raise 3x15 8\nHip thrust 2x10 - 60/80',
    'Lat raise: 8 x15, 8 x15, 8 x15 | Hip thrust: 60 x10, 80 x10',
  ],
  [
    'Row 500m\nRest 1 min\nSki 500m\nRest 2 min\nx2',
    'rowing machine: 500 m rest 60, 500 m rest 60 | Ski: 500 m rest 120, 500 m rest 120',
  ],
  [
    'Sentadilla 1x5\nPeso muerto 1x5\n\n2 min de descanso en todo menos en el peso muerto, que son 3.',
    'Barbell Squat: x5 rest 120 | Barbell Deadlift: x5 rest 180',
  ],
  [
    'Press banca 1x8\nCurl con barra 1x12\n\nDescansos de 90 segundos, en bíceps 60.',
    'Barbell Bench Press: x8 rest 90 | Barbell Curl: x12 rest 60',
  ],
  [
    'Bench 1x8\nBicep curl ss tricep pushdown 1x12\nCurls + dips 1x10\n\n90 sec rest',
    'Bench: x8 rest 90 | Bicep curl: x12 | tricep pushdown: x12 rest 90 | Curls: x10 | dips: x10 rest 90',
  ],
  [
    'Monday\nPull ups 1x5 on the assisted machine\nCable row, narrow grip 1x10\nSquats holding a dumbbell 1x12\nAntagonists: press ups 1x15, band pull aparts 1x20\nStretches, hold each for 20 s: quads and calves',
    'assisted Pull ups: x5 (on the assisted machine) | Cable row: x10 (narrow grip) | dumbbell Squats: x12 | press ups: x15 (Antagonists) | resistance band pull aparts: x20 | quads stretch: 20 s | calves stretch: 20 s',
  ],
  [
    'Push ups against the wall - 10 times\nLie down and lift your hips up - 15 times',
    'wall Push ups: x10 | Glute bridge: x15 (Lie down and lift your hips up)',
  ],
  [
    'Squat 1x5\nPower clean + jerk 1x2\nBench pull 1x8\nLeg press, both legs, 1x12\nRowing on cable 1x12\nExternal rotation with stick 1x10\nDumbbell external rotation 1x12\nBicycle 10 min',
    'Squat: x5 | Clean and jerk: x2 (Power clean + jerk) | Seal row: x8 | Leg press: x12 (Both legs) | cable row: x12 | External rotation with stick: x10 | Dumbbell external rotation: x12 | Bicycle: 600 s',
  ],
  [
    'Saltos al cajón o a un banco 1x6\nBanca plana 1x8\nEstiramiento de isquiotibiales con una toalla: 30 segundos\n\nAntes de empezar 5 min de bici o cinta.',
    'Stationary Bike: 300 s (o cinta) | Box Jump: x6 (o a un banco) | Barbell Bench Press: x8 | Lying hamstring stretch: 30 s',
  ],
  [
    'WOD\n10 deadlifts\n12 box jumps\nScaled: step ups instead of jumps\n\nJuniors please use an empty bar. No bench for 3 weeks, push ups against the wall are ok.',
    'deadlifts: x10 | box jumps: x12 (Scaled: step ups instead of jumps) / Juniors please use an empty bar.\nNo bench for 3 weeks, push ups against the wall are ok.',
  ],
  [
    'Monday\nStrength 30 min - split squats 1x8, planks 1x30 s\nLeg press 1x12, then the machine where you push your arms forward, 1x12\nSnatch pull: 95% of snatch, 1x3\nSide steps with the band round your knees 1x15\nHamstring curl standing 1x10\nRest, or 20 min easy bike',
    'split squats: x8 (Strength 30 min) | planks: 30 s | Leg press: x12 | Machine chest press: x12 (machine where you push your arms forward) | Snatch pull: 95% x3 (95% of snatch) | Banded side step: x15 (with the band round your knees) | Standing leg curl: x10 | bike: 1200 s (easy, or rest)',
  ],
  [
    'Dips on the assisted machine 1x8\nRows on the cable with the wide handle 1x10\nIncline press with dumbbells 1x10\nHip thrust, barbell, 1x8\nFinish with 1 set of something for your abs\n\nLeo starts with 20 kg, Max with 40 kg.',
    'assisted Dips: x8 | cable Rows: x10 (with the wide handle) | Incline dumbbell press: x10 (with dumbbells) | Hip thrust: x8 (barbell) | something for your abs:  / Leo starts with 20 kg, Max with 40 kg.',
  ],
  [
    'Standing behind your chair: up on your toes, 10 times\nHands on the wall, push up plus 1x12\nLeg press both legs 1x15, then one leg 1x10\nBench - touch and go 1x6\nTreadmill - 10 min - brisk walk, incline 4%\nBike, rower or treadmill 20 min\nFigure 4, 1 min each side',
    'Bodyweight calf raise: x10 (up on your toes. Standing behind your chair) | push up plus: x12 (Hands on the wall) | Leg press: x15 (both legs) | one leg Leg press: x10 | Bench: x6 (touch and go) | Treadmill: 600 s (brisk walk, incline 4%) | Bike: 1200 s (or rower. or treadmill) | Figure-four stretch: 60 s (Each side)',
  ],
  [
    'Side plank on your knees or full 20 s\nCable flys, high to low 1x12\nDips between two benches to failure\nStretch hips and hamstrings, 30 seconds each\nLevel 1: squats to a box',
    'Side plank: 20 s (on your knees. or full) | Cable flys: x12 (high to low) | benches Dips: failure | hips stretch: 30 s | hamstrings stretch: 30 s / Level 1: squats to a box',
  ],
  [
    'Start: squat 60, bench 45\nSquat 1x5\nBench 1x5\nQuad squeeze 10 x 5 sec hold\nT-bar row\n12 x 40\n10 x 50',
    'Squat: 60 x5 | Bench: 45 x5 | Quad squeeze: 5 s, 5 s, 5 s, 5 s, 5 s, 5 s, 5 s, 5 s, 5 s, 5 s | T-bar row: 40 x12, 50 x10',
  ],
  [
    'Leg press 1x10\nSeated row 1x12\n\n90 sec rest between sets, 10 min on the bike first to warm up.',
    'bike: 600 s | Leg press: x10 rest 90 | Seated row: x12 rest 90',
  ],
  ['Clean + jerk (1+1)\n1 @ 65%\n1 @ 75%', 'Clean and jerk: 65% x1, 75% x1 (1+1)'],
  ['Squat 1x5\n\n10 min bike to warm up each time.', 'bike: 600 s | Squat: x5'],
  [
    'Every session: 5 min warm-up (halos, hip circles)\n\nDay 1: squat 1x5',
    'halos:  | hip circles:  | squat: x5',
  ],
  [
    'Squat 1x5\n\nStart with the empty bar (45 lb) on everything. Add 5 lb each time.\nRest 3 minutes between work sets.',
    'Squat: 45 x5 rest 180 (Add 5 lb each time)',
  ],
  [
    '1a. Curl 1x10\n1b. Dips 1x8\nGo straight from a to b, then take 90 secs.',
    'Curl: x10 | Dips: x8 rest 90',
  ],
  ['Quad sets 1x10, 3 times a day', 'Quad sets: x10 (3 times a day)'],
  [
    'Run 3 min, walk 90 sec, run 5 min, walk 2 min 30, then do it all again',
    'Run: 180 s, 90 s, 300 s, 150 s, 180 s, 90 s, 300 s, 150 s (90 s: walk. 150 s: walk)',
  ],
  ['Squat 1x5\nCurl 1x12\n\nabs if time', 'Squat: x5 | Curl: x12 / abs if time'],
  ['Mon: step ups 1x10 each, rows 1x8', 'step ups: x10 (Each side) | rows: x8'],
  ['Main (2 rounds)\nBurpees x 15\nDips x 10', 'Burpees: x15, x15 | Dips: x10, x10'],
  [
    'Squat 1x5\nOHP 1x5\nRow 1x5\n\nStart squat 50, press 25, row 40.',
    'Squat: 50 x5 | OHP: 25 x5 | Barbell row: 40 x5',
  ],
  ['Run 40 min easy (5:45-6:00)', 'Run: 2400 s (easy, 5:45-6:00)'],
  [
    'Día 1\nPrensa 1x12\n\nDía 2\nRemo 1x12\n\nAl acabar, 15 min de bici.',
    'Leg Press: x12 | Stationary Bike: 900 s',
  ],
  [
    'Curls 1x12\nSquat 1x5\nLeg press 1x12\n\nRest 1 min, on squats and leg press 2 min',
    'Curls: x12 rest 60 | Squat: x5 rest 120 | Leg press: x12 rest 120',
  ],
  [
    'Step downs off the low step, 1x10. A bit of pain is fine, up to 4 out of 10\nPush-ups 1x8 with your hands on a bench\nWall push-ups come next, 1x5. Slowly please, 3 seconds down',
    'Step downs: x10 (off the low step. A bit of pain is fine, up to 4 out of 10) | Push-ups: x8 (with your hands on a bench) | Wall push-ups: x5 (Slowly please, 3 seconds down)',
  ],
  [
    '(negatives = jump up and lower yourself for 5 s)\nnegatives 1x3\nJump rope 30 s, no rope = jumping jacks',
    'Negative pull-up: x3 ((negatives = jump up and lower yourself for 5 s)) | Jump rope: 30 s (no rope = jumping jacks)',
  ],
  [
    'DB press 1x10, 45s\nSplit squats 1x8, hold 25s\nFloor press 1x5 (two 20s)\n\nRest 90 sec between sets. Add 5 lbs when it gets easy',
    'DB press: 45 x10 rest 90 (Add 5 lbs when it gets easy) | Split squats: 25 x8 rest 90 (Add 5 lbs when it gets easy) | Floor press: 20 x5 rest 90 (Add 5 lbs when it gets easy)',
  ],
  // Weights of others, and of another day, are none of today's.
  [
    'Bench 1x8, last time 60 kg, now 62.5\nSquat 1x5 (I use 80 kg)\nHip thrust 1x20, half the weight of Monday',
    'Bench: 62.5 x8 (last time 60 kg) | Squat: x5 (I use 80 kg) | Hip thrust: x20 (half the weight of Monday)',
  ],
  [
    'Curls 1x10, 1 kg to start with, 2 kg once that feels easy\nBench: top single @ RPE 8, then 1x4 at 80% of that single',
    'Curls: 1 x10 (2 kg once that feels easy) | Bench: x1 @8, x4 (1x4: 20% below the top set)',
  ],
  [
    "Bench 1x5\nPress 1x5\nDeadlift 1x5\nI'm giving you 40 bench, 25 press, 80 deadlift to start",
    'Bench: 40 x5 | overhead press: 25 x5 | Deadlift: 80 x5',
  ],
  // What goes on behind the plan, or only for whoever manages it, stands in words.
  [
    'Squat 1x5\nDeadlift 1x5\n\nStart squat at 100, dead 150. Add 5 lbs every workout, 10 on the deadlift.',
    'Squat: 100 x5 (Add 5 lbs every workout, 10 on the deadlift) | Deadlift: 150 x5 (Add 5 lbs every workout, 10 on the deadlift)',
  ],
  [
    'Leg press 1x8\nStart at 50 and go to 60 next week if the knee stays quiet\nCurls 1x8',
    'Leg press: 50 x8 (Start at 50 and go to 60 next week if the knee stays quiet) | Curls: x8',
  ],
  [
    '% of current 1RM (SQ 180 / BP 120 / DL 215)\nPaused bench 1x5 70%\nDeadlift 1x5 70%\nRow 1x8',
    'Paused bench press: 70% x5 (max 120) | Deadlift: 70% x5 (max 215) | Row: x8',
  ],
  ['Curls 15 reps x 2 sets\nDips 10 x 2\nRows 2 x 10', 'Curls: x15, x15 | Dips: x10, x10 | Rows: x10, x10'],
  [
    'Deadlift\n5 @ 100\n1 @ 150\nthen 2x3 @ 140\n\nClean & jerk\n2 singles @ 80%',
    'Deadlift: 100 x5, 150 x1, 140 x3, 140 x3 | Clean and jerk: 80% x1, 80% x1',
  ],
  [
    "Leg extensions 3 sets, 15, 15 and the last one till failure\nSquat, work up to a heavy triple, RPE 8\nFarmer's carry with the 20s, up and down the turf 2 times",
    "Leg extensions: x15, x15, failure | Squat: x3 @8 (work up to a heavy triple) | Farmer's carry: 20, 20 (up and down the turf)",
  ],
  [
    '5 min stretching: calves, hips\nSquats down to the chair 1x12\nHeavy bag 1x3 min\nStatic quads: press the back of the knee down into the bed 1x10\nScaling: knee raises for T2B',
    'stretching: 300 s (calves, hips) | chair Squats: x12 | Heavy bag: 180 s | Static quads: x10 (press the back of the knee down into the bed) / Scaling: knee raises for T2B',
  ],
  [
    'Then stand on the band, hold the ends and do 1 set of 15 squats\nAfter that, lean against the wall for a wall sit, 1x20 s\nBench 90 kg for a single, then 1x5 at 80 kg\nFront squat\n2x3\nStart around 70% and go up each set',
    'resistance band squats: x15 (stand on the band, hold the ends) | wall sit: 20 s (lean against the wall) | Bench: 90 x1, 80 x5 | Front squat: 70% x3, x3 (go up each set)',
  ],
  [
    'Squat 1x5 @ 100 kg, then take 10 kg off and do 1x8\nSnatch 70/3x1, 80/1x2\nQuad sets, hold for 5 seconds\n10 times\nSide steps 1x20 steps\nWall sit 1x45',
    'Squat: 100 x5, 90 x8 | Snatch: 70% x3, 80% x1, 80% x1 | Quad sets: x10 (hold for 5 seconds) | Side steps: x20 | Wall sit: 45 s',
  ],
  [
    'Deadlift: ramp up to a top single at RPE 8, then 2x5 at 80% of that\nBench 1x5 @ 100 kg, then 1x5 at 80% of that',
    'Deadlift: x1 @8, x5, x5 (2x5: 20% below the top set. ramp up to a top single at RPE 8) | Bench: 100 x5, 80 x5',
  ],
  [
    'Use 12.5 kg dumbbells for everything except lateral raises (5 kg).\nShoulder press 1x10\nLateral raises 1x12\nPush-ups 1x max minus 2\nTempo squats 3-1-3, 1x6, 50kg',
    'Shoulder press: 12.5 x10 | Lateral raises: 5 x12 | Push-ups: @8 | squats: 50 x6 (tempo 3-1-3. Tempo)',
  ],
  [
    'Going off squat 140, bench 100\nSquat 1x5 70%\nBench 1x5+ 70%\n+ means as many as you can, but leave one in the tank',
    'Squat: 70% x5 (max 140) | Bench: 70% x5 failure (max 100) / + means as many as you can, but leave one in the tank',
  ],
  [
    'Deadlift 1x5 @ 100, 1x5 back-off\nRow 1x10 / 20 kg / 90s\nPress 1x10 / 15 kg / 60s\nBack-off sets are 10% lighter',
    'Deadlift: 100 x5, 90 x5 | Row: 20 x10 rest 90 | overhead press: 15 x10 rest 60',
  ],
  [
    "Cable flyes 1x12, 30 each side\nT-bar row 1x10 with 2 plates of 20 kg\nSquats 1x5, 2 sets only if you're fresh\nGet-ups 16 kg right, 12 kg left, 1x3",
    "Cable flyes: 30 x12 | T-bar row: 40 x10 | Squats: x5 (2 sets only if you're fresh) | Get-ups: 16 x3 (16 kg right, 12 kg left)",
  ],
  [
    'Heel drops with straight knee 1x15\nHeel drops with bent knee 1x15',
    'Heel drops with straight knee: x15 (with straight knee) | Heel drops with bent knee: x15 (with bent knee)',
  ],
  // All that the coach says of how stands whole, and small talk nowhere.
  [
    'Scapular squeezes, 10 reps holding 5 seconds\nExternal rotation with the yellow band 1x12\nNordic curl, lower slowly 1x5\nPush press 5-3-1, go up each set\n\nStay next to the worktop so you can hold on! See you when you’re back!',
    'Scapular squeezes: x10 (holding 5 seconds) | band External rotation: x12 (with the yellow band) | Nordic curl: x5 (lower slowly) | Push press: x5, x3, x1 (go up each set) / Stay next to the worktop so you can hold on!',
  ],
  [
    'Monday (before training, 40 min)\nSquat 1x5\nDips 1x8\nMorning and evening.',
    'Squat: x5 | Dips: x8 / before training\nMorning and evening.',
  ],
  [
    'Neck work - 4 way with the band, 2x10 each way\nDeadlift 1x5 (only first pull day, 2nd one do bb rows 1x8)',
    'Neck work with the band: x10, x10 (4 way with the band. Each side) | Deadlift: x5 (only first pull day) | bb rows: x8 (2nd one)',
  ],
])('“%s” is read as a lifter means it', (text, expected) => {
  // Calls the reader without server or review, so a row tests the understanding of the text alone.
  // The later key wins in the spread, which fixes the unit to kilograms: a bare number such as the
  // 155 in `Bench 155 1x8` stays 155. The name check is built from the full catalogue, which
  // explains why known names may come back in the catalogue's wording, as `Sentadilla` does as
  // `Barbell Squat`, while others keep the writer's words.
  const { programWeeks } = readPlan(
    text,
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  );
  // Looks at the first day of the first week and drops the rest. That is why a text with `Day 2`
  // or `Week 2` has an expectation without them: those parts are there for their influence on day
  // one. In `Day 1, Squat 1x5, Day 2, Bench 1x5, Rest 90 s between sets` the last line stands
  // under day 2, yet the squat of day 1 must get the rest of 90.
  const [day] = programWeeks?.[0]?.workoutProgramDays ?? [];
  // Prints one set in a fixed order, whatever the order of its measurements. Parts without a value
  // are left out, so `Squat 1x5 @ 60 warm-up` ends as `60 x5 warmup` and a set to failure without
  // a number as just `failure`.
  const tellSet = ({ setType, setMeasurements }: ImportedSet) => {
    // Finds a measurement by its code and gives undefined when the set doesn't have it. If a code
    // occurred twice, the first would count.
    const valueOf = (code: string) =>
      setMeasurements?.find((one) => one.measurementCode === code)?.measurementValue;
    // Names and codes are tied together by position alone, so a new code has to be put at the same
    // place in both lists. Otherwise, for example, a rest would be printed as an effort.
    const [weight, reps, metres, seconds, effort, rest] = [
      'WEIGHT',
      'REPS',
      'DISTANCE',
      'DURATION',
      'RPE',
      'REST',
    ].map(valueOf);
    return [
      weight,
      reps && `x${reps}`,
      metres && `${metres} m`,
      seconds && `${seconds} s`,
      effort && `@${effort}`,
      rest && `rest ${rest}`,
      setType,
    ]
      .filter(Boolean)
      .join(' ');
  };
  // One string per exercise, in the order of the day. The order is part of the expectation: a
  // warm-up that is mentioned last, as in `Squat 1x5` followed by `Warm-up: 5 min bike`, has to
  // come out in front. A circuit is spread over its exercises as sets, so 4 minutes of EMOM with
  // two alternating moves give 4 / 2 = 2 sets of each.
  const told = (day?.workoutData ?? []).map(
    ({ exerciseName, exerciseData = [], exerciseTempo, exerciseNotes }) => {
      // Tempo comes before the notes, joined by a full stop, as in `tempo 3010. Each side`. What a
      // set has no field for lands in these notes. `1x3 @ 8` followed by `1x8 -20%` has no weight
      // to reckon with and keeps `20% below the top set` in words, whereas after `1x1 @ 100 kg`
      // the same cut is worked out as 100 × 0.8 = 80.
      const how = [exerciseTempo && `tempo ${exerciseTempo}`, exerciseNotes].filter(Boolean).join('. ');
      // An exercise without sets, or with one empty set, prints as its name, a colon and a space,
      // which is what rows such as `Stretching: ` end with. Two empty sets leave a lone comma, as
      // in the rowing that is measured in calories. Those spaces belong to the expectation, so an
      // editor that trims them would break the rows.
      return `${exerciseName}: ${(exerciseData ?? []).map(tellSet).join(', ')}${how ? ` (${how})` : ''}`;
    },
  );
  // Joins exercises and description, and leaves out whichever is empty, so the slash appears only
  // between two parts. For `Rest 90 s` and `Drink water` behind a plan, the rest should go into
  // the sets and the advice behind the slash. Line breaks inside a description are kept. The exact
  // comparison also guards against sentences that vanish and against small talk that gets in.
  expect([told.join(' | '), day?.workoutDescription].filter(Boolean).join(' / ')).toBe(expected);
});

// Pairs a text with one string per week, which shows the first exercise of the week's first day.
// The length of the list thus states how many weeks are meant. With 100 kg on Monday and Thursday
// and 5 kg more every workout, Thursday has 105 and the next Monday 110, so the strings jump by
// 10. With three days a week the same rule gives 115. Conditions that nobody can foresee, such as
// `when you get all reps`, change nothing.
test.each([
  ['Squat 1x5 / 1x4 over two weeks at 75/80%', ['Squat 75% x5', 'Squat 80% x4']],
  ['Phase 1 (weeks 1-2)\nSquat 1x10\nPhase 2 (week 3)\nSquat 1x6', ['Squat x10', 'Squat x10', 'Squat x6']],
  [
    'START - Block 1 (weeks 1-2)\nSquat 1x10\n\nSTART - Block 2 (weeks 3-4)\nSquat 1x8',
    ['Squat x10', 'Squat x10', 'Squat x8', 'Squat x8'],
  ],
  ['Hi Tom, here’s your plan for the next 2 weeks.\n\nSquat 1x5', ['Squat x5', 'Squat x5']],
  [
    'Squat 1x5\nDeadlift 1x5\n\nStart with empty bar (deadlift 40kg, row 30kg)\nAdd 2.5kg each week. 2 weeks.',
    ['Squat 20 x5', 'Squat 22.5 x5'],
  ],
  [
    'Curl 1x10 10kg\nSquat 1x5 50kg\n\nAdd 2.5kg to the squat each week. For the others, add a rep a week. 2 weeks.',
    ['Curl 10 x10', 'Curl 10 x11'],
  ],
  ['Mon - Squat day (TM 100)\nWeek 1: 5 @ 65%\nWeek 2: 3 @ 70%', ['Squat 65% x5', 'Squat 70% x3']],
  [
    'Week 1\nSquat 3x5 @ 80%\nWeek 2 deload - same exercises, 2 sets each @ 60%',
    ['Squat 80% x5, 80% x5, 80% x5', 'Squat 60% x5, 60% x5'],
  ],
  [
    'Ejercicio | Semana 1 | Semana 2\nSentadilla | 1x8 60kg | 1x8 62,5kg',
    ['Barbell Squat 60 x8', 'Barbell Squat 62.5 x8'],
  ],
  ['Weeks 1-2\nSquat 1x6 @ 70/75%', ['Squat 70% x6', 'Squat 75% x6']],
  ['Squat\nWeek 1 - 70% 1x8\nWeek 2 - 75% 1x6', ['Squat 70% x8', 'Squat 75% x6']],
  [
    'Week 1\nSquat 1x5 100kg\nWeeks 2-3: add 2.5kg to everything each week',
    ['Squat 100 x5', 'Squat 102.5 x5', 'Squat 105 x5'],
  ],
  [
    'Semana 1\nSentadilla 4x5 70%\nSemana 2\nDescarga: todo al 60%, 2 series',
    ['Barbell Squat 70% x5, 70% x5, 70% x5, 70% x5', 'Barbell Squat 60% x5, 60% x5'],
  ],
  [
    'Semana | Sentadilla | Peso muerto\n1 | 1x5 70% | 1x5 70%\n2 | 1x4 75% | 1x4 75%',
    ['Barbell Squat 70% x5', 'Barbell Squat 75% x4'],
  ],
  [
    'Week 1: 1x8 @ 70%\nWeek 2: deload 1x5 @ 60%\nMain lifts: Mon squat, Wed bench',
    ['squat 70% x8', 'squat 60% x5'],
  ],
  [
    'Week 1 all lifts 5 @ 65%, 5+ @ 75%\nWeek 2 all lifts 3 @ 70%\nMon squat, Tue press',
    ['squat 65% x5, 75% x5', 'squat 70% x3'],
  ],
  [
    'Squat 1x5 100 kg\nCurls 1x8 20 kg\nGo up 5kg a week on squat, 1kg on curls. 2 weeks.',
    ['Squat 100 x5', 'Squat 105 x5'],
  ],
  [
    'Week 1: 1x10 of everything\nWeek 2: 1x12 of everything\nExercises: squat, bench',
    ['squat x10', 'squat x12'],
  ],
  [
    'Week 1: squat 2x8 60 kg\nWeek 2: squat 2x6 70 kg\nWeek 3: deload, same as week 1 but half the sets',
    ['squat 60 x8, 60 x8', 'squat 70 x6, 70 x6', 'squat 60 x8'],
  ],
  [
    'Phase 1 - Base (2 weeks)\nSquat 1x10\nPhase 2 - Strength (1 weeks)\nSquat 1x5',
    ['Squat x10', 'Squat x10', 'Squat x5'],
  ],
  [
    'Squat 1x5 100 kg\nBench 1x5 60 kg\n\nIncrease the squat by 5kg each week and the bench by 2.5kg. 2 weeks.',
    ['Squat 100 x5', 'Squat 105 x5'],
  ],
  ['Bench day (TM 100)\n1x5, 1x4 (weeks 1-2)', ['Bench x5, x4', 'Bench x5, x4']],
  [
    'Squat 1x5 100 kg\nCurls 1x8\n\nAdd 5 kg to all lifts each week for 2 weeks',
    ['Squat 100 x5', 'Squat 105 x5'],
  ],
  [
    'Week 1\nSquat 2x5 100 kg\nCurls 2x8 20 kg\nWeek 2: same, +5 kg on curls\nWeek 3: half the sets, +5 kg on squat',
    ['Squat 100 x5, 100 x5', 'Squat 100 x5, 100 x5', 'Squat 105 x5'],
  ],
  [
    'Squat 1x5 100 kg\n\nWeeks 1-2: add a rep each week. Week 3 go back to 5 reps and add 5 kg, then build again. 4 weeks.',
    ['Squat 100 x5', 'Squat 100 x6', 'Squat 105 x5', 'Squat 105 x6'],
  ],
  ['Squat 1x5 100 kg\n\nIncrease weights by 5% each week for 2 weeks', ['Squat 100 x5', 'Squat 105 x5']],
  [
    'Mon\nSquat 1x5 100 kg\nThu\nSquat 1x5 100 kg\n\nAdd 5 kg every workout. Run it for 2 weeks.',
    ['Squat 100 x5', 'Squat 110 x5'],
  ],
  ['Weeks 1-2: 1 set\nWeek 3: 2 sets\nMon\nSquat x8', ['Squat x8', 'Squat x8', 'Squat x8, x8']],
  [
    'It runs 3 weeks.\nDay 1\nSquat 2x8\n\nLast week is a deload: half the sets.',
    ['Squat x8, x8', 'Squat x8, x8', 'Squat x8'],
  ],
  [
    'Squat program (max 120kg)\nWeek 1 - Mon: 1x8 @ 65%, Thu: 1x4 @ 75%\nWeek 2 - Mon: 1x7 @ 70%, Thu: 1x3 @ 80%',
    ['Squat 65% x8', 'Squat 70% x7'],
  ],
  [
    'Strength (M/W/F)\nSquat 1x5 100 kg\nAdd 5 kg per session to all lifts\nRun it for 2 weeks',
    ['Squat 100 x5', 'Squat 115 x5'],
  ],
  [
    'Weeks 1-2: Squat 1x6 @ 75%\nWeek 3: Squat 1x5 @ 60%\nAdd 2.5% each week in week 2',
    ['Squat 75% x6', 'Squat 77.5% x6', 'Squat 60% x5'],
  ],
  [
    'Semana 1: 1x8 al 70%\nSemana 2: 1x6 al 75%\nLunes: sentadilla y press banca\nJueves: peso muerto',
    ['Barbell Squat 70% x8', 'Barbell Squat 75% x6'],
  ],
  [
    'Squat 1x8\nWeeks 3-4: add one set to each exercise',
    ['Squat x8', 'Squat x8', 'Squat x8, x8', 'Squat x8, x8'],
  ],
  ['Day 1 | Week 1 | Week 2\nSquat | 1x8 @ 70% | 1x6 @ 75%', ['Squat 70% x8', 'Squat 75% x6']],
  [
    'Day 1\nBench 1x5 100 kg\nSquat 1x5 100 kg\nDay 2\nSquat 1x5 100 kg\nIncrease squat by 5kg every session, everything else by 2.5kg per week. 2 weeks.',
    ['Bench 100 x5', 'Bench 102.5 x5'],
  ],
  ['Week 1\nSquat 3x8\nWeek 2: deload, 2 sets', ['Squat x8, x8, x8', 'Squat x8, x8']],
  [
    'Squat 1x5 100 kg\n\nAdd 5 kg each week if you can. Run it for 2 weeks.',
    ['Squat 100 x5', 'Squat 105 x5'],
  ],
  [
    'Squat 1x5 100 kg\nBench 1x5 60 kg\n\nAdd 2.5kg to upper body lifts and 5kg to lower body lifts each week for 2 weeks.',
    ['Squat 100 x5', 'Squat 105 x5'],
  ],
  [
    'Push-ups 1x8-10\n\nAdd 1 rep to each exercise every week. 2 weeks.',
    ['Push-ups x8-10', 'Push-ups x9-11'],
  ],
  ['\t\tWk1\tWk2\nMon\tSquat\t1x8 70%\t1x6 75%\nThu\tBench\t1x8\t1x6', ['Squat 70% x8', 'Squat 75% x6']],
  [
    'Squat 1x5 100 kg\n\nAdd 5 kg every other week. Do it for 3 weeks.',
    ['Squat 100 x5', 'Squat 100 x5', 'Squat 105 x5'],
  ],
  ['Weeks 1 and 3\nSquat 1x8\nWeeks 2 and 4\nSquat 1x5', ['Squat x8', 'Squat x5', 'Squat x8', 'Squat x5']],
  [
    'Block 1 (weeks 1-2): base\nSquat 1x8\nBlock 2 (week 3): power\nSquat 1x3',
    ['Squat x8', 'Squat x8', 'Squat x3'],
  ],
  [
    'Mon: Squat\nThu: Bench\nWeek 1: 65% x 5, 75% x 5+\nWeek 2 (deload): 40% x 5',
    ['Squat 65% x5, 75% x5', 'Squat 40% x5'],
  ],
  [
    'Training maxes: bench 100, dead 150\n\nMon bench\nwk1 70% x5\nwk2 80% x3\nthen dips 1x10\n\nTue deadlift\nsame percentages\nthen leg curl 1x10',
    ['bench 70% x5', 'bench 80% x3'],
  ],
  ['Bench (1RM 100 kg)\nWeek 1: 1x5 @ 70%\nWeek 2: 1x4 @ 75%\nDips 1x8', ['Bench 70% x5', 'Bench 75% x4']],
  [
    'Squat & bench, twice a week (Mon + Thu)\nWeek 1 - 1x8 @ 65%\nWeek 2 - 1x6 @ 70%',
    ['Squat 65% x8', 'Squat 70% x6'],
  ],
  [
    'Full body A\nSquat 1x5\nFull body B\nDeadlift 1x5\n\nTrain three times a week, alternating.',
    ['Squat x5', 'Deadlift x5'],
  ],
  [
    'Squat 2x5 100 kg\n\nAdd 5 kg each week. Deload every 3rd week (half the sets). 4 weeks.',
    ['Squat 100 x5, 100 x5', 'Squat 105 x5, 105 x5', 'Squat 105 x5', 'Squat 110 x5, 110 x5'],
  ],
  ['Squat (TM 100)\nWeek 1: 1x5 @ 70%\nWeek 2: add 5 kg', ['Squat 70% x5', 'Squat 75% x5']],
  [
    'Week A: squat 1x3\nWeek B: squat 1x8\nAlternate weeks for 3 weeks.',
    ['squat x3', 'squat x8', 'squat x3'],
  ],
  [
    'Squat starts at 60, bench 45\nMon\nSquat 1x5\n\nSquat and bench go up 5 kg every week. 2 weeks.',
    ['Squat 60 x5', 'Squat 65 x5'],
  ],
  ['Bench program, max 100kg\nW1D1 1x5 75%\nW2D1 1x4 80%', ['Bench 75% x5', 'Bench 80% x4']],
  [
    'Squat 1x5 100 kg\nBench 1x5 60 kg\n\nProgression: squat +5kg/week, bench +2.5kg/week. 2 weeks.',
    ['Squat 100 x5', 'Squat 105 x5'],
  ],
  [
    'Front squat 1x5 100 kg\nDB row 1x8 20 kg\n\nAdd 5 kg to the barbell lifts each week for 2 weeks.',
    ['Front squat 100 x5', 'Front squat 105 x5'],
  ],
  ['Exercise | Week 1-2 | Week 3\nSquat | 1x8 | 1x3', ['Squat x8', 'Squat x8', 'Squat x3']],
  ['Week 1\nSquat 2x5 @ 75%\nWeek 2\nAs week 1 but 1x3 @ 85%', ['Squat 75% x5, 75% x5', 'Squat 85% x3']],
  [
    'Squat 3x8\n\nDeload every 2nd week: drop one set from everything. 2 weeks.',
    ['Squat x8, x8, x8', 'Squat x8, x8'],
  ],
  [
    'Squat 2x8 @ RPE 7\n\nWeek 1 as written, week 2 drop one set from everything and keep it at RPE 6.',
    ['Squat x8, x8', 'Squat x8'],
  ],
  ['Wk 1: 1x12, Wk 2: 1x8\n\nMon/Thu: squat, leg press', ['squat x12', 'squat x8']],
  [
    'Mon\nSquat 1x5 100 kg\n\n2 min rest between sets. Add 5 kg to the squat every week. 2 weeks.',
    ['Squat 100 x5', 'Squat 105 x5'],
  ],
  [
    'Squat 2x5 100 kg\n\n4 weeks, add 5 kg a week, last week deload (half the sets)',
    ['Squat 100 x5, 100 x5', 'Squat 105 x5, 105 x5', 'Squat 110 x5, 110 x5', 'Squat 110 x5'],
  ],
  [
    'Mon\nSquat 1x5 100 kg\n\nWeek 2 rest 90 s. Week 3 deload, take 20% off and do 2 sets',
    ['Squat 100 x5', 'Squat 100 x5', 'Squat 80 x5, 80 x5'],
  ],
  [
    '3 weeks, rest 2 min, deload in week 2 (-10%)\nMon\nSquat 1x5 100 kg',
    ['Squat 100 x5', 'Squat 90 x5', 'Squat 100 x5'],
  ],
  [
    'Squat 1x5 100 kg\nCurls 1x8 20 kg\n\nAdd 5 kg on the 1x5 lifts every week, 1 kg on curls. 2 weeks.',
    ['Squat 100 x5', 'Squat 105 x5'],
  ],
  [
    'The meet is 9 weeks out.\n\nSquat 1x3 @ RPE 7, then 1x5 @ 100kg\n\nWeek 2: add 5kg to the squat back-offs.',
    ['Squat x3, 100 x5', 'Squat x3, 105 x5'],
  ],
  ['Squat 2x8\n\nAdd one set per exercise each week for 2 weeks', ['Squat x8, x8', 'Squat x8, x8, x8']],
  [
    'A: squat 1x5 60 kg, bench 1x5\nB: squat 1x5 60 kg, press 1x5\nAlternate A and B three times a week for 3 weeks, add 5 kg a week',
    ['squat 60 x5', 'squat 65 x5', 'squat 70 x5'],
  ],
  ['Exercise Sets Reps Weight\nSquat 1 8 60 kg', ['Squat 60 x8']],
  [
    'Push pull\nPush: bench 1x5\nPull: row 1x5\n2 weeks, rest 2 min, last week deload',
    ['bench x5', 'bench x5'],
  ],
  [
    'Squat 1x5 100 kg\nMon/Fri for 3 weeks, add 5 kg a week, deload in week 2 (drop the weights by 10%)',
    ['Squat 100 x5', 'Squat 90 x5', 'Squat 105 x5'],
  ],
  [
    'Squat 2x8\nWeek 1 as written. Week 2 add one rep to every set. Week 3 do 1 set instead of 2. Week 4 mind your form.',
    ['Squat x8, x8', 'Squat x9, x9', 'Squat x9', 'Squat x9'],
  ],
  [
    'Squat 5x8\nWeek 2: 10 reps. Week 3: cut the volume by 40%.',
    ['Squat x8, x8, x8, x8, x8', 'Squat x10, x10, x10, x10, x10', 'Squat x10, x10, x10'],
  ],
  [
    'Weeks 1-2 (hypertrophy): 1x10\nWeek 3 (strength): 1x5\nMon: press, squat',
    ['overhead press x10', 'overhead press x10', 'overhead press x5'],
  ],
  [
    'Lunes: sentadilla 2x5 100 kg\n+5 kg cada semana. Semanas 2 y 4 de descarga: 1x5 al 80% del peso.\n4 semanas',
    [
      'Barbell Squat 100 x5, 100 x5',
      'Barbell Squat 80 x5',
      'Barbell Squat 105 x5, 105 x5',
      'Barbell Squat 85 x5',
    ],
  ],
  [
    'Mon\nCurl 1x12 5 kg\nSquat 1x8 10 kg\n\nAdd 1 rep each week. Week 3 back to 8 reps.',
    ['Curl 5 x12', 'Curl 5 x13', 'Curl 5 x12'],
  ],
  [
    'Lunes\nSentadilla 1x12 10 kg\nLas 2 primeras semanas así, las 2 siguientes con 8 repeticiones y más peso',
    ['Barbell Squat 10 x12', 'Barbell Squat 10 x12', 'Barbell Squat 10 x8', 'Barbell Squat 10 x8'],
  ],
  [
    'Squat 1x10 10 kg\n3 weeks\nAdd 1 rep a week. In week 3 add 5 kg and go back to 8 reps.',
    ['Squat 10 x10', 'Squat 10 x11', 'Squat 15 x8'],
  ],
  [
    'Block 1: weeks 1-2\tSets\tReps\t%\nSquat\t1\t5\t70\n\nBlock 2: week 3\tSets\tReps\t%\nSquat\t1\t3\t80',
    ['Squat 70% x5', 'Squat 70% x5', 'Squat 80% x3'],
  ],
  [
    'Exercise | Sets | Reps | Weight | Weekly increase\nSquat | 1 | 5 | 60 kg | 5 kg\n\n2 weeks',
    ['Squat 60 x5', 'Squat 65 x5'],
  ],
  [
    'Mon: squat 1x8 60 kg, curls 1x12\nWeek 2: squats 1x5, everything else the same\nWeek 3: same but squat 1x3 70 kg\nWeek 4: same, no squats',
    ['squat 60 x8', 'squat 60 x5', 'squat 70 x3', 'curls x12'],
  ],
  [
    'Week 1\nDips 1x8\nSquat 1x8 60 kg\nWeek 2\nSame as week 1, squat 65 kg\nWeek 3: swap dips for push-ups, 2 sets',
    ['Dips x8', 'Dips x8', 'push-ups x8, x8'],
  ],
  [
    'Block 1 (2 weeks) – strength\nMon: squat 1x5\n\nBlock 2 (1 weeks) – power\nMon: squat 1x2',
    ['squat x5', 'squat x5', 'squat x2'],
  ],
  [
    'Squat 2x5\nWeek 2 = recovery (half everything)\nWeek 4 = race week: Mon squat 1x3',
    ['Squat x5, x5', 'Squat x5', 'Squat x5, x5', 'squat x3'],
  ],
  ['30 day push-up challenge\nWeek 1: 10 a day\nWeek 2: 15 a day', ['push-up x10', 'push-up x15']],
  [
    'Squat 2x8 60 kg\nIn week 2 add 1 rep per set, in week 3 add 2 kg, and in week 4 add a third set.',
    ['Squat 60 x8, 60 x8', 'Squat 60 x9, 60 x9', 'Squat 62 x9, 62 x9', 'Squat 62 x9, 62 x9, 62 x9'],
  ],
  [
    'Squat 2x5 100 kg\nWeeks 1-2: add 5 kg each week. Week 3 deload (drop a set). Week 4 carry on.',
    ['Squat 100 x5, 100 x5', 'Squat 105 x5, 105 x5', 'Squat 105 x5', 'Squat 110 x5, 110 x5'],
  ],
  ['Mon: squat\n- Week 1: 1x5\n- Week 2: 1x3\nFri: rows 1x10', ['squat x5', 'squat x3']],
  [
    'Phase 1 (1 weeks): squats 1x10 - 3x/week\nPhase 2 (1 weeks): squats 1x5 - every day',
    ['squats x10', 'squats x5'],
  ],
  [
    'A) Squat 1x5\nB) Squat 1x5, deadlift 1x5\nMon A, Wed B, Fri A, then swap\n2 weeks\nStart squat 60, deadlift 80\n+2.5 kg each session (deadlift +5)',
    ['Squat 60 x5', 'Squat 67.5 x5'],
  ],
  [
    'Phase\tWeek\tSets\tReps\tIntensity\nVolume\t1\t1\t10\t65%\nPeak\t2\t1\t3\t85%\n\nSquat and bench on Mon, Thu.',
    ['Squat 65% x10', 'Squat 85% x3'],
  ],
  [
    'Weeks 1-2\nSquat 1x8 @ 60%\nWeeks 3-4\nSquat 1x5 @ 75%\n\nAdd 5% each week within each block.',
    ['Squat 60% x8', 'Squat 65% x8', 'Squat 75% x5', 'Squat 80% x5'],
  ],
  [
    'Squat 2x5 60 kg\nWeek 2: 5 sets instead of 4, same weights as before and up 2.5 kg per week',
    ['Squat 60 x5, 60 x5', 'Squat 62.5 x5, 62.5 x5, 62.5 x5, 62.5 x5, 62.5 x5'],
  ],
  ['Squat 3x8\nSets: week 1 = 1, week 2 = 2', ['Squat x8', 'Squat x8, x8']],
  [
    'Squat 1x5 100 kg\n\nAdd 5 kg each week until you hit 105. 3 weeks.',
    ['Squat 100 x5', 'Squat 105 x5', 'Squat 105 x5'],
  ],
  ['Day 1\nSquat 1x5 16 kg\nWeek 2: use the 20 kg', ['Squat 16 x5', 'Squat 20 x5']],
  [
    '2 week wave, repeat twice (4 weeks)\nWeek 1: squat 1x5\nWeek 2: squat 1x3',
    ['squat x5', 'squat x3', 'squat x5', 'squat x3'],
  ],
  [
    'Mon: Squat, Wed: Bench\nWk 3-2: 1x5 @ 75%\nWk 1: 1x1 @ 90%',
    ['Squat 75% x5', 'Squat 75% x5', 'Squat 90% x1'],
  ],
  [
    'Squat 2x5 100 kg\n\n3 weeks. Take it easy every other week: same exercises, 1 set.',
    ['Squat 100 x5, 100 x5', 'Squat 100 x5', 'Squat 100 x5, 100 x5'],
  ],
  ['3 weeks\nSquat 1x5\nAfter 2 weeks, go up to 2 sets.', ['Squat x5', 'Squat x5', 'Squat x5, x5']],
  ['Day 1\nSquat 2x5\nWeek 1: 2 sets\nWeek 2: 1 set, lighter', ['Squat x5, x5', 'Squat x5']],
  [
    'Wed: bench\nWeek 1: 1x5 60 kg\nWeek 2: deload 1x4 50 kg\n\nMon: squat\nWeek 1: 1x5 100 kg\nWeek 2: deload 1x4 90 kg',
    ['squat 100 x5', 'squat 90 x4'],
  ],
  [
    'Deadlift 1x5 100 kg\nSquat 1x5 60 kg\n\nAdd 2.5 kg to the barbell lifts every week. Deadlift goes up 5 kg. 2 weeks.',
    ['Deadlift 100 x5', 'Deadlift 105 x5'],
  ],
  [
    'Squat 1x5 100 kg\nDeadlift 1x5 100 kg\n\nAdd 2.5 kg every week, deadlift 5 kg. 2 weeks.',
    ['Squat 100 x5', 'Squat 102.5 x5'],
  ],
  // Nobody knows when that will be.
  [
    'Squat 1x5 60 kg\nAdd 2.5 kg when you get all reps (5 on squats). 2 weeks.',
    ['Squat 60 x5', 'Squat 60 x5'],
  ],
  [
    'Deadlift 1x5 100 kg\nSquat 1x5 60 kg\n\nAdd 5 kg every week. Deadlift stays the same.\n2 weeks',
    ['Deadlift 100 x5', 'Deadlift 100 x5'],
  ],
  [
    'Mon: deadlifts, squat\n\nWeek 1: 1x8, deadlift 1x5\nWeek 2: 1x6 (deadlift 1x3)',
    ['deadlifts x5', 'deadlifts x3'],
  ],
  ['Mon: squat, bench\n\nWeek 1: 1x8 (easy)\nWeek 2: 1x6 (heavy)', ['squat x8', 'squat x6']],
  [
    'Mon: 8 squats, 5 burpees\nFri: 8 lunges, 5 dips\n\nWeek 1: 2 rounds\nWeek 2: 3 rounds',
    ['squats x8, x8', 'squats x8, x8, x8'],
  ],
  [
    'Bench (Wed): wk1 1x5 60 kg, wk2 1x4 70 kg\nSquat (Mon): wk1 1x5 100 kg, wk2 1x4 110 kg',
    ['Squat 100 x5', 'Squat 110 x4'],
  ],
  // What the days of a week write down has grown already, and the next week goes on from there.
  [
    'Mon\nSquat 1x5 100 kg\nThu\nSquat 1x5 105 kg\n\nAdd 5 kg every workout. Run it for 2 weeks.',
    ['Squat 100 x5', 'Squat 110 x5'],
  ],
  [
    'Squat 1x5\nDips 1x8\n\n2 weeks. In week 2 please do 2 sets of everything instead of 1.',
    ['Squat x5', 'Squat x5, x5'],
  ],
  [
    'Sentadilla 1x5\nPrensa 1x8\n\nSemana 1 tal cual. Semana 2: una serie más en el primer ejercicio de cada día.',
    ['Barbell Squat x5', 'Barbell Squat x5, x5'],
  ],
  ['Squat 1x5\nDips 1x8\n\n2 weeks. In week 2 add a set to the dips.', ['Squat x5', 'Squat x5']],
  [
    'Do the moves back to back, then rest for 60 seconds. In weeks one and two, complete two circuits. In weeks three and four, complete three.\n\nWorkout A\nThruster (12 reps)\nPress-up (9 reps)',
    ['Thruster x12, x12', 'Thruster x12, x12', 'Thruster x12, x12, x12', 'Thruster x12, x12, x12'],
  ],
  [
    'Day 1\nPlank 1x20 s\nSquat 1x5\n\nWeek 2\nSame workouts, but do 2 sets of everything and add 10 seconds to the plank.',
    ['Plank xundefined', 'Plank xundefined, xundefined'],
  ],
  [
    'Day 1: squat focus\nSquat 1x5 @ 70%\n\nRun this for 2 weeks, adding 2.5% each week.',
    ['Squat 70% x5', 'Squat 72.5% x5'],
  ],
  // What isn't understood is no reason to do the first week's session again.
  ['Week 1\nSession 1: dips 1x9\nWeek 2\nSession 1: see the board', ['dips x9', 'dips x9']],
  [
    'Exercise | Sets | Reps | Week 1 | Week 2 | Deload\nSquat | 1 | 5 | +10 | +12.5 | 8\n\nTrain Monday and Friday.',
    ['Squat 10 x5', 'Squat 12.5 x5', 'Squat 8 x5'],
  ],
  [
    'Exercise | Sets | Wk 1 | Wk 2 | Notes\nSquat | 1 | 8 | 6 | start at 60kg, add 5 each week',
    ['Squat 60 x8', 'Squat 65 x6'],
  ],
  [
    'Do session 1 on Mondays and session 2 on Thursdays.\n\nWhat to do: For weeks one to three, do 2 sets of each exercise. For week 4, do 3 sets.\n\nSESSION 1\nSquat, 9 reps\n\nSESSION 2\nPlank, 30 seconds',
    ['Squat x9, x9', 'Squat x9, x9', 'Squat x9, x9', 'Squat x9, x9, x9'],
  ],
  [
    'En forma. Haz la rutina A los lunes y la rutina B los jueves.\n\nHaz los ejercicios seguidos y descansa 60 segundos al terminar la vuelta. Las semanas 1 y 2 haz dos vueltas; las semanas 3 y 4, tres.\n\nRUTINA A\nFlexiones (9 repeticiones)\nPlancha (30 segundos)\n\nRUTINA B\nPuente de glúteos (8 repeticiones)',
    ['Push-Up x9, x9', 'Push-Up x9, x9', 'Push-Up x9, x9, x9', 'Push-Up x9, x9, x9'],
  ],
  [
    'Lunes y jueves, durante 3 semanas.\nPlancha: 8 veces\nSentadilla: 9 veces\n\nLas dos primeras semanas haga la serie completa una vez. La tercera y la cuarta semana, hágala dos veces.',
    ['Plank x8', 'Plank x8', 'Plank x8, x8', 'Plank x8, x8'],
  ],
  [
    'Ben, bench plan as discussed\n\nMon (heavy)\nweek 1: 75 kg 1x3\nweek 2: 80 kg 1x3\n\nSat (light)\n60 kg 1x8 every week, then close grip 1x10\n\nweek 3: no Saturday, test your max. I’ll spot you',
    ['bench 75 x3', 'bench 80 x3', 'bench x1'],
  ],
  [
    'Squat 1x5\n\n4 weeks. For the last two weeks do 2 sets.',
    ['Squat x5', 'Squat x5', 'Squat x5, x5', 'Squat x5, x5'],
  ],
  [
    'KB swing 1x9 12 kg\nKB press 1x8 12 kg\n\n2 weeks. In the second half of the plan use 16 kg for the swings.',
    ['KB swing 12 x9', 'KB swing 16 x9'],
  ],
  [
    'Week\tSquat (Mon)\tBench (Wed)\n1\t1x5 80 kg\t1x5 60 kg\n2\t1x4 85 kg\t1x4 65 kg',
    ['Squat 80 x5', 'Squat 85 x4'],
  ],
  ['Week 1\nMon: squat 1x5\nSun: run 3 km\n\nOn Mondays warm up for 10 minutes first.', ['squat x5']],
  [
    '6 weeks\nSquat 1x5 50 kg\nDips 1x8\n\nFirst 2 weeks as above, next 2 weeks 2 sets of the squats, last 2 weeks 3 sets.',
    ['x5', 'x5', 'x5, x5', 'x5, x5', 'x5, x5, x5', 'x5, x5, x5'].map(
      (sets) => `Squat ${sets.replaceAll('x', '50 x')}`,
    ),
  ],
  [
    'Squat 1x8 60 kg\nPlank 1x30 s\n\nThe first month 1 set, the second month 2 sets of 6 on the squats, 5 kg heavier.',
    [...Array<string>(4).fill('Squat 60 x8'), ...Array<string>(4).fill('Squat 65 x6, 65 x6')],
  ],
  ['Squat 1x8\nRun 20 min\n\n3 weeks. Reps go 8, 6 then 5.', ['Squat x8', 'Squat x6', 'Squat x5']],
  [
    'Deadlift plan, 1RM 160\nMondays only\nWeek 1: 1x5 @ 70%\nWeek 2: 1x4 @ 75%',
    ['Deadlift 70% x5', 'Deadlift 75% x4'],
  ],
  [
    '2 semanas\nRemo 2x8\n\nLa última semana del mes quita una serie a todo.',
    ['Dumbbell Row x8, x8', 'Dumbbell Row x8'],
  ],
  [
    'Road to your first pull-up\nWeek 1: dead hang 1x8, negatives 1x3\nWeek 2: TEST',
    ['dead hang x8', 'pull-up xundefined'],
  ],
  [
    'Rutina del mes\nRemo 1x8 50 kg\n\nLa última semana baja los pesos un 10%.',
    ['Dumbbell Row 50 x8', 'Dumbbell Row 50 x8', 'Dumbbell Row 50 x8', 'Dumbbell Row 45 x8'],
  ],
  ['Weeks 1-2\nDips 1x8\n\nEnd of week 2 = test day!', ['Dips x8', 'Dips xundefined']],
  [
    'Dips 1x8\nRows 1x8\nCurls 1x8\n\nWeek 1 and 2: 3 sets as written\nWeek 3: 2 sets of the first two exercises',
    ['Dips x8, x8, x8', 'Dips x8, x8, x8', 'Dips x8, x8'],
  ],
  ['Dips 1x8\n\nAdd 1 rep per set each week until week 3', ['Dips x8', 'Dips x9', 'Dips x10']],
  [
    'Squat 1x5 50 kg\n\n4 weeks. Then up 5 kg on the squat for week 3 and 4.',
    ['Squat 50 x5', 'Squat 50 x5', 'Squat 55 x5', 'Squat 55 x5'],
  ],
  [
    'Curls 1x8 10 kg\nDeadlift 1x5 50 kg\n\n2 weeks. Add 2.5 kg to the deadlift every week. Everything else gets 1 more rep each week.',
    ['Curls 10 x8', 'Curls 10 x9'],
  ],
  [
    'Curls 1x8 10 kg\nHip thrust 1x8 50 kg\n\nHip thrusts: week 1 50 kg, week 2 55 kg, week 3 55 kg but 10 reps',
    ['Curls 10 x8', 'Curls 10 x8', 'Curls 10 x8'],
  ],
  [
    'Hip thrust 2x8\nCurls 1x8 10 kg\n\nHip thrusts: week 1 50 kg, week 2 55 kg, week 3 55 kg but 10 reps',
    ['Hip thrust 50 x8, 50 x8', 'Hip thrust 55 x8, 55 x8', 'Hip thrust 55 x10, 55 x10'],
  ],
  [
    'Squat 2x5 50 kg\n\n3 weeks. Add 5 kg per week. Week 3 deload, same weights as week 1 and half the sets.',
    ['Squat 50 x5, 50 x5', 'Squat 55 x5, 55 x5', 'Squat 50 x5'],
  ],
  [
    'lunes: press banca 1x8 60kg, fondos 1x10\nmartes: 30 min de bici suave\n\nLa próxima semana lo mismo pero con 2,5 kg más en banca.',
    ['Barbell Bench Press 60 x8', 'Barbell Bench Press 62.5 x8'],
  ],
])('“%s” goes on from week to week', (text, expected) => {
  // The weeks come out of readPlan already written out in full. A rule such as `add 5 kg each
  // week` has been carried out on the sets by then, so the test compares weights and not rules.
  const { programWeeks } = readPlan(
    text,
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  );
  // Keeps one element per week. A deload shows what is reckoned from what: with 100 kg, 5 kg more
  // a week and 10 percent off in week 2, the weeks are 100, 100 × 0.9 = 90, and then 105, so
  // growth goes on from the plan and not from the lighter week.
  const told = programWeeks.map(({ workoutProgramDays }) => {
    // Takes the first day by its position and doesn't search for the first day with an exercise.
    // The texts of this table therefore have to put something on the first day of each week. Later
    // exercises matter as distractors: `add a set to the dips` must leave the squat in front of
    // them alone.
    const [entry] = workoutProgramDays?.[0]?.workoutData ?? [];
    // Runs through the sets of that exercise, so changes in their number are visible too. Five
    // sets with 40 percent less volume become 5 × 0.6 = 3, and `half the sets` turns two into one.
    const sets = (entry?.exerciseData ?? []).map(({ setMeasurements = [] }) => {
      // Reads just weight and repetitions, the two that these rules mostly change. Percentages are
      // values of their own here, such as `75%`, to which 2.5 can be added as well, giving
      // `77.5%`.
      const [weight, reps] = ['WEIGHT', 'REPS'].map(
        (code) => setMeasurements?.find((one) => one.measurementCode === code)?.measurementValue,
      );
      // A missing weight is dropped, but the `x` is printed in any case. A set that is timed or
      // left open therefore reads `xundefined`, and that text is what the rows with planks and
      // test days expect.
      return [weight, `x${reps}`].filter(Boolean).join(' ');
    });
    // The name is included because it can change from week to week as well: `swap dips for
    // push-ups` in week 3 has to put `push-ups` there while the weeks before keep `Dips`.
    return `${entry?.exerciseName} ${sets.join(', ')}`;
  });
  // Fails on a wrong number of weeks just as on a wrong weight. In one row a lowered weight also
  // shows rounding: 80 percent of 105 is 84, and 85 is expected.
  expect(told).toEqual(expected);
});

// The same idea for values that the table above doesn't print: effort, time, distance and rest.
// The second column picks the code, and the third gives its value in each week. Times are in
// seconds, so 100 minutes are 6000, and a cut of 30 percent leaves 4200. Repetitions in reserve
// count down from 10, so 3 left means RPE 7 and 1 left means RPE 9. A week without such a value is
// written as undefined.
test.each([
  ['Mon\nSquat 1x5 RPE 7\n\n3 weeks, rpe up by 0.5 a week, last week deload', 'RPE', [7, 7.5, undefined]],
  ['Squat 1x5\nWeek 1 stop when you could have done 3 more reps, week 2 leave 1.', 'RPE', [7, 9]],
  ['Squat 1x5, 3 RIR\n\nRIR drops by 1 each week for 2 weeks', 'RPE', [7, 8]],
  ['Mon\nSquat 1x8\nThu\nBench 1x8\nWeek 1 RIR 3, week 2 RIR 1, week 3 deload', 'RPE', [7, 9, undefined]],
  ['Squat 1x5\nStart at 3 RIR and drop 1 every week for 2 weeks.', 'RPE', [7, 8]],
  ['Mon: squat 1x5\nWeek 1 at RPE 7, then add half a point each week for 2 weeks.', 'RPE', [7, 7.5]],
  ['Squat 1x5\nWeek 1: 1 RIR\nWeek 2: deload, 4 RIR', 'RPE', [9, 6]],
  [
    'Sentadilla 1x5\nSemanas 1-2: 2 repeticiones en reserva. Semana 3: 1 repetición en reserva.\nDescanso: 2 min',
    'RPE',
    [8, 8, 9],
  ],
  ['4 weeks\nSat: bike 100 min\nWeeks 2 and 4: cut everything by 30%', 'DURATION', [6000, 4200, 6000, 4200]],
  ['Squat 2x5\nWeek 1: RPE 9\nWeek 2: deload, 1 set', 'RPE', [9, undefined]],
  ['Plank 30 s, add 20 s each week up to 1 min\n3 weeks', 'DURATION', [30, 50, 60]],
  ['Squat 1x5, rest 60 s\n\nTake off 10 sec rest each week. 2 weeks.', 'REST', [60, 50]],
  [
    '4 weeks\nSun: long run 12 km\nThe long run goes up 2 km each week. Week 3 back to 12 km.',
    'DISTANCE',
    [12, 14, 12, 16],
  ],
  ['Thu: wk1 2x400m, wk2 2x800m\n\n90 sec jog between intervals', 'REST', [90, 90]],
  [
    'Tue: tempo 20 min\nSun: long run 8k\nIncrease the tempo by 2 min each week for 2 weeks.',
    'DURATION',
    [1200, 1320],
  ],
  [
    'Row plan - 2 weeks - 2 sessions per week\nA) 20 min steady @ 20 spm\nB) 3x500m\nEvery week add 5 minutes to A and one 500m to B.',
    'DURATION',
    [1200, 1500],
  ],
  [
    '3 weeks\nSat: ride 100 min\nBuild the ride by 10% a week, week 3 is a taper (half).',
    'DURATION',
    [6000, 6600, 3300],
  ],
  ['Weeks 1-2\nMon: squat 1x5\nRPE 7 → 8', 'RPE', [7, 8]],
  ['Plank challenge, 2 weeks, every day\nWeek 1: 30 s\nWeek 2: 45 s', 'DURATION', [30, 45]],
  ['Tue: squat 2x5\nWeek 1 RPE 7, week 2 RPE 8, week 3 deload (50% volume)', 'RPE', [7, 8, undefined]],
  [
    'Tue 2x10 min @ 95% FTP, 5 min easy between\nEach week add one interval. 2 weeks.',
    'WEIGHT',
    [undefined, undefined],
  ],
  ['Sun: run 7 km (+1 km each Sunday)\n2 weeks', 'DISTANCE', [7, 8]],
  ['Tue: squat 2x5 RPE 7\n2 weeks\nIn the last week halve the sets and keep the weights.', 'RPE', [7, 7]],
  ['Week 1\nSun: run 10 km\nWeek 2 same as week 1, but Sunday 14 km', 'DISTANCE', [10, 14]],
  ['Squat 2x5, rest 90 s\nWeek 2: 3 sets and rest only 60 s', 'REST', [90, 60]],
  [
    'Circuit:\n15 squats\n\nRest between rounds: 1 min\n\nWeek 1: 2 rounds\nWeek 2: 3 rounds',
    'REST',
    [60, 60],
  ],
  ['Bike plan, 2 weeks\nSun: 30 min\nCada semana 15 min más el domingo', 'DURATION', [1800, 2700]],
  ['Cycling, 2 weeks\nTue: 1 h 30 min easy\nTake week 2 easy: half the time', 'DURATION', [5400, 2700]],
  ['2 weeks\nThu: run 5 km\nStart each run with a 5 min walk.', 'DURATION', [300, 300]],
  ['Rest 2 min\nMon\nSquat 1x5\nThu\nBench 1x5', 'REST', [120]],
  ['Rest 2 min\nMon\nSquat 1x5\nWeek 2: deload', 'REST', [120, 120]],
  [
    'Tue: long run 8k, add 1k each week\nSun: intervals\nIntervals: wk1 4x400m, wk2 6x400m',
    'DISTANCE',
    [8, 9],
  ],
  [
    'Mon: plank, dips\nFri: burpees, squats\n\n3 rounds each day\nWeek 1: 30 s on, 30 s off\nWeek 2: 40 s on, 20 s off',
    'DURATION',
    [30, 40],
  ],
  ['Week 1\nTue: 20 min very easy\nThu: 5 km', 'DURATION', [1200]],
  ['Sat: long run\nSun: 5k easy\nLong run: wk1 10k, wk2 12k, wk3 8k', 'DISTANCE', [10, 12, 8]],
  [
    'Lunes y jueves\n\nSEMANA 1\nPaseo 15 min\nPuente 1x9\n\nSEMANA 2\nIgual que la 1 pero el paseo de 30 min y añadimos remo con goma 2x12',
    'DURATION',
    [900, 1800],
  ],
  ['Mon\nSquat 1x8\nThu\nBench 1x8\n\nWk 1 leave 3 reps in the tank, wk 2 leave 1.', 'RPE', [7, 9]],
  [
    'Day A\n2 rounds, 60 s rest between rounds:\n9 dips\n\nDay B\nSquat 1x5\n\nWeek 2: +2.5kg. Week 3: +5kg.',
    'REST',
    [60, 60, 60],
  ],
  [
    'Mon\nSquat 1x8\n\n4 weeks. Weeks 1 and 2 at RPE 7, 3 at RPE 8 and 4 is a deload.',
    'RPE',
    [7, 7, 8, undefined],
  ],
])('“%s” asks for another %s in each week', (text, code, expected) => {
  // Same settings as in the tables before, so the three tables describe one and the same way of
  // reading and differ just in what they look at.
  const { programWeeks } = readPlan(
    text,
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  );
  const told = programWeeks.map(({ workoutProgramDays }) => {
    // Here the days are joined first, so the first exercise of the week is found even if it stands
    // on a Thursday or Sunday. Many rows have a single run at the weekend, for which the first day
    // by position would be an empty one.
    const [entry] = (workoutProgramDays ?? []).flatMap(({ workoutData }) => workoutData ?? []);
    // One set is enough, since these rows change all sets of the exercise alike or have just one.
    const [set] = entry?.exerciseData ?? [];
    // Gives undefined if the set lacks the code. This is what deload weeks expect when no effort
    // is stated for them: after RPE 7 and 7.5 the third week has none, while `deload, 4 RIR` does
    // say it and gives 10 - 4 = 6.
    return set?.setMeasurements?.find(({ measurementCode }) => measurementCode === code)?.measurementValue;
  });
  // The length of the list counts, so a week too few isn't hidden by an undefined at the end. A
  // limit shows in the plank: 30 s, then 50 s, then 70 s cut to the stated minute, 60.
  expect(told).toEqual(expected);
});

// Four lines that can't all be turned into one clear exercise each: an unknown exercise, a choice
// between two, a weight as a share of a maximum, and an unknown lift that goes on over several
// lines. On the workout route there is no review in which the user could settle them, so the
// answer itself has to keep them.
test('a single workout keeps what it doesn’t know as it was written, and offers a choice', async () => {
  // The last three lines belong together: the bullet and the set of 3 follow the log press and
  // must not be taken for something that belongs to the deadlift.
  const text =
    'Towel scrunches holding the counter 2x15\nBench or dumbbell press 3x8\nDeadlift (TM 100): 5 @ 65%\nLog press 3x5\n- elbows up\n1x3 @ 60 kg';
  const { data } = await call<Workout>('POST', '/imports/workouts', { text });
  // Four names for four entries in the order of the text. If one of the lines were split or
  // dropped, the names would shift and the expectations below would fail.
  const [note, choice, deadlift, log] = data.workoutData ?? [];
  // An unknown exercise becomes a callout, and what stands under it is joined to its name by
  // commas. The sets are thus kept as words, not lost and not attached to a neighbour.
  expect(log).toMatchObject({
    workoutDataType: 'Callout',
    exerciseName: 'Log press 3x5, elbows up, 1x3 @ 60 kg',
  });
  // The full line is kept, with `2x15` in it, because a callout has no sets to put the numbers in.
  expect(note).toMatchObject({
    workoutDataType: 'Callout',
    exerciseName: 'Towel scrunches holding the counter 2x15',
  });
  // The entry must offer both exercises in the order in which they were written. A list inside
  // toMatchObject has to have the same length, so a third option would fail, while further fields
  // of the options are ignored. The `&&` keeps a missing entry from being passed on.
  expect(choice && getExerciseListAdditionalData(choice)?.exerciseListOptions).toMatchObject([
    { exerciseCode: 'BARBELL.BENCH.PRESS' },
    { exerciseCode: 'DUMBBELL.BENCH.PRESS' },
  ]);
  // With a training max of 100, 65 percent comes to 65. It is expected as a placeholder, which
  // suggests a weight, and not as a measured value. arrayContaining isn't needed, as
  // toContainEqual looks for one fitting measurement among those of the set.
  expect(deadlift?.exerciseData?.[0]?.setMeasurements).toContainEqual(
    expect.objectContaining({ measurementCode: 'WEIGHT', measurementPlaceholder: 65 }),
  );
});

// Many ways of writing one and the same week: squats on Monday and Friday, deadlifts on Wednesday.
// The texts differ in where the weekdays stand, whether days are letters, numbers or table
// columns, and whether Friday is written out or refers back to Monday. In one of them the deadlift
// is written first and the order line puts it second.
test.each([
  'Mon A, Wed B, Fri A\n\nA: squat 1x5, bench 1x5\nB: deadlift 1x5, press 1x5',
  'Alternate A and B on Mon/Wed/Fri:\n\nA\nSquat 1x5\n\nB\nDeadlift 1x5',
  'Mon\nSquat 1x5\nWed\nDeadlift 1x5\nFri - Legs: same as Monday',
  'Mon: A\nWed: B\nFri: A\nWorkout A\nSquat 1x5\nWorkout B\nDeadlift 1x5',
  'Exercise | Mon | Wed | Fri\nSquat | 1x5 | - | 1x5\nDeadlift | | 1x5 |',
  'Workout 1 - Monday\nSquat 1x5\nWorkout 2 - Wednesday\nDeadlift 1x5\nWorkout 3 - Friday\nSquat 1x5',
  'Upper\nDeadlift 1x5\nLower\nSquat 1x5\nOrder: Monday lower, Wednesday upper, Friday lower',
  'Squat and deadlift take turns on Mon, Wed and Fri\nWorkout 1: squat 1x5\nWorkout 2: deadlift 1x5',
  'Monday | Wednesday | Friday\nSquat 1x5 60kg | Deadlift 1x5 80kg | Squat 1x5 60kg',
  'Monday | Sets | Wednesday | Sets | Friday | Sets\nSquat | 1x5 | Deadlift | 1x5 | Squat | 1x5',
  'Do A on Mondays and Fridays and B on Wednesdays. Keep your form.\n\nWorkout A\nSquat 1x5\nWorkout B\nDeadlift 1x5',
  'Monday: Day 1\nWednesday: Day 2\nFriday: Day 3\n\nDay 1 - Legs\nSquat 1x5\nDay 2 - Back\nDeadlift 1x5\nDay 3 - Legs\nSquat 1x5',
  'Día A\nSquat 1x5\nDía B\nDeadlift 1x5\n\nLunes A, miércoles B, viernes A, y la semana siguiente al revés.',
  'You train Monday, Wednesday and Friday.\n\nSession 1 - legs\nSquat 1x5\nSession 2\nDeadlift 1x5\nSession 3\nSquat 1x5',
])('“%s” has three days', (text) => {
  // Reads the text with kilograms as in the tables above. Just one of these texts has weights, and
  // they aren't compared, since this table is about days.
  const { programWeeks } = readPlan(
    text,
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  );
  // Takes the name of the first exercise for each day and keeps rest days as undefined, so the
  // position in the list still tells the weekday. Lower case removes the difference between
  // `Squat` under a heading and `squat` in a line of text.
  const days = programWeeks[0]?.workoutProgramDays?.map(({ workoutData }) =>
    workoutData?.[0]?.exerciseName?.toLowerCase(),
  );
  // Seven places, Monday to Sunday: index 0 is Monday, 2 is Wednesday and 4 is Friday. The two at
  // the end matter as much as the others, because they prove that the week is filled up to seven
  // days and that nothing was put on the weekend.
  expect(days).toEqual(['squat', undefined, 'deadlift', undefined, 'squat', undefined, undefined]);
});

// A line that asks for progress but couldn't be carried out has to stay visible to the user. One
// that was carried out must not be reported, or the review would ask about things that are already
// in the plan.
test('the review asks about more weight that is told and wasn’t added', () => {
  // Puts the instruction in front of a single squat set and gives back the lines that the reader
  // reports as unread. The squat is there so that the text counts as a plan and offers a weight
  // that can grow.
  const listUnread = (text: string) =>
    readPlan(
      `${text}\n\nSquat 1x5 100 kg`,
      { ...USUAL_READING, weightUnit: 'KG' },
      createNameCheck([...getCatalogue().values()]),
    ).unreadLines;
  // The squat is written with a weight and without an effort, so there is no RPE to which a point
  // could be added. The line comes back in its own words.
  expect(listUnread('Add 1 RPE point per week')).toEqual(['Add 1 RPE point per week']);
  // The counterpart: 5 kg can be added to 100 kg, so nothing is left to ask.
  expect(listUnread('Add 5 kg per week')).toEqual([]);
  // Two runs on different days, placed before the squat, so that there are distances that can
  // grow.
  const runs = 'Tue: run 3 km\nSat: run 8 km\n\n';
  // Without a day the kilometre can be added to the runs, and the line counts as used.
  expect(listUnread(`${runs}Add 1 km each week`)).toEqual([]);
  // Naming the Saturday run must not make the line unreadable. The test looks at what is reported
  // and not at the distances, which the table on weekly values covers.
  expect(listUnread(`${runs}Add 1 km to the Saturday run each week`)).toEqual([]);
});

// The part of the day and the length of the circuit are written on two lines, one under the other.
// Both are needed to know what the burpees are for and how long they last.
test('how long a circuit lasts stays below its heading', () => {
  // The squat under `Strength` is there for contrast: a heading over plain sets shouldn't be
  // stored as a circuit.
  const { programWeeks } = readPlan(
    'Strength\nSquat 1x5\n\nConditioning\nAMRAP 15 min:\n5 burpees',
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  );
  // Joins the exercises of the first week over its days, so rest days leave no trace and just the
  // squat and the burpees remain.
  const entries = programWeeks[0]?.workoutProgramDays?.flatMap(({ workoutData }) => workoutData ?? []);
  // The squat has no group. The burpees carry the duration first and the heading behind it in
  // brackets, in one name.
  expect(entries?.map(({ exerciseGroupName }) => exerciseGroupName)).toEqual([
    undefined,
    'AMRAP 15 min (Conditioning)',
  ]);
});

// Guards the conversion of a unit that has no place of its own in the answer: the stored distance
// has to be the same length as the yards in the text.
test('yards are as long as they are', async () => {
  const text = 'Sled push 1x20 yd';
  const { data } = await call<Workout>('POST', '/imports/workouts', { text });
  // Steps down to the distance of the first set. Each link is optional, so a sled push that wasn't
  // recognized ends in undefined and fails the comparison below instead of throwing.
  const distance = data.workoutData?.[0]?.exerciseData?.[0]?.setMeasurements?.find(
    ({ measurementCode }) => measurementCode === 'DISTANCE',
  );
  // The value is in kilometres: 20 yd × 0.9144 m = 18.288 m, which is 0.018288 km. With four
  // digits, toBeCloseTo allows a difference of 0.00005, and the actual one is 0.000012. Metres or
  // miles would be far outside. As on the other workouts, the planned amount is a placeholder.
  expect(distance?.measurementPlaceholder).toBeCloseTo(0.0183, 4);
});

// `Row` and `squats` are names of several exercises. The weight beside them, or its absence, has
// to decide, and so does a remark that no equipment is used.
test('the weight of a workout tells which row and squat are meant', async () => {
  // 70 kg on the row speaks for a barbell, and 15 squats without a weight in the middle of a
  // circuit speak for bodyweight. Both stand in one text, so the weight of the row must not rub
  // off on the squats.
  const text = 'Row 1x5 70 kg\nAMRAP 10:\n15 squats\n10 push-ups';
  const { data } = await call<Workout>('POST', '/imports/workouts', { text });
  // Compares codes and not names, since the code decides which catalogue exercise the entry is
  // linked to.
  expect(data.workoutData?.map(({ exerciseCode }) => exerciseCode)).toEqual([
    'BARBELL.ROW',
    'BODYWEIGHT.SQUAT',
    'PUSH-UP',
  ]);
  // In the review they are named so as well.
  const { data: review } = await call<ProgramImportResult>('POST', '/imports/programs', { text });
  // Takes the first week and day from the first candidate. The review starts from candidates that
  // haven't been matched by the user yet, so the right name has to be there before any question is
  // asked.
  const [day] = review.candidates[0]?.canonicalProgram.programWeeks[0]?.workoutProgramDays ?? [];
  // Index 1 is the squats, behind the row. Without this check the two routes could name the same
  // line differently.
  expect(day?.workoutData?.[1]?.exerciseName).toBe('Bodyweight Squat');
  // Here the first line rules out equipment for the workout as a whole, and the sets themselves
  // say nothing about weight.
  const home = await call<Workout>('POST', '/imports/workouts', {
    text: 'Home workout, no weights\nSquats 4x20\nLunges 3x12',
  });
  // Both exercises have to follow that line, not just the one directly below it.
  expect(home.data.workoutData?.map(({ exerciseCode }) => exerciseCode)).toEqual([
    'BODYWEIGHT.SQUAT',
    'BODYWEIGHT.LUNGE',
  ]);
  // The same hint in Spanish, where it is put as needing no equipment.
  const { data: casa } = await call<Workout>('POST', '/imports/workouts', {
    text: 'En casa, no necesitas material\nSentadillas 3x20',
  });
  // toMatchObject with a list of one also checks that the opening sentence didn't become an
  // exercise of its own.
  expect(casa.workoutData).toMatchObject([{ exerciseCode: 'BODYWEIGHT.SQUAT' }]);
});

// Splits what stands above the exercises into title and note. Rounds, rests, intervals and dates
// belong in neither: `Core, 2 rounds, no rest` leaves `Core`, and a line that consists of such
// details alone leaves the default title. An instruction such as the one about the bar is no title
// and has to survive as the note. Brackets that describe the day, as in the last row, stay with
// the title.
test.each([
  ['Squat 1x5', 'Imported Workout', null],
  ['Then 2 rounds, 1 min between rounds:\n10 squats\n8 burpees', 'Imported Workout', null],
  ['Circuito en casa, 2 rondas:\n10 sentadillas\n8 flexiones', 'Circuito en casa', null],
  ['Home circuit - 2 rounds, 60 s rest between rounds\n10 squats\n8 burpees', 'Home circuit', null],
  ['3 rounds, 45 s on, 15 s off:\nSquats\nBurpees', 'Imported Workout', null],
  ['Core, 2 rounds, no rest:\n10 crunches\n8 sit-ups', 'Core', null],
  ['Warm up with the bar\nSnatch 1x2', 'Imported Workout', 'Warm up with the bar'],
  ['Thursday, 12 Dec 2024 at 18:04\nSquat 1x5', 'Thursday', null],
  ['Push (chest focus)\nBench 1x5', 'Push (chest focus)', null],
])('the workout “%s” is called “%s”, and keeps as a note “%s”', async (text, title, note) => {
  const { data } = await call<Workout>('POST', '/imports/workouts', { text });
  // Title and note are compared as a pair, so that words can't slip from one to the other
  // unnoticed. A note that is missing from the answer counts the same as null.
  expect([data.workoutTitle, data.workoutDescription ?? null]).toEqual([title, note]);
});

// The text of the plan is English on purpose. The language is sent along with the request, and
// that, not the wording of the plan, has to decide on the default title.
test('a workout without a title is called so in the language of the app', async () => {
  // The code names a language and a region, while the expected title is plain Spanish.
  const { data } = await call<Workout>('POST', '/imports/workouts', { text: 'Squat 1x5', language: 'es-MX' });
  expect(data.workoutTitle).toBe('Entrenamiento importado');
});

// A week is laid out from Monday, so a text with a Tuesday in its heading has its exercises behind
// an empty first day. The route for single workouts has to return the day with the exercises.
test('a workout that is written for a Tuesday isn’t the Monday’s rest', async () => {
  // The number of the date stands right before the exercise and must not be read as an amount
  // either.
  const { data } = await call<Workout>('POST', '/imports/workouts', { text: 'Tues 12 March\nSquat 1x5' });
  // One entry is expected. Taking the first day by position would give an empty list here.
  expect(data.workoutData).toMatchObject([{ exerciseCode: 'BARBELL.SQUAT' }]);
});

// A line for a whole week gives new percentages for the main sets, and the lighter set at 50
// percent behind them isn't meant by it. It covers two days, the second of which takes its sets
// from the first by the word `same`.
test('weeks that tell shares change the main lift and leave what comes behind it', () => {
  // The last line gives three shares and `3s` for the repetitions. The chins have no percentage at
  // all, so they are a further thing that the line must not touch.
  const { programWeeks } = readPlan(
    'Day 1 Press - 65% x5, 75% x5, 85% x5\nthen 1x10 press @ 50%, chins 1x8\nDay 2 Squat - same\nthen 1x10 squat @ 50%\n\nweek 2 = 70/80/90 for 3s',
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  );
  // Reads the first measurement of each set, which for these sets is the weight in percent. Sets
  // without measurements vanish through the `?? []`, and a missing exercise gives undefined.
  const tellWeights = (entry?: ImportedEntry) =>
    entry?.exerciseData
      ?.flatMap(({ setMeasurements }) => setMeasurements?.[0]?.measurementValue ?? [])
      .join(' ');
  // Builds one list per week with one string per training day, from the first exercise of the day.
  // Rest days disappear because tellWeights gives undefined for them and flatMap drops the empty
  // list.
  const weights = programWeeks.map(({ workoutProgramDays }) =>
    workoutProgramDays?.flatMap(({ workoutData }) => tellWeights(workoutData?.[0]) ?? []),
  );
  // The set at 50 percent belongs to the same exercise as the three before it, so each day has
  // four values. In week 2 the first three turn from 65, 75 and 85 into 70, 80 and 90, and the
  // fourth stays. Both days look alike, as the squat follows the press.
  expect(weights).toEqual([
    ['65% 75% 85% 50%', '65% 75% 85% 50%'],
    ['70% 80% 90% 50%', '70% 80% 90% 50%'],
  ]);
});

// Five short plans on one theme: an instruction that names a day or an exercise has to change that
// one and nothing beside it. Each part therefore prints the neighbour along with the target.
test('what grows, is swapped or rests otherwise on one day leaves the others as they are', () => {
  // Inside this test the name hides the file reader of the same name, so files can't be loaded
  // here. It returns the weeks alone.
  const read = (text: string) =>
    readPlan(text, { ...USUAL_READING, weightUnit: 'KG' }, createNameCheck([...getCatalogue().values()]))
      .programWeeks;
  // Gives the bare values of the first set in the order in which they are stored, without codes.
  // For squats that is repetitions and then rest, so `[5, 120]` means 5 repetitions and 120
  // seconds.
  const valuesOf = (entry?: ImportedEntry) =>
    entry?.exerciseData?.[0]?.setMeasurements?.map(({ measurementValue }) => measurementValue);
  // The instruction stands in the line of the Tuesday run and has to stay with that run, although
  // Thursday's is measured in minutes as well.
  const runs = read('For 3 weeks\n\nTue - 30 min easy, add 5 min every week\nThu - 20 min recovery');
  // Flattened per week to Tuesday and Thursday. 30 min are 1800 s, and 5 min more each week add
  // 300, giving 2100 and 2400. The recovery run stays at 1200. Rest days give nothing, so two
  // numbers remain.
  expect(
    runs.map(({ workoutProgramDays }) =>
      workoutProgramDays?.flatMap(({ workoutData }) => workoutData?.flatMap(valuesOf) ?? []),
    ),
  ).toEqual([
    [1800, 1200],
    [2100, 1200],
    [2400, 1200],
  ]);
  // In Spanish, with two changes for the last week on different days: a longer run on Sunday, and
  // one interval fewer on Tuesday.
  const track = read(
    "2 semanas\n\nMartes: 10' suaves + 3x400 m + 5' suaves\nDomingo: 10 km, última semana 12 km\nLa última semana quita una serie el martes.",
  );
  // Counts sets instead of reading them. Tuesday has one for the easy start, three intervals and
  // one for the easy end, 1 + 3 + 1 = 5, and in week 2 one fewer, 4. Sunday keeps its single set,
  // although its distance changes. Days without an exercise are dropped.
  expect(
    track.map(({ workoutProgramDays }) =>
      workoutProgramDays?.flatMap(({ workoutData }) => workoutData?.[0]?.exerciseData?.length ?? []),
    ),
  ).toEqual([
    [5, 1],
    [4, 1],
  ]);
  // One description serves both days, so the change for Thursday has to be made on a copy of its
  // own. If the days shared their exercises, Monday would change with it.
  const [swapped] = read(
    'Mon Push, Thu Push\n\nPush: Bench 4x6, Dips 3x8\n\nOn Thursday swap dips for push-ups.',
  );
  // Index 1 is the second exercise, behind the bench press. Monday keeps the dips and Thursday has
  // the push-ups, in the spelling of the sentence that swaps them.
  expect(
    swapped?.workoutProgramDays?.flatMap(({ workoutData }) => workoutData?.[1]?.exerciseName ?? []),
  ).toEqual(['Dips', 'push-ups']);
  // A general rest and an exception for one exercise in the same line, with the exception in the
  // plural while the exercise is written in the singular.
  const [rested] = read('Squat 1x5\nPlank 1x30s\n\nRest 90 s on everything, 45 s on planks.');
  // The pairs hold repetitions or seconds first and the rest second, so the plank is 30 s long and
  // followed by 45 s of rest.
  expect(rested?.workoutProgramDays?.[0]?.workoutData?.map(valuesOf)).toEqual([
    [5, 90],
    [30, 45],
  ]);
  // The letters name places in the plan. `B` stands for a pair, so its rest is due after the
  // second half of the pair.
  const [lettered] = read(
    'A. Squat 1x5\nB1. Dips 1x8\nB2. Curls 1x8\nC. Plank 1x30s\n\nRest 2 min after A, 90 sec after B and C.',
  );
  // B1 has its repetitions and no rest, because the lifter goes straight on to B2. The 90 seconds
  // follow B2, and C gets the same from the same sentence.
  expect(lettered?.workoutProgramDays?.[0]?.workoutData?.map(valuesOf)).toEqual([
    [5, 120],
    [8],
    [8, 90],
    [30, 90],
  ]);
});

// Looks at the last week, where remains of an earlier one would show: words such as `heavy` from
// week 1, or a test that spreads to exercises that weren't named.
test('a week forgets how the last one was done, and tests only what it names', () => {
  // Prints name, first value of the first set and note of each exercise on the first day of the
  // last week. `open` stands for a set without a value. The note is preceded by a space even if it
  // is empty, which is why expectations without a note end in a space.
  const tell = (text: string) =>
    readPlan(text, { ...USUAL_READING, weightUnit: 'KG' }, createNameCheck([...getCatalogue().values()]))
      .programWeeks.at(-1)
      ?.workoutProgramDays?.[0]?.workoutData?.map(
        ({ exerciseName, exerciseData, exerciseNotes }) =>
          `${exerciseName} ${exerciseData?.[0]?.setMeasurements?.[0]?.measurementValue ?? 'open'} ${exerciseNotes ?? ''}`,
      );
  // The two schemes belong to one week each, so week 2 has 5x4 and the first value is 4. The rows
  // aren't mentioned and keep their 10.
  expect(tell('Bench (wk1/wk2): 5x5, 5x4\nRows 3x10')).toEqual(['Bench 4 ', 'Rows 10 ']);
  // Both the numbers and the word are exchanged: `light` takes the place of `heavy` and isn't
  // added to it. The line names no exercise, so it holds for the squat and the row alike.
  expect(tell('Squat, row\n\nWeek 1: 3x3 heavy\nWeek 2: 2x8 light')).toEqual([
    'Squat 8 light',
    'row 8 light',
  ]);
  // The push-ups lose their number and get the instruction as a note. The squats must keep their
  // 12, although the sentence speaks of the whole last week.
  expect(
    tell('Push ups 3x8\nSquats 3x12\n\n4 weeks, Monday/Friday. Last week test your max push ups.'),
  ).toEqual(['Push ups open test your max', 'Squats 12 ']);
  // `Siempre` makes the plank an exception to the weekly scheme: the squat takes the 5 of week 2,
  // and the plank stays at 40 seconds.
  expect(
    tell('Día 1: sentadilla, plancha\n\nSemana 1: 4x8\nSemana 2: 5x5\n\nPlancha siempre 3x40s.'),
  ).toEqual(['Barbell Squat 5 ', 'Plank 40 ']);
});

// The weekday behind the name decides where the day stands in the week and has no business in its
// title.
test('a day keeps its name where its weekday stands behind it', () => {
  // Number, name and weekday in one heading. Number and weekday both serve to place the day, so
  // just the name in the middle is left for the title.
  const { programWeeks } = readPlan(
    'Day 1 - Push (Mon)\nBench press 4x8\n\nDay 2 - Pull (Tue)\nBarbell row 4x8',
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  );
  // The first two days are Monday and Tuesday. The rest of the week is cut off, since it carries
  // no days of the plan.
  expect(programWeeks[0]?.workoutProgramDays?.map(({ workoutTitle }) => workoutTitle).slice(0, 2)).toEqual([
    'Push',
    'Pull',
  ]);
});

// Both tables have columns for weeks 1 and 2. Read one after the other they could be taken for
// four weeks of one day, while two weeks with two days are meant.
test('two tables with the same weeks are two days of each', () => {
  // Builds a table with one exercise and the same two weekly columns, so that the two differ in
  // nothing but the name.
  const table = (name: string) => `Exercise | Week 1 | Week 2\n${name} | 3x5 | 3x3`;
  const { programWeeks } = readPlan(
    `Push\n${table('Bench press')}\n\nPull\n${table('Barbell row')}`,
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  );
  // A row of seven titles per week makes the placing visible: without weekdays in the text, the
  // two days are put on the first and the fourth, with rest between and behind them. Two strings
  // mean two weeks.
  expect(
    programWeeks?.map((week) => week.workoutProgramDays?.map(({ workoutTitle }) => workoutTitle).join(' ')),
  ).toEqual(['Push Rest Rest Pull Rest Rest Rest', 'Push Rest Rest Pull Rest Rest Rest']);
});

// States how often the days of a plan come back within its first week. The second column names the
// first exercise of each training day, so `We alternate A and B, 3 days a week` gives A, B, A. A
// plan for each day has its name seven times, built with Array.from. Frequencies may stand in a
// heading, a sentence in passing, a table or a list of weekdays. Where a text describes several
// weeks, just the first one counts here: with odd weeks for squats, both days are squats.
test.each([
  ['Upper/lower, 4 days a week\nUpper\nBench 1x5\nLower\nSquat 1x5', 'Bench, Squat, Bench, Squat'],
  ['Full body, 3x per week for 4 weeks\nSquat 1x5', 'Squat, Squat, Squat'],
  [
    'You can do it with me. We alternate A and B, 3 days a week\n\nA\nSquat 1x5\n\nB\nDips 1x8',
    'Squat, Dips, Squat',
  ],
  [
    'Since you asked, just do this 3x a week and keep it simple. Alternate A and B\n\nA\nSquat 1x5\n\nB\nDips 1x8',
    'Squat, Dips, Squat',
  ],
  [
    '1. Heel slides - 10 reps.\n2. Clamshells - 3 sets of 12, once a day.\n3. Leg raise - 3 sets of 10, once a day.',
    Array.from({ length: 7 }, () => 'Heel slides').join(', '),
  ],
  ['Novice plan - 8 weeks - Mon/Wed/Fri\nSquat 1x5', 'Squat, Squat, Squat'],
  [
    'Odd days: squats 1x20\nEven days: push-ups 1x10',
    'squats, push-ups, squats, push-ups, squats, push-ups, squats',
  ],
  [
    'Plan: every Monday and Friday do 2 rounds of 10 squats and 5 burpees. Wednesday deadlift 1x5.',
    'squats, deadlift, squats',
  ],
  ['Push\nBench 1x8\nPull\nRow 1x8\nDo each day twice a week.', 'Bench, Row, Bench, Row'],
  ['Week | Squat | Bench\n1 | 1x8 | 1x8\n2 | 1x6 | 1x6\n\nBench Monday, squat Thursday.', 'Bench, Squat'],
  ['Weeks 1 & 2\nSquat 1x8\nWeeks 3 & 4\nSquat 1x5\n\nMon, Wed, Fri.', 'Squat, Squat, Squat'],
  [
    'Rowing machine plan\nWeek 1: 3x10 min\nWeek 2: 30 min\nTwo times per week.',
    'rowing machine, rowing machine',
  ],
  [
    'Weekly schedule\n- Monday: Day 1\n- Friday: Day 2\n\nDay 1 - Squat & push\nDips 1x8\n\nDay 2: hinge\nCurls 1x8\n\nWeeks 1-2: Follow the plan as written.',
    'Dips, Curls',
  ],
  [
    'Be strong. Do workout A on Mondays and Thursdays, and workout B on Fridays.\nWORKOUT A\nDips 1x8\nWORKOUT B\nCurls 1x8',
    'Dips, Dips, Curls',
  ],
  [
    "Here's a balanced plan for running a faster 5K:\n\n| Day | Session |\n|---|---|\n| Monday | Rest |\n| Tuesday | 6 x 400m, 90 sec rest |\n| Wednesday | Strength A |\n| Saturday | Strength B |\n\n**Strength A:** squats 3x8, rows 3x10\n**Strength B:** dips 3x6, curls 3x8",
    'run, squats, dips',
  ],
  ['Mon: Upper A\nBench 1x5\nWed: Lower A\nSquat 1x5\nFri: Upper A', 'Bench, Squat, Bench'],
  ['Day | Workout\nMonday | 5 km easy run\nTuesday | Squat 1x8, Dips 1x8', 'run, Squat'],
  ['Chest Monday: bench 1x5, flyes 1x15\nLegs Thursday: squat 1x5, leg curl 1x15', 'bench, squat'],
  ['Plan. Train Tue/Thu.\nWeeks 1-2\nSquat 1x8\nWeeks 3-4\nSquat 1x5', 'Squat, Squat'],
  ['Squat every Monday and Thursday.\nWeek 1: 5x5\nWeek 2: 5x4', 'Squat, Squat'],
  ['Day 1\tDay 2\nWeek 1\tSquat 1x5\tBench 1x5\nWeek 2\tSquat 1x4\tBench 1x4', 'Squat, Bench'],
  [
    'Do this every day for 2 weeks:\nHeel slides 1x10',
    Array.from({ length: 7 }, () => 'Heel slides').join(', '),
  ],
  ['Run (Mon)\n30 min easy\nGym (Tue)\nSquat 1x5', 'run, Squat'],
  ['Squat 1x5, dips 1x8\nDo this twice a week, Mon and Thu.', 'Squat, Squat'],
  ['Squat 1x5\n4 weeks, Mon Wed Fri', 'Squat, Squat, Squat'],
  ['You train Monday and Friday, always the same:\n\nSquat 1x5', 'Squat, Squat'],
  [
    'Hola Ana, el plan para 4 semanas. Entrenas lunes, miércoles y viernes, siempre lo mismo:\n\nPlancha 1x30 s',
    'Plank, Plank, Plank',
  ],
  [
    'Torso (lun y jue)\nRemo 1x8\nPierna (mar y vie)\nGemelos 1x8',
    'Dumbbell Row, Standing Calf Raise, Dumbbell Row, Standing Calf Raise',
  ],
  [
    'Week | Easy run | Speed | Long run\n1 | 5 km | 6x200 m | 8 km\n2 | 5 km | 8x200 m | 9 km',
    'run, run, run',
  ],
  ['Plan for 2 weeks. Mon and Thu.\nOdd weeks: squat 1x5\nEven weeks: bench 1x5', 'squat, squat'],
  ['Week 1: run 5 km x 3 days\nWeek 2: run 6 km, 3 days a week', 'run, run, run'],
  ['Train 2 days a week: Mon, Tue\n\nMon\nSquat 1x5\nTue\nBench 1x5', 'Squat, Bench'],
  ['Plan: 3 days a week (Mon/Wed/Fri), 4 weeks\nRest: 60 s\n\nSquat 1x5', 'Squat, Squat, Squat'],
  [
    'Mon: squat 1x5\nThu: run 5 km\nAntes de cada entreno, 5 min de bici.',
    'Stationary Bike, Stationary Bike',
  ],
  ['Push - bench 1x8, dips 1x8\nLegs - squat 1x5, leg curl 1x8', 'bench, squat'],
  ['Week 1: 2 runs, each 5 km\nWeek 2: 2 runs: 6 km, 7 km', 'runs, runs'],
  ['Your first 5K, 2 weeks, Mon / Sat\nWeek 1: 20 min run\nWeek 2: Mon 20 min run, Sat 5K!', 'run, run'],
  [
    'Week 1: run 15 min Tue and Thu, 5k on Sunday!\nWeek 2: run 20 min Tue and Thu, 6k on Sunday',
    'run, run, run',
  ],
  [
    'Lunes y jueves: rutina A. Martes: rutina B.\nRUTINA A\nRemo 1x8\nRUTINA B\nGemelos 1x8\nSemana 1 tal cual. Semana 2: una serie más.',
    'Dumbbell Row, Standing Calf Raise, Dumbbell Row',
  ],
  [
    'Session 1\nLeg press 1x10\nSession 2\nLat pulldown 1x10\n\nWarm-up: 5 minutes bike\nRest 75 seconds between sets',
    'bike, bike',
  ],
  ['A\nDips 1x8\nB\nCurls 1x8\n\nM/T/Th/F. add 2.5kg each time', 'Dips, Curls, Dips, Curls'],
  ['Mon heavy / Thu light\n\nSquat 1x5\nBench 1x5', 'Squat, Squat'],
  ['Squat 1x5\nDips 1x5\nRows 1x5\n\nSquat Monday, dips and rows Thursday.', 'Squat, Dips'],
  [
    'Torso (lunes y jueves): press banca 1x5, remo 1x8\nPierna (martes): sentadilla, gemelos',
    'Barbell Bench Press, Barbell Squat, Barbell Bench Press',
  ],
  ['Haz esto un día sí y otro no:\n\nFlexiones 1x8', 'Push-Up, Push-Up, Push-Up, Push-Up'],
  ['Run on Tuesday and Sunday.\n\nWeek 1 - 1 min run, 2 min walk x 8', 'run, run'],
  [
    'Week 1 and 3: A B A\nWeek 2 and 4: B A B\n\nA: dips 1x8, curls 1x8\nB: rows 1x8, squats 1x8',
    'dips, rows, dips',
  ],
  ['PPL 4x/wk\n\nPush: bench 1x5\nPull: rows 1x8\n\nFri-Sun off', 'bench, rows, bench, rows'],
  ['Day A: dips 1x8\nDay B: curls 1x8\n\nA/B/A one week, B/A/B the next.', 'dips, curls, dips'],
  ['Dips 1x8\n\nListo en media hora 😅 Yo lo hago lunes y jueves', 'Dips, Dips'],
  ['PUSH\nDips 1x8\n\nPULL\nCurls 1x8\n\nrun it twice a week', 'Dips, Curls, Dips, Curls'],
  ['Mon: dips 1x8\nWed: same\nSat: same', 'dips, dips, dips'],
  ['Dips 1x8\n\nOnce a day, 4 days a week.', 'Dips, Dips, Dips, Dips'],
  [
    'Chest\nBench 1x5 80 kg\n\nLegs\nSquat 1x5 90 kg\n\nMon Thu, bench and squat +2.5 every 2 wks',
    'Bench, Squat',
  ],
  ['Week 1\nSquat: 1x5\nBench: 1x5\nWeek 2\nSquat: 1x3\nBench: 1x3\n\nMon squat, Wed bench', 'Squat, Bench'],
  [
    'Dips 2x8\nCurls 2x8\n\nDo it on Monday and Friday. Tuesday and Thursday: walk 40 min.',
    'Dips, walk, walk, Dips',
  ],
  [
    'Workout A\nDips 1x8\n\nWorkout B\nCurls 1x8\n\nMon A, Wed B, Fri A, and the week after start with B.',
    'Dips, Curls, Dips',
  ],
  ['Dips 1x8\n\nTwice a week, on Tuesday and once on Friday or Saturday.', 'Dips, Dips'],
  [
    'A\nDips 1x8\nB\nCurls 1x8\n\nRepetir los dos días dos veces por semana (L-M y J-V).',
    'Dips, Curls, Dips, Curls',
  ],
])('“%s” is done as often as it says', (text, expected) => {
  // The whole text goes in at once, because the remark on how often may stand before, between or
  // after the exercises.
  const { programWeeks } = readPlan(
    text,
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  );
  const days = programWeeks[0]?.workoutProgramDays ?? [];
  // Rest days have no first exercise and drop out, so this list tells number and order of the
  // training days but not their weekdays. Those are covered by the test with three days.
  const names = days.flatMap(({ workoutData }) => workoutData?.[0]?.exerciseName ?? []);
  // One string is easier to compare by eye than a list. `Monday, Friday` written after `dips,
  // curls` alone must not add a day, so the count is as telling as the names.
  expect(names.join(', ')).toBe(expected);
});

// The text of week 2 names no exercise that could be read. The exercises are then those of week 1,
// as the table on weeks shows for the same text, and the remark must not get lost.
test('what a later week says of a day stands on that day', () => {
  const { programWeeks } = readPlan(
    'Week 1\nSession 1: dips 1x9\nWeek 2\nSession 1: see the board',
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  );
  // One description per week, taken from the first day, where session 1 stands.
  const said = programWeeks.map(({ workoutProgramDays }) => workoutProgramDays?.[0]?.workoutDescription);
  // Null in week 1 is as important as the words in week 2: a remark on a later week must not
  // appear earlier. toEqual tells null from undefined, so the field has to be there and empty.
  expect(said).toEqual([null, 'see the board']);
});

// Advice without a number or a date can't be turned into sets. It has to reach the lifter in the
// description of the program, where it holds for all weeks.
test('advice that no set can hold stays beside the plan', () => {
  // The opening line mixes things that are understood, such as the four weeks, with a remark on
  // the maximum. The last lines give conditions that no calendar can settle.
  const { programDescription } = readPlan(
    'Squat cycle, 4 weeks, based on your 150 from the comp\n\nSquat 3x5 70%\nDips 3x10\n\nOtherwise, if you get all the reps, add the smallest plates next time.\nStop when your form goes, even if there are sets left.',
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  );
  // Part of the text is enough here, so the wording around it may change without breaking the
  // test.
  expect(programDescription).toContain('based on your 150');
  // The advice stands behind the exercises, so this shows that text from the end of the plan is
  // kept as well as text from its head.
  expect(programDescription).toContain('add the smallest plates');
});

// Vague instructions on progress stay in words, and the question is where: with the exercise if
// they name one, otherwise with the days.
test('what nobody could follow stands where it is needed', () => {
  // Three kinds of vagueness in a row: a condition for one exercise, a condition for a week, and
  // an amount that isn't stated. The first names the hip thrust and isn't compared below, as the
  // two others are those that concern both days.
  const { programWeeks } = readPlan(
    'Mon\nHip thrust 3x10 70 kg\nWed\nDips 3x10\n\nWhen the hip thrust feels easy go up.\nIf a week feels too hard just repeat it.\nAdd a little weight each week.',
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  );
  // Keeps the days with exercises, Monday and Wednesday. Rest days would add further values to the
  // lists compared below.
  const days = (programWeeks[0]?.workoutProgramDays ?? []).filter(({ workoutData }) => workoutData?.length);
  // The leading comma skips week 1, because the advice begins to count after the first week.
  const [, second] = readPlan(
    'Squats 2x5\nDips 2x8\n\nDaily for 2 weeks. After the first week, if it is comfortable, go to 3 sets on the squats.',
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  ).programWeeks;
  // The advice speaks of the squats, so the note has to stand there and not with the dips. The
  // pattern looks for a single word of the sentence, which leaves its exact wording open, and a
  // missing note counts as an empty one.
  expect(
    second?.workoutProgramDays?.[0]?.workoutData?.map(({ exerciseNotes }) =>
      /comfortable/.test(exerciseNotes ?? ''),
    ),
  ).toEqual([true, false]);
  // Both sentences name no day, so both training days have to carry them. Checking a list per
  // sentence shows which day lacks it. A day without a description gives undefined and fails as
  // well.
  for (const said of ['just repeat it', 'a little weight'])
    expect(days.map(({ workoutDescription }) => workoutDescription?.includes(said))).toEqual([true, true]);
});

// Sentences about a weekday belong on that day, sentences without one on all training days, and
// friendly words nowhere.
test('what changes nothing in the sets stands on the days that it is about, and small talk doesn’t', () => {
  // Two blocks of two weeks, so a sentence can be bound to a day, to a block or to the plan as a
  // whole. The one about the band stands within the second block and names Friday. The last line
  // packs three sentences together that have to go different ways.
  const { programWeeks } = readPlan(
    'Weeks 1-2\nMon\nDead hang 3x20s\nFri\nDead hang 3x30s\n\nWeeks 3-4\nMon\nRows 3x8\nFri\nRows 3x10\nThen try one without the band every Friday\n\nStop if your elbow gets sore. If you are tired on Monday leave out a set. Any questions just shout',
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  );
  // Splits the description of each training day into lines, sorts them and joins them by a space,
  // so the order in which the notes were added doesn't matter. toSorted leaves the original list
  // alone. A training day without a description gives an empty string, while days without
  // exercises drop out.
  const notes = programWeeks.map(({ workoutProgramDays }) =>
    (workoutProgramDays ?? []).flatMap(({ workoutDescription, workoutData }) =>
      workoutData?.length ? (workoutDescription?.split('\n').toSorted().join(' ') ?? '') : [],
    ),
  );
  // Written once, as both are expected on several days. Their order in the strings below follows
  // the sorting: `If` comes before `Stop`.
  const [tired, sore] = ['If you are tired on Monday leave out a set.', 'Stop if your elbow gets sore.'];
  // Sorted behind the sentence about the elbow, since `Then` follows `Stop`. It is expected on a
  // single day, the Friday of the second block.
  const band = 'Then try one without the band every Friday';
  // Compares week 1 with week 4, one from each block. Monday has the advice on tiredness and the
  // one on the elbow in both. Friday has the elbow alone in week 1, and the band beside it in week
  // 4. The offer to answer questions appears nowhere, which the exact comparison makes sure of.
  expect([notes[0], notes[3]]).toEqual([
    [`${tired} ${sore}`, sore],
    [`${tired} ${sore}`, `${sore} ${band}`],
  ]);
});
