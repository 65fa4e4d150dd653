import { useLocalization } from '#/lib/localization/useLocalization';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '#/components/type/Text';
import { Sentence } from '#/lib/localization/Sentence';
import { LinkText } from '#/platform/links/LinkText';
import { SMS_CONSENT } from './smsConsent';

type SmsConsentNoteProps = { className?: string; style?: StyleProp<TextStyle> };

/** Belongs next to every phone number that is about to receive a code. */
export function SmsConsentNote({ className = 'mt-2', style }: SmsConsentNoteProps) {
  const { t } = useLocalization();
  const { lead, terms, privacy } = SMS_CONSENT;
  return (
    <Text variant="caption" color="textTertiary" className={className} style={style}>
      {t(lead)}{' '}
      <Sentence
        text="See our {terms} and {privacy}."
        parts={{ terms: <ConsentLink {...terms} />, privacy: <ConsentLink {...privacy} /> }}
      />
    </Text>
  );
}

function ConsentLink({ label, url }: { label: Phrase; url: string }) {
  const { t } = useLocalization();
  return (
    <LinkText inApp href={url} style={{ textDecorationLine: 'underline' }}>
      {t(label)}
    </LinkText>
  );
}
