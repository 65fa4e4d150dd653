import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { FeedPicture } from '../FeedPicture';
import { ExerciseListItem } from './ExerciseListItem';
import type { WorkoutPageData } from './toWorkoutPages';
import { WorkoutMusclesPage } from './WorkoutMusclesPage';

export const PAGE_HEIGHT = 264;

interface WorkoutPageProps {
  page: WorkoutPageData;
  authorId: string | undefined;
}

export function WorkoutPage({ page, authorId }: WorkoutPageProps) {
  const { colors, themeShape } = useMobileTheme();
  const ground = { borderRadius: themeShape.radii.md, backgroundColor: colors.surface };
  return (
    <View style={[styles.page, ground]}>
      {page.kind === 'media' && <FeedPicture asset={page.asset} />}
      {page.kind === 'muscles' && (
        <WorkoutMusclesPage muscleUsage={page.muscles} subjectCreatorProfileId={authorId} />
      )}
      {page.kind === 'exercise' && <ExerciseListItem entry={page.exercise} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { height: PAGE_HEIGHT, overflow: 'hidden' },
});
