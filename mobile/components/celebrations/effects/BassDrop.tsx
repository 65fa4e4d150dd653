/*
 * Builds tension over five beats and releases it at one drop. Equaliser bars, a speaker cone, a
 * darkening edge and a growing number all derive their state from the same clock and the same list
 * of beat times, so picture and haptics stay together without any stored state between frames. The
 * bars are planned once with random levels and then posed per frame from the current beat and its
 * progress. After the drop the dark lifts, rings spread, the bars burst and sink, and the caption
 * follows.
 */
import { useState } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { haptics } from '#/lib/haptics/haptics';
import { SpeakerCone, SpeakerFrame } from '../art/Speaker';
import { Vignette } from '../art/Vignette';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { Caption } from '../kit/Caption';
import { mixHex } from '../kit/colours';
import { HeroNumber } from '../kit/HeroNumber';
import { heroNumberLayout } from '../kit/heroNumberLayout';
import { type Intensity, intensityOf } from '../kit/intensityFor';
import { along, decay, easeOut, easeOutQuad, overshoot, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';

/**
 * When the bass is heard. The beats come closer, but never more than three in a second, since the whole picture darkens
 * with them.
 */
const BEATS = [320, 740, 1140, 1520, 1880];
/**
 * Comes 360 ms after the last beat, the same gap as between the last two, so it lands where a
 * sixth beat is expected.
 */
const DROP_MS = 2240;
const PINK = '#FF3D9A';
const BLUE = '#3DD6FF';

/** A speaker pumps under rising bars, until the number drops. */
export function BassDrop(props: CelebrationEffectProps) {
  const { info } = props;
  const { width, height, centre } = useBoard();
  // Kept in state because the levels are random: planning again on a re-render would make the bars
  // jump. Their number and places therefore follow the width of the first render.
  const [bars] = useState(() => planBars(intensityOf(info), width));
  // The first three beats are light and the last two medium, so the touch grows along with the
  // picture before the heavy drop.
  const { clock, presence } = useScene(props, {
    endMs: 4700,
    stillMs: DROP_MS + 580,
    beats: [
      ...BEATS.map(
        (ms, index) => [ms, index < Math.ceil(BEATS.length / 2) ? haptics.light : haptics.medium] as const,
      ),
      [DROP_MS, haptics.heavy],
    ],
  });
  const layout = heroNumberLayout(info.streakDays, 300);
  const middle = centre.y - 130;
  return (
    <Scene presence={presence}>
      <Light
        clock={clock}
        x={centre.x}
        y={middle}
        size={660}
        color={PINK}
        strength={0.42}
        pose={(ms) => {
          'worklet';
          // Waits at 0.4 during the build-up, and the drop adds the remaining 0.6 within 160 ms.
          return { opacity: 0.4 * span(ms, 0, 400) + 0.6 * easeOut(span(ms, DROP_MS, DROP_MS + 160)) };
        }}
      />
      <ParticleField
        specs={bars}
        values={[clock]}
        frame={(numbers, bar) => {
          'worklet';
          // The tuple from beatAt is read by position in eqBarFrame, so the two must keep the same
          // order.
          return eqBarFrame([...beatAt(numbers[0] ?? 0)], bar);
        }}
        base={({ left, maxH, color }) => ({
          left,
          top: height - maxH,
          width: BAR_WIDTH,
          height: maxH,
          borderTopLeftRadius: 5,
          borderTopRightRadius: 5,
          backgroundColor: color,
        })}
      />
      <Actor
        clock={clock}
        style={StyleSheet.absoluteFill}
        pose={(ms) => {
          'worklet';
          // Step by step, and without a flash on the beat: no large area may flicker.
          const steps = BEATS.map((at) => (0.55 / BEATS.length) * span(ms, at, at + 220));
          // Starts from 0.25 and gains 0.11 with each beat, which makes 0.8 at 2100 ms, shortly
          // before the drop. Each step is kept once taken, so the picture darkens in stairs and
          // does not pulse.
          const dark = steps.reduce((sum, step) => sum + step, 0.25 * span(ms, 0, 300));
          return { opacity: dark * (1 - span(ms, DROP_MS, DROP_MS + 200)) };
        }}
      >
        <Vignette width={width} height={height} />
      </Actor>
      <Actor
        clock={clock}
        style={{ left: centre.x - 150, top: middle - 150 }}
        pose={(ms) => {
          'worklet';
          const shown = overshoot(span(ms, 0, 360));
          return { opacity: span(ms, 0, 160), transform: [{ scale: 0.7 + 0.3 * shown }] };
        }}
      >
        <SpeakerFrame color={PINK} />
      </Actor>
      <Actor
        clock={clock}
        style={{ left: centre.x - 120, top: middle - 120 }}
        pose={(ms) => {
          'worklet';
          // The pulses are summed, so a beat needs no knowledge of the one before it. The drop has
          // a larger weight and a longer decay than a beat, and so stands out from them.
          const beat = BEATS.reduce((sum, at) => sum + decay(ms, at, 300), 0);
          return {
            opacity: span(ms, 60, 260),
            transform: [{ scale: 1 + 0.06 * beat + 0.14 * decay(ms, DROP_MS, 700) }],
          };
        }}
      >
        <SpeakerCone color={BLUE} />
      </Actor>
      {[0, 130, 260].map((delay) => (
        <Actor
          key={delay}
          clock={clock}
          style={[styles.wave, { left: centre.x - 150, top: middle - 150, borderColor: delay ? BLUE : PINK }]}
          pose={(ms) => {
            'worklet';
            // The rings share one curve and differ just in their delay. The first has delay 0,
            // which also makes it the pink one. Each grows from 0.9 to 2.4 times its size of 300,
            // and the last is gone at 3400 ms.
            const p = span(ms, DROP_MS + delay, DROP_MS + delay + 900);
            return {
              opacity: along(p, [0, 0.05, 0.6, 1], [0, 0.9, 0.3, 0]),
              transform: [{ scale: 0.9 + 1.5 * easeOut(p) }],
            };
          }}
        />
      ))}
      <Actor
        clock={clock}
        style={[styles.number, { top: middle - layout.lineHeight / 2 }]}
        pose={(ms) => {
          'worklet';
          // Empty before the first beat. Then share is 0, and the fallback for the last beat's
          // time has no effect, because the punch is multiplied by share.
          const heard = BEATS.filter((at) => ms >= at);
          const share = heard.length / BEATS.length;
          const since = ms - (heard[heard.length - 1] ?? 0);
          const punch = share * 0.05 * along(since, [0, 80, 300], [0, 1, 0]);
          const dropped = overshoot(span(ms, DROP_MS, DROP_MS + 300));
          // The guard keeps the scale at 0 until the first beat; without it the number would start
          // at 0.56. After three beats share is 0.6 and the scale 0.692, and a punch adds up to
          // 0.03 to that.
          const built = share && 0.56 + 0.22 * share;
          // Blends from the built-up scale to 1 as the drop runs, so there is no jump at its
          // start, where dropped is 0. An overshoot above 1 carries the number briefly past its
          // full size. The opacity meets at 0.6 on both sides of the drop.
          return {
            opacity: ms < DROP_MS ? Math.min(0.6, share * 3) : 0.6 + 0.4 * span(ms, DROP_MS, DROP_MS + 80),
            transform: [{ scale: (built + punch) * (1 - dropped) + dropped }],
          };
        }}
      >
        <HeroNumber layout={layout} shadowColor={PINK} />
      </Actor>
      <Caption info={info} clock={clock} atMs={DROP_MS + 140} top={middle + 176} />
    </Scene>
  );
}

/** The beat, how far it has gone, how far the drop has, and how bright the bars are. */
function beatAt(ms: number) {
  'worklet';
  // Is -1 before the first beat. Both lookups below then fall back or shift as needed: from
  // becomes 0 and to the first beat. After the last beat, to becomes the drop. At 940 ms this is
  // beat 1, half way from 740 to 1140.
  const beat = BEATS.filter((at) => ms >= at).length - 1;
  const from = BEATS[beat] ?? 0;
  const to = BEATS[beat + 1] ?? DROP_MS;
  return [beat, span(ms, from, to), span(ms, DROP_MS, DROP_MS + 1500), span(ms, 60, 360)] as const;
}

interface Bar {
  left: number;
  maxH: number;
  color: string;
  /** Its level on each beat. */
  beat: readonly number[];
  /**
   * Delays the collapse after the burst, as a share of the drop's 1500 ms, so that neighbouring
   * bars do not sink in step.
   */
  fall: number;
  explode: number;
  o: number;
}

const BAR_WIDTH = 13;
const BAR_STEP = 18;
/** How high a bar stands in silence. */
const REST = 0.05;

function eqBarFrame([k = -1, p = 0, d = 0, a = 0]: readonly number[], bar: Bar): ViewStyle {
  'worklet';
  // A level leaps up within the first 14% of a beat and sinks until the next. Before the first
  // beat k is -1, the lookup finds nothing and the bar stays at rest. A level of 0.8 peaks at 0.05
  // + 0.8 * 0.95 = 0.81.
  const live = REST + (bar.beat[k] ?? 0) * along(p, [0, 0.14, 1], [0.32, 1, 0.24]) * (1 - REST);
  // Must stay in rising order for the interpolation. With fall below 0.16 the third place is under
  // 0.66 and the fourth under 0.86, so they cannot cross.
  const places = [0, 0.1, 0.5 + bar.fall, 0.78 + bar.fall / 2, 1];
  const height = d > 0.001 ? along(d, places, [live, bar.explode, 0.07, 0.17, REST]) : live;
  const scale = Math.max(0.02, height);
  // Scaling works around the middle of the bar, so half the lost height is added as a shift to
  // keep its foot on the ground. A bar of 300 at half scale moves down by 75.
  return { opacity: a * bar.o, transform: [{ translateY: (bar.maxH * (1 - scale)) / 2 }, { scaleY: scale }] };
}

function planBars({ scale }: Intensity, width: number): Bar[] {
  const count = Math.floor(width / BAR_STEP);
  // The last bar needs no gap after it, so that gap is given back before the rest is halved. At a
  // width of 390 there are 21 bars and 8.5 points on either side.
  const margin = (width - count * BAR_STEP + BAR_STEP - BAR_WIDTH) / 2;
  return Array.from({ length: count }, (_, index) => {
    // The middle carries the bass.
    const bell = Math.sin((Math.PI * (index + 0.5)) / count);
    // The mix between the colours is 0 at the middle and near 1 at the edges. The levels grow from
    // beat to beat, with the 4 being the index of the last of five beats; it has to change if the
    // list does. The cap at 1 is needed because a middle bar can reach 1.1.
    return {
      left: margin + index * BAR_STEP,
      maxH: scale(240, 330),
      color: mixHex(PINK, BLUE, Math.abs(1 - (2 * (index + 0.5)) / count)),
      beat: BEATS.map((_at, beat) =>
        Math.min(1, (0.3 + 0.7 * easeOutQuad(beat / 4)) * (0.25 + 0.5 * bell + 0.35 * Math.random())),
      ),
      fall: Math.random() * 0.16,
      explode: 0.66 + 0.34 * Math.random(),
      o: 0.55 + 0.35 * bell,
    };
  });
}

const styles = StyleSheet.create({
  wave: { width: 300, height: 300, borderRadius: 150, borderWidth: 3 },
  number: { left: 0, right: 0, alignItems: 'center' },
});
