/*
 * A round button that toggles the voice session. At rest it is an outline with a microphone in it,
 * and during a session it is filled and shows a cross.
 */
import { StyleSheet } from 'react-native';
import { MIC_DOCK_SIZE } from '#/components/docked/micMetrics';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { useIsVoiceActive, useVoiceControls } from '../stage/useVoiceDemo';
import { VOICE_DEMO_COPY } from '../stage/VoiceDemoState';

/** In ink alone, like the words. */
export function LyricMic() {
  // During a session the text colour fills the button and the background colour draws the icon, so
  // the icon still stands out.
  const { text, background } = useThemeColors();
  const { toggle } = useVoiceControls();
  const active = useIsVoiceActive();
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={active ? VOICE_DEMO_COPY.stop : VOICE_DEMO_COPY.start}
      haptic="selection"
      onPress={toggle}
      style={[styles.mic, { borderColor: text }, active && { backgroundColor: text }]}
    >
      <Icon name={active ? 'close' : 'mic-outline'} size={26} color={active ? background : text} />
    </PressableScale>
  );
}

/**
 * StageSurface gives the seat this same size, so the button fills it. Half the size as radius
 * makes it a circle.
 */
const styles = StyleSheet.create({
  mic: {
    width: MIC_DOCK_SIZE,
    height: MIC_DOCK_SIZE,
    borderRadius: MIC_DOCK_SIZE / 2,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
