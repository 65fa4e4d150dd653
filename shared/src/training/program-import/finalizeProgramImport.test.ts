import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import type { CanonicalProgram, ImportedEntry } from './CanonicalProgram.ts';
import {
  buildExerciseMatchGroups,
  type ExerciseMatchChoice,
  getAllExerciseMatchItems,
  removeExerciseMatchItem,
} from './exerciseMatches.ts';
import { finalizeProgramImport, type ImportServer } from './finalizeProgramImport.ts';
import { toSingleWorkout } from './toSingleWorkout.ts';
import { toStoredProgram } from './toStoredProgram.ts';
import { chooseForAll, toMatchRows, withEarlierChoices } from './matchRows.ts';

/**
 * The name is the code in lower case, so a test can tell the chosen exercise from the name in the
 * source.
 */
const choice = (exerciseCode: string, exerciseMeasurements = ['WEIGHT', 'REPS']): ExerciseMatchChoice => ({
  exerciseCode,
  exerciseName: exerciseCode.toLowerCase(),
  exerciseThumbnailUrl: null,
  publishStatusCode: null,
  creatorProfileId: null,
  exerciseMeasurements,
});

/**
 * A row has one set with a DURATION of 30. The exercises chosen below mostly lack that
 * measurement, so the target has to be fitted to them.
 */
const row = (
  exerciseName: string,
  exerciseOrder: number,
  more: Partial<ImportedEntry> = {},
): ImportedEntry => ({
  exerciseName,
  exerciseOrder,
  exerciseData: [{ setNumber: 1, setMeasurements: [{ measurementCode: 'DURATION', measurementValue: 30 }] }],
  ...more,
});

/**
 * The title is a space on purpose: it counts as no title, and the fallback names can be tested.
 */
const programOf = (...workoutData: ImportedEntry[]): CanonicalProgram => ({
  programTitle: ' ',
  programDescription: null,
  programSlug: null,
  author: null,
  className: null,
  totalWeeks: 1,
  totalDays: 1,
  programWeeks: [{ weekNumber: 1, workoutProgramDays: [{ dayNumber: 1, workoutTitle: 'A', workoutData }] }],
});

/**
 * What a test passes in `more` replaces the defaults, which let everything succeed.
 */
const server = (more: Partial<ImportServer> = {}): ImportServer => ({
  hasExercise: async () => true,
  madeLists: new Map(),
  onListMade: () => undefined,
  createList: async () => 'list',
  addToList: async () => undefined,
  ...more,
});

/** Matches each name to a code. */
function match(program: CanonicalProgram, codes: Record<string, ExerciseMatchChoice>) {
  // The groups are built twice, once to go through the items and once to start from. That works
  // because ids depend only on the program, so both have the same.
  return getAllExerciseMatchItems(buildExerciseMatchGroups(program)).reduce(
    (groups, { id, sourceExerciseName }) => {
      // Looked up by the exact spelling of the source. A name that isn't listed gets no choice of
      // its own here, and stays open unless a choice for the same name reaches it.
      const found = codes[sourceExerciseName];
      return found ? chooseForAll(groups, [id], found) : groups;
    },
    buildExerciseMatchGroups(program),
  );
}

/**
 * Builds new groups on each call. Two calls share only what the test passes in, such as
 * `madeLists`.
 */
async function finalize(
  program: CanonicalProgram,
  codes: Record<string, ExerciseMatchChoice>,
  more?: Partial<ImportServer>,
) {
  const groups = match(program, codes);
  const result = await finalizeProgramImport({ program, groups, content: null }, server(more));
  return result.ok ? result.program : inEnglish(result.message);
}

// The cases follow the order of the checks: open names, duplicates, and then what the server says.
// Each one passes the checks before its own.
test.each<
  [name: string, codes: Record<string, ExerciseMatchChoice>, more: Partial<ImportServer>, message: string]
>([
  [
    'a name without an exercise',
    { Hold: choice('PLANK') },
    {},
    'Resolve all exercise matches before continuing.',
  ],
  [
    'one exercise twice in a day',
    { Hold: choice('PLANK'), Carry: choice('plank') },
    {},
    'Duplicate exercise code PLANK detected. Choose a different match before continuing.',
  ],
  [
    'an exercise that is gone',
    { Hold: choice('PLANK'), Carry: choice('CARRY') },
    { hasExercise: async (code) => code !== 'CARRY' },
    '"Carry" maps to CARRY, but that exercise was not found. Pick another exercise before continuing.',
  ],
  [
    'a lost connection',
    { Hold: choice('PLANK'), Carry: choice('CARRY') },
    { hasExercise: () => Promise.reject(new Error('offline')) },
    'The exercises could not be checked. Your choices are kept, so try again.',
  ],
])('%s stands in the way', async (_name, codes, more, message) => {
  // The same two rows serve all cases, so a case with just one code leaves "Carry" open.
  expect(await finalize(programOf(row('Hold', 1), row('Carry', 2)), codes, more)).toBe(message);
});

