import type { WorkoutActivityState } from '#/platform/live-activity/WorkoutActivityState';

/** The phone takes 4 KB, and wraps the record in some of its own. */
export const WORKOUT_ACTIVITY_PAYLOAD_BUDGET = 3800;

const TEXTS = [
  'workoutTitle',
  'currentExerciseName',
  'nextExerciseName',
  'nextSetLabel',
  'nextSetSummary',
  'followingExerciseName',
  'restLabel',
] as const satisfies readonly (keyof WorkoutActivityState)[];

/** In characters, from mild to rough. */
const TEXT_LIMITS = [80, 40, 20];

/** Fewer sets say nothing, and more have no room as dots. */
const FEWEST_DOTS = 2;
const MOST_DOTS = 8;

/** The size as the phone counts it: the record is text within text, and each slash gets a second character. */
export function getWorkoutActivityPayloadBytes(state: Partial<WorkoutActivityState>): number {
  const payload = JSON.stringify({
    attributes: { url: state.deepLinkUrl },
    contentState: { name: 'WorkoutActivity', props: JSON.stringify(state) },
  });
  return new TextEncoder().encode(payload.replaceAll('/', '\\/')).length;
}

/** The record in a size that the phone takes. First texts get shorter, then pictures go. Throws when that isn't enough. */
export function boundWorkoutActivityPayload(state: WorkoutActivityState): WorkoutActivityState {
  const fits = (one: WorkoutActivityState) =>
    getWorkoutActivityPayloadBytes(one) <= WORKOUT_ACTIVITY_PAYLOAD_BUDGET;
  const { length } = state.currentExerciseSets;
  const hasDots = length >= FEWEST_DOTS && length <= MOST_DOTS;
  let bounded: WorkoutActivityState = {
    ...state,
    currentExerciseSets: hasDots
      ? state.currentExerciseSets.map(({ setNumber, isCompleted }) => ({ setNumber, isCompleted }))
      : [],
  };
  for (const limit of TEXT_LIMITS) {
    if (fits(bounded)) return bounded;
    const shortened = TEXTS.map((field) => [field, shorten(bounded[field], limit)]);
    bounded = { ...bounded, ...Object.fromEntries(shortened) };
  }
  if (fits(bounded)) return bounded;
  bounded = { ...bounded, currentExerciseThumbnailFileUrl: null, brandIconFileUrl: null };
  if (fits(bounded)) return bounded;
  throw new Error('Workout Live Activity exceeds its native payload budget.');
}

/** By code points, so that no emoji is cut in half. */
function shorten(text: string | null, limit: number): string | null {
  const characters = Array.from(text ?? '');
  return characters.length > limit ? `${characters.slice(0, limit - 1).join('')}…` : text;
}
