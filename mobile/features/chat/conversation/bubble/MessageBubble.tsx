import { memo, type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { HoldThroughContext } from '#/components/press/HoldThroughContext';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { heardAs } from '#/platform/accessibility/heardAs';
import { menuProps } from '#/platform/touch/menuProps';
import type { ChatMessage } from '../../store/ChatState';
import { type CorvantaLink, findCorvantaLinks, isBareLinkMessage } from '../../store/corvantaLinks';
import { formatClock } from '../../store/chatTimes';
import { describeContent, messagePreview } from '../../store/selectors';
import { messageCards } from '../messageCards';
import type { ReplyPreview } from '../list/buildRows';
import { StickerLayer } from '../stickers/StickerLayer';
import { useChatLook } from '../useChatLook';
import { AnsweredStory } from './AnsweredStory';
import { BubbleContent } from './BubbleContent';
import { isFewEmoji } from './isFewEmoji';
import { LinkedPage } from './LinkedPage';
import { ReactionPills } from './ReactionPills';
import { ReplyQuote } from './ReplyQuote';

export interface MessageBubbleProps {
  message: ChatMessage;
  isMine: boolean;
  isGroup: boolean;
  showAvatar: boolean;
  showSenderName: boolean;
  senderName: string;
  senderAvatarUri: string | null;
  senderAvatarColor: string;
  isLastMine: boolean;
  startsCluster: boolean;
  endsCluster: boolean;
  replyPreview: ReplyPreview | null;
  onPressSender?: ((senderId: string) => void) | undefined;
  onLongPress: (message: ChatMessage) => void;
  onPressImage: (message: ChatMessage) => void;
  onPressReply: (messageId: string) => void;
  choiceAnswered: boolean;
  onSubmitChoice: (text: string) => void;
  onRetry: (messageId: string) => void;
}

const AVATAR = 28;

/** One message with all that hangs on it. */
export const MessageBubble = memo(function MessageBubble(props: MessageBubbleProps) {
  const { message, isMine, isGroup, startsCluster } = props;
  const colors = useThemeColors();
  const look = useChatLook();
  const { draw: drawCards } = messageCards.use();
  const [link] = useMemo(() => findCorvantaLinks(message.text ?? ''), [message.text]);
  // An answer needs its bubble, to name what it answers.
  const isAlone = link !== undefined && !props.replyPreview && isBareLinkMessage(message.text ?? '', link);
  if (message.kind === 'system') {
    return (
      <Text variant="caption" color="textTertiary" align="center" style={styles.system}>
        {messagePreview(message)}
      </Text>
    );
  }
  const drawLink = (shown: CorvantaLink) => (
    <LinkedPage
      message={message}
      isMine={isMine}
      isLastMine={props.isLastMine}
      look={look}
      link={shown}
      isAlone={isAlone}
    />
  );
  return (
    <View style={[styles.row, isMine && styles.mine, { marginTop: startsCluster ? spacing.sm : 2 }]}>
      {isGroup && !isMine && <Sender {...props} />}
      <View style={[styles.column, isMine && styles.rightColumn]}>
        {props.showSenderName && (
          <Text
            variant="labelSmall"
            color="textSecondary"
            numberOfLines={1}
            importantForAccessibility="no" // phones say it with the message
            style={styles.name}
          >
            {props.senderName}
          </Text>
        )}
        {message.story && <AnsweredStory message={message} isMine={isMine} />}
        {!isAlone && <Bubble {...props} linkBelow={link?.url} />}
        {link &&
          (isAlone ? (
            <Held {...props} accessible={false}>
              {drawLink(link)}
            </Held>
          ) : (
            drawLink(link)
          ))}
        {drawCards?.(props)}
        <ReactionPills reactions={message.reactions} mine={isMine} colors={colors} />
        {(message.status === 'failed' || message.isWaiting) && <Failure {...props} />}
      </View>
    </View>
  );
});

function Sender({
  message,
  showAvatar,
  senderName,
  senderAvatarUri,
  senderAvatarColor,
  onPressSender,
}: MessageBubbleProps) {
  if (!showAvatar) return <View style={styles.gutter} />;
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={senderName}
      onPress={() => onPressSender?.(message.senderId)}
      style={styles.gutter}
    >
      <Avatar name={senderName} uri={senderAvatarUri} color={senderAvatarColor} size={AVATAR} />
    </PressableOpacity>
  );
}

