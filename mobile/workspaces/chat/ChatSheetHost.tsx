import { useIsFocused } from '@react-navigation/native';
import { Activity, type ReactNode, useEffect, useMemo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { raisedShadow } from '#/components/kit/raisedShadow';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { layerTouches } from '#/components/press/layerTouches';
import { countSheet } from '#/components/sheet/openSheets';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { useDuo, useDuoLayout } from '#/components/two-pane/duoContexts';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import {
  closeConversationPane,
  getConversationPane,
  useConversationPane,
} from '#/features/chat/store/conversationPane';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useTakesLostFocus } from '#/hooks/useTakesLostFocus';
import { useLocalization } from '#/lib/localization/useLocalization';
import { covered } from '#/platform/accessibility/covered';
import { keepBackWithin, onBackButton, onBrowserBack } from '#/platform/back-button/backButton';
import { inboxActivity } from '#/shell/chrome/inboxActivity';
import {
  chatOverTabs,
  closeChatSheet,
  type InboxSegment,
  setInboxSegment,
  useChatSheetOpen,
  useInboxSegment,
} from '#/shell/requests/chatToggle';
import { ChatsScreen } from './ChatsScreen';
import { ABOVE_TAB_BAR, chatSheetBottomOffset } from './chatSheetBottomOffset';
import { ConversationPaneHost } from './ConversationPaneHost';
import { NewMessageHeaderButton } from './NewMessageHeaderButton';

const OPEN_MS = 240;
const CLOSE_MS = 180;
const MARGIN = 10;
const LIST_WIDTH = 360;
const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

/** The chat over the current workspace. The tab bar stays in reach below it. */
export function ChatSheetHost() {
  const isOpen = useChatSheetOpen();
  const { twoColumn } = useDuo();
  const { isShown, style, fade } = useSheetMotion(isOpen);
  useBackButton(isOpen, twoColumn);
  useEffect(() => (isOpen ? countSheet() : undefined), [isOpen]);
  const isUnderConversation = useConversationPane() !== null && !twoColumn;
  useEffect(() => void chatOverTabs.set(isOpen && isUnderConversation), [isOpen, isUnderConversation]);
  return (
    <Activity mode={isShown ? 'visible' : 'hidden'}>
      <View style={[StyleSheet.absoluteFill, isOpen ? layerTouches.contentOnly : layerTouches.none]}>
        <Panel style={style} fade={fade} isCovered={isUnderConversation}>
          <View style={twoColumn ? styles.list : styles.fill}>
            <Inbox beside={twoColumn} />
          </View>
          {twoColumn && <BesideList />}
        </Panel>
        {!twoColumn && <ConversationPaneHost variant="sheet" beside={false} />}
      </View>
    </Activity>
  );
}

interface PanelProps {
  style: object;
  fade: object;
  isCovered: boolean;
  children: ReactNode;
}

/** The card that holds it, beside the rail of a wide window. */
function Panel({ style, fade, isCovered, children }: PanelProps) {
  const { colors, isDark, themeShape } = useMobileTheme();
  const { top, bottom } = useSafeAreaInsets();
  const { rail, railTabBar } = useDuoLayout();
  const { t } = useLocalization();
  const beside = { [rail.side]: rail.width + (rail.width > 0 ? 0 : MARGIN) };
  const place = {
    top: top + MARGIN,
    left: MARGIN,
    right: MARGIN,
    ...beside,
    bottom: chatSheetBottomOffset(bottom, railTabBar),
  };
  return (
    <>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          {
            // Lower than the card, over the marks above the tab bar, but not over the bar.
            bottom: place.bottom - (railTabBar ? MARGIN : ABOVE_TAB_BAR),
            [rail.side]: rail.width,
            backgroundColor: colors.background,
          },
          fade,
        ]}
      >
        <Pressable aria-hidden tabIndex={-1} onPress={closeChatSheet} style={styles.fill} />
      </Animated.View>
      <Animated.View
        {...covered(isCovered)}
        ref={useTakesLostFocus()}
        role="dialog"
        accessibilityLabel={t('Messages')}
        style={[
          styles.panel,
          place,
          {
            borderRadius: themeShape.radii['2xl'],
            backgroundColor: colors.background,
            borderColor: colors.border,
          },
          raisedShadow(colors.shadow, isDark),
          style,
        ]}
      >
        {/* The card clears the window's edges for all that stands in it. */}
        <SafeAreaInsetsContext value={NO_INSETS}>{children}</SafeAreaInsetsContext>
      </Animated.View>
    </>
  );
}

