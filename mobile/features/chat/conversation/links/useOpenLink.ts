import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { closeChatSheet } from '#/shell/requests/chatToggle';
import { openAddress } from '#/shell/requests/openAddress';
import { type CorvantaLink, isTab, nameLink } from '../../store/corvantaLinks';
import { withHiddenSiteNav } from './withHiddenSiteNav';

/** Opens a linked page: the app's own screen where there is one, else the site's. */
export function useOpenLink(link: CorvantaLink) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  return () => {
    haptics.selection();
    if (isTab(link)) closeChatSheet();
    if (openAddress(link.url)) return;
    navigation.navigate('WebView', {
      title: t(nameLink(link)),
      url: withHiddenSiteNav(link.url),
    });
  };
}
