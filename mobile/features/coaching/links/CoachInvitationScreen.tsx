import { answerCoachLink } from '@corvanta/shared/src/api/client/answerCoachLink.generated';
import { COACHING_CONSENT_PROMISE } from '@corvanta/shared/src/coaching/coachingConsent';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { BottomBar } from '#/components/docked/BottomBar';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Avatar } from '#/components/kit/Avatar';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useGetCoachBySlug } from '#/lib/api/hooks/useGetCoachBySlug.generated';
import { useGetCoachInvitePreview } from '#/lib/api/hooks/useGetCoachInvitePreview.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { ConsentList } from '../consent/ConsentList';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useCoachingSession } from '../data/useCoachingSession';
import { useRefreshCoaching } from '../data/useRefreshCoaching';
import { forgetCoachLink } from './pendingCoachLink';

/** What a coach's link leads to: who it is, what they would see, and the answer. */
export function CoachInvitationScreen() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { slug, token } = useRootRouteParams<'CoachInvitation'>();
  const bySlug = useGetCoachBySlug(slug, { shouldFetch: !token });
  const invited = useGetCoachInvitePreview(token ?? '', { shouldFetch: Boolean(token) });
  const invitation = invited.data?.data;
  // The invitation knows its coach, whoever has their old name now.
  const { error, mutate } = token ? invited : bySlug;
  const userId = useAuth().authData?.userInfo.userId;
  const { activeRelationship } = useCoachingSession();
  const { refreshWithForms } = useRefreshCoaching();
  const { guard, isBusy } = useSubmitGuard();
  const coach = token ? invitation?.coach : bySlug.data?.data;
  const name = coach ? coach.displayName || coach.userName || t('Your coach') : '';
  const isCoachOfMine = activeRelationship !== null && activeRelationship.coach.userId === coach?.userId;
  // Whoever leaves this page has put it aside, and whoever opens another link on it, too.
  useEffect(() => () => forgetCoachLink({ slug, ...(token && { token }) }), [slug, token]);

  const close = () => (navigation.canGoBack() ? navigation.goBack() : navigation.replace('MainTabs'));
  const answer = (accept: boolean) =>
    guard(async () => {
      try {
        await answerCoachLink(slug, { accept, ...(token && { token }) });
        await refreshWithForms();
        if (!accept) return close();
        toast.success(t('{name} is your coach now', { name }));
        navigation.replace('MyCoach');
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, t('Couldn’t send your answer. Try again.')));
      }
    });

  const isUsed = invitation?.status === 'ACCEPTED' && !isCoachOfMine;
  return (
    <ThemedBackground>
      <ScreenHeader title={t('Invitation')} onBack={close} />
      {!coach && error ? (
        error.status === 404 ? (
          <EmptyState
            icon="people-outline"
            title={t('This coach is no longer there')}
            message={t('Ask for a new link.')}
            actionLabel={t('Close')}
            onAction={close}
          />
        ) : (
          <ErrorState title={t('The invitation could not be opened')} onRetry={() => void mutate()} />
        )
      ) : (
        <ScrollView contentContainerStyle={styles.page}>
          <View style={styles.head}>
            {coach ? (
              <>
                <Avatar uri={coach.photoUrl} name={name} isNamed size={FACE} />
                <Text variant="h2" align="center">
                  {coach.userId === userId
                    ? name
                    : isCoachOfMine
                      ? t('{name} is your coach', { name })
                      : t('{name} would like to coach you', { name })}
                </Text>
                {coach.userName && <Text color="textSecondary">@{coach.userName}</Text>}
              </>
            ) : (
              <>
                <Bone width={FACE} height={FACE} borderRadius={FACE / 2} />
                <Bone width={240} height={28} />
              </>
            )}
          </View>
          <ConsentList />
          <Text variant="bodySmall" color="textSecondary" align="center">
            {t(COACHING_CONSENT_PROMISE)}
          </Text>
        </ScrollView>
      )}
      {coach && (
        <BottomBar>
          {coach.userId === userId ? (
            <Text align="center">{t('This is your own link. Share it with those whom you coach.')}</Text>
          ) : isCoachOfMine ? (
            <Button size="lg" title={t('Open My coach')} onPress={() => navigation.replace('MyCoach')} />
          ) : coach.hasEnded && invitation?.status !== 'OPEN' ? (
            <Text align="center">
              {t('Your coaching with {name} has ended. To begin again, ask them for a new invitation.', {
                name,
              })}
            </Text>
          ) : isUsed ? (
            <Text align="center">{t('Somebody else has used this invitation.')}</Text>
          ) : activeRelationship ? (
            <Text align="center">
              {t('{name} coaches you now. End that coaching first, in My coach.', {
                name: activeRelationship.coach.displayName,
              })}
            </Text>
          ) : (
            <View style={styles.buttons}>
              <Button
                size="lg"
                variant="secondary"
                title={t('No, thanks')}
                disabled={isBusy}
                onPress={() => answer(false)}
              />
              <Button size="lg" flex={1} title={t('Accept')} loading={isBusy} onPress={() => answer(true)} />
            </View>
          )}
        </BottomBar>
      )}
    </ThemedBackground>
  );
}

const FACE = 104;

const styles = StyleSheet.create({
  page: { ...pageColumn, gap: spacing.lg, paddingBottom: spacing['2xl'] },
  head: { alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.lg },
  buttons: { flexDirection: 'row', gap: spacing.sm },
});
