export const hasWidgetsNativeModule = () => true;
