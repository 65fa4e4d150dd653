import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { validateOTP } from '@corvanta/shared/src/api/client/validateOTP.generated';
import { validatePhoneOTP } from '@corvanta/shared/src/api/client/validatePhoneOTP.generated';
import { friendlyAuthMessage } from '#/lib/session/authErrors';
import { reportAuthFailure } from '#/lib/session/authReports';

const CODE_LENGTH = 6;

/** The person whose password is reset. If both contacts are known, the code goes to the phone. */
export type ResetContact = { email?: string | undefined; phone?: string | undefined };

export type CodeCheck = { isGood: true; code: string } | { isGood: false; message: Phrase };

/** Whether a reset link still opens the way to a new password. */
export async function checkResetLink(email: string, token: string): Promise<CodeCheck> {
  try {
    if (await isValidCode({ email }, token)) return { isGood: true, code: token };
    return {
      isGood: false,
      message: phrase(
        'That link has already been used or has expired. Enter the 6-digit code from your reset email, or request a new link.',
      ),
    };
  } catch (failure) {
    reportAuthFailure('reset-password', failure, { email, note: 'link check' });
    return {
      isGood: false,
      message: friendlyAuthMessage(
        failure,
        phrase(
          "We couldn't check that link. Enter the 6-digit code from your reset email, or request a new link.",
        ),
      ),
    };
  }
}

/** Whether a typed code is good. Null for a text that cannot be one: nothing is asked then. */
export async function checkTypedCode(contact: ResetContact, typed: string): Promise<CodeCheck | null> {
  const code = typed.trim();
  if (code.length !== CODE_LENGTH || !(contact.email || contact.phone)) return null;
  try {
    if (await isValidCode(contact, code)) return { isGood: true, code };
    return {
      isGood: false,
      message: contact.phone
        ? phrase("That code isn't right, or it has expired. Double-check your texts or request a new code.")
        : phrase("That code isn't right, or it has expired. Double-check your email or request a new link."),
    };
  } catch (failure) {
    const { email } = contact;
    reportAuthFailure('reset-password', failure, { ...(email && { email }), note: 'manual code check' });
    return {
      isGood: false,
      message: friendlyAuthMessage(failure, phrase("We couldn't check that code. Please try again.")),
    };
  }
}

/** The check doesn't use the code up. */
async function isValidCode({ email, phone }: ResetContact, token: string) {
  const { data } = phone
    ? await validatePhoneOTP({ phone, token, type: 'recovery' }, { useAuth: false })
    : await validateOTP({ email, token, type: 'recovery' }, { useAuth: false });
  return data?.valid === true;
}
