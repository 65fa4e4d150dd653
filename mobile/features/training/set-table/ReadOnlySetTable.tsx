/*
 * Draws an exercise's sets as rows that can't be edited, using the same input component as
 * editable tables but with editing off. Each row has a badge, one cell per requested code and a
 * narrow column for the best-set mark. The badge combines the set's type, number, effort and its
 * outcome against the entry's prescription, while the cells take their values from shownValue.
 */
import { isLoadBesideBody } from '@corvanta/shared/src/training/measurements/enteredValue';
import { setOutcomeFor } from '@corvanta/shared/src/training/progression/planSets';
import { progressionAdditionalData } from '@corvanta/shared/src/training/progression/progressionEntry';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { getSetTypeColor, getSetTypeLabel } from '@corvanta/shared/src/training/workout/sets/setTypeBadge';
import { findMeasurement, readNumber } from '@corvanta/shared/src/training/measurements/measurementValue';
import { getDisplaySetNumber, isDropsetSubItem } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import type {
  ExerciseSet,
  MeasurementValue,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { MeasurementInput } from '#/components/amount-keyboard/MeasurementInput';
import { useLocalization } from '#/lib/localization/useLocalization';
import { isWeightMeasurementCode } from './measurementCodes';
import { getOutcomeColor } from './outcomeColor';
import { SetIndicator } from './SetIndicator';

interface ReadOnlySetTableProps {
  entry: WorkoutDataEntry;
  /** The columns, in order. */
  codes: readonly string[];
  measurementSystem: MeasurementSystem;
  /**
   * Reaches only the DISTANCE column; the other columns are given null as their preferred unit.
   */
  distanceUnit?: string | null | undefined;
  /**
   * Has to be the very object from entry.exerciseData, because rows compare by identity. A copy
   * with equal values marks no row.
   */
  bestSet?: ExerciseSet | null | undefined;
  /** Shows what is planned, as templates do. */
  isPlan?: boolean | undefined;
}

/** The sets of an exercise as they were done or are planned, to be looked at. */
export function ReadOnlySetTable({
  entry,
  codes,
  measurementSystem,
  distanceUnit,
  bestSet,
  isPlan = false,
}: ReadOnlySetTableProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  // An entry without sets yields an empty list, so the table draws nothing.
  const sets = entry.exerciseData ?? [];
  // The prescription belongs to the entry, not to a set, and each row's outcome is judged against
  // it.
  const { prescription } = progressionAdditionalData(entry);
  // The index serves as key and as the first half of the input id, so the first row's weight is
  // "0:WEIGHT". Set numbers would not do, as they can be absent.
  return sets.map((set, index) => {
    // Without a label the set is an ordinary one: the badge shows a number in the secondary text
    // colour. The number falls back from the display number to the stored one and then to the
    // position, so a third set with neither shows 3.
    const label = getSetTypeLabel(set.setType);
    return (
      <View key={index} style={[styles.row, set.setType === 'warmup' && styles.warmup]}>
        <View style={styles.badge}>
          <SetIndicator
            label={label && t(label)}
            color={label ? getSetTypeColor(set.setType, colors) : colors.textSecondary}
            setNumber={getDisplaySetNumber(sets, index) ?? set.setNumber ?? index + 1}
            setType={set.setType}
            rpeValue={readNumber(findMeasurement(set, 'RPE')?.measurementValue)}
            isDropSub={isDropsetSubItem(sets, index)}
            outcomeColor={getOutcomeColor(setOutcomeFor(set, prescription), colors)}
          />
        </View>
        {codes.map((code) => (
          <MeasurementInput
            key={code}
            inputId={`${index}:${code}`}
            measurementCode={code}
            value={shownValue(set, code, isPlan)}
            measurementSystem={measurementSystem}
            preferredUnit={code === 'DISTANCE' ? distanceUnit : null}
            allowZero={isLoadBesideBody(code)}
            isPerSide={entry.isWeightPerSide === true && isWeightMeasurementCode(code)}
            editable={false}
            fieldTone="bare"
          />
        ))}
        <View style={styles.best}>
          {set === bestSet && (
            <Text variant="tabLabel" color="textSecondary" maxFontSizeMultiplier={1.2}>
              {t('Best')}
            </Text>
          )}
        </View>
      </View>
    );
  });
}

/**
 * What was entered comes first, and a placeholder stands in only for plans. With no value and a
 * placeholder of 10, a plan shows 10 and a finished workout shows an empty cell. An entered 0 is
 * kept, since ?? passes over only null and undefined. A set that lacks the measurement gives null.
 */
function shownValue(set: ExerciseSet, code: string, isPlan: boolean): MeasurementValue {
  const { measurementValue, measurementPlaceholder } = findMeasurement(set, code) ?? {};
  return measurementValue ?? (isPlan ? (measurementPlaceholder ?? null) : null);
}

/**
 * The badge and best columns have fixed widths, and the latter is drawn even when empty, so the
 * measurement cells line up from row to row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 40 },
  warmup: { opacity: 0.7 },
  badge: { width: 42 },
  best: { width: 36, alignItems: 'center' },
});
