/*
 * Shows the ways to serve an ingredient as a wrapping row of chips that can each be on or off. The
 * chips hold no state: the caller says which ids are active, and a press only reports the id, so a
 * chip changes once the caller passes a new `active`.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import { ThemedPillButton } from '#/components/pill/ThemedPill';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface ModifierChipsProps {
  offered: readonly string[];
  active: readonly string[];
  nameOf: (id: string) => string;
  onToggle: (id: string) => void;
}

/** How an ingredient can be served. */
export function ModifierChips({ offered, active, nameOf, onToggle }: ModifierChipsProps) {
  const { primaryButton, onPrimaryButton, primary, primaryText } = useThemeColors();
  return (
    <View style={styles.chips}>
      {offered.map((id) => {
        // Each id is checked by itself, so several can be on at once, which is why the chips are
        // announced as checkboxes and not as radio buttons. An active id that isn't among those
        // offered has no chip.
        const isActive = active.includes(id);
        return (
          <ThemedPillButton
            key={id}
            activeOpacity={0.8}
            haptic="selection"
            accessibilityRole="checkbox"
            accessibilityState={{ checked: isActive }}
            onPress={() => onToggle(id)}
            style={[
              styles.chip,
              { backgroundColor: isActive ? primaryButton : colorWithOpacity(primary, 0.12) },
            ]}
          >
            <Text variant="tabLabel" color={isActive ? onPrimaryButton : primaryText} style={styles.name}>
              {nameOf(id)}
            </Text>
          </ThemedPillButton>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: { paddingHorizontal: spacing.md, paddingVertical: 6 },
  name: { fontWeight: '700' },
});
