import type { MemberGym } from '@corvanta/shared/src/gyms/MemberGym';
import { staffSeatLine } from '@corvanta/shared/src/gyms/team/staffInvitationWording';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useOpenStaffGym } from '../useOpenStaffGym';
import { useLiveGyms } from '../world/useLiveGyms';

/** Stands in a member's gym for whoever works there, too. */
export function StaffWorkspaceRow({ gym }: { gym: MemberGym }) {
  const { t } = useLocalization();
  const open = useOpenStaffGym();
  const { orgId } = gym.org;
  const { world } = useLiveGyms(true);
  const seat = world?.contexts.find(({ gymId }) => gymId === orgId)?.live;
  if (!seat) return null;
  return (
    <Card padding="p-0">
      <ListItem
        icon="id-card-outline"
        title={t('Open staff workspace')}
        subtitle={t('{seat}: the floor, classes, members and team.', { seat: staffSeatLine(seat.viewer) })}
        showChevron
        onPress={() => open(orgId)}
      />
    </Card>
  );
}
