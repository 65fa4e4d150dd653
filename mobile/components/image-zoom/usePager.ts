import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { type SharedValue, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const TURN_SPRING = { damping: 30, stiffness: 260, mass: 1, overshootClamping: true };
const TURN_SHARE = 0.25;
const TURN_SPEED = 500; // points a second
const END_RESISTANCE = 0.3;

export interface Pager {
  /** The page in view, for what is drawn around the pages. */
  index: number;
  indexSV: SharedValue<number>;
  pagerX: SharedValue<number>;
  widthSV: SharedValue<number>;
  /** Worklets: the finger has moved the pages so far, and has let go at this speed. */
  follow: (translationX: number) => void;
  release: (velocityX: number) => void;
  turn: (step: number) => void;
}

/** A row of pages, one in view. */
export function usePager(count: number, firstIndex: number): Pager {
  const { width } = useWindowDimensions();
  const [index, setIndex] = useState(firstIndex);
  const indexSV = useSharedValue(firstIndex);
  const pagerX = useSharedValue(0);
  const widthSV = useSharedValue(width);
  useEffect(() => widthSV.set(width), [width, widthSV]);

  const turn = (step: number) => {
    'worklet';
    const target = indexSV.get() + step;
    if (step === 0 || target < 0 || target >= count) {
      pagerX.set(withSpring(0, TURN_SPRING));
      return;
    }
    scheduleOnRN(setIndex, target);
    pagerX.set(
      withSpring(-step * widthSV.get(), TURN_SPRING, (finished) => {
        if (!finished) return;
        indexSV.set(target);
        pagerX.set(0);
      }),
    );
  };
  const follow = (translationX: number) => {
    'worklet';
    const isPastEnd = translationX > 0 ? indexSV.get() === 0 : indexSV.get() === count - 1;
    pagerX.set(isPastEnd ? translationX * END_RESISTANCE : translationX);
  };
  const release = (velocityX: number) => {
    'worklet';
    const dragged = Math.sign(pagerX.get());
    const isFlick = Math.abs(velocityX) > TURN_SPEED;
    const isFar = Math.abs(pagerX.get()) > widthSV.get() * TURN_SHARE;
    // A flick back toward the picture keeps it.
    const isTurn = isFlick ? Math.sign(velocityX) === dragged : isFar;
    turn(isTurn ? -dragged : 0);
  };
  return { index, indexSV, pagerX, widthSV, follow, release, turn };
}
