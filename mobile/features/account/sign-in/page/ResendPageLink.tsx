import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useCooldown } from '../form/useCooldown';
import { PageLink } from './PageLink';
import { WORDS } from './signInPageWords';

/** Asks for another code, and rests after each one that was sent. */
export function ResendPageLink({ onResend }: { onResend: () => Promise<boolean> }) {
  const { guard } = useSubmitGuard();
  const { secondsLeft, restart } = useCooldown();
  const resend = async () => {
    if (await guard(onResend)) restart();
  };
  return (
    <PageLink
      name={WORDS.resend}
      text={secondsLeft > 0 ? WORDS.againIn(secondsLeft) : WORDS.again}
      disabled={secondsLeft > 0}
      onPress={() => void resend()}
    />
  );
}
