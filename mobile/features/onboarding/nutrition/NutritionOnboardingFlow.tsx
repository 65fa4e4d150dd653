import { mayProposeFasting } from '@corvanta/shared/src/food/nutrition-target/weightAdvice';
import { goalTypeForWeights } from '@corvanta/shared/src/food/nutrition-target/weightGoal';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AURORA_PAGE_PADDING } from '#/components/aurora/auroraPages';
import { GhostButton } from '#/components/aurora/GhostButton';
import { GlassPill } from '#/components/aurora/GlassPill';
import { LightButton } from '#/components/aurora/LightButton';
import { PageFoot } from '#/components/docked/PageFoot';
import { leaveField } from '#/components/inputs/leaveField';
import { KeyboardAvoidingView } from '#/components/kit/KeyboardAvoidingView';
import { SecondTapShield } from '#/components/press/SecondTapShield';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { mascotFor } from '#/features/account/physiology/mascotFor';
import { keepBodyInProfile } from '#/features/food/targets/keepBodyInProfile';
import type { BodyStat } from '#/features/food/targets/statValues';
import type { KnownGoals } from '#/features/food/targets/useKnownGoals';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useBackWithin } from '#/shell/navigation/useBackWithin';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { MascotArt } from '../kit/MascotArt';
import { OnboardingHeading } from '../kit/OnboardingHeading';
import { ProgressBar } from '#/components/feedback/ProgressBar';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { StepTransition } from '../kit/StepTransition';
import type { NutritionAnswers } from './nutritionAnswers';
import type { NutritionDraft } from './nutritionDraft';
import {
  isNutritionStepAnswered,
  nextNutritionStep,
  NUTRITION_STEPS,
  type NutritionStepId,
} from './nutritionSteps';
import { KEPT_WEIGHT_TEXT, STEP_TEXTS } from './nutritionTexts.table';
import { renderNutritionStep } from './steps/renderNutritionStep';
import { storeNutritionAnswers } from './storeNutritionAnswers';
import { useNutritionDraft } from './useNutritionDraft';

interface NutritionOnboardingFlowProps {
  /** Where to begin, and what is known already. */
  draft: NutritionDraft;
  known: KnownGoals;
  userId: string | null;
}

export function NutritionOnboardingFlow({ draft: start, known, userId }: NutritionOnboardingFlowProps) {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const { draft, form, update, goTo, keepDiet } = useNutritionDraft(start, known, userId);
  const [openStat, setOpenStat] = useState<BodyStat | null>(null);
  /** What somebody had answered when they went back from their finished plan to change one answer. */
  const [corrected, setCorrected] = useState<NutritionAnswers | null>(null);
  const { guard, isBusy: isStoring } = useSubmitGuard();
  const { step } = draft;
  // An answer may stand from before somebody corrected their age.
  const answers = mayProposeFasting(form) ? draft.answers : { ...draft.answers, wantsFasting: null };
  const state = { f: form, a: answers };
  const before = nextNutritionStep(step, -1, state);
  const close = () => navigation.popTo('MainTabs', { screen: 'NutritionTab' });
  const goOnLater = () => {
    leaveField();
    void keepDiet();
    close();
  };
  const leaveFor = (next: NutritionStepId | null) => {
    leaveField();
    void keepDiet();
    // Whoever begins to fast only now hasn't been asked for their reminders yet.
    if (corrected && next === 'fastingNotify' && !corrected.wantsFasting) {
      goTo(next);
      return;
    }
    setCorrected(null);
    if (next) goTo(corrected ? 'summary' : next);
    else close();
  };
  const back = () => leaveFor(before);
  const advance = () => leaveFor(nextNutritionStep(step, 1, state));
  useBackWithin(back);
  const finish = () =>
    guard(async () => {
      try {
        await keepDiet();
        if (!(await storeNutritionAnswers(userId, { ...draft, answers }, form.save))) return;
        keepBodyInProfile(form.inputs, form.init);
        toast.success(t('Your plan is ready'), t('Your diary follows it from now on.'));
        close();
      } catch (failure) {
        reportUnexpected(failure);
        toast.error(t('Not saved'), t('This needs a connection. Please try again.'));
      }
    });
  const isKept = goalTypeForWeights(form.weightKg, form.goalWeightKg) === 'MAINTAIN';
  const asksKept = step === 'goalWeight' && isKept;
  const texts = asksKept ? KEPT_WEIGHT_TEXT : step === 'personalizing' ? null : STEP_TEXTS[step];
  return (
    <KeyboardAvoidingView>
      <View style={[styles.flow, { paddingTop: top + spacing.sm, paddingBottom: bottom + spacing.lg }]}>
        <View style={styles.bar}>
          <GlassPill icon="chevron-back" label={t('Go back')} onPress={back} />
          <View style={styles.progress}>
            <ProgressBar
              accessibilityLabel={t('Progress')}
              progress={(NUTRITION_STEPS.indexOf(step) + 1) / NUTRITION_STEPS.length}
            />
          </View>
          <GlassPill icon="close" label={t('Go on later')} onPress={goOnLater} />
        </View>
        <View style={styles.steps}>
          <StepTransition step={step} enabled fill>
            <ScrollView
              keyboardShouldPersistTaps="handled"
              showsVerticalScrollIndicator={false}
              contentContainerStyle={styles.page}
            >
              {texts && (
                <View style={styles.head}>
                  <MascotArt mascot={mascotFor(form.sex)} glyph={texts.glyph} />
                  <OnboardingHeading key={texts.title.source} text={t(texts.title)} accentColor={primary} />
                  <Text variant="bodyLarge" color="textSecondary">
                    {t(texts.hint)}
                  </Text>
                </View>
              )}
              {renderNutritionStep(step, {
                f: form,
                a: answers,
                update,
                accent: primary,
                openStat,
                setOpenStat,
                advance,
                goToStep: (other) => {
                  setCorrected(answers);
                  goTo(other);
                },
              })}
            </ScrollView>
          </StepTransition>
        </View>
        {texts && (
          <PageFoot style={styles.footer}>
            {step === 'summary' ? (
              <LightButton
                label={isStoring ? t('Saving…') : t('Start with this plan')}
                disabled={isStoring}
                onPress={() => void finish()}
              />
            ) : isNutritionStepAnswered(step, answers) ? (
              <LightButton label={t('Continue')} onPress={advance} />
            ) : (
              <GhostButton label={t('Skip')} onPress={advance} />
            )}
          </PageFoot>
        )}
        <SecondTapShield key={step} isNew />
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  flow: { flex: 1 },
  bar: {
    ...pageColumn,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: AURORA_PAGE_PADDING,
  },
  progress: { flex: 1 },
  steps: { flex: 1, marginTop: spacing.md },
  page: {
    ...pageColumn,
    flexGrow: 1,
    gap: spacing.xl,
    paddingHorizontal: AURORA_PAGE_PADDING,
    paddingVertical: spacing.md,
  },
  head: { gap: spacing.sm },
  footer: {
    ...pageColumn,
    minHeight: 54 + spacing.md,
    justifyContent: 'flex-end',
    paddingHorizontal: AURORA_PAGE_PADDING,
    paddingTop: spacing.md,
  },
});
