import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '#/components/type/Text';
import { LinkText } from '#/platform/links/LinkText';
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

const ConsentLink = ({ label, url }: { label: string; url: string }) => (
  <LinkText href={url} style={{ textDecorationLine: 'underline' }}>
    {label}
  </LinkText>
);
