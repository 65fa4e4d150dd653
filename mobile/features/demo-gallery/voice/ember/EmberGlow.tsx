/*
 * Stacks one radial light for each status around the microphone and blends between them by
 * opacity. Each light watches just whether its own status is on, while the voice level reaches the
 * animated styles as a shared value.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Circle, Defs, RadialGradient, Stop } from 'react-native-svg';
import { MIC_DOCK_SIZE } from '#/components/docked/micMetrics';
import { useVoiceControls, useVoicePart } from '../stage/useVoiceDemo';
import { useVoiceDemoLayout } from '../stage/useVoiceDemoLayout';
import { useWeight } from '../stage/useWeight';
import type { VoiceDemoStatus } from '../stage/VoiceDemoState';
import { GLOW, STATUSES } from './emberGlow';

/**
 * `EDGE` is a share of the gradient's radius, which is `SIZE / 2`. The light therefore begins at
 * `(MIC_DOCK_SIZE - 3) / 2`, 1.5 points inside the rim.
 */
const SIZE = 2.1 * MIC_DOCK_SIZE;
/** A little below the microphone's edge, so that no page shows between them. */
const EDGE = (MIC_DOCK_SIZE - 3) / SIZE;

/** Light around the microphone. Its colours pass into one another, and it grows with the voice. */
export function EmberGlow() {
  const { mic } = useVoiceDemoLayout();
  return (
    <View aria-hidden style={[styles.place, { left: mic.x - SIZE / 2, top: mic.y - SIZE / 2 }]}>
      {STATUSES.map((status) => (
        <Light key={status} status={status} />
      ))}
    </View>
  );
}

function Light({ status }: { status: VoiceDemoStatus }) {
  // Where SVG ids share one document, a repeated id would give several lights the same gradient.
  const id = useId();
  const { level } = useVoiceControls();
  // When listening turns into hearing, one light's goal falls to 0 as the other's rises to 1.
  // Without a session every goal is 0.
  const isOn = useVoicePart(({ state }) => state.active && state.status === status);
  const weight = useWeight(isOn ? 1 : 0, 320);
  // A level of 0.5 draws the light at 1.08 times its size.
  const light = useAnimatedStyle(() => ({
    opacity: weight.value,
    transform: [{ scale: 1 + 0.16 * level.value }],
  }));
  return (
    <Animated.View style={[styles.light, light]}>
      <Svg width={SIZE} height={SIZE}>
        <Defs>
          <RadialGradient id={id} cx="50%" cy="50%" r="50%">
            {/* The microphone itself stays free. */}
            <Stop offset={EDGE} stopColor={GLOW[status]} stopOpacity={0} />
            <Stop offset={EDGE} stopColor={GLOW[status]} stopOpacity={0.7} />
            <Stop offset="0.7" stopColor={GLOW[status]} stopOpacity={0.25} />
            <Stop offset="1" stopColor={GLOW[status]} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Circle cx={SIZE / 2} cy={SIZE / 2} r={SIZE / 2} fill={`url(#${id})`} />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', width: SIZE, height: SIZE, pointerEvents: 'none' },
  light: { position: 'absolute' },
});
