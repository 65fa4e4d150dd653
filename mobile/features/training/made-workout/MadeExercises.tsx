import { formatSetsPrescription } from '@corvanta/shared/src/measurements/measurementFormat';
import type { WeightInsight } from '@corvanta/shared/src/optim/weightInsight';
import { weightInsightTone } from '@corvanta/shared/src/optim/weightInsightLook';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { getExerciseThumbLookup } from '@corvanta/shared/src/workout/entryMedia';
import type { WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';
import { workoutExerciseDisplayName } from '@corvanta/shared/src/workout/workoutDataTypes';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

interface MadeExercisesProps {
  entries: readonly WorkoutDataEntry[];
  insights: ReadonlyMap<string, WeightInsight>;
}

/** The exercises of a made workout with their sets, and why a load went up or down. */
export function MadeExercises({ entries, insights }: MadeExercisesProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  return (
    <Card padding="px-4 py-1">
      {entries.map((entry, index) => {
        const working = (entry.exerciseData ?? []).filter((set) => set.setType !== 'warmup');
        const { volume, load } = formatSetsPrescription(working, measurementSystem);
        const insight = insights.get(normalizeCode(entry.exerciseCode));
        const isGrouped = entry.exerciseGroupId != null;
        const isWithNext = isGrouped && entries[index + 1]?.exerciseGroupId === entry.exerciseGroupId;
        return (
          <View key={`${entry.exerciseCode}-${index}`} style={styles.row}>
            <EntryPicture lookup={getExerciseThumbLookup(entry)} size={48} />
            <View style={styles.texts}>
              <Text variant="label">{workoutExerciseDisplayName(entry, t('Exercise'))}</Text>
              <Text variant="bodySmall" color="textSecondary">
                {[volume, load].filter(Boolean).join(' · ')}
              </Text>
              {insight?.message && (
                <View style={styles.insight}>
                  <Icon name={weightInsightTone(insight.reasonCode).icon} size={14} color="primaryText" />
                  <Text variant="caption" color="textSecondary" style={styles.texts}>
                    {t(insight.message)}
                  </Text>
                </View>
              )}
            </View>
            {isWithNext && <Icon name="link" size={16} color="textTertiary" />}
          </View>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  texts: { flex: 1 },
  insight: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 2 },
});
