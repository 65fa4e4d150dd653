/*
 * Draws the round button that stops the session, with a halo behind it that swells and fades in a
 * loop while the status is hearing or thinking. An error changes the colour and the icon, and the
 * button still stops the session.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { PressableScale } from '#/components/press/PressableScale';
import { Icon } from '#/components/type/Icon';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useVoiceControls, useVoicePart } from '../stage/useVoiceDemo';
import { VOICE_DEMO_COPY } from '../stage/VoiceDemoState';

/**
 * One way of the beat. The repeat runs it backwards as well, so a whole breath takes 1.8 seconds.
 */
const BEAT = { duration: 900, easing: Easing.inOut(Easing.quad) };

/** Ends the session. It breathes while somebody is heard or understood. */
export function IslandDisc() {
  const { stop } = useVoiceControls();
  const status = useVoicePart(({ state }) => state.status);
  const reducedMotion = useReducedMotion();
  const pulses = status === 'hearing' || status === 'thinking';
  const pulse = useSharedValue(0);
  // The repeat has no end of its own, so it is cancelled before another animation starts and again
  // on unmount. Without a pulse, or with reduced motion, the halo eases back to 0.
  useEffect(() => {
    cancelAnimation(pulse);
    pulse.set(
      pulses && !reducedMotion ? withRepeat(withTiming(1, BEAT), -1, true) : withTiming(0, { duration: 200 }),
    );
    return () => cancelAnimation(pulse);
  }, [pulse, pulses, reducedMotion]);
  // At its widest the halo measures 34 × 1.28, about 43.5 points, and stays within the button's
  // 44. At 0 it is invisible.
  const halo = useAnimatedStyle(() => ({
    opacity: 0.55 * pulse.value,
    transform: [{ scale: 1 + 0.28 * pulse.value }],
  }));
  const isWrong = status === 'error';
  const fill = { backgroundColor: isWrong ? '#ff6b5e' : '#ffbf00' };
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={VOICE_DEMO_COPY.stop}
      onPress={stop}
      style={styles.place}
    >
      <Animated.View style={[styles.disc, styles.halo, fill, halo]} />
      <Animated.View style={[styles.disc, fill]}>
        <Icon name={isWrong ? 'cloud-offline' : 'mic'} size={17} color="#0c0c0f" />
      </Animated.View>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  place: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 34, height: 34, borderRadius: 17, alignItems: 'center', justifyContent: 'center' },
  halo: { position: 'absolute' },
});
