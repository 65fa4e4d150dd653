import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { Host, ModalBottomSheet, type ModalBottomSheetRef, RNHostView } from '@expo/ui/jetpack-compose';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLatest } from '#/hooks/useLatest';
import { onKeyboardHeight } from '#/platform/keyboard/keyboard';
import { SCRIM_OPACITY } from '../kit/Scrim';
import { layerTouches } from '../press/layerTouches';
import { useThemeColors } from '../theme/useMobileTheme';
import { ToastHost } from '../toast/ToastHost';
import { spacing } from '../type/tokens';
import { countSheet } from './openSheets';
import { SheetBody } from './SheetBody';
import { SheetHeader } from './SheetHeader';
import { SheetScrollContextReset } from './SheetScrollContextReset';
import { type BottomSheetProps, DEFAULT_MAX_HEIGHT } from './sheetTypes';

/** The platform draws no wider sheet. */
const WIDEST = 640;
/** The platform's own handle, with the room around it. */
const HANDLE_HEIGHT = 48;

/** The bottom sheet as the phone's system draws it. */
export function NativeSheet(props: BottomSheetProps) {
  const { visible, onClose, onClosed, showDragHandle = true } = props;
  const colors = useThemeColors();
  const sheet = useRef<ModalBottomSheetRef>(null);
  const { isDrawn, onDismissed } = usePresentation(sheet, { visible, onClose, onClosed });
  useEffect(() => (visible ? countSheet() : undefined), [visible]);
  if (!isDrawn) return null;

  return (
    <Host style={StyleSheet.absoluteFill} pointerEvents="none">
      <ModalBottomSheet
        ref={sheet}
        onDismissRequest={onDismissed}
        skipPartiallyExpanded
        showDragHandle={showDragHandle}
        containerColor={colors.card}
        scrimColor={colorWithOpacity(colors.overlay, SCRIM_OPACITY)}
      >
        <RNHostView matchContents>
          <SheetPanel {...props} />
        </RNHostView>
      </ModalBottomSheet>
    </Host>
  );
}

/** The platform lifts it above the keyboard, and cuts off what is then too tall. */
function SheetPanel({
  visible,
  onClose,
  title,
  subtitle,
  headerRight,
  showCloseButton,
  showDragHandle = true,
  maxHeight = DEFAULT_MAX_HEIGHT,
  deferContent = false,
  children,
  testID,
}: BottomSheetProps) {
  const colors = useThemeColors();
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [keyboardHeight, setKeyboardHeight] = useState(0);
  useEffect(() => onKeyboardHeight(setKeyboardHeight), []);
  const room = height - top - bottom - keyboardHeight - (showDragHandle ? HANDLE_HEIGHT : 0);
  return (
    <GestureHandlerRootView
      testID={testID}
      style={[
        {
          flex: 0,
          width: Math.min(width, WIDEST),
          maxHeight: Math.min(height * maxHeight, room),
          backgroundColor: colors.card,
        },
      ]}
    >
      {/* What is touched here and takes no touch must not press what lies behind the sheet. Android's root ignores this. */}
      <View onStartShouldSetResponder={takeTouch} style={[styles.panel, !visible && layerTouches.none]}>
        <SheetHeader
          title={title}
          subtitle={subtitle}
          right={headerRight}
          showCloseButton={showCloseButton}
          onClose={onClose}
        />
        <SheetScrollContextReset>
          <SheetBody {...{ visible, deferContent, onClose, children }} />
        </SheetScrollContextReset>
      </View>
      {/* The sheet is a window of its own, above the app's messages. */}
      {visible && <ToastHost top={spacing.sm} />}
    </GestureHandlerRootView>
  );
}

const takeTouch = () => true;

/** Keeps the sheet until it has slid away. */
function usePresentation(
  sheet: RefObject<ModalBottomSheetRef | null>,
  { visible, onClose, onClosed }: Pick<BottomSheetProps, 'visible' | 'onClose' | 'onClosed'>,
) {
  const [isDrawn, setDrawn] = useState(visible);
  const [isHere, setHere] = useState(false);
  const latest = useLatest({ visible, onClose, onClosed });
  if (visible && !isDrawn) setDrawn(true);
  // No effect runs in a tab that is hidden by the press that closes the sheet, so it would stay open over the next one.
  useEffect(() => {
    // oxlint-disable-next-line react/set-state-in-effect -- a hidden tab keeps its state
    setHere(true);
    return () => setHere(false);
  }, []);

  useEffect(() => {
    if (!isDrawn) return;
    if (visible) {
      // It may have been sliding away.
      void sheet.current?.expand();
      return;
    }
    const finish = () => {
      if (latest.current.visible) return;
      setDrawn(false);
      latest.current.onClosed?.();
    };
    void (sheet.current?.hide() ?? Promise.resolve()).then(finish, finish);
  }, [isDrawn, latest, sheet, visible]);

  /** It is off screen by then, and comes back when its owner keeps it open. */
  const onDismissed = () => {
    latest.current.onClose();
    requestAnimationFrame(() => {
      if (latest.current.visible) void sheet.current?.expand();
    });
  };
  return { isDrawn: isDrawn && isHere, onDismissed };
}

const styles = StyleSheet.create({ panel: { flexShrink: 1 } });
