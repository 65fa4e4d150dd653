import { NATIVE_BOTTOM_SHEET } from '#/lib/flags/featureFlags';
import { DrawnSheet } from './DrawnSheet';
import { NativeSheet } from './NativeSheet';

/** The one panel that slides up over a screen. Keep it mounted and open it with `visible`. */
export const BottomSheet = NATIVE_BOTTOM_SHEET ? NativeSheet : DrawnSheet;
