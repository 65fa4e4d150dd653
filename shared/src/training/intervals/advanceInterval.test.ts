/*
 * Follows one short timed session through running, skipping, pausing and going back, with made-up
 * times instead of a real clock. The functions under test take a state and a moment and return the
 * next state, so the tests chain them by hand. On the clock of an undisturbed run, in seconds
 * after START: countdown to 5, work to 35, rest to 45, work to 75, rest to 85, work to 105.
 */
import { expect, test } from 'vitest';
import { setOf } from '../workout/testing/setOf.ts';
import {
  advanceInterval,
  type IntervalProgress,
  rewindInterval,
  skipIntervalPhase,
  startInterval,
  toggleInterval,
} from './advanceInterval.ts';
import { buildIntervalWorkoutSteps } from './intervalSteps.ts';

/** Twice 30 s of work with 10 s of rest, then 20 s without one. */
const set = (setNumber: number, DURATION: number, REST: number) =>
  setOf({}, { DURATION, ...(REST && { REST }) }, { setNumber });
/**
 * The expected times show both sets of a coming before b, in spite of the circuit mode.
 */
const steps = buildIntervalWorkoutSteps(
  [
    { entryKey: 'a', exercise: { exerciseData: [set(1, 30, 10), set(2, 30, 10)] } },
    { entryKey: 'b', exercise: { exerciseData: [set(1, 20, 0)] } },
  ],
  'circuit',
);
const course = { steps };
const START = 1_000_000;
const at = (seconds: number) => START + seconds * 1000;
const fresh = startInterval(course, 'circuit', [], START);
/**
 * Gives the second at which a cue was due, not the one at which the session was looked at.
 */
const told = ({ announced }: IntervalProgress) =>
  announced.map(({ cue, atMs }) => `${(atMs - START) / 1000} ${cue}`);
const savedIn = ({ saved }: IntervalProgress) => saved.map(({ elapsedSeconds }) => elapsedSeconds);

test('a session that nobody looked at goes through all that has passed, to the second', () => {
  // 50 seconds span the countdown, the first work and its rest, and end 5 seconds into the second
  // step.
  const halfway = advanceInterval(course, fresh, at(50));
  expect(halfway.state).toMatchObject({ phase: 'exercise', currentIndex: 1, isComplete: false });
  expect(told(halfway)).toEqual(['5 firstWorkBegin', '35 restBegin', '45 workBeginAfterRest']);
  // Goes on from the state at 50, so the three earlier cues are not announced again. However late
  // the look, the cues keep their due times.
  const end = advanceInterval(course, halfway.state, at(9999));
  expect(told(end)).toEqual(['75 restBegin', '85 workBeginAfterRest', '105 sessionComplete']);
  expect(end.state).toMatchObject({
    isComplete: true,
    isRunning: false,
    completedStepIds: steps.map(({ id }) => id),
  });
  expect([...savedIn(halfway), ...savedIn(end)]).toEqual([30, 30, 20]);
  // A completed session is left as it is, so the last step is not saved twice.
  expect(advanceInterval(course, end.state, at(99_999)).saved).toEqual([]);
});

test('a skipped step logs what was done of it, once, and a video’s step its whole length', () => {
  const working = advanceInterval(course, fresh, at(6)).state;
  // The work began at 5, so 12.4 seconds are done, which rounds to 12.
  const skipped = skipIntervalPhase(course, working, at(17.4));
  expect([savedIn(skipped), skipped.state.phase]).toEqual([[12], 'rest']);
  // Here the rest is skipped, and a rest has nothing to save.
  expect(savedIn(skipIntervalPhase(course, skipped.state, at(18)))).toEqual([]);
  expect(savedIn(skipIntervalPhase({ ...course, isVideoFlow: true }, working, at(17.4)))).toEqual([30]);
});

test('a paused session stands still, says nothing when it is moved on, and goes on where it was', () => {
  // At 15 the step has run for 10 of its 30 seconds, and toggling stores these in the state.
  const paused = toggleInterval(advanceInterval(course, fresh, at(15)).state, at(15));
  // The very same object comes back, so nothing was changed or copied.
  expect(advanceInterval(course, paused, at(900)).state).toBe(paused);
  expect(told(skipIntervalPhase(course, paused, at(900)))).toEqual([]);
  // 20 seconds are left, so the work ends at 920. A phase whose end is exactly now counts as over,
  // hence rest at 920 and still exercise at 919.
  const resumed = toggleInterval(paused, at(900));
  expect(advanceInterval(course, resumed, at(919)).state.phase).toBe('exercise');
  expect(advanceInterval(course, resumed, at(920)).state.phase).toBe('rest');
});

test('going back does a step again, also the last one', () => {
  // The first rest began at 35. Going back from it undoes the step just done, along with its
  // logged seconds, so that it can be saved anew 30 seconds later, at 66.
  const resting = advanceInterval(course, fresh, at(36)).state;
  const back = rewindInterval(course, resting, at(36));
  expect(back).toMatchObject({ phase: 'exercise', currentIndex: 0, completedStepIds: [], loggedSeconds: {} });
  expect(savedIn(advanceInterval(course, back, at(66)))).toEqual([30]);
  // At 50 the repeated step is 14 seconds old, more than the 3 within which going back would reach
  // the step before. It starts over instead.
  const later = advanceInterval(course, back, at(50)).state;
  expect(rewindInterval(course, later, at(50))).toMatchObject({ currentIndex: 0, runningStartedAt: at(50) });
  // currentIndex still points at the last step after the end, so that is the one reopened, and the
  // clock runs again.
  const end = advanceInterval(course, fresh, at(200)).state;
  expect(rewindInterval(course, end, at(200))).toMatchObject({
    currentIndex: 2,
    isRunning: true,
    isComplete: false,
  });
});

// Steps done beforehand are passed over. With none left open, the session starts out complete and
// its clock stands still.
test('what was ticked by hand is not done again', () => {
  const [first, second, third] = steps.map(({ id }) => id);
  expect(startInterval(course, 'circuit', [first ?? ''], START)).toMatchObject({
    currentIndex: 1,
    isRunning: true,
  });
  const all = [first ?? '', second ?? '', third ?? ''];
  expect(startInterval(course, 'circuit', all, START)).toMatchObject({ isComplete: true, isRunning: false });
});
