import { usePanGesture } from 'react-native-gesture-handler';
import { letsPageScroll } from '#/platform/touch/letsPageScroll';

type Settings = NonNullable<Parameters<typeof usePanGesture>[0]>;

/** A finger that moves sideways over something. One that moves up or down scrolls the page. */
export const useSidewaysPan = (settings: Settings) => usePanGesture(letsPageScroll(settings));
