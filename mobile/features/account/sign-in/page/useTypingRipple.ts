import { useCallback } from 'react';
import { Easing, withSequence, withTiming } from 'react-native-reanimated';
import type { AuroraController } from '#/components/aurora/auroraController';
import type { Typed } from '../form/TypingLight';

const outQuad = Easing.out(Easing.quad);

/** Sends a ring of light out from the place where somebody types. */
export function useTypingRipple(controller: AuroraController, reduceMotion: boolean): Typed {
  const { rippleX, rippleY, rippleT, typingGlow } = controller;
  return useCallback(
    (field, length) => {
      if (reduceMotion) return;
      field.current?.measureInWindow((left, top, width, height) => {
        if (height === 0) return;
        const x = left + Math.min(width - 24, 52 + 8 * length);
        const y = top + height / 2;
        const progress = rippleT.get();
        if (progress <= 0.02 || progress >= 0.95) {
          rippleX.set(x);
          rippleY.set(y);
          rippleT.set(0);
          rippleT.set(withTiming(1, { duration: 820, easing: outQuad }));
        } else {
          rippleX.set(withTiming(x, { duration: 240, easing: outQuad }));
          rippleY.set(withTiming(y, { duration: 240, easing: outQuad }));
        }
        const glow = Math.min(1, typingGlow.get() + 0.4);
        typingGlow.set(
          withSequence(
            withTiming(glow, { duration: 110, easing: outQuad }),
            withTiming(0, { duration: 900, easing: outQuad }),
          ),
        );
      });
    },
    [reduceMotion, rippleT, rippleX, rippleY, typingGlow],
  );
}
