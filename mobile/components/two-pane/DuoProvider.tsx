import { type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useThemeColors } from '../theme/useMobileTheme';
import { DuoBackgroundContext, DuoBoxContext } from './duoContexts';
import { railOfWindow } from './resolveDuoLayout';

/** The root of the signed-in app. It decides whether there is a rail, and draws the background. */
export function DuoProvider({ children }: { children: ReactNode }) {
  const { width, height } = useWindowDimensions();
  const { top, left, right } = useSafeAreaInsets();
  const colors = useThemeColors();
  const [background, setBackground] = useState(colors.background);
  const box = useMemo(
    () => ({ width, height, rail: railOfWindow(width, { left, right }), topInset: top }),
    [height, left, right, top, width],
  );
  return (
    <DuoBackgroundContext value={setBackground}>
      <DuoBoxContext value={box}>
        <View style={[styles.root, { backgroundColor: background }]}>{children}</View>
      </DuoBoxContext>
    </DuoBackgroundContext>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
