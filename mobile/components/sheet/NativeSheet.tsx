import { colorWithOpacity } from '@corvanta/shared/src/colour/colorWithOpacity';
import { BottomSheet as PlatformSheet } from '@expo/ui';
import { useEffect, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useLatest } from '#/hooks/useLatest';
import { SCRIM_OPACITY } from '../kit/Scrim';
import { layerTouches } from '../press/layerTouches';
import { useThemeColors } from '../theme/useMobileTheme';
import { countSheet } from './openSheets';
import { SheetBody } from './SheetBody';
import { SheetHeader } from './SheetHeader';
import { SheetScrollContextReset } from './SheetScrollContextReset';
import { type BottomSheetProps, DEFAULT_MAX_HEIGHT } from './sheetTypes';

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
  useClosedNotice(visible, onClosed);
  useEffect(() => (visible ? countSheet() : undefined), [visible]);

  return (
    <PlatformSheet
      isPresented={visible}
      onDismiss={onClose}
      showDragIndicator={showDragHandle}
      containerColor={colors.card}
      scrimColor={colorWithOpacity(colors.overlay, SCRIM_OPACITY)}
      contentPadding={0}
      {...(testID && { testID })}
    >
      <GestureHandlerRootView
        style={[
          { flex: 0, maxHeight: height * maxHeight, backgroundColor: colors.card },
          !visible && layerTouches.none,
        ]}
      >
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
