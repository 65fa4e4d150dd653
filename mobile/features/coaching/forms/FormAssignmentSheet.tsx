import type { CoachingFormAssignment } from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { formAnswerText } from '@corvanta/shared/src/coaching/forms/coachingForms';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Problem } from '#/components/feedback/Problem';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DraftConflictNotice } from '../drafts/DraftConflictNotice';
import { FormAnswerFields } from './FormAnswerFields';
import { FormAnswerSummary } from './FormAnswerSummary';
import { FormNotice } from './FormControls';
import type { FormViewer } from './formReads';
import { formReadOnlyReason, formStatusLine } from './formWording';
import { useAnswers } from './useAnswers';
import type { FormSession, FormSessionState } from './useFormSession';

interface FormAssignmentSheetProps {
  session: FormSessionState<CoachingFormAssignment>;
  accountId: string;
  viewer: FormViewer;
  /** In the client's calendar. */
  today: string;
  readOnly?: boolean;
}

/** One client's questionnaire, to answer or to read. Closing it keeps what isn't saved. */
export function FormAssignmentSheet(props: FormAssignmentSheetProps) {
  const { t, language } = useLocalization();
  const { session: state, viewer, today } = props;
  // It still stands there while the sheet slides away.
  const [shown, setShown] = useState(state.session);
  if (state.session && state.session !== shown) setShown(state.session);
  // What can't be sent any more is neither open nor waiting.
  const hasStatus = shown && !(props.readOnly && shown.data.status === 'PENDING');
  return (
    <BottomSheet
      visible={state.open}
      onClose={state.close}
      title={shown?.data.name ?? ''}
      subtitle={hasStatus ? t(formStatusLine(shown.data, today, viewer.role, language)) : undefined}
      showCloseButton
      keyboardAvoiding
    >
      {shown && <Answering key={shown.visit} {...props} shown={shown} />}
    </BottomSheet>
  );
}

interface AnsweringProps extends FormAssignmentSheetProps {
  shown: FormSession<CoachingFormAssignment>;
}

function Answering({ session, accountId, viewer, today, readOnly = false, shown }: AnsweringProps) {
  const { t, language } = useLocalization();
  const form = shown.data;
  const isLive = session.session?.visit === shown.visit;
  const writing = useAnswers({ form, isLive, accountId, viewer, session });
  const isClient = viewer.role === 'client';
  const isSubmitted = form.status === 'SUBMITTED';
  const [isEditing, setEditing] = useState((isClient && !isSubmitted) || writing.isDirty);
  const reason = formReadOnlyReason(form, today, viewer.role, language);
  const isClosed = readOnly || reason !== null;
  const asked = form.blocks.filter(({ kind }) => kind !== 'PARAGRAPH');
  /** Nobody takes it any more, and whoever wrote it may still want it. */
  const isLeftOver = isClosed && writing.isDirty;
  // It stands where people look: at the top when they come back, and beside the button that they have pressed.
  const [wasStale] = useState(writing.hasConflict);
  const conflict = writing.hasConflict && !isClosed && (
    <DraftConflictNotice
      message={t('Somebody has saved other answers since you began, perhaps you on another phone.')}
      onKeep={writing.keepMine}
      onLoad={writing.loadSaved}
    />
  );
  const done = asked.filter((block) => formAnswerText(block, writing.answers) !== null).length;
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      {reason && <FormNotice>{t(reason)}</FormNotice>}
      {isLeftOver && (
        <Text variant="bodySmall" color="textSecondary">
          {t('What you wrote last hasn’t been sent. It stays on this phone, and you can read it here.')}
        </Text>
      )}
      {wasStale && conflict}
      {isEditing && !isClosed ? (
        <FormAnswerFields
          blocks={form.blocks}
          answers={writing.answers}
          onChange={writing.change}
          disabled={writing.isBusy}
        />
      ) : (
        <FormAnswerSummary blocks={form.blocks} answers={isLeftOver ? writing.answers : form.answers} />
      )}
      {!wasStale && conflict}
      {writing.problem && !conflict && !reason && <Problem align="center">{writing.problem}</Problem>}
      {!isClosed && !isEditing && (
        <Button
          size="lg"
          variant="secondary"
          title={form.answers.length > 0 ? t('Change the answers') : t('Answer for your client')}
          onPress={() => setEditing(true)}
        />
      )}
      {!isClosed && isEditing && (
        <View style={styles.buttons}>
          <Text variant="bodySmall" color="textSecondary" align="center">
            {t('{done} of {count} answered', { done, count: asked.length })}
          </Text>
          <Button
            size="lg"
            title={isClient ? (isSubmitted ? t('Send changes') : t('Send to your coach')) : t('Save answers')}
            loading={writing.isBusy}
            disabled={writing.hasConflict || ((isSubmitted || !isClient) && !writing.isDirty)}
            onPress={() => writing.save(isClient)}
          />
          {isClient && !isSubmitted && (
            <Button
              size="lg"
              variant="secondary"
              title={t('Save, and go on later')}
              disabled={writing.isBusy || writing.hasConflict || !writing.isDirty}
              onPress={() => writing.save(false)}
            />
          )}
        </View>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.xl, padding: spacing.lg, paddingBottom: spacing.xl },
  buttons: { gap: spacing.sm },
});
