import { upsertCoach } from '@corvanta/shared/src/api/client/upsertCoach.generated';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { coachLinkUrl } from '../data/coachLinkUrl';
import { BeginCoaching, BeginCoachingBody } from '../data/BeginCoaching';
import { useCoachingAccountId } from '../data/coachingAccount';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useCoachingSession } from '../data/useCoachingSession';
import { useRefreshCoaching } from '../data/useRefreshCoaching';
import { FormTemplatesSection } from '../forms/FormTemplatesSection';
import { PaymentsSection } from '../payments/PaymentsSection';
import { ClientThemesSection } from './ClientThemesSection';
import { DemoClientsSection } from './DemoClientsSection';
import { SetupSkeleton } from './SetupSkeleton';
import { WelcomeSection } from './WelcomeSection';

/** The tab where coaches prepare their practice. */
export function CoachSetup() {
  const accountId = useCoachingAccountId();
  const { isCoach, isLoading, error } = useCoachingSession();
  if (!isLoading && !isCoach && !error) return <BeginCoaching />;
  if (isCoach) {
    return (
      <WorkspaceScroll key={accountId} contentStyle={styles.sections} beside={<Business />}>
        <Greeting />
      </WorkspaceScroll>
    );
  }
  return (
    <WorkspaceScroll>
      <CoachSetupContent />
    </WorkspaceScroll>
  );
}

/** Everything about a coach's practice. Another account begins with none of the first one's drafts. */
export function CoachSetupContent() {
  const { t } = useLocalization();
  const accountId = useCoachingAccountId();
  const { isCoach, isLoading, error, refresh } = useCoachingSession();
  if (isCoach) {
    return (
      <View key={accountId ?? 'signed-out'} style={styles.sections}>
        <Greeting />
        <Business />
      </View>
    );
  }
  if (isLoading) {
    return (
      <View style={styles.loading}>
        {[0, 1, 2].map((place) => (
          <SetupSkeleton key={place} />
        ))}
      </View>
    );
  }
  return error ? (
    <ErrorState title={t('Couldn’t load your setup')} onRetry={refresh} />
  ) : (
    <BeginCoachingBody />
  );
}

/** What new clients meet. */
function Greeting() {
  const accountId = useCoachingAccountId();
  return (
    <>
      <FormTemplatesSection />
      {accountId && <WelcomeSection accountId={accountId} />}
      <ClientThemesSection />
    </>
  );
}

/** How clients come, and what they pay. */
function Business() {
  const { slug } = useCoachingSession();
  return (
    <>
      <PaymentsSection />
      {slug && <CoachLinkCard key={slug} slug={slug} />}
      <DemoClientsSection />
    </>
  );
}

const MOST_LETTERS = 80;

/** The link by which anybody finds the coach. */
function CoachLinkCard({ slug }: { slug: string }) {
  const { t } = useLocalization();
  const user = useAuth().authData?.userInfo;
  const { refreshAllCoachingReads } = useRefreshCoaching();
  const { guard, isBusy } = useSubmitGuard();
  const [wanted, setWanted] = useState(slug);
  const isReadable = /^[a-z0-9-]+$/.test(wanted);
  const save = () =>
    guard(async () => {
      try {
        await upsertCoach(user?.creatorProfileId || 'me', { slug: wanted });
        await refreshAllCoachingReads();
        toast.success(t('Your link has changed'));
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, t('Couldn’t change your link. Try again.')));
      }
    });
  return (
    <Section title={t('Your link')}>
      <Card style={styles.card}>
        <FormInput
          label={t('How it ends')}
          value={wanted}
          onChangeText={(text) => setWanted(text.toLowerCase())}
          maxLength={MOST_LETTERS}
          autoCapitalize="none"
          autoCorrect={false}
          error={wanted && !isReadable ? t('Letters, digits and hyphens only.') : null}
        />
        <Text variant="bodySmall" color="textSecondary">
          {coachLinkUrl(wanted).replace(/^https?:\/\//, '')}
        </Text>
        {wanted !== slug && (
          <>
            <Text variant="bodySmall" color="warning">
              {t('The old link will lead nowhere.')}
            </Text>
            <Button title={t('Save')} loading={isBusy} disabled={!isReadable} onPress={save} />
          </>
        )}
      </Card>
    </Section>
  );
}

const styles = StyleSheet.create({
  sections: { gap: spacing.xl },
  loading: { gap: spacing.md },
  card: { gap: spacing.md },
});