// The target of 30 was planned as DURATION, which the exercise doesn't have. It has to turn up
// under HOLD_DURATION and not get lost.
test('a row gets the columns of its exercise, and keeps its target', async () => {
  const program = await finalize(programOf(row('Hold', 1)), { Hold: choice('PLANK', ['HOLD_DURATION']) });
  expect(program).toMatchObject({
    programTitle: 'Imported Program',
    programWeeks: [
      {
        workoutProgramDays: [
          {
            workoutData: [
              {
                exerciseCode: 'PLANK',
                measurementTemplate: [{ measurementCode: 'HOLD_DURATION' }],
                exerciseData: [
                  { setMeasurements: [{ measurementCode: 'HOLD_DURATION', measurementValue: 30 }] },
                ],
              },
            ],
          },
        ],
      },
    ],
  });
});

// Both names are of no use here: the program's title is blank, and "Day 1" only numbers the day.
test('a single workout without a name isn’t called a program, or "Day 1"', async () => {
  const program = programOf(row('Hold', 1));
  const [day] = program.programWeeks[0]?.workoutProgramDays ?? [];
  // Changes the day inside `program`, as `day` is the same object.
  Object.assign(day ?? {}, { dayNumber: 1, workoutTitle: 'Day 1' });
  const groups = match(program, { Hold: choice('PLANK') });
  // With `isWorkout` the blank title stays empty instead of becoming "Imported Program", which
  // would otherwise end up as the workout's name.
  const finalized = await finalizeProgramImport(
    { program, groups, content: null, isWorkout: true },
    server(),
  );
  const { workoutTitle } = toSingleWorkout(finalized.ok ? finalized.program : program, {
    workoutId: 'w1',
    now: '',
    t: inEnglish,
  });
  expect(workoutTitle).toBe('Imported Workout');
});

test('a choice becomes a list, and a second attempt goes on with the one of the first', async () => {
  // Without codes, so the options have to be matched by name like any row.
  const choiceOptions = ['Press', 'Dip', 'Fly'].map((name) => ({ name, code: null }));
  const program = programOf(row('Any press', 1, { choiceOptions }));
  const codes = { Press: choice('PRESS'), Dip: choice('DIP'), Fly: choice('FLY') };
  const calls: string[] = [];
  // Lives outside both attempts. It is how the second one knows of the list that the first one
  // made.
  const madeLists = new Map<string, string>();
  const lists: Partial<ImportServer> = {
    madeLists,
    onListMade: (key, listId) => madeLists.set(key, listId),
    createList: async ({ listName }) => {
      calls.push(`create ${listName}`);
      return 'list-1';
    },
    addToList: async (listId, code) => {
      calls.push(`${listId} ${code}`);
      // The first attempt makes four calls: the list, Press, Dip and Fly. So Fly fails there, and
      // goes through in the second attempt, where it is the seventh call.
      if (code === 'FLY' && calls.length === 4) throw new Error('offline');
    },
  };
  // Gives the message itself if the import was stopped, so that a failing test shows it.
  const entryOf = (result: CanonicalProgram | string) =>
    typeof result === 'string' ? result : result.programWeeks[0]?.workoutProgramDays?.[0]?.workoutData?.[0];
  // A list that couldn't be filled doesn't stop the import. The row has no list id then, but still
  // carries its three options.
  expect(entryOf(await finalize(program, codes, lists))).toMatchObject({
    workoutDataType: 'ExerciseList',
    additionalData: { exerciseListId: null, exerciseListOptions: [{}, {}, {}] },
  });
  expect(entryOf(await finalize(program, codes, lists))).toMatchObject({
    additionalData: { exerciseListId: 'list-1' },
  });
  // "create" occurs once, so the second attempt made no second list. It does add all three
  // exercises again, including the two that had already gone through.
  expect(calls).toEqual([
    'create Any press',
    'list-1 PRESS',
    'list-1 DIP',
    'list-1 FLY',
    'list-1 PRESS',
    'list-1 DIP',
    'list-1 FLY',
  ]);
});

