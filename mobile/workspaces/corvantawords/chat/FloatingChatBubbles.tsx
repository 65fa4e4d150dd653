import type { WordsMessage } from '@corvanta/shared/src/games/words/WordGame';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeInDown, FadeOutUp, ReduceMotion } from 'react-native-reanimated';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { PlayerAvatar } from '../turns/PlayerAvatar';

const SHOWN_MS = 4500;
const MOST = 3;

interface FloatingChatBubblesProps {
  messages: readonly WordsMessage[] | undefined;
  isChatOpen: boolean;
}

/** What others say floats over the game for a moment, each message once. What was read in the chat stays there. */
export function FloatingChatBubbles({ messages, isChatOpen }: FloatingChatBubblesProps) {
  const [known, setKnown] = useState<ReadonlySet<string> | null>(null);
  const [floating, setFloating] = useState<readonly WordsMessage[]>([]);
  if (messages && (!known || messages.some(({ messageId }) => !known.has(messageId)))) {
    const arrived = known
      ? messages.filter(({ messageId, isYours }) => !isYours && !known.has(messageId))
      : [];
    setKnown(new Set(messages.map(({ messageId }) => messageId)));
    if (arrived.length > 0) setFloating((now) => [...now, ...arrived].slice(-MOST));
  }
  if (isChatOpen && floating.length > 0) setFloating([]);
  const leave = useCallback(
    (gone: string) => setFloating((now) => now.filter(({ messageId }) => messageId !== gone)),
    [],
  );
  return (
    <LiveRegion style={styles.place}>
      {floating.map((message) => (
        <Bubble key={message.messageId} message={message} onGone={leave} />
      ))}
    </LiveRegion>
  );
}

function Bubble({ message, onGone }: { message: WordsMessage; onGone: (messageId: string) => void }) {
  const { card, border } = useThemeColors();
  const { messageId, profile, text } = message;
  useEffect(() => {
    const timer = setTimeout(() => onGone(messageId), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [messageId, onGone]);
  return (
    <Animated.View
      entering={FadeInDown.reduceMotion(ReduceMotion.System)}
      exiting={FadeOutUp.reduceMotion(ReduceMotion.System)}
      style={[styles.bubble, { backgroundColor: card, borderColor: border }]}
    >
      <PlayerAvatar player={{ isBot: false }} profile={profile} size={24} />
      <Text numberOfLines={2} style={styles.text}>
        {text}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: spacing.sm,
    left: spacing.lg,
    right: spacing.lg,
    zIndex: 9,
    gap: spacing.xs,
    pointerEvents: 'none',
  },
  bubble: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    maxWidth: '90%',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderRadius: 18,
    borderWidth: 1,
  },
  text: { flexShrink: 1 },
});
