import type { WearableSleep } from '@corvanta/shared/src/health/WearableHealth';
import { STAGE_STYLE } from '@corvanta/shared/src/health/wearableStyles';
import { formatDurationReadable } from '@corvanta/shared/src/training/measurements/measurementDuration';
import { StyleSheet, View } from 'react-native';
import { ShareBar } from '#/components/stats/ShareBar';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

const STAGES = ['deep', 'light', 'rem', 'awake'] as const;

/** What a night was made of. */
export function SleepStages({ sleep }: { sleep: WearableSleep | null | undefined }) {
  const { t } = useLocalization();
  const stages = STAGES.flatMap((key) => {
    const share = sleep?.[`${key}Minutes`] ?? 0;
    return share > 0 ? [{ key, share, ...STAGE_STYLE[key] }] : [];
  });
  if (stages.length === 0) return null;
  return (
    <View style={styles.stages}>
      <ShareBar segments={stages} />
      <View style={styles.legend}>
        {stages.map(({ key, share, label, color }) => (
          <View key={key}>
            <View style={styles.name}>
              <View style={[styles.dot, { backgroundColor: color }]} />
              <Text variant="caption" color="textSecondary">
                {t(label)}
              </Text>
            </View>
            <Text variant="labelSmall">{formatDurationReadable(share * 60)}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stages: { gap: spacing.sm },
  legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing.sm },
  name: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
