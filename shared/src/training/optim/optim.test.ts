/*
 * Tests the workout generator from end to end on the built catalogue, then its smaller helpers one
 * by one. Most generator tests go through `make`, which lays the asked inputs over defaults for a
 * fully equipped newcomer; history enters as made-up logs in the context. A fixed date keeps the
 * ages of those logs and the results stable. The catalogue file must have been built before, since
 * it is read as the module loads.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import type { Exercise } from '../exercises/Exercise.ts';
import { inEnglish } from '../../localization/phrase.ts';
import { findMeasurement } from '../measurements/measurementValue.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import { setOf } from '../workout/testing/setOf.ts';
import type { Workout } from '../workout/Workout.ts';
import { defaultOptimDemoInputs, OPTIM_SPLITS } from './defaultInputs.ts';
import { snapToStandardDumbbellWeight } from '../equipment/dumbbells.ts';
import { generateOptimUserWorkout, type OptimGrouping } from './generateOptimUserWorkout.ts';
import type { OptimGoal } from '../progression/goals.ts';
import { isOptimHomeEquipmentCode, sameEquipment } from './homeEquipment.ts';
import { getOptimNameImpliedEquipmentCode } from '../equipment/impliedEquipment.ts';
import {
  addCustomInjury,
  getInjuryTrackingOptions,
  getUserInjuryTracking,
  removeCustomInjury,
  toggleInjuryEnabled,
} from './injuryTracking.ts';
import { MUSCLE_BUCKETS } from './muscleBuckets.ts';
import { calculateOptimExerciseCounts } from './positions.ts';
import { interpolateAndSmooth, repsForAdjustedWeight, smoothedHistoricalMax } from './smoothing.ts';
import type { OptimDemoContext, OptimDemoInputs, OptimSet } from './types.ts';
import { buildWeightInsight } from './weightInsight.ts';
import {
  buildCatalogByCode,
  buildWorkoutDataFromOptim,
  generateOptimWorkoutTitle,
} from './workoutFromOptim.ts';

/** Written at set-up, as the app ships them. */
const catalogue = JSON.parse(
  readFileSync(new URL('../../../../.build/content/exercises.json', import.meta.url), 'utf8'),
) as Exercise[];
const byCode = new Map(catalogue.map((exercise) => [exercise.exerciseCode, exercise]));
/**
 * The outer list holds requirements that must all be met, and each inner list holds alternatives
 * of which one is enough. An unknown code requires nothing.
 */
const choicesOf = (code: string) => byCode.get(code)?.exerciseEquipment?.required ?? [];
/**
 * Every piece of equipment that some exercise requires, so nothing is ruled out for want of
 * equipment.
 */
const gym = [...new Set(catalogue.flatMap(({ exerciseCode }) => choicesOf(exerciseCode).flat()))];
const home = gym.filter(isOptimHomeEquipmentCode);

const NOW = new Date('2026-03-01T10:00:00Z');
const DAY_MS = 86_400_000;
/**
 * Without completed workouts, loads can't come from history; tests that need one spread this and
 * replace the list.
 */
const newcomer: OptimDemoContext = {
  exercises: catalogue,
  completedWorkouts: [],
  gender: 'Female',
  bodyWeightKg: 62,
};

/**
 * `asked` is spread last, so it overrides the defaults and even the two grouping flags. The
 * grouping is handed over both in the inputs and as an argument.
 */
const make = (
  asked: Partial<OptimDemoInputs> = {},
  context: OptimDemoContext = newcomer,
  grouping: OptimGrouping = 'straight',
) =>
  generateOptimUserWorkout(
    {
      ...defaultOptimDemoInputs({ equipmentCodes: gym, generationDate: NOW }),
      supersetsEnabled: grouping === 'supersets',
      circuitsEnabled: grouping === 'circuits',
      ...asked,
    },
    context,
    grouping,
  );

const GOALS: readonly OptimGoal[] = ['strength', 'bodybuilding', 'general', 'muscleTone'];

