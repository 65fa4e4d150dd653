/*
 * Covers a glowing number with glass, cracks it in three blows and lets the pieces fly off.
 * breakGlass is called once, with the point on which light and title are centred. The cracks run
 * on the clock in milliseconds, while the shards share one derived progress from 0 to 1 that
 * starts at BREAKS. Siblings paint in order, so the shards lie over light, icon and title, and the
 * cracks over the shards.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { type SharedValue, useDerivedValue } from 'react-native-reanimated';
import Svg, { Polygon } from 'react-native-svg';
import { haptics } from '#/lib/haptics/haptics';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { DrawnPath } from '../kit/DrawnPath';
import { easeOut, span } from '../kit/motion';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';
import { MilestoneIcon } from '../MilestoneIcon';
import { breakGlass, type Crack, glassColours, type Shard } from './glassPlan';

/**
 * Haptics and cracks both start from these times. BREAKS has to stay behind the last blow, because
 * the cracks finish growing 60 ms before it.
 */
const HITS = [420, 800, 1180];
const BREAKS = 1560;

/** Behind frosted glass something glows. The glass gives way. */
export function GlassShatter(props: CelebrationEffectProps) {
  const { info, reducedMotion } = props;
  const { width, height, centre } = useBoard();
  const middle = centre.y - 50;
  const [{ cracks, shards }] = useState(() => breakGlass(width, height, [centre.x, middle]));
  const { frost, milk, crack, ink } = glassColours(info.accent);
  const { clock, presence } = useScene(props, {
    endMs: 4400,
    stillMs: BREAKS + 950,
    beats: [...HITS.map((ms) => [ms, haptics.medium] as const), [BREAKS, haptics.heavy]],
  });
  // One value for all shards, running from 1560 to 3260, so each pose receives a progress and not
  // milliseconds.
  const shatter = useDerivedValue(() => span(clock.value, BREAKS, BREAKS + 1700));
  return (
    <Scene presence={presence}>
      <Light
        clock={clock}
        x={centre.x}
        y={middle}
        size={660}
        color={info.accent}
        strength={0.6}
        pose={(ms) => {
          'worklet';
          return {
            opacity: 0.35 + 0.65 * span(ms, 0, BREAKS),
            transform: [{ scale: 0.8 + 0.2 * easeOut(span(ms, BREAKS, BREAKS + 400)) }],
          };
        }}
      />
      <Actor
        clock={clock}
        style={[styles.icon, { top: middle - 176 }]}
        pose={(ms) => {
          'worklet';
          return { opacity: span(ms, BREAKS, BREAKS + 300) };
        }}
      >
        <MilestoneIcon info={info} size={74} color={ink} />
      </Actor>
      <StreakTitle info={info} clock={clock} atMs={BREAKS - 60} middle={middle} glow={info.accent} />
      {shards.map((spec) => (
        <GlassShard key={spec.points} spec={spec} progress={shatter} fill={milk} line={frost} />
      ))}
      {!reducedMotion && (
        <Actor
          clock={clock}
          style={styles.cracks}
          pose={(ms) => {
            'worklet';
            // The cracks stay in place while the shards move away beneath them, so they have to
            // vanish within 90 ms of the break.
            return { opacity: 1 - span(ms, BREAKS, BREAKS + 90) };
          }}
        >
          <Svg width={width} height={height}>
            {cracks.map((spec, index) => (
              <CrackPath
                key={spec.d}
                spec={spec}
                clock={clock}
                atMs={HITS[index % HITS.length] ?? 0}
                stroke={crack}
              />
            ))}
          </Svg>
        </Actor>
      )}
    </Scene>
  );
}

interface CrackPathProps {
  spec: Crack;
  clock: SharedValue<number>;
  atMs: number;
  stroke: string;
}

/**
 * Blows are dealt out by index modulo three: cracks 0 and 3 start at 420, crack 1 at 800. Half the
 * length appears within 130 ms of the blow, the rest between 1300 and 1500.
 */
const CrackPath = ({ spec, clock, atMs, stroke }: CrackPathProps) => (
  <DrawnPath
    clock={clock}
    drawn={(ms) => {
      'worklet';
      // It runs a little way at each blow.
      return 0.5 * easeOut(span(ms, atMs, atMs + 130)) + 0.5 * easeOut(span(ms, BREAKS - 260, BREAKS - 60));
    }}
    d={spec.d}
    length={spec.length}
    stroke={stroke}
    strokeWidth={1.6}
  />
);

/**
 * line is a second, faint fill beneath the main one; the outline has its own fixed white.
 */
interface GlassShardProps {
  spec: Shard;
  progress: SharedValue<number>;
  fill: string;
  line: string;
}

const GlassShard = ({ spec, progress, fill, line }: GlassShardProps) => (
  <Actor
    clock={progress}
    style={{ left: spec.left, top: spec.top }}
    pose={(p) => {
      'worklet';
      // Progress 0.6 with delay 0.2 gives 0.5, and every shard ends at 1. delay has to stay below
      // 1, or the division breaks down.
      const q = Math.max(0, (p - spec.delay) / (1 - spec.delay));
      // The height follows a throw: with upV 100 and fallDist 500 a shard rises by about 4 until q
      // = 0.083, then drops and ends exactly fallDist below its place. It fades from 0.55 on, is
      // half gone at 0.775 and invisible at 1.
      return {
        opacity: q < 0.55 ? 1 : 1 - (q - 0.55) / 0.45,
        transform: [
          { translateX: spec.throwX * easeOut(q) },
          { translateY: -spec.upV * q + (spec.fallDist + spec.upV) * q * q },
          { rotate: `${spec.rot * q * (2 - q)}deg` },
          { scale: 1 - 0.18 * q },
        ],
      };
    }}
  >
    <Svg width={spec.w} height={spec.h}>
      <Polygon points={spec.points} fill={line} fillOpacity={0.1} />
      <Polygon
        points={spec.points}
        fill={fill}
        stroke="rgba(255,255,255,0.5)"
        strokeWidth={1}
        strokeOpacity={0.35}
      />
    </Svg>
  </Actor>
);

const styles = StyleSheet.create({
  icon: { left: 0, right: 0, alignItems: 'center' },
  cracks: { left: 0, top: 0 },
});
