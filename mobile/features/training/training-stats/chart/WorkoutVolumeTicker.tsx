import type { VolumePoint } from '@corvanta/shared/src/training/training-stats/volumeTrend';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface WorkoutVolumeTickerProps {
  points: readonly VolumePoint[];
  dateOf: (point: VolumePoint) => string;
  loadOf: (point: VolumePoint) => string;
}

/** The first workouts one by one, the latest on top, each against the one before. */
export const WorkoutVolumeTicker = ({ points, dateOf, loadOf }: WorkoutVolumeTickerProps) => (
  <View style={styles.rows}>
    {points
      .map((point, index) => (
        <View key={point.key} style={styles.row}>
          <Text color="textSecondary" style={styles.date}>
            {dateOf(point)}
          </Text>
          <Text variant="numberSmall">{loadOf(point)}</Text>
          <View style={styles.change}>
            <Change now={point.volumeKg} before={points[index - 1]?.volumeKg} />
          </View>
        </View>
      ))
      .toReversed()}
  </View>
);

function Change({ now, before }: { now: number; before: number | undefined }) {
  if (before === undefined || now === before) return null;
  return now > before ? (
    <Icon name="arrow-up" size={16} color="success" />
  ) : (
    <Icon name="arrow-down" size={16} color="textSecondary" />
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  date: { flex: 1 },
  change: { width: 20, alignItems: 'center' },
});
