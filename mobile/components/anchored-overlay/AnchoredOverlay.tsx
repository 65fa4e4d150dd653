import { type ReactNode, useEffect } from 'react';
import { Modal, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  interpolate,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { Scrim } from '../kit/Scrim';

interface AnchoredOverlayProps {
  /** Places the panel over the whole screen, beside the element that it belongs to. */
  anchorStyle: StyleProp<ViewStyle>;
  /** A touch beside the panel, or the system's back action. The owner answers by unmounting the overlay. */
  onClose: () => void;
  children: ReactNode;
}

/** Ten points are so little motion that people who want less of it see it, too. */
const DROP_SPRING = { stiffness: 470, damping: 34, mass: 1, reduceMotion: ReduceMotion.Never };

/** A panel over the dimmed screen, open for as long as it is mounted. */
export function AnchoredOverlay({ anchorStyle, onClose, children }: AnchoredOverlayProps) {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withSpring(1, DROP_SPRING));
  }, [progress]);
  const entrance = useAnimatedStyle(() => ({
    transform: [
      { translateY: interpolate(progress.value, [0, 1], [-10, 0]) },
      { scale: interpolate(progress.value, [0, 1], [0.97, 1]) },
    ],
  }));
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
    >
      <View style={styles.screen}>
        <Scrim onPress={onClose} />
        <Animated.View style={[anchorStyle, entrance]}>{children}</Animated.View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
