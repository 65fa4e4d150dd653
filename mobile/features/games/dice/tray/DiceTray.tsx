import type { DiceTable } from '@corvanta/shared/src/games/dice/DiceSim';
import { useImperativeHandle, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  useDerivedValue,
} from 'react-native-reanimated';
import Svg, { Circle, Defs, G, Path, RadialGradient, Stop } from 'react-native-svg';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { placeGroup } from '#/platform/svg/placeGroup';
import type { DiceBoardProps } from '../DiceBoard';
import { buildPackLooks } from './buildPackLooks';
import { buildDiceScene, toDiceTable } from './diceScene';
import { DieFigure } from './DieFigure';
import { drawDie, type DrawnDie } from './drawDice';
import { TrayFloor } from './TrayFloor';
import { useDiceFrames } from './useDiceFrames';
import { useThrowGesture } from './useThrowGesture';

const AnimatedPath = Animated.createAnimatedComponent(Path);
const AnimatedGroup = Animated.createAnimatedComponent(G);

/** Dice fly over the edge of their view, which would cut them off. */
const HEADROOM = 140;

/** Two dice on a tray, which are thrown with a flick, a tap or a shake of the phone. */
export function DiceTray(props: DiceBoardProps) {
  const [table, setTable] = useState<DiceTable | null>(null);
  return (
    <View
      style={styles.tray}
      onLayout={({ nativeEvent: { layout } }) => {
        if (layout.width > 0 && layout.height > 0) setTable(toDiceTable(layout.width, layout.height));
      }}
    >
      {table && <Tray {...props} table={table} />}
    </View>
  );
}

function Tray({
  pack,
  isLocked,
  onRefuse,
  game: { onRoll },
  onLand,
  onKnock,
  ref,
  table,
}: DiceBoardProps & { table: DiceTable }) {
  const { t } = useLocalization();
  const { isDark } = useMobileTheme();
  const isInstant = useReducedMotion();
  const scene = useMemo(() => buildDiceScene(table), [table]);
  const [amountLook, moveLook] = useMemo(
    () => buildPackLooks(pack, { size: table.size, isDark, t }),
    [isDark, pack, t, table.size],
  );
  const { sim, throwWith } = useDiceFrames({ table, isInstant, isLocked, onRoll, onLand, onKnock });
  const amountDie = useDerivedValue(() => drawDie(sim.get().dice[0], scene, sim.get().slam));
  const moveDie = useDerivedValue(() => drawDie(sim.get().dice[1], scene, sim.get().slam));
  const amountLayer = useAnimatedStyle(() => ({
    zIndex: moveDie.get().depth < amountDie.get().depth ? 2 : 1,
  }));
  const moveLayer = useAnimatedStyle(() => ({ zIndex: moveDie.get().depth < amountDie.get().depth ? 1 : 2 }));

  const fling = (flingX: number, flingY: number) => {
    if (isLocked) {
      onRefuse();
      return;
    }
    onRoll();
    throwWith(flingX, flingY);
  };
  useImperativeHandle(ref, () => ({ roll: () => fling(0, 0) }));
  const gesture = useThrowGesture(fling);
  const edge = scene.round * 2;
  return (
    <GestureDetector gesture={gesture}>
      <View aria-hidden style={styles.fill}>
        <Svg width="100%" height="100%">
          <Defs>
            <RadialGradient id="die-shadow" cx="0.5" cy="0.5" r="0.5">
              <Stop offset="0.5" stopColor="#000000" stopOpacity={isDark ? 0.55 : 0.28} />
              <Stop offset="1" stopColor="#000000" stopOpacity={0} />
            </RadialGradient>
          </Defs>
          <TrayFloor table={table} scene={scene} tint={pack.colors.main}>
            <FloorMarks drawn={amountDie} color={pack.colors.main} />
            <FloorMarks drawn={moveDie} color={pack.colors.main} />
          </TrayFloor>
        </Svg>
        <Animated.View style={[styles.layer, amountLayer]}>
          <Svg width="100%" height="100%">
            <G y={HEADROOM}>
              <DieFigure look={amountLook} drawn={amountDie} edge={edge} />
            </G>
          </Svg>
        </Animated.View>
        <Animated.View style={[styles.layer, moveLayer]}>
          <Svg width="100%" height="100%">
            <G y={HEADROOM}>
              <DieFigure look={moveLook} drawn={moveDie} edge={edge} />
            </G>
          </Svg>
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

/** A die's shadow, and the ring that spreads where it has landed. */
function FloorMarks({ drawn, color }: { drawn: SharedValue<DrawnDie>; color: string }) {
  const shadow = useAnimatedProps(() => placeGroup(drawn.get().shadow));
  const fading = useAnimatedProps(() => ({ opacity: drawn.get().shadowOpacity }));
  const ring = useAnimatedProps(() => ({
    d: drawn.get().ring,
    strokeWidth: drawn.get().ringWidth,
    opacity: drawn.get().ringOpacity,
  }));
  return (
    <>
      <AnimatedPath animatedProps={ring} stroke={color} fill="none" />
      <AnimatedGroup animatedProps={fading}>
        <AnimatedGroup animatedProps={shadow}>
          <Circle r={1} fill="url(#die-shadow)" />
        </AnimatedGroup>
      </AnimatedGroup>
    </>
  );
}

const styles = StyleSheet.create({
  tray: { flex: 1, minHeight: 200 },
  fill: { flex: 1, userSelect: 'none' },
  layer: { ...StyleSheet.absoluteFill, top: -HEADROOM, pointerEvents: 'none' },
});
