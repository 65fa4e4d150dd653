import {
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import { Easing, type SharedValue, useSharedValue, withDecay, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { letsPageScroll } from '#/platform/touch/letsPageScroll';
import { TAP_DISTANCE } from '#/platform/touch/tapDistance';
import { PATH, personAt, type Touchable } from './pathRules';

interface PathGestures {
  bounds: { start: number; end: number };
  pointsPerStep: number;
  left: SharedValue<number>;
  zoom: SharedValue<number>;
  /** Who can be tapped beside the walker. Null while nobody can. */
  people: readonly Touchable[] | null;
  walker: Touchable;
  walked: SharedValue<number>;
  /** Gets null for a tap beside everybody. */
  onSelect: (id: string | null) => void;
}

/** The path is pinched, pushed and thrown, and people on it are tapped. */
export function usePathGestures({
  bounds: { start, end },
  pointsPerStep,
  left,
  zoom,
  people,
  walker,
  walked,
  onSelect,
}: PathGestures) {
  const pinched = useSharedValue({ zoom: 1, step: 0, fingers: 0 });
  const isPinching = useSharedValue(false);
  const pushedFrom = useSharedValue(0);

  const farthestLeft = (atZoom: number) => {
    'worklet';
    return Math.max(start, end - (end - start) / atZoom);
  };
  const held = (step: number, atZoom: number) => {
    'worklet';
    return Math.min(farthestLeft(atZoom), Math.max(start, step));
  };

  const pinch = usePinchGesture({
    onBegin: () => {
      'worklet';
      isPinching.set(true);
      pinched.set({ zoom: zoom.get(), step: 0, fingers: 0 });
    },
    onUpdate: ({ scale, focalX, numberOfPointers }) => {
      'worklet';
      const last = pinched.get();
      if (numberOfPointers !== last.fingers) {
        const step = left.get() + focalX / (pointsPerStep * zoom.get());
        pinched.set({ zoom: zoom.get() / scale, step, fingers: numberOfPointers });
        return;
      }
      if (numberOfPointers < 2) return;
      const next = Math.min(PATH.mostZoom, Math.max(1, last.zoom * scale));
      zoom.set(next);
      left.set(held(last.step - focalX / (pointsPerStep * next), next));
    },
    onFinalize: () => {
      'worklet';
      isPinching.set(false);
    },
  });

  const pan = usePanGesture(
    letsPageScroll({
      activeOffsetX: [-8, 8],
      failOffsetY: [-12, 12],
      onActivate: () => {
        'worklet';
        pushedFrom.set(left.get());
      },
      onUpdate: ({ translationX }) => {
        'worklet';
        if (!isPinching.get()) left.set(pushedFrom.get() - translationX / (pointsPerStep * zoom.get()));
      },
      onDeactivate: ({ velocityX, canceled }) => {
        'worklet';
        const inside = held(left.get(), zoom.get());
        if (inside !== left.get()) {
          left.set(withTiming(inside, { duration: PATH.settleMs, easing: Easing.out(Easing.cubic) }));
        } else if (!canceled && !isPinching.get()) {
          const velocity = -velocityX / (pointsPerStep * zoom.get());
          const clamp: [number, number] = [start, farthestLeft(zoom.get())];
          left.set(withDecay({ velocity, deceleration: 0.997, clamp }));
        }
      },
    }),
  );

  const tap = useTapGesture(
    letsPageScroll({
      maxDistance: TAP_DISTANCE,
      onDeactivate: ({ x, y, canceled }) => {
        'worklet';
        if (canceled || !people) return;
        const view = { left: left.get(), zoom: zoom.get(), pointsPerStep };
        const touched = [...people, { ...walker, steps: walked.get() }];
        scheduleOnRN(onSelect, personAt(touched, x, y, view, PATH.touchSlop));
      },
    }),
  );
  return useSimultaneousGestures(pinch, pan, tap);
}
