/*
 * Works out the shape of a timed session and puts it into words. Entries are gathered into groups,
 * a group is laid out as steps, the steps become segments of work and recovery, and the segments
 * are added up into a blueprint, from which the summary line is written. A program is judged by
 * the blueprints of its days. Null means throughout that there is nothing to lead by the clock,
 * and callers have to expect it.
 */
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { clockText } from '../../units/formatDuration.ts';
import { groupBy } from '../../utils/groupBy.ts';
import type { HeartRateTarget } from '../../health/HeartRateTarget.ts';
import type { IntervalPhase } from '../workout/intervalTargets.ts';
import type { ExerciseGroupType, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { isCountableWorkoutExercise } from '../workout/workoutDataTypes.ts';
import { canStartIntervalWorkoutGroup, getDefaultIntervalOrderMode } from './intervalGroups.ts';
import { buildIntervalWorkoutSteps, type IntervalOrderMode, type IntervalStep } from './intervalSteps.ts';

export type IntervalSegmentKind = 'warmup' | 'work' | 'recovery' | 'cooldown';

export const INTERVAL_SEGMENT_COLORS: Readonly<Record<IntervalSegmentKind, string>> = {
  warmup: '#F59E0B',
  work: '#8B5CF6',
  recovery: '#3B82F6',
  cooldown: '#06B6D4',
};

export const INTERVAL_SEGMENT_LABELS: Readonly<Record<IntervalSegmentKind, Phrase>> = {
  warmup: phrase('Warm-up'),
  work: phrase('Work'),
  recovery: phrase('Recovery'),
  cooldown: phrase('Cool-down'),
};

/**
 * One stretch on the clock. A recovery carries the exercise and set number of the step that it
 * follows.
 */
export interface IntervalSegment {
  kind: IntervalSegmentKind;
  seconds: number;
  /**
   * For work the name of the exercise, for recovery the label of the rest. Empty where the step
   * has none.
   */
  label: string | Phrase;
  exerciseIndex: number | null;
  setNumber: number | null;
  /** The round, counting a work period with its recovery. */
  round: number | null;
  target: HeartRateTarget | null;
}

/** The shape of a timed session at a glance. */
export interface IntervalBlueprint {
  segments: IntervalSegment[];
  /**
   * The number of work segments. Warm-up and cool-down are not rounds.
   */
  rounds: number;
  /** Null where the periods differ. */
  workSeconds: number | null;
  /**
   * Null also where there is no recovery at all.
   */
  recoverySeconds: number | null;
  warmupSeconds: number;
  cooldownSeconds: number;
  totalWorkSeconds: number;
  totalRecoverySeconds: number;
  /**
   * All segments, recoveries included, but not the rest after the last step.
   */
  totalSeconds: number;
  /**
   * The first one found among the work segments; later ones may differ.
   */
  workTarget: HeartRateTarget | null;
  recoveryTarget: HeartRateTarget | null;
  workLabel?: Phrase;
  /** In small letters, as it stands within a line. */
  recoveryLabel: string | Phrase;
  /** The source says which period is what. */
  hasDeclaredPhases: boolean;
  mode: IntervalOrderMode;
}

export interface IntervalGroup {
  groupId: number;
  groupType: ExerciseGroupType | null;
  groupName: string | null;
  exercises: WorkoutDataEntry[];
}

/** The groups of a workout that can be led by the clock. */
export function getIntervalGroups(workoutData: readonly WorkoutDataEntry[]): IntervalGroup[] {
  // Entries without a group are dropped here, so the 0 below merely satisfies the type and gathers
  // nothing.
  const grouped = workoutData.filter(
    (entry) => entry.exerciseGroupId != null && isCountableWorkoutExercise(entry),
  );
  return [...groupBy(grouped, ({ exerciseGroupId }) => exerciseGroupId ?? 0)]
    .filter(([, exercises]) => canStartIntervalWorkoutGroup(exercises))
    .map(([groupId, exercises]) => ({
      groupId,
      groupType: exercises[0]?.exerciseGroupType ?? null,
      groupName: exercises[0]?.exerciseGroupName ?? null,
      exercises,
    }));
}

/**
 * Recovery has no phase of its own: it comes from the rest of a step.
 */
const KIND_OF_PHASE: Readonly<Record<IntervalPhase, IntervalSegmentKind>> = {
  Warmup: 'warmup',
  Work: 'work',
  Cooldown: 'cooldown',
};

/**
 * Steps without a declared phase count as work, so plain timed sets still make rounds.
 */
export const kindOfWork = (phase: IntervalPhase | null): IntervalSegmentKind =>
  phase ? KIND_OF_PHASE[phase] : 'work';

/** What work is called: by its phase, where it has one. */
export const labelOfWork = (phase: IntervalPhase | null = null): Phrase =>
  INTERVAL_SEGMENT_LABELS[kindOfWork(phase)];

/**
 * Each step gives one segment, or two if a rest follows. Two steps of 40 seconds with 20 of rest
 * become work, recovery, work: 100 seconds in all.
 */
function toSegments(steps: readonly IntervalStep[]): IntervalSegment[] {
  let round = 0;
  return steps.flatMap((step, index) => {
    const kind = kindOfWork(step.phase);
    const place = { exerciseIndex: step.exerciseIndex, setNumber: step.setNumber };
    // Raised before the segments are built, so that rounds start at 1 and a recovery shares the
    // number of its work. With a warm-up and two work steps, the rounds are null, 1 and 2.
    if (kind === 'work') round += 1;
    const work: IntervalSegment = {
      ...place,
      kind,
      seconds: step.targetSeconds,
      label: step.exercise.exerciseName ?? '',
      round: kind === 'work' ? round : null,
      target: step.heartRateTarget,
    };
    // After the last step there is no rest.
    if (step.restSeconds <= 0 || index === steps.length - 1) return [work];
    const recovery: IntervalSegment = {
      ...place,
      kind: 'recovery',
      seconds: step.restSeconds,
      label: step.restLabel ?? '',
      round: kind === 'work' ? round : null,
      target: step.restHeartRateTarget,
    };
    return [work, recovery];
  });
}

/**
 * An order passed in goes before the default, which depends on the type of the group and its
 * exercises. Null if the exercises yield no steps.
 */
export function buildIntervalSessionBlueprint(
  exercises: readonly WorkoutDataEntry[],
  orderMode?: IntervalOrderMode | null,
  groupType?: ExerciseGroupType | null,
): IntervalBlueprint | null {
  const mode = orderMode ?? getDefaultIntervalOrderMode(groupType, exercises);
  // The position serves as the key, which keeps entries with the same exercise code apart.
  const entries = exercises.map((exercise, index) => ({ entryKey: String(index), exercise }));
  const steps = buildIntervalWorkoutSteps(entries, mode);
  return steps.length === 0
    ? null
    : summarizeSegments(toSegments(steps), {
        mode,
        hasDeclaredPhases: steps.some(({ phase }) => phase !== null),
      });
}

/** Adds the segments of any timed session up. */
export function summarizeSegments(
  segments: IntervalSegment[],
  { mode, hasDeclaredPhases }: Pick<IntervalBlueprint, 'mode' | 'hasDeclaredPhases'>,
): IntervalBlueprint {
  const of = (kind: IntervalSegmentKind) => segments.filter((segment) => segment.kind === kind);
  const total = (list: readonly IntervalSegment[]) => list.reduce((sum, { seconds }) => sum + seconds, 0);
  // Compares all with the first. 40, 40, 40 gives 40; a single odd one, or an empty list, gives
  // null.
  const common = (list: readonly IntervalSegment[]) =>
    list[0] && list.every(({ seconds }) => seconds === list[0]?.seconds) ? list[0].seconds : null;
  const firstTarget = (list: readonly IntervalSegment[]) => list.find(({ target }) => target)?.target ?? null;
  const [work, recovery] = [of('work'), of('recovery')];
  return {
    segments,
    rounds: work.length,
    workSeconds: common(work),
    recoverySeconds: common(recovery),
    warmupSeconds: total(of('warmup')),
    cooldownSeconds: total(of('cooldown')),
    totalWorkSeconds: total(work),
    totalRecoverySeconds: total(recovery),
    totalSeconds: total(segments),
    workTarget: firstTarget(work),
    recoveryTarget: firstTarget(recovery),
    recoveryLabel: toWord(recovery.find(({ label }) => label)?.label),
    hasDeclaredPhases,
    mode,
  };
}

/**
 * Texts are put in small letters, while a phrase stays as it is. The search for a label passes
 * over empty ones, so without any the plain word for rest is used.
 */
const toWord = (label: string | Phrase | undefined) =>
  typeof label === 'string' ? label.toLowerCase() : (label ?? phrase('rest'));

/** The blueprint of the first group that can be led by the clock. */
export function getWorkoutIntervalBlueprint(
  workoutData: readonly WorkoutDataEntry[] | null | undefined,
  orderMode?: IntervalOrderMode | null,
): IntervalBlueprint | null {
  // Further groups of the same workout are ignored, so the totals are those of one group and not
  // of the whole workout.
  const [group] = getIntervalGroups(workoutData ?? []);
  return group ? buildIntervalSessionBlueprint(group.exercises, orderMode, group.groupType) : null;
}

export const isIntervalWorkout = (workoutData: readonly WorkoutDataEntry[] | null | undefined) =>
  getWorkoutIntervalBlueprint(workoutData) !== null;

/** What is read of a program: the entries of its days. */
type TrainingDays =
  | { programWeeks?: { workoutProgramDays?: { workoutData?: WorkoutDataEntry[] }[] | null }[] | null }
  | null
  | undefined;

/**
 * Days without entries are left out, so rest days do not weigh against a program when its interval
 * days are counted.
 */
const trainingDays = (program: TrainingDays) =>
  (program?.programWeeks ?? [])
    .flatMap((week) => week.workoutProgramDays ?? [])
    .flatMap(({ workoutData }) => (workoutData?.length ? [workoutData] : []));

export function isIntervalProgram(program: TrainingDays): boolean {
  const days = trainingDays(program);
  // Doubling the count compares with half without a fraction: 2 of 4 days pass, 2 of 5 do not. The
  // check for length is needed because 0 >= 0 would make an empty program pass.
  return days.length > 0 && days.filter(isIntervalWorkout).length * 2 >= days.length;
}

/** The most common blueprint among the program's days. Of equally common ones, the later. */
export function getProgramTypicalIntervalBlueprint(program: TrainingDays): IntervalBlueprint | null {
  // Days without a blueprint vanish here, as flatMap flattens the empty list.
  const blueprints = trainingDays(program).flatMap((day) => getWorkoutIntervalBlueprint(day) ?? []);
  // Days count as alike when they last equally long, even if their rounds differ.
  const byLength = [...groupBy(blueprints, ({ totalSeconds }) => totalSeconds).values()];
  // Groups stand in the order of their first day, and >= lets a later one replace an equally large
  // one. With > the earlier would win.
  const most = byLength.reduce<IntervalBlueprint[]>(
    (best, one) => (one.length >= best.length ? one : best),
    [],
  );
  // The last day of that group. Undefined, and so null, if no day had a blueprint.
  return most.at(-1) ?? null;
}

/**
 * Rounds first, so that 59.6 becomes 1:00, and keeps negative values at 0:00.
 */
export const formatIntervalClock = (seconds: number) => clockText(Math.max(0, Math.round(seconds)));

/**
 * At least 1, so that a session of 20 seconds does not read as 0 minutes.
 */
const minutesOf = (seconds: number) => Math.max(1, Math.round(seconds / 60));
export const formatIntervalMinutes = (seconds: number): Phrase =>
  phrase('{minutes} min', { minutes: minutesOf(seconds) });

/** Such as "8 × 0:40 · 0:20 rest · 10 min". */
export function formatIntervalSummary(blueprint: IntervalBlueprint): Phrase {
  const { rounds, workSeconds, recoverySeconds, recoveryLabel, hasDeclaredPhases, totalSeconds } = blueprint;
  const length = formatIntervalMinutes(totalSeconds);
  // A session of warm-up or cool-down alone has no rounds to speak of, so its length has to do.
  if (rounds === 0) return length;
  // Without declared phases, unequal periods may be any timed sets, so they are not called rounds.
  if (!hasDeclaredPhases && workSeconds === null) {
    return phrase('{count} timed sets · {length}', { count: rounds, length });
  }
  const head =
    workSeconds === null
      ? phrase('{count} rounds', { count: rounds })
      : phrase('{count} × {time}', { count: rounds, time: formatIntervalClock(workSeconds) });
  // Left out where recoveries differ or there are none, as no single time would be true of them.
  return recoverySeconds
    ? phrase('{head} · {time} {recovery} · {length}', {
        head,
        time: formatIntervalClock(recoverySeconds),
        recovery: recoveryLabel,
        length,
      })
    : phrase('{head} · {length}', { head, length });
}
