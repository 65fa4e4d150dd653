import { useLocalization } from '#/lib/localization/useLocalization';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '../type/Text';

const SIZES = { xs: 11, sm: 12, md: 13 };

export interface SourceCreditProps {
  text: string;
  /** "onImage" is for a credit laid over a picture. */
  tone?: 'secondary' | 'onImage' | undefined;
  size?: keyof typeof SIZES | undefined;
  numberOfLines?: number | undefined;
  /** The text is a complete notice, not only the name of a source. */
  notice?: boolean | undefined;
  style?: StyleProp<TextStyle>;
  testID?: string | undefined;
}

/** Says where data comes from. */
export function SourceCredit({
  text,
  tone = 'secondary',
  size = 'sm',
  numberOfLines = 1,
  notice = false,
  style,
  testID = 'source-credit',
}: SourceCreditProps) {
  const { t } = useLocalization();
  const credit = text.trim();
  if (!credit) return null;
  const fontSize = SIZES[size];
  return (
    <Text
      testID={testID}
      numberOfLines={numberOfLines}
      accessibilityLabel={notice ? credit : t('Data from {source}', { source: credit })}
      color={tone === 'onImage' ? 'rgba(255,255,255,0.88)' : 'textSecondary'}
      style={[{ fontSize, lineHeight: Math.round(fontSize * 1.35), fontWeight: '500' }, style]}
    >
      {credit}
    </Text>
  );
}
