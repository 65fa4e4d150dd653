/*
 * Draws the round button that ends a session, and leaves the ending itself to the caller's onStop.
 * Its circle is 40 points wide, and hitSlop adds 6 on each side, so that it takes touches across
 * 52. The icon has no text, hence the label.
 */
import { StyleSheet } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { VOICE_DEMO_COPY } from '../stage/VoiceDemoState';

export function StopButton({ onStop }: { onStop: () => void }) {
  const { surface } = useThemeColors();
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={VOICE_DEMO_COPY.stop}
      accessibilityHint="Ends hands-free voice logging"
      haptic="selection"
      hitSlop={6}
      onPress={onStop}
      style={[styles.button, { backgroundColor: surface }]}
    >
      <Icon name="close" size={19} />
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  button: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
});
