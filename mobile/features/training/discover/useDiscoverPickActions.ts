/*
 * Maps a press on Discover content to a page of the app. For programs and workouts the data is
 * asked for as the press happens, and a program's page also gets a preview made from the item.
 * Programs asked for are remembered in a set outside the hook, so repeated presses on one do not
 * ask again.
 */
import { getWorkoutProgramByIdentifier } from '@corvanta/shared/src/api/client/getWorkoutProgramByIdentifier.generated';
import type {
  DiscoverContentItem,
  DiscoverSection,
} from '@corvanta/shared/src/training/discover/DiscoverFeed';
import { mapDiscoverProgramToWorkoutProgram } from '@corvanta/shared/src/training/discover/mapDiscoverProgramToWorkoutProgram';
import { useMemo } from 'react';
import { preload } from 'swr';
import { getWorkoutProgramByIdentifierQueryKey } from '#/lib/api/hooks/useGetWorkoutProgramByIdentifier.generated';
import { prefetchWorkoutDetail } from '#/features/training/workout-detail/prefetchWorkoutDetail';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/**
 * Programs under way or loaded since the app started, shared by all callers.
 */
const prefetched = new Set<string>();

/** Asks for a program before its page opens. A failure is tried again with the next one. */
export function prefetchProgramDetail(programId: string) {
  if (!programId || prefetched.has(programId)) return;
  // Noted before the request goes out, so a second call in the meantime does not ask again.
  prefetched.add(programId);
  const asking = preload(getWorkoutProgramByIdentifierQueryKey(programId), () =>
    getWorkoutProgramByIdentifier(programId),
  );
  Promise.resolve(asking).catch(() => prefetched.delete(programId));
}

/** People join once they have pages to open. */
export const canOpen = ({ contentType }: DiscoverContentItem) => contentType !== 'Creator';

/** What a press on an offer does. */
export function useDiscoverPickActions() {
  const navigation = useRootStackNavigation();
  // The actions keep their identity between renders as long as navigation does.
  return useMemo(
    () => ({
      openItem: (item: DiscoverContentItem) => {
        const { contentType, contentId } = item;
        if (contentType === 'Program') {
          prefetchProgramDetail(contentId);
          navigation.navigate('ProgramDetail', {
            programId: contentId,
            previewProgram: mapDiscoverProgramToWorkoutProgram(item),
          });
        } else if (contentType === 'Recipe') {
          // The id takes the slug's place where an item has none.
          navigation.navigate('NutritionRecipeDetail', { recipeId: contentId, slug: item.slug ?? contentId });
        } else {
          // Whatever is neither a program nor a recipe is opened as a workout, so a creator has to
          // be kept out with canOpen beforehand.
          prefetchWorkoutDetail(contentId);
          navigation.navigate('WorkoutDetail', { workoutId: contentId });
        }
      },
      openSection: ({ discoverSectionId, title }: DiscoverSection) =>
        navigation.navigate('DiscoverSection', { discoverSectionId, title: title ?? undefined }),
      openPrograms: () => navigation.navigate('MainTabs', { screen: 'ProgramsTab' }),
      editGoals: () => navigation.navigate('FitnessGoals'),
      openDiscover: () => navigation.navigate('MainTabs', { screen: 'DiscoverTab' }),
    }),
    [navigation],
  );
}
