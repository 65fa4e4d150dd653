/** English from another dimension: what people meet first. Everything else stays English. */
export const TEXTS: Readonly<Record<string, string>> = {
  'Already have an account?': 'Already exist in this dimension?',
  Back: 'Retreat',
  'Check your email': 'Check your email, the slow kind of portal',
  'Check your texts': 'Check your pocket rectangle',
  Code: 'Code thingy',
  Confirm: 'Yes, that one is me',
  'Create account': 'Spawn me',
  'Create an account': 'Spawn a new you',
  'Create your account': 'Spawn a new you',
  'Email, phone, or username': 'Any name you go by in this timeline',
  'Enter the 6-digit code we sent to {contact}.': 'We flung 6 digits at {contact}. Catch them.',
  'Forgot password?': 'Brain wiped?',
  Handle: 'Alias',
  'Hide password': 'Hide the evidence',
  'If {contact} has an account, a 6-digit code is on its way.':
    'If {contact} exists here, 6 digits are inbound.',
  'New here?': 'New to this dimension?',
  Password: 'Secret noise',
  'Send again in {seconds}s': 'Portal recharging: {seconds}s',
  'Send it again': 'Fling it again',
  'Show password': 'Show the evidence',
  'Sign in': 'Beam me in',
  'Sign in by text': 'Beam in by text',
  'Text me a code': 'Fling me a code',
  'Text me a code instead': 'Fling me a code instead',
  'Enter your email, phone, or username and your password.': 'Two boxes. Both want words.',
  'Complete all required fields before creating your account.':
    'Half a person cannot be spawned. Fill in the rest.',
  'Choose an available handle.': 'Another you already took that alias.',
  'Choose an available handle and email address.': 'Another you already uses that address.',
  'That phone number already has an account. Try logging in instead.':
    'That number already has a you. Try being them.',
  'Use at least {count} characters.': 'At least {count} squiggles.',
  'A new code is on its way by text.': 'More digits inbound, by text.',
  'A new code is on its way by email.': 'More digits inbound, by email.',
  "We couldn't reach Corvanta. Check your connection and try again.":
    'The portal is closed. Check your connection and try again.',
  'Something went wrong on our end. Please try again in a moment.': 'We broke something. Give us a moment.',
  "Those login details aren't right. Please check them and try again.":
    'Wrong you. Please check and try again.',
  'That code is incorrect or has expired.': 'Those digits are from a dead timeline.',
};
