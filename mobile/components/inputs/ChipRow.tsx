import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ThemedPill, ThemedPillButton } from '../pill/ThemedPill';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

interface ChipRowProps {
  /** Each once. */
  chips: readonly string[];
  accent: string;
  selected?: string | undefined;
  /** Without it, the row only shows, and its first chip stands out. */
  onSelect?: ((chip: string) => void) | undefined;
  counts?: Readonly<Record<string, number>> | undefined;
  style?: StyleProp<ViewStyle>;
}

/** Names side by side, outlined, with how many there are of each. */
export function ChipRow({ chips, accent, selected, onSelect, counts = {}, style }: ChipRowProps) {
  const { borderLight } = useThemeColors();
  const active = selected ?? (onSelect ? undefined : chips[0]);
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={[styles.scroll, style]}
      contentContainerStyle={styles.row}
    >
      {chips.map((chip) => {
        const isActive = chip === active;
        const pill = {
          className: 'px-3 py-1.5 border',
          style: { borderColor: isActive ? colorWithOpacity(accent, 0.4) : borderLight },
          children: (
            <>
              <Text variant="labelSmall" color={isActive ? accent : 'textSecondary'}>
                {chip}
              </Text>
              {counts[chip] !== undefined && (
                <Text variant="caption" color="textTertiary">
                  {`  ${counts[chip]}`}
                </Text>
              )}
            </>
          ),
        };
        return onSelect ? (
          <ThemedPillButton
            key={chip}
            {...pill}
            activeOpacity={0.8}
            accessibilityState={{ selected: isActive }}
            onPress={() => onSelect(chip)}
          />
        ) : (
          <ThemedPill key={chip} {...pill} />
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  row: { alignItems: 'center', gap: spacing.sm },
});
