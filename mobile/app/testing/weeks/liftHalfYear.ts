/*
 * Lives through 52 sessions of one lifter drawn from a seed and checks, with laws, the weights
 * that the progression code plans for them. Each session moves the clock and the place in the
 * program, plans the day, checks that plan and then lifts it set by set. What was lifted goes to
 * the front of the logs, and the next plan is made from a history of those logs, so later checks
 * depend on earlier sessions. One mutable lifter object carries the clock, the program, the logs
 * and the chance from step to step.
 */
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { findMeasurement, readNumber } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { suggestTrainingMax } from '@corvanta/shared/src/training/optim/suggestTrainingMax';
import { buildProgramWeeks } from '@corvanta/shared/src/training/programs/editing/buildProgramWeeks';
import { holdWrittenWeights } from '@corvanta/shared/src/training/programs/editing/holdWrittenWeights';
import { releaseHeavyLifts } from '@corvanta/shared/src/training/programs/editing/releaseHeavyLifts';
import { defaultIncrementForExercise } from '@corvanta/shared/src/training/progression/defaultIncrement';
import { loadAbove, loadAtMost } from '@corvanta/shared/src/training/progression/loadSteps';
import { workoutProgressionHistory } from '@corvanta/shared/src/training/progression/performanceHistory';
import { DAY_MS, estimatedMax, repsAtLoad } from '@corvanta/shared/src/training/progression/performanceModel';
import { planOpenExercise } from '@corvanta/shared/src/training/progression/planOpenExercise';
import { progressionAdditionalData } from '@corvanta/shared/src/training/progression/progressionEntry';
import { type Chance, createChance } from '@corvanta/shared/src/testing/chance';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { createOfflineWorkoutFromTemplate } from '@corvanta/shared/src/training/workout/log/createOfflineWorkoutFromTemplate';
import { replaceExercise } from '@corvanta/shared/src/training/workout/replaceExercise';
import { setOf, valuesOf } from '@corvanta/shared/src/training/workout/testing/setOf';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { holdLaws, liveByLaws } from './holdLaws';
import { liftHalfYearLaws, liftLaws, lightWeekLaws, writtenLaws } from './laws';

/**
 * Sessions are mostly three or four days apart, so 52 of them take about 182 days.
 */
const SESSIONS = 52;

/** Half a year of somebody with strength programs, who does what people do. Everything random comes from the seed. */
export function liftHalfYear(seed: number): void {
  const lifter = createLifter(createChance(seed));
  // The story is handed over while it is still empty, so the code below may only push to it. A new
  // array in lifter.story would not be the one that was given here.
  liveByLaws(`Lifter ${seed}`, lifter.story, () => {
    takeProgram(lifter);
    for (let session = 0; session < SESSIONS; session += 1) live(lifter);
    // Logs are kept with the latest first, so the last of these weights is the first that was
    // lifted.
    const weights = entriesOf(lifter.logs).map(liftedKgOf);
    holdLaws(liftHalfYearLaws, {
      isDiligent: lifter.isDiligent,
      firstKg: weights.at(-1) ?? 0,
      mostKg: Math.max(...weights),
    });
  });
}

type Lifter = ReturnType<typeof createLifter>;

const EXERCISES = ['BARBELL', 'DUMBBELLS', 'LEG_PRESS_MACHINE'] as const;

function createLifter(chance: Chance) {
  // Drawn first because the maximum below depends on it. All draws share one chance, so adding or
  // moving one changes what the existing seeds live through.
  const exerciseCode = chance.pick(EXERCISES);
  return {
    chance,
    /** Does all that is asked for. */
    isDiligent: chance.happens(0.2),
    now: Date.parse('2026-03-02T18:00:00Z'),
    system: chance.pick<MeasurementSystem>(['metric', 'imperial']),
    hasOtherUnits: false,
    maxKg: exerciseCode === 'DUMBBELLS' ? 10 + chance.below(25) : 40 + chance.below(120),
    exerciseCode: exerciseCode as string,
    days: [] as Workout[],
    place: 0,
    trainingMaxesKg: {} as Record<string, number>,
    /** What was lifted, the latest first. */
    logs: [] as Workout[],
    /** The repetitions that were written for each exercise of them. */
    ranges: new Map<WorkoutDataEntry, string>(),
    story: [] as string[],
  };
}

