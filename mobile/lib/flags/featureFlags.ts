/** Decided when the app is built, the same for everyone. */

/** Bottom sheets are drawn by the phone's system, not by the app. */
export const NATIVE_BOTTOM_SHEET = true;
