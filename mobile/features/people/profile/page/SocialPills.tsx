import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import { type SocialAccount, socialAccountUrl } from '@corvanta/shared/src/account/socialAccounts';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListItem } from '#/components/kit/ListItem';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { openLink } from '#/platform/links/links';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { socialGlyph } from '../../profile-editor/socialGlyph';

/** Where else somebody can be found. */
export function SocialPills({ profile: { socialMediaAccounts } }: { profile: PublicProfile }) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const [isOpen, setIsOpen] = useState(false);
  const accounts = (socialMediaAccounts ?? []).filter((account) =>
    account.socialMediaAccountUsername?.trim(),
  );
  const [first] = accounts;
  if (!first) return null;
  return (
    <>
      <PressableOpacity
        accessibilityLabel={t('Elsewhere on the web')}
        haptic="selection"
        onPress={() => setIsOpen(true)}
        style={[styles.pill, { backgroundColor: surface }]}
      >
        {accounts.map((account) => (
          <Icon
            key={account.socialMediaPlatformCode}
            name={socialGlyph(account)}
            size={16}
            color="textSecondary"
          />
        ))}
        {accounts.length === 1 && (
          <Text variant="labelSmall" color="textSecondary">
            {first.socialMediaAccountUsername}
          </Text>
        )}
      </PressableOpacity>
      <ProfileSocialSheet accounts={accounts} visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

interface ProfileSocialSheetProps {
  accounts: readonly SocialAccount[];
  visible: boolean;
  onClose: () => void;
}

function ProfileSocialSheet({ accounts, visible, onClose }: ProfileSocialSheetProps) {
  const { t } = useLocalization();
  const open = async (account: SocialAccount) => {
    const url = socialAccountUrl(account);
    if (!url) return;
    try {
      await openLink(url);
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('Could not open link'), t('Please try again.'));
    }
  };
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Elsewhere on the web')} showCloseButton>
      <View style={styles.rows}>
        {accounts.map((account) => (
          <ListItem
            key={account.socialMediaPlatformCode}
            icon={socialGlyph(account)}
            title={account.socialMediaAccountUsername ?? ''}
            onPress={() => void open(account)}
          />
        ))}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    borderRadius: 16,
    paddingHorizontal: spacing.md,
  },
  rows: { paddingBottom: spacing.lg },
});