/** What is wrong with a workout: doubled exercises, missing equipment, sets without a plan, emptiness unsaid, too little time. */
function faultsOf(asked: Partial<OptimDemoInputs>): string[] {
  // Only what `asked` names counts as owned here, while `make` falls back to the whole gym. Pass
  // the equipment explicitly, or exercises are reported as lacking theirs.
  const owned = new Set(asked.availableEquipmentCodes);
  const { result, notices } = make(asked);
  const codes = result.exercises.map(({ code }) => code);
  const isOwned = (choice: readonly string[]) =>
    choice.some((code) => sameEquipment(code).some((same) => owned.has(same)));
  // A plan needs repetitions or a time; a missing weight is no fault.
  const isPlanned = ({ reps, durationSeconds }: OptimSet) => reps !== null || durationSeconds !== null;
  const { requestedNonCore, generatedStrength } = result.counts;
  // Four strength exercises for nine requested are "nearly empty" unless a notice says so, since 4
  // * 2 < 9; five would pass. Doubles are reported from the second occurrence on.
  const faults = [
    ...codes.filter((code, index) => codes.indexOf(code) < index).map((code) => `${code} twice`),
    ...codes.filter((code) => !choicesOf(code).every(isOwned)).map((code) => `${code} without its equipment`),
    ...result.exercises
      .filter(({ sets }) => !sets.every(isPlanned))
      .map(({ code }) => `${code} without a plan`),
    ...(generatedStrength * 2 < requestedNonCore && !notices.includes('durationShortfall')
      ? ['nearly empty']
      : []),
    ...(notices.includes('durationOverrun') ? ['too long'] : []),
  ];
  // The inputs go into the text so that a failing run names the combinations at fault.
  return faults.map((fault) => `${asked.goal} ${asked.split} ${asked.durationMinutes} min: ${fault}`);
}

test('for every goal, split, place and time there is a workout that can be done, or a notice', () => {
  // Goes through no equipment, home and gym, with each goal, split and duration. Faults are
  // collected rather than asserted one at a time, so a single run shows them all.
  const faults = [[], home, gym].flatMap((availableEquipmentCodes) =>
    GOALS.flatMap((goal) =>
      OPTIM_SPLITS.flatMap(({ value: split }) =>
        [20, 30, 45, 60, 90].flatMap((durationMinutes) =>
          faultsOf({ goal, split, durationMinutes, availableEquipmentCodes }),
        ),
      ),
    ),
  );
  expect(faults).toEqual([]);
});

test.each(MUSCLE_BUCKETS.map(({ key }) => key))('a session for the %s alone fills its time', (bucket) => {
  const { result, notices } = make({ selectedMuscleBuckets: [bucket], durationMinutes: 45 });
  expect(new Set(result.exercises.map(({ primaryBucket }) => primaryBucket))).toEqual(new Set([bucket]));
  // An empty list rules out both the shortfall and the overrun notice.
  expect(notices).toEqual([]);
});

test('the same day brings the same workout, and another seed another one', () => {
  const codes = (seed: number) => make({ seed }).result.exercises.map(({ code }) => code);
  expect(codes(7)).toEqual(codes(7));
  // Two seeds may happen to agree, so it is enough that five of them don't all give the same list.
  expect(new Set([1, 2, 3, 4, 5].map((seed) => codes(seed).join())).size).toBeGreaterThan(1);
});

/**
 * Three equal sets. With `setCompleted` false the weight and repetitions stand only in the plan
 * and nothing is logged.
 */
const log = (
  daysAgo: number,
  exerciseCode: string,
  WEIGHT: number,
  REPS: number,
  setCompleted = true,
): Workout => ({
  workoutType: 'Log',
  workoutLogEndedAt: new Date(NOW.getTime() - daysAgo * DAY_MS).toISOString(),
  workoutData: [
    {
      exerciseCode,
      exerciseData: [1, 2, 3].map((setNumber) =>
        setOf(setCompleted ? { WEIGHT, REPS } : {}, { WEIGHT, REPS }, { setNumber, setCompleted }),
      ),
    },
  ],
});

/**
 * Asks for the exercise by code so that it is in the workout, and takes the weight of its last
 * set. If it is missing or has no weight the answer is 0, which fails the lower bounds in the
 * tests.
 */
const loadOf = (exerciseCode: string, completedWorkouts: Workout[]) => {
  const asked = { startingExerciseCodes: [exerciseCode], durationMinutes: 30 };
  const { result } = make(asked, { ...newcomer, completedWorkouts });
  return result.exercises.find(({ code }) => code === exerciseCode)?.sets.at(-1)?.weightKg ?? 0;
};
const benchLoad = (completedWorkouts: Workout[]) => loadOf('BARBELL.BENCH.PRESS', completedWorkouts);

