import { PixelRatio, StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { Card } from '../kit/Card';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { WaitingMark } from '../type/WaitingMark';
import { describeWorkout } from './describeWorkout';
import { FramedCover, hasCover } from './FramedCover';
import { StartMark, StartWorkoutButton } from './StartWorkoutButton';
import { WorkoutFaces } from './WorkoutFaces';
import type { WorkoutPosterCardProps } from './WorkoutPosterCardProps';

const COVER = { width: 72, height: 100 };

/** A workout in a list: its cover beside its texts, or its exercises below them. */
export function WorkoutListCard({
  title,
  description,
  image,
  badges,
  isStarting,
  isChosen,
  isUnsent,
  onPress,
  onStartPress,
  ...workout
}: Omit<WorkoutPosterCardProps, 'variant'>) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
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
      accentColor={isChosen ? colors.primary : undefined}
      style={styles.card}
    >
      <View style={styles.head}>
        {hasCover(image) && (
          <FramedCover
            image={image}
            frame="listCard"
            pixels={PixelRatio.getPixelSizeForLayoutSize(COVER.width)}
            style={[COVER, { borderRadius: themeShape.radii.md }]}
          />
        )}
        <View style={styles.texts}>
          {badges && <View style={styles.badges}>{badges}</View>}
          <Text variant="h4" numberOfLines={2}>
            {title}
          </Text>
          {description ? (
            <Text variant="bodySmall" color="textSecondary" numberOfLines={2}>
              {description}
            </Text>
          ) : null}
          <View style={styles.detail}>
            {detail !== '' && (
              <Text variant="bodySmall" color="textSecondary" numberOfLines={1} style={styles.shrinks}>
                {detail}
              </Text>
            )}
            {isUnsent && <WaitingMark />}
          </View>
        </View>
        {onPress ? (
          <StartWorkoutButton variant="list" isStarting={isStarting} onPress={onStartPress} />
        ) : (
          onStartPress && <StartMark variant="list" isStarting={isStarting} />
        )}
      </View>
      {!hasCover(image) && <WorkoutFaces {...workout} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  // Cards side by side are equally tall.
  card: { flexGrow: 1, gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  detail: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  shrinks: { flexShrink: 1 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginBottom: spacing.xs },
});
