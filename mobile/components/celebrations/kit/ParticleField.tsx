import { StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

interface ParticleFieldProps<Spec> {
  /** What sets each particle apart, drawn at random once. */
  specs: readonly Spec[];
  values: readonly SharedValue<number>[];
  /** A worklet: what the values' numbers make of a particle. */
  frame: (numbers: readonly number[], spec: Spec, index: number) => ViewStyle;
  /** Its size, colour and place. */
  base: (spec: Spec, index: number) => ViewStyle;
}

/** Many particles that follow a few values. They stand side by side in the parent. */
export const ParticleField = <Spec,>({ specs, ...props }: ParticleFieldProps<Spec>) =>
  // Nothing else tells them apart, and none ever comes or goes.
  specs.map((spec, index) => <Particle key={index} {...props} spec={spec} index={index} />);

interface ParticleProps<Spec> extends Omit<ParticleFieldProps<Spec>, 'specs'> {
  spec: Spec;
  index: number;
}

function Particle<Spec>({ values, frame, base, spec, index }: ParticleProps<Spec>) {
  const look = useAnimatedStyle(() =>
    frame(
      values.map((value) => value.value),
      spec,
      index,
    ),
  );
  return <Animated.View style={[styles.particle, base(spec, index), look]} />;
}

const styles = StyleSheet.create({ particle: { position: 'absolute' } });