/** Their own program at first. Later ones come from a coach, who wrote them for many. */
function takeProgram(lifter: Lifter) {
  const { chance, exerciseCode, maxKg, now, logs, story, isDiligent } = lifter;
  const steps = stepsOf(lifter, exerciseCode);
  // Diligent lifters get only rules without written weights. They also never come back here,
  // because live has them train every time.
  const kind = chance.pick(isDiligent ? ['linear', 'auto'] : ['linear', 'auto', 'begins', 'wave', 'shares']);
  // Shares of a maximum are for few repetitions.
  const reps = chance.pick(kind === 'shares' ? ['5', '3-5'] : ['8-12', '5', '3-5', '10', '12-15']);
  // A first program starts from 0.3 of the maximum, later ones from 0.4 and with a wider spread. A
  // draw of 7 gives 0.4 + 0.7 = 1.1, which is more than this lifter can lift even once.
  const share = (logs.length > 0 ? 0.4 : 0.3) + 0.1 * chance.below(logs.length > 0 ? 8 : 3);
  // Only these two kinds have a weight written in the program. If no load is small enough, the 0
  // becomes null, so that the set counts as having no written weight.
  const writtenKg = kind === 'begins' || kind === 'wave' ? loadAtMost(share * maxKg, steps) || null : null;
  const prescription = {
    rule: kind === 'shares' ? 'percentTrainingMax' : kind === 'linear' ? 'linear' : 'auto',
    ...(kind === 'shares' && { trainingMaxPercents: [0.65, 0.75, 0.8] }),
  };
  const exerciseData = [1, 2, 3].map((setNumber) =>
    setOf({}, { WEIGHT: writtenKg, REPS: reps, RPE: 8 }, { setNumber }),
  );
  const day: Workout = { workoutData: [{ exerciseCode, exerciseData, additionalData: { prescription } }] };
  const built = buildProgramWeeks({
    weeks: [
      {
        workoutProgramDays: [
          { ...day, dayNumber: 1 },
          { ...day, dayNumber: 2 },
        ],
      },
    ],
    length: chance.pick([8, 12, 26]),
    deloadEvery: chance.pick([0, 4]),
    // The exercise can be ignored here, since the program contains only the one that these steps
    // were made for.
    stepsOf: () => steps,
    createId: () => '',
  });
  // A wave adds nothing, one increment and two increments in turn, then starts over. With 60 kg
  // and an increment of 2.5 kg, the weeks have 60, 62.5, 65 and 60 kg. Light weeks keep their
  // weight.
  const waves = built.map((week, index) => ({
    ...week,
    workoutProgramDays: (week.workoutProgramDays ?? []).map((one) => ({
      ...one,
      workoutData: (one.workoutData ?? []).map((entry) =>
        kind === 'wave' && !isLight(entry)
          ? withWritten(entry, (kg) => kg + (index % 3) * steps.incrementKg)
          : entry,
      ),
    })),
  }));
  const history = workoutProgressionHistory(logs);
  const weeks = releaseHeavyLifts(holdWrittenWeights(waves, [], now), history, now);
  // The clock has moved on by days before a later program is taken, so each program gets an id of
  // its own.
  const workoutProgramId = `program ${now}`;
  lifter.days = weeks.flatMap(({ workoutProgramDays }) =>
    (workoutProgramDays ?? []).map((one) => ({ ...one, workoutProgramId })),
  );
  lifter.place = 0;
  if (kind === 'shares') {
    const known = suggestTrainingMax({ exerciseCode, exerciseData }, history, {
      now,
      incrementKg: steps.incrementKg,
    });
    // Without a suggestion from the history, as in a first program, nine tenths of the real
    // maximum stand in: 90 kg for somebody who lifts 100 kg, rounded down to a load that exists.
    lifter.trainingMaxesKg = { [exerciseCode]: known?.trainingMaxKg ?? loadAtMost(0.9 * maxKg, steps) };
  }
  story.push(`${exerciseCode}, ${reps}, ${kind} ${writtenKg ?? ''}, can lift ${maxKg} kg`);
}

