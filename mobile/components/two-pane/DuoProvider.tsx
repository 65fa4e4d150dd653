import { type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useThemeColors } from '../theme/useMobileTheme';
import { DuoBackgroundContext, DuoBoxContext } from './duoContexts';
import { railOfWindow } from './resolveDuoLayout';

/** Stands at the root of the signed-in app: decides the rail, and paints behind the rail and the columns. */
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
