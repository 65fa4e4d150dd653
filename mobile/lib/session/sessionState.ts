import type { AuthData } from '@corvanta/shared/src/account/AuthData';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** How the current session was restored. */
export type AuthRestoreMode =
  | 'none'
  | 'server'
  | 'app-token'
  | 'cached-user-info'
  | 'jwt-skeleton'
  | 'manual-login'
  | 'offline-blocked';

export type CodeChannel = 'email' | 'sms';

export type SessionState = {
  authData?: AuthData;
  /** False after an offline start, until the server has answered. */
  isServerAuthoritative: boolean;
  /** True while the start looks for a stored session. Neither the app nor the sign-in shows then. */
  isRestoring: boolean;
  authRestoreMode: AuthRestoreMode;
  /** The e-mail address or phone number that a code was sent to. */
  pendingVerificationEmail: string | null;
  pendingVerificationChannel: CodeChannel;
  /** Whether an operation that the person started is running. */
  isLoading: boolean;
  error: string | null;
};

export const signedOutState = {
  isServerAuthoritative: false,
  isRestoring: false,
  authRestoreMode: 'none',
  pendingVerificationEmail: null,
  pendingVerificationChannel: 'email',
  isLoading: false,
  error: null,
} satisfies SessionState;

export const sessionState = createExternalStore<SessionState>({
  initialValue: { ...signedOutState, isRestoring: true },
});

export const changeSession = (changes: Partial<SessionState>) =>
  sessionState.update((state) => ({ ...state, ...changes }));

/** Undefined while nobody is signed in. */
export const getUserId = (): string | undefined => sessionState.getSnapshot().authData?.userInfo.userId;
