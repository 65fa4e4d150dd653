import { View } from 'react-native';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useUnsentChanges } from './useUnsentChanges';

/** For whoever was signed out by a new password: what they did on this device isn't lost. */
export function UnsentNote() {
  const { t } = useLocalization();
  if (!useUnsentChanges()) return null;
  return (
    <View>
      <Text variant="bodyLarge">{t('Some changes are only on this device')}</Text>
      <Text variant="bodySmall" color="textSecondary">
        {t('They couldn’t be sent yet. They wait here until you sign in on this device again.')}
      </Text>
    </View>
  );
}
