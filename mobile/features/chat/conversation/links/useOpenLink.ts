import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { closeChatSheet } from '#/shell/requests/chatToggle';
import { openAddress } from '#/shell/requests/openAddress';
import { type CorvantaLink, CORVANTA_LINK_LABEL } from '../../store/corvantaLinks';
import { withHiddenSiteNav } from './withHiddenSiteNav';

/** Opens a linked page: the app's own screen where there is one, else the site's. */
export function useOpenLink({ target, url }: CorvantaLink) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  return () => {
    haptics.selection();
    if (target.kind === 'train') closeChatSheet(); // tabs lie below it
    if (openAddress(url)) return;
    navigation.navigate('WebView', {
      title: t(CORVANTA_LINK_LABEL[target.kind]),
      url: withHiddenSiteNav(url),
    });
  };
}