const withWritten = (entry: WorkoutDataEntry, change: (kg: number) => number): WorkoutDataEntry => ({
  ...entry,
  exerciseData: (entry.exerciseData ?? []).map((set) => {
    const { WEIGHT, ...others } = plannedOf(set);
    const kg = readNumber(WEIGHT);
    // A set without a written weight stays without one, because change is called only for a weight
    // that is neither null nor 0.
    return setOf({}, { WEIGHT: kg && change(kg), ...others }, set);
  }),
});

function live(lifter: Lifter) {
  const { chance, isDiligent, days, story } = lifter;
  const ways = {
    trains: 90,
    skips: 3,
    repeats: 2,
    restarts: 1,
    rests: 2,
    'changes units': 1,
    'gets a program': 2,
  };
  const doing = isDiligent ? 'trains' : chance.pickWeighted(ways);
  if (doing !== 'trains') story.push(doing);
  if (doing === 'skips') lifter.place += 1;
  // The place already points to the next session, so two back is the one before the last. From
  // place 5 they go on with day 3, and do days 3 and 4 again.
  if (doing === 'repeats') lifter.place = Math.max(0, lifter.place - 2);
  if (doing === 'restarts') lifter.place = 0;
  if (doing === 'changes units') {
    lifter.system = lifter.system === 'metric' ? 'imperial' : 'metric';
    // Stays true even if the units are changed back, because the logs then hold weights from both
    // systems.
    lifter.hasOtherUnits = true;
  }
  // Time passes before a new program is taken and before the day is trained, so both see the date
  // of this session.
  lifter.now += (doing === 'rests' ? chance.pick([7, 21, 56]) : chance.pick([3, 4])) * DAY_MS;
  if (doing === 'gets a program') takeProgram(lifter);
  // A program that is over begins again: with 16 days, place 16 is day 0. The days are read from
  // the lifter once more because takeProgram may just have replaced them.
  const day = lifter.days[lifter.place % lifter.days.length] ?? days[0];
  if (day) train(day, lifter);
  lifter.place += 1;
}

function train(day: Workout, lifter: Lifter) {
  const { chance, isDiligent, now, system: measurementSystem, logs, story, trainingMaxesKg } = lifter;
  const history = workoutProgressionHistory(logs);
  const programId = day.workoutProgramId ?? null;
  const mode = 'auto-progression' as const;
  const context = { mode, history, now, measurementSystem, equipmentFor, programId, trainingMaxesKg };
  const ways = { planned: 80, fails: 6, 'too heavy': 6, more: 4, less: 4 };
  const how = isDiligent ? 'planned' : chance.pickWeighted(ways);
  const log = createOfflineWorkoutFromTemplate(day, { workoutId: String(logs.length), nowMs: now });
  const workoutData = entriesOf([log]).map((written) => {
    const isExchanged = !isDiligent && chance.happens(0.05);
    const exerciseCode = chance.pick(EXERCISES);
    // The drawn exercise can be the same one again. The laws therefore compare exercise codes and
    // don't rely on this exchange.
    const open = isExchanged ? replaceExercise(written, { exerciseCode }) : written;
    let entry = planOpenExercise(open, context);
    story.push(
      `${plannedKgOf(entry)} kg of ${entry.exerciseCode} are planned${isLight(entry) ? ' for a light week' : ''}: ${how}`,
    );
    // Must come before the loop, which replaces the entry with plans that already know of lifted
    // sets.
    look(entry, open, lifter);
    // Each set that is done changes the plan of the next ones.
    for (const position of entry.exerciseData?.keys() ?? []) {
      // The sets are taken from the latest entry each time, because the plan made after the
      // previous set may have changed this one.
      const [sets, set] = [entry.exerciseData ?? [], entry.exerciseData?.[position]];
      const exerciseData = set ? sets.with(position, lift(set, entry, how, lifter)) : sets;
      entry = planOpenExercise({ ...entry, exerciseData }, context);
    }
    story.push(JSON.stringify(entry.exerciseData?.map((set) => Object.values(valuesOf(set)))));
    // The key is the very object that goes into the logs, and look finds it there by identity. A
    // copy of the entry in the logs would lose its range.
    lifter.ranges.set(entry, rangeOf(open));
    return entry;
  });
  // Strength grows with every session, whatever was lifted. Over 52 sessions this makes about 1.23
  // times the first maximum.
  lifter.maxKg *= 1.004;
  logs.unshift({ ...log, workoutData, workoutLogEndedAt: new Date(now).toISOString() });
}

