/*
 * Turns compact, hand-written plans into the workout entries of a template. toEntries goes through
 * a plan once and sends each kind of entry to its own builder. Plain exercises, groups, choices
 * and films all meet in toExerciseEntry, which looks the code up in the catalogue, and in
 * toMeasurements, which turns a target into measurement codes. An exercise code that the catalogue
 * lacks throws and stops the whole plan.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';
import type { VideoCue } from '@corvanta/shared/src/training/video-cues/VideoCue';
import type { ExercisePrescription } from '@corvanta/shared/src/training/progression/progressionEntry';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import type {
  ExerciseGroupType,
  ExerciseSet,
  MeasurementValue,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getCatalogue } from '../exercises/catalogue.ts';
import { MEDIA_FOLDER } from '../../api/content/content.ts';

/** What a set aims for: repetitions, a time, or a distance. */
export type Target = number | `${number}-${number}` | `${number}s` | `${number}min` | `${number}km`;

/** An exercise of the catalogue, its sets, what all or each of them aim for, and the seconds of rest after them. */
export type PlannedExercise = readonly [
  exerciseCode: string,
  sets: number,
  target: Target | readonly Target[],
  rest?: number,
  more?: { prescription?: ExercisePrescription; notes?: string; warmups?: number },
];

export type PlannedEntry =
  | PlannedExercise
  | { group: ExerciseGroupType; name?: string; of: readonly PlannedExercise[] }
  /** One of several exercises, picked when it comes up. */
  | { choice: string; of: readonly string[]; sets: number; target: Target; rest: number }
  | { note: string; text: string }
  /** A film to train along with, and a circuit of the exercises that it shows. */
  | { film: string; title: string; caption: string }
  /** An address, or one of our own videos below the content host. */
  | { video: string; caption: string; address: string };

/**
 * The tuples are readonly, and Array.isArray alone would not take them out of the union, so this
 * predicate does it for the checks on keys that follow.
 */
const isExercise = (entry: PlannedEntry): entry is PlannedExercise => Array.isArray(entry);

/** A plan as the entries of a template. */
export function toEntries(plan: readonly PlannedEntry[]): WorkoutDataEntry[] {
  const entries = plan.flatMap((planned, index): WorkoutDataEntry[] => {
    if (isExercise(planned)) return [toExerciseEntry(planned)];
    if ('group' in planned) {
      // The id comes from the place in the plan, so it is unique among the groups but may leave
      // gaps: a group, a plain exercise and another group give the ids 1 and 3.
      const group = {
        exerciseGroupId: index + 1,
        exerciseGroupType: planned.group,
        exerciseGroupName: planned.name ?? null,
      };
      return planned.of.map((exercise) => ({ ...toExerciseEntry(exercise), ...group }));
    }
    if ('film' in planned) return toFilm(planned, index);
    if ('choice' in planned) return [toChoice(planned, index)];
    if ('note' in planned) {
      const exerciseCode = `_CALLOUT_${index + 1}`;
      return [
        { workoutDataType: 'Callout', exerciseCode, exerciseName: planned.note, exerciseNotes: planned.text },
      ];
    }
    return [
      {
        workoutDataType: 'ExerciseVideo',
        exerciseCode: `_VIDEO_${index + 1}`,
        exerciseName: planned.video,
        additionalData: { exerciseLink: planned.address, caption: planned.caption },
      },
    ];
  });
  // Numbered only after flattening, since a group or a film gives several entries; the index used
  // above counts entries of the plan instead.
  return entries.map((entry, exerciseOrder) => ({ ...entry, exerciseOrder }));
}

function toFilm({ film, title, caption }: Extract<PlannedEntry, { film: string }>, index: number) {
  // Read from disk on each call and cast without a check of its shape; a missing file or broken
  // JSON throws.
  const cues = JSON.parse(readFileSync(join(MEDIA_FOLDER, `films/${film}.json`), 'utf8')) as VideoCue[];
  // A cue that runs from 20 to 50, with rest until 60, becomes one set of "30s" with 10 seconds of
  // rest.
  const circuit = cues.map(({ exerciseCode = '', startSeconds, endSeconds, restEndSeconds }) => ({
    ...toExerciseEntry([exerciseCode, 1, `${endSeconds - startSeconds}s`, restEndSeconds - endSeconds]),
    exerciseGroupId: index + 1,
    exerciseGroupType: 'CIRCUIT' as const,
    exerciseGroupName: title,
  }));
  const exerciseLink = `${CONTENT_HOST}films/${film}.mp4`;
  const video: WorkoutDataEntry = {
    workoutDataType: 'ExerciseVideo',
    exerciseCode: `_VIDEO_${index + 1}`,
    exerciseName: title,
    exerciseThumbnailUrl: `${CONTENT_HOST}covers/${film}-film.webp`,
    additionalData: { exerciseLink, caption, videoCues: cues },
  };
  return [video, ...circuit];
}

