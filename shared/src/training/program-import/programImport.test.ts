/*
 * Follows imported readings through comparison, the person's answers and the merge, and then
 * through matching exercise names to codes. Small builders make programs without week or day
 * numbers, and the tests pass them through a review session before they merge or match. Selections
 * return a new session or new groups, so each result has to be handed on to the next call.
 */
import { expect, test } from 'vitest';
import type {
  CanonicalProgram,
  ChoiceOption,
  ImportedEntry,
  ProgramImportResult,
} from './CanonicalProgram.ts';
import { findMajorityValue, toLooseValue } from './candidateDiff.ts';
import { collectSourceDefinedChoiceLists } from './choiceSlots.ts';
import {
  applyExerciseMatchSelections,
  buildExerciseMatchGroups,
  type ExerciseMatchChoice,
  type ExerciseMatchGroup,
  findPrimaryExerciseCodeCollisions,
  getAllExerciseMatchItems,
  getProgramImportMatchStats,
  removeNonExerciseUnknownRows,
  runProgramExerciseAutoMatching,
  setProgramExerciseMatchSelection,
} from './exerciseMatches.ts';
import { mergeCanonicalProgram } from './mergeCandidates.ts';
import { createProgramImportReviewSession, selectCandidate } from './reviewSession.ts';

/**
 * The order is 0 in every row unless a test overrides it, so rows can't be told apart by it before
 * the session has handled them.
 */
const entry = (
  exerciseName: string,
  reps: number | string = 8,
  more: Partial<ImportedEntry> = {},
): ImportedEntry => ({
  exerciseName,
  exerciseOrder: 0,
  exerciseData: [{ setNumber: 1, setMeasurements: [{ measurementCode: 'REPS', measurementValue: reps }] }],
  ...more,
});

/** Weeks of days of rows, none of which say their number. */
const program = (programTitle: string, weeks: ImportedEntry[][][]): CanonicalProgram => ({
  programTitle,
  programDescription: null,
  programSlug: null,
  author: null,
  className: null,
  totalWeeks: weeks.length,
  totalDays: 0,
  programWeeks: weeks.map((days) => ({ workoutProgramDays: days.map((workoutData) => ({ workoutData })) })),
});

/**
 * Readings are called a, b and c by position, and the tests answer questions with these ids. A
 * fourth one would get an empty id.
 */
const readings = (...programs: CanonicalProgram[]): ProgramImportResult => ({
  candidates: programs.map((canonicalProgram, index) => ({
    candidateId: 'abc'[index] ?? '',
    canonicalProgram,
  })),
});

/**
 * Keeps the nesting of weeks, days and rows, and takes the first measurement of the first set, so
 * a value in the wrong place shows up.
 */
const repsOf = ({ programWeeks }: CanonicalProgram) =>
  programWeeks.map((week) =>
    week.workoutProgramDays?.map((day) =>
      day.workoutData?.map((one) => one.exerciseData?.[0]?.setMeasurements?.[0]?.measurementValue),
    ),
  );

test('what most readings say is settled, and written as the number it is', () => {
  // The titles agree two to one despite their case, and Press has 5, 8, 8. Row has 9, 10, 12, so
  // it alone is left to ask.
  const session = createProgramImportReviewSession(
    readings(
      program('Push Pull', [[[entry('Press', 5), entry('Row', 9)]]]),
      program('push pull', [[[entry('Press', 8), entry('Row', 10)]]]),
      program('Upper Lower', [[[entry('Press', 8), entry('Row', 12)]]]),
    ),
  );
  expect(session.autoResolved.map(({ resolvedValue, agreeing }) => [resolvedValue, agreeing.length])).toEqual(
    [
      ['Push Pull', 2],
      ['8', 2],
    ],
  );
  expect(session.steps.map(({ rawSummary }) => rawSummary)).toEqual(['measurement value differs']);
  // Choosing c makes it the base as well, so its title "Upper Lower" has to give way to the
  // majority's. The 8 is a number here though the resolved value is the text "8", because the
  // merge copies the field from a reading.
  const merged = mergeCanonicalProgram(selectCandidate(session, session.steps[0]?.id ?? '', 'c'));
  expect([merged.programTitle, repsOf(merged)]).toEqual(['Push Pull', [[[8, 12]]]]);
});