test('loads follow from what was done, not from what was planned and left out', () => {
  const strong = benchLoad([log(7, 'BARBELL.BENCH.PRESS', 100, 8)]);
  // Ranges rather than exact loads leave room for rounding to available weights and for tuning.
  // 100 kg for 8 a week ago must lead to a load near 100.
  expect(strong).toBeGreaterThan(85);
  expect(strong).toBeLessThanOrEqual(105);
  // The same numbers, merely planned, must not lift the load to that level.
  expect(benchLoad([log(7, 'BARBELL.BENCH.PRESS', 100, 8, false)])).toBeLessThan(45);
  // After half a year, less than three quarters of the recent load may remain.
  expect(benchLoad([log(180, 'BARBELL.BENCH.PRESS', 100, 8)])).toBeLessThan(strong * 0.75);
});

test('sets that grew shorter had nothing left, so the next ones are lighter', () => {
  const after = (...reps: number[]) => {
    const exerciseData = reps.map((REPS) => setOf({ WEIGHT: 80, REPS }, {}, { setCompleted: true }));
    const workoutData = [{ exerciseCode: 'BARBELL.BENCH.PRESS', exerciseData }];
    // The log lends only its type and date; its workout data is replaced by sets that differ in
    // repetitions.
    return benchLoad([{ ...log(7, '', 0, 0), workoutData }]);
  };
  // Losing one repetition at the end still keeps 80 kg, while falling from 8 to 5 must cost at
  // least 5 kg.
  expect(after(8, 8, 7)).toBe(80);
  expect(after(8, 7, 5)).toBeLessThanOrEqual(75);
});

test('the first load of an exercise follows from those like it, or else from how strong the person is', () => {
  const pulldown = (logs: Workout[]) => loadOf('LAT.PULLDOWN', logs);
  const first = pulldown([]);
  // A close variant done with 60 kg for 10 carries over almost directly, hence the narrow range.
  const like = pulldown([log(7, 'WIDE.GRIP.LAT.PULLDOWN', 60, 10)]);
  expect(like).toBeGreaterThan(55);
  expect(like).toBeLessThan(70);
  // A bench press says something about general strength only, so the bounds are wide and relative
  // to the newcomer's load.
  const strong = pulldown([log(7, 'BARBELL.BENCH.PRESS', 90, 8)]);
  expect(strong).toBeGreaterThan(first * 1.5);
  expect(strong).toBeLessThan(first * 3.5);
});

test('a load that differs from the last one is explained', () => {
  // The sets carry no plan, so the explanation can rest only on what was lifted: a heavy triple
  // leads to more repetitions, a light set of 20 to fewer.
  const explain = ([WEIGHT, REPS]: [loadKg: number, reps: number]) => {
    const exerciseData = [setOf({ WEIGHT, REPS }, {}, { setCompleted: true })];
    const unplanned = {
      ...log(7, 'BARBELL.BENCH.PRESS', WEIGHT, REPS),
      workoutData: [{ exerciseCode: 'BARBELL.BENCH.PRESS', exerciseData }],
    };
    const { result } = make(
      { startingExerciseCodes: ['BARBELL.BENCH.PRESS'] },
      { ...newcomer, completedWorkouts: [unplanned] },
    );
    return result.exercises.find(({ code }) => code === 'BARBELL.BENCH.PRESS')?.weightInsight?.reasonCode;
  };
  expect(explain([100, 3])).toBe('more_reps');
  expect(explain([60, 20])).toBe('fewer_reps');
});

test('who does all that is planned is asked for more each time, also late in the session', () => {
  const codes = ['BARBELL.BENCH.PRESS', 'DUMBBELL.BENCH.PRESS'];
  // Grows inside the loop below, so each generated session sees the ones before it. The sessions
  // have to run in order.
  const completedWorkouts: Workout[] = [];
  const loads = Array.from({ length: 14 }, (_, session) => {
    // The 14 sessions run from 56 days ago to 4 days ago, four days apart.
    const daysAgo = 56 - session * 4;
    const generationDateIso = new Date(NOW.getTime() - daysAgo * DAY_MS).toISOString();
    const { result } = make(
      { startingExerciseCodes: codes, generationDateIso },
      { ...newcomer, completedWorkouts },
    );
    const sets = codes.map((code) => result.exercises.find((one) => one.code === code)?.sets.at(-1));
    // Logs exactly what the last set asked for, as three completed sets: a person who does
    // everything as planned.
    const logs = sets.map((set, at) => log(daysAgo, codes[at] ?? '', set?.weightKg ?? 0, set?.reps ?? 0));
    // Joins both exercises into one workout. As two workouts, the second would no longer come late
    // in its session.
    completedWorkouts.push({ ...logs[0], workoutData: logs.flatMap(({ workoutData = [] }) => workoutData) });
    return sets.map((set) => set?.weightKg ?? 0);
  });
  for (const at of codes.keys()) {
    const own = loads.map((session) => session[at] ?? 0);
    // Comparing with the sorted copy shows that the load didn't drop at any session; equal loads
    // are allowed.
    expect(own).toEqual(own.toSorted((a, b) => a - b));
    // A start at 40 kg would have to end above 44.
    expect(own.at(-1)).toBeGreaterThan((own[0] ?? 0) * 1.1);
  }
});

