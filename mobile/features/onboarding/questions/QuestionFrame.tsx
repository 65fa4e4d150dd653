import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AURORA_PAGE_PADDING } from '#/components/aurora/auroraPages';
import { GhostButton } from '#/components/aurora/GhostButton';
import { GlassPill } from '#/components/aurora/GlassPill';
import { KeyboardAvoidingView } from '#/components/kit/KeyboardAvoidingView';
import { SecondTapShield } from '#/components/press/SecondTapShield';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useTakesLostFocus } from '#/hooks/useTakesLostFocus';
import { useLocalization } from '#/lib/localization/useLocalization';
import { announce } from '#/platform/accessibility/accessibility';
import { ProgressBar } from '#/components/feedback/ProgressBar';
import { StepTransition } from '../kit/StepTransition';

interface QuestionFrameProps {
  /** Names the question: another one takes the place of the last. */
  step: string;
  /** What it asks, for screen readers. */
  title: string;
  /** From 0 to 1. */
  progress: number;
  onBack: (() => void) | undefined;
  onSkip: (() => void) | undefined;
  footer: ReactNode;
  children: ReactNode;
}

/** What stays while the questions change: the ways back and on, and how far people have come. */
export function QuestionFrame({
  step,
  title,
  progress,
  onBack,
  onSkip,
  footer,
  children,
}: QuestionFrameProps) {
  const { t } = useLocalization();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView>
      <View style={[styles.frame, { paddingTop: top + spacing.sm, paddingBottom: bottom + spacing.lg }]}>
        <View style={styles.bar}>
          {onBack ? (
            <GlassPill icon="chevron-back" label={t('Go back')} onPress={onBack} />
          ) : (
            <View style={styles.noBack} />
          )}
          <View style={styles.progress}>
            <ProgressBar accessibilityLabel={t('Progress')} progress={progress} />
          </View>
          <View style={styles.skip}>{onSkip && <GhostButton label={t('Skip')} onPress={onSkip} />}</View>
        </View>
        <View style={styles.question}>
          <StepTransition step={step} enabled fill>
            <Question key={step} title={title}>
              {children}
            </Question>
          </StepTransition>
        </View>
        {footer && <View style={styles.footer}>{footer}</View>}
        <SecondTapShield key={step} isNew />
      </View>
    </KeyboardAvoidingView>
  );
}

/** It takes the focus for the keyboard's sake, and is nothing to press. A named style would lose against the page's own. */
const UNMARKED: ViewStyle = { outlineWidth: 0 };

/** The button that led here may have gone with the last question: the keyboard goes on from this one. */
function Question({ title, children }: { title: string; children: ReactNode }) {
  const view = useTakesLostFocus();
  useEffect(() => announce(title), [title]);
  return (
    <View ref={view} style={[styles.fill, UNMARKED]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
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
  question: { flex: 1, marginTop: spacing.sm },
  footer: { ...pageColumn, gap: spacing.xs, paddingHorizontal: AURORA_PAGE_PADDING, paddingTop: spacing.md },
});
