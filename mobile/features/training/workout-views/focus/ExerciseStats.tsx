import {
  formatLastSetsLine,
  formatSetMeasurements,
} from '@corvanta/shared/src/training/measurements/measurementFormat';
import { getResolvedWorkoutExerciseCode } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useExerciseLastRecord } from '#/db/exercises/usePRChecker';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { useExerciseGuide } from '#/features/training/progression/useExerciseGuide';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { StatRow } from './StatRow';

/** What there is to beat: the last time's sets and the best one. */
export function ExerciseStats({ entryKey }: { entryKey: string }) {
  const { t } = useLocalization();
  const { text, textSecondary, warning } = useThemeColors();
  const { measurementSystem } = useAuth();
  const code = useEntryPart(entryKey, (entry) => entry && getResolvedWorkoutExerciseCode(entry));
  const { lastSets, personalBestData } = useExerciseLastRecord(code);
  // The card tells it along with its target.
  const isToldAbove = Boolean(useExerciseGuide(entryKey)?.last);
  const last = !isToldAbove && formatLastSetsLine(lastSets, measurementSystem);
  const best = formatSetMeasurements(personalBestData?.personalBestSet, measurementSystem, '');
  const colors = { textColor: text, secondaryColor: textSecondary };
  if (!last && !best) return null;
  return (
    <View style={styles.stats}>
      {last && (
        <StatRow
          {...colors}
          icon="time-outline"
          iconColor={textSecondary}
          label={t('Last time')}
          value={last}
        />
      )}
      {best && (
        <StatRow {...colors} icon="trophy-outline" iconColor={warning} label={t('Best set')} value={best} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ stats: { marginHorizontal: spacing.lg, marginTop: spacing.md, gap: 2 } });
