import type { ParseContext } from '../../app-state/ParseContext.ts';
import { type LocalParse, N, whole } from '../LocalParse.ts';
import { ORDINAL_PATTERN, ordinalValue } from '../../../text/spoken/spokenNumbers.ts';
import { DONE_PHRASES, SET_DONE_PHRASES } from './gymWords.table.ts';
import { MOST_BARE_REPS, readSetSpec, type SetSpec } from './readSetSpec.ts';
import { resolveWorkoutExercise } from './resolveWorkoutExercise.ts';
import { toContextWeight } from './toContextWeight.ts';
import { toSetArgs } from './toSetArgs.ts';
import { workoutCall } from './workoutCall.ts';

/** Phrases that are about the sets of one exercise. Each gives its one reading, or null. */

/** The number of the exercise that is named, else of the current one. */
const exerciseOf = (phrase: string | undefined, context: ParseContext) =>
  phrase === undefined ? context.workout.current : (resolveWorkoutExercise(phrase, context)?.index ?? null);

const SET_DONE = whole(
  String.raw`(?:done with|finished|completed?|mark) set (?<number>\d{1,2})(?: (?:as )?done)?`,
);

export function completeSet(text: string, { workout, surface }: ParseContext): LocalParse | null {
  const number = SET_DONE.exec(text)?.groups?.number;
  if (number) return workoutCall('complete_set', { setNumber: Number(number) }, 0.85);
  if (!workout.loaded) return null;
  if (SET_DONE_PHRASES.has(text)) return workoutCall('complete_set', {}, 0.88);
  return surface === 'workout' && DONE_PHRASES.has(text)
    ? workoutCall('complete_set', {}, text === 'i am done' ? 0.7 : 0.88)
    : null;
}

const TO_EXERCISE = '(?: (?:to|for|on) (?<phrase>.+))?';
const ADD_SETS = whole(
  String.raw`(?:add|give me|do|let us do|i will do|i want)(?: (?<count>\d+|an?|another))?(?: more)?(?: extra)? sets?${TO_EXERCISE}`,
);
const MORE_SETS = whole(String.raw`(?:(?<count>\d+) more|another) sets?${TO_EXERCISE}`);
const ONE_MORE = whole('another one|another 1|1 more');

export function addSets(text: string, context: ParseContext): LocalParse | null {
  const { loaded, current } = context.workout;
  const groups = (ADD_SETS.exec(text) ?? MORE_SETS.exec(text))?.groups;
  if (!groups) {
    return ONE_MORE.test(text) && loaded
      ? workoutCall('add_sets', { count: 1, ...(current !== null && { exercise: current }) }, 0.65)
      : null;
  }
  const exercise = exerciseOf(groups.phrase, context);
  const count = Number.parseInt(groups.count ?? '', 10) || 1;
  return exercise === null ? null : workoutCall('add_sets', { count, exercise }, 0.9);
}

const REMOVE_SET = whole(
  String.raw`(?:remove|delete|drop|get rid of|take off)(?: the)? ` +
    String.raw`(?:set (?<number>\d+)|(?<place>${ORDINAL_PATTERN}|last) set)(?: (?:from|on|of) (?<phrase>.+))?`,
);

export function removeSet(text: string, context: ParseContext): LocalParse | null {
  const groups = REMOVE_SET.exec(text)?.groups;
  const exercise = groups ? exerciseOf(groups.phrase, context) : null;
  if (!groups || exercise === null) return null;
  const { number, place = '' } = groups;
  const sets = context.workout.exercises.find(({ index }) => index === exercise)?.sets.length;
  const setNumber = number ? Number(number) : place === 'last' ? sets : ordinalValue(place);
  return setNumber ? workoutCall('remove_set', { exercise, setNumber }, 0.88) : null;
}

const WARM_UPS = '(?:warm ?ups?)';
const WARM_UP = whole(
  `(?:warm up|warm me up|add(?: (?:some|my))? ${WARM_UPS}(?: sets)?|give me(?: (?:some|a))? ${WARM_UPS}(?: sets)?|warm ?up sets)` +
    `(?:(?: (?:to|for|up to))? (?<weight>${N})(?: ?(?<unit>lb|kg))?)?(?: (?:on|for) (?<phrase>.+))?`,
);

