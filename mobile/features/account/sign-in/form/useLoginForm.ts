import { phrase } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useAuth } from '#/lib/session/useAuth';
import { hideKeyboard } from '#/platform/keyboard/keyboard';
import { useFormNotice } from './useFormNotice';

/** Who signs in, and their password. */
export function useLoginForm(onVerificationRequired?: () => void) {
  const { login } = useAuth();
  const { guard } = useSubmitGuard();
  const { notice, refusal, say, askSession, isAsking } = useFormNotice();
  const [identifier, setIdentifier] = useState('');
  const [password, setPassword] = useState('');

  async function submit() {
    hideKeyboard();
    const typed = identifier.trim();
    if (!typed || !password)
      return say('error', phrase('Enter your email, phone, or username and your password.'));
    const outcome = await guard(() => askSession(() => login(typed, password)));
    if (outcome?.status === 'authenticated') haptics.success();
    if (outcome?.status === 'verification-required') onVerificationRequired?.();
  }

  return { identifier, setIdentifier, password, setPassword, notice, refusal, isAsking, submit };
}
export type LoginForm = ReturnType<typeof useLoginForm>;
