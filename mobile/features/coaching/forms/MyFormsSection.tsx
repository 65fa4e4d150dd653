import type { CoachingFormAssignment } from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { Problem } from '#/components/feedback/Problem';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useCoachingAccountId } from '../data/coachingAccount';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { RetryNotice } from '../data/RetryNotice';
import { useCoachingLiveQuery } from '../data/useCoachingSession';
import { useExistingPage } from '../data/useExistingPage';
import { coachDrafts } from '../drafts/coachDrafts';
import { FormAssignmentSheet } from './FormAssignmentSheet';
import { FormPager } from './FormControls';
import { readFormAssignment, useMyCoachingForms } from './formReads';
import { formStatusLine } from './formWording';
import { hasAnswersDraft } from './useAnswers';
import { useFormSession } from './useFormSession';

interface MyFormsProps {
  heading: string;
  readOnly?: boolean;
  showEmpty?: boolean;
}

/** What the coach has asked the person who is signed in. */
export function MyFormsSection(props: MyFormsProps) {
  const accountId = useCoachingAccountId();
  return accountId && <MyForms key={`${accountId}:${props.readOnly}`} {...props} accountId={accountId} />;
}

const ME = { role: 'client' } as const;

function MyForms({
  accountId,
  heading,
  readOnly = false,
  showEmpty = false,
}: MyFormsProps & { accountId: string }) {
  const { t, language } = useLocalization();
  const today = useToday();
  const drafts = useExternalStore(coachDrafts);
  const [page, setPage] = useState(1);
  const forms = useMyCoachingForms(accountId, { page, query: useCoachingLiveQuery() });
  useExistingPage({
    page,
    pages: forms.data?.pagination?.totalPages,
    forget: () => forms.mutate(undefined, { revalidate: false }),
    onPage: setPage,
  });
  const session = useFormSession<CoachingFormAssignment>((failure) =>
    coachingErrorMessage(failure, t('This form could not be opened. Try again.')),
  );
  const shown = forms.data?.data ?? [];
  if (!forms.error && shown.length === 0 && page === 1 && !session.session && !showEmpty) return null;
  const held = session.dirty ? session.session?.id : undefined;
  // What is begun stays on the device, so that another can be opened meanwhile.
  const open = ({ id }: CoachingFormAssignment) =>
    held === id ? session.resume() : session.start(id, () => readFormAssignment(accountId, ME, id));
  const statusOf = (form: CoachingFormAssignment) => {
    if (readOnly && form.status === 'PENDING') return phrase('Not sent');
    return form.canEdit && hasAnswersDraft(drafts, form.id)
      ? phrase('Finish editing')
      : formStatusLine(form, today, 'client', language);
  };
  return (
    <Section title={heading}>
      {forms.error && shown.length === 0 && (
        <RetryNotice message={t('Your forms could not be loaded')} onRetry={() => forms.mutate()} />
      )}
      {showEmpty && !forms.error && shown.length === 0 && (
        <Text color="textTertiary">{t('Your coach hasn’t asked anything yet.')}</Text>
      )}
      {shown.map((form) => {
        const isWaiting = form.status === 'PENDING' && form.canEdit && !readOnly;
        return (
          <Card key={form.id} padding="p-3" onPress={() => open(form)} style={styles.card}>
            <Icon
              name={form.status === 'SUBMITTED' ? 'checkmark-circle' : 'document-text-outline'}
              size={24}
              color={isWaiting ? 'primaryText' : 'textSecondary'}
            />
            <View style={styles.texts}>
              <Text variant="h4" numberOfLines={2}>
                {form.name}
              </Text>
              <Text variant="bodySmall" color="textSecondary">
                {t(statusOf(form))}
              </Text>
              {session.openError?.id === form.id && (
                <Problem variant="bodySmall">{session.openError.message}</Problem>
              )}
            </View>
            {session.openingId === form.id ? (
              <LoadingSpinner size="small" minHeight={20} />
            ) : (
              <Icon name="chevron-forward" size={20} color="textTertiary" />
            )}
          </Card>
        );
      })}
      <FormPager page={page} lastPage={forms.data?.pagination?.totalPages ?? 1} onPage={setPage} />
      <FormAssignmentSheet
        session={session}
        accountId={accountId}
        viewer={ME}
        today={today}
        readOnly={readOnly}
      />
    </Section>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
