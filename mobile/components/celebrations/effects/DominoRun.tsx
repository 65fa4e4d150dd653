/*
 * Shows the run of days as dominoes: small tiles topple, the large one with the number is struck,
 * falls towards the viewer and gives way to the title. planDominoes supplies the times, and tiles,
 * light, specks and haptics read that one plan against one clock, which keeps blow and picture
 * together. With reduced motion another component draws the end of the run, with no toppling and
 * no haptic beats.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { haptics } from '#/lib/haptics/haptics';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { Caption } from '../kit/Caption';
import { HeroNumber } from '../kit/HeroNumber';
import { heroNumberLayout } from '../kit/heroNumberLayout';
import { along, decay, easeOut, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { StreakTitle } from '../kit/StreakTitle';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';
import { type DominoTile, planDominoes } from './dominoPlan';

/** The days before push each other over, up to today's. */
export const DominoRun = (props: CelebrationEffectProps) =>
  props.reducedMotion ? <ReducedDominoRun {...props} /> : <FullDominoRun {...props} />;

/**
 * Layout and styles share these sizes. A tile's top is the floor minus its height, so that it
 * stands on the floor line, and the hinge of the large tile is worked out from BIG_H.
 */
const [TILE_W, TILE_H] = [13, 62];
const [BIG_W, BIG_H] = [150, 220];
const FELT = ['rgba(6, 24, 26, 0.996)', 'rgba(10, 46, 44, 0.996)', 'rgba(4, 16, 18, 0.996)'] as const;

/**
 * Separate from the reduced run because the two call different hooks; choosing between components
 * keeps the hook order of each one fixed.
 */
function FullDominoRun(props: CelebrationEffectProps) {
  const { info } = props;
  const { width, centre } = useBoard();
  // Planned once per mount, so re-renders keep the same times and throws. The plan is given a
  // width of at most 460.
  const [plan] = useState(() => planDominoes(info, Math.min(width, 460)));
  const { tiles, bigAppearDelay, pushAt, midFlipAt, bigHitAt, thudAt, msgAt, doneAt, particles } = plan;
  // midFlipAt can be undefined. The spread then adds nothing, and useScene gets three beats
  // instead of four.
  const { clock, presence } = useScene(props, {
    endMs: doneAt,
    stillMs: msgAt + 600,
    beats: [
      [pushAt, haptics.selection],
      ...(midFlipAt === undefined ? [] : ([[midFlipAt, haptics.light]] as const)),
      [bigHitAt, haptics.medium],
      [thudAt, haptics.heavy],
    ],
  });
  const floor = centre.y + 20;
  const bigLeft = centre.x + 14;
  // Up to seven tiles stand 24 apart; a longer row shares 168, so ten stand 16.8 apart. Labels
  // need a step above 15, which holds for eleven tiles (15.27) and no longer for twelve (14).
  const step = Math.min(24, 168 / Math.max(1, tiles.length));
  const layout = heroNumberLayout(info.streakDays, BIG_W, { pad: 14 });
  return (
    <Scene presence={presence} colors={FELT}>
      <Light
        clock={clock}
        x={centre.x}
        y={floor - 80}
        size={640}
        color={info.accent}
        strength={0.4}
        pose={(ms) => {
          'worklet';
          return { opacity: 0.4 + 0.25 * span(ms, bigHitAt, thudAt) + 0.35 * decay(ms, thudAt, 1200) };
        }}
      />
      <View style={[styles.floor, { top: floor, left: centre.x - 190 }]} />
      {tiles.map((tile, index) => (
        <Actor
          key={tile.appearDelay}
          clock={clock}
          style={[styles.tile, { left: bigLeft - 12 - (tiles.length - index) * step, top: floor - TILE_H }]}
          pose={(ms) => {
            'worklet';
            return tilePose(ms, tile, thudAt);
          }}
        >
          <View style={styles.pip} />
          {tile.label !== null && step > 15 && <Text style={styles.label}>{tile.label}</Text>}
        </Actor>
      ))}
      <Actor
        clock={clock}
        style={[styles.big, { left: bigLeft, top: floor - BIG_H, borderColor: info.accent }]}
        pose={(ms) => {
          'worklet';
          // The times given for f have to rise, so the plan must put thudAt more than 330 ms after
          // bigHitAt.
          const a = easeOut(span(ms, bigAppearDelay, bigAppearDelay + 320));
          // Struck, it leans back, and then comes down on whoever looks.
          const f = along(ms, [bigHitAt, bigHitAt + 170, bigHitAt + 330, thudAt], [0, -0.1, 0.02, 1]);
          // f is negative while the tile leans back, and a negative base with the exponent 1.7
          // gives NaN, hence the clamp to 0. The exponent also lets the fall begin slowly and
          // gather speed.
          const fell = Math.max(0, f) ** 1.7;
          // At f = -0.1 the tile tilts by 2.2 degrees and shrinks by 0.035. Fully fallen it has
          // moved 89 to the left, which brings its middle from centre.x + 89 to centre.x. The
          // shifts by half of BIG_H on either side of rotateX put the hinge on the bottom edge, so
          // their order matters. From 0.985 the tile is hidden: it is almost edge-on by then, and
          // the title takes over.
          return {
            opacity: f >= 0.985 ? 0 : a,
            transform: [
              { perspective: 800 },
              { translateY: (1 - a) * 18 + 14 * fell },
              { translateX: -(BIG_W / 2 + 14) * fell },
              { scale: (0.86 + 0.14 * a) * (1 + 0.55 * fell + (f < 0 ? 0.35 * f : 0)) },
              { rotate: `${f < 0 ? -22 * f : 0}deg` },
              { translateY: BIG_H / 2 },
              { rotateX: `${-88 * (f < 0 ? f : fell)}deg` },
              { translateY: -BIG_H / 2 },
            ],
          };
        }}
      >
        <HeroNumber layout={layout} shadowColor="transparent" style={styles.bigNumber} />
        <View style={[styles.bar, { backgroundColor: info.accent }]} />
      </Actor>
      <ParticleField
        specs={particles}
        values={[clock]}
        frame={(numbers, speck) => {
          'worklet';
          // The inner span covers the 900 ms after the landing, and start holds a speck back
          // within it: 0.2 means a wait of 180 ms.
          const q = span(span(numbers[0] ?? 0, thudAt, thudAt + 900), speck.start, 1);
          // 4q(1 - q) is a parabola that peaks at 1 halfway, so a speck strays by twice its rise
          // and is back at floor level when q is 1.
          return {
            opacity: along(q, [0, 0.05, 0.6, 1], [0, 1, 0.8, 0]),
            transform: [
              { translateX: speck.x0 + speck.dx * easeOut(q) },
              { translateY: speck.rise * 4 * q * (1 - q) * 2 },
            ],
          };
        }}
        base={({ size, color }) => ({
          left: centre.x,
          top: floor,
          width: size,
          height: size,
          borderRadius: size / 2,
          backgroundColor: color,
        })}
      />
      {/* It has landed on the glass, and its face is what remains. */}
      <StreakTitle
        info={info}
        clock={clock}
        atMs={thudAt - 30}
        middle={centre.y - 130}
        glow={info.accent}
        captionTop={floor + 40}
      />
    </Scene>
  );
}

