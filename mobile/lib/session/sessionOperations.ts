import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import type { CodeChannel } from './sessionState';

export type LoginOutcome =
  | { status: 'authenticated' }
  | { status: 'failed' }
  | { status: 'verification-required'; email: string; channel: CodeChannel };

const unfinished = (): Promise<never> => Promise.reject(new Error('This operation is not here yet.'));

export const sessionOperations = {
  /** The identifier is an e-mail address, a phone number or a user name. */
  login: (_identifier: string, _password: string): Promise<LoginOutcome> => unfinished(),
  /** An empty e-mail address signs up by phone; an empty user name chooses none. */
  signup: (
    _email: string,
    _password: string,
    _userName: string,
    _options?: { phone?: string },
  ): Promise<LoginOutcome> => unfinished(),
  verifyEmailCode: (_email: string, _code: string): Promise<void> => unfinished(),
  verifyPhoneCode: (_phone: string, _code: string): Promise<void> => unfinished(),
  /** True once signed in. */
  verifySmsLoginCode: (_phone: string, _code: string): Promise<boolean> => unfinished(),
  /** True when a new code is on its way to the pending contact. */
  resendPendingVerification: (): Promise<boolean> => unfinished(),
  refreshCurrentUser: (): Promise<void> => unfinished(),
  /** Changes the record in the session only; callers save it to the server, and put it back when that fails. */
  updateUserInfo: (_changes: Partial<UserInfo>): void => {},
  signOut: (): Promise<void> => unfinished(),
};