test('an explanation knows which of the exercises for its muscle this one is, and was last time', () => {
  const codes = ['BARBELL.BENCH.PRESS', 'DUMBBELL.BENCH.PRESS'];
  const [first, second] = codes.map((code) => log(7, code, 40, 8));
  // Both exercises go into one workout, in this order, since their places in it are what
  // `lastOrder` is compared with.
  const both = { ...first, workoutData: [first, second].flatMap((one) => one?.workoutData ?? []) };
  const { result } = make({ startingExerciseCodes: codes }, { ...newcomer, completedWorkouts: [both] });
  const insights = codes.map((code) => result.exercises.find((one) => one.code === code)?.weightInsight);
  expect(insights.map((insight) => insight?.params)).toMatchObject([
    { muscleGroup: { source: 'Chest' }, order: 1, lastOrder: 1 },
    { muscleGroup: { source: 'Chest' }, order: 2, lastOrder: 2 },
  ]);
});

test('muscles that worked yesterday rest, unless the person says that they have', () => {
  // Four leg exercises of three sets each, all a day old, so that the legs are clearly tired.
  const legs = ['BARBELL.SQUAT', 'ROMANIAN.DEADLIFT', 'LEG.PRESS', 'DUMBBELL.LUNGE'].map((code) =>
    log(1, code, 60, 8),
  );
  const context = { ...newcomer, completedWorkouts: legs };
  const buckets = (asked: Partial<OptimDemoInputs>) =>
    make(asked, context).result.exercises.map(({ primaryBucket }) => primaryBucket);
  // The "fresh" split chooses by recovery and leaves the legs out, while "lower" is an explicit
  // wish and wins over it.
  expect(buckets({ split: 'fresh' })).not.toContain('legs');
  expect(buckets({ split: 'lower' })).toContain('legs');
});

test('a group that can’t form, and time that isn’t filled, are said openly', () => {
  expect(
    make({}, newcomer, 'supersets').result.exercises.some(({ groupType }) => groupType === 'superset'),
  ).toBe(true);
  const circuit = make({ availableEquipmentCodes: [], bodyweightOnly: true }, newcomer, 'circuits');
  expect(circuit.notices).toContain('circuitLoadsOpen');
  // Arms alone, without equipment, can't fill 90 minutes, so the notice has to appear.
  const arms = { selectedMuscleBuckets: ['arms' as const], availableEquipmentCodes: [], durationMinutes: 90 };
  expect(make(arms).notices).toContain('durationShortfall');
  const extras = { cardioEnabled: true, mobilityCooldownEnabled: true, mobilityWarmupEnabled: true };
  // Checks that every phase occurs, not the order in which they come.
  expect(make(extras).result.exercises.map(({ phase }) => phase)).toEqual(
    expect.arrayContaining(['mobilityWarmup', 'strength', 'core', 'cardio', 'mobilityCooldown']),
  );
  // Without exercises tagged CARDIO the wish for cardio can't be met, and the result must say so.
  expect(
    make(extras, { ...newcomer, exercises: catalogue.filter((one) => !one.exerciseTags?.includes('CARDIO')) })
      .notices,
  ).toContain('cardioOmitted');
});

