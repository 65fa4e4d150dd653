import { StyleSheet, View } from 'react-native';
import { useAuroraSkin } from '#/components/aurora/auroraSkin';
import { glassSelected, glassSurface } from '#/components/aurora/glassStyles';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface AvoidanceChipProps {
  label: string;
  selected: boolean;
  onPress: () => void;
}

const ROUND = 999;

/** A food that a person doesn't eat once the chip is on. */
export function AvoidanceChip({ label, selected, onPress }: AvoidanceChipProps) {
  const { colors, isDark } = useMobileTheme();
  const isSkinned = useAuroraSkin();
  const plain = {
    backgroundColor: selected ? colors.surface : colors.card,
    borderColor: selected ? colors.error : colors.border,
  };
  const glass = selected
    ? glassSelected(colors, isDark, ROUND, colors.error)
    : glassSurface(colors, isDark, ROUND);
  return (
    <PressableOpacity
      accessibilityRole="checkbox"
      accessibilityState={{ checked: selected }}
      accessibilityLabel={label}
      haptic="selection"
      activeOpacity={0.75}
      hitSlop={{ top: 4, bottom: 4 }}
      onPress={onPress}
      style={[styles.chip, isSkinned ? glass : plain, styles.line]}
    >
      {selected ? (
        <Icon name="close-circle" size={18} color={colors.error} />
      ) : (
        <View style={[styles.ring, { borderColor: colors.textTertiary }]} />
      )}
      <Text
        variant="label"
        color={selected ? 'text' : 'textSecondary'}
        numberOfLines={1}
        style={styles.label}
      >
        {label}
      </Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  chip: {
    height: 38,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    borderRadius: ROUND,
  },
  line: { borderWidth: 1.5 },
  ring: { width: 14, height: 14, borderRadius: 7, borderWidth: 1.5, marginHorizontal: 2 },
  label: { flexShrink: 1 },
});
