/** Decided when the app is built, the same for everyone. */

/** Bottom sheets are the phone's own rather than drawn by the app. */
export const NATIVE_BOTTOM_SHEET = true;
export const NUTRITION_MAIN_TAB = false;
export const REFILLPEN_GUIDE = false;
