/** Begins the app anew, as if it had just been opened. */
export function restartApp(): Promise<never> {
  location.replace('/');
  return new Promise(() => {});
}
