import type { FoodQuestion } from '../tools/VoiceToolCall.ts';
import type { GptSet, GptWorkoutSnapshot } from '../workout/WorkoutSnapshot.ts';
import type { LiveGoal, LiveSnapshot, VoiceSurface } from './LiveSnapshot.ts';

/** What the phrase parsers know of the app. */
export interface ParseContext {
  surface: VoiceSurface;
  workout: {
    available: boolean;
    /** It has exercises. */
    loaded: boolean;
    started: boolean;
    restTimerRunning: boolean;
    /** The number of the exercise in front, else of the next one. */
    current: number | null;
    exercises: readonly KnownExercise[];
    lastLogged?: GptWorkoutSnapshot['lastLogged'];
  };
  weightUnit: 'kg' | 'lb';
  trayOpen: boolean;
  goals: readonly Pick<LiveGoal, 'name' | 'type'>[];
  foods: readonly string[];
  question?: FoodQuestion;
  routines?: readonly string[];
  justWeighed?: number;
}

export interface KnownExercise {
  index: number;
  name: string;
  sets: readonly KnownSet[];
  /** Only where distances are recorded. */
  distanceUnit?: string;
  /** Its sets last some time, instead of counting. */
  isTimed?: boolean;
}

export interface KnownSet {
  n: number;
  done: boolean;
  weight?: number;
  reps?: number;
}

export function toParseContext(snapshot: LiveSnapshot): ParseContext {
  const { surface, workout, measurementSystem, tray, goals, foods, question, routines, justWeighed } =
    snapshot;
  const open = workout.snapshot;
  const loaded = (open?.exercises.length ?? 0) > 0;
  return {
    surface,
    workout: {
      available: workout.available,
      loaded,
      started: loaded && open?.status !== 'not_started',
      restTimerRunning: workout.restTimerRunning,
      current: open?.current?.exercise ?? open?.next?.exercise ?? null,
      exercises: (open?.exercises ?? []).map(toKnownExercise),
      ...(open?.lastLogged && { lastLogged: open.lastLogged }),
    },
    weightUnit: measurementSystem === 'imperial' ? 'lb' : 'kg',
    trayOpen: tray !== null,
    goals: goals.filter(({ loggable }) => loggable).map(({ name, type }) => ({ name, type })),
    foods,
    ...(question && { question }),
    ...(routines && { routines }),
    ...(justWeighed && { justWeighed }),
  };
}

export const toKnownExercise = ({
  index,
  name,
  sets,
  tracks,
  distanceUnit,
}: GptWorkoutSnapshot['exercises'][number]): KnownExercise => ({
  index,
  name,
  sets: sets.map(readSet),
  ...(distanceUnit && { distanceUnit }),
  ...(tracks.some((word) => TIME_WORDS.has(word)) && { isTimed: true }),
});

const TIME_WORDS = new Set(['seconds', 'hold seconds']);

/** Weight and repetitions stand in the set's text: "60 kg × 8". */
function readSet({ n, done, target, logged }: GptSet): KnownSet {
  const text = (done ? (logged ?? target) : target) ?? '';
  const weight = /(-?\d+(?:\.\d+)?)\s*(?:lb|kg)\b/.exec(text)?.[1];
  const reps = (/×\s*(\d+)/.exec(text) ?? /^(\d+)\s+reps?\b/.exec(text))?.[1];
  return {
    n,
    done,
    ...(weight !== undefined && { weight: Math.abs(Number(weight)) }),
    ...(reps !== undefined && { reps: Number(reps) }),
  };
}
