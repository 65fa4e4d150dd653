import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { getMeasurementDisplayName } from '@corvanta/shared/src/measurements/measurementUnit';
import { progressionExerciseName } from '@corvanta/shared/src/programs/progression/exerciseKey';
import type { ProgressionOccurrence } from '@corvanta/shared/src/programs/progression/progressionOccurrences';
import {
  applyProgressionTargets,
  withAddedSet,
} from '@corvanta/shared/src/programs/progression/progressionSets';
import {
  editableMeasurements,
  progressionTargetText,
  progressionTargetUnit,
} from '@corvanta/shared/src/programs/progression/progressionTargets';
import { isProgressionSet } from '@corvanta/shared/src/progression/progressionSets';
import { isSharePlanned, withStoredShares } from '@corvanta/shared/src/progression/trainingMaxShares';
import { withRule } from '@corvanta/shared/src/progression/writeTargets';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import type { ExerciseSet } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { changeWeeks, type OpenProgramStore } from '../openPrograms';
import { nameWeek } from './nameWeek';
import {
  applyTypedTargets,
  type EditView,
  fieldKey,
  isPercentField,
  type ProgressionPanel,
  toField,
} from './progressionView';

interface EditTargetsSheetProps {
  store: OpenProgramStore;
  dayNumber: number;
  panel: ProgressionPanel;
  setPanel: (change: (now: ProgressionPanel) => ProgressionPanel) => void;
  occurrences: readonly ProgressionOccurrence[];
  system: MeasurementSystem;
}

/** One exercise's targets in one week. */
export function EditTargetsSheet({
  store,
  dayNumber,
  panel,
  setPanel,
  occurrences,
  system,
}: EditTargetsSheetProps) {
  const { t } = useLocalization();
  const { view } = panel;
  const week = view.at === 'edit' ? occurrences.find((one) => one.weekId === view.weekId) : undefined;
  const edited = view.at === 'edit' && week?.exercises.find((one) => one.dataIndex === view.dataIndex);
  const sets = view.at === 'edit' ? (view.entry.exerciseData ?? []) : [];
  const close = () => setPanel((now) => ({ ...now, view: { at: 'compare' } }));
  const change = (part: Partial<EditView>) =>
    setPanel((now) => (now.view.at === 'edit' ? { ...now, view: { ...now.view, ...part } } : now));

  const apply = () => {
    if (view.at !== 'edit' || !week || !edited) return;
    if (week.lockReason) return change({ error: week.lockReason });
    const typed = applyTypedTargets(view, system);
    if ('error' in typed) return change({ error: typed.error });
    const { weekId, dataIndex, key } = view;
    const before = store.getSnapshot().draft.weeks;
    const written = withStoredShares(typed.entry);
    changeWeeks(store, (weeks) =>
      applyProgressionTargets(weeks, { weekId, dayNumber, dataIndex, key }, written),
    );
    const hasChanged = store.getSnapshot().draft.weeks !== before;
    const notice = t('Week {week} changed: {exercise}. Save the program to keep it.', {
      week: week.weekNumber,
      exercise: progressionExerciseName(edited.exercise),
    });
    setPanel((now) => ({ ...now, view: { at: 'compare' }, notice: hasChanged ? notice : null }));
  };
  return (
    <BottomSheet
      visible={view.at === 'edit'}
      onClose={close}
      title={edited ? t(progressionExerciseName(edited.exercise)) : undefined}
      subtitle={week && nameWeek(week, t)}
      keyboardAvoiding
    >
      {view.at === 'edit' && (
        <>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.sets}>
            {sets.some(isProgressionSet) && <LoadUnit {...{ system, view, change }} />}
            {sets.map((set, index) => (
              <SetFields key={index} {...{ set, index, system, view, change }} onDone={apply} />
            ))}
            <Button
              variant="secondary"
              icon="add"
              title={t('Add set')}
              disabled={withAddedSet(sets).length === sets.length}
              onPress={() => change({ entry: { ...view.entry, exerciseData: withAddedSet(sets) } })}
            />
          </ScrollView>
          <View style={styles.footer}>
            {view.error && (
              <Text accessibilityLiveRegion="polite" color="error">
                {t(view.error)}
              </Text>
            )}
            <Button size="lg" title={t('Apply')} onPress={apply} />
          </View>
        </>
      )}
    </BottomSheet>
  );
}

/** Weights are written as they are, or as shares of what each person can lift. */
function LoadUnit({ system, view, change }: Pick<SetFieldsProps, 'system' | 'view' | 'change'>) {
  const { t } = useLocalization();
  const choose = (unit: string) => {
    const texts = Object.entries(view.texts).filter(([key]) => !key.endsWith(':WEIGHT'));
    const entry = withRule(view.entry, unit === 'max' ? 'percentTrainingMax' : null);
    change({ entry, texts: Object.fromEntries(texts), error: null });
  };
  return (
    <SegmentedControl
      items={[
        { value: 'weight', label: progressionTargetUnit('WEIGHT', system) },
        { value: 'max', label: t('% of training max') },
      ]}
      value={isSharePlanned(view.entry) ? 'max' : 'weight'}
      onChange={choose}
    />
  );
}

interface SetFieldsProps {
  set: ExerciseSet;
  index: number;
  system: MeasurementSystem;
  view: EditView;
  change: (part: Partial<EditView>) => void;
  onDone: () => void;
}

function SetFields({ set, index, system, view, change, onDone }: SetFieldsProps) {
  const { t } = useLocalization();
  const measurements = editableMeasurements(set);
  const isSpecial = set.setType && set.setType !== 'normal';
  return (
    <View style={styles.set}>
      <Text variant="label">
        {[t('Set {number}', { number: index + 1 }), isSpecial && set.setType].filter(Boolean).join(' · ')}
      </Text>
      {measurements.length === 0 && <Text color="textSecondary">{t('Edited in the workout editor')}</Text>}
      <View style={styles.fields}>
        {measurements.map((measurement) => {
          const { measurementCode: code } = measurement;
          const field = toField(measurement, isSharePlanned(view.entry));
          const unit = isPercentField(field) ? '%' : progressionTargetUnit(code, system);
          const key = fieldKey(index, code);
          return (
            <View key={code} style={styles.field}>
              <Text variant="caption" color="textSecondary" numberOfLines={1}>
                {[t(phraseFromData(getMeasurementDisplayName(code))), unit && `(${unit})`].join(' ')}
              </Text>
              <FormInput
                accessibilityLabel={t('Set {number} {measurement}', {
                  number: index + 1,
                  measurement: code.toLowerCase(),
                })}
                value={view.texts[key] ?? progressionTargetText(field, system)}
                onChangeText={(text) => change({ texts: { ...view.texts, [key]: text }, error: null })}
                selectTextOnFocus
                keyboardType={code === 'REPS' ? 'number-pad' : 'numbers-and-punctuation'}
                returnKeyType="done"
                onSubmitEditing={onDone}
              />
            </View>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sets: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
  set: { gap: spacing.xs },
  fields: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  field: { flex: 1, minWidth: 88, gap: spacing.xs },
  footer: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
});
