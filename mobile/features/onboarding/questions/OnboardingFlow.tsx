import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { validateUsername } from '@corvanta/shared/src/account/userName';
import { coachIntakeStep, isCoachIntakeStepId } from '@corvanta/shared/src/coaching/intake/coachIntake';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { AURORA_PAGE_PADDING } from '#/components/aurora/auroraPages';
import { AuroraShell } from '#/components/aurora/AuroraShell';
import { GhostButton } from '#/components/aurora/GhostButton';
import { LightButton } from '#/components/aurora/LightButton';
import { pageColumn, spacing } from '#/components/type/tokens';
import { mascotFor } from '#/features/account/physiology/mascotFor';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { AccountPreview } from '../account-design/AccountPreview';
import type { OnboardingStepId } from '../draft/onboardingSteps';
import { buildHeadingRhythm } from '../kit/buildHeadingRhythm';
import { SectionTitle } from '../kit/SectionTitle';
import { StepTransition } from '../kit/StepTransition';
import { fetchQuestionPictures } from '../pictures/fetchQuestionPictures';
import { AccountDesignHost } from './AccountDesignHost';
import { AssistantIntroduction } from './AssistantIntroduction';
import type { OnboardingAnswers, OnboardingProgress } from './createOnboardingAnswers';
import { isStepAnswered, isStepOptional } from './isStepAnswered';
import { lightsFor } from './lightsFor';
import { QuestionFrame } from './QuestionFrame';
import { AccountStep, SignInTakeover } from './SignInTakeover';
import { renderStep } from './steps/renderStep';
import { STEP_TEXTS } from './stepTexts.table';
import { useHandle } from './useHandle';
import { useWayThroughQuestions } from './useWayThroughQuestions';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface OnboardingFlowProps {
  progress: OnboardingProgress;
  answers: OnboardingAnswers;
  /** Null for guests. */
  account: UserInfo | null;
}

export function OnboardingFlow({ progress, answers, account }: OnboardingFlowProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { signOut } = useAuth();
  const { draft, step } = progress;
  const mascot = mascotFor(draft.gender);
  useEffect(() => void fetchQuestionPictures(mascot).catch(reportUnexpected), [mascot]);
  const page = useRef<ComponentRef<typeof ScrollView>>(null);
  const [hasNameError, setNameError] = useState(false);
  const [isSigningIn, setSigningIn] = useState(false);
  const handle = useHandle({
    typed: draft.userName,
    displayName: draft.displayName,
    ownHandle: account?.userName?.trim().toLowerCase() ?? null,
    onChange: (userName) => answers.change({ userName }),
  });
  const way = useWayThroughQuestions(progress, answers, account, {
    onNameMissing: () => {
      setNameError(true);
      page.current?.scrollTo({ y: 0, animated: true });
    },
    handle: handle.text,
  });

  if (isSigningIn && !account) {
    return (
      <AuroraShell page="signin">
        <SignInTakeover onDone={() => setSigningIn(false)} />
      </AuroraShell>
    );
  }
  const texts = STEP_TEXTS[step];
  return (
    <AuroraShell page={lightsFor(step)}>
      {step === 'account' ? (
        <StepTransition step={step} enabled fill>
          <AccountDesignHost
            design={AccountStep}
            preview={<AccountPreview draft={draft} />}
            onBack={() => way.back?.()}
            handle={
              validateUsername(handle.text).allMet
                ? {
                    text: handle.text,
                    onTaken: () => {
                      handle.noteTaken();
                      way.back?.();
                    },
                  }
                : undefined
            }
          />
        </StepTransition>
      ) : (
        <QuestionFrame
          step={step}
          title={titleOf(step, t)}
          progress={way.progress}
          onBack={way.back ?? (navigation.canGoBack() ? navigation.goBack : undefined)}
          onSkip={isStepOptional(step) && !way.isCorrecting ? way.moveOn : undefined}
          footer={
            step === 'healthData' ? null : (
              <>
                <LightButton
                  label={step === 'summary' ? t('Show me my first workout') : t('Continue')}
                  disabled={!isStepAnswered(step, draft)}
                  onPress={way.proceed}
                />
                {step === 'gender' &&
                  (account ? (
                    <GhostButton label={t('Sign out')} onPress={() => void signOut()} />
                  ) : (
                    <GhostButton label={t('I have an account')} onPress={() => setSigningIn(true)} />
                  ))}
              </>
            )
          }
        >
          <ScrollView
            ref={page}
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
            // On small phones the search for a gym would begin below the edge.
            onContentSizeChange={() =>
              step === 'workoutLocation' &&
              draft.workoutLocation === 'gym' &&
              page.current?.scrollToEnd({ animated: true })
            }
            contentContainerStyle={styles.page}
          >
            {texts && <SectionTitle title={t(texts.title)} subtitle={texts.subtitle && t(texts.subtitle)} />}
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
        </QuestionFrame>
      )}
      <AssistantIntroduction visible={way.isMeetingZiv} onClose={way.leaveZiv} />
    </AuroraShell>
  );
}

/** The question without its marks of emphasis. */
function titleOf(step: OnboardingStepId, t: Translate): string {
  const title = isCoachIntakeStepId(step) ? coachIntakeStep(step).title : STEP_TEXTS[step]?.title;
  return title ? buildHeadingRhythm(t(title)).label : '';
}

const styles = StyleSheet.create({
  page: {
    ...pageColumn,
    flexGrow: 1,
    paddingHorizontal: AURORA_PAGE_PADDING,
    paddingVertical: spacing.md,
  },
});
