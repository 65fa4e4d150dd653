import { refreshCurrentUser, updateUserInfo } from './currentUser';
import {
  login,
  resendPendingVerification,
  signup,
  verifyEmailCode,
  verifyPhoneCode,
  verifySmsLoginCode,
} from './signIn';
import { signOut } from './signOut';

/** What a signed-out or signed-in person can do; the same functions for the life of the app. */
export const sessionOperations = {
  login,
  signup,
  verifyEmailCode,
  verifyPhoneCode,
  verifySmsLoginCode,
  resendPendingVerification,
  refreshCurrentUser,
  updateUserInfo,
  signOut,
};
