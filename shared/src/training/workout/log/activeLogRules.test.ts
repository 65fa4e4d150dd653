/*
 * Pins down the decisions about workout logs: which open one is current, which empty or duplicate
 * ones go, and when a local edit moves onto a newer server version. The rules get plain records,
 * and the time as a number where they need it, so no case depends on a clock or on storage. A
 * table of sets also fixes what counts as logged progress.
 */
import { describe, expect, test } from 'vitest';
import {
  buildProtectedWorkoutServerRebase,
  decideActiveLogSelection,
  decideCompletedEmptyDiscard,
  decideDedupeKeep,
  decideEmptyActiveNoopReap,
  decideSupersededActiveLogs,
  hasMeaningfulActiveLogPayload,
  type ActiveLogCandidate,
} from './activeLogRules.ts';
import { workoutHasLoggedProgress } from './loggedProgress.ts';
import { setOf } from '../testing/setOf.ts';
import type { Workout } from '../Workout.ts';

const NOW = Date.UTC(2026, 0, 5, 12);
const MINUTE = 60_000;

describe('the current log', () => {
  // The shared `updatedAt` leaves only status, start and id to decide.
  const log = (id: string, localSyncStatus: string, startedMinutesAgo = 0): ActiveLogCandidate => ({
    id,
    localSyncStatus,
    workoutLogStartedAt: NOW - startedMinutesAgo * MINUTE,
    updatedAt: NOW,
  });

  // Status outranks the start: b began an hour earlier in the first two cases and still wins. In
  // the third it began nine minutes earlier, so a pending delete ranks below an unknown status.
  // The equals are listed with b first, so their order in the list can't be what picks a.
  test.each<[string, ActiveLogCandidate[], string | null]>([
    ['an edited log before a later untouched one', [log('a', 'synced'), log('b', 'pending_update', 60)], 'b'],
    ['one made here before an edited one', [log('a', 'pending_update'), log('b', 'pending_create', 60)], 'b'],
    ['an unknown status counts as synced', [log('a', 'pending_delete'), log('b', 'odd', 9)], 'b'],
    ['the later start', [log('a', 'synced', 2), log('b', 'odd', 1)], 'b'],
    ['the smaller id of equals', [log('b', 'pending_create'), log('a', 'pending_create')], 'a'],
    ['none', [], null],
  ])('%s', (_name, candidates, id) => {
    expect(decideActiveLogSelection(candidates)).toBe(id);
  });

  test('a workout just started counts before anything is in it', () => {
    expect(
      hasMeaningfulActiveLogPayload({ workoutData: [], workoutLogStartedAt: '2026-01-05T12:00:00Z' }),
    ).toBe(true);
    // An entry without sets is enough, even when no start is given.
    expect(hasMeaningfulActiveLogPayload({ workoutData: [{ exerciseCode: 'A' }] })).toBe(true);
    expect(hasMeaningfulActiveLogPayload({ workoutData: [] })).toBe(false);
  });
});

describe('reaping an idle empty log', () => {
  // The log has been idle for exactly the default threshold, so reaching the limit already counts.
  const idle = { localSyncStatus: 'pending_create', syncAction: '', updatedAt: NOW - MINUTE };
  const reap = (row: Partial<typeof idle>, payload: Workout | null = {}, threshold = MINUTE) =>
    decideEmptyActiveNoopReap({ ...idle, ...row }, payload, NOW, threshold);

  test('drops it, and deletes it when the server never saw it', () => {
    expect(reap({})).toEqual({ reap: true, softDelete: true });
    expect(reap({ localSyncStatus: 'pending_update' })).toEqual({ reap: true, softDelete: false });
  });

  // Each case alters one thing about a log that would otherwise be reaped, so each reason must
  // suffice alone. An entry with no fields already counts as content, and a threshold one
  // millisecond longer than the idle time keeps the log.
  test.each([
    ['synced', reap({ localSyncStatus: 'synced' })],
    ['with a start to send', reap({ syncAction: 'start' })],
    ['with a start in its record', reap({}, { syncAction: 'start' })],
    ['with an entry', reap({}, { workoutData: [{}] })],
    ['unreadable', reap({}, null)],
    ['not idle for long enough', reap({}, {}, MINUTE + 1)],
  ])('keeps one that is %s', (_name, decision) => {
    expect(decision).toEqual({ reap: false, softDelete: false });
  });
});