function Bubble({ linkBelow, ...props }: MessageBubbleProps & { linkBelow: string | undefined }) {
  const { message, isMine, isLastMine, replyPreview, onPressImage, onPressReply } = props;
  const { t } = useLocalization();
  const look = useChatLook();
  const colors = useThemeColors();
  const isBare =
    !message.deletedForEveryone &&
    !replyPreview &&
    (message.kind === 'sticker' || (message.kind === 'text' && isFewEmoji(message.text ?? '')));
  const answeredId = message.replyToId;
  const hasPicture = message.kind === 'image' && !message.deletedForEveryone;
  return (
    <Held {...props} onPress={hasPicture ? () => onPressImage(message) : undefined}>
      <View
        style={[
          styles.bubble,
          cornersOf(props),
          !isBare && { backgroundColor: isMine ? look.mine : look.theirs },
          !isBare && !isMine && { borderWidth: StyleSheet.hairlineWidth, borderColor: colors.borderLight },
        ]}
      >
        {replyPreview && answeredId && (
          <PressableOpacity
            accessibilityRole="button"
            accessibilityLabel={t('Show the answered message')}
            onPress={() => onPressReply(answeredId)}
          >
            <ReplyQuote {...replyPreview} accent={look.ink} />
          </PressableOpacity>
        )}
        <BubbleContent
          message={message}
          isMine={isMine}
          isLastMine={isLastMine}
          look={look}
          linkBelow={linkBelow}
        />
      </View>
    </Held>
  );
}

interface HeldProps extends Pick<MessageBubbleProps, 'message' | 'isMine' | 'senderName' | 'onLongPress'> {
  onPress?: (() => void) | undefined;
  /** False around what is a target of its own. */
  accessible?: boolean;
  children: ReactNode;
}

/** What opens a message's menu when it is held, with the stickers that lie on it. */
function Held({ message, isMine, senderName, onLongPress, onPress, accessible = true, children }: HeldProps) {
  const { t } = useLocalization();
  const heard = [
    isMine ? t('You') : senderName,
    message.deletedForEveryone ? messagePreview(message) : describeContent(message),
    formatClock(message.createdAt),
  ];
  const [size, setSize] = useState({ width: 0, height: 0 });
  const canOpen = !message.deletedForEveryone;
  const openMenu = () => {
    haptics.medium();
    onLongPress(message);
  };
  return (
    <View
      style={styles.press}
      onLayout={({ nativeEvent: { layout } }) =>
        setSize((now) =>
          now.width === layout.width && now.height === layout.height
            ? now
            : { width: layout.width, height: layout.height },
        )
      }
    >
      <PressableOpacity
        activeOpacity={accessible ? 0.85 : 1}
        accessible={accessible}
        {...heardAs(heard.filter(Boolean).join(', '))}
        accessibilityHint={t('Hold for reactions and more')}
        {...(canOpen && menuProps(openMenu))}
        onLongPress={canOpen ? openMenu : undefined}
        {...(onPress && { onPress })}
      >
        <HoldThroughContext value={canOpen ? openMenu : undefined}>{children}</HoldThroughContext>
      </PressableOpacity>
      {/* Beside what can be pressed: a sticker that is dragged must not open the picture below. */}
      <StickerLayer
        conversationId={message.conversationId}
        messageId={message.id}
        overlays={message.stickerOverlays ?? []}
        {...size}
      />
    </View>
  );
}

const ROUND = 19;
const TIGHT = 6;

/** What one person wrote in a row forms one shape. */
const cornersOf = ({ isMine, startsCluster, endsCluster }: MessageBubbleProps) => ({
  borderTopLeftRadius: isMine || startsCluster ? ROUND : TIGHT,
  borderBottomLeftRadius: isMine || endsCluster ? ROUND : TIGHT,
  borderTopRightRadius: !isMine || startsCluster ? ROUND : TIGHT,
  borderBottomRightRadius: !isMine || endsCluster ? ROUND : TIGHT,
});

/** Says why a message is still here, and sends it again. */
function Failure({ message, onRetry }: MessageBubbleProps) {
  const { t } = useLocalization();
  const { id, isWaiting, failure } = message;
  const ink = isWaiting ? 'textSecondary' : 'error';
  return (
    <PressableOpacity
      accessibilityRole="button"
      hitSlop={10}
      onPress={() => onRetry(id)}
      style={styles.failure}
    >
      <Icon name={isWaiting ? 'time-outline' : 'alert-circle'} size={14} color={ink} />
      <Text variant="caption" color={ink}>
        {isWaiting
          ? t('Waits for a connection')
          : failure
            ? t('Not sent: {reason}', { reason: failure })
            : t('Not sent. Try again')}
      </Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: spacing.md },
  mine: { justifyContent: 'flex-end' },
  column: { alignItems: 'flex-start', maxWidth: '82%', flexShrink: 1 },
  rightColumn: { alignItems: 'flex-end' },
  gutter: { width: AVATAR + spacing.sm, paddingTop: 18 },
  name: { paddingLeft: spacing.sm, paddingBottom: 2 },
  press: { maxWidth: 520 },
  bubble: { overflow: 'hidden' },
  failure: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, paddingTop: spacing.xs },
  system: { paddingHorizontal: spacing['2xl'], paddingVertical: spacing.sm },
});
