import { CLAUDE_USER_ID } from '@corvanta/shared/src/chat/claudeUserId';
import { splitGraphemes } from '@corvanta/shared/src/text/splitGraphemes';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Emoji } from '#/components/emoji/Emoji';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { LinkText } from '#/platform/links/LinkText';
import { formatClock } from '../../store/chatTimes';
import { BubbleTime } from './BubbleTime';
import type { BubbleContentProps } from './bubbleProps';
import { isFewEmoji } from './isFewEmoji';
import { isRightToLeft } from './isRightToLeft';
import { splitGarminAiNotice } from './splitGarminAiNotice';
import { splitLinks } from './splitLinks';

const NARROW = '\u00A0\u00A0';
/** As wide as the ticks. */
const TICKS = '\u00A0'.repeat(6);

export function TextBubble(props: BubbleContentProps) {
  const { message, isMine, isLastMine, look } = props;
  const { t } = useLocalization();
  const { body, notice } =
    message.senderId === CLAUDE_USER_ID
      ? splitGarminAiNotice(message.text)
      : { body: message.text ?? '', notice: undefined };
  // An address at the end says nothing that its card doesn't.
  const text =
    props.linkBelow && body.endsWith(props.linkBelow) ? body.slice(0, -props.linkBelow.length).trim() : body;
  if (isFewEmoji(text)) return <LargeEmoji {...props} text={text} />;
  // The same as the time, unseen: the last line leaves room for it, or there is one more.
  const isNamed = isLastMine && message.status === 'read';
  const endsAtLeft = isRightToLeft(text);
  const endMark = endsAtLeft ? '\u200F' : '\u200E'; // the room stays at the line's end after a foreign word
  const signs = `${isMine ? TICKS : ''}${isNamed ? t('Read', 'message') : ''}`;
  return (
    <View style={styles.text}>
      <Text variant="bodyLarge" selectable={false}>
        {splitLinks(text).map((part, index) =>
          part.isLink ? (
            // oxlint-disable-next-line react/no-array-index-key -- parts of one text keep their places
            <LinkText
              key={index}
              href={part.text}
              inApp
              style={{ color: look.ink, textDecorationLine: 'underline' }}
            >
              {part.text}
            </LinkText>
          ) : (
            // oxlint-disable-next-line react/no-array-index-key
            <Fragment key={index}>{part.text}</Fragment>
          ),
        )}
        <Text aria-hidden style={styles.room}>
          {` ${endMark}${`${NARROW}${formatClock(message.createdAt)}${NARROW}${signs}`.replaceAll(/\s/g, '\u00A0')}`}
        </Text>
      </Text>
      {notice && (
        <Text variant="caption" color="textTertiary" style={styles.notice}>
          {t(phraseFromData(notice))}
        </Text>
      )}
      <View style={[styles.time, endsAtLeft ? styles.atLeft : styles.atRight]}>
        <BubbleTime {...props} accent={look.ink} color="textSecondary" />
      </View>
    </View>
  );
}

const LargeEmoji = ({ text, look, ...props }: BubbleContentProps & { text: string }) => (
  <View style={[styles.large, props.isMine && styles.right]}>
    <View {...drawingOf(text)} style={styles.emoji}>
      {splitGraphemes(text.replaceAll(/\s/g, '')).map((emoji, index) => (
        // oxlint-disable-next-line react/no-array-index-key -- each keeps its place
        <Emoji key={index} emoji={emoji} size={48} />
      ))}
    </View>
    <BubbleTime {...props} accent={look.ink} color="textSecondary" />
  </View>
);

const styles = StyleSheet.create({
  text: { paddingHorizontal: spacing.md, paddingTop: 7, paddingBottom: 7 },
  room: { fontSize: 11, opacity: 0 },
  notice: { paddingTop: spacing.xs, paddingBottom: spacing.lg },
  time: { position: 'absolute', bottom: 4 },
  atRight: { right: 10 },
  atLeft: { left: 10 },
  large: { paddingVertical: spacing.xs },
  right: { alignItems: 'flex-end' },
  emoji: { flexDirection: 'row', gap: 2, paddingBottom: 2 },
});
