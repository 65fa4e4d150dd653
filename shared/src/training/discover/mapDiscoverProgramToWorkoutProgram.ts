import type { WorkoutProgram } from '../programs/WorkoutProgram.ts';
import type { DiscoverContentItem } from './DiscoverFeed.ts';

/** The item's own words, else why it is offered. */
export const getDiscoverSupportingText = ({ description, reasonText, subtitle }: DiscoverContentItem) =>
  description ?? reasonText ?? subtitle ?? null;

/** What a program's page shows until the whole program has come. */
export const mapDiscoverProgramToWorkoutProgram = (item: DiscoverContentItem): WorkoutProgram => ({
  workoutProgramId: item.contentId,
  programTitle: item.title ?? null,
  programDescription: getDiscoverSupportingText(item),
  programSlug: item.slug ?? null,
  programExperienceLevel: item.programExperienceLevel ?? null,
  creatorProfile: item.creatorProfile ?? null,
  programBackgroundImage: item.heroImage ?? item.image ?? null,
  totalViews: item.totalViews ?? null,
  ratingAverage: item.ratingAverage ?? null,
  ratingCount: item.ratingCount ?? null,
  totalWeeks: item.totalWeeks ?? null,
  totalDays: item.totalDays ?? null,
  programPriceUSDCents: item.programPriceUSDCents ?? null,
});
