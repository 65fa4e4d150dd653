/*
 * Draws a mock header strip for the inbox designs, and a captioned block around it. VariantBlock
 * puts a title and a tagline above a HeaderStrip and passes its children on, so they end up at the
 * right end of the strip.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing, TITLE_ROW_HEIGHT } from '#/components/type/tokens';

/** A header as a workspace has it. */
export function HeaderStrip({ children }: { children: ReactNode }) {
  // The radius and the colours come from the theme at each render, so only what is the same in
  // every theme stands in the style sheet.
  const { colors, themeShape } = useMobileTheme();
  return (
    <View
      style={[
        styles.strip,
        {
          borderRadius: themeShape.radii.md,
          backgroundColor: colors.card,
          borderColor: colors.borderLight,
        },
      ]}
    >
      <Text variant="h3">Today</Text>
      <View style={styles.gap} />
      {children}
    </View>
  );
}

interface VariantBlockProps {
  title: string;
  tagline: string;
  children: ReactNode;
}

/** One design in one state. */
export const VariantBlock = ({ title, tagline, children }: VariantBlockProps) => (
  <View style={styles.block}>
    <Text variant="h4">{title}</Text>
    <Text variant="bodySmall" color="textSecondary" style={styles.tagline}>
      {tagline}
    </Text>
    <HeaderStrip>{children}</HeaderStrip>
  </View>
);

/**
 * gap takes all the free width and so pushes the children to the right. The strip has a minimum
 * height, not a fixed one, so taller content can stretch it.
 */
const styles = StyleSheet.create({
  strip: {
    minHeight: TITLE_ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    paddingHorizontal: spacing.lg,
  },
  gap: { flex: 1 },
  block: { marginBottom: 22 },
  tagline: { paddingBottom: spacing.sm },
});
