/** How somebody signs up, and where their codes go. */
export type ContactMethod = 'email' | 'phone';

/** The screens of a person who is not signed in. */
export type SignInRoutes = {
  Login: undefined;
  /** The contact method to begin with. A link may name anything. */
  Signup: { channel?: string } | undefined;
  EmailVerification: undefined;
  SmsLogin: undefined;
  ForgotPassword: undefined;
  /** A reset link brings its token; otherwise the person types the code that was sent to the contact. */
  ResetPassword: { email?: string; phone?: string; token?: string } | undefined;
};
