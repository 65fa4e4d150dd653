import { ListItem } from '#/components/kit/ListItem';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useHealthConnected } from './useHealthConnected';

export function HealthAccessRow() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  return (
    <ListItem
      icon="heart-circle-outline"
      title={t('Health Connect')}
      subtitle={useHealthConnected() ? t('Connected') : t('Steps, workouts and meals of other apps')}
      showChevron
      onPress={() => navigation.navigate('HealthPermissions')}
    />
  );
}
