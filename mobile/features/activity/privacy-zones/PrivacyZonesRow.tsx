import { ListItem } from '#/components/kit/ListItem';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

export function PrivacyZonesRow() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  return (
    <ListItem
      icon="shield-checkmark-outline"
      title={t('Privacy zones')}
      subtitle={t('Places that stay out of what others see of your routes.')}
      showChevron
      onPress={() => navigation.navigate('PrivacyZones')}
    />
  );
}
