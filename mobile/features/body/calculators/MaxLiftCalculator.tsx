import {
  buildStandardsTable,
  calculateMaxLift,
  findAgeGroup,
} from '@corvanta/shared/src/body/calculators/maxLift';
import {
  AGE_GROUPS,
  type AgeGroup,
  type Lift,
  type LiftGender,
} from '@corvanta/shared/src/body/calculators/strengthStandards.table';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import {
  formatBodyWeightValue,
  getBodyWeightUnit,
} from '@corvanta/shared/src/training/measurements/bodyWeight';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalWeightLogs } from '#/features/food/diary/useLocalNutrition';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { FormField } from './parts/FormField';
import { LevelScale } from './parts/LevelScale';
import { ResultCard } from './parts/ResultCard';
import { StandardsTable } from './parts/StandardsTable';
import { ToolPage } from './parts/ToolPage';
import { LIFT_CODES, useLiftPictures } from './useLiftPictures';

const TITLES: Record<Lift, Phrase> = {
  squat: phrase('Max squat'),
  bench: phrase('Max bench press'),
  deadlift: phrase('Max deadlift'),
};

export const MaxSquatCalculator = () => <MaxLiftCalculator liftType="squat" />;
export const MaxBenchCalculator = () => <MaxLiftCalculator liftType="bench" />;
export const MaxDeadliftCalculator = () => <MaxLiftCalculator liftType="deadlift" weightPlaceholder="225" />;

interface MaxLiftCalculatorProps {
  liftType: Lift;
  weightPlaceholder?: string | undefined;
}

/** What somebody could lift once, told from a set they did, and how that compares. */
function MaxLiftCalculator({ liftType, weightPlaceholder = '100' }: MaxLiftCalculatorProps) {
  const { t } = useLocalization();
  const { measurementSystem, authData } = useAuth();
  const { gender: ownGender, age } = authData?.userInfo.userPrivateMeta ?? {};
  const isImperial = measurementSystem === 'imperial';
  const unit = getBodyWeightUnit(measurementSystem);
  const weighed = useLocalWeightLogs().toSorted((a, b) => b.recordedAt.localeCompare(a.recordedAt))[0];
  const [weight, setWeight] = useState('');
  const [reps, setReps] = useState('');
  const [typedBody, setTypedBody] = useState<string | null>(null);
  const [gender, setGender] = useState<LiftGender>(ownGender === 'Female' ? 'female' : 'male');
  const [ageGroup, setAgeGroup] = useState<AgeGroup>(() => findAgeGroup(age));
  const bodyweight =
    typedBody ?? formatBodyWeightValue(weighed?.weightKg, measurementSystem, { fallback: '' });
  const result = calculateMaxLift({ liftType, weight, reps, bodyweight, gender, ageGroup, isImperial });
  const pictures = useLiftPictures();
  const bodyweightKg = result?.bodyweightKg ?? weighed?.weightKg ?? null;
  return (
    <ToolPage title={t(TITLES[liftType])}>
      <Card style={styles.result}>
        <View style={styles.head}>
          <ExerciseThumbnail uri={pictures[LIFT_CODES[liftType]]} size={84} edgeToEdge />
          <View style={styles.grow}>
            <Text color="textSecondary">{t('You could lift once')}</Text>
            <View style={styles.value}>
              <Text variant="numberHero" numberOfLines={1} adjustsFontSizeToFit>
                {result ? String(Math.round(result.oneRM)) : '–'}
              </Text>
              <Text variant="h4" color="textSecondary">
                {unit}
              </Text>
            </View>
          </View>
        </View>
        <LevelScale level={result?.level} />
      </Card>
      <View style={styles.fields}>
        <View style={styles.pair}>
          <View style={styles.grow}>
            <FormField
              label={t('Weight lifted')}
              unit={unit}
              value={weight}
              placeholder={weightPlaceholder}
              onChangeText={setWeight}
            />
          </View>
          <View style={styles.grow}>
            <FormField label={t('Reps')} value={reps} placeholder="5" onChangeText={setReps} />
          </View>
        </View>
        <FormField
          label={t('Your weight')}
          unit={unit}
          value={bodyweight}
          placeholder="80"
          onChangeText={setTypedBody}
        />
        <GenderSelector value={gender} onChange={setGender} />
        <AgeGroupPills selected={ageGroup} onSelect={setAgeGroup} />
      </View>
      {result && (
        <View style={styles.pair}>
          <ResultCard label={t('Times your weight')} value={result.ratio.toFixed(2)} unit="×" highlight />
          <ResultCard
            label={t('For 5 reps')}
            value={String(Math.round((result.oneRM * 32) / 36))}
            unit={unit}
          />
        </View>
      )}
      <Section title={t('How strong is that?')} detail={t('One repetition, in {unit}', { unit })}>
        <Card padding="p-2">
          <StandardsTable
            rows={buildStandardsTable({ liftType, gender, ageGroup, isImperial, bodyweightKg })}
            unit={unit}
          />
        </Card>
      </Section>
    </ToolPage>
  );
}

function GenderSelector({ value, onChange }: { value: LiftGender; onChange: (gender: LiftGender) => void }) {
  const { t } = useLocalization();
  return (
    <SegmentedControl
      items={[
        { value: 'male', label: t('Men') },
        { value: 'female', label: t('Women') },
      ]}
      value={value}
      onChange={(next) => onChange(next === 'female' ? 'female' : 'male')}
    />
  );
}

const AgeGroupPills = ({
  selected,
  onSelect,
}: {
  selected: AgeGroup;
  onSelect: (group: AgeGroup) => void;
}) => (
  <View role="radiogroup" style={styles.pills}>
    {AGE_GROUPS.map((group) => (
      <Chip
        key={group}
        label={group}
        active={group === selected}
        accessibilityRole="radio"
        accessibilityState={{ checked: group === selected }}
        onPress={() => onSelect(group)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  result: { gap: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  grow: { flex: 1 },
  value: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
  fields: { gap: spacing.lg },
  pair: { flexDirection: 'row', gap: spacing.md },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
