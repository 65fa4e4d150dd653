import { getWorkoutMeasurementSchema } from '@corvanta/shared/src/training/measurements/measurementSchema';
import { isEmptyValue, shownMeasurements } from '@corvanta/shared/src/training/measurements/measurementValue';
import { isSharePlanned, withShownShares } from '@corvanta/shared/src/training/progression/trainingMaxShares';
import {
  getExerciseDisplayName,
  getExerciseThumbLookup,
} from '@corvanta/shared/src/training/workout/entryMedia';
import { getBestSet } from '@corvanta/shared/src/training/workout/sets/setScore';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getResolvedWorkoutExerciseCode } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { getDistanceUnit } from '#/features/training/set-table/getDistanceUnit';
import { MeasurementColumnHeader } from '#/features/training/set-table/MeasurementColumnHeader';
import { PrescriptionLine } from '#/features/training/set-table/PrescriptionLine';
import { ReadOnlySetTable } from '#/features/training/set-table/ReadOnlySetTable';
import { hasSpecialCard, SpecialWorkoutDataCard } from '#/features/training/set-table/SpecialWorkoutDataCard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

interface ExerciseCardProps {
  entry: WorkoutDataEntry;
  isWorkoutLog: boolean;
}

const PICTURE = 48;

/** An exercise of a workout with its sets: as they were done, or as they are planned. */
export function ExerciseCard({ entry: stored, isWorkoutLog }: ExerciseCardProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const colors = useThemeColors();
  const navigation = useRootStackNavigation();
  if (hasSpecialCard(stored)) return <SpecialWorkoutDataCard workoutData={stored} editable={false} />;
  const entry = isWorkoutLog ? stored : withShownShares(stored);
  const name = getExerciseDisplayName(entry, t);
  const exerciseCode = getResolvedWorkoutExerciseCode(entry);
  const columns = shownColumns(entry);
  const distanceUnit = getDistanceUnit(entry, measurementSystem);
  const sets = entry.exerciseData ?? [];
  const working = sets.filter(({ setType }) => setType !== 'warmup');
  const isShort = !isWorkoutLog && areAlike(sets);
  return (
    <Card padding="p-3" style={styles.card}>
      <PressableOpacity
        accessibilityLabel={t('Open {exercise}', { exercise: name })}
        disabled={!exerciseCode}
        onPress={() =>
          exerciseCode && navigation.navigate('ExerciseDetail', { exerciseCode, exerciseName: name })
        }
        style={styles.head}
      >
        <EntryPicture lookup={getExerciseThumbLookup(entry)} size={PICTURE} />
        <View style={styles.texts}>
          <Text variant="label" numberOfLines={2}>
            {name}
          </Text>
          {isShort && <PrescriptionLine sets={sets} measurementSystem={measurementSystem} colors={colors} />}
          {entry.exerciseTempo ? (
            <Text variant="bodySmall" color="textSecondary">
              {t('Tempo {tempo}', { tempo: entry.exerciseTempo })}
            </Text>
          ) : null}
          {entry.exerciseNotes?.trim() ? (
            <Text variant="bodySmall" color="textSecondary">
              {entry.exerciseNotes.trim()}
            </Text>
          ) : null}
        </View>
        {exerciseCode && <Icon name="chevron-forward" size={18} color="textTertiary" />}
      </PressableOpacity>
      {!isShort && columns.length > 0 && sets.length > 0 && (
        <View>
          <View style={styles.columns}>
            {columns.map(({ measurementCode }) => (
              <MeasurementColumnHeader
                key={measurementCode}
                code={measurementCode}
                measurementSystem={measurementSystem}
                isWeightPerSide={entry.isWeightPerSide === true}
                preferredUnit={measurementCode === 'DISTANCE' ? distanceUnit : null}
                isShareOfMax={!isWorkoutLog && isSharePlanned(entry)}
                colors={colors}
              />
            ))}
          </View>
          <ReadOnlySetTable
            entry={entry}
            codes={columns.map(({ measurementCode }) => measurementCode)}
            measurementSystem={measurementSystem}
            distanceUnit={distanceUnit}
            bestSet={isWorkoutLog && working.length > 1 ? getBestSet(working) : null}
            isPlan={!isWorkoutLog}
          />
        </View>
      )}
    </Card>
  );
}

/** A plan of equal sets is told in one line: "3 × 8–12". */
const areAlike = (sets: readonly ExerciseSet[]) => {
  const plans = sets.map(({ setType, setMeasurements }) =>
    JSON.stringify([
      setType ?? 'normal',
      setMeasurements?.map((one) => [one.measurementCode, one.measurementValue, one.measurementPlaceholder]),
    ]),
  );
  return plans.length > 0 && plans.every((plan) => plan === plans[0]);
};

/** Those that say something of a set. How hard it was and how long the rest was are told elsewhere. */
const shownColumns = (entry: WorkoutDataEntry) =>
  getWorkoutMeasurementSchema(entry).filter(
    ({ measurementCode: code }) =>
      code !== 'RPE' &&
      code !== 'REST' &&
      entry.exerciseData?.some((set) => {
        const shown = shownMeasurements(set)?.find((one) => one.measurementCode === code);
        return !isEmptyValue(shown?.measurementValue) || !isEmptyValue(shown?.measurementPlaceholder);
      }),
  );

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 48 },
  texts: { flex: 1, gap: 2 },
  // As wide as the sets' numbers before the columns and the mark of the best one after them.
  columns: { flexDirection: 'row', paddingLeft: 42, paddingRight: 36 },
});
