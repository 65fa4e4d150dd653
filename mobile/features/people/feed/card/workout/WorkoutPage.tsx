import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FeedPicture } from '../FeedPicture';
import { WorkoutSourceChip } from '../source/WorkoutSourceChip';
import { ExerciseListItem } from './ExerciseListItem';
import type { WorkoutPageData } from './toWorkoutPages';
import { WorkoutMusclesPage } from './WorkoutMusclesPage';

export const PAGE_HEIGHT = 264;

interface WorkoutPageProps {
  page: WorkoutPageData;
  authorId: string | undefined;
  /** Where the workout came from. Pictures name it. */
  sourceUrl: string | null | undefined;
}

export function WorkoutPage({ page, authorId, sourceUrl }: WorkoutPageProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const ground = { borderRadius: themeShape.radii.md, backgroundColor: colors.surface };
  return (
    <View style={[styles.page, ground]}>
      {page.kind === 'media' && <FeedPicture asset={page.asset} />}
      {page.kind === 'media' && sourceUrl && <WorkoutSourceChip url={sourceUrl} />}
      {page.kind === 'muscles' && (
        <WorkoutMusclesPage muscleUsage={page.muscles} subjectCreatorProfileId={authorId} />
      )}
      {page.kind === 'exercise' && <ExerciseListItem entry={page.exercise} />}
      {page.kind === 'more' && (
        <View style={styles.more}>
          <Icon name="barbell-outline" size={32} color="textTertiary" />
          <Text variant="label" color="textSecondary">
            {page.count === 1 ? t('1 more exercise') : t('{count} more exercises', { count: page.count })}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { height: PAGE_HEIGHT, overflow: 'hidden' },
  more: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.md },
});
