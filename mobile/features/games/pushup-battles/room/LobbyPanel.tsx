import type { ChallengeGame } from '@corvanta/shared/src/games/pushups/challengeGames';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated, { FadeIn, ReduceMotion } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/kit/Button';
import { PressableScale } from '#/components/press/PressableScale';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import type { PushupTracking } from '#/features/training/pushup-counter/usePushupTracking';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { SetupProgress } from '../setup/setupProgress';
import { SetupStage } from '../setup/SetupStage';

interface LobbyPanelProps {
  game: ChallengeGame;
  isSolo: boolean;
  tracking: PushupTracking;
  progress: SetupProgress;
  /** What everybody waits for. */
  hint: string | null;
  /** Only for those who can begin the round. */
  start: { title: string; isAllowed: boolean; onPress: () => void } | null;
  /** Not for the host, who takes part by starting. */
  ready: { isReady: boolean; isAllowed: boolean; onChange: (isReady: boolean) => void } | null;
  children?: ReactNode;
}

/** Before a round: what the camera needs, and who waits for whom. */
export function LobbyPanel({
  game,
  isSolo,
  tracking,
  progress,
  hint,
  start,
  ready,
  children,
}: LobbyPanelProps) {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const isCameraReady = tracking.status === 'running';
  return (
    <ScrollView
      style={styles.scroll}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.lg }]}
    >
      <SetupStage game={game} tracking={tracking} progress={progress} />
      {tracking.status === 'error' && (
        <Button variant="secondary" title={t('Restart camera')} onPress={tracking.restart} />
      )}
      {hint !== null && (
        <Animated.View key={hint} entering={FadeIn.duration(200).reduceMotion(ReduceMotion.System)}>
          <Text variant="body" color="#FFFFFF" align="center" accessibilityLiveRegion="polite">
            {hint}
          </Text>
        </Animated.View>
      )}
      {start && (
        <Button
          size="lg"
          title={isCameraReady ? start.title : t('Waiting for your camera…')}
          disabled={!isCameraReady || !start.isAllowed}
          haptic="medium"
          onPress={start.onPress}
        />
      )}
      {ready && (
        <ReadyToggle
          isReady={ready.isReady}
          isHighlighted={progress.allSet}
          disabled={!ready.isReady && !ready.isAllowed}
          onPress={() => ready.onChange(!ready.isReady)}
        />
      )}
      {children}
      <Text variant="caption" color="rgba(255, 255, 255, 0.72)" align="center">
        {isSolo
          ? t('Private camera. Video never leaves your phone.')
          : t('Private camera. Only your score leaves your phone.')}
      </Text>
    </ScrollView>
  );
}

interface ReadyToggleProps {
  isReady: boolean;
  isHighlighted: boolean;
  disabled: boolean;
  onPress: () => void;
}

function ReadyToggle({ isReady, isHighlighted, disabled, onPress }: ReadyToggleProps) {
  const { t } = useLocalization();
  const isLight = isReady || isHighlighted;
  const ink = isLight ? '#111111' : '#FFFFFF';
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityState={{ selected: isReady, disabled }}
      accessibilityHint={isReady ? t('Tap to undo') : undefined}
      disabled={disabled}
      haptic="medium"
      onPress={onPress}
      style={[
        styles.toggle,
        { backgroundColor: isReady ? '#3DDC84' : isLight ? '#FFFFFF' : 'rgba(255, 255, 255, 0.18)' },
        disabled && styles.off,
      ]}
    >
      <Icon name={isReady ? 'checkmark-circle' : 'checkmark-circle-outline'} color={ink} />
      <Text variant="button" color={ink}>
        {isReady ? t('You’re Ready') : t('Ready Up')}
      </Text>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  scroll: { flex: 1 },
  content: {
    ...pageColumn,
    maxWidth: 512, // as wide as its buttons
    flexGrow: 1,
    justifyContent: 'flex-end',
    gap: spacing.md,
    paddingTop: spacing.lg,
  },
  toggle: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    borderRadius: 16,
  },
  off: { opacity: 0.5 },
});
