import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Button } from '#/components/kit/Button';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { ZivFace } from '#/components/ziv/ZivFace';
import { useStorePart } from '#/hooks/useStorePart';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { AssistantsConversation } from '../conversation/messageCards';
import { TypingBubble } from '../conversation/TypingBubble';
import { useChatLook } from '../conversation/useChatLook';
import { chatStore, CURRENT_USER_ID } from '../store/chatStore';
import { useConversation } from '../store/selectors';
import { sendText } from '../store/sending';
import { tryAgain } from './followReplies';
import { CLAUDE_STARTER_ACTIONS, shouldShowClaudeStarters } from './starterActions';
import { THINKING } from './waitingMessages';

/** Ways to begin, the assistant at work, or another try when no answer came. */
export function BelowMessages({ conversationId, isEmpty }: AssistantsConversation) {
  const { t } = useLocalization();
  const conversation = useConversation(conversationId);
  const showsStarters = useStorePart(chatStore, ({ messagesByConversation }) =>
    shouldShowClaudeStarters(messagesByConversation[conversationId] ?? [], CURRENT_USER_ID, true),
  );
  if (showsStarters) return <Starters conversationId={conversationId} isEmpty={isEmpty} />;
  const { assistantStatus, assistantRecovery } = conversation ?? {};
  if (assistantStatus) {
    const label = assistantStatus === THINKING ? t('Ziv is thinking…') : assistantStatus;
    return <TypingBubble isSaid label={label} />;
  }
  return assistantRecovery ? <NoAnswer conversationId={conversationId} /> : null;
}

function NoAnswer({ conversationId }: { conversationId: string }) {
  const { t } = useLocalization();
  const { borderLight } = useThemeColors();
  const { theirs } = useChatLook();
  return (
    <LiveRegion style={[styles.noAnswer, { backgroundColor: theirs, borderColor: borderLight }]}>
      <ZivFace face="dizzy" size={40} />
      <Text style={styles.fill}>{t("Ziv hasn't answered.")}</Text>
      <Button variant="secondary" title={t('Try again')} onPress={() => tryAgain(conversationId)} />
    </LiveRegion>
  );
}

function Starters({ conversationId, isEmpty }: AssistantsConversation) {
  const { t } = useLocalization();
  const { card, borderLight } = useThemeColors();
  const { radii } = useThemeShape();
  const { ink } = useChatLook();
  const send = useCallback((prompt: string) => sendText(conversationId, prompt), [conversationId]);
  return (
    <View style={styles.start}>
      {isEmpty && (
        <View style={styles.hello}>
          <ZivFace face="hello" size={104} />
          <Text variant="h3" align="center">
            {t("Hi, I'm Ziv")}
          </Text>
          <Text color="textSecondary" align="center" style={styles.about}>
            {t('Ask me anything about your training, your food and your routes. I answer from what you log.')}
          </Text>
        </View>
      )}
      {CLAUDE_STARTER_ACTIONS.map(({ id, icon, label, description, prompt }) => (
        <PressableScale
          key={id}
          accessibilityRole="button"
          accessibilityLabel={t(label)}
          accessibilityHint={t(description)}
          onPress={() => send(t(prompt))}
          style={[styles.action, { borderRadius: radii.lg, backgroundColor: card, borderColor: borderLight }]}
        >
          <Icon name={icon} size={22} color={ink} />
          <View style={styles.fill}>
            <Text variant="label">{t(label)}</Text>
            <Text variant="bodySmall" color="textSecondary">
              {t(description)}
            </Text>
          </View>
        </PressableScale>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  start: {
    width: '100%',
    maxWidth: 460,
    alignSelf: 'center',
    gap: spacing.sm,
    padding: spacing.lg,
  },
  hello: { alignItems: 'center', gap: spacing.sm, paddingBottom: spacing.lg },
  about: { maxWidth: 320 },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 62,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
  },
  noAnswer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    alignSelf: 'flex-start',
    maxWidth: '92%',
    marginTop: spacing.sm,
    marginLeft: spacing.md,
    padding: spacing.sm,
    borderRadius: 19,
    borderWidth: StyleSheet.hairlineWidth,
  },
});
