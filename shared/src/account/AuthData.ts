import type { UserInfo } from './UserInfo.ts';

/** A signed-in session. */
export interface AuthData {
  /** Empty for a session that was restored offline. */
  accessToken: string;
  refreshToken?: string | null;
  tokenExpiration?: string | null;
  userInfo: UserInfo;
  emailVerified?: boolean;
}

/** The answer to a sign-in, a sign-up or a code. An account that must enter a code first gets no access token. */
export interface SignInAnswer extends Partial<AuthData> {
  verificationMethod?: 'sms' | 'email';
}

/** The answer to an app token: a session, and the token that replaces the one that was used. */
export interface AppSession extends AuthData, AppToken {}

/** A device's own credential, which makes new sessions without a password. */
export interface AppToken {
  appToken: string;
}

export interface RefreshedTokens {
  accessToken: string;
  /** Absent while the old one stays good. */
  refreshToken?: string;
}

/** Whether a code is good, without using it up. */
export interface CodeCheck {
  valid: boolean;
}

/** Which ways of signing in the server offers. */
export interface AuthFeatures {
  phoneSignupEnabled: boolean;
  smsLoginEnabled: boolean;
}

/** Whether a handle, an e-mail address or a phone number is still free. */
export interface Availability {
  isAvailable: boolean;
}
