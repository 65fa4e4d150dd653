/*
 * Turns the numbers of one body into the opacity and transform of a view.
 */
import { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { ANGLE, HIDDEN, RUN, X, Y } from './simulation';

/** Puts a view where its body is, on every frame. */
export const useFallingStyle = (sim: SharedValue<number[] | null>, index: number, size: number) =>
  useAnimatedStyle(() => {
    const at = index * RUN;
    const bodies = sim.value;
    // A missing run reads as 1, so a view without a body stays invisible.
    if (!bodies || (bodies[at + HIDDEN] ?? 1) > 0) return { opacity: 0 };
    return {
      opacity: 1,
      transform: [
        { translateX: (bodies[at + X] ?? 0) - size / 2 },
        { translateY: (bodies[at + Y] ?? 0) - size / 2 },
        { rotate: `${bodies[at + ANGLE] ?? 0}rad` },
      ],
    };
  });
