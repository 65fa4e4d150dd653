import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { socialGlyph } from './socialGlyph';

/** In the order in which people are asked. Names of networks are the same everywhere. */
const PLATFORMS: readonly (readonly [code: string, name: string])[] = [
  ['INSTAGRAM', 'Instagram'],
  ['TIKTOK', 'TikTok'],
  ['YOUTUBE', 'YouTube'],
  ['X', 'X'],
  ['THREADS', 'Threads'],
  ['FACEBOOK', 'Facebook'],
  ['SNAPCHAT', 'Snapchat'],
  ['TWITCH', 'Twitch'],
  ['LINKEDIN', 'LinkedIn'],
  ['PINTEREST', 'Pinterest'],
  ['GITHUB', 'GitHub'],
];

interface SocialAccountsFieldProps {
  /** The person's name on each network, by its code. */
  names: Readonly<Record<string, string>>;
  onChange: (names: Record<string, string>) => void;
  editable: boolean;
}

/** A line for each network. An empty one stands for no account there. */
export function SocialAccountsField({ names, onChange, editable }: SocialAccountsFieldProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.rows}>
      {PLATFORMS.map(([code, name]) => (
        <View key={code} style={styles.row}>
          <Icon name={socialGlyph({ socialMediaPlatformCode: code })} size={22} color="textSecondary" />
          <View style={styles.field}>
            <FormInput
              accessibilityLabel={t('Your name on {network}', { network: name })}
              placeholder={name}
              value={names[code] ?? ''}
              editable={editable}
              autoCapitalize="none"
              autoCorrect={false}
              onChangeText={(text) => onChange({ ...names, [code]: text })}
            />
          </View>
        </View>
      ))}
      <Text variant="bodySmall" color="textSecondary">
        {t('Others find these on your profile.')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  field: { flex: 1 },
});
