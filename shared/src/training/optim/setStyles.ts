import type { OptimGoal } from '../progression/goals.ts';
import type { OptimDemoInputs } from './types.ts';

export interface SetStyle {
  sets: number;
  reps: number;
  restSeconds: number;
  rpe: number;
}

const style = (sets: number, reps: number, restSeconds: number, rpe: number): SetStyle => ({
  sets,
  reps,
  restSeconds,
  rpe,
});

/** By position in the session. The last one applies to all further exercises. */
const STYLES: Readonly<Record<OptimGoal, readonly SetStyle[]>> = {
  strength: [style(5, 5, 180, 8), style(4, 5, 180, 8), style(3, 8, 120, 8), style(3, 10, 90, 8)],
  bodybuilding: [style(4, 8, 120, 8), style(4, 8, 120, 8), style(3, 10, 90, 9), style(3, 12, 75, 9)],
  general: [style(4, 8, 120, 8), style(3, 8, 120, 8), style(3, 10, 90, 8), style(3, 12, 75, 8)],
  muscleTone: [style(3, 10, 75, 7), style(3, 12, 60, 7)],
  powerlifting: [style(6, 3, 240, 8), style(5, 4, 210, 8), style(4, 5, 180, 8), style(3, 8, 120, 8)],
  olympic: [style(8, 2, 120, 7), style(6, 3, 120, 7), style(5, 3, 120, 8), style(3, 5, 120, 8)],
};

const CORE: SetStyle = style(3, 12, 45, 8);

/** With little time, people rest less and do fewer sets, instead of leaving exercises out. */
function paceOf(minutes: number, goal: OptimGoal): { sets: number; leastSets: number; rest: number } {
  // Four minutes between the sets of three lifts are more than an hour.
  if (goal === 'powerlifting' && minutes > 45 && minutes < 75) return { sets: -1, leastSets: 3, rest: 0.75 };
  if (minutes <= 12) return { sets: -2, leastSets: 2, rest: 0.4 };
  if (minutes < 31) return { sets: -1, leastSets: 2, rest: 0.55 };
  return minutes <= 45 ? { sets: 0, leastSets: 2, rest: 0.8 } : { sets: 0, leastSets: 3, rest: 1 };
}

/** Fewer repetitions than these are for barbells: nobody pulls a cable down twice. */
const BARBELL_REPS = 5;

interface ExercisePlace {
  position: number;
  isCore: boolean;
  hasBarbell: boolean;
}

export function getSetStyle(
  { goal, experience, durationMinutes }: Pick<OptimDemoInputs, 'goal' | 'experience' | 'durationMinutes'>,
  { position, isCore, hasBarbell }: ExercisePlace,
): SetStyle {
  const styles = STYLES[goal];
  const usual = styles.at(-1) ?? CORE;
  const own = styles[position] ?? usual;
  const found = isCore ? CORE : own.reps < BARBELL_REPS && !hasBarbell ? usual : own;
  const pace = paceOf(durationMinutes, goal);
  // Beginners grow with fewer hard sets, and need more room to learn.
  const isBeginner = experience === 'beginner';
  return {
    reps: found.reps,
    sets: Math.max(pace.leastSets, found.sets + pace.sets - (isBeginner ? 1 : 0)),
    restSeconds: Math.round((found.restSeconds * pace.rest) / 5) * 5,
    rpe: found.rpe - (isBeginner ? 1 : 0),
  };
}
