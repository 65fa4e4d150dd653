import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { setOf, valuesOf } from '@corvanta/shared/src/training/workout/testing/setOf';
import type { ExerciseSet } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { expect, test } from 'vitest';
import {
  type CircuitState,
  createCircuitState,
  finishCircuitStep,
  pauseCircuit,
  playCircuit,
  skipCircuitStep,
  tickCircuit,
} from './circuitEngine';
import {
  circuitIntervalHandoff,
  circuitPlaybackKey,
  readCircuitPlayback,
  rememberCircuitPlayback,
} from './circuitPlayback';
import { buildCircuitSteps, circuitRoundCount, completeCircuitStepOnExercise } from './circuitSteps';
import { cueFor } from './cueFor';

const T = 1_000_000;
const READY_MS = 5000;

const exercise = (exerciseCode: string, ...exerciseData: ExerciseSet[]) => ({
  entryKey: exerciseCode,
  exercise: {
    exerciseCode,
    exerciseName: exerciseCode.toLowerCase(),
    exerciseData: exerciseData.map((set, index) => ({ setNumber: index + 1, ...set })),
  },
});
const timed = (DURATION = 30, REST = 30) => setOf({}, { DURATION, REST });
const counted = (REST = 0) => setOf({}, { REPS: '8-12', REST });

const plankThenSitUps = [exercise('PLANK', timed(), timed()), exercise('SIT-UP', timed(30, 0))];
const steps = buildCircuitSteps(plankThenSitUps);
/** At work on the first plank since T. */
const working = tickCircuit(playCircuit(createCircuitState(steps), steps, T - READY_MS), steps, T).state;
const kindsOf = ({ transitions }: { transitions: { kind: string }[] }) => transitions.map((one) => one.kind);

test('sets are done round by round, and whoever has none left sits the round out', () => {
  const group = [
    exercise('A', timed(), counted(), timed()),
    exercise('B', timed()),
    exercise('C', timed(), timed()),
  ];
  const order = buildCircuitSteps(group);
  expect(order.map((step) => step.id)).toEqual([
    'A:1:DURATION',
    'B:1:DURATION',
    'C:1:DURATION',
    'A:2:REPS',
    'C:2:DURATION',
    'A:3:DURATION',
  ]);
  expect(order[3]).toMatchObject({ round: 2, targetSeconds: null, targetReps: 8 });
  expect(circuitRoundCount(order)).toBe(3);
});

test('a warm-up and all sprints come before the cool-down, also in the timer that goes on from here', () => {
  const inPhase = (intervalPhase: string, { entryKey, exercise: entry }: ReturnType<typeof exercise>) => ({
    entryKey,
    exercise: { ...entry, additionalData: { intervalPhase } },
  });
  const group = [
    inPhase('Warmup', exercise('JOG', timed())),
    inPhase('Work', exercise('SPRINT', timed(), timed())),
    inPhase('Cooldown', exercise('WALK', timed())),
  ];
  const order = buildCircuitSteps(group);
  expect(order.map((step) => step.entryKey)).toEqual(['JOG', 'SPRINT', 'SPRINT', 'WALK']);
  expect(circuitIntervalHandoff(group, order, createCircuitState(order), T)?.mode).toBe('circuit');
});

test('one tick catches up with all that ran while the app slept', () => {
  expect(working).toMatchObject({ phase: 'work', stepId: 'PLANK:1:DURATION', runningStartedAt: T });
  const rested = tickCircuit(working, steps, T + 95_000);
  expect(rested.completed.map((step) => step.id)).toEqual(['PLANK:1:DURATION', 'SIT-UP:1:DURATION']);
  expect(kindsOf(rested)).toEqual(['rest', 'work', 'work']);
  expect(rested).toMatchObject({
    overflowMs: 5000,
    state: { phase: 'work', stepId: 'PLANK:2:DURATION', runningStartedAt: T + 90_000 },
  });

  const ended = tickCircuit(working, steps, T + 3_600_000);
  expect(ended.completed).toHaveLength(3);
  expect(ended.state).toMatchObject({ phase: 'complete', stepId: null, runningStartedAt: null });
  expect(kindsOf(ended).at(-1)).toBe('complete');
});

test('a tick that changes nothing gives back the very same state', () => {
  expect(tickCircuit(working, steps, T + 29_999).state).toBe(working);
  const paused = pauseCircuit(working, T + 10_000);
  expect(tickCircuit(paused, steps, T + 900_000).state).toBe(paused);
});

test('a pause keeps the time that was done', () => {
  const paused = pauseCircuit(working, T + 10_000);
  const resumed = playCircuit(paused, steps, T + 60_000);
  expect(tickCircuit(resumed, steps, T + 79_999).completed).toEqual([]);
  expect(tickCircuit(resumed, steps, T + 80_000).completed).toHaveLength(1);
});

