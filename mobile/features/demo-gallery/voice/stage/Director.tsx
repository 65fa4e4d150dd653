/*
 * Lays out the controls of the demo in a strip: closing, choosing a scene and playing the session.
 * It keeps no state of its own. The scene comes in and goes back through props, and the session is
 * reached through the voice demo hooks.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { DemoCloseButton } from '../../kit/DemoCloseButton';
import { useIsVoiceActive, useVoiceControls } from './useVoiceDemo';
import type { VoiceScene } from './VoiceDemoState';

interface DirectorProps {
  scene: VoiceScene;
  /**
   * The cast where this is called relies on the control handing back one of the values in ITEMS.
   */
  setScene: (scene: VoiceScene) => void;
  onClose: () => void;
}

/**
 * A scene can be chosen in the strip only if it is listed here.
 */
const ITEMS: { value: VoiceScene; label: string }[] = [
  { value: 'today', label: 'Today' },
  { value: 'workout', label: 'Workout' },
  { value: 'food', label: 'Food' },
];

/** Below the mock screen, and no part of it: the way out, the scenes, and the session from its beginning. */
export function Director({ scene, setScene, onClose }: DirectorProps) {
  // Added to the strip's own padding, so that the buttons stay clear of the system's area at the
  // bottom.
  const { bottom } = useSafeAreaInsets();
  // The button calls start whether or not a session is active. Only its icon and label change.
  const { start } = useVoiceControls();
  const isActive = useIsVoiceActive();
  return (
    <View style={[styles.strip, { paddingBottom: bottom + spacing.sm }]}>
      <DemoCloseButton onPress={onClose} />
      <View style={styles.scenes}>
        <SegmentedControl items={ITEMS} value={scene} onChange={(value) => setScene(value as VoiceScene)} />
      </View>
      <IconHitboxButton
        accessibilityLabel={isActive ? 'Play again' : 'Play'}
        hitSlop={4}
        onPress={start}
        style={styles.play}
      >
        <Icon name={isActive ? 'refresh' : 'play'} size={24} />
      </IconHitboxButton>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, padding: spacing.sm },
  scenes: { flex: 1 },
  play: { width: 44, height: 44 },
});
