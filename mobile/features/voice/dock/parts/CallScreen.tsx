import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { RoundButton } from '#/components/press/RoundButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useLocalization } from '#/lib/localization/useLocalization';
import { onBackButton } from '#/platform/back-button/backButton';
import { sayLine, useCall } from '../call/useCall';
import { useConversation } from '../Conversation';
import { AVATAR_SIZE, CallAvatar } from './CallAvatar';
import { EndCallButton } from './EndCallButton';
import { LevelBars } from './LevelBars';
import { ReceiptLine } from './ReceiptLine';
import { useErrorShake } from './useErrorShake';

/** The whole call: who talks, what was said, and what was done. */
export function CallScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { top, bottom } = useSafeAreaInsets();
  const { isCall, isCallOpen, undo, stop } = useConversation();
  const call = useCall();
  const seconds = useCallSeconds();
  const shaking = useErrorShake(call.status);
  const line = sayLine(call.ziv);
  const close = useCallback(() => isCallOpen.set(false), [isCallOpen]);
  useEffect(() => onBackButton(close), [close]);
  return (
    <Animated.View
      accessibilityViewIsModal
      entering={FadeIn.duration(180)}
      exiting={FadeOut.duration(160)}
      style={[
        StyleSheet.absoluteFill,
        styles.screen,
        { backgroundColor: background, paddingTop: top + spacing.sm, paddingBottom: bottom + spacing.xl },
      ]}
    >
      <View style={[pageColumn, styles.bar]}>
        <IconHitboxButton accessibilityLabel={t('Make the call small')} onPress={close} style={styles.icon}>
          <Icon name="chevron-down" size={26} />
        </IconHitboxButton>
        <Text variant="label" color="textSecondary">
          {call.tally.count > 0 && t('{count} logged', { count: call.tally.count })}
        </Text>
      </View>
      <Animated.View style={[pageColumn, styles.talk, shaking]}>
        <CallAvatar call={call} size={AVATAR_SIZE} />
        <Text variant="h2">{t('Ziv')}</Text>
        <Text variant="body" color="textSecondary">
          {formatTimerDisplay(seconds)}
        </Text>
        <View style={styles.lines}>
          <Text variant="h3" align="center">
            {typeof line === 'string' ? line : t(line)}
          </Text>
          {call.call.lines.heard !== null && (
            <Text variant="bodyLarge" color="textSecondary" align="center">
              “{call.call.lines.heard}”
            </Text>
          )}
        </View>
        <LevelBars still={call.status !== 'listening' && call.status !== 'hearing'} />
      </Animated.View>
      <View style={[pageColumn, styles.end]}>
        {call.receipt && <ReceiptLine receipt={call.receipt} />}
        <View style={styles.buttons}>
          <View style={styles.side}>
            {call.receipt?.undoable && <SideButton icon="arrow-undo" title={t('Undo')} onPress={undo} />}
          </View>
          <EndCallButton size={72} onPress={stop} />
          <View style={styles.side}>
            <SideButton
              icon="remove"
              title={t('Simple')}
              label={t('Show a simple bar instead of a call')}
              onPress={() => {
                isCall.set(false);
                close();
              }}
            />
          </View>
        </View>
      </View>
    </Animated.View>
  );
}

interface SideButtonProps {
  icon: IconName;
  title: string;
  label?: string;
  onPress: () => void;
}

function SideButton({ icon, title, label = title, onPress }: SideButtonProps) {
  const { surface, text } = useThemeColors();
  return (
    <View style={styles.sideButton}>
      <RoundButton {...{ icon, label, onPress }} size={56} fill={surface} ink={text} />
      <Text aria-hidden variant="caption" color="textSecondary">
        {title}
      </Text>
    </View>
  );
}

/** How long the call lasts. It stands still once it is over. */
function useCallSeconds(): number {
  const { status, answeredAt } = useExternalStore(useConversation().dock);
  const now = useNow(500).getTime();
  const [seconds, count] = useState(0);
  const counted = answeredAt === null ? 0 : Math.max(0, Math.floor((now - answeredAt) / 1000));
  if (status !== 'closed' && counted !== seconds) count(counted);
  return seconds;
}

const styles = StyleSheet.create({
  screen: { zIndex: 30 },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  icon: { width: 44, height: 44 },
  talk: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  lines: { minHeight: 112, gap: spacing.sm, paddingTop: spacing.lg, justifyContent: 'center' },
  end: { gap: spacing.xl, alignItems: 'center' },
  buttons: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  side: { flex: 1, alignItems: 'center' },
  sideButton: { alignItems: 'center', gap: spacing.xs, marginTop: 20 }, // level with the button between them
});
