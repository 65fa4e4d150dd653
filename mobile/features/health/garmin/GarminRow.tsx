/*
 * A list row that opens the Garmin screen. It reads no connection status, so it looks the same
 * with or without a connected watch.
 */
import { GARMIN_CONNECT_NAME } from '@corvanta/shared/src/health/garminNames';
import { ListItem } from '#/components/kit/ListItem';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

export function GarminRow() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  return (
    <ListItem
      icon="watch-outline"
      title={GARMIN_CONNECT_NAME}
      subtitle={t('Nights and recovery from your watch')}
      showChevron
      onPress={() => navigation.navigate('Garmin')}
    />
  );
}
