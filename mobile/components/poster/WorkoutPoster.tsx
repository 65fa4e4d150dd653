import { getCountableWorkoutExercises } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GlassBackdrop } from '../glass/GlassBackdrop';
import { useGlassPalette } from '../glass/useGlassPalette';
import { Card } from '../kit/Card';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { describeWorkout } from './describeWorkout';
import { ExerciseMosaic } from './ExerciseMosaic';
import { FramedCover, hasCover } from './FramedCover';
import { PosterViewsRatingChip } from './PosterViewsRatingChip';
import { POSTER_FRAMES, POSTER_RATIOS } from './posterVariants';
import { StartMark, StartWorkoutButton } from './StartWorkoutButton';
import type { WorkoutPosterCardProps } from './WorkoutPosterCardProps';

interface WorkoutPosterProps extends Omit<WorkoutPosterCardProps, 'variant'> {
  variant: keyof typeof POSTER_RATIOS;
}

const COVER_PIXELS = 800;

/** A workout's cover with its texts on it. Without a cover, its exercises stand there. */
export function WorkoutPoster({
  variant,
  title,
  description,
  image,
  badges,
  totalViews,
  ratingAverage,
  blurType = 'fade',
  isStarting,
  onPress,
  onStartPress,
  ...workout
}: WorkoutPosterProps) {
  const { t } = useLocalization();
  const isCompact = variant === 'compact';
  // Glass has the theme's colours; a picture darkens towards its texts.
  const ink = blurType === 'glass' ? 'text' : 'textOnImage';
  const entries = getCountableWorkoutExercises(workout.workoutData ?? []);
  const start = { variant, isStarting, compact: isCompact };
  const detail = describeWorkout(workout, t);
  return (
    <Card
      {...(!onPress &&
        onStartPress && {
          accessibilityLabel: t('Start {workout}', { workout: title }),
          accessibilityHint: detail,
        })}
      onPress={onPress ?? onStartPress}
      hasButtons={Boolean(onPress && onStartPress)}
      padding="p-0"
      style={[styles.poster, { aspectRatio: POSTER_RATIOS[variant] }]}
    >
      {hasCover(image) ? (
        <FramedCover
          image={image}
          frame={POSTER_FRAMES[variant]}
          pixels={COVER_PIXELS}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <ExerciseMosaic entries={entries} columns={variant === 'hero' ? 4 : 2} />
      )}
      <View style={styles.top}>
        {badges}
        <PosterViewsRatingChip {...{ totalViews, ratingAverage }} />
      </View>
      <View style={styles.bottom}>
        {blurType === 'glass' ? <GlassGround /> : <FadeGround />}
        <View style={styles.texts}>
          <Text variant={isCompact ? 'label' : 'h4'} color={ink} numberOfLines={2}>
            {title}
          </Text>
          {description && !isCompact ? (
            <Text variant="bodySmall" color={ink} numberOfLines={2}>
              {description}
            </Text>
          ) : null}
          {detail !== '' && (
            <Text variant="caption" color={ink} numberOfLines={1}>
              {detail}
            </Text>
          )}
        </View>
        {onPress ? (
          <StartWorkoutButton {...start} onPress={onStartPress} />
        ) : (
          onStartPress && <StartMark {...start} />
        )}
      </View>
    </Card>
  );
}

const FADE = ['rgba(0,0,0,0)', 'rgba(0,0,0,0.55)', 'rgba(0,0,0,0.78)'] as const;

const FadeGround = () => <LinearGradient colors={FADE} style={[StyleSheet.absoluteFill, styles.fade]} />;

function GlassGround() {
  const palette = useGlassPalette();
  return <GlassBackdrop palette={palette} />;
}

const styles = StyleSheet.create({
  poster: { overflow: 'hidden', justifyContent: 'space-between' },
  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6, padding: spacing.md },
  bottom: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.md, padding: spacing.md },
  // It begins above the texts, so that no edge shows.
  fade: { top: -spacing['3xl'] },
  texts: { flex: 1, gap: 2 },
});
