import type { CoachingFormAssignment } from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { parseCoachingFormNotificationTarget } from '@corvanta/shared/src/coaching/forms/formNotification';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Problem } from '#/components/feedback/Problem';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { AddButton } from '#/components/press/AddButton';
import { Section } from '#/components/rows/Section';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import type { ClientCardProps } from '../data/clientPlaces';
import { useCoachingAccountId } from '../data/coachingAccount';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { RetryNotice } from '../data/RetryNotice';
import { useCoachingLiveQuery } from '../data/useCoachingSession';
import { useExistingPage } from '../data/useExistingPage';
import { FormAssignmentSheet } from './FormAssignmentSheet';
import { FormNotice, FormPager, FormRowAction } from './FormControls';
import { readFormAssignment, useCoachClientForms } from './formReads';
import { formStatusLine } from './formWording';
import { useFormSession } from './useFormSession';
import { AssignFormSheet } from './client/AssignFormSheet';
import { FormCalendar } from './client/FormCalendar';
import { describeFormGone, useLinkedCoachingForm } from './client/useLinkedCoachingForm';

/** What a coach has asked a client, what came back, and what is asked next. */
export function ClientFormsCard(props: ClientCardProps) {
  const accountId = useCoachingAccountId();
  return accountId && <ClientForms key={`${accountId}:${props.clientId}`} {...props} accountId={accountId} />;
}

function ClientForms({ accountId, clientId, detail }: ClientCardProps & { accountId: string }) {
  const { t, language } = useLocalization();
  const navigation = useRootStackNavigation();
  const params = useRootRouteParams<'CoachClientDetail'>();
  const [page, setPage] = useState(1);
  const [isAssigning, setAssigning] = useState(false);
  const forms = useCoachClientForms(accountId, clientId, { page, query: useCoachingLiveQuery() });
  useExistingPage({
    page,
    pages: forms.data?.pagination?.totalPages,
    forget: () => forms.mutate(undefined, { revalidate: false }),
    onPage: setPage,
  });
  const session = useFormSession<CoachingFormAssignment>(
    (failure) =>
      describeFormGone(failure) ??
      coachingErrorMessage(failure, t('This form could not be opened. Try again.')),
  );
  const target = parseCoachingFormNotificationTarget({
    recipientUserId: params.coachingAccountId,
    clientId,
    relationshipId: params.relationshipId,
    assignmentId: params.formId,
  });
  const linked = useLinkedCoachingForm({
    accountId,
    clientId,
    target,
    session,
    onOpened: () =>
      navigation.setParams({ formId: undefined, relationshipId: undefined, coachingAccountId: undefined }),
  });
  const name = detail.relationship.client.displayName;
  const shown = forms.data?.data;
  // The calendar stays while another page of them comes.
  const [hasForms, setHasForms] = useState(false);
  if (shown && shown.length > 0 !== hasForms) setHasForms(shown.length > 0);
  const held = session.dirty ? session.session?.id : undefined;
  const viewer = { role: 'coach', clientId } as const;
  const { openError } = session;
  return (
    <Section
      title={t('Questions')}
      action={
        <AddButton
          accessibilityLabel={t('Send {name} a questionnaire', { name })}
          onPress={() => setAssigning(true)}
        />
      }
    >
      {linked.blocked && (
        <FormNotice>{t('New answers have come. Finish what you are editing to see them.')}</FormNotice>
      )}
      {/* The answers that a notification leads to may be on another page. */}
      {openError && !shown?.some(({ id }) => id === openError.id) && (
        <FormNotice>{openError.message}</FormNotice>
      )}
      {!shown && forms.error && (
        <RetryNotice message={t('The questionnaires could not be loaded')} onRetry={() => forms.mutate()} />
      )}
      {!shown && !forms.error && <Bone height={96} borderRadius={20} />}
      {shown?.length === 0 && (
        <Card>
          <EmptyState
            compact
            icon="document-text-outline"
            title={t('Nothing asked yet')}
            message={t('Ask {name} how things go, today or on a day to come.', { name })}
            actionLabel={t('Send a questionnaire')}
            onAction={() => setAssigning(true)}
          />
        </Card>
      )}
      {shown && shown.length > 0 && (
        <>
          <Card padding="p-4" hasButtons>
            {shown.map((form, place) => {
              const isHeld = held === form.id;
              const status = formStatusLine(form, detail.day, 'coach', language);
              const action = isHeld ? t('Finish editing') : t('Open answers');
              return (
                <View key={form.id}>
                  {place > 0 && <Separator />}
                  <View style={styles.form}>
                    <Text variant="label">{form.name}</Text>
                    <Text variant="bodySmall" color="textSecondary">
                      {form.isOnboarding ? t('{status} · New-client form', { status }) : t(status)}
                    </Text>
                    <FormRowAction
                      label={session.openingId === form.id ? t('Opening') : action}
                      accessibilityLabel={t('{action}: {name}', { action, name: form.name })}
                      disabled={(held !== undefined && !isHeld) || session.openingId !== null}
                      onPress={() =>
                        isHeld
                          ? session.resume()
                          : session.start(form.id, () => readFormAssignment(accountId, viewer, form.id))
                      }
                    />
                    {openError?.id === form.id && <Problem variant="bodySmall">{openError.message}</Problem>}
                  </View>
                </View>
              );
            })}
          </Card>
          <FormPager page={page} lastPage={forms.data?.pagination?.totalPages ?? 1} onPage={setPage} />
        </>
      )}
      {hasForms && <FormCalendar accountId={accountId} clientId={clientId} today={detail.day} />}
      <FormAssignmentSheet session={session} accountId={accountId} viewer={viewer} today={detail.day} />
      <AssignFormSheet
        visible={isAssigning}
        onClose={() => setAssigning(false)}
        accountId={accountId}
        clientId={clientId}
        clientName={name}
        today={detail.day}
        onNewForm={() => navigation.navigate('FeatureHub', { feature: 'coaches', tab: 'setup' })}
      />
    </Section>
  );
}

const styles = StyleSheet.create({ form: { paddingVertical: spacing.sm } });
