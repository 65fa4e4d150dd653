import {
  type ExplosionConfig,
  mapConfigToBurstOptions,
  mapConfigToEmojiBurstProps,
  resolveConfig,
} from '@corvanta/shared/src/utils/bursts/explosion';
import type { BurstOptions, BurstSettings } from '@corvanta/shared/src/utils/bursts/particleField';
import { type Ref, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { ParticleCanvas } from '#/platform/particles/ParticleCanvas';
import type { ParticleCanvasHandle } from '#/platform/particles/ParticleCanvasProps';
import { triggerExplosionHaptics } from './explosionHaptics';
import { playExplosionSound } from './explosionSound';

export type Explode = (config: Partial<ExplosionConfig>) => void;

export interface EmojiExplosionHandle {
  explode: Explode;
  /** Ends what flies. */
  stop: () => void;
  isActive: () => boolean;
}

/** Each set of emoji has a canvas of its own. People rarely see more than these at once. */
const MOST_CANVASES = 4;

interface Layer {
  key: string;
  settings: BurstSettings;
}

interface EmojiExplosionViewProps {
  ref?: Ref<EmojiExplosionHandle>;
  /** How many particles it has room for. */
  poolSize?: number;
}

/** A layer in which bursts of emoji fly. It lets every touch through. */
export function EmojiExplosionView({ ref, poolSize = 60 }: EmojiExplosionViewProps) {
  const [layers, setLayers] = useState<readonly Layer[]>([]);
  const canvases = useRef(new Map<string, ParticleCanvasHandle>());
  const waiting = useRef(new Map<string, BurstOptions[]>());
  /** Those used last, the newest at the end. Particles may still fly on them. */
  const recent = useRef<readonly string[]>([]);
  const ground = useRef<HostInstance>(null);
  const endsAt = useRef(0);
  const isStill = useReducedMotion();

  useImperativeHandle(ref, () => {
    const launch = (config: ExplosionConfig) => {
      ground.current?.measureInWindow((left, top) => {
        const [x, y] = config.origin;
        const placed = { ...config, origin: [x - left, y - top] as const };
        const settings = mapConfigToEmojiBurstProps(placed, poolSize);
        const key = JSON.stringify({ ...settings, origin: null });
        const options = mapConfigToBurstOptions(placed);
        const used = [...recent.current.filter((other) => other !== key), key].slice(-MOST_CANVASES);
        recent.current = used;
        const canvas = canvases.current.get(key);
        if (canvas) {
          canvas.burst(options);
          return;
        }
        waiting.current.set(key, [...(waiting.current.get(key) ?? []), options]);
        setLayers((now) =>
          now.some((layer) => layer.key === key)
            ? now
            : [...now.filter((layer) => used.includes(layer.key)), { key, settings }],
        );
      });
    };
    return {
      explode(partial) {
        // A late burst of a screen that has gone is neither seen nor felt.
        if (!ground.current) return;
        const config = resolveConfig(partial);
        void triggerExplosionHaptics(config);
        playExplosionSound(config);
        if (isStill) return;
        endsAt.current = Math.max(endsAt.current, Date.now() + config.lifetime);
        launch(config);
      },
      stop() {
        endsAt.current = 0;
        waiting.current.clear();
        setLayers([]);
      },
      isActive: () => Date.now() < endsAt.current,
    };
  }, [isStill, poolSize]);

  const keep = (key: string) => (canvas: ParticleCanvasHandle | null) => {
    if (!canvas) {
      canvases.current.delete(key);
      return;
    }
    canvases.current.set(key, canvas);
    for (const options of waiting.current.get(key) ?? []) canvas.burst(options);
    waiting.current.delete(key);
  };

  return (
    <View ref={ground} collapsable={false} aria-hidden style={styles.ground}>
      {layers.map(({ key, settings }) => (
        <View key={key} style={StyleSheet.absoluteFill}>
          <ParticleCanvas ref={keep(key)} settings={settings} />
        </View>
      ))}
    </View>
  );
}

/** Fires bursts into the `EmojiExplosionView` that has the `ref`. The functions stay the same. */
export function useEmojiExplosion() {
  const ref = useRef<EmojiExplosionHandle>(null);
  return useMemo(
    () => ({
      ref,
      explode: ((config) => ref.current?.explode(config)) as Explode,
      stop: () => ref.current?.stop(),
      isActive: () => ref.current?.isActive() ?? false,
    }),
    [],
  );
}

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, pointerEvents: 'none', zIndex: 20 },
});
