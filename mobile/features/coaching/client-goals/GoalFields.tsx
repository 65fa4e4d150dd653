import {
  applyHabitPreset,
  type CoachingGoalForm,
  goalFormWithMetric,
  goalNameSuggestion,
} from '@corvanta/shared/src/coaching/goals/coachingGoalForm';
import {
  defaultGoalAccent,
  effectiveGoalType,
  goalIsAlwaysDaily,
  goalMetricMeta,
  goalMetricsFor,
  goalTargetBounds,
  goalTypeCanCount,
  goalTypeHasTarget,
  goalTypeHasUnit,
  goalTypesForMetric,
} from '@corvanta/shared/src/coaching/goals/goalMetrics';
import { HABIT_PRESETS } from '@corvanta/shared/src/coaching/goals/goalMetrics.table';
import { isCountedIn } from '@corvanta/shared/src/goals/goalAmount';
import { GOAL_COLORS } from '@corvanta/shared/src/goals/goalIcons';
import { ALL_PRACTICE_DAYS } from '@corvanta/shared/src/goals/practiceDays';
import { readAmount } from '@corvanta/shared/src/units/readAmount';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { FormInput } from '#/components/inputs/FormInput';
import { LabelledField } from '#/components/inputs/LabelledField';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { ColorPickerRow } from '#/components/pickers/ColorPickerRow';
import { PressableScale } from '#/components/press/PressableScale';
import { type IconName } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { WeekdayPicker } from '#/components/week/WeekdayPicker';
import { EmojiSets } from '#/features/goals/goal-editor/EmojiSets';
import { MEASUREMENTS } from '#/features/goals/goal-editor/formOptions';
import { DurationPicker } from '#/features/goals/goal-logging/DurationPicker';
import { GoalIcon } from '#/features/goals/goal-look/GoalIcon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { DateRow } from '../data/DateRow';

interface GoalFieldsProps {
  form: CoachingGoalForm;
  onChange: (changes: Partial<CoachingGoalForm>) => void;
  onPickIcon: () => void;
}

/** Everything about a goal that a coach decides. */
export function GoalFields({ form, onChange, onPickIcon }: GoalFieldsProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const { metric } = form;
  const type = effectiveGoalType(metric, form.measurementType);
  const accent = form.accentColor ?? defaultGoalAccent(metric);
  const suggestion = goalNameSuggestion(form, measurementSystem);
  const isDaily = goalIsAlwaysDaily(metric, type) || form.cadence === 'DAILY';
  const icon = form.icon ?? { kind: 'IONICON' as const, value: goalMetricMeta(metric).icon };
  return (
    <>
      <View style={styles.head}>
        <PressableScale accessibilityLabel={t('Choose an icon')} onPress={onPickIcon}>
          <GoalIcon iconKind={icon.kind} iconValue={icon.value} accentColor={accent} size={64} />
        </PressableScale>
        <View style={styles.name}>
          <FormInput
            label={t('Name')}
            placeholder={suggestion ? t(suggestion) : t('What should they do?')}
            value={form.name}
            onChangeText={(name) => onChange({ name })}
          />
        </View>
      </View>
      <LabelledField label={t('What counts')}>
        <View style={styles.chips}>
          {goalMetricsFor(measurementSystem).map((row) => (
            <Chip
              key={row.metric}
              icon={row.icon as IconName}
              label={t(row.label)}
              accent={defaultGoalAccent(row.metric)}
              active={row.metric === metric}
              onPress={() => onChange(goalFormWithMetric(form, row.metric, measurementSystem))}
            />
          ))}
        </View>
      </LabelledField>
      {metric === 'MANUAL' && (
        <>
          <View style={styles.wide}>
            <ChipScroll>
              {HABIT_PRESETS.map((preset) => (
                <Chip
                  key={preset.name.source}
                  icon={preset.icon as IconName}
                  label={t(preset.name)}
                  onPress={() => onChange(applyHabitPreset(form, preset, t, HABIT_PRESETS))}
                />
              ))}
            </ChipScroll>
          </View>
          <LabelledField label={t('How they log it')}>
            <View style={styles.chips}>
              {MEASUREMENTS.filter(({ value }) => goalTypesForMetric(metric).includes(value)).map(
                ({ value, label }) => (
                  <Chip
                    key={value}
                    label={t(label)}
                    accent={accent}
                    active={value === type}
                    onPress={() => onChange({ measurementType: value })}
                  />
                ),
              )}
            </View>
          </LabelledField>
        </>
      )}
      {goalTypeHasTarget(type) && <TargetField form={form} onChange={onChange} />}
      {type === 'COUNTDOWN_TIMER' && (
        <DurationPicker
          seconds={form.timerMinutes * 60}
          accent={accent}
          onChange={(seconds) => onChange({ timerMinutes: Math.max(1, Math.round(seconds / 60)) })}
        />
      )}
      {type === 'EMOJI_CHOICE' && (
        <EmojiSets value={form.emojis} onChange={(emojis) => onChange({ emojis })} />
      )}
      {goalTypeHasUnit(metric, type) && (
        <FormInput
          label={t('Unit')}
          placeholder={t('glasses')}
          maxLength={24}
          value={form.unit}
          onChangeText={(unit) => onChange({ unit })}
        />
      )}
      {!goalIsAlwaysDaily(metric, type) && (
        <LabelledField label={t('How often')}>
          <SegmentedControl
            items={[
              { value: 'DAILY', label: t('Every day') },
              { value: 'WEEKLY', label: t('Every week') },
            ]}
            value={form.cadence}
            onChange={(value) => {
              const cadence = value === 'DAILY' ? 'DAILY' : 'WEEKLY';
              const { min, max } = goalTargetBounds(metric, cadence, measurementSystem);
              onChange({ cadence, target: clamp(form.target, min, max) });
            }}
          />
        </LabelledField>
      )}
      {isDaily && metric === 'MANUAL' && (
        <LabelledField label={t('On these days')}>
          <WeekdayPicker
            selected={ALL_PRACTICE_DAYS.filter((day) => form.practiceDays.includes(day))}
            onChange={(practiceDays) => onChange({ practiceDays })}
          />
        </LabelledField>
      )}
      <Dates form={form} onChange={onChange} />
      {goalTypeCanCount(type) && (
        <SettingsSwitchRow
          title={t('Counts towards adherence')}
          description={t('Whether it tells how well they keep to the plan.')}
          value={form.countsTowardsAdherence}
          onValueChange={(countsTowardsAdherence) => onChange({ countsTowardsAdherence })}
          paddingHorizontal={0}
        />
      )}
      <ColorPickerRow
        colors={GOAL_COLORS}
        value={accent}
        onChange={(accentColor) => onChange({ accentColor })}
      />
    </>
  );
}

