import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { type ComponentRef, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AURORA_PAGE_PADDING } from '#/components/aurora/auroraPages';
import { AuroraShell } from '#/components/aurora/AuroraShell';
import { GhostButton } from '#/components/aurora/GhostButton';
import { GlassPill } from '#/components/aurora/GlassPill';
import { LightButton } from '#/components/aurora/LightButton';
import { KeyboardAvoidingView } from '#/components/kit/KeyboardAvoidingView';
import { SecondTapShield } from '#/components/press/SecondTapShield';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ProgressBar } from '../kit/ProgressBar';
import { SectionTitle } from '../kit/SectionTitle';
import { StepTransition } from '../kit/StepTransition';
import { AssistantIntroduction } from './AssistantIntroduction';
import type { OnboardingAnswers, OnboardingProgress } from './createOnboardingAnswers';
import { isStepAnswered, isStepOptional } from './isStepAnswered';
import { lightsFor } from './lightsFor';
import { renderStep } from './steps/renderStep';
import { STEP_TEXTS } from './stepTexts.table';
import { useHandleCheck } from './useHandleCheck';
import { useWayThroughQuestions } from './useWayThroughQuestions';

interface OnboardingFlowProps {
  progress: OnboardingProgress;
  answers: OnboardingAnswers;
  /** Null for guests. */
  account: UserInfo | null;
}

export function OnboardingFlow({ progress, answers, account }: OnboardingFlowProps) {
  const { t } = useLocalization();
  const { top, bottom } = useSafeAreaInsets();
  const { draft, step } = progress;
  const page = useRef<ComponentRef<typeof ScrollView>>(null);
  const [hasNameError, setNameError] = useState(false);
  const handle = useHandleCheck(draft.userName, account?.userName?.trim().toLowerCase() ?? null);
  const way = useWayThroughQuestions(progress, answers, account, () => {
    setNameError(true);
    page.current?.scrollTo({ y: 0, animated: true });
  });
  const texts = STEP_TEXTS[step];
  return (
    <AuroraShell page={lightsFor(step)}>
      <KeyboardAvoidingView>
        <View style={[styles.frame, { paddingTop: top + spacing.sm, paddingBottom: bottom + spacing.lg }]}>
          <View style={styles.bar}>
            {way.back ? (
              <GlassPill icon="chevron-back" label={t('Go back')} onPress={way.back} />
            ) : (
              <View style={styles.noBack} />
            )}
            <View style={styles.progress}>
              <ProgressBar accessibilityLabel={t('Progress')} progress={way.progress} />
            </View>
            <View style={styles.skip}>
              {isStepOptional(step) && !way.isCorrecting && (
                <GhostButton label={t('Skip')} onPress={way.moveOn} />
              )}
            </View>
          </View>
          <View style={styles.steps}>
            <StepTransition step={step} enabled fill>
              <ScrollView
                ref={page}
                keyboardShouldPersistTaps="handled"
                showsVerticalScrollIndicator={false}
                contentContainerStyle={styles.page}
              >
                {texts && (
                  <SectionTitle title={t(texts.title)} subtitle={texts.subtitle && t(texts.subtitle)} />
                )}
                {renderStep(step, {
                  draft,
                  onChangeDraft: answers.change,
                  onAnswered: way.proceedSoon,
                  onContinue: way.proceed,
                  onSkip: way.moveOn,
                  onChangeStep: way.correct,
                  hasNameError,
                  handle,
                  existingPhotoUrl: account?.creatorProfile?.profilePhoto?.fileUrl ?? null,
                })}
              </ScrollView>
            </StepTransition>
          </View>
          {step !== 'account' && step !== 'healthData' && (
            <View style={styles.footer}>
              <LightButton
                label={step === 'summary' ? t('Show me my first workout') : t('Continue')}
                disabled={!isStepAnswered(step, draft)}
                onPress={way.proceed}
              />
            </View>
          )}
          <SecondTapShield key={step} isNew />
        </View>
      </KeyboardAvoidingView>
      <AssistantIntroduction visible={way.isMeetingZiv} onClose={way.leaveZiv} />
    </AuroraShell>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  bar: {
    ...pageColumn,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: AURORA_PAGE_PADDING,
  },
  noBack: { width: 34, height: 34 },
  progress: { flex: 1 },
  skip: { minWidth: 34, alignItems: 'flex-end' },
  steps: { flex: 1, marginTop: spacing.sm },
  page: {
    ...pageColumn,
    flexGrow: 1,
    paddingHorizontal: AURORA_PAGE_PADDING,
    paddingVertical: spacing.md,
  },
  footer: { ...pageColumn, paddingHorizontal: AURORA_PAGE_PADDING, paddingTop: spacing.md },
});
