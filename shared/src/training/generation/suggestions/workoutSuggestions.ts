import { phrase, type Phrase } from '../../../localization/phrase.ts';
import type { MuscleBucket } from '../../optim/muscleBuckets.ts';
import type { SessionFocus, SuggestionSession } from './suggestionSessions.ts';
import { buildWeekSnapshot, type WeekSnapshot } from './weekSnapshot.ts';

/** A workout worth doing next. */
export interface WorkoutSuggestion {
  id: string;
  label: Phrase;
  /** What the generator is told, in the language that it reads. */
  prompt: string;
}

const suggest = (id: string, label: Phrase, prompt: string): WorkoutSuggestion => ({ id, label, prompt });

const QUICK = suggest('quick', phrase('20 minutes, no equipment'), '20 minutes full body without equipment');
const MOBILITY = suggest(
  'mobility',
  phrase('Easy day: core and stretching'),
  '20 minutes of core without equipment, with stretching',
);
const INTERVALS = suggest(
  'circuit',
  phrase('Circuit that gets you out of breath'),
  '30 minutes full body circuit',
);
const FULL_BODY = suggest('full', phrase('Full body'), 'full body workout');

/** For somebody of whom nothing is known yet. */
export const FALLBACK_SUGGESTIONS: readonly WorkoutSuggestion[] = [
  suggest('first', phrase('My first workout'), '30 minutes full body workout for a beginner with dumbbells'),
  QUICK,
  suggest('legs', phrase('Legs and core'), '45 minutes of legs and core'),
  suggest('push', phrase('Push day with dumbbells'), '45 minutes push workout with dumbbells'),
];

/** What usually follows a session of this focus. */
const NEXT: Readonly<Partial<Record<SessionFocus, WorkoutSuggestion>>> = {
  push: suggest('pull', phrase('Pull day'), 'pull workout'),
  pull: suggest('legs', phrase('Leg day'), 'leg workout'),
  legs: suggest('push', phrase('Push day'), 'push workout'),
  upper: suggest('lower', phrase('Lower body'), 'lower body workout'),
  core: FULL_BODY,
  cardio: FULL_BODY,
  mobility: FULL_BODY,
};

const BUCKET_LABELS: Readonly<Record<MuscleBucket, Phrase>> = {
  chest: phrase('More chest'),
  back: phrase('More back'),
  shoulders: phrase('More shoulders'),
  arms: phrase('More arms'),
  legs: phrase('More legs'),
  core: phrase('More core'),
};

const MOST = 4;
/** After that many days in a row, or sets in two days, a rest does more than another hard session. */
const MANY_DAYS = 4;
const MANY_SETS = 45;

/** The most fitting first. */
export function generateWorkoutSuggestions(
  sessions: readonly SuggestionSession[],
  nowMs: number,
  { hasEverCompletedWorkout }: { hasEverCompletedWorkout: boolean },
): readonly WorkoutSuggestion[] {
  if (!hasEverCompletedWorkout) return FALLBACK_SUGGESTIONS;
  const week = buildWeekSnapshot(sessions, nowMs);
  const isTired = week.consecutiveDays >= MANY_DAYS || week.acute48hSets >= MANY_SETS;
  const next = sessions[0] && NEXT[sessions[0].focus];
  const fitting = [
    isTired && MOBILITY,
    next,
    neglected(week),
    week.usesIntervals && INTERVALS,
    FULL_BODY,
    QUICK,
    !isTired && MOBILITY,
  ].filter((one): one is WorkoutSuggestion => Boolean(one));
  const minutes = Math.round(week.medianDurationMinutes / 5) * 5;
  return fitting
    .filter(({ id }, index) => fitting.findIndex((other) => other.id === id) === index)
    .slice(0, MOST)
    .map((one) =>
      /\d+ minutes/.test(one.prompt) ? one : { ...one, prompt: `${minutes} minutes ${one.prompt}` },
    );
}

/** The part of the body with the fewest sets, once there are enough sessions to compare. */
function neglected({ sessions, weeklyBucketSets }: WeekSnapshot): WorkoutSuggestion | null {
  if (sessions.length < 2) return null;
  const [least] = (Object.keys(weeklyBucketSets) as MuscleBucket[]).sort(
    (a, b) => weeklyBucketSets[a] - weeklyBucketSets[b],
  );
  return least ? suggest(least, BUCKET_LABELS[least], `workout for ${least}`) : null;
}
