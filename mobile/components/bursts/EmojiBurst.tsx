import {
  type BurstOptions,
  type BurstSettings,
  mergeConfig,
} from '@corvanta/shared/src/utils/bursts/particleField';
import { type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { ParticleCanvas } from '#/platform/particles/ParticleCanvas';
import type { ParticleCanvasHandle } from '#/platform/particles/ParticleCanvasProps';

export interface EmojiBurstHandle {
  /** Throws a handful at once. Nothing flies for people who want no motion. */
  burst: (options: BurstOptions) => void;
}

interface EmojiBurstProps extends Partial<BurstSettings> {
  ref?: Ref<EmojiBurstHandle>;
  style?: StyleProp<ViewStyle>;
}

/** A ground for emoji that are thrown and fall. It takes no touches. */
export function EmojiBurst({ ref, style, ...given }: EmojiBurstProps) {
  const isStill = useReducedMotion();
  const canvas = useRef<ParticleCanvasHandle>(null);
  // Another record with the same settings must not begin a new canvas.
  const key = JSON.stringify(given);
  const settings = useMemo(() => mergeConfig(JSON.parse(key) as Partial<BurstSettings>), [key]);
  useImperativeHandle(
    ref,
    () => ({ burst: (options) => (isStill ? undefined : canvas.current?.burst(options)) }),
    [isStill],
  );
  return (
    <View aria-hidden style={[styles.ground, style]}>
      <ParticleCanvas ref={canvas} settings={settings} />
    </View>
  );
}

const styles = StyleSheet.create({ ground: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
