/*
 * Starts and stops the mock session from a round button. The active flag picks the spoken label
 * and the look of the face, while the press calls `toggle`, which reads the session itself and so
 * doesn't depend on what was last drawn here.
 */
import { StyleSheet } from 'react-native';
import { MicFace } from '#/components/docked/MicFace';
import { MIC_DOCK_SIZE } from '#/components/docked/micMetrics';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useIsVoiceActive, useVoiceControls } from './useVoiceDemo';
import { VOICE_DEMO_COPY } from './VoiceDemoState';

/** The microphone in the header's seat: a press begins the session, and ends it. */
export function VoiceDemoDefaultMic() {
  const { card, borderLight } = useThemeColors();
  const { toggle } = useVoiceControls();
  const isActive = useIsVoiceActive();
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={isActive ? VOICE_DEMO_COPY.stop : VOICE_DEMO_COPY.start}
      haptic="selection"
      onPress={toggle}
      style={[styles.mic, { backgroundColor: card, borderColor: borderLight }]}
    >
      <MicFace size={MIC_DOCK_SIZE - 2} isActive={isActive} />
    </PressableScale>
  );
}

/**
 * The border takes one point on each side, which is why the face inside is drawn two points
 * smaller than this circle.
 */
const styles = StyleSheet.create({
  mic: { width: MIC_DOCK_SIZE, height: MIC_DOCK_SIZE, borderRadius: MIC_DOCK_SIZE / 2, borderWidth: 1 },
});
