import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { PageFoot } from '#/components/docked/PageFoot';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { useIsLowWindow } from '#/components/amount-keyboard/useIsLowWindow';
import { Button } from '#/components/kit/Button';
import { PressableScale } from '#/components/press/PressableScale';
import { useDarkThemeLock } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { playTimerBeep } from '#/lib/workout-sounds/workoutSounds';
import { AdjustButton } from './AdjustButton';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { PushupCamera } from './PushupCamera';
import { PushupSetupGuide } from './PushupSetupGuide';
import { type TrackedValue, usePushupTracking } from './usePushupTracking';

interface PushupCounterViewProps {
  isSaving: boolean;
  /** Call `allowLeaving` right before the screen closes. */
  onSave: (reps: number, allowLeaving: () => void) => void;
  /** Leads to push-ups against others. */
  onBattle?: (() => void) | undefined;
}

/** A face touches the glass longer than once: nobody does two push-ups this fast. */
const LEAST_GAP_MS = 400;

/** Counts what the camera sees. Where it sees nobody, each touch of the screen counts, of a nose or a finger. */
export function PushupCounterView({ isSaving, onSave, onBattle }: PushupCounterViewProps) {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  useDarkThemeLock();
  const [touches, setTouches] = useState({ count: 0, lastAt: 0 });
  const tracking = usePushupTracking({ isCountingAtOnce: true, onRep: () => void playTimerBeep() });
  const { status, phase, hint, depth } = tracking;
  const reps = Math.max(0, tracking.count + touches.count);
  const { allowNextNavigation, confirmDialog } = useUnsavedChangesGuard(useRootStackNavigation(), reps > 0);
  // A nose on the glass would count once more what the camera has counted.
  const isSeen = status === 'running' && hint !== 'no-face' && hint !== 'too-dark';
  const touch = () => {
    const now = Date.now();
    if (isSeen || now - touches.lastAt < LEAST_GAP_MS) return;
    setTouches({ count: touches.count + 1, lastAt: now });
    haptics.medium();
    void playTimerBeep();
  };
  const isLow = useIsLowWindow();
  const hints = (
    <>
      <PushupSetupGuide status={status} phase={phase} hint={hint} />
      {!isSeen && (
        <Text variant={isLow ? 'body' : 'bodyLarge'} color="#FFFFFF" align="center">
          {t('Lay the phone below your face. Each touch with your nose counts.')}
        </Text>
      )}
    </>
  );
  const adjust = (by: number) => setTouches({ count: touches.count + by, lastAt: 0 });
  return (
    <View style={[styles.screen, { paddingBottom: bottom + spacing.lg }]}>
      <PushupCamera tracking={tracking} />
      <ScreenHeader
        title={t('Push-ups')}
        right={
          onBattle && (
            <ScreenHeaderButton
              icon="people-outline"
              accessibilityLabel={t('Start a battle')}
              onPress={onBattle}
            />
          )
        }
      />
      <View style={[styles.page, isLow && styles.lowPage]}>
        <PressableScale
          accessibilityRole="button"
          accessibilityLabel={t('Count a push-up')}
          haptic="none"
          scaleTo={1}
          onPress={touch}
          style={styles.pad}
        >
          <View style={styles.ring}>
            <DepthDisc depth={depth} />
            <Text variant="numberLarge" color="#FFFFFF" accessibilityLiveRegion="polite" style={styles.count}>
              {reps}
            </Text>
          </View>
          {!isLow && hints}
        </PressableScale>
        <View style={isLow && styles.beside}>
          {isLow && hints}
          <PageFoot>
            <View style={[styles.adjust, isLow && styles.lowAdjust]}>
              <AdjustButton
                icon="remove"
                label={t('Take one off')}
                visible={reps > 0 && !isSaving}
                onPress={() => adjust(-1)}
              />
              <AdjustButton
                icon="add"
                label={t('Add one')}
                visible={reps > 0 && !isSaving}
                onPress={() => adjust(1)}
              />
            </View>
            <View style={styles.footer}>
              {status === 'error' && (
                <Button variant="secondary" title={t('Restart camera')} onPress={tracking.restart} />
              )}
              <Button
                size="lg"
                title={
                  reps === 0
                    ? t('Save')
                    : t(reps === 1 ? 'Save 1 push-up' : 'Save {count} push-ups', { count: reps })
                }
                disabled={reps === 0}
                loading={isSaving}
                onPress={() => onSave(reps, allowNextNavigation)}
              />
            </View>
          </PageFoot>
        </View>
      </View>
      <ConfirmDialog {...confirmDialog} description={t('Your push-ups are not saved yet.')} />
    </View>
  );
}

/** Grows behind the count as the person goes down. */
function DepthDisc({ depth }: { depth: TrackedValue }) {
  const grown = useAnimatedStyle(() => ({
    opacity: 0.12 + 0.2 * depth.get(),
    transform: [{ scale: 0.72 + 0.28 * depth.get() }],
  }));
  return <Animated.View style={[StyleSheet.absoluteFill, styles.disc, grown]} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#0B0B0D' },
  page: { flex: 1 },
  /** On a phone that lies on its side, the words and buttons stand beside the count. */
  lowPage: { flexDirection: 'row', paddingRight: spacing.lg },
  beside: { width: 264, justifyContent: 'center', gap: spacing.sm },
  lowAdjust: { paddingBottom: spacing.sm },
  pad: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xl,
    paddingHorizontal: spacing.xl,
  },
  ring: { width: 264, height: 264, alignItems: 'center', justifyContent: 'center' },
  disc: { borderRadius: 132, backgroundColor: '#FFFFFF' },
  count: { fontSize: 144, lineHeight: 160 },
  adjust: { flexDirection: 'row', justifyContent: 'center', gap: spacing['2xl'], paddingBottom: spacing.xl },
  footer: { ...pageColumn, maxWidth: 512, gap: spacing.sm },
});
