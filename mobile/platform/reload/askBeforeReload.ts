/** Apps aren't loaded anew. Leaving a screen is the navigation's matter. */
export const askBeforeReload = (): (() => void) => () => {};
