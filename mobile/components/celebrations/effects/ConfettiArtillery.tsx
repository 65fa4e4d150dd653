/*
 * Fires volleys of paper from two cannons in turn or together, while the flame and number between
 * them jolt with each shot. A plan made once lists the volleys with their times, sides and pieces,
 * and also fixes when the scene ends. Haptics, recoil and the jolt all derive from those launch
 * times, so they cannot drift apart. Streamers, dots and paper differ in looks but share one
 * flight worklet, which works out each piece's pose from the clock alone.
 */
import { useState } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { haptics } from '#/lib/haptics/haptics';
import { Cannon } from '../art/Cannon';
import { Flame } from '../art/Flame';
import { Streamer } from '../art/Streamer';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { Caption } from '../kit/Caption';
import { GoalIdentity } from '../kit/GoalIdentity';
import { HeroNumber } from '../kit/HeroNumber';
import { heroNumberLayout } from '../kit/heroNumberLayout';
import { along, decay, easeOut, overshoot, span } from '../kit/motion';
import { ParticleField } from '../kit/ParticleField';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';
import { type ConfettiPiece, planConfetti } from './confettiPlan';

/** Two cannons fire paper over a flame, by turns. */
export function ConfettiArtillery(props: CelebrationEffectProps) {
  const { info } = props;
  const { width, height, centre } = useBoard();
  // Held in state so that a re-render during the flight does not replace the pieces in the air.
  // The width is capped at 560, as it is for reach below, so on a wide screen the cannons stay
  // near the centre.
  const [plan] = useState(() => planConfetti(info, { width: Math.min(width, 560), height }));
  const { volleys, kickScale, kickY, identityAt } = plan;
  // The still moment is 620 ms after the last volley, when its paper can be in the air, but no
  // later than the start of the outro.
  const { clock, presence } = useScene(props, {
    endMs: plan.doneAt,
    stillMs: Math.min(plan.lastAt + 620, plan.outroAt),
    beats: volleys.map(({ atMs, salvo }, index) => {
      const isLast = index === volleys.length - 1;
      // Heavy for a salvo, and for the last volley where the plan asks for it; medium otherwise.
      return [atMs, salvo || (isLast && plan.finalHeavy) ? haptics.heavy : haptics.medium];
    }),
  });
  // Bare times, so that the worklet of the hero captures a few numbers and not the volleys with
  // their pieces.
  const launches = volleys.map(({ atMs }) => atMs);
  const ground = height - 60;
  const reach = Math.min(width, 560) / 2;
  // Side 1 is the left cannon and -1 the right one. On a board of 390 the mouths are at 44 and
  // 346. Pieces start here, so a change to the cannon's place or tilt has to be matched in these
  // two values.
  const mouthX = ({ side }: ConfettiPiece) => centre.x - side * (reach - 44);
  const mouthY = ground - 96;
  const layout = heroNumberLayout(info.streakDays, 390);
  return (
    <Scene presence={presence}>
      <Light
        clock={clock}
        x={centre.x}
        y={centre.y - 160}
        size={560}
        color="#FF7A1A"
        strength={0.5}
        pose={(ms) => {
          'worklet';
          return { opacity: span(ms, 0, 500) };
        }}
      />
      {/* Each volley shakes what it is fired for. */}
      <Actor
        clock={clock}
        style={[styles.hero, { top: centre.y - 262 }]}
        pose={(ms) => {
          'worklet';
          // Summed over the volleys, so shots in quick succession add up instead of cutting each
          // other off.
          const kick = launches.reduce((sum, at) => sum + decay(ms, at, 360), 0);
          const landed = overshoot(span(ms, 60, 460));
          // The jolt multiplies the landing scale, so a shot fired while the hero is still growing
          // does not disturb its arrival.
          return {
            opacity: span(ms, 60, 200),
            transform: [
              { translateY: -kickY * kick },
              { scale: (0.6 + 0.4 * landed) * (1 + kickScale * kick) },
            ],
          };
        }}
      >
        <Flame width={128} height={179} />
        <HeroNumber layout={layout} />
      </Actor>
      <Caption info={info} clock={clock} atMs={420} top={centre.y + 56} />
      <Actor
        clock={clock}
        style={[styles.identity, { top: centre.y + 142 }]}
        pose={(ms) => {
          'worklet';
          const shown = easeOut(span(ms, identityAt, identityAt + 360));
          return { opacity: shown, transform: [{ scale: 0.9 + 0.1 * shown }] };
        }}
      >
        <GoalIdentity info={info} iconSize={20} iconColor={info.accent} />
      </Actor>
      {([1, -1] as const).map((side) => {
        // A salvo counts for both cannons, any other volley just for its own side. A cannon that
        // has not fired thus stays still while the hero is shaken.
        const own = volleys.filter((volley) => volley.salvo || volley.side === side).map(({ atMs }) => atMs);
        return (
          <Actor
            key={side}
            clock={clock}
            style={[styles.cannon, { left: centre.x - side * (reach - 18) - 45, top: ground - 92 }]}
            pose={(ms) => {
              'worklet';
              // Uses a longer decay than the hero's jolt, 420 against 360, so the cannon settles
              // last.
              const recoil = own.reduce((sum, at) => sum + decay(ms, at, 420), 0);
              const risen = easeOut(span(ms, 0, 240));
              // The cannon rises from 150 points below within 240 ms. The shift stands before the
              // rotation and so moves straight down the screen, whereas the squash comes after it
              // and works along the tilted barrel. The factor side leans both cannons towards the
              // middle.
              return {
                transform: [
                  { translateY: (1 - risen) * 150 + recoil * 16 },
                  { rotate: `${side * 24}deg` },
                  { scaleY: 1 - 0.16 * recoil },
                ],
              };
            }}
          >
            <Cannon color={info.accent} />
          </Actor>
        );
      })}
      {volleys.flatMap(({ streamers }) =>
        streamers.map((streamer) => (
          <Actor
            key={streamer.launchX}
            clock={clock}
            style={{ left: mouthX(streamer) - 8, top: mouthY - 24 }}
            pose={(ms) => {
              'worklet';
              // Wrapped in an array because flightFrame has the signature that ParticleField
              // expects, with the clock as the first value.
              return flightFrame([ms], streamer);
            }}
          >
            <Streamer color={streamer.color} />
          </Actor>
        )),
      )}
      <ParticleField
        specs={volleys.flatMap(({ dots }) => dots)}
        values={[clock]}
        frame={flightFrame}
        base={(dot) => ({
          left: mouthX(dot) - dot.height / 2,
          top: mouthY,
          width: dot.height,
          height: dot.height,
          borderRadius: dot.height / 2,
          backgroundColor: dot.color,
        })}
      />
      <ParticleField
        specs={volleys.flatMap(({ pieces }) => pieces)}
        values={[clock]}
        frame={flightFrame}
        base={(piece) => ({
          left: mouthX(piece) - piece.width / 2,
          top: mouthY,
          width: piece.width,
          height: piece.height,
          borderRadius: 1.5,
          backgroundColor: piece.color,
        })}
      />
    </Scene>
  );
}

