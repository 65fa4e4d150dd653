/*
 * Grows a flower whose petals open one after another above the streak title. The clock first
 * raises the stem and the seeds, then a bloom progress runs from 0 to 1, and OpeningPetal takes a
 * window of that progress by its index. Two rows of petals are made from the same list, and the
 * haptic falls at the moment the bloom is complete.
 */
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import { Petal, Seeds, Stem } from '../art/FlowerParts';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { along, easeInOut, easeOut, overshoot, span } from '../kit/motion';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

const BLOOM_FROM = 620;
/**
 * With BLOOM_FROM this puts the end of the bloom at 2000 ms, where the haptic is set.
 */
const BLOOM_MS = 1380;
/**
 * Together with the 860 ms over which the petals are staggered this makes exactly BLOOM_MS. Change
 * one of the three and the last petal ends early or is cut off before it is open.
 */
const OPENING_MS = 520;
const SCALE = 1.42;
const GARDEN = ['rgba(8, 20, 26, 0.996)', 'rgba(18, 30, 34, 0.996)', 'rgba(6, 14, 14, 0.996)'] as const;

/** A flower opens, with a petal for each day up to twelve. */
export function PetalBloom(props: CelebrationEffectProps) {
  const { info } = props;
  const { centre } = useBoard();
  const { clock, presence } = useScene(props, {
    endMs: 4500,
    stillMs: BLOOM_FROM + BLOOM_MS + 400,
    beats: [[BLOOM_FROM + BLOOM_MS, haptics.medium]],
  });
  // A streak below five still gets five petals, since fewer would leave gaps. A streak of 7 gets
  // 7, and one of 100 gets 12.
  const count = clamp(info.streakDays, 5, 12);
  // The point where the petals meet. The seeds are centred on it, and the stem hangs from it.
  const middle = { x: centre.x, y: centre.y - 150 };
  const petals = Array.from({ length: count }, (_, index) => index);
  return (
    <Scene presence={presence} colors={GARDEN}>
      <Light
        clock={clock}
        x={middle.x}
        y={middle.y}
        size={560}
        color="#FF7AA8"
        strength={0.8}
        pose={(ms) => {
          'worklet';
          const bloom = span(ms, BLOOM_FROM, BLOOM_FROM + BLOOM_MS);
          const grow = easeOut(span(ms, 0, BLOOM_FROM));
          // Swings between 0 and 1 about every 2.6 seconds and changes the size by 5 percent at
          // most.
          const breath = 0.5 + 0.5 * Math.sin(ms / 420);
          // As the petals open, the light widens by half but loses 55 percent of its strength, so
          // it does not drown them.
          return {
            opacity: span(ms, 0, 300) * (1 - 0.55 * along(bloom, [0.1, 0.8], [0, 1])),
            transform: [
              { scale: (0.32 + 0.68 * grow) * (1 + 0.05 * breath) * (1 + 0.5 * easeInOut(bloom)) * 0.62 },
            ],
          };
        }}
      />
      <Actor
        clock={clock}
        style={{ left: middle.x - 100, top: middle.y, transformOrigin: 'bottom' }}
        pose={(ms) => {
          'worklet';
          // The origin at the foot makes the stem grow upwards. It goes on until 820 ms, 200 ms
          // into the bloom, so the two movements overlap.
          const grown = easeOut(span(ms, 40, BLOOM_FROM + 200));
          return {
            opacity: 0.85 * span(ms, 40, 240),
            transform: [{ scaleY: grown }, { scaleX: 0.4 + 0.6 * grown }],
          };
        }}
      >
        <Stem />
      </Actor>
      {/* Behind the petals that are counted stands a darker row, so that the flower is full. */}
      {(['back', 'front'] as const).flatMap((row) =>
        petals.map((index) => (
          <OpeningPetal
            key={`${row} ${index}`}
            clock={clock}
            row={row}
            index={index}
            count={count}
            at={middle}
          />
        )),
      )}
      <Actor
        clock={clock}
        style={{ left: middle.x - 44, top: middle.y - 44 }}
        pose={(ms) => {
          'worklet';
          return { transform: [{ scale: overshoot(span(ms, 260, BLOOM_FROM + 300)) }] };
        }}
      >
        <Seeds size={88} />
      </Actor>
      <StreakTitle info={info} clock={clock} atMs={1100} middle={centre.y + 116} glow="rgba(4, 12, 12, 1)" />
    </Scene>
  );
}

interface OpeningPetalProps {
  clock: SharedValue<number>;
  row: 'back' | 'front';
  index: number;
  count: number;
  /**
   * The middle of the flower, on which the foot of the petal stands.
   */
  at: { x: number; y: number };
}

function OpeningPetal({ clock, row, index, count, at }: OpeningPetalProps) {
  // Up to nine petals keep the full 58; twelve get 46 each, so that a full row does not crowd.
  const width = Math.min(58, 552 / count);
  // Five petals start 215 ms apart, twelve about 78 ms, so the bloom takes equally long for both.
  // The lower bound of 1 avoids a division by zero for a single petal.
  const stagger = 860 / Math.max(1, count - 1);
  // The window as fractions of the bloom: the first petal has 0 to 0.38, the last 0.62 to 1.
  const [w0, w1] = [(index * stagger) / BLOOM_MS, (index * stagger + OPENING_MS) / BLOOM_MS];
  // Twelve petals stand 30 degrees apart, and the back row is turned by half a step, 15 degrees,
  // to show in the gaps.
  const turn = (360 / count) * (index + (row === 'back' ? 0.5 : 0));
  const size = row === 'back' ? SCALE * 1.12 : SCALE;
  // The box has to match what Petal draws, 8 wider than the petal and 106 high before scaling.
  // Otherwise the foot would miss the middle and the petal would turn about the wrong point.
  const box = (width + 8) * size;
  return (
    <Actor
      clock={clock}
      style={[styles.petal, { left: at.x - box / 2, top: at.y - 106 * size }]}
      pose={(ms) => {
        'worklet';
        const bloom = span(ms, BLOOM_FROM, BLOOM_FROM + BLOOM_MS);
        const open = overshoot(span(bloom, w0, w1));
        // The petal swings in from 40 degrees short of its place as it unfolds. Rotation comes
        // first in the list, so the two scales work along the petal's own length and width.
        return {
          opacity: span(bloom, w0, w0 + 0.08),
          transform: [
            { rotate: `${turn - 40 * (1 - open)}deg` },
            { scaleY: 0.2 + 0.8 * open },
            { scaleX: 0.3 + 0.7 * open },
          ],
        };
      }}
    >
      <Petal
        width={width}
        scale={size}
        colors={row === 'back' ? ['#B0266E', '#5C1246'] : ['#FF9CC2', '#E0387E']}
      />
    </Actor>
  );
}

/**
 * Turning and scaling both start from the foot, which is what holds the petals together at the
 * middle.
 */
const styles = StyleSheet.create({ petal: { transformOrigin: 'bottom' } });