test('one answer serves all places, from whichever reading says so there', () => {
  // The two rows hold the same pair of values the other way round, which makes one question with
  // two places.
  const session = createProgramImportReviewSession(
    readings(
      program('A', [[[entry('Press', 10), entry('Row', 12)]]]),
      program('A', [[[entry('Press', 12), entry('Row', 10)]]]),
    ),
  );
  const [step, ...others] = session.steps;
  expect(others).toEqual([]);
  expect(step?.options.map(({ value }) => value)).toEqual(['10', '12']);
  const answer = (candidateId: string) =>
    repsOf(mergeCanonicalProgram(selectCandidate(session, step?.id ?? '', candidateId)));
  // Answering a means the value 10: Press takes it from reading a, Row from reading b. Copying
  // reading a throughout would give 10 and 12.
  expect(answer('a')).toEqual([[[10, 10]]]);
  expect(answer('b')).toEqual([[[12, 12]]]);
});

test('weeks without numbers stay apart, and what hangs on a missing one isn’t asked', () => {
  const week = [[entry('Press', 5)]];
  // Only the second reading has a third week. Its contents have no counterpart to compare, so the
  // week count is the single question.
  const session = createProgramImportReviewSession(
    readings(
      program('A', [week, [[entry('Press', 6)]]]),
      program('A', [week, [[entry('Press', 6)]], [[entry('Rest', 1)]]]),
    ),
  );
  expect(session.steps).toMatchObject([{ type: 'structure', rawSummary: 'week count differs' }]);
  const merged = mergeCanonicalProgram(selectCandidate(session, session.steps[0]?.id ?? '', 'b'));
  // The builder sets the total of days to 0, so the 3 shows that the merge counts them again.
  expect(merged).toMatchObject({ totalWeeks: 3, totalDays: 3 });
  expect(repsOf(merged)).toEqual([[[5]], [[6]], [[1]]]);
});

test('names that look like places do no harm', () => {
  // Contains the separators and words with which places are shown. The answer still has to reach
  // the right row, since places are looked up by number.
  const odd = 'Week 3 -> Day 1 - Set 2';
  const session = createProgramImportReviewSession(
    readings(program('A', [[[entry(odd, 5)]]]), program('A', [[[entry(odd, 6)]]])),
  );
  expect(repsOf(mergeCanonicalProgram(selectCandidate(session, session.steps[0]?.id ?? '', 'b')))).toEqual([
    [[6]],
  ]);
});

test('the fullest choice that most readings share is taken', () => {
  const coded = [
    { name: 'Press', code: 'P' },
    { name: 'Dip', code: 'D' },
  ];
  // The repetitions 1, 2 and 3 leave something to ask. With no questions the merge returns its
  // base early and never settles the choices.
  const slot = (choiceOptions: ChoiceOption[], reps: number) =>
    entry('Any press', reps, { choiceGroupId: 'g', choiceSlotNumber: 1, choiceOptions });
  const session = createProgramImportReviewSession(
    readings(
      program('A', [[[slot([{ name: 'Press', code: null }], 1)]]]),
      program('A', [[[slot(coded, 2)]]]),
      program('A', [[[slot(coded, 3)]]]),
    ),
  );
  const merged = mergeCanonicalProgram(session);
  // The first reading has one option without a code; the other two share both coded options, and
  // theirs win.
  expect(merged.programWeeks[0]?.workoutProgramDays?.[0]?.workoutData?.[0]?.choiceOptions).toEqual(coded);
  const lists = collectSourceDefinedChoiceLists(merged);
  expect([...lists.keys()]).toEqual(['choice:g:slot:1']);
});

// A hyphen counts like a space, and a lone one like nothing. Spaces still separate, so "3x10"
// differs from "3 x 10", and extra words are not ignored.
test.each([
  ['3 x 10', '3-x-10', true],
  ['3x10', '3 x 10', false],
  ['-', '', true],
  ['Use Dumbbells', 'dumbbells', false],
])('"%s" and "%s" say the same: %s', (a, b, isSame) => {
  expect(toLooseValue(a) === toLooseValue(b)).toBe(isSame);
});

