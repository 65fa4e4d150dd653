import { StyleSheet } from 'react-native';
import { PressableOpacity } from '../press/PressableOpacity';
import { useThemeColors } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';

/** By how much it stands over its tile's corner. */
export const BADGE_OVERLAP = 6;
const SIZE = 22;
/** Makes it as large to a finger as every other control. */
const REACH = 11;

interface RemoveBadgeProps {
  onPress: () => void;
  label: string;
}

export function RemoveBadge({ onPress, label }: RemoveBadgeProps) {
  const { text, background } = useThemeColors();
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={REACH}
      onPress={onPress}
      style={[styles.badge, { backgroundColor: text, borderColor: background }]}
    >
      <Icon name="close" size={14} color={background} />
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -BADGE_OVERLAP,
    right: -BADGE_OVERLAP,
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
