import { refusalCode } from '@corvanta/shared/src/coaching/coachingAssignments';
import { dateLabel } from '@corvanta/shared/src/gyms/gymLabels';
import type { MemberGym } from '@corvanta/shared/src/gyms/MemberGym';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useWorkspaceTabs } from '#/shell/requests/workspaceTabs';
import { useMyGymsActions } from '../data/useMyGymsActions';

/** Since when somebody belongs to the gym, what it sees of them, and the way out. */
export function MembershipFoot({ gym }: { gym: MemberGym }) {
  const { t, language } = useLocalization();
  const { leave } = useMyGymsActions();
  const { setActiveTab } = useWorkspaceTabs();
  const { guard } = useSubmitGuard();
  const [isAsking, setAsking] = useState(false);
  const { org, joinedAt } = gym;
  const name = { gym: org.shortName || org.name };
  const date = formatDate(new Date(joinedAt), language, { month: 'long', year: 'numeric' });
  const { membership, passes } = gym.passes;
  const paidUntil = membership?.good && membership.endsOn;
  const classes = gym.upcomingClasses?.length ?? 0;
  const unused = passes.filter(({ status }) => status === 'ACTIVE' || status === 'UPCOMING');
  const lost = [
    paidUntil &&
      t('You have paid until {date}, and nothing is given back.', { date: t(dateLabel(paidUntil)) }),
    classes === 1 && t('The class that you have booked goes to somebody else.'),
    classes > 1 && t('The {count} classes that you have booked go to others.', { count: classes }),
    unused.length > 0 &&
      t('What is left on {passes} can’t be used.', {
        passes: unused.map((pass) => pass.name).join(', '),
      }),
  ].filter(Boolean);
  const confirm = () =>
    guard(async () => {
      try {
        await leave(org.orgId);
        haptics.success();
        toast.success(t('You left {gym}', name));
        setActiveTab('today');
      } catch (failure) {
        toast.error(
          refusalCode(failure) === 'still_charged'
            ? t('{gym} still charges your membership. End it under payments first.', name)
            : coachingErrorMessage(failure, t('Couldn’t leave the gym. Try again.')),
        );
      }
      setAsking(false);
    });
  return (
    <View style={styles.foot}>
      <Text variant="bodySmall" color="textSecondary" align="center">
        {t('Member since {date}', { date })}
      </Text>
      <Text variant="bodySmall" color="textTertiary" align="center">
        {t('{gym} sees when you check in. Your workouts, food and body stay yours.', name)}
      </Text>
      <PressableOpacity accessibilityRole="button" onPress={() => setAsking(true)} style={styles.leave}>
        <Text variant="label" color="textSecondary">
          {t('Leave {gym}', name)}
        </Text>
      </PressableOpacity>
      <ConfirmDialog
        open={isAsking}
        title={t('Leave {gym}?', name)}
        description={[
          ...lost,
          t(
            'It comes off your Today and you leave its squad. {gym} keeps your past check-ins. To come back, ask the gym to add you again.',
            name,
          ),
        ].join(' ')}
        confirmText={t('Leave')}
        cancelText={t('Stay')}
        destructive
        onConfirm={confirm}
        onClose={() => setAsking(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { alignItems: 'center', gap: spacing.sm, paddingTop: spacing.lg, paddingHorizontal: spacing.lg },
  leave: { minHeight: 44, paddingHorizontal: spacing.lg, justifyContent: 'center' },
});
