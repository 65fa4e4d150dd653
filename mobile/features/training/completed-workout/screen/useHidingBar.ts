import {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { BAR_ON_SHOW, followScroll } from './hideOnScroll';

const RETURN = { duration: 220 };

/** A bar at the foot of a page that makes room while the page is read. */
export function useHidingBar() {
  const place = useSharedValue(BAR_ON_SHOW);
  const offset = useSharedValue(0);
  const height = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset, contentSize, layoutMeasurement }) => {
    const before = place.value;
    const endY = contentSize.height - layoutMeasurement.height;
    const next = followScroll(before, contentOffset.y, endY, height.value);
    place.value = next;
    if (!next.isPinned) offset.value = next.hidden;
    else if (!before.isPinned) offset.value = withTiming(0, RETURN);
  });
  const barStyle = useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }));
  return { onScroll, barStyle, setBarHeight: (measured: number) => height.set(measured) };
}