/** The share of a flight in which a piece is thrown. Then it falls. */
const LAUNCH = 0.3;

/**
 * Poses a piece from its progress p alone. A flight has two phases, the throw and the fall, with
 * the second starting from where the first ends, so the path has no break.
 */
function pieceFrame([p = 0]: readonly number[], piece: ConfettiPiece): ViewStyle {
  'worklet';
  // Takes off the piece's delay and stretches the rest, so late pieces still finish at 1. With a
  // delay of 0.1, p = 0.55 gives q = 0.5. The delay must stay below 1, or the division fails.
  const q = Math.max(0, (p - piece.delay) / (1 - piece.delay));
  const thrown = easeOut(Math.min(1, q / LAUNCH));
  // Stays 0 during the throw. With q = 0.5 the piece is about 0.29 into its fall.
  const u = Math.max(0, (q - LAUNCH) / (1 - LAUNCH));
  // The factor u at the end lets the swing begin from nothing and widen on the way down, so the
  // paper does not jerk when the throw is over.
  const flutter = Math.sin(2 * Math.PI * piece.swayCycles * u) * piece.sway * u;
  // Half turns of the paper, seen as height. The scale made from it below stays between 0.2 and 1,
  // so a piece looks thin when edge-on but does not vanish.
  const flip = Math.abs(Math.cos(Math.PI * (piece.flip0 + piece.flips * q)));
  return {
    opacity: along(q, [0, 0.05, piece.fadeAt, 1], [0, 1, 1, 0]),
    transform: [
      { translateX: piece.launchX * thrown + piece.driftX * u + flutter },
      { translateY: -piece.rise * thrown + piece.fall * u * u },
      { rotate: `${piece.rot0 + piece.spin * q}deg` },
      { scaleY: 0.2 + 0.8 * flip },
    ],
  };
}

/** Worklets are made in the order in which they stand, each after those that it calls. */
function flightFrame([ms = 0]: readonly number[], piece: ConfettiPiece) {
  'worklet';
  // Before its volley a piece has progress 0 and after its flight 1. Both give opacity 0, which is
  // why pieces of later volleys can be mounted from the start without showing.
  return pieceFrame([span(ms, piece.atMs, piece.atMs + piece.flightMs)], piece);
}

/**
 * The cannon turns and squashes around its foot. With the default origin in the middle, the recoil
 * would lift the foot off its place.
 */
const styles = StyleSheet.create({
  hero: { left: 0, right: 0, alignItems: 'center' },
  identity: {
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    gap: 8,
  },
  cannon: { transformOrigin: 'bottom' },
});
