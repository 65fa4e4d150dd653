import { upsertCoach } from '@corvanta/shared/src/api/client/upsertCoach.generated';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { toast } from '#/components/toast/toast';
import type { IconName } from '#/components/type/Icon';
import { ReasonList } from '#/components/rows/ReasonList';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { HandshakeIcon } from '#/shell/glyphs/HandshakeIcon';
import { COACHING_ACCENT } from '#/shell/workspaces/coaching';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useRefreshCoaching } from './useRefreshCoaching';

const REASONS: readonly { icon: IconName; title: Phrase; line: Phrase }[] = [
  {
    icon: 'people-outline',
    title: phrase('See who needs you'),
    line: phrase('Your clients in one list, those who are stuck first.'),
  },
  {
    icon: 'calendar-outline',
    title: phrase('Plan once, hand it to many'),
    line: phrase('Programs, meal plans and run plans land on their phones by themselves.'),
  },
  {
    icon: 'lock-closed-outline',
    title: phrase('Only what they agreed to'),
    line: phrase('Clients read what you will see before they accept, and can stop at any time.'),
  },
];

/** For people who don't coach anybody yet. */
export const BeginCoaching = () => (
  <WorkspaceScroll contentStyle={styles.page}>
    <BeginCoachingBody />
  </WorkspaceScroll>
);

export function BeginCoachingBody() {
  const { t } = useLocalization();
  const user = useAuth().authData?.userInfo;
  const { refreshAllCoachingReads } = useRefreshCoaching();
  const { guard, isBusy } = useSubmitGuard();
  const begin = () =>
    guard(async () => {
      try {
        await upsertCoach(user?.creatorProfileId || 'me', {});
        await refreshAllCoachingReads();
        haptics.success();
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, t('Couldn’t set up coaching. Try again.')));
      }
    });
  return (
    <View style={styles.body}>
      <View style={[styles.disc, { backgroundColor: colorWithOpacity(COACHING_ACCENT, 0.14) }]}>
        <HandshakeIcon size={56} color={COACHING_ACCENT} />
      </View>
      <Text variant="h2" align="center">
        {t('Coach the people you train')}
      </Text>
      <ReasonList
        color={COACHING_ACCENT}
        reasons={REASONS.map(({ icon, title, line }) => ({ icon, title: t(title), line: t(line) }))}
      />
      <Button size="lg" title={t('Start coaching')} loading={isBusy} onPress={begin} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { justifyContent: 'center' },
  body: { alignItems: 'center', gap: spacing.xl },
  disc: { width: 112, height: 112, borderRadius: 56, alignItems: 'center', justifyContent: 'center' },
  button: { width: '100%' },
});
