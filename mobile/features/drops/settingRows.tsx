import { ListItem } from '#/components/kit/ListItem';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { openWorkspaceFromDeepLink } from '#/shell/requests/openWorkspace';
import { openCloseFriendsPane, openImportPane, openVisibilityManager } from './poopPane';

/** Each leads back to the workspace, where its pane is drawn. */
function useOpenPane(open: () => void) {
  const navigation = useRootStackNavigation();
  return () => {
    openWorkspaceFromDeepLink('poop');
    navigation.popTo('MainTabs');
    open();
  };
}

export function DropVisibilityRow() {
  const { t } = useLocalization();
  return (
    <ListItem
      icon="eye-outline"
      title={t('Who sees your drops')}
      showChevron
      onPress={useOpenPane(openVisibilityManager)}
    />
  );
}

export function CloseFriendsRow() {
  const { t } = useLocalization();
  return (
    <ListItem
      icon="people-outline"
      title={t('Close friends')}
      showChevron
      onPress={useOpenPane(openCloseFriendsPane)}
    />
  );
}

export function ImportDropsRow() {
  const { t } = useLocalization();
  return (
    <ListItem
      icon="download-outline"
      title={t('Import drops')}
      showChevron
      onPress={useOpenPane(openImportPane)}
    />
  );
}
