/*
 * Draws a bare back arrow in a centred square and passes each press on to `onPress`. It keeps no
 * state and does not close the page itself.
 */
import { StyleSheet } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { Icon } from '#/components/type/Icon';

/** For a page whose way out stands on its picture. */
export const DemoCloseButton = ({ onPress }: { onPress: () => void }) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel="Close this demo"
    haptic="selection"
    hitSlop={12}
    onPress={onPress}
    style={styles.button}
  >
    <Icon name="chevron-back" size={26} />
  </PressableScale>
);

/**
 * With a `hitSlop` of 12 on each side, touches count over up to 44 + 2 × 12 = 68 points.
 */
const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