function tilePose(ms: number, tile: DominoTile, thudAt: number) {
  'worklet';
  const a = easeOut(span(ms, tile.appearDelay, tile.appearDelay + 240));
  // Squared, so that the tile speeds up as it falls: halfway through fallDur it has turned by a
  // quarter of restAngle.
  const fall = span(ms, tile.flipDelay, tile.flipDelay + tile.fallDur) ** 2;
  const blast = easeOut(span(ms, thudAt, thudAt + 380));
  // The sine goes from 0 to 1 and back, so a tile thrown by the landing returns to its height,
  // while blastDx and blastSpin stay. It turns about the bottom right corner, set in styles.tile.
  return {
    opacity: a,
    transform: [
      { translateX: tile.blastDx * blast },
      { translateY: (1 - a) * 14 + tile.blastDy * Math.sin(Math.PI * blast) },
      { rotate: `${tile.restAngle * fall + tile.blastSpin * blast}deg` },
    ],
  };
}

/** The run as it ended: all lie, and today's stands upright. */
function ReducedDominoRun(props: CelebrationEffectProps) {
  const { info } = props;
  const { centre } = useBoard();
  // Without beats there are no haptics, and the clock drives only the scene and the caption. The
  // row is always six tiles, from centre.x - 70 back to centre.x - 180, just inside the floor
  // line.
  const { clock, presence } = useScene(props, { endMs: 2800, stillMs: 2000 });
  const floor = centre.y + 20;
  const layout = heroNumberLayout(info.streakDays, BIG_W, { pad: 14 });
  return (
    <Scene presence={presence} colors={FELT}>
      <View style={[styles.floor, { top: floor, left: centre.x - 190 }]} />
      {Array.from({ length: 6 }, (_, index) => (
        <View
          key={index}
          style={[
            styles.tile,
            styles.lying,
            { left: centre.x - 70 - index * 22, top: floor - TILE_H, transform: [{ rotate: '62deg' }] },
          ]}
        />
      ))}
      <View
        style={[
          styles.big,
          styles.lying,
          { left: centre.x - 20, top: floor - BIG_H, borderColor: info.accent },
        ]}
      >
        <HeroNumber layout={layout} shadowColor="transparent" style={styles.bigNumber} />
        <View style={[styles.bar, { backgroundColor: info.accent }]} />
      </View>
      <Caption info={info} clock={clock} atMs={0} top={floor + 40} />
    </Scene>
  );
}

const IVORY = '#FBF4E4';

/**
 * tile and big set no position themselves; lying adds the absolute one that the plain views of the
 * reduced run need.
 */
const styles = StyleSheet.create({
  floor: {
    position: 'absolute',
    width: 380,
    height: 2,
    borderRadius: 1,
    backgroundColor: 'rgba(255, 255, 255, 0.16)',
  },
  tile: {
    width: TILE_W,
    height: TILE_H,
    borderRadius: 3.5,
    backgroundColor: IVORY,
    borderRightWidth: 3,
    borderRightColor: '#C9BC9E',
    alignItems: 'center',
    transformOrigin: 'bottom right',
  },
  lying: { position: 'absolute' },
  pip: { width: 4, height: 4, borderRadius: 2, marginTop: 9, backgroundColor: '#1D3A3A' },
  label: {
    position: 'absolute',
    top: -20,
    width: 30,
    fontFamily: toFontFamily('Inter-SemiBold'),
    fontWeight: '600',
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'center',
    color: 'rgba(255, 255, 255, 0.75)',
  },
  big: {
    width: BIG_W,
    height: BIG_H,
    borderRadius: 20,
    borderWidth: 5,
    backgroundColor: IVORY,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
  },
  bigNumber: { color: '#1D3A3A' },
  bar: { width: BIG_W - 44, height: 4, borderRadius: 2 },
});
