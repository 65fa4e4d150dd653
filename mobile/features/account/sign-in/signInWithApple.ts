/** Android has no such sign-in, and the app runs on no other phones yet. */
export const signInWithApple = (): Promise<never> =>
  Promise.reject(new Error('Apple Sign In is only available on iOS'));
