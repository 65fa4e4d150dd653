import { updateRoute } from '@corvanta/shared/src/api/client/updateRoute.generated';
import type { SavedRoute } from '@corvanta/shared/src/activity/routes/SavedRoute';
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
  onChanged: () => unknown;
}

export function RouteMenu({ route, visible, onClose, onChanged }: RouteMenuProps) {
  const { t } = useLocalization();
  const { routeId, name, creatorProfileId, isPublic } = route;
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
  const isOwn = creatorProfileId === authData?.userInfo.creatorProfileId;
  const show = async (isShown: boolean) => {
    try {
      await updateRoute(routeId, { isPublic: isShown });
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('Could not confirm privacy'), t('Check your connection and try again.'));
      return;
    }
    onChanged();
    if (isShown) toast.success(t('Others can see this route'));
    else {
      const undo = { label: t('Undo'), onPress: () => void show(true) };
      toast.success(t('Only you can see this route'), undefined, undo);
    }
  };
  return (
    <SheetMenu
      visible={visible}
      onClose={onClose}
      items={[
        link !== null && { icon: 'share-outline', title: t('Share route'), onPress: share },
        { icon: 'download-outline', title: t('Export GPX'), onPress: exportGpx },
        isOwn &&
          isPublic && {
            icon: 'lock-closed-outline',
            title: t('Make private'),
            onPress: () => show(false),
          },
      ]}
    />
  );
}
