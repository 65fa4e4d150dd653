import { View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SignOutButton } from '../sign-out/SignOutButton';

/** The code of a refusal that somebody without the right password can't get past. */
export type PasswordRefusal = 'wrong_password' | 'no_password';

export const toPasswordRefusal = (code: string | undefined): PasswordRefusal | null =>
  code === 'wrong_password' || code === 'no_password' ? code : null;

/** Only whoever is signed out can set a password without the old one. */
export function ForgottenPassword({ refusal }: { refusal: PasswordRefusal | null }) {
  const { t } = useLocalization();
  if (!refusal) return null;
  return (
    <View style={{ gap: spacing.sm }}>
      {/* Of an account without a password the server says so itself. */}
      {refusal === 'wrong_password' && (
        <Text variant="bodySmall" color="textSecondary" align="center">
          {t('Have you forgotten it? Sign out, choose “Forgot password?” to set a new one, and come back.')}
        </Text>
      )}
      <SignOutButton />
    </View>
  );
}
