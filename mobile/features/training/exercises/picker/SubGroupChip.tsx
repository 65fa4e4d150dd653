import { StyleSheet } from 'react-native';
import { ThemedPillButton } from '#/components/pill/ThemedPill';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface SubGroupChipProps {
  label: string;
  active: boolean;
  onPress: () => void;
}

/** Narrows an opened muscle group down to one of its parts. */
export function SubGroupChip({ label, active, onPress }: SubGroupChipProps) {
  const { primary, primaryText, border, textSecondary } = useThemeColors();
  return (
    <ThemedPillButton
      accessibilityRole="button"
      accessibilityState={{ selected: active }}
      haptic="selection"
      onPress={onPress}
      style={[styles.chip, { borderColor: active ? primary : border }]}
    >
      <Text variant="label" color={active ? primaryText : textSecondary} numberOfLines={1}>
        {label}
      </Text>
    </ThemedPillButton>
  );
}

const styles = StyleSheet.create({
  chip: { minHeight: 36, justifyContent: 'center', paddingHorizontal: spacing.lg, borderWidth: 1 },
});
