/*
 * Frames its children in the theme's card colours and corner radius. Spacing and border width are
 * fixed here, so the cards of all three scenes match.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';

export function Card({ children }: { children: ReactNode }) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <View
      style={[
        styles.card,
        {
          backgroundColor: colors.card,
          borderColor: colors.borderLight,
          borderRadius: themeShape.radii.lg,
        },
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
});
