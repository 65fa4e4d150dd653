/*
 * Draws a pill button that is either selected or not and tells screen readers which. It holds no
 * state: the parent passes the selection and changes it in onPress.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { ThemedPillButton } from '#/components/pill/ThemedPill';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface FilterPillProps {
  label: string;
  selected: boolean;
  /**
   * Pass a function that stays the same between renders. The memo compares props by identity, so a
   * new one draws the pill again.
   */
  onPress: () => void;
  icon?: IconName | undefined;
}

/** One choice in a row of them. */
export const FilterPill = memo(function FilterPill({ label, selected, onPress, icon }: FilterPillProps) {
  const { primaryButton, onPrimaryButton, card, border, textSecondary } = useThemeColors();
  // Icon and label share this colour, so both stay readable on the fill.
  const ink = selected ? onPrimaryButton : textSecondary;
  return (
    <ThemedPillButton
      accessibilityRole="button"
      accessibilityState={{ selected }}
      haptic="selection"
      onPress={onPress}
      contentClassName="gap-1"
      style={[
        styles.pill,
        { backgroundColor: selected ? primaryButton : card, borderColor: selected ? primaryButton : border },
      ]}
    >
      {icon && <Icon name={icon} size={15} color={ink} />}
      <Text variant="label" color={ink} numberOfLines={1}>
        {label}
      </Text>
    </ThemedPillButton>
  );
});

/**
 * The border is there in both states, so selecting a pill doesn't change its size.
 */
const styles = StyleSheet.create({
  pill: { minHeight: 38, justifyContent: 'center', paddingHorizontal: spacing.lg, borderWidth: 1 },
});
