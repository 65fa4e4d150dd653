import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { Modal, StyleSheet, View, useWindowDimensions } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '#/hooks/useLatest';
import { onBrowserBack } from '#/platform/back-button/backButton';
import { useKeyboardInset } from '#/platform/keyboard/keyboardInset';
import { ownClicks } from '#/platform/touch/ownClicks';
import { raisedShadow } from '../kit/raisedShadow';
import { Scrim } from '../kit/Scrim';
import { layerTouches } from '../press/layerTouches';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useMobileTheme } from '../theme/useMobileTheme';
import { ToastHost } from '../toast/ToastHost';
import { spacing, TITLE_ROW_HEIGHT } from '../type/tokens';
import { countSheet } from './openSheets';
import { SheetBody } from './SheetBody';
import { SheetHeader } from './SheetHeader';
import { type BottomSheetProps, DEFAULT_MAX_HEIGHT } from './sheetTypes';
import { useSwipeToDismiss } from './useSwipeToDismiss';

/** The bottom sheet as the app draws it. */
export function DrawnSheet(props: BottomSheetProps) {
  const { visible, onClose, onClosed } = props;
  const { isShown, openness, requestClose } = useSheetMotion(visible, onClose, onClosed);
  const latestClose = useLatest(onClose);
  useLayoutEffect(
    () => (visible ? onBrowserBack(() => latestClose.current()) : undefined),
    [latestClose, visible],
  );
  useEffect(() => (isShown ? countSheet() : undefined), [isShown]);
  if (!isShown) return null;
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      onRequestClose={onClose}
    >
      <SheetWindow {...props} openness={openness} onSwipedAway={requestClose} />
    </Modal>
  );
}

/** Keeps the sheet on screen until it has slid away; `openness` runs from 0 to 1. */
function useSheetMotion(visible: boolean, onClose: () => void, onClosed: (() => void) | undefined) {
  const [isShown, setShown] = useState(visible);
  const openness = useSharedValue(0);
  const reducedMotion = useReducedMotion();
  const latest = useLatest({ visible, onClose, onClosed, reducedMotion });
  if (visible && !isShown) setShown(true);

  const finishClosing = useCallback(() => {
    if (latest.current.visible) return;
    setShown(false);
    latest.current.onClosed?.();
  }, [latest]);

  useEffect(() => {
    if (!isShown) return;
    // A panel that was swiped away is already gone, so it must not block touches any longer.
    const duration = latest.current.reducedMotion ? 0 : visible ? 320 : 200 * openness.get();
    const easing = visible ? Easing.out(Easing.cubic) : Easing.in(Easing.quad);
    openness.set(
      withTiming(visible ? 1 : 0, { duration, easing }, (finished) => {
        'worklet';
        if (finished && !visible) scheduleOnRN(finishClosing);
      }),
    );
  }, [finishClosing, isShown, latest, openness, visible]);

  /** After a swipe the panel is off screen already. It comes back when the owner keeps the sheet open. */
  const requestClose = useCallback(() => {
    // If it was closed by a tap in the meantime, it must go on moving. Stopping it would leave an invisible cover
    // over the app.
    if (!latest.current.visible) return;
    openness.set(0);
    latest.current.onClose();
    requestAnimationFrame(() => {
      if (latest.current.visible) openness.set(withTiming(1));
    });
  }, [latest, openness]);

  return { isShown, openness, requestClose };
}

interface SheetWindowProps extends BottomSheetProps {
  openness: { value: number };
  onSwipedAway: () => void;
}

function SheetWindow({
  visible,
  onClose,
  title,
  subtitle,
  headerRight,
  showCloseButton,
  showDragHandle = true,
  maxHeight = DEFAULT_MAX_HEIGHT,
  keyboardAvoiding = false,
  deferContent = false,
  children,
  testID,
  openness,
  onSwipedAway,
}: SheetWindowProps) {
  const { colors, themeShape, isDark } = useMobileTheme();
  const { top, bottom } = useSafeAreaInsets();
  // Browsers take the keyboard off the dimensions that they tell, but not off the window.
  const told = useWindowDimensions();
  const [height, setHeight] = useState(told.height);
  const keyboard = useKeyboardInset();
  const { panHandlers, swipeTranslateY } = useSwipeToDismiss({ onDismiss: onSwipedAway });
  const radius = themeShape.radii['2xl'];

  const scrimStyle = useAnimatedStyle(() => ({
    opacity: openness.value * (1 - Math.max(0, swipeTranslateY.value) / height),
  }));
  const panelStyle = useAnimatedStyle(() => {
    const covered = keyboardAvoiding ? keyboard.value : 0;
    return {
      transform: [{ translateY: (1 - openness.value) * height + swipeTranslateY.value }],
      marginBottom: covered,
      maxHeight: Math.min(height * maxHeight, height - covered - 24),
      paddingBottom: covered > 0 ? 12 : Math.max(bottom, 16),
    };
  });

  return (
    // A modal is a window of its own, so it needs its own root for gestures.
    <GestureHandlerRootView
      {...ownClicks}
      style={[styles.window, !visible && layerTouches.none]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      <Animated.View style={[StyleSheet.absoluteFill, scrimStyle]}>
        <Scrim onPress={onClose} />
      </Animated.View>
      <Animated.View
        {...panHandlers}
        testID={testID}
        role="dialog"
        aria-modal
        accessibilityLabel={title}
        style={[
          styles.panel,
          { backgroundColor: colors.card, borderTopLeftRadius: radius, borderTopRightRadius: radius },
          raisedShadow(colors.shadow, isDark),
          panelStyle,
        ]}
      >
        {showDragHandle && <View style={[styles.handle, { backgroundColor: colors.border }]} />}
        <SheetHeader
          title={title}
          subtitle={subtitle}
          right={headerRight}
          showCloseButton={showCloseButton}
          onClose={onClose}
        />
        <SheetBody {...{ visible, deferContent, onClose, children }} />
      </Animated.View>
      {/* What closes the sheet often has something to say: that outlasts the sheet, on the screen below. */}
      {visible && <ToastHost top={top + TITLE_ROW_HEIGHT} />}
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  panel: { width: '100%', maxWidth: 512, overflow: 'hidden' },
  handle: { alignSelf: 'center', width: 36, height: 4, borderRadius: 2, marginTop: spacing.sm },
});
