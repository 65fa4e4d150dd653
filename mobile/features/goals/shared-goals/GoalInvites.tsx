import { respondGoalInvite } from '@corvanta/shared/src/api/client/respondGoalInvite.generated';
import type { GoalInvite } from '@corvanta/shared/src/goals/GoalMember';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { mirrorSyncedGoalInstance } from '#/db/goals/goalTables';
import { optional } from '#/db/optional';
import { GoalIcon } from '#/features/goals/goal-look/GoalIcon';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useGetGoalInvites } from '#/lib/api/hooks/useGetGoalInvites.generated';
import { useLocalization } from '#/lib/localization/useLocalization';

interface GoalInvitesProps {
  accent: string;
  onAccepted?: () => void;
}

/** Who would like to keep a goal together with the person. */
export function GoalInvites({ accent, onAccepted }: GoalInvitesProps) {
  const { t } = useLocalization();
  const { data, mutate } = useGetGoalInvites();
  const { guard } = useSubmitGuard();
  const respond = ({ goalInviteId }: GoalInvite, accept: boolean) =>
    guard(async () => {
      try {
        const { data: goal } = await respondGoalInvite(goalInviteId, { accept });
        if (accept) {
          if (goal) await mirrorSyncedGoalInstance(goal);
          await optional.syncDatabase();
          onAccepted?.();
        }
        await mutate();
      } catch {
        // The invitation stays where it is.
      }
    });
  return (data?.data ?? []).map((invite) => {
    const { goal, inviter } = invite;
    const name = inviter?.displayName || inviter?.userName || t('Someone');
    return (
      <Card key={invite.goalInviteId} style={styles.card}>
        <View style={styles.head}>
          <GoalIcon
            iconKind={goal.iconKind}
            iconValue={goal.iconValue}
            accentColor={goal.accentColor ?? accent}
          />
          <View style={styles.texts}>
            <Text variant="bodyLarge">{goal.name}</Text>
            <Text color="textSecondary">{t('{name} invites you to keep it too', { name })}</Text>
          </View>
        </View>
        <View style={styles.buttons}>
          <Button flex={1} variant="secondary" title={t('Decline')} onPress={() => respond(invite, false)} />
          <Button flex={1} title={t('Join in')} onPress={() => respond(invite, true)} />
        </View>
      </Card>
    );
  });
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  buttons: { flexDirection: 'row', gap: spacing.md },
});
