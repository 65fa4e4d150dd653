import { View } from 'react-native';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { Text } from '#/components/type/Text';

interface SheetSectionTitleProps {
  title: string;
  detail?: string | undefined;
  colors: ThemeColors;
}

export const SheetSectionTitle = ({ title, detail, colors }: SheetSectionTitleProps) => (
  <View>
    <Text variant="labelSmall" color={colors.textSecondary}>
      {title}
    </Text>
    {detail && (
      <Text variant="caption" color={colors.textTertiary}>
        {detail}
      </Text>
    )}
  </View>
);
