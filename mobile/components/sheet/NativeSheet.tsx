import { colorWithOpacity } from '@corvanta/shared/src/colour/colorWithOpacity';
import { BottomSheet as PlatformSheet } from '@expo/ui';
import { useEffect, useMemo, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useLatest } from '#/hooks/useLatest';
import { useThemeColors } from '../theme/useMobileTheme';
import { SheetHeader } from './SheetHeader';
import { SheetScrollContextReset } from './SheetScrollContextReset';
import { BottomSheetContext, BottomSheetInternalContext } from './sheetContexts';
import { type BottomSheetProps, DEFAULT_MAX_HEIGHT } from './sheetTypes';
import { shrinkScrollBody } from './shrinkScrollBody';
import { useDeferredSheetContent } from './useDeferredSheetContent';

const FITS = { fitToContents: true };
/** The platform tells when a sheet begins to hide, not when it has gone. */
const HIDING_MS = 350;

/** The bottom sheet as the phone's system draws it. It avoids the keyboard by itself. */
export function NativeSheet({
  visible,
  onClose,
  onClosed,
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
  const { height } = useWindowDimensions();
  const showsContent = useDeferredSheetContent(visible, deferContent);
  const controller = useMemo(() => ({ close: onClose }), [onClose]);
  useClosedNotice(visible, onClosed);

  return (
    <PlatformSheet
      isPresented={visible}
      onDismiss={onClose}
      showDragIndicator={showDragHandle}
      containerColor={colors.card}
      scrimColor={colorWithOpacity(colors.overlay, 0.45)}
      contentPadding={0}
      {...(testID && { testID })}
    >
      <GestureHandlerRootView
        style={{ flex: 0, maxHeight: height * maxHeight, backgroundColor: colors.card }}
      >
        <SheetHeader
          title={title}
          subtitle={subtitle}
          right={headerRight}
          showCloseButton={showCloseButton}
          onClose={onClose}
        />
        <SheetScrollContextReset>
          <BottomSheetInternalContext value={FITS}>
            <BottomSheetContext value={controller}>
              {showsContent && shrinkScrollBody(children)}
            </BottomSheetContext>
          </BottomSheetInternalContext>
        </SheetScrollContextReset>
      </GestureHandlerRootView>
    </PlatformSheet>
  );
}

function useClosedNotice(visible: boolean, onClosed: (() => void) | undefined) {
  const latestOnClosed = useLatest(onClosed);
  const wasVisible = useRef(visible);
  useEffect(() => {
    const isHiding = wasVisible.current && !visible;
    wasVisible.current = visible;
    if (!isHiding) return;
    const timer = setTimeout(() => latestOnClosed.current?.(), HIDING_MS);
    return () => clearTimeout(timer);
  }, [visible, latestOnClosed]);
}
