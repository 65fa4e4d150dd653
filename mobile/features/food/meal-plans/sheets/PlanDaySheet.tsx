import { patchDay } from '@corvanta/shared/src/food/meal-plans/editDays';
import type { PlanTargets } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { ScrollView, StyleSheet } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { Section } from '#/components/rows/Section';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useOpenPlan } from '../PlanContext';
import { PlanTargetsSection } from '../setup/PlanTargetsSection';

interface PlanDaySheetProps {
  visible: boolean;
  title: string;
  dayIndex: number;
  /** Those of the plan's other days. */
  usualTargets: PlanTargets;
  onClose: () => void;
}

/** What makes a day of a plan another one than the rest: a leg day with more to eat, a day at grandma's. */
export function PlanDaySheet({ dayIndex, usualTargets, ...sheet }: PlanDaySheetProps) {
  const { t } = useLocalization();
  const { plan, accent, change } = useOpenPlan();
  const day = plan.days[dayIndex];
  return (
    <BottomSheet {...sheet} keyboardAvoiding>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <FormInput
          label={t('Name')}
          value={day?.label ?? ''}
          placeholder={t('Leg day')}
          onChangeText={(text) => change((now) => patchDay(now, dayIndex, { label: text || null }))}
          maxLength={80}
        />
        <FormInput
          label={t('Note')}
          value={day?.notes ?? ''}
          placeholder={t('Eat before seven')}
          onChangeText={(text) => change((now) => patchDay(now, dayIndex, { notes: text || null }))}
          multiline
          maxLength={2000}
        />
        <Section title={t('Target')}>
          <PlanTargetsSection
            targets={day?.targets ?? null}
            ownTargets={usualTargets}
            usualLabel={t('Use the plan’s target')}
            accent={accent}
            onChange={(targets) => change((now) => patchDay(now, dayIndex, { targets }))}
          />
        </Section>
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingBottom: spacing.xl },
});
