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
  /** Worklets: the finger has come down, has moved the pages so far, and has let go at this speed. */
  grab: () => void;
  follow: (translationX: number) => void;
  release: (translationX: number, velocityX: number) => void;
  turn: (step: number) => void;
}

/** A row of pages, one in view. */
export function usePicturePager(count: number, firstIndex: number): Pager {
  const { width } = useWindowDimensions();
  const [index, setIndex] = useState(firstIndex);
  const indexSV = useSharedValue(firstIndex);
  const pagerX = useSharedValue(0);
  /** Where the pages stood when the finger came down. */
  const startX = useSharedValue(0);
  const widthSV = useSharedValue(width);
  useEffect(() => widthSV.set(width), [width, widthSV]);

  const turn = (step: number) => {
    'worklet';
    const target = indexSV.get() + step;
    if (step !== 0 && target >= 0 && target < count) {
      // The next page counts at once, from where it stands now: a second swipe may come before it has arrived.
      indexSV.set(target);
      pagerX.set(pagerX.get() + step * widthSV.get());
      scheduleOnRN(setIndex, target);
    }
    pagerX.set(withSpring(0, TURN_SPRING));
  };
  const grab = () => {
    'worklet';
    startX.set(pagerX.get());
  };
  const follow = (translationX: number) => {
    'worklet';
    const x = startX.get() + translationX;
    const isPastEnd = x > 0 ? indexSV.get() === 0 : indexSV.get() === count - 1;
    pagerX.set(isPastEnd ? x * END_RESISTANCE : x);
  };
  const release = (translationX: number, velocityX: number) => {
    'worklet';
    follow(translationX); // a quick swipe may end before it was ever followed
    const isFlick = Math.abs(velocityX) > TURN_SPEED;
    const isFar = Math.abs(pagerX.get()) > widthSV.get() * TURN_SHARE;
    // A flick back toward the picture keeps it.
    if (isFlick) turn(Math.sign(velocityX) === Math.sign(translationX) ? -Math.sign(velocityX) : 0);
    else turn(isFar ? -Math.sign(pagerX.get()) : 0);
  };
  return { index, indexSV, pagerX, widthSV, grab, follow, release, turn };
}
