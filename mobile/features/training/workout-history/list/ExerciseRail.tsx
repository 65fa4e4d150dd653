import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { doneSets } from '@corvanta/shared/src/workout/doneSets';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { getResolvedWorkoutExerciseCode } from '@corvanta/shared/src/workout/workoutDataTypes';
import { StyleSheet, View } from 'react-native';
import { WorkoutFaces } from '#/components/poster/WorkoutFaces';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What was done in a past workout; those in which a record was set say so. */
export function ExerciseRail({ workout }: { workout: Workout }) {
  const withRecord = new Set(
    workout.workoutAchievements?.flatMap(({ exerciseCode }) => normalizeCode(exerciseCode) || []),
  );
  const done = doneSets(workout.workoutData);
  return (
    <WorkoutFaces
      workoutData={done.length > 0 ? done : workout.workoutData}
      muscleUsage={workout.muscleUsage}
      badgeOf={(entry) =>
        withRecord.has(normalizeCode(getResolvedWorkoutExerciseCode(entry))) && <RecordBadge />
      }
    />
  );
}

function RecordBadge() {
  const { t } = useLocalization();
  const { warning, background } = useThemeColors();
  return (
    <View style={[styles.badge, { backgroundColor: warning }]}>
      <Text variant="tabLabel" color={background} allowFontScaling={false}>
        {t('PR')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { position: 'absolute', top: -4, right: -4, paddingHorizontal: spacing.xs, borderRadius: 6 },
});
