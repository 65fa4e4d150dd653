import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { SignOutButton } from '#/features/account/sign-out/SignOutButton';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { WorkspacePicker } from '#/shell/visibility/WorkspacePicker';
import { UnbuiltTab } from './UnbuiltTab';

/** The choice of workspaces, who is signed in, and the way out. */
export function UnbuiltProfile() {
  const { t } = useLocalization();
  const { authData } = useAuth();
  const { userName, email, phoneNumber } = authData?.userInfo ?? {};
  return (
    <UnbuiltTab tab="ProfileTab">
      <View style={styles.account}>
        <Text variant="label">{t('Workspaces beside training')}</Text>
        <WorkspacePicker />
        <Text color="textSecondary" align="center">
          {t('Signed in as')} {userName || email || phoneNumber}
        </Text>
        <SignOutButton />
      </View>
    </UnbuiltTab>
  );
}

const styles = StyleSheet.create({ account: { gap: spacing.md, width: '100%', maxWidth: 420 } });