export function warmups(text: string, context: ParseContext): LocalParse | null {
  const groups = WARM_UP.exec(text)?.groups;
  if (!groups) return null;
  const { weight, unit, phrase } = groups;
  const match = phrase ? resolveWorkoutExercise(phrase, context) : undefined;
  if (match === null) return null;
  const args = {
    ...(weight && { workingWeight: toContextWeight(Number(weight), unit, context.weightUnit) }),
    ...(match && { exercise: match.index }),
  };
  return workoutCall('add_warmup_sets', args, 0.88);
}

const FIX = '(?:make|change|update|fix)';
const WAS = '(?:was|were|is|should be|should have been)';
const NTH_SET = String.raw`(?:(?:the |my )?set (?<number>\d+)|(?:the |my )?(?<place>${ORDINAL_PATTERN}) set)`;
const OF_SET = [
  whole(`${FIX} ${NTH_SET}(?: to)? (?<values>.+)`),
  whole(`(?:no |sorry |actually )?${NTH_SET} ${WAS} (?<values>.+)`),
];
const CORRECTIONS = [
  whole(
    '(?:no|correction|oops|wait|sorry) (?:that was|that should be|that should have been|it was|i meant|make that|make it|change that to|change it to) (?<values>.+)',
  ),
  // "Actually 25" says it all.
  whole(
    'actually (?:(?:that was|that should be|that should have been|it was|make that|make it|change that to|change it to) )?(?<values>.+)',
  ),
  whole(`${FIX} (?:that|it|the last set|the last one|the last 1|my last set)(?: to)? (?<values>.+)`),
  whole(`(?:the|my|that) last (?:set|one|1) ${WAS} (?<values>.+)`),
  whole('(?:that|it) (?:should be|should have been) (?<values>.+)'),
];

const firstMatch = (shapes: readonly RegExp[], text: string) =>
  shapes.map((one) => one.exec(text)).find(Boolean)?.groups;

/** Changes a set that was logged wrongly: the one with that number, or the one that was logged last. */
export function correction(text: string, context: ParseContext): LocalParse | null {
  const ofSet = firstMatch(OF_SET, text);
  const shape = ofSet ?? firstMatch(CORRECTIONS, text);
  const spec = readValues(shape?.values ?? '', context);
  if (!spec || spec.rest) return null;
  const number = ofSet?.number ? Number(ofSet.number) : (ordinalValue(ofSet?.place ?? '') ?? spec.setNumber);
  const found = findDoneSet(context, number);
  const args = found && toSetArgs(spec, found.exercise);
  if (!args || Object.keys(args).length === 0) return null;
  return workoutCall(
    'update_set',
    { exercise: found.exercise.index, setNumber: found.setNumber, ...args },
    0.88,
  );
}

/** The view may have moved on from the exercise that was logged last. */
function findDoneSet({ workout }: ParseContext, number: number | undefined) {
  const { exercises, current, lastLogged } = workout;
  const last = exercises.find(({ index }) => index === lastLogged?.exercise);
  if (last && lastLogged && number === undefined) return { exercise: last, setNumber: lastLogged.set };
  const shown = exercises.find(({ index }) => index === current);
  const isDone = (exercise: typeof last) => exercise?.sets.some(({ n, done }) => done && n === number);
  const exercise = !isDone(shown) && isDone(last) ? last : shown;
  const setNumber = number ?? exercise?.sets.findLast(({ done }) => done)?.n;
  return exercise && setNumber ? { exercise, setNumber } : null;
}

function readValues(values: string, context: ParseContext): SetSpec | null {
  if (!new RegExp(`^${N}$`).test(values)) return readSetSpec(values, context);
  const value = Number(values);
  return {
    [value > MOST_BARE_REPS ? 'weight' : 'reps']: value,
    sameWeight: false,
    rest: '',
    strength: 0.8,
  };
}
