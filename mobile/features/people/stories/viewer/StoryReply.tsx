import { MAX_MESSAGE_LENGTH } from '@corvanta/shared/src/chat/chatLimits';
import type { StoryViewerFrame } from '@corvanta/shared/src/people/stories/storyFrames';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NativeTextInput } from '#/components/inputs/NativeTextInput';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing, typography } from '#/components/type/tokens';
import { startDirectConversation } from '#/features/chat/store/conversations';
import { sendStoryReply } from '#/features/chat/store/sending';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { announce } from '#/platform/accessibility/accessibility';
import { hideKeyboard } from '#/platform/keyboard/keyboard';
import { sendByReturn } from '#/platform/keyboard/sendByReturn';

interface StoryReplyProps {
  /** Whose story it is. */
  userId: string;
  frame: StoryViewerFrame;
  /** Also while an unsent text stands there. */
  onWriting: (isWriting: boolean) => void;
}

const NOTE_MS = 2000;

/** A line about the picture on show, which arrives as a message under it. */
export function StoryReply({ userId, frame: { item, media }, onWriting }: StoryReplyProps) {
  const { t } = useLocalization();
  const [text, setText] = useState('');
  const [note, setNote] = useState<'sent' | 'failed' | null>(null);
  const { guard, isBusy } = useSubmitGuard();
  const canSend = text.trim() !== '' && !isBusy;
  useEffect(() => {
    if (!note) return undefined;
    const timer = setTimeout(() => setNote(null), NOTE_MS);
    return () => clearTimeout(timer);
  }, [note]);

  const send = () =>
    guard(async () => {
      if (text.trim() === '') return;
      try {
        const conversationId = await startDirectConversation(userId);
        const { mediaAssetId } = media;
        sendStoryReply(conversationId, text, { feedItemId: item.feedItemId, media: { mediaAssetId } });
        // From here on the chat keeps it, and sends it once it can.
        setText('');
        onWriting(false);
        setNote('sent');
        announce(t('Sent'));
        hideKeyboard();
      } catch {
        setNote('failed');
      }
    });
  return (
    <View>
      {note && (
        <View style={styles.note}>
          <Text variant="labelSmall" color="#fff">
            {note === 'sent' ? t('Sent') : t('Not sent. Check your connection and try again.')}
          </Text>
        </View>
      )}
      <View style={styles.field}>
        <NativeTextInput
          value={text}
          onChangeText={setText}
          onFocus={() => onWriting(true)}
          onBlur={() => onWriting(text.trim() !== '')}
          maxLength={MAX_MESSAGE_LENGTH}
          placeholder={t('Write a message')}
          accessibilityLabel={t('Write a message')}
          placeholderTextColor="rgba(255, 255, 255, 0.86)"
          selectionColor="#fff"
          onSubmitEditing={() => void send()}
          {...sendByReturn(() => void send())}
          style={[typography.bodyLarge, styles.input]}
        />
        {text.trim() !== '' && (
          <IconHitboxButton
            accessibilityLabel={t('Send')}
            disabled={!canSend}
            hitSlop={4}
            onPress={() => void send()}
            style={styles.send}
          >
            <Icon name="arrow-up" size={20} color="#17130a" />
          </IconHitboxButton>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  note: {
    alignSelf: 'flex-start',
    marginBottom: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: 6,
    borderRadius: 999,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 46,
    borderRadius: 23,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.5)',
    backgroundColor: 'rgba(0, 0, 0, 0.28)',
  },
  input: { flex: 1, minWidth: 0, paddingHorizontal: spacing.lg, paddingVertical: 10, color: '#fff' },
  send: { width: 36, height: 36, marginRight: 5, borderRadius: 18, backgroundColor: '#F2B233' },
});
