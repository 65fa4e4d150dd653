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

/** All operations on the session. The functions stay the same while the app runs. */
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
