import type { MemberInvitation } from '@corvanta/shared/src/gyms/MemberGym';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { MemberReviewSheet } from './MemberReviewSheet';
import { TodayInvitationCard } from './TodayInvitationCard';

/** The gyms that have added the person. Each is looked at before it counts. */
export function GymInvitationCards({ invitations }: { invitations: readonly MemberInvitation[] }) {
  const [reviewed, setReviewed] = useState<MemberInvitation | null>(null);
  const [isOpen, setOpen] = useState(false);
  // The sheet stays until it has slid away, also once the last invitation is gone.
  if (invitations.length === 0 && !reviewed) return null;
  return (
    <View style={styles.cards}>
      {invitations.map((invitation) => {
        const { memberId, org, invitedBy } = invitation;
        return (
          <TodayInvitationCard
            key={memberId}
            org={org}
            line={
              invitedBy
                ? phrase('{name} added you as a member', { name: invitedBy })
                : phrase('Added you as a member')
            }
            onReview={() => {
              setReviewed(invitation);
              setOpen(true);
            }}
          />
        );
      })}
      <MemberReviewSheet
        invitation={reviewed}
        isOpen={isOpen && reviewed !== null}
        onClose={() => setOpen(false)}
        onClosed={() => setReviewed(null)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ cards: { gap: spacing.md } });
