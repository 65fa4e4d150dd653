import { useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { onBackButton } from '#/platform/back-button/backButton';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** While there is something to close on the screen, the phone's back button closes that and not the screen. */
export function useBackWithin(close: (() => void) | null) {
  const navigation = useRootStackNavigation();
  const latestClose = useLatest(close);
  const isNeeded = close !== null;
  useEffect(() => {
    if (!isNeeded) return;
    return onBackButton(() => {
      if (!navigation.isFocused()) return false;
      latestClose.current?.();
      return true;
    });
  }, [isNeeded, latestClose, navigation]);
}
