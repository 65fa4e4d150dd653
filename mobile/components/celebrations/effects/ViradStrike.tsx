/*
 * Derives a whole hammer scene from one clock and the STRIKES table. useScene supplies the clock,
 * and each pose works out its opacity and transform from the milliseconds it is given, so the
 * parts keep no progress of their own. The same strike times drive the haptics, the light, the
 * hammer, the struck icon, name and number, and the sparks. The sparks are planned at random once
 * per mount, and sparkFrame then computes their flight from the clock.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { haptics } from '#/lib/haptics/haptics';
import { Anvil, Hammer } from '../art/Hammer';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { Caption } from '../kit/Caption';
import { GoalIdentity } from '../kit/GoalIdentity';
import { HeroNumber } from '../kit/HeroNumber';
import { heroNumberLayout } from '../kit/heroNumberLayout';
import { along, decay, easeOut, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

/** Points per second squared. */
const GRAVITY = 620;
const [PALE, HOT] = ['#FFE6A8', '#FF9A2E'];
/** The icon, the name and the number are struck: when, where and how widely the sparks fly. */
const STRIKES = [
  { at: 520, y: -214, spread: 104.4, win: 0.7, factor: 1, count: 8 },
  { at: 1180, y: -150, spread: 56, win: 0.7, factor: 1, count: 8 },
  { at: 1840, y: -26, spread: 56, win: 0.86, factor: 1.25, count: 10 },
] as const;
/**
 * Must equal the `at` of the last entry in STRIKES: the heavy haptic is chosen by comparing the
 * two, and the number, the hammer's exit and the caption are timed from here.
 */
const LAST = 1840;

/** Three blows of a hammer forge the news. */
export function ViradStrike(props: CelebrationEffectProps) {
  const { info } = props;
  const { centre } = useBoard();
  // The state initialiser runs once, so a render in the middle of the scene keeps the same random
  // sparks. The table gives 8 + 8 + 10 = 26 of them.
  const [sparks] = useState(() => STRIKES.flatMap(planSparks));
  const { clock, presence } = useScene(props, {
    endMs: 4300,
    stillMs: LAST + 740,
    beats: STRIKES.map(({ at }) => [at, at === LAST ? haptics.heavy : haptics.medium]),
  });
  const layout = heroNumberLayout(info.streakDays, 390);
  const middle = centre.y - 10;
  return (
    <Scene presence={presence}>
      <Light
        clock={clock}
        x={centre.x}
        y={middle - 20}
        size={620}
        color={HOT}
        strength={0.5}
        pose={(ms) => {
          'worklet';
          // Takes the strongest flash instead of the sum, so overlapping blows cannot push the
          // opacity past 0.3 + 0.35 + 0.3 = 0.95.
          const blows = STRIKES.reduce((most, { at }) => Math.max(most, decay(ms, at, 560)), 0);
          return { opacity: 0.3 + 0.35 * span(ms, 500, LAST) + 0.3 * blows };
        }}
      />
      <View style={[styles.anvil, { left: centre.x - 150, top: middle + 34 }]}>
        <Anvil />
      </View>
      {[0, 1].map((part) => (
        <Actor
          key={part}
          clock={clock}
          style={[styles.row, { top: middle + (STRIKES[part]?.y ?? 0) - (part === 0 ? 36 : 14) }]}
          pose={(ms) => {
            'worklet';
            const at = STRIKES[part]?.at ?? 0;
            const struck = span(ms, at, at + 90);
            return { opacity: struck, transform: [{ scale: 1.3 - 0.3 * easeOut(span(ms, at, at + 240)) }] };
          }}
        >
          <View style={part === 0 ? styles.onlyIcon : styles.onlyName}>
            <GoalIdentity info={info} iconSize={66} iconColor={PALE} nameStyle={styles.name} />
          </View>
        </Actor>
      ))}
      <Actor
        clock={clock}
        style={[styles.row, { top: middle - 36 - layout.lineHeight / 2 }]}
        pose={(ms) => {
          'worklet';
          const hit = span(ms, LAST, LAST + 70);
          return {
            opacity: hit,
            transform: [
              { scaleY: 1 - 0.16 * decay(ms, LAST, 300) },
              { scaleX: 1 + 0.1 * decay(ms, LAST, 300) },
            ],
          };
        }}
      >
        <HeroNumber layout={layout} shadowColor={HOT} />
      </Actor>
      <Actor
        clock={clock}
        style={[styles.hammer, { left: centre.x - 24, top: middle - 120 }]}
        pose={(ms) => {
          'worklet';
          // A strike stays current for 120 ms after its hit, which leaves time for the rebound. At
          // 600 ms the hammer still belongs to the blow at 520, from 641 ms to the one at 1180.
          // After the last rebound nothing matches, and the third strike stays in force.
          const next = STRIKES.find(({ at }) => ms <= at + 120) ?? STRIKES[2];
          // The swing goes from 0.3 up to 1 and down to 0 at the moment of impact, then rebounds
          // to 0.3. That is also where the next swing begins, so the angle (0.3 × 62 = 18.6
          // degrees) does not jump when the strike changes.
          const raised =
            ms <= next.at
              ? along(ms, [next.at - 420, next.at - 150, next.at], [0.3, 1, 0])
              : 0.3 * span(ms, next.at, next.at + 120);
          return {
            opacity: span(ms, 60, 260) * (1 - span(ms, LAST + 200, LAST + 480)),
            transform: [{ translateY: next.y }, { rotate: `${62 * raised}deg` }],
          };
        }}
      >
        <Hammer />
      </Actor>
      <ParticleField
        specs={sparks}
        values={[clock]}
        frame={(numbers, spark) => {
          'worklet';
          // `win` is in seconds and the clock in milliseconds, hence the factor of 1000.
          return sparkFrame([span(numbers[0] ?? 0, spark.at, spark.at + spark.win * 1000)], spark);
        }}
        base={({ len, thick, color }) => ({
          left: centre.x - len / 2,
          top: middle - thick / 2,
          width: len,
          height: thick,
          borderRadius: thick / 2,
          backgroundColor: color,
        })}
      />
      <Caption info={info} clock={clock} atMs={LAST + 220} top={middle + 178} />
    </Scene>
  );
}

