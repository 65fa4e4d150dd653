import { ListItem } from '#/components/kit/ListItem';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

export function HealthTrendsRow() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  return (
    <ListItem
      icon="moon-outline"
      title={t('Sleep and recovery')}
      subtitle={t('What your watch measured at night')}
      showChevron
      onPress={() => navigation.navigate('HealthTrends')}
    />
  );
}