test('two readings can’t outvote each other', () => {
  const value = (candidateId: string, text: string) => ({ candidateId, value: text });
  // Even full agreement gives null with two readings; a majority takes at least two of three.
  expect(findMajorityValue([value('a', 'x'), value('b', 'x')])).toBeNull();
  expect(findMajorityValue([value('a', 'x'), value('b', 'y'), value('c', 'z')])).toBeNull();
});

const choice = (exerciseCode: string): ExerciseMatchChoice => ({
  exerciseCode,
  exerciseName: exerciseCode.toLowerCase(),
  exerciseThumbnailUrl: null,
  publishStatusCode: null,
  creatorProfileId: null,
  exerciseMeasurements: null,
});
/**
 * Takes the program as the session holds it, not the raw one, before it goes on to matching. The
 * empty program is the fallback if the session has no reading.
 */
const placed = (days: ImportedEntry[][]) =>
  createProgramImportReviewSession(readings(program('A', [days]))).result.candidates[0]?.canonicalProgram ??
  program('', []);

test('a name is looked up once, and what the person chose meanwhile stays', async () => {
  let groups = buildExerciseMatchGroups(
    placed([[entry('Bench Press'), entry('Odd lift')], [entry('bench  press')]]),
  );
  const asked: string[] = [];
  const [, second] = getAllExerciseMatchItems(groups);
  await runProgramExerciseAutoMatching(
    groups,
    async (name) => {
      asked.push(name);
      // Plays the person who picks an exercise while the lookup for that row is still running.
      if (name === 'Odd lift')
        groups = setProgramExerciseMatchSelection(groups, second?.id ?? '', choice('OWN'));
      return { match: choice('BENCH'), confidence: name === 'Odd lift' ? 0.5 : 0.9 };
    },
    (change) => {
      // The change is a function applied to the newest groups. Writing back the groups passed in
      // at the start would lose the choice of OWN.
      groups = change(groups);
    },
  );
  expect(asked).toEqual(['Bench Press', 'Odd lift']);
  expect(getAllExerciseMatchItems(groups).map(({ selectedMatch }) => selectedMatch?.exerciseCode)).toEqual([
    'BENCH',
    'OWN',
    'BENCH',
  ]);
  expect(getProgramImportMatchStats(groups)).toMatchObject({ total: 3, unresolved: 0 });
});

test('the same exercise twice in a day is found, and each row can be changed alone', () => {
  // Both rows have the same name on the same day, so only their ids keep the second choice from
  // changing the first.
  let groups: ExerciseMatchGroup[] = buildExerciseMatchGroups(placed([[entry('Press'), entry('Press')]]));
  const [first, second] = getAllExerciseMatchItems(groups);
  groups = setProgramExerciseMatchSelection(groups, first?.id ?? '', choice('PRESS'));
  expect(findPrimaryExerciseCodeCollisions(groups)).toMatchObject([
    { exerciseCode: 'PRESS', occurrenceCount: 2 },
  ]);
  groups = setProgramExerciseMatchSelection(groups, second?.id ?? '', choice('DIP'));
  expect(findPrimaryExerciseCodeCollisions(groups)).toEqual([]);
  // The selections go onto a newly built program, which works because its rows stand in the same
  // places as those that the groups were made from.
  const applied = applyExerciseMatchSelections(placed([[entry('Press'), entry('Press')]]), groups);
  expect(
    applied.programWeeks[0]?.workoutProgramDays?.[0]?.workoutData?.map((one) => one.exerciseCode),
  ).toEqual(['PRESS', 'DIP']);
});

test('rows that stand for nothing go, those with a target stay', () => {
  // The name has two spaces on purpose and must still count as unknown. The row with empty
  // repetitions goes; the one with 10 stays, as does Press.
  const unknown = (reps: number | string) => entry('Unknown  Exercise', reps);
  const { programWeeks } = removeNonExerciseUnknownRows(placed([[unknown(''), unknown(10), entry('Press')]]));
  expect(
    programWeeks[0]?.workoutProgramDays?.[0]?.workoutData?.map(({ exerciseOrder }) => exerciseOrder),
  ).toEqual([1, 2]);
});
