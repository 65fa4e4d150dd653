import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface SheetRowProps {
  label: string;
  colors: ThemeColors;
  children: ReactNode;
}

/** A titled part of the sheet. */
export const SheetRow = ({ label, colors, children }: SheetRowProps) => (
  <View style={{ gap: spacing.sm }}>
    <Text variant="label" color={colors.textTertiary}>
      {label}
    </Text>
    {children}
  </View>
);
