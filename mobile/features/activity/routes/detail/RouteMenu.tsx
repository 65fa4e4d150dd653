import type { SavedRoute } from '@corvanta/shared/src/routes/SavedRoute';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { shareOrCopy } from '#/components/toast/shareOrCopy';
import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { buildPublicRouteUrl } from '#/utils/buildPublicRouteUrl';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { shareGpx } from '../../share-gpx/shareGpx';

interface RouteMenuProps {
  route: SavedRoute;
  visible: boolean;
  onClose: () => void;
}

export function RouteMenu({ route, visible, onClose }: RouteMenuProps) {
  const { t } = useLocalization();
  const { routeId, name } = route;
  const { authData } = useAuth();
  const link = buildPublicRouteUrl(route, authData?.userInfo.userName);
  const share = async () => {
    await shareOrCopy(t('Link copied'), name, link);
  };
  const exportGpx = async () => {
    try {
      const shared = await shareGpx({ kind: 'route', routeId }, name, t('Export GPX'));
      if (shared === 'download') toast.success(t('Saved to your downloads'));
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('Could not export GPX'), t('Check your connection and try again.'));
    }
  };
  return (
    <SheetMenu
      visible={visible}
      onClose={onClose}
      items={[
        link !== null && { icon: 'share-outline', title: t('Share route'), onPress: share },
        { icon: 'download-outline', title: t('Export GPX'), onPress: exportGpx },
      ]}
    />
  );
}
