import { StyleSheet } from 'react-native';
import { ThemedPillButton } from '#/components/pill/ThemedPill';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface FilterChipProps {
  label: string;
  selected: boolean;
  onPress: () => void;
}

/** A tag to filter by. */
export function FilterChip({ label, selected, onPress }: FilterChipProps) {
  const { primary, border, surface, card } = useThemeColors();
  return (
    <ThemedPillButton
      accessibilityRole="button"
      accessibilityState={{ selected }}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.chip,
        { borderColor: selected ? primary : border, backgroundColor: selected ? surface : card },
      ]}
    >
      <Text variant="label" color={selected ? 'text' : 'textSecondary'}>
        {label}
      </Text>
    </ThemedPillButton>
  );
}

const styles = StyleSheet.create({
  chip: { minHeight: 36, justifyContent: 'center', paddingHorizontal: spacing.lg, borderWidth: 1 },
});
