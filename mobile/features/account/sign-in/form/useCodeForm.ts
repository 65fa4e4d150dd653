import { phrase } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useAuth } from '#/lib/session/useAuth';
import { hideKeyboard } from '#/platform/keyboard/keyboard';
import { useFormNotice } from './useFormNotice';

/** The code that confirms a new account's e-mail address or phone number. */
export function useCodeForm() {
  const auth = useAuth();
  const { guard } = useSubmitGuard();
  const { notice, refusal, say, clear, askSession, isAsking } = useFormNotice();
  const [code, setCode] = useState('');
  const contact = auth.pendingVerificationEmail ?? '';
  const byText = auth.pendingVerificationChannel === 'sms';

  async function submit(typed = code) {
    hideKeyboard();
    if (!typed.trim()) return say('error', phrase('Enter the code we sent you.'));
    const verify = byText ? auth.verifyPhoneCode : auth.verifyEmailCode;
    await guard(() => askSession(() => verify(contact, typed)));
  }

  /** Resolves with whether another code was sent. */
  async function resend() {
    clear();
    if (await auth.resendPendingVerification()) {
      haptics.success();
      setCode(''); // only the newest one is good
      say(
        'success',
        phrase(byText ? 'A new code is on its way by text.' : 'A new code is on its way by email.'),
      );
      return true;
    }
    say(
      'error',
      phrase(
        byText
          ? "SMS isn't working right now. Please use email instead."
          : "We couldn't resend the code. Please try again.",
      ),
    );
    return false;
  }

  return { contact, byText, code, setCode, notice, refusal, isAsking, submit, resend };
}
export type CodeForm = ReturnType<typeof useCodeForm>;