function toExerciseEntry([code, sets, target, rest = 0, more = {}]: PlannedExercise): WorkoutDataEntry {
  const exercise = getCatalogue().get(code);
  if (!exercise) throw new Error(`The catalogue has no exercise "${code}".`);
  const measured = exercise.exerciseMeasurements ?? [];
  const targets = [target].flat();
  // Targets are dealt out in turn: five sets with [5, 3, 2, 1, 1] take one each, while a single
  // '8-12' is a list of one and serves every set. An empty list finds nothing, and gives 0
  // repetitions.
  const planned = Array.from({ length: sets }, (_none, index) =>
    toMeasurements(targets[index % targets.length] ?? 0, measured, rest),
  );
  // Warm-ups aim for 8 repetitions and 60 seconds of rest, whatever the planned target is. They
  // come first in the numbering, so 2 of them and 5 planned sets make sets 1 to 7.
  const warmups = Array.from({ length: more.warmups ?? 0 }, () => toMeasurements(8, measured, 60));
  const exerciseData = [...warmups, ...planned].map((measurements, index): ExerciseSet => ({
    setNumber: index + 1,
    ...(index < warmups.length && { setType: 'warmup' }),
    setCompleted: false,
    setMeasurements: Object.entries(measurements).map(([measurementCode, measurementPlaceholder]) => ({
      measurementCode,
      measurementValue: null,
      measurementPlaceholder,
    })),
  }));
  return {
    exerciseCode: exercise.exerciseCode,
    exerciseName: exercise.exerciseName,
    ...(exercise.exerciseTypeCode && { exerciseTypeCode: exercise.exerciseTypeCode }),
    measurementTemplate: Object.keys(planned[0] ?? {}).map((measurementCode) => ({ measurementCode })),
    exerciseData,
    ...(more.notes && { exerciseNotes: more.notes }),
    ...(more.prescription && { additionalData: { prescription: more.prescription } }),
  };
}

/** An exercise that counts repetitions can also be done for a time. */
function toMeasurements(
  target: Target,
  measured: readonly string[],
  rest: number,
): Record<string, MeasurementValue> {
  const time = measured.includes('HOLD_DURATION') ? 'HOLD_DURATION' : 'DURATION';
  // '2min' becomes 120 seconds and '5km' a distance of 5. A range or a plain number doesn't match,
  // so the unit stays empty and the target counts as REPS.
  const [, amount = '', unit = ''] = /^([\d.]+)(s|min|km)$/.exec(String(target)) ?? [];
  const aimed: Record<string, MeasurementValue> =
    unit === 'km'
      ? { DISTANCE: Number(amount) }
      : unit
        ? { [time]: Number(amount) * (unit === 'min' ? 60 : 1) }
        : { REPS: target };
  // Whatever else the exercise measures stays open with null. REPS is dropped once the target has
  // a unit: an exercise measured in REPS and HOLD_DURATION keeps only HOLD_DURATION for '30s'.
  const others = measured.filter((code) => !(code in aimed) && (code !== 'REPS' || !unit));
  const loads = Object.fromEntries(others.map((code): [string, MeasurementValue] => [code, null]));
  // Later spreads win, so a rest above 0 also replaces a null REST that came from the measured
  // codes.
  return { ...loads, ...aimed, ...(rest > 0 && { REST: rest }) };
}

function toChoice(
  { choice, of, sets, target, rest }: Extract<PlannedEntry, { choice: string }>,
  index: number,
): WorkoutDataEntry {
  // Each option is built in full, so an unknown code fails here, although only the sets and the
  // template of the first one are kept.
  const options = of.map((code) => toExerciseEntry([code, sets, target, rest]));
  const { exerciseData = [], measurementTemplate = [] } = options[0] ?? {};
  return {
    workoutDataType: 'ExerciseList',
    exerciseCode: `_LIST_${index + 1}`,
    exerciseName: choice,
    measurementTemplate,
    exerciseData,
    additionalData: {
      exerciseListName: choice,
      exerciseListOptions: options.map(({ exerciseCode }) => ({ exerciseCode: normalizeCode(exerciseCode) })),
    },
  };
}
