import { useEffect, useMemo, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  FadeIn,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { AURORA_PAGE_PADDING } from '#/components/aurora/auroraPages';
import { Avatar } from '#/components/kit/Avatar';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { isLowEndDevice } from '#/platform/device-info/isLowEndDevice';
import { preloadWelcomeFaces, useWelcomeFaces } from '../welcomeFaces';
import type { WelcomeFace } from './loadWelcomeFaces';
import { layOutWall, RING, slotOf, type WallRow } from './wallLayout';

/** Stays clear below the faces. */
const CLEAR = 16;

/** The people who use the app, passing by. It takes all the room that it is given. */
export function WelcomeFaces({ reduceMotion }: { reduceMotion: boolean }) {
  const faces = useWelcomeFaces();
  const [box, setBox] = useState({ width: 0, height: 0 });
  useEffect(() => void preloadWelcomeFaces(), []);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const [width, height] = [Math.round(layout.width), Math.round(layout.height)];
    setBox((last) => (last.width === width && last.height === height ? last : { width, height }));
  };
  const isShown = faces.length > 0 && box.width > 0 && box.height > CLEAR;
  return (
    <View aria-hidden onLayout={measure} style={styles.box}>
      {isShown && (
        <View style={styles.layer}>
          <DriftWall
            faces={faces}
            width={box.width + 2 * AURORA_PAGE_PADDING}
            height={box.height - CLEAR}
            still={reduceMotion || isLowEndDevice()}
          />
        </View>
      )}
    </View>
  );
}

interface DriftWallProps {
  faces: readonly WelcomeFace[];
  width: number;
  height: number;
  still: boolean;
}

function DriftWall({ faces, width, height, still }: DriftWallProps) {
  const rows = useMemo(() => layOutWall(faces, width, height), [faces, height, width]);
  return (
    <Animated.View
      {...(!still && { entering: FadeIn.duration(700) })}
      style={[styles.wall, { width, height }]}
    >
      {rows.map((row) => (
        <DriftRow key={row.top} {...row} width={width} still={still} />
      ))}
    </Animated.View>
  );
}

/** Where a row stands that doesn't move. */
const REST = 0.35;

function DriftRow({
  faces,
  size,
  width,
  top,
  leftward,
  speed,
  stagger,
  still,
}: WallRow & { width: number; still: boolean }) {
  const slot = slotOf(size);
  const lap = faces.length * slot;
  const clock = useSharedValue(REST);
  useEffect(() => {
    if (still) return clock.set(REST);
    clock.set(0);
    clock.set(withRepeat(withTiming(1, { duration: (lap / speed) * 1000, easing: Easing.linear }), -1));
    return () => cancelAnimation(clock);
  }, [clock, lap, speed, still]);
  // So many that the row is full at every moment.
  const copies = faces.length + Math.ceil(width / slot) + 1;
  return (
    <View style={[styles.row, { top }]}>
      {Array.from({ length: copies }, (_, copy) => {
        const face = faces[copy % faces.length];
        return (
          face && (
            <DriftFace
              key={copy}
              face={face}
              size={size}
              baseX={stagger + copy * slot}
              lap={lap}
              width={width}
              leftward={leftward}
              clock={clock}
            />
          )
        );
      })}
    </View>
  );
}

interface DriftFaceProps {
  face: WelcomeFace;
  size: number;
  baseX: number;
  lap: number;
  width: number;
  leftward: boolean;
  clock: SharedValue<number>;
}

/** So far from the wall's edges a face has come in fully. */
const DRIFT_FADE = 64;

function DriftFace({ face, size, baseX, lap, width, leftward, clock }: DriftFaceProps) {
  const drifting = useAnimatedStyle(() => {
    const x = baseX + (leftward ? -clock.value : clock.value - 1) * lap;
    const middle = x + (size + RING) / 2;
    const nearness = Math.min(1, Math.max(0, Math.min(middle, width - middle) / DRIFT_FADE));
    return { opacity: nearness, transform: [{ translateX: x }, { scale: 0.86 + 0.14 * nearness }] };
  }, [baseX, lap, leftward, size, width]);
  return (
    <Animated.View style={[styles.face, drifting]}>
      <Face face={face} size={size} />
    </Animated.View>
  );
}

function Face({ face, size }: { face: WelcomeFace; size: number }) {
  const { background } = useThemeColors();
  const disc = size + RING;
  return (
    <View
      style={[
        styles.disc,
        { width: disc, height: disc, borderRadius: disc / 2, backgroundColor: background },
      ]}
    >
      <Avatar isNamed name="" uri={face.imageUrl} thumbHash={face.thumbHash} size={size} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1 },
  layer: { position: 'absolute', top: 0, left: -AURORA_PAGE_PADDING },
  wall: { pointerEvents: 'none', overflow: 'hidden' },
  row: { position: 'absolute', left: 0 },
  face: { position: 'absolute', left: 0 },
  disc: { alignItems: 'center', justifyContent: 'center' },
});
