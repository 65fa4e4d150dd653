import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useThemeShape } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';

interface PanelProps {
  /** That of the row. Cards have the large one. */
  radius?: number | undefined;
}

const DELETE_RED = '#EF4444';

const Bin = () => <Icon name="trash" size={18} color="#FFFFFF" />;

/** What a row uncovers while it is swiped away. */
export function DeleteBackground({ progress, radius }: PanelProps & { progress: SharedValue<number> }) {
  const { radii } = useThemeShape();
  const fade = useAnimatedStyle(() => ({ opacity: Math.min(1.8 * progress.value, 1) }));
  return (
    <Animated.View style={[styles.background, { borderRadius: radius ?? radii.lg }, fade]}>
      <Bin />
    </Animated.View>
  );
}

/** The button that a short swipe uncovers. */
export function RevealDeleteButton({ radius }: PanelProps) {
  const { radii } = useThemeShape();
  const corner = radius ?? radii.lg;
  return (
    <View style={[styles.button, { borderTopRightRadius: corner, borderBottomRightRadius: corner }]}>
      <Bin />
    </View>
  );
}

const styles = StyleSheet.create({
  background: {
    flex: 1,
    backgroundColor: DELETE_RED,
    justifyContent: 'center',
    alignItems: 'flex-end',
    paddingRight: 18,
  },
  button: { flex: 1, backgroundColor: DELETE_RED, alignItems: 'center', justifyContent: 'center' },
});