test('what is generated is planned, in the exercise’s own columns, and named after what it trains', () => {
  const { result } = make({ split: 'lower' });
  const { workoutData, missingCatalogCodes } = buildWorkoutDataFromOptim(
    result,
    buildCatalogByCode(catalogue),
  );
  expect(missingCatalogCodes).toEqual([]);
  // Takes the first entry with a weight column, whichever exercise it is.
  const squat = workoutData.find(({ exerciseData }) =>
    exerciseData?.some((set) => findMeasurement(set, 'WEIGHT')),
  );
  const set = squat?.exerciseData?.at(-1);
  // Compares the whole list, so an extra column or another order fails too.
  expect(set?.setMeasurements?.map(({ measurementCode }) => measurementCode)).toEqual([
    'WEIGHT',
    'REPS',
    'REST',
    'RPE',
  ]);
  // The generated numbers are a plan, so the logged values must still be null; otherwise the
  // workout would look done already.
  expect(set?.setMeasurements?.every(({ measurementValue }) => measurementValue === null)).toBe(true);
  expect(generateOptimWorkoutTitle(result, inEnglish)).toBe('Legs & Core');
  expect(generateOptimWorkoutTitle(make({ split: 'push' }).result, inEnglish, { split: 'push' })).toBe(
    'Push Day',
  );
  // With an empty catalogue no code can be found, and each exercise has to be reported as missing.
  const unknown = buildWorkoutDataFromOptim(result, new Map());
  expect(unknown.missingCatalogCodes).toHaveLength(result.exercises.length);
});

// The total doesn't rise steadily with time: 30 minutes hold 4 + 1 = 5 exercises but 31 only 3 + 1
// = 4, and 45 hold 6 but 46 only 5. The pairs 30/31 and 45/46 pin these edges.
test.each([
  [20, 2, 1],
  [30, 4, 1],
  [31, 3, 1],
  [45, 4, 2],
  [46, 4, 1],
  [60, 4, 2],
  [90, 9, 2],
  [120, 13, 2],
])('%i minutes hold %i and %i exercises', (minutes, nonCore, core) => {
  expect(calculateOptimExerciseCounts(minutes, 'general')).toEqual({ nonCore, core });
  // The goal muscleTone adds two and one, so 20 minutes hold 4 and 2 instead of 2 and 1.
  expect(calculateOptimExerciseCounts(minutes, 'muscleTone')).toEqual({
    nonCore: nonCore + 2,
    core: core + 1,
  });
});

test('a max fades with time, and one odd day doesn’t make it', () => {
  const day = (daysAgo: number, theoreticalMaxKg: number) => ({
    dateMs: NOW.getTime() - daysAgo * DAY_MS,
    theoreticalMaxKg,
    completedAsPrescribed: false,
    recommendedTheoreticalMaxKg: null,
    actualRpeMeasured: false,
  });
  // The last use is derived from the newest observation, so the fading is measured from there.
  const maxOf = (...observations: ReturnType<typeof day>[]) =>
    smoothedHistoricalMax(
      {
        observations,
        repObservations: [],
        lastMuscleOrder: 1,
        lastUsedAtMs: Math.max(...observations.map(({ dateMs }) => dateMs)),
      },
      NOW.getTime(),
    );
  // Four weeks without training still cost nothing.
  expect(maxOf(day(28, 100))?.maxKg).toBeCloseTo(100);
  expect(maxOf(day(180, 100))?.maxKg).toBeCloseTo(66.67);
  // A single day at 1000 among days at 100 is held to 110, and the flag tells that this happened.
  expect(maxOf(day(3, 100), day(2, 100), day(1, 1000))).toMatchObject({
    maxKg: 110,
    shortHistoryOutlierClamped: true,
  });
  // Filling the gap gives 0, 1, 2, 3, and going halfway to each value in turn gives 0, 0.5, 1.25,
  // 2.125.
  expect(
    interpolateAndSmooth([
      [0, 0],
      [3, 3],
    ]),
  ).toBeCloseTo(2.125);
  // Halfway steps would end at 1.25 here, yet 1 is expected, so the shorter series must not be
  // treated like the longer one.
  expect(
    interpolateAndSmooth([
      [0, 0],
      [2, 2],
    ]),
  ).toBe(1);
  // For a max of 100, 75 gives (100 / 75 - 1) * 30 = 10 repetitions. At the max itself that sum
  // would be 0, but 4 is expected, and a load above the max has no answer.
  expect([75, 100, 120].map((load) => repsForAdjustedWeight(100, 0, load))).toEqual([10, 4, null]);
});

