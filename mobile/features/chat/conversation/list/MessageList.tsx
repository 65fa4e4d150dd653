import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { FlashListRef } from '@shopify/flash-list';
import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { LongList } from '#/components/lists/LongList';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { raisedShadow } from '#/components/kit/raisedShadow';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useChatLook } from '../useChatLook';
import type { ConversationRow, MessageRow } from './buildRows';
import { MessageCell, RaisedRowsContext } from './MessageCell';
import { createChatScroll } from './createChatScroll';

export interface MessageListHandle {
  /** Shows the newest message and stays with it. */
  showLatest: () => void;
  showMessage: (messageId: string) => void;
}

interface MessageListProps {
  ref?: Ref<MessageListHandle>;
  rows: readonly ConversationRow[];
  renderMessage: (row: MessageRow) => ReactElement;
  /** Shows the lines that a row stands for. */
  onUnfold?: (rowId: string) => void;
  onReachOldest: () => void;
  /** Changes with each page of older messages. */
  oldestPage?: string | null;
  header: ReactNode;
  footer: ReactNode;
}

/** Rows out of sight that are kept to be drawn again. All of them are drawn whenever older messages arrive. */
const SPARE_ROWS = 2;

/** This close to its end, a list shows the newest message. */
const AT_LATEST = 80;
const POINTED_MS = 1400;
/** The list moves what it shows when rows come in above. */
const SETTLING_MS = 200;

/** The messages from the oldest to the newest. It stays with the newest until somebody scrolls up. */
export function MessageList({
  ref,
  rows,
  renderMessage,
  onUnfold,
  onReachOldest,
  oldestPage,
  header,
  footer,
}: MessageListProps) {
  const list = useRef<FlashListRef<ConversationRow>>(null);
  const [scroll] = useState(createChatScroll);
  const [isAway, setAway] = useState(false);
  const [pointedAt, setPointedAt] = useState<string | null>(null);
  useEffect(() => {
    if (pointedAt === null) return undefined;
    const fading = setTimeout(setPointedAt, POINTED_MS, null);
    return () => clearTimeout(fading);
  }, [pointedAt]);

  const askForOlder = useEffectEvent(onReachOldest);
  // The list tells only once that its beginning was reached. A page may have arrived above somebody who waits there.
  useEffect(() => {
    const settled = setTimeout(() => {
      const { current } = list;
      if (!current || scroll.following) return;
      if (current.getAbsoluteLastScrollOffset() < current.getWindowSize().height) askForOlder();
    }, SETTLING_MS);
    return () => clearTimeout(settled);
  }, [oldestPage, scroll]);

  const showLatest = useCallback(() => {
    scroll.requestLatest();
    setAway(false);
    const planned = scroll.revision;
    // The row of a message that has just been sent must be there first.
    requestAnimationFrame(() => {
      if (scroll.canFollow(planned)) list.current?.scrollToEnd({ animated: true });
    });
  }, [scroll]);
  useImperativeHandle(
    ref,
    () => ({
      showLatest,
      showMessage: (messageId) => {
        const index = rows.findIndex((row) => row.type === 'msg' && row.message.id === messageId);
        if (index < 0) return;
        scroll.beginDrag();
        void list.current?.scrollToIndex({ index, animated: true, viewPosition: 0.4 });
        setPointedAt(messageId);
      },
    }),
    [rows, scroll, showLatest],
  );

  const stay = () => {
    if (scroll.following) list.current?.scrollToEnd({ animated: false });
  };

  const raised = useMemo(
    () =>
      new Set(
        rows.flatMap((row, index) =>
          row.type === 'msg' && row.message.stickerOverlays?.length ? index : [],
        ),
      ),
    [rows],
  );

  const place = useRef(0);
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
    const hasMovedUp = contentOffset.y < place.current - 1;
    place.current = contentOffset.y;
    // Nobody has scrolled away: a row turned out to be higher than was thought.
    if (scroll.following && left >= AT_LATEST && !hasMovedUp) return stay();
    scroll.finishDrag(left < AT_LATEST);
    setAway(left >= AT_LATEST);
  };

  return (
    <View style={styles.fill}>
      <RaisedRowsContext value={raised}>
        <LongList
          ref={list}
          CellRendererComponent={MessageCell}
          data={rows}
          keyExtractor={keyOf}
          getItemType={typeOf}
          renderItem={({ item }) =>
            item.type === 'sep' ? (
              <DayLabel
                label={item.label}
                onPress={item.isFold && onUnfold ? () => onUnfold(item.id) : undefined}
              />
            ) : (
              <>
                {item.message.id === pointedAt && <Pointer />}
                {renderMessage(item)}
              </>
            )
          }
          extraData={pointedAt}
          maxItemsInRecyclePool={SPARE_ROWS}
          maintainVisibleContentPosition={FOLLOWING}
          onStartReached={onReachOldest}
          onStartReachedThreshold={1}
          onScrollBeginDrag={() => scroll.beginDrag()}
          onScroll={follow}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="interactive"
          // The keyboard and the stickers take room from below, and a sign that somebody writes needs some.
          onLayout={stay}
          onContentSizeChange={stay}
          ListHeaderComponent={<>{header}</>}
          ListFooterComponent={<>{footer}</>}
          contentContainerStyle={styles.content}
        />
      </RaisedRowsContext>
      {isAway && <JumpToLatest onPress={showLatest} />}
    </View>
  );
}

const FOLLOWING = { startRenderingFromBottom: true, autoscrollToBottomThreshold: 0.15 };

const keyOf = ({ id }: ConversationRow) => id;
/** Rows of one type are about as high, and are drawn again for each other. */
function typeOf(row: ConversationRow) {
  if (row.type === 'sep') return 'sep';
  const { kind, answerCard, cards = [] } = row.message;
  if (answerCard != null) return 'answer';
  return cards[0]?.type ?? kind;
}

function DayLabel({ label, onPress }: { label: string; onPress: (() => void) | undefined }) {
  const text = (
    <Text
      variant="caption"
      color={onPress ? 'primaryText' : 'textTertiary'}
      align="center"
      style={styles.day}
    >
      {label}
    </Text>
  );
  return onPress ? (
    <PressableOpacity accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
      {text}
    </PressableOpacity>
  ) : (
    text
  );
}

/** Behind the message that was jumped to, for a moment. */
function Pointer() {
  const { ink } = useChatLook();
  return (
    <Animated.View
      entering={FadeIn.duration(250)}
      exiting={FadeOut.duration(500)}
      style={[StyleSheet.absoluteFill, { backgroundColor: colorWithOpacity(ink, 0.14) }]}
    />
  );
}

function JumpToLatest({ onPress }: { onPress: () => void }) {
  const { t } = useLocalization();
  const { colors, isDark } = useMobileTheme();
  return (
    <View style={styles.jump}>
      <PressableOpacity
        accessibilityRole="button"
        accessibilityLabel={t('Jump to latest message')}
        haptic="selection"
        onPress={onPress}
        style={[
          styles.jumpButton,
          raisedShadow(colors.shadow, isDark),
          { backgroundColor: colors.card, borderColor: colors.borderLight },
        ]}
      >
        <Icon name="arrow-down" size={16} />
        <Text variant="labelSmall">{t('Latest messages')}</Text>
      </PressableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingTop: spacing.md, paddingBottom: spacing.sm },
  day: { fontWeight: '600', paddingVertical: spacing.md },
  jump: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: spacing.sm,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  jumpButton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: spacing.md,
    height: 36,
    borderRadius: 18,
    borderWidth: StyleSheet.hairlineWidth,
  },
});
