import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '#/components/type/Text';
import { openLink } from '#/platform/links/links';
import { SMS_CONSENT } from './smsConsent';

type SmsConsentNoteProps = { className?: string; style?: StyleProp<TextStyle> };

/** Stands beside every phone number that is about to get a code. */
export function SmsConsentNote({ className = 'mt-2', style }: SmsConsentNoteProps) {
  const { lead, seeOur, and, terms, privacy } = SMS_CONSENT;
  return (
    <Text variant="caption" color="textTertiary" className={className} style={style}>
      {lead} {seeOur} <ConsentLink {...terms} /> {and} <ConsentLink {...privacy} />.
    </Text>
  );
}

function ConsentLink({ label, url }: { label: string; url: string }) {
  return (
    <Text
      variant="caption"
      color="textTertiary"
      accessibilityRole="link"
      onPress={() => void openLink(url).catch(() => {})}
      style={{ textDecorationLine: 'underline' }}
    >
      {label}
    </Text>
  );
}