/** At what is planned, before anything is lifted. */
function look(planned: WorkoutDataEntry, written: WorkoutDataEntry, lifter: Lifter) {
  const { logs, now, trainingMaxesKg, hasOtherUnits, ranges } = lifter;
  const { exerciseCode = '' } = planned;
  const steps = stepsOf(lifter, exerciseCode);
  const own = logs.filter((log) => entriesOf([log]).some((entry) => entry.exerciseCode === exerciseCode));
  // Light weeks are left out, so that their low weights don't pass for what the lifter usually
  // does.
  const full = entriesOf(own).filter((entry) => entry.exerciseCode === exerciseCode && !isLight(entry));
  const kg = plannedKgOf(planned);
  const { prescription } = progressionAdditionalData(planned);
  const { trainingMaxPercents = [] } = prescription ?? {};
  // The heaviest share, so 0.8 of a training maximum of 100 kg gives 80 kg. It is 0 when the rule
  // has no shares or the exercise has no training maximum, and the checks below take 0 as not
  // applying.
  const shareKg = Math.max(0, ...trainingMaxPercents) * (trainingMaxesKg[exerciseCode] ?? 0);
  // The best maximum that any full session points to. An RPE of 8 counts as two repetitions left.
  const shownKg = Math.max(
    0,
    ...full
      .flatMap(setsOf)
      .map(({ kg: weightKg, reps, rpe }) => estimatedMax({ weightKg, reps, rir: 10 - rpe })),
  );
  const range = rangeOf(written);
  const least = Number.parseInt(range);
  // For 8-12, least is 8 and goal is 12, but a linear rule asks only for the 8. A single number
  // such as 5 is both.
  const goal = prescription?.rule === 'linear' ? least : Number(range.split('-').at(-1));
  const writtenKg = plannedKgOf(written);
  // The maximum somebody needs to lift the planned weight for the fewest repetitions, to be
  // compared with what they have shown.
  const askedKg = estimatedMax({ weightKg: kg, reps: least });
  holdLaws(writtenLaws, {
    kg,
    isHeld: prescription?.rule === 'fixed',
    writtenKg,
    // In other units, it is the nearest that exists.
    offKg: hasOtherUnits ? loadAbove(writtenKg, steps) - loadAtMost(writtenKg, steps) : 0,
    mostShareKg:
      prescription?.rule === 'percentTrainingMax' && shareKg ? loadAbove(shareKg, steps) : Infinity,
    isBeginning: full.length > 0 && lifter.place === 0 && !shareKg,
    isExchanged: exerciseCode !== lifter.exerciseCode,
    isNew: full.length === 0,
    askedKg,
    shownKg,
  });
  const [last] = full;
  // Nothing is lighter than the lightest weight that there is.
  if (!last || kg <= loadAbove(0, steps) || prescription?.rule === 'fixed' || shareKg) return;
  // The latest full session and up to five before it. The heaviest weight among them counts as
  // usual, so one easy day doesn't lower it.
  const [lastKg = 0, ...earlierKg] = full.slice(0, 6).map(liftedKgOf);
  const usualKg = Math.max(lastKg, ...earlierKg);
  if (isLight(planned)) {
    return holdLaws(lightWeekLaws, { kg, usualKg });
  }
  const hasEffort = written.exerciseData?.some((set) => plannedOf(set)['RPE']) ?? false;
  // Only the sets at the heaviest weight of that session tell whether it was too much.
  const topSets = setsOf(last).filter((set) => set.kg === lastKg);
  // With a goal of 12, sets at RPE 10 were too hard up to 13 repetitions, but not if one reached
  // 14. The days off count from the latest log of any exercise, while the weights come from this
  // one.
  holdLaws(liftLaws, {
    // Pounds are rounded, and in other units the nearest weight that exists may be a little more.
    kg: (hasOtherUnits ? kg / 1.051 : kg) - 0.001,
    isSameWork: full.slice(0, 6).every((one) => ranges.get(one) === range),
    stepAboveKg: loadAbove(hasOtherUnits ? 1.051 * usualKg : usualKg, steps),
    usualKg,
    lastKg,
    // Who took less for once goes on where they were.
    backKg: Math.max(lastKg, earlierKg[0] ?? 0),
    hasFailed: topSets.some(({ reps }) => reps < least),
    wasTooHard: hasEffort && topSets.every(({ reps, rpe }) => rpe === 10 && reps < goal + 2),
    daysOff: (now - Date.parse(logs[0]?.workoutLogEndedAt ?? '')) / DAY_MS,
    askedKg,
    shownKg,
  });
}