type PartProps = Pick<GoalFieldsProps, 'form' | 'onChange'>;

function TargetField({ form, onChange }: PartProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const { metric, target } = form;
  const ownUnit =
    goalTypeHasUnit(metric, effectiveGoalType(metric, form.measurementType)) && form.unit.trim();
  const [typed, setTyped] = useState('');
  const unit = ownUnit || goalMetricMeta(metric, measurementSystem).inputUnit;
  /** Nothing typed is no target, which the form refuses. */
  const isWhole = metric === 'WORKOUT_VOLUME_KG' || isCountedIn(unit);
  const amountOf = (text: string) => readAmount(text, { isWhole }) ?? 0;
  return (
    <FormInput
      label={unit ? t('Target ({unit})', { unit }) : t('Target')}
      inputMode="decimal"
      maxLength={9}
      // A preset or another unit brings a number that nobody has typed.
      value={amountOf(typed) === target ? typed : String(target || '')}
      onChangeText={(text) => {
        setTyped(text);
        onChange({ target: amountOf(text) });
      }}
    />
  );
}

function Dates({ form, onChange }: PartProps) {
  const { t } = useLocalization();
  const [open, setOpen] = useState<'start' | 'end' | null>(null);
  const { startDate, endDate } = form;
  const range = { start: startDate, end: endDate };
  const toggle = (one: 'start' | 'end') => () => setOpen(open === one ? null : one);
  return (
    <View>
      <DateRow
        label={t('First day')}
        value={startDate}
        range={range}
        isOpen={open === 'start'}
        onToggle={toggle('start')}
        onChange={(day) => {
          onChange({ startDate: day });
          setOpen(null);
        }}
      />
      <DateRow
        label={t('Last day, if there is one')}
        value={endDate}
        minDate={startDate}
        range={range}
        isOpen={open === 'end'}
        onToggle={toggle('end')}
        onChange={(day) => {
          // A second press on the day takes it away.
          onChange({ endDate: day === endDate ? null : day });
          setOpen(null);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  wide: { marginHorizontal: -spacing.lg },
  head: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.lg },
  name: { flex: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
