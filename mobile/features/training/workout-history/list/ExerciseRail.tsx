import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { getExerciseThumbLookup } from '@corvanta/shared/src/workout/entryMedia';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import {
  getCountableWorkoutExercises,
  getResolvedWorkoutExerciseCode,
} from '@corvanta/shared/src/workout/workoutDataTypes';
import { StyleSheet, View } from 'react-native';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

const PICTURE = 40;
/** A narrow phone has room for them. */
const MOST = 6;

/** The exercises of a past workout; those in which a record was set say so. */
export function ExerciseRail({ workout }: { workout: Workout }) {
  const { t } = useLocalization();
  const { surface, warning, background } = useThemeColors();
  const entries = getCountableWorkoutExercises(workout.workoutData ?? []);
  const withRecord = new Set(
    workout.workoutAchievements?.flatMap(({ exerciseCode }) => normalizeCode(exerciseCode ?? '') || []),
  );
  const shown = entries.slice(0, entries.length > MOST ? MOST - 1 : MOST);
  const more = entries.length - shown.length;
  if (entries.length === 0) return null;
  return (
    <View aria-hidden style={styles.rail}>
      {shown.map((entry, index) => (
        <View key={index}>
          <EntryPicture lookup={getExerciseThumbLookup(entry)} size={PICTURE} />
          {withRecord.has(normalizeCode(getResolvedWorkoutExerciseCode(entry))) && (
            <View style={[styles.record, { backgroundColor: warning }]}>
              <Text variant="tabLabel" color={background} allowFontScaling={false} style={styles.recordText}>
                {t('PR')}
              </Text>
            </View>
          )}
        </View>
      ))}
      {more > 0 && (
        <View style={[styles.more, { backgroundColor: surface }]}>
          <Text variant="labelSmall" color="textSecondary" maxFontSizeMultiplier={1.2}>
            +{more}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  rail: { flexDirection: 'row', gap: spacing.sm },
  record: { position: 'absolute', top: -4, right: -4, paddingHorizontal: 4, borderRadius: 6 },
  recordText: { fontSize: 9, lineHeight: 13 },
  more: { width: PICTURE, height: PICTURE, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
});
