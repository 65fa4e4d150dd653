import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import {
  getExerciseThumbnailUrl,
  getPreferredExerciseMedia,
} from '@corvanta/shared/src/training/exercises/exerciseMedia';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorState } from '#/components/feedback/ErrorState';
import { SCROLL_REVEAL_HEADER_ROW_HEIGHT, ScrollRevealHeader } from '#/components/header/ScrollRevealHeader';
import { Bone } from '#/components/kit/Bone';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useUserGender } from '#/hooks/records/useUserGender';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { ExerciseActions } from './detail/ExerciseActions';
import { ExerciseHero } from './detail/ExerciseHero';
import { ExerciseSections } from './detail/ExerciseSections';
import { SkeletonCard } from './detail/SkeletonCard';
import { useExerciseDetail } from './detail/useExerciseDetail';
import { useHeroFrame } from './detail/useHeroFrame';
import { setExerciseDetailPreview } from './exerciseDetailPreview';
import { describeExercise } from './list/describeExercise';

const POSTER_WIDTH = 800;

/** One exercise: how it is done, what it trains and needs, and what the person has achieved in it. */
export function ExerciseDetailScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const gender = useUserGender();
  const { exerciseCode, exerciseName, creatorProfileId } = useRootRouteParams<'ExerciseDetail'>();
  const { shown, exercise, isLoading, hasFailed, retry, videoGroups, related } =
    useExerciseDetail(exerciseCode);
  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(contentOffset.y));

  const name = nameExercise({ exerciseCode, exerciseName: shown?.exerciseName ?? exerciseName }, t);
  const posterUrl = shown && getExerciseThumbnailUrl(shown, gender, POSTER_WIDTH);
  // Most exercises have a picture, so the page keeps the place of one until it knows.
  const isUnknown = !shown && isLoading;
  const frame = useHeroFrame(isUnknown || videoGroups.length > 0 || Boolean(posterUrl));
  const open = (other: ExerciseListItem) => {
    if (!other.exerciseCode) return;
    setExerciseDetailPreview(other);
    navigation.push('ExerciseDetail', { exerciseCode: other.exerciseCode });
  };

  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScrollRevealHeader
        scrollY={scrollY}
        revealAt={frame.end - top - SCROLL_REVEAL_HEADER_ROW_HEIGHT}
        title={name}
        right={<ExerciseActions exercise={shown} />}
      />
      <Animated.ScrollView
        onScroll={onScroll}
        scrollEventThrottle={16}
        contentContainerStyle={{ paddingBottom: bottom + 32 }}
      >
        <ExerciseHero
          {...{ videoGroups, posterUrl, frame, isUnknown }}
          firstCreatorId={
            creatorProfileId ?? getPreferredExerciseMedia(shown?.exerciseMedia, gender)?.creatorProfileId
          }
        />
        <View style={styles.content}>
          <View style={styles.title}>
            {isUnknown && !exerciseName ? <Bone width="60%" height={32} /> : <Text variant="h1">{name}</Text>}
            {shown && <Text color="textSecondary">{describeExercise(shown, t)}</Text>}
          </View>
          {hasFailed && <ErrorState title={t('This exercise could not be loaded')} onRetry={retry} />}
          {exercise && <ExerciseSections exercise={exercise} related={related} onOpen={open} />}
          {isLoading && <LoadingSections />}
        </View>
      </Animated.ScrollView>
    </View>
  );
}

const LoadingSections = () => (
  <SkeletonCard>
    <Bone width="45%" height={18} />
    <Bone height={64} delay={120} />
    <Bone width="80%" delay={240} />
  </SkeletonCard>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { ...pageColumn, paddingVertical: spacing.lg, gap: spacing.xl },
  title: { gap: spacing.xs },
});
