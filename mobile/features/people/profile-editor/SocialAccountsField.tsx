import type { SocialAccount } from '@corvanta/shared/src/creator/socialAccounts';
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
  accounts: readonly SocialAccount[];
  onChange: (accounts: SocialAccount[]) => void;
}

/** A line for each network. An empty one stands for no account there. */
export function SocialAccountsField({ accounts, onChange }: SocialAccountsFieldProps) {
  const { t } = useLocalization();
  const isOf = (code: string) => (account: SocialAccount) =>
    account.socialMediaPlatformCode.toUpperCase() === code;
  return (
    <View style={styles.rows}>
      {PLATFORMS.map(([code, name]) => {
        const account = accounts.find(isOf(code)) ?? { socialMediaPlatformCode: code };
        return (
          <View key={code} style={styles.row}>
            <Icon name={socialGlyph(account)} size={22} color="textSecondary" />
            <View style={styles.field}>
              <FormInput
                accessibilityLabel={t('Your name on {network}', { network: name })}
                placeholder={name}
                value={account.socialMediaAccountUsername ?? ''}
                autoCapitalize="none"
                autoCorrect={false}
                onChangeText={(text) =>
                  onChange([
                    ...accounts.filter((one) => !isOf(code)(one)),
                    { socialMediaPlatformCode: code, socialMediaAccountUsername: text },
                  ])
                }
              />
            </View>
          </View>
        );
      })}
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