interface Spark {
  at: number;
  win: number;
  x0: number;
  y0: number;
  angle: number;
  speed: number;
  life: number;
  len: number;
  thick: number;
  color: string;
}

/**
 * `p` is the share of the strike's window that has passed. Multiplied by `win` it gives seconds,
 * and divided by `life` the spark's own age, which stops at 1. A spark that lives 0.5 s in a
 * window of 0.7 s is therefore spent at p = 0.71.
 */
function sparkFrame([p = 0]: readonly number[], spark: Spark): ViewStyle {
  'worklet';
  const age = Math.min((p * spark.win) / spark.life, 1);
  const t = age * spark.life;
  const flicker = 0.18 * Math.sin(34 * age + spark.x0);
  // Full strength until 62% of the life, then a straight fade to nothing: at age 0.81 it is 0.19 /
  // 0.38 = 0.5.
  const fade = age < 0.62 ? 1 : Math.max(0, (1 - age) / 0.38);
  // Sparks stay hidden until their window opens, otherwise they would lie visibly at their
  // starting points. The translations come before the rotation so that they follow the screen's
  // axes, while the scales act along the turned spark. Screen y grows downwards, so the sine is
  // subtracted and gravity added: after 0.5 s it has pulled a spark down by 77.5 points.
  return {
    opacity: p <= 0.001 ? 0 : fade * (0.82 + flicker),
    transform: [
      { translateX: spark.x0 + Math.cos(spark.angle) * spark.speed * t },
      { translateY: spark.y0 - Math.sin(spark.angle) * spark.speed * t + 0.5 * GRAVITY * t * t },
      { rotate: `${-spark.angle}rad` },
      { scaleX: 1 - 0.3 * age },
      { scaleY: 1 - 0.45 * age },
    ],
  };
}

/**
 * Angles run from 16 to 164 degrees, so every spark starts upwards. Life is capped at 92% of the
 * window, so that it has faded out before the window closes: a window of 0.7 s allows at most
 * 0.644 s.
 */
const planSparks = ({ at, y, spread, win, factor, count }: (typeof STRIKES)[number]): Spark[] =>
  Array.from({ length: count }, () => ({
    at,
    win,
    x0: (Math.random() - 0.5) * spread,
    y0: y + (Math.random() - 0.5) * 14,
    angle: ((16 + Math.random() * 148) * Math.PI) / 180,
    speed: (150 + Math.random() * 190) * factor,
    life: Math.min(0.4 + Math.random() * 0.3, 0.92 * win),
    len: (9 + Math.random() * 12) * factor,
    thick: Math.random() < 0.4 ? 3 : 2,
    color: ['#FFFFFF', '#FFFFFF', PALE, HOT][Math.floor(Math.random() * 4)] ?? PALE,
  }));

const styles = StyleSheet.create({
  row: { left: 0, right: 0, alignItems: 'center' },
  onlyIcon: { height: 72, overflow: 'hidden', alignItems: 'center' },
  onlyName: { height: 30, overflow: 'hidden', justifyContent: 'flex-end', alignItems: 'center' },
  name: { fontSize: 21, lineHeight: 28, marginTop: 6, flexShrink: 0 },
  anvil: { position: 'absolute' },
  hammer: { transformOrigin: '180px 51px' },
});
