import { TextLink } from './TextLink';
import { useResend } from './useResend';

export function ResendLink({ onResend }: { onResend: () => Promise<boolean> }) {
  const { text, isResting, resend } = useResend(onResend);
  return <TextLink label={text} disabled={isResting} onPress={() => void resend()} />;
}
