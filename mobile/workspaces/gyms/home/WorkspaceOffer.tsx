import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import {
  markWorkspaceExplicitlySet,
  setWorkspaceLocallyVisible,
  useIsWorkspaceEnabled,
} from '#/shell/visibility/workspaceVisibility';

/** For whoever runs a gym and has no pane for it beside their training. */
export function WorkspaceOffer() {
  const { t } = useLocalization();
  const userId = useAuth().authData?.userInfo.userId;
  if (useIsWorkspaceEnabled('gyms')) return null;
  const add = () => {
    markWorkspaceExplicitlySet(userId, 'gyms');
    setWorkspaceLocallyVisible('gyms', true);
    toast.success(t('Added'), t('Swipe sideways over the tabs to get to your gyms.'));
  };
  return (
    <Card padding="p-0">
      <ListItem
        icon="albums-outline"
        title={t('Keep your gyms one swipe away')}
        subtitle={t('In a workspace of their own, beside your training.')}
        showChevron
        onPress={add}
      />
    </Card>
  );
}