test('work without a time lasts until the person is done, and then the rest runs even after a pause', () => {
  const group = buildCircuitSteps([exercise('PUSH-UP', counted(20), counted())]);
  const started = tickCircuit(playCircuit(createCircuitState(group), group, T), group, T + 900_000).state;
  expect(started).toMatchObject({ phase: 'work', targetMs: null });
  const finished = finishCircuitStep(pauseCircuit(started, T + 901_000), group, T + 902_000);
  expect(finished.completed.map((step) => step.setNumber)).toEqual([1]);
  expect(finished.state).toMatchObject({ phase: 'rest', targetMs: 20_000, runningStartedAt: T + 902_000 });
  expect(finishCircuitStep(finished.state, group, T).state).toBe(finished.state);
});

test('what was skipped stays open and is played after the end', () => {
  const last = { ...working, stepId: 'PLANK:2:DURATION' };
  const done = steps.map((step) => ({ ...step, completed: step.setNumber === 1 }));
  const skipped = skipCircuitStep(last, done, T + 1000);
  expect(skipped).toMatchObject({ completed: [], state: { phase: 'complete' } });
  const again = playCircuit(skipped.state, done, T + 2000);
  expect(again).toMatchObject({ phase: 'ready', stepId: 'PLANK:2:DURATION', runningStartedAt: T + 2000 });
  const all = done.map((step) => ({ ...step, completed: true }));
  expect(playCircuit(skipped.state, all, T)).toBe(skipped.state);
});

test('a set ticked on its card is passed over without touching the running rest', () => {
  const resting = tickCircuit(working, steps, T + 40_000).state;
  const ticked = steps.map((step) => ({ ...step, completed: step.id !== 'PLANK:2:DURATION' }));
  const { state, transitions } = tickCircuit(resting, ticked, T + 41_000);
  expect(state).toEqual({ ...resting, stepId: 'PLANK:2:DURATION' });
  expect(transitions).toEqual([]);
});

const named = (name: string, exerciseCode: string) => ({ name, exerciseCode });

test('a person hears what comes next', () => {
  const start = createCircuitState(steps);
  const cuesOf = (state: CircuitState, after: number) => {
    const { transitions, completed } = tickCircuit(state, steps, T + after);
    return transitions.map((transition) => cueFor(transition, completed.length > 0, inEnglish));
  };
  expect(cuesOf(playCircuit(start, steps, T), READY_MS)).toEqual([{ kind: 'firstWorkBegin' }]);
  expect(cuesOf(working, 30_000)).toEqual([
    { kind: 'restBegin', workCompleted: true, exercise: named('sit-up', 'SIT-UP') },
  ]);
  const skipped = skipCircuitStep(start, steps, T).transitions.map((one) => cueFor(one, false, inEnglish));
  expect(skipped).toEqual([
    { kind: 'nextWorkBegin', workCompleted: false, exercise: named('plank', 'PLANK') },
  ]);
});

test('a finished step logs its planned time or its planned repetitions', () => {
  const { exercise: entry } = exercise('A', timed(45), counted());
  const [plank, sitUps] = buildCircuitSteps([{ entryKey: 'A', exercise: entry }]);
  if (!plank || !sitUps) throw new Error('There are two steps.');
  const done = completeCircuitStepOnExercise(completeCircuitStepOnExercise(entry, plank), sitUps);
  expect(done.exerciseData?.map(valuesOf)).toEqual([
    { DURATION: 45, REST: 30 },
    { REPS: 8, REST: null },
  ]);
  expect(done.exerciseData?.every((set) => set.setCompleted)).toBe(true);
});

test('the interval timer takes over work at its second, and a rest with a countdown', () => {
  const handOff = (state: CircuitState, order = steps) =>
    circuitIntervalHandoff(plankThenSitUps, order, state, T + 12_000);
  expect(handOff(working)).toMatchObject({ phase: 'exercise', currentIndex: 0, accumulatedMs: 12_000 });
  const resting = tickCircuit(working, steps, T + 40_000).state;
  expect(handOff(resting)).toMatchObject({ phase: 'countdown', currentIndex: 1, accumulatedMs: 0 });

  const pushUps = [exercise('PUSH-UP', counted())];
  const untimed = buildCircuitSteps(pushUps);
  expect(circuitIntervalHandoff(pushUps, untimed, createCircuitState(untimed), T)).toBeNull();
});

test('the oldest of many circuits is forgotten, however often it was played', () => {
  const keys = Array.from({ length: 33 }, (_, groupId) => circuitPlaybackKey('log', groupId));
  const [first = '', second = ''] = keys;
  for (const key of [...keys.slice(0, 32), first, ...keys.slice(32)]) rememberCircuitPlayback(key, working);
  expect(readCircuitPlayback(first)).toBeUndefined();
  expect(readCircuitPlayback(second)).toBe(working);
});