function lift(
  set: ExerciseSet,
  { exerciseCode = '' }: WorkoutDataEntry,
  how: string,
  lifter: Lifter,
): ExerciseSet {
  const steps = stepsOf(lifter, exerciseCode);
  // On an exchanged exercise they can lift half as much.
  const maxKg = lifter.maxKg * (exerciseCode === lifter.exerciseCode ? 1 : 0.5);
  // When nothing is planned, they choose about 60 percent of their maximum, or the lightest load
  // if even that is too little for a step.
  const plannedKg =
    plannedKgOf({ exerciseData: [set] }) || loadAtMost(0.6 * maxKg, steps) || loadAbove(0, steps);
  // Takes the lower end of a range, so 8-12 asks for 8. Without a readable number it is 10.
  const wanted = Number.parseInt(String(findMeasurement(set, 'REPS')?.measurementPlaceholder)) || 10;
  const others = { more: loadAbove(plannedKg, steps), less: loadAtMost(0.85 * plannedKg, steps) };
  // Only the first set departs from the plan. The later ones follow what is planned after it,
  // which shows how the plan reacts.
  const WEIGHT = (set.setNumber === 1 && others[how as keyof typeof others]) || plannedKg;
  const possible = Math.max(1, Math.floor(repsAtLoad(maxKg, WEIGHT)));
  // Failing means three fewer than wanted but at least one: 8 become 5, and 3 become 1. Nobody
  // does more than their strength allows.
  const REPS = Math.min(possible, how === 'fails' ? Math.max(1, wanted - 3) : wanted);
  const RPE = how === 'fails' || how === 'too heavy' || REPS === possible ? 10 : 8;
  // The plan is kept beside the lifted values, as plannedOf and valuesOf read them separately.
  return setOf({ WEIGHT, REPS, RPE }, plannedOf(set), { ...set, setCompleted: true });
}

/**
 * The exercise code also serves as the name of its equipment, which is why EXERCISES lists
 * equipment.
 */
const equipmentFor = (exerciseCode: string) =>
  ({ exerciseCode, exerciseEquipment: { required: [exerciseCode] } }) as unknown as Exercise;
const stepsOf = ({ system }: Lifter, exerciseCode: string) =>
  defaultIncrementForExercise(equipmentFor(exerciseCode), system);

const entriesOf = (logs: readonly Workout[]) => logs.flatMap(({ workoutData = [] }) => workoutData);
const isLight = (entry: WorkoutDataEntry) => progressionAdditionalData(entry).prescription?.deload === true;
const plannedOf = ({ setMeasurements = [] }: ExerciseSet) =>
  Object.fromEntries(setMeasurements.map((one) => [one.measurementCode, one.measurementPlaceholder ?? null]));
/**
 * The heaviest planned weight, or 0 when no set has one. Callers use that 0 as no weight.
 */
const plannedKgOf = ({ exerciseData = [] }: WorkoutDataEntry) =>
  Math.max(0, ...exerciseData.map((set) => readNumber(plannedOf(set)['WEIGHT']) ?? 0));
const rangeOf = ({ exerciseData: [first] = [] }: WorkoutDataEntry) =>
  String(first && plannedOf(first)['REPS']);
/**
 * An undefined value would turn into NaN and carry through Math.max in the callers. Logged sets
 * get all three values from lift.
 */
const setsOf = ({ exerciseData = [] }: WorkoutDataEntry) =>
  exerciseData
    .map(valuesOf)
    .map(({ WEIGHT, REPS, RPE }) => ({ kg: Number(WEIGHT), reps: Number(REPS), rpe: Number(RPE) }));
const liftedKgOf = (entry: WorkoutDataEntry) => Math.max(0, ...setsOf(entry).map(({ kg }) => kg));