// Rows with two facts test which reason wins: a transfer of 0.4 percent is too small to be named
// before the easing back in.
test.each([
  [{ earnedIncrease: true }, 'earned_increase'],
  [{ transferMultiplier: 1.04 }, 'sibling_transfer_up'],
  [{ transferMultiplier: 1.004, detrainingMultiplier: 0.99 }, 'easing_back_in'],
  [{ lastMuscleOrder: 2 }, 'fresh_muscle_earlier'],
  [{ lastMuscleOrder: 1 }, 'baseline'],
  [{ muscleOrder: 3, lastMuscleOrder: 3 }, 'order_neutral_progression'],
  [{ muscleOrder: 3 }, 'later_in_session'],
])('a load with %j is explained as %s', (facts, reason) => {
  // Neutral values, so that each row's facts alone decide the reason. `lastMuscleOrder` is left
  // out, as for an exercise without an earlier place.
  const plain = { muscleOrder: 1, transferMultiplier: 1, detrainingMultiplier: 1, earnedIncrease: false };
  const { reasonCode, message } = buildWeightInsight({ ...plain, ...facts });
  expect(reasonCode).toBe(reason);
  // The baseline is the one reason among these that comes without a message.
  expect(message === null).toBe(reason === 'baseline');
});

// The name alone is enough when there is no code, but a code that doesn't mention dumbbells
// overrules a name that does.
test.each([
  ['Dumbbell Bench Press', null, 'DUMBBELLS'],
  ['Incline Dumbbell Press', 'DUMBBELL.INCLINE.PRESS', 'DUMBBELLS'],
  ['Incline Dumbbell Press', 'INCLINE.PRESS', null],
  ['Bands Pull Apart', null, null],
  ['Foam Rolling Quads', null, 'FOAM_ROLLER'],
  ['EZ-Bar Curl', null, 'EZ_CURL_BAR'],
])('"%s" (%s) is done with %s', (name, code, equipment) => {
  expect(getOptimNameImpliedEquipmentCode(name, code)).toBe(equipment);
});

test('dumbbells come in given weights', () => {
  const kg = (load: number, mode: 'nearest' | 'atOrBelow') =>
    snapToStandardDumbbellWeight(load, 'metric', mode);
  // Too light a load gives null instead of the smallest dumbbell, and too heavy a one the
  // heaviest, 97.5.
  expect([
    kg(1.5, 'nearest'),
    kg(0.4, 'nearest'),
    kg(0.9, 'atOrBelow'),
    kg(11, 'atOrBelow'),
    kg(120, 'nearest'),
  ]).toEqual([1, null, null, 10, 97.5]);
  // 12.5 lb lies midway between 10 and 15 lb. Nearest goes up to 15 (6.804 kg), at or below goes
  // down to 10 (4.536 kg); the answer is in kilograms in both systems.
  const pounds = 12.5 / 2.204_622_62;
  expect(snapToStandardDumbbellWeight(pounds, 'imperial', 'nearest')).toBeCloseTo(6.804, 3);
  expect(snapToStandardDumbbellWeight(pounds, 'imperial', 'atOrBelow')).toBeCloseTo(4.536, 3);
  expect(isOptimHomeEquipmentCode(normalizeCode('mini-loop_bands'))).toBe(true);
});

test('injuries are kept once, in our spelling where we have one', () => {
  // Stored data may have any shape: a string instead of a list, a number and a blank all fall away
  // without an error.
  const none = getUserInjuryTracking({ injuryTracking: { enabledItems: 'x', customItems: [7, ' '] } });
  expect(none).toEqual({ enabledItems: [], customItems: [] });
  const knee = toggleInjuryEnabled(none, ' knee  PAIN ');
  expect(knee.enabledItems).toEqual(['Knee pain']);
  // Toggling a second time takes the item out again.
  expect(toggleInjuryEnabled(knee, 'Knee pain')).toEqual(none);
  // An unknown name is ignored by the toggle; only `addCustomInjury` brings in new ones.
  expect(toggleInjuryEnabled(none, 'Something else')).toEqual(none);
  // The second call differs in case and spacing only, so it must add nothing.
  const own = addCustomInjury(addCustomInjury(knee, 'Old  scar'), 'old scar');
  expect(own).toEqual({ enabledItems: ['Knee pain', 'Old scar'], customItems: ['Old scar'] });
  expect(getInjuryTrackingOptions(own)).toContain('Old scar');
  // Removal ignores case and clears the item from both lists, which leaves the state before it was
  // added.
  expect(removeCustomInjury(own, 'OLD SCAR')).toEqual(knee);
});
