import type { ThemeColors } from '#/components/theme/themeTypes';
import { Text } from '#/components/type/Text';

interface GuideLineProps {
  label: string;
  text: string;
  colors: ThemeColors;
}

/** A fact in one line, such as "Last  Mar 4 · 60 × 10, 60 × 9". */
export const GuideLine = ({ label, text, colors }: GuideLineProps) => (
  <Text variant="bodySmall" color={colors.textSecondary} numberOfLines={1} style={{ flexShrink: 1 }}>
    <Text variant="labelSmall" color={colors.textTertiary}>
      {label}
    </Text>
    {'  '}
    {text}
  </Text>
);