// Fractions are compared as time, not as text: .5 and .5000000 are the same instant, so nothing
// moves, while .4999999 is older. Without a basis, an update moves but a new log doesn't, and a
// blank version moves nothing.
test.each([
  ['2026-01-05T10:00:00.5Z', '2026-01-05T10:00:00.4999999Z', 'pending_update', true],
  ['2026-01-05T10:00:00Z', '2026-01-05T09:59:59.9Z', 'pending_update', true],
  ['2026-01-05T10:00:00.5Z', '2026-01-05T10:00:00.5000000Z', 'pending_update', false],
  ['2026-01-05T10:00:00Z', undefined, 'pending_update', true],
  ['2026-01-05T10:00:00Z', undefined, 'pending_create', false],
  [' ', undefined, 'pending_update', false],
])('an edit is moved onto server version %s from %s, %s: %s', (version, basis, status, isMoved) => {
  const workout: Workout = { workoutTitle: 'Mine', serverUpdatedAt: basis ?? null };
  const rebase = buildProtectedWorkoutServerRebase(workout, status, version, 7);
  // The payload differs from the workout in its server version alone, so the edit itself is kept.
  // The 7 passed in comes back as the time of the change.
  expect(rebase).toEqual(
    isMoved ? { payload: { ...workout, serverUpdatedAt: version }, updatedAt: 7 } : null,
  );
});

test('a new empty log replaces the empty ones of the same origin', () => {
  const logged = [{ exerciseData: [setOf({ REPS: 5 })] }];
  // Each log tests one thing: spaces around an origin, a logged set that protects, a day within a
  // program, and no origin at all.
  const logs: Workout[] = [
    { workoutId: 'same', sourceWorkoutId: ' template ' },
    { workoutId: 'logged', sourceWorkoutId: 'template', workoutData: logged },
    { workoutId: 'day 2', workoutProgramId: 'program', weekNumber: 1, dayNumber: 2 },
    { workoutId: 'blank' },
  ];
  const supersededBy = (log: Workout) => decideSupersededActiveLogs({ workoutId: 'new', ...log }, logs);
  expect(supersededBy({ sourceWorkoutId: 'template' })).toEqual(['same']);
  // A new log that already holds a logged set replaces nothing, even with a matching origin.
  expect(supersededBy({ sourceWorkoutId: 'template', workoutData: logged })).toEqual([]);
  expect(supersededBy({ workoutProgramId: 'program', weekNumber: 1, dayNumber: 3 })).toEqual([]);
  expect(supersededBy({ workoutProgramId: 'program', weekNumber: 1, dayNumber: 2 })).toEqual(['day 2']);
  // Having no origin matches only a log that has none either, so the template and program logs
  // stay.
  expect(supersededBy({})).toEqual(['blank']);
});

// Spaces and NaN are no values, and a planned 8 doesn't count. Zero does, and a done mark is
// enough without any value.
test.each([
  [setOf({ REPS: ' ' }, { REPS: 8 }), false],
  [setOf({ REPS: Number.NaN }), false],
  [setOf({ REPS: 0 }), true],
  [setOf({}, {}, { setCompleted: true }), true],
])('%j is progress: %s', (set, isProgress) => {
  expect(workoutHasLoggedProgress({ workoutData: [{ exerciseData: [set] }] })).toBe(isProgress);
});

test('of duplicate rows the last change survives', () => {
  const older = { id: 'a', deletedAt: 5, updatedAt: 5 };
  const newer = { id: 'b', deletedAt: 0, updatedAt: 6 };
  expect(decideDedupeKeep([older, newer])).toBe('b');
  // At equal times the row with `deletedAt` 0 wins, although the deleted one comes first in the
  // list and by id.
  expect(decideDedupeKeep([older, { ...newer, updatedAt: 5 }])).toBe('b');
});

test('only a finished log that holds nothing of a person is discarded', () => {
  // The title 'Workout' doesn't count as something a person wrote, whereas a title of their own or
  // a single video entry keeps the log. A null record is kept too.
  expect(decideCompletedEmptyDiscard({ workoutData: [], workoutTitle: 'Workout' })).toBe(true);
  expect(decideCompletedEmptyDiscard({ workoutTitle: 'Yoga in the park' })).toBe(false);
  expect(decideCompletedEmptyDiscard({ workoutData: [{ workoutDataType: 'ExerciseVideo' }] })).toBe(false);
  expect(decideCompletedEmptyDiscard(null)).toBe(false);
});
