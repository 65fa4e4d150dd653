import type { CreatorProfile } from '@corvanta/shared/src/account/CreatorProfile';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { workoutStatChips } from '@corvanta/shared/src/training/workout-summary/workoutStatChips';
import { getWorkoutDisplayTitle } from '@corvanta/shared/src/training/workout-title/getWorkoutDisplayTitle';
import { StyleSheet, View } from 'react-native';
import { HorizontalScroll } from '#/components/lists/HorizontalScroll';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { FigureRow } from './FigureRow';
import { WorkoutSourceLink } from './source/WorkoutSourceLink';
import { toWorkoutPages } from './workout/toWorkoutPages';
import { useResolvedWorkoutContent } from './workout/useResolvedWorkoutContent';
import { WorkoutPage } from './workout/WorkoutPage';

interface WorkoutBodyProps {
  workout: Workout;
  author: CreatorProfile | null | undefined;
}

const FIGURES = ['duration', 'volume', 'distance', 'prs'];
const MOST_FIGURES = 3;

/** A finished workout: its figures, and its photos, muscles and exercises to leaf through. */
export function WorkoutBody({ workout, author }: WorkoutBodyProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const content = useResolvedWorkoutContent(workout);
  const figures = workoutStatChips({ ...workout, ...content }, measurementSystem, 0)
    .filter(({ key }) => FIGURES.includes(key))
    .slice(0, MOST_FIGURES)
    .map(({ label, value, unit }) => ({ label: t(label), value, unit }));
  const pages = toWorkoutPages(content);
  const sourceUrl = workout.workoutSourceUrl;
  return (
    <>
      <View style={styles.texts}>
        <Text variant="h4" numberOfLines={2}>
          {getWorkoutDisplayTitle(workout, { t })}
        </Text>
        {workout.workoutDescription?.trim() && (
          <Text color="textSecondary" numberOfLines={3}>
            {workout.workoutDescription.trim()}
          </Text>
        )}
        {figures.length > 0 && <FigureRow figures={figures} />}
      </View>
      {pages.length > 0 && (
        <HorizontalScroll
          // A card that was added just now is the first thing to see, not one page back.
          key={pages[0]?.key}
          data={pages}
          keyExtractor={({ key }) => key}
          paging
          showDots
          gap={spacing.sm}
          contentPadding={spacing.lg}
          renderItem={({ item }) => (
            <WorkoutPage page={item} authorId={author?.creatorProfileId} sourceUrl={sourceUrl} />
          )}
        />
      )}
      {!pages.some(({ kind }) => kind === 'media') && <WorkoutSourceLink url={sourceUrl} />}
    </>
  );
}

const styles = StyleSheet.create({ texts: { gap: spacing.md, paddingHorizontal: spacing.lg } });
