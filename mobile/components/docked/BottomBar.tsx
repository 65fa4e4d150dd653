import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '../theme/useMobileTheme';
import { pageColumn, spacing } from '../type/tokens';
import { KeyboardStickyFooter } from './KeyboardStickyFooter';

interface BottomBarProps {
  /** A large `Button`, with what it needs to say above it. */
  children: ReactNode;
  /** Puts them beside each other. What shall take the rest of the room has `flex={1}`. */
  row?: boolean | undefined;
}

const FADE_LENGTH = spacing.xl;

/**
 * Holds a page's action at its bottom edge, and over the keyboard. It stands below the scroll view, which fades out
 * above it: let the content end with `spacing.xl` or more.
 */
export function BottomBar({ children, row = false }: BottomBarProps) {
  const { background } = useThemeColors();
  return (
    <KeyboardStickyFooter style={[styles.footer, { backgroundColor: background }]}>
      <LinearGradient colors={[colorWithOpacity(background, 0), background]} style={styles.fade} />
      <View style={[styles.bar, row && styles.row]}>{children}</View>
    </KeyboardStickyFooter>
  );
}

const styles = StyleSheet.create({
  // Also under a page that is still short.
  footer: { marginTop: 'auto' },
  fade: {
    position: 'absolute',
    top: -FADE_LENGTH,
    left: 0,
    right: 0,
    height: FADE_LENGTH,
    pointerEvents: 'none',
  },
  // As wide as a button may become.
  bar: { ...pageColumn, maxWidth: 480 + 2 * spacing.lg, gap: spacing.sm, paddingBottom: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
});
