import { formatHeartRateRange, heartRateRangeForTarget } from '@corvanta/shared/src/health/heartRateZones';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { HeartRateTarget } from '@corvanta/shared/src/health/HeartRateTarget';
import {
  EMPTY_INTERVAL_TARGETS,
  type ExerciseIntervalTargets,
  getExerciseIntervalTargets,
  type IntervalPhase,
  normalizeHeartRateTarget,
  normalizeRestLabel,
} from '@corvanta/shared/src/training/workout/intervalTargets';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import { useEntry } from '#/features/training/active-workout/WorkoutEntries';
import { useMaxHeartRate } from '#/hooks/records/useMaxHeartRate';
import { useLocalization } from '#/lib/localization/useLocalization';

interface IntervalTargetsSheetProps {
  entryKey: string;
  visible: boolean;
  onClose: () => void;
}

/** What timed training tells about the exercise: its part of the session, and how hard work and rest should be. */
export function IntervalTargetsSheet({ entryKey, visible, onClose }: IntervalTargetsSheetProps) {
  const { t } = useLocalization();
  const entry = useEntry(entryKey);
  const editor = useExerciseEditor();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Interval Targets')} keyboardAvoiding>
      {visible && (
        <TargetsForm
          targets={getExerciseIntervalTargets(entry)}
          onSave={(targets) => {
            editor?.handleUpdateIntervalTargets(entryKey, targets);
            onClose();
          }}
        />
      )}
    </BottomSheet>
  );
}

const PHASES = [
  { value: '', label: phrase('None') },
  { value: 'Warmup', label: phrase('Warm-up') },
  { value: 'Work', label: phrase('Work') },
  { value: 'Cooldown', label: phrase('Cool-down') },
] as const satisfies readonly { value: IntervalPhase | ''; label: unknown }[];

interface RangeText {
  min: string;
  max: string;
}

const toText = (target: HeartRateTarget | null): RangeText => ({
  min: target ? String(target.minPercent) : '',
  max: target ? String(target.maxPercent) : '',
});
const toTarget = ({ min, max }: RangeText) =>
  normalizeHeartRateTarget({ minPercent: min.trim(), maxPercent: max.trim() });

interface TargetsFormProps {
  targets: ExerciseIntervalTargets;
  onSave: (targets: ExerciseIntervalTargets) => void;
}

function TargetsForm({ targets, onSave }: TargetsFormProps) {
  const { t } = useLocalization();
  const [phase, setPhase] = useState(targets.phase);
  const [work, setWork] = useState(toText(targets.heartRateTarget));
  const [rest, setRest] = useState(toText(targets.restHeartRateTarget));
  const [restLabel, setRestLabel] = useState(targets.restLabel ?? '');
  const save = () =>
    onSave({
      ...EMPTY_INTERVAL_TARGETS,
      phase,
      heartRateTarget: toTarget(work),
      restHeartRateTarget: toTarget(rest),
      restLabel: normalizeRestLabel(restLabel),
    });
  return (
    <View style={styles.form}>
      <SegmentedControl
        items={PHASES.map(({ value, label }) => ({ value, label: t(label) }))}
        value={phase ?? ''}
        onChange={(value) => setPhase(PHASES.find((one) => one.value === value)?.value || null)}
      />
      <RangeRow title={t('Work')} range={work} onChange={setWork} />
      <RangeRow title={t('Rest')} range={rest} onChange={setRest} />
      <FormInput
        label={t('Name of the rest')}
        placeholder={t('Rest')}
        value={restLabel}
        onChangeText={setRestLabel}
      />
      <Button size="lg" title={t('Save')} onPress={save} />
    </View>
  );
}

interface RangeRowProps {
  title: string;
  range: RangeText;
  onChange: (range: RangeText) => void;
}

function RangeRow({ title, range, onChange }: RangeRowProps) {
  const { t } = useLocalization();
  const target = toTarget(range);
  const maximum = useMaxHeartRate();
  const isWrong = Boolean(range.min.trim() || range.max.trim()) && !target;
  const field = { keyboardType: 'number-pad', maxLength: 3 } as const;
  return (
    <View style={styles.range}>
      <Text variant="label">{title}</Text>
      <View style={styles.fields}>
        <View style={styles.field}>
          <FormInput
            {...field}
            accessibilityLabel={t('{title} minimum percent of max heart rate', { title })}
            placeholder={t('min', 'lowest')}
            value={range.min}
            onChangeText={(min) => onChange({ ...range, min })}
          />
        </View>
        <Text>–</Text>
        <View style={styles.field}>
          <FormInput
            {...field}
            accessibilityLabel={t('{title} maximum percent of max heart rate', { title })}
            placeholder={t('max')}
            value={range.max}
            onChangeText={(max) => onChange({ ...range, max })}
          />
        </View>
        <Text color="textSecondary">{t('% HRmax')}</Text>
      </View>
      {target && maximum && (
        <Text variant="bodySmall" color="textSecondary">
          {t(formatHeartRateRange(heartRateRangeForTarget(target, maximum.bpm)))}
        </Text>
      )}
      {isWrong && (
        <Text variant="bodySmall" color="error">
          {t('Enter both percentages, 0-100, with the lower one first. Leave both blank for no target.')}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: spacing.lg, gap: spacing.lg },
  range: { gap: spacing.sm },
  fields: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  field: { flex: 1 },
});
