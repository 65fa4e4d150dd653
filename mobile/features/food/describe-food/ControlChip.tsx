import { StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { FoodIcon } from '../food-icons/FoodIcon';

interface ControlChipProps {
  label: string;
  /** Whether its choices are shown. */
  expanded: boolean;
  onPress: () => void;
  /** It names a food, whose picture it bears. */
  food?: boolean;
  /** It offers something that isn't there yet. */
  add?: boolean;
  quiet?: boolean;
  a11y?: string;
}

/** Says what was decided about a described food, and opens the other choices. */
export function ControlChip({
  label,
  expanded,
  onPress,
  food = false,
  add = false,
  quiet = false,
  a11y = label,
}: ControlChipProps) {
  const colors = useThemeColors();
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={a11y}
      accessibilityState={{ expanded }}
      haptic="selection"
      onPress={onPress}
      hitSlop={{ top: 6, bottom: 6 }}
      style={[
        styles.chip,
        {
          borderColor: expanded ? colors.text : colors.border,
          borderStyle: add && !expanded ? 'dashed' : 'solid',
        },
      ]}
    >
      {food && <FoodIcon name={label} size={22} />}
      {add && <Icon name="add" size={14} color="textSecondary" />}
      <Text
        variant="bodySmall"
        color={quiet ? 'textSecondary' : 'text'}
        numberOfLines={1}
        style={styles.label}
      >
        {label}
      </Text>
      {!add && <Icon name={expanded ? 'chevron-up' : 'chevron-down'} size={12} color="textTertiary" />}
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 32,
    maxWidth: '100%',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 16,
  },
  label: { flexShrink: 1, maxWidth: 210 },
});
