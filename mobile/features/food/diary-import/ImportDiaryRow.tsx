import { ListItem } from '#/components/kit/ListItem';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** The way to the import, in the workspace's settings. */
export function ImportDiaryRow() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  return (
    <ListItem
      icon="download-outline"
      title={t('Import a food diary')}
      subtitle={t('From another app')}
      showChevron
      onPress={() => navigation.navigate('ImportDiary')}
    />
  );
}
