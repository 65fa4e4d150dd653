import { formatSetsPrescription } from '@corvanta/shared/src/training/measurements/measurementFormat';
import type { WeightInsight } from '@corvanta/shared/src/training/optim/weightInsight';
import { weightInsightMeta, weightInsightTone } from '@corvanta/shared/src/training/optim/weightInsightLook';
import { getExerciseThumbLookup, nameEntry } from '@corvanta/shared/src/training/workout/entryMedia';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

interface MadeExerciseRowProps {
  entry: WorkoutDataEntry;
  insight: WeightInsight | undefined;
  isGrouped: boolean;
  onPress: () => void;
}

/** An exercise with its sets, and why its load went up or down. */
export function MadeExerciseRow({ entry, insight, isGrouped, onPress }: MadeExerciseRowProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const working = (entry.exerciseData ?? []).filter((set) => set.setType !== 'warmup');
  const insightMeta = insight && weightInsightMeta(t, insight);
  const { volume, load } = formatSetsPrescription(working, measurementSystem);
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityHint={t('Change this exercise')}
      onPress={onPress}
      style={styles.row}
    >
      <EntryPicture lookup={getExerciseThumbLookup(entry)} size={48} />
      <View style={styles.texts}>
        <Text variant="label">{nameEntry(entry, t)}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {[volume, load].filter(Boolean).join(' · ')}
        </Text>
        {insight?.message && (
          <View style={styles.insight}>
            <Icon name={weightInsightTone(insight.reasonCode).icon} size={14} color="primaryText" />
            <View style={styles.texts}>
              <Text variant="caption" color="textSecondary">
                {t(insight.message)}
              </Text>
              {insightMeta && (
                <Text variant="caption" color="textTertiary">
                  {insightMeta}
                </Text>
              )}
            </View>
          </View>
        )}
      </View>
      {isGrouped && <Icon name="link" size={16} color="textTertiary" />}
      <Icon name="ellipsis-horizontal" size={18} color="textTertiary" />
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  texts: { flex: 1 },
  insight: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, marginTop: spacing.xs },
});
