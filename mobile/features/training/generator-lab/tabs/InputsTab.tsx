import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { OPTIM_SPLITS } from '@corvanta/shared/src/training/optim/defaultInputs';
import { isCardioExercise } from '@corvanta/shared/src/training/optim/labDocument';
import { MUSCLE_BUCKETS } from '@corvanta/shared/src/training/optim/muscleBuckets';
import type { OptimDemoInputs } from '@corvanta/shared/src/training/optim/types';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { Section } from '#/components/rows/Section';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ChipGroup } from '../blocks/ChipGroup';
import { CodeInput } from '../blocks/CodeInput';
import { MetricSlider } from '../blocks/MetricSlider';

interface InputsTabProps {
  inputs: OptimDemoInputs;
  exercises: readonly Exercise[];
  onChange: (change: Partial<OptimDemoInputs>) => void;
}

const GOALS = ['strength', 'bodybuilding', 'general', 'muscleTone', 'powerlifting', 'olympic'] as const;
const LEVELS = ['beginner', 'intermediate', 'advanced'] as const;
const toItems = <Value extends string>(values: readonly Value[]) =>
  values.map((value) => ({ value, label: value }));

const SWITCHES = {
  bodyweightOnly: phrase('Body weight only'),
  supersetsEnabled: phrase('Supersets'),
  circuitsEnabled: phrase('Circuits'),
  warmupSetsEnabled: phrase('Warm-up sets'),
  mobilityWarmupEnabled: phrase('Mobility before'),
  mobilityCooldownEnabled: phrase('Mobility after'),
  cardioEnabled: phrase('Cardio'),
  executableLoadsEnabled: phrase('Loads that can be put on'),
  rpeAwareEffort: phrase('Effort counts'),
  volumeAwareRecoveryEnabled: phrase('Volume tires'),
  supersetStationSharingEnabled: phrase('Supersets share a station'),
  groupPartnerReorderEnabled: phrase('Partners may move together'),
  corePhasePairGroupingEnabled: phrase('Core exercises in pairs'),
  inferredAccessoryPairGroupingEnabled: phrase('Accessories in pairs'),
  circuitLoadGuidanceEnabled: phrase('Lighter loads in circuits'),
  generalAccessoryCircuitGroupingEnabled: phrase('Accessories in circuits'),
  bodyweightCircuitPatternGroupingEnabled: phrase('Circuits without equipment'),
} as const satisfies Partial<Record<keyof OptimDemoInputs, unknown>>;

const CODE_LISTS = [
  ['startingExerciseCodes', phrase('Starting exercises'), phrase('Stand first, in this order.')],
  ['focusExerciseCodes', phrase('Focus exercises'), phrase('Are preferred.')],
  ['excludedExerciseCodes', phrase('Excluded exercises'), phrase('Never come.')],
  ['availableEquipmentCodes', phrase('Equipment'), phrase('What there is.')],
] as const;

const toggle = <Value,>(values: readonly Value[], value: Value) =>
  values.includes(value) ? values.filter((one) => one !== value) : [...values, value];

/** Everything that the generator can be told. */
export function InputsTab({ inputs, exercises, onChange }: InputsTabProps) {
  const { t } = useLocalization();
  const cardio = useMemo(() => exercises.filter(isCardioExercise), [exercises]);
  return (
    <>
      <Section title={t('Session')}>
        <MetricSlider
          label={t('Minutes')}
          value={inputs.durationMinutes}
          min={10}
          max={180}
          step={5}
          onChange={(durationMinutes) => onChange({ durationMinutes })}
        />
        <MetricSlider
          label={t('Seed')}
          value={inputs.seed}
          min={0}
          max={100}
          onChange={(seed) => onChange({ seed })}
        />
        <ChipGroup items={toItems(GOALS)} value={inputs.goal} onChange={(goal) => onChange({ goal })} />
        <ChipGroup
          items={toItems(LEVELS)}
          value={inputs.experience}
          onChange={(experience) => onChange({ experience })}
        />
        <ChipGroup
          items={OPTIM_SPLITS.map(({ value, label }) => ({ value, label: t(label) }))}
          value={inputs.split}
          onChange={(split) => onChange({ split })}
        />
      </Section>
      <Section title={t('Switches')}>
        <View>
          {(Object.keys(SWITCHES) as (keyof typeof SWITCHES)[]).map((name) => (
            <SettingsSwitchRow
              key={name}
              title={t(SWITCHES[name])}
              value={inputs[name] ?? false}
              onValueChange={(isOn) => onChange({ [name]: isOn })}
              paddingHorizontal={0}
            />
          ))}
        </View>
      </Section>
      <Section title={t('Muscles')} detail={t('None means what the split says.')}>
        <View style={styles.chips}>
          {MUSCLE_BUCKETS.map(({ key, label }) => (
            <Chip
              key={key}
              label={t(label)}
              active={inputs.selectedMuscleBuckets.includes(key)}
              onPress={() => onChange({ selectedMuscleBuckets: toggle(inputs.selectedMuscleBuckets, key) })}
            />
          ))}
        </View>
        {MUSCLE_BUCKETS.map(({ key, label }) => (
          <MetricSlider
            key={key}
            label={t('{muscle}, rested', { muscle: label })}
            value={Math.round((inputs.manualRecoveryPercent[key] ?? 0) * 100)}
            min={0}
            max={100}
            step={10}
            suffix="%"
            onChange={(percent) =>
              onChange({ manualRecoveryPercent: { ...inputs.manualRecoveryPercent, [key]: percent / 100 } })
            }
          />
        ))}
      </Section>
      <Section title={t('Codes')}>
        {CODE_LISTS.map(([name, label, detail]) => (
          <CodeInput
            key={name}
            label={t(label)}
            detail={t(detail)}
            value={inputs[name]}
            onChange={(codes) => onChange({ [name]: codes })}
          />
        ))}
      </Section>
      <Section title={t('Cardio')}>
        <View style={styles.chips}>
          {cardio.map(({ exerciseCode, exerciseName }) => (
            <Chip
              key={exerciseCode}
              label={exerciseName || exerciseCode}
              active={inputs.selectedCardioExerciseCodes.includes(exerciseCode)}
              onPress={() =>
                onChange({
                  selectedCardioExerciseCodes: toggle(inputs.selectedCardioExerciseCodes, exerciseCode),
                })
              }
            />
          ))}
        </View>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
