import { clamp } from '../../utils/clamp.ts';
import type { OptimGoal } from '../progression/goals.ts';
import type { OptimDemoInputs } from './types.ts';
import { goalTier, type OptimExerciseProfile, tierOfTags } from './profiles.ts';

/** How many exercises fit into so many minutes: the first ones take the longest. */
export function calculateOptimExerciseCounts(
  minutes: number,
  goal: OptimGoal,
): { nonCore: number; core: number } {
  const less = minutes < 31 ? 4 : minutes <= 45 ? 2 : 0;
  const allowance = (full: number) => Math.max(full - less, 3);
  const [first, second, third, later, core] = [15, 12, 10, 7, 5].map(allowance) as [
    number,
    number,
    number,
    number,
    number,
  ];
  const counts = { nonCore: 2, core: 1 };
  if (minutes > first + second + core) counts.nonCore += 1;
  if (minutes > first + second + third + core) counts.nonCore += 1;
  if (minutes > first + second + third + later + core) {
    counts.core = 2;
    const left = minutes - (first + second + third + later + 2 * core);
    counts.nonCore += Math.floor(Math.max(0, left) / later);
  }
  if (goal === 'muscleTone') return { nonCore: counts.nonCore + 2, core: counts.core + 1 };
  // The great lifts train it, and need the time for themselves and what helps them.
  return goal === 'strength' ? { ...counts, core: 1 } : counts;
}

const SHORTEST_WITH_CORE = 15;

/** Two hours for the legs aren't more exercises for them, but longer rests and some more for the core. */
export const MOST_FOR_ONE_PART = 6;

export const isForOnePart = ({
  selectedMuscleBuckets: buckets,
  split,
}: Pick<OptimDemoInputs, 'selectedMuscleBuckets' | 'split'>) =>
  buckets.length > 0 ? buckets.filter((part) => part !== 'core').length < 2 : split === 'lower';

/** The same for parts of the body that the person has chosen. None means all. */
export function countExercisesFor(
  {
    selectedMuscleBuckets: buckets,
    split,
    goal,
  }: Pick<OptimDemoInputs, 'selectedMuscleBuckets' | 'split' | 'goal'>,
  minutes: number,
) {
  const counts = calculateOptimExerciseCounts(minutes, goal);
  // The whole body is legs, a push and a pull, before the core has its turn.
  if (buckets.length === 0 && split === 'fullBody' && counts.nonCore < 3)
    return { nonCore: 3, core: minutes < SHORTEST_WITH_CORE ? 0 : counts.core };
  if (buckets.length === 0 && split === 'lower' && counts.nonCore > MOST_FOR_ONE_PART)
    return { nonCore: MOST_FOR_ONE_PART, core: Math.max(3, counts.core) };
  if (buckets.length === 0) return counts;
  if (!buckets.includes('core')) {
    const all = counts.nonCore + counts.core;
    return { nonCore: buckets.length === 1 ? Math.min(MOST_FOR_ONE_PART, all) : all, core: 0 };
  }
  const all = counts.nonCore + counts.core;
  if (buckets.length > 1) {
    const core = Math.max(counts.core, Math.ceil(all / buckets.length));
    return { nonCore: all - core, core };
  }
  return { nonCore: 0, core: clamp(Math.floor(minutes / 4), 3, 10) };
}

/** So few exercises have no place for a small one. */
const FEW = 4;

/** Whether the exercise belongs at this place of a session, from 0. */
export function positionValid(
  profile: OptimExerciseProfile,
  goal: OptimGoal,
  position: number,
  requested: number,
  isRelaxed: boolean,
): boolean {
  const isCompetition = goal === 'olympic' || goal === 'powerlifting';
  const tier = goalTier(profile, goal) ?? (isCompetition ? tierOfTags(profile.tags) : Number.NaN);
  const leads = tier === 1 || (isRelaxed && tier === 2);
  switch (goal) {
    case 'bodybuilding':
      return position < Math.max(4, Math.ceil(requested * 0.6)) ? leads : tier === 2;
    case 'olympic':
      return position <= 1 ? leads : tier === Math.min(4, position);
    case 'powerlifting':
      return position <= 2 ? leads : tier === 2;
    case 'general':
      return position >= Math.min(3, requested) || (tier <= 2 && (profile.isMainLift || isRelaxed));
    case 'muscleTone':
      // Large movements cost the most energy, so small ones come last.
      return (
        position <= 1 || (position < Math.max(FEW, requested - 1) ? tier !== 1 : tier !== 1 && tier !== 2)
      );
    case 'strength':
      if (position === 0) return (tier === 1 && profile.isMainLift) || (isRelaxed && tier === 2);
      if (position === 1) return (tier <= 2 && profile.isMainLift) || (isRelaxed && tier === 2);
      // The lightest of the great lifts still has its place after two others.
      if (profile.movementPattern === 'vertical push' && position <= 3) return true;
      // A third heavy bar is too much, and a pulldown or a push-up isn't.
      return position <= Math.max(3, requested / 2)
        ? tier !== 1 || !profile.equipmentCodes.includes('BARBELL')
        : tier !== 1 && tier !== 2;
  }
}

export type FullBodyRole = 'lower' | 'push' | 'pull';

/** What a session for the whole body needs of the exercise. */
export function fullBodyRolesOf({ primaryBucket, tags }: OptimExerciseProfile): FullBodyRole[] {
  if (primaryBucket === 'legs') return ['lower'];
  const tagged: FullBodyRole[] = [
    ...(tags.includes('PULL_SPLIT') ? (['pull'] as const) : []),
    ...(tags.includes('PUSH_SPLIT') ? (['push'] as const) : []),
  ];
  if (tagged.length > 0) return tagged;
  if (primaryBucket === 'back') return ['pull'];
  return primaryBucket === 'chest' || primaryBucket === 'shoulders' ? ['push'] : [];
}
