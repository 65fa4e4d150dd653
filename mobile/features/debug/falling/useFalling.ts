/*
 * Connects the simulation to a view, its layout and its gestures. The measured room leads to
 * `drop`, which sets the world and creates the bodies, and the frame callback then replaces the
 * array in `sim` with a moved one. A pan only writes to `world`, where the next frame finds the
 * finger, while a tap changes `sim` itself. With reduced motion the pile is worked out in advance
 * and the frame callback leaves it alone.
 */
import { useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { usePanGesture, useSimultaneousGestures, useTapGesture } from 'react-native-gesture-handler';
import { useFrameCallback, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import {
  bodyAt,
  createBodies,
  HIDDEN,
  moveBodies,
  RADIUS,
  RUN,
  shakeBodies,
  type World,
  X,
  Y,
} from './simulation';

interface FallingOptions {
  count: number;
  /**
   * The full width of a body, while the simulation works with half of it.
   */
  size: number;
  isSquare: boolean;
  /** A tap takes a body away for a moment. Without this, taps do nothing. */
  onPop?: (index: number, x: number, y: number) => void;
}

const AWAY_SECONDS = 1.2;
const FRAME_MS = 1000 / 60;

/** Bodies that fall into a view. Only the UI thread draws them: the screen is drawn once. */
export function useFalling({ count, size, isSquare, onPop }: FallingOptions) {
  const isStill = useReducedMotion();
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const sim = useSharedValue<number[] | null>(null);
  const left = useSharedValue(0);
  const world = useSharedValue<World>({
    width: 0,
    height: 0,
    held: -1,
    fingerX: 0,
    fingerY: 0,
    isSquare,
  });

  const drop = () => {
    if (room.width === 0) return;
    // `held` is reset because the finger's index belonged to the earlier bodies.
    const place = { ...world.get(), ...room, isSquare, held: -1 };
    world.set(place);
    const bodies = createBodies(count, place, size / 2);
    sim.set(isStill ? settle(bodies, place) : bodies);
  };
  // A change of any option or of the room starts with a new pile.
  useEffect(drop, [count, isSquare, isStill, room, sim, size, world]);

  useFrameCallback(({ timeSincePreviousFrame }) => {
    'worklet';
    const bodies = sim.value;
    if (isStill || !bodies) return;
    // The first frame has no previous one, and counts as a sixtieth of a second.
    const seconds = (timeSincePreviousFrame ?? FRAME_MS) / 1000;
    // At 90 frames a second a frame is 1.33 steps. The third that is left is added to the next, so
    // about every third frame takes two steps.
    const moved = moveBodies(bodies, world.value, seconds + left.value);
    left.set(moved.left);
    sim.set(moved.bodies);
  });

  const hold = (held: number, fingerX: number, fingerY: number) => {
    'worklet';
    world.set({ ...world.value, held, fingerX, fingerY });
  };
  const pan = usePanGesture({
    onBegin: ({ x, y }) => {
      'worklet';
      hold(bodyAt(sim.value ?? [], x, y), x, y);
    },
    onUpdate: ({ x, y }) => {
      'worklet';
      // The body chosen at the start stays held, even when the finger passes over others.
      hold(world.value.held, x, y);
    },
    onFinalize: () => {
      'worklet';
      hold(-1, 0, 0);
    },
  });
  const tap = useTapGesture({
    enabled: onPop !== undefined,
    onActivate: ({ x, y }) => {
      'worklet';
      const bodies = sim.value ?? [];
      const index = bodyAt(bodies, x, y);
      if (index < 0 || !onPop) return;
      const at = index * RUN;
      // `onPop` belongs to the React Native thread and can't be called directly from here. It gets
      // the place at which the body was seen, before the body is moved up.
      scheduleOnRN(onPop, index, bodies[at + X] ?? x, bodies[at + Y] ?? y);
      const next = [...bodies];
      next[at + HIDDEN] = AWAY_SECONDS;
      // For a size of 60 this is -60, so the body waits above the upper edge.
      next[at + Y] = -2 * (bodies[at + RADIUS] ?? 0);
      sim.set(next);
    },
  });
  return {
    sim,
    gesture: useSimultaneousGestures(pan, tap),
    // Returning the same object for an equal size avoids a new render, and with it a new drop.
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setRoom((now) =>
        now.width === layout.width && now.height === layout.height
          ? now
          : { width: layout.width, height: layout.height },
      ),
    drop,
    shake: () => sim.set(shakeBodies(sim.get() ?? [])),
  };
}

const SETTLE_SECONDS = 12;

/** Where they come to lie, for whoever wants less motion. */
function settle(bodies: number[], world: World): number[] {
  // `moveBodies` takes at most 0.1 seconds a call, so the time is cut into about 120 calls.
  let next = bodies;
  for (let seconds = 0; seconds < SETTLE_SECONDS; seconds += 0.1) next = moveBodies(next, world, 0.1).bodies;
  return next;
}
