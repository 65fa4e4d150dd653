import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { haptics } from '#/lib/haptics/haptics';
import { PressTarget } from '../press/PressTarget';
import { useThemeShape } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import type { SegmentItem } from './segmentTypes';

interface SegmentProps {
  item: SegmentItem;
  selected: boolean;
  disabled: boolean;
  activeColor: string;
  onChange: (value: string) => void;
  onLayout?: ((event: LayoutChangeEvent) => void) | undefined;
  style?: StyleProp<ViewStyle>;
}

/** One option of a segmented control. Pressing the selected one tells its owner again, but is not felt. */
export function Segment({ item, selected, disabled, activeColor, onChange, onLayout, style }: SegmentProps) {
  const { radii } = useThemeShape();
  return (
    <PressTarget
      accessibilityRole="tab"
      accessibilityLabel={item.label}
      accessibilityState={{ selected, disabled }}
      disabled={disabled}
      onPress={() => {
        if (!selected) haptics.selection();
        onChange(item.value);
      }}
      {...(onLayout && { onLayout })}
      style={[styles.segment, { borderRadius: radii.md }, style]}
    >
      {item.dot && <SegmentDot color={item.dot} />}
      <Text
        variant="labelSmall"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        color={disabled ? 'textTertiary' : selected ? (item.color ?? activeColor) : 'textSecondary'}
        style={styles.label}
      >
        {item.label}
      </Text>
    </PressTarget>
  );
}

const SegmentDot = ({ color }: { color: string }) => (
  <View style={[styles.dot, { backgroundColor: color }]} />
);

const styles = StyleSheet.create({
  segment: {
    outlineOffset: -3,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
  },
  label: { flexShrink: 1, paddingHorizontal: 1 },
  dot: { width: 7, height: 7, borderRadius: 3.5, marginRight: 1 },
});
