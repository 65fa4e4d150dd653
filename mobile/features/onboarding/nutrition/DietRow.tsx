import { sortAvoidedFoods } from '@corvanta/shared/src/food/diets/readAvoidedFoods';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { MEAL_DIETS } from '@corvanta/shared/src/food/nutrition/dietOptions.table';
import { dietKeyOf, getProfileAvoidanceLabels } from '@corvanta/shared/src/food/nutrition/dietaryAnswers';
import type { DietaryProfile } from '@corvanta/shared/src/food/nutrition/DietaryProfile';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDraft } from '#/components/draft/useDraft';
import { Button } from '#/components/kit/Button';
import { ListItem } from '#/components/kit/ListItem';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLeaveSheet } from '#/components/sheet/sheetContexts';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { useLocalActiveDietaryProfileState } from '#/features/food/diary/useLocalNutrition';
import { useNutritionIdentity } from '#/features/food/diary/useNutritionIdentity';
import { useNutritionRestoreStatus } from '#/features/food/diary/useNutritionRestoreStatus';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { OnboardingMotionProvider } from '../kit/onboardingMotion';
import { startNutritionDraft } from './nutritionDraft';
import { AvoidancesStep } from './steps/AvoidancesStep';
import { DietStep } from './steps/DietStep';
import { storeDiet } from './storeDiet';

/** What a person eats and what not, to be changed later. */
export function DietRow() {
  const { t } = useLocalization();
  const { userId } = useNutritionIdentity();
  const { profile, ready } = useLocalActiveDietaryProfileState(userId ?? '');
  // Before a new device has the profile, it would show people with allergies that they have none.
  const isKnown = useNutritionRestoreStatus() === 'ready' && ready;
  const [isOpen, setOpen] = useState(false);
  const diet = MEAL_DIETS.find(({ key }) => key === dietKeyOf(profile?.diets));
  const { known, unknown } = sortAvoidedFoods(
    getProfileAvoidanceLabels(profile?.avoidFoods, profile?.avoidAllergens),
  );
  const without = known.map((food) => t(phraseFromData(food))).join(', ');
  const what = [
    diet && (without ? t('{diet}, without {foods}', { diet: diet.label, foods: without }) : t(diet.label)),
    unknown.length > 0 && t('We don’t know {foods}', { foods: unknown.join(', ') }),
  ]
    .filter(Boolean)
    .join(' · ');
  return (
    <>
      <ListItem
        icon="leaf-outline"
        title={t('Diet and foods to avoid')}
        subtitle={isKnown ? what : undefined}
        showChevron
        disabled={!isKnown}
        onPress={() => setOpen(true)}
      />
      <BottomSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={t('Diet and foods to avoid')}
        deferContent
        keyboardAvoiding
      >
        <DietForm profile={profile} />
      </BottomSheet>
    </>
  );
}

function DietForm({ profile }: { profile: DietaryProfile | null }) {
  const { t } = useLocalization();
  const leave = useLeaveSheet();
  const { start, before } = useMemo(() => {
    const { answers, before: stored } = startNutritionDraft(profile, null);
    const { diet, avoidances, customAvoidances } = answers;
    return { start: { diet, avoidances, customAvoidances }, before: stored };
  }, [profile]);
  const { fields: answers, change, forget, draftId } = useDraft('diet', start);
  const { guard, isBusy: isSaving } = useSubmitGuard(draftId);
  const save = () =>
    guard(async () => {
      try {
        await storeDiet(answers, before);
        forget();
        leave();
      } catch (failure) {
        reportUnexpected(failure);
        toast.error(t('Not saved'), t('This needs a connection. Please try again.'));
      }
    });
  return (
    <OnboardingMotionProvider>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <AvoidancesStep a={answers} update={change} />
        <DietStep a={answers} update={change} />
      </ScrollView>
      <View style={styles.footer}>
        <Button size="lg" title={t('Save')} loading={isSaving} onPress={save} />
      </View>
    </OnboardingMotionProvider>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.xl, padding: spacing.lg },
  footer: { padding: spacing.lg, paddingTop: spacing.md },
});
