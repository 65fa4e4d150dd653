import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import { staffSeatLine } from '@corvanta/shared/src/gyms/staffInvitationWording';
import { useState } from 'react';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useLeaveTeam } from './useLeaveTeam';

/** The viewer's own seat, for those who don't see the team: this is where they can leave it. */
export function OwnSeat({ org }: { org: LiveOrg }) {
  const { t } = useLocalization();
  const [isAsking, setAsking] = useState(false);
  const leave = useLeaveTeam(org);
  const gym = org.shortName || org.name;
  return (
    <>
      <MenuSection margin="mx-0" marginBottom="mb-0">
        <ListItem
          icon="person-circle-outline"
          title={t(staffSeatLine(org.viewer))}
          right={
            <Text variant="label" color="textSecondary">
              {t('Leave')}
            </Text>
          }
          accessibilityHint={t('Leave the team')}
          onPress={() => setAsking(true)}
        />
      </MenuSection>
      <ConfirmDialog
        open={isAsking}
        title={t('Leave the team of {gym}?', { gym })}
        description={t('If you train there, you stay a member.')}
        confirmText={t('Leave')}
        destructive
        onConfirm={() => {
          setAsking(false);
          void leave();
        }}
        onClose={() => setAsking(false)}
      />
    </>
  );
}
