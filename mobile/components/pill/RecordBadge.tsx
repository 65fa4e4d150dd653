import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';

interface RecordBadgeProps {
  /** What kind of record it is, where that needs a word. */
  label?: string | undefined;
  /** It was set just now, and pops up. */
  isNew?: boolean;
  style?: StyleProp<ViewStyle>;
}

const ENTER = ZoomIn.duration(420).springify().damping(14);
const INK = '#422006';
/** Gyms say so in Spanish, too, and a longer word would cover the next picture. */
const SHORT = 'PR';

/** Marks a new personal record. */
export function RecordBadge({ label = SHORT, isNew = false, style }: RecordBadgeProps) {
  const reducedMotion = useReducedMotion();
  return (
    <Animated.View {...(isNew && !reducedMotion && { entering: ENTER })} style={[styles.badge, style]}>
      <Icon name="trophy" size={9} color={INK} />
      <Text variant="tabLabel" color={INK} numberOfLines={1} allowFontScaling={false}>
        {label}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 5,
    paddingVertical: 1,
    borderRadius: 7,
    backgroundColor: '#FACC15',
    pointerEvents: 'none',
  },
});
