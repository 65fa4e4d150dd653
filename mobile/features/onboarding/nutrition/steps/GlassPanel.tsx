import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useCardSurface } from '../../kit/useCardSurface';

/** The ground of an answer that is no list. */
export function GlassPanel({ children }: { children: ReactNode }) {
  const { primary } = useThemeColors();
  return <View style={[styles.panel, useCardSurface(false, primary).style]}>{children}</View>;
}

const styles = StyleSheet.create({ panel: { gap: spacing.md, padding: spacing.lg } });
