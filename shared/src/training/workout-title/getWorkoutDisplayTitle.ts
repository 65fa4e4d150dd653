import { inEnglish, type Translate } from '../../localization/phrase.ts';
import { nameRecoveries } from '../workout/recoveryActivities.ts';
import type { Workout } from '../workout/Workout.ts';
import { getNetExerciseCount } from '../workout/workoutDataTypes.ts';
import { composePrimaryLabel } from './composePrimaryLabel.ts';
import { type RegionScores, scoreExerciseNames, scoreMuscles } from './scoreRegions.ts';
import { type PatternLabel, TRAINED_REGIONS, type TrainedRegion } from './trainedRegions.table.ts';

interface TitleOptions {
  /** Says a derived title in the reader's language. */
  t?: Translate;
  fallbackTitle?: string;
  /** Adds the day on which a log ended, for lists that name several alike. */
  includeWeekdayForLogs?: boolean;
  locale?: string;
}

/** A workout's own title, else what it was: "Sauna & Cold Plunge", "UPPER BODY", "PUSH + LEGS". */
export function getWorkoutDisplayTitle(
  workout: Workout | null | undefined,
  { t = inEnglish, fallbackTitle = t('Workout'), includeWeekdayForLogs = false, locale }: TitleOptions = {},
): string {
  if (!workout) return fallbackTitle;
  const own = workout.workoutTitle?.trim();
  if (own) return own;
  const title = nameRecovery(workout, t) ?? composePrimaryLabel(rankLabels(scoreWorkout(workout)), t);
  const endedAt = new Date(workout.workoutLogEndedAt ?? '');
  if (!includeWeekdayForLogs || Number.isNaN(endedAt.getTime())) return title;
  return `${title} (${endedAt.toLocaleDateString(locale, { weekday: 'long' })})`;
}

/** A workout of nothing but recovery is called after it. */
const nameRecovery = ({ workoutData }: Workout, t: Translate): string | null =>
  getNetExerciseCount(workoutData) > 0 ? null : nameRecoveries(workoutData ?? [], t);

function scoreWorkout({ muscleUsage, workoutData }: Workout): RegionScores {
  const scores = scoreMuscles(muscleUsage ?? []);
  return Object.keys(scores).length > 0 ? scores : scoreExerciseNames(workoutData ?? []);
}

/** From this share of the work on, a label stands for all of it. */
const DOMINANT = 0.75;
/** From this share on, a part is worth its name. */
const NOTABLE = 0.2;

/** What the title may say, the most fitting first; nothing where the whole body was trained. */
export function rankLabels(scores: RegionScores): PatternLabel[] {
  const regions = Object.entries(TRAINED_REGIONS).flatMap(([key, region]): [TrainedRegion, number][] => {
    const score = scores[key as keyof RegionScores] ?? 0;
    return score > 0 && region.label !== 'FULL BODY' ? [[region, score]] : [];
  });
  // The core has no label of its own, and what little remains would say the wrong thing.
  const all = Object.values(scores).reduce((sum, score) => sum + score, 0);
  if ((scores.core ?? 0) > all / 2) return [];
  const total = regions.reduce((sum, [, score]) => sum + score, 0);
  const shareOf = (isIn: (region: TrainedRegion) => boolean) =>
    regions.reduce((sum, [region, score]) => sum + (isIn(region) ? score : 0), 0) / total;
  const parts = [...new Set(regions.map(([{ label }]) => label))]
    .map((label) => ({ label, share: shareOf((region) => region.label === label) }))
    .toSorted((a, b) => b.share - a.share);

  const [first] = parts;
  if (!first) return [];
  if (first.share >= DOMINANT) return [first.label];
  if (shareOf(({ day }) => day === 'PUSH') >= DOMINANT) return ['PUSH'];
  if (shareOf(({ day }) => day === 'PULL') >= DOMINANT) return ['PULL'];
  const notable = parts.filter(({ share }) => share >= NOTABLE).map(({ label }) => label);
  const lower = shareOf(({ label }) => label === 'LEGS' || label === 'GLUTES');
  if (notable.length <= 2) return notable;
  if (lower <= 1 - DOMINANT) return ['UPPER BODY'];
  return lower >= DOMINANT ? ['LOWER BODY'] : [];
}
