import { useCompetingGestures, usePanGesture, useTapGesture } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { letsPageScroll } from '#/platform/touch/letsPageScroll';
import { TAP_DISTANCE } from '#/platform/touch/tapDistance';

/** A finger that moves sideways over a chart, or taps it. One that moves up or down scrolls the page. */
export function useScrubGesture(
  scrub: (x: number) => void,
  release: () => void,
  onTap = (x: number) => {
    scrub(x);
    release();
  },
) {
  const drag = usePanGesture(
    letsPageScroll({
      activeOffsetX: [-8, 8],
      failOffsetY: [-12, 12],
      onActivate: (event) => {
        'worklet';
        scheduleOnRN(scrub, event.x);
      },
      onUpdate: (event) => {
        'worklet';
        scheduleOnRN(scrub, event.x);
      },
      onFinalize: () => {
        'worklet';
        scheduleOnRN(release);
      },
    }),
  );
  const tap = useTapGesture(
    letsPageScroll({
      maxDistance: TAP_DISTANCE,
      onDeactivate: (event) => {
        'worklet';
        scheduleOnRN(onTap, event.x);
      },
    }),
  );
  return useCompetingGestures(drag, tap);
}
