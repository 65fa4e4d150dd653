import type { AuthData } from '@corvanta/shared/src/account/AuthData';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** How the present session came about. */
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
  /** False while an offline start awaits the server's word. */
  isServerAuthoritative: boolean;
  /** While the start-up looks for a stored session; neither the app nor the sign-in screens show. */
  isRestoring: boolean;
  authRestoreMode: AuthRestoreMode;
  /** The e-mail address or phone number that awaits its code. */
  pendingVerificationEmail: string | null;
  pendingVerificationChannel: CodeChannel;
  /** Of the last operation that the person started. */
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
