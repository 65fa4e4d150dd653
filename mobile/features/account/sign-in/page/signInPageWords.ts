/** This page's own words, which stay English in every language. */
export const WORDS = {
  forgot: 'Forgot password?',
  isNew: 'New here?',
  create: 'Create an account',
  otherWays: 'Other ways to sign up',
  hasAccount: 'Already have an account?',
  signIn: 'Sign in',
  wrongNumber: 'Wrong number?',
  wrongEmail: 'Wrong email?',
  resend: 'Send the code again',
  again: 'Send it again',
  againIn: (seconds: number) => `Send again in ${seconds}s`,
  usePhone: 'Use a phone number instead',
  textMe: 'Text me a code instead',
  lights: 'Tap a light to recolour the app, or drag one out of the strip.',
};
