import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { GoalType } from '@corvanta/shared/src/food/nutrition/GoalType';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { MenuSection } from '#/components/rows/MenuSection';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { PhysiologyChoice } from '#/features/account/physiology/PhysiologyChoice';
import { useShowWithin } from '#/hooks/useShowWithin';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { ActivityList } from './ActivityList';
import { GoalBadge } from './GoalBadge';
import { MacroSplitCard } from './MacroSplitCard';
import { NoLossNote } from './NoLossNote';
import { PaceSlider } from './PaceSlider';
import { StatRow } from './StatRow';
import type { BodyStat } from './statValues';
import { PlainNote } from './PlainNote';
import type { KnownGoals } from './useKnownGoals';
import { useMacroGoalsForm } from './useMacroGoalsForm';

interface NutritionGoalsEditorProps {
  known: KnownGoals;
  accent: string;
  onSaved: () => void;
}

const GOALS: Record<GoalType, Phrase> = {
  LOSE: phrase('Lose weight'),
  MAINTAIN: phrase('Keep your weight'),
  GAIN: phrase('Gain weight'),
};

/** What a person's target follows from, and the target itself, which changes with every answer. */
export function NutritionGoalsEditor({ known, accent, onSaved }: NutritionGoalsEditorProps) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const form = useMacroGoalsForm(known);
  const [openStat, setOpenStat] = useState<BodyStat | null>(null);
  const { frame, show, scrollProps } = useShowWithin();
  const stat = { form, openStat, onOpen: setOpenStat, onWheelsLayout: show };
  const save = async () => {
    if (await form.save()) onSaved();
  };
  return (
    <View style={styles.fill}>
      <View ref={frame} style={styles.fill}>
        <ScrollView keyboardShouldPersistTaps="handled" {...scrollProps} contentContainerStyle={styles.page}>
          {known.target?.isCoachAssigned && (
            <PlainNote>
              {t('Your coach has set this target. When you save, yours takes its place.')}
            </PlainNote>
          )}
          <Group title={t('Goal')}>
            <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={spacing.lg}>
              <StatRow stat="weightKg" {...stat} />
              <StatRow stat="goalWeightKg" {...stat} />
              {form.goal !== 'MAINTAIN' && (
                <View style={styles.pace}>
                  <PaceSlider form={form} />
                </View>
              )}
            </MenuSection>
            {form.goalWeightKg < form.weightKg && (
              <NoLossNote person={form} goalWeightKg={form.goalWeightKg} />
            )}
          </Group>
          <Group title={t('Macros')}>
            <Card>
              <MacroSplitCard form={form} accent={accent} />
            </Card>
          </Group>
          <Group title={t('Activity')}>
            <Card padding="p-1">
              <ActivityList
                value={form.activity}
                accent={accent}
                onChange={(activity) => form.change({ activity })}
              />
            </Card>
          </Group>
          <Group title={t('Body')}>
            <PhysiologyChoice value={form.sex} onChange={(sex) => form.change({ sex })} />
            <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={spacing.lg}>
              <StatRow stat="age" {...stat} />
              <StatRow stat="heightCm" {...stat} />
            </MenuSection>
          </Group>
        </ScrollView>
      </View>
      <BottomBar row>
        <View style={styles.sum}>
          <Text variant="numberLarge" accessibilityLiveRegion="polite">
            {wholeText(form.plan.kcal)}
            <Text color="textSecondary"> {t('{unit} a day', { unit: energyUnit })}</Text>
          </Text>
          {!form.ownKcal && <GoalBadge goal={form.goal} label={t(GOALS[form.goal])} accent={accent} />}
        </View>
        <Button size="lg" title={t('Save')} loading={form.isSaving} onPress={save} style={styles.save} />
      </BottomBar>
    </View>
  );
}

const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.group}>
    <SectionTitle title={title} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.sm, paddingBottom: spacing.xl },
  group: { gap: spacing.sm },
  pace: { paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
  sum: { flex: 1 },
  save: { minWidth: 132 },
});
