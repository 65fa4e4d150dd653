/** A browser has no home screen to put them on. */
export const hasWidgetsNativeModule = () => false;