function BesideList() {
  const { borderLight } = useMobileTheme().colors;
  return (
    <View style={[styles.conversation, { borderLeftColor: borderLight }]}>
      <ConversationPaneHost variant="sheet" beside />
    </View>
  );
}

/** What people wrote, and what they did. */
function Inbox({ beside }: { beside: boolean }) {
  const { t } = useLocalization();
  const segment = useInboxSegment();
  const { draw: drawActivity } = inboxActivity.use();
  const segments = useMemo(
    () => [
      { value: 'messages', label: t('Messages') },
      { value: 'activity', label: t('Activity', 'inbox') },
    ],
    [t],
  );
  const isActivity = segment === 'activity' && drawActivity !== undefined;
  return (
    <>
      <View style={styles.head}>
        <IconHitboxButton
          accessibilityLabel={t('Close the chat')}
          hitSlop={0}
          onPress={closeChatSheet}
          style={styles.close}
        >
          <Icon name="chevron-down" size={24} color="textSecondary" />
        </IconHitboxButton>
        {drawActivity ? (
          <View style={styles.segments}>
            <SegmentedControl
              items={segments}
              value={segment}
              onChange={(value) => setInboxSegment(value as InboxSegment)}
            />
          </View>
        ) : (
          <Text variant="h3" style={styles.title}>
            {t('Messages')}
          </Text>
        )}
        <NewMessageHeaderButton />
      </View>
      {isActivity ? drawActivity() : <ChatsScreen beside={beside} bottomPadding={spacing.xl} />}
    </>
  );
}

function useSheetMotion(isOpen: boolean) {
  const reducedMotion = useReducedMotion();
  const [isShown, setShown] = useState(isOpen);
  if (isOpen && !isShown) setShown(true);
  const progress = useSharedValue(0);
  useEffect(() => {
    const duration = reducedMotion ? 0 : isOpen ? OPEN_MS : CLOSE_MS;
    const hide = () => setShown(false);
    progress.set(
      withTiming(isOpen ? 1 : 0, { duration, easing: Easing.out(Easing.cubic) }, (finished) => {
        if (finished && !isOpen) scheduleOnRN(hide);
      }),
    );
  }, [isOpen, progress, reducedMotion]);
  const style = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ translateY: (1 - progress.value) * 48 }, { scale: 0.97 + 0.03 * progress.value }],
  }));
  const fade = useAnimatedStyle(() => ({ opacity: progress.value }));
  return { isShown, style, fade };
}

/** Closes the chat, unless a conversation lies over its list: that one goes first. */
function useBackButton(isOpen: boolean, isWide: boolean) {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isOpen || !isFocused) return undefined;
    const isUnderConversation = () => getConversationPane() !== null && !isWide;
    const stopButton = onBackButton(() => {
      if (isUnderConversation()) return false;
      closeChatSheet();
      return true;
    });
    // Browsers know nothing of the chat, and would leave the app.
    keepBackWithin();
    const stopBrowser = onBrowserBack(() =>
      isUnderConversation() ? closeConversationPane() : closeChatSheet(),
    );
    return () => {
      stopButton();
      stopBrowser();
    };
  }, [isFocused, isOpen, isWide]);
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  panel: {
    position: 'absolute',
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
  },
  list: { width: LIST_WIDTH },
  conversation: { flex: 1, borderLeftWidth: StyleSheet.hairlineWidth },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.sm,
    paddingRight: spacing.md,
  },
  close: { width: 44, height: 44 },
  segments: { flex: 1 },
  title: { flex: 1 },
});