// The row itself isn't removed here, just its one option. The choice has to go along with it.
test('a choice goes when nothing is left to choose from', async () => {
  const program = programOf(
    row('Any press', 1, { choiceOptions: [{ name: 'Press', code: null }] }),
    row('Row', 2),
  );
  // "Press" gets no exercise, which would stop the import if the option weren't removed
  // afterwards.
  const groups = match(program, { Row: choice('ROW') });
  const option = groups[0]?.choiceOptionMatches[0]?.id ?? '';
  const result = await finalizeProgramImport(
    { program, groups: removeExerciseMatchItem(groups, option), content: null },
    server(),
  );
  // An import that was stopped gives no day, and the expectation below then fails.
  const [day] = (result.ok && result.program.programWeeks[0]?.workoutProgramDays) || [];
  expect(day?.workoutData?.map(({ exerciseCode }) => exerciseCode)).toEqual(['ROW']);
});

test('a name is shown once, rows in each other’s way alone, and an earlier choice counts again', () => {
  // "Press" and "press" differ only in case, so they count as one name.
  const program = programOf(row('Press', 1), row('Row', 2), row('press', 3));
  const groups = match(program, { Press: choice('PRESS') });
  // Reduces the rows to name, number of items and whether they are settled. `conflicts` holds the
  // ids that are in each other's way.
  const shown = (conflicts: string[] = []) =>
    toMatchRows(groups, conflicts).map(({ sourceName, itemIds, isSettled }) => [
      sourceName,
      itemIds.length,
      isSettled,
    ]);
  // Both spellings share one line under the first one. It is settled although only "Press" was
  // given a code.
  expect(shown()).toEqual([
    ['Press', 2, true],
    ['Row', 1, false],
  ]);
  // The ids of both presses, now passed as conflicting. They have to appear apart, each with its
  // own spelling, since only a separate choice can resolve the conflict.
  const twins = toMatchRows(groups, [])[0]?.itemIds ?? [];
  expect(shown(twins)).toEqual([
    ['Press', 1, false],
    ['Row', 1, false],
    ['press', 1, false],
  ]);
  // The new program has the two names in the opposite order. So the earlier choice has to be found
  // by name, as the ids of the rows point to the other exercise now.
  const again = withEarlierChoices(
    buildExerciseMatchGroups(programOf(row('Row', 1), row('Press', 2))),
    groups,
  );
  expect(again.map(({ primaryMatch }) => primaryMatch.selectedMatch?.exerciseCode)).toEqual([
    undefined,
    'PRESS',
  ]);
});

// The name alone can't tell the two squats apart. If it decided, either both would stay away or
// the removed one would come back.
test('of two rows of one name, only the one that was left out stays away', () => {
  const program = programOf(row('Squat', 1), row('Row', 2), row('Squat', 3));
  const groups = match(program, { Squat: choice('SQUAT') });
  // The third group stands for the second squat. The first one keeps its exercise and must not be
  // affected.
  const earlier = removeExerciseMatchItem(groups, groups[2]?.primaryMatch.id ?? '');
  const again = withEarlierChoices(buildExerciseMatchGroups(program), earlier);
  expect(again.map(({ primaryMatch }) => primaryMatch.deleted)).toEqual([false, false, true]);
});

test('a day of which everything was left out is one of rest', async () => {
  const program = programOf(row('Squat', 1));
  // The second day has a row of its own with the order 1. It differs from the first day's row by
  // the day number in its id.
  program.programWeeks[0]?.workoutProgramDays?.push({
    dayNumber: 2,
    programDayType: 'Workout',
    workoutData: [row('Climbing', 1)],
  });
  const groups = match(program, { Squat: choice('SQUAT') });
  // "Climbing" has no exercise, but once removed it no longer stands in the way. That leaves the
  // second day without rows.
  const left = removeExerciseMatchItem(groups, groups[1]?.primaryMatch.id ?? '');
  const finished = await finalizeProgramImport({ program, groups: left, content: null }, server());
  const stored = finished.ok && toStoredProgram(finished.program);
  // The first day was given no type and is stored as 'Workout'. The second one was 'Workout' and
  // has to become 'Rest'.
  expect(
    stored && stored.programWeeks[0]?.workoutProgramDays?.map(({ programDayType }) => programDayType),
  ).toEqual(['Workout', 'Rest']);
});
