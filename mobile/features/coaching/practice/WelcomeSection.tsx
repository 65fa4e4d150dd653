import { updateCoachSettings } from '@corvanta/shared/src/api/client/updateCoachSettings.generated';
import { LONGEST_WELCOME, welcomeMessageChanged } from '@corvanta/shared/src/coaching/practice/CoachSettings';
import { WELCOME_VIDEO_POLL_MS } from '@corvanta/shared/src/coaching/practice/welcomeVideo';
import { StyleSheet } from 'react-native';
import { useDraft } from '#/components/draft/useDraft';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useGetCoachSettings } from '../data/coachingReads';
import { RetryNotice } from '../data/RetryNotice';
import { SetupSkeleton } from './SetupSkeleton';
import { WelcomeVideo } from './WelcomeVideo';

/** What new clients read and see first on the page of their coach. */
export function WelcomeSection({ accountId }: { accountId: string }) {
  const { t } = useLocalization();
  const { data, error, mutate } = useGetCoachSettings({
    query: {
      refreshInterval: (latest) =>
        latest?.data.welcomeVideo?.status === 'PROCESSING' ? WELCOME_VIDEO_POLL_MS : 0,
    },
  });
  const settings = data?.data;
  const saved = settings?.welcomeMessage ?? '';
  const { fields, change, forget } = useDraft('coachWelcome', { text: saved }, { isQuiet: true });
  const { text } = fields;
  const { guard, isBusy } = useSubmitGuard();
  const save = () =>
    guard(async () => {
      if (!welcomeMessageChanged(saved, text)) return;
      try {
        await mutate(await updateCoachSettings({ welcomeMessage: text.trim() || null }), {
          revalidate: false,
        });
        forget();
        haptics.success();
        toast.success(t('Your welcome is saved'));
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, t('Couldn’t save your message. Try again.')));
      }
    });
  return (
    <Section title={t('Your welcome')} detail={t('It greets clients on your page in their app.')}>
      {!settings && error && <RetryNotice onRetry={() => mutate()} />}
      {!settings && !error && <SetupSkeleton />}
      {settings && (
        <Card style={styles.card}>
          <FormInput
            accessibilityLabel={t('Your welcome')}
            placeholder={t('Good to have you here! This is how we begin …')}
            multiline
            numberOfLines={4}
            maxLength={LONGEST_WELCOME}
            value={text}
            onChangeText={(typed) => change({ text: typed })}
          />
          {welcomeMessageChanged(saved, text) && <Button title={t('Save')} loading={isBusy} onPress={save} />}
        </Card>
      )}
      {settings && (
        <WelcomeVideo
          accountId={accountId}
          settings={settings}
          onChanged={(saved) => void mutate({ ...data, data: saved }, { revalidate: false })}
        />
      )}
    </Section>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.md } });
