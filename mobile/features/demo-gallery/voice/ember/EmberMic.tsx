/*
 * Draws the microphone as a round button that starts and stops the session. The status picks its
 * colour from the same table as the glow, and the voice level swells it while somebody is heard.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { MIC_DOCK_SIZE } from '#/components/docked/micMetrics';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { useVoiceDemo } from '../stage/useVoiceDemo';
import { VOICE_DEMO_COPY } from '../stage/VoiceDemoState';
import { GLOW } from './emberGlow';

/**
 * Fixed for both themes, because the flame colours beneath it don't change with the theme either.
 */
const INK = '#1C1C1E';

/** The whole of the design sits here: a flame that listens. It counts what it has logged. */
export function EmberMic() {
  const { card, borderLight } = useThemeColors();
  const { state, level, toggle } = useVoiceDemo();
  // Without a session the face shows the microphone. With 3 things logged it shows 3 while
  // listening and the stop square in the other statuses; with none logged the square stays there
  // while listening, too.
  const { active, status, logged } = state;
  const tint = active ? GLOW[status] : card;
  // A shared value, so that the style's worklet can react to the status on the UI thread.
  const isHearing = useSharedValue(false);
  useEffect(() => isHearing.set(status === 'hearing'), [isHearing, status]);
  // A level of 0.5 aims at a scale of 1.03. The short timing smooths the steps between levels, and
  // outside hearing the level has no effect.
  const swelling = useAnimatedStyle(() => ({
    transform: [
      {
        scale: isHearing.value
          ? withTiming(1 + 0.06 * level.value, { duration: 90 })
          : withTiming(1, { duration: 200 }),
      },
    ],
  }));
  // Rebuilt for each new tint, which starts the fade. The border colour is a plain style and
  // changes at once.
  const tinted = useAnimatedStyle(() => ({ backgroundColor: withTiming(tint, { duration: 260 }) }), [tint]);
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={active ? VOICE_DEMO_COPY.stop : VOICE_DEMO_COPY.start}
      haptic="medium"
      onPress={toggle}
    >
      <Animated.View style={[styles.face, { borderColor: active ? tint : borderLight }, tinted, swelling]}>
        {!active ? (
          <Icon name="mic" size={26} />
        ) : logged > 0 && status === 'listening' ? (
          <Text variant="numberSmall" allowFontScaling={false} color={INK} style={styles.count}>
            {logged}
          </Text>
        ) : (
          <View style={styles.stop} />
        )}
      </Animated.View>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  face: {
    width: MIC_DOCK_SIZE,
    height: MIC_DOCK_SIZE,
    borderRadius: MIC_DOCK_SIZE / 2,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  stop: { width: 11, height: 11, borderRadius: 3, backgroundColor: INK },
  count: { fontSize: 18, lineHeight: 22 },
});
