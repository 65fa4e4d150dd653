/** A browser draws its own bar. */
export const showStatusBarText = (_tone: 'light' | 'dark') => {};
