import { todayInvitationLine } from '@corvanta/shared/src/gyms/team/staffInvitationWording';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { useGetMyOrgs } from '#/lib/api/hooks/useGetMyOrgs.generated';
import { TodayInvitationCard } from '../cards/TodayInvitationCard';
import { reviewedInvitation } from './reviewedInvitation';

/** The gyms that would like the person on their team, or to take them over. */
export function StaffInvitationCards() {
  const invitations = useGetMyOrgs().data?.data.invitations ?? [];
  if (invitations.length === 0) return null;
  return (
    <View style={styles.cards}>
      {invitations.map((invitation) => (
        <TodayInvitationCard
          key={invitation.invitationId}
          org={invitation.org}
          line={todayInvitationLine(invitation)}
          onReview={() => reviewedInvitation.set(invitation)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ cards: { gap: spacing.md } });
