/** Tests load the app's modules anew themselves. */
export const restartApp = () => Promise.resolve();
