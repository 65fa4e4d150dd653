import type { Once } from '@corvanta/shared/src/api/client';
import { deleteCoachingContact } from '@corvanta/shared/src/api/client/deleteCoachingContact.generated';
import { importCoachingContacts } from '@corvanta/shared/src/api/client/importCoachingContacts.generated';
import { updateCoachingContact } from '@corvanta/shared/src/api/client/updateCoachingContact.generated';
import {
  COACH_CONTACT_FIELDS,
  type ContactField,
  isContactEmail,
} from '@corvanta/shared/src/coaching/practice/contactCsv';
import { refusalCode } from '@corvanta/shared/src/coaching/coachingAssignments';
import type { CoachingContact } from '@corvanta/shared/src/coaching/CoachingRecords';
import { isAlike } from '@corvanta/shared/src/utils/isAlike';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useDraft } from '#/components/draft/useDraft';
import { Problem } from '#/components/feedback/Problem';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLeaveSheet } from '#/components/sheet/sheetContexts';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getFailureStatus } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';

interface ContactSheetProps {
  /** Null for a new one. */
  contact: CoachingContact | null;
  visible: boolean;
  onClose: () => void;
  reload: () => Promise<unknown>;
}

/** Adds somebody to the list, or changes what is noted about them. */
export function ContactSheet({ contact, visible, onClose, ...props }: ContactSheetProps) {
  const { t } = useLocalization();
  const [shown, setShown] = useState(contact);
  if (visible && contact !== shown) setShown(contact);
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={shown ? t('Edit contact') : t('Add contact')}
      showCloseButton
      keyboardAvoiding
    >
      {shown ? <ContactEditor key={shown.id} contact={shown} {...props} /> : <ContactAdd {...props} />}
    </BottomSheet>
  );
}

type Fields = Record<ContactField, string>;

const EMPTY: Fields = { firstName: '', lastName: '', email: '', phone: '', assignedTrainerName: '' };

const toRequest = ({ email, ...texts }: Fields) => ({
  ...Object.fromEntries(Object.entries(texts).map(([field, text]) => [field, text.trim() || null])),
  email: email.trim().toLowerCase(),
});

interface FieldsProps {
  fields: Fields;
  without?: ContactField;
  onChange: (changes: Partial<Fields>) => void;
}

const KEYBOARDS = { email: 'email-address', phone: 'phone-pad' } as const;

function ContactFields({ fields, without, onChange }: FieldsProps) {
  const { t } = useLocalization();
  return COACH_CONTACT_FIELDS.filter(({ key }) => key !== without).map(({ key, label, maxLength }) => {
    const isPlain = key === 'email' || key === 'phone';
    return (
      <FormInput
        key={key}
        label={t(label)}
        value={fields[key]}
        onChangeText={(text) => onChange({ [key]: text })}
        maxLength={maxLength}
        autoCorrect={false}
        autoCapitalize={isPlain ? 'none' : 'words'}
        {...(isPlain && { keyboardType: KEYBOARDS[key] })}
        error={
          key === 'email' && fields.email.trim() && !isContactEmail(fields.email)
            ? t('Enter a valid email address.')
            : null
        }
      />
    );
  });
}

const Failure = ({ text }: { text: string | null }) => text && <Problem>{text}</Problem>;

/** What was sent without an answer, by its address: it may be on the list already. */
const unanswered = new Map<string, object>();

function ContactAdd({ reload }: Pick<ContactSheetProps, 'reload'>) {
  const { t } = useLocalization();
  const leave = useLeaveSheet();
  const { fields, change, forget, draftId } = useDraft('contact:new', EMPTY);
  const [problem, setProblem] = useState<string | null>(null);
  const { guard, isBusy } = useSubmitGuard(draftId);
  const add = () =>
    guard(async () => {
      setProblem(null);
      const contact = toRequest(fields);
      try {
        const { data } = await importCoachingContacts({ contacts: [contact] });
        if (data.imported === 0 && !isAlike(unanswered.get(contact.email), contact)) {
          haptics.error();
          setProblem(t('You already have a contact with that email address.'));
          return;
        }
        unanswered.delete(contact.email);
        haptics.success();
        toast.success(t('Contact added'));
        forget();
        leave();
        void reload();
      } catch (failure) {
        if (getFailureStatus(failure) === undefined) unanswered.set(contact.email, contact);
        setProblem(coachingErrorMessage(failure, t('Couldn’t add this contact. Try again.')));
      }
    });
  return (
    <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      <ContactFields fields={fields} without="assignedTrainerName" onChange={change} />
      <Text variant="bodySmall" color="textSecondary">
        {t(
          'Adding a contact saves their details to your private list. Nobody is invited until you choose Invite.',
        )}
      </Text>
      <Failure text={problem} />
      <Button
        size="lg"
        title={t('Add contact')}
        loading={isBusy}
        disabled={!isContactEmail(fields.email)}
        onPress={add}
      />
    </ScrollView>
  );
}

type EditorProps = Pick<ContactSheetProps, 'reload'> & { contact: CoachingContact };

const LONGEST_NOTES = 2000;

function ContactEditor({ contact, reload }: EditorProps) {
  const { t } = useLocalization();
  const leave = useLeaveSheet();
  const { id, version } = contact;
  const { fields, change, forget, draftId } = useDraft(`contact:${id}`, {
    email: contact.email,
    firstName: contact.firstName ?? '',
    lastName: contact.lastName ?? '',
    phone: contact.phone ?? '',
    assignedTrainerName: contact.assignedTrainerName ?? '',
    notes: contact.internalNotes ?? '',
  });
  const { notes, ...details } = fields;
  const [problem, setProblem] = useState<string | null>(null);
  const [hasConflict, setHasConflict] = useState(false);
  const [isRemoving, setRemoving] = useState(false);
  const { guard, isBusy } = useSubmitGuard(draftId);

  const run = (work: (once: Once) => Promise<unknown>, done: string, fallback: string) =>
    guard(async (once) => {
      setProblem(null);
      try {
        await work(once);
        forget();
        haptics.success();
        toast.success(done);
        leave();
        void reload();
      } catch (failure) {
        // What is written here builds on an older contact: it is read anew before anything is saved over it.
        if (refusalCode(failure) === 'contact_changed') setHasConflict(true);
        setProblem(coachingErrorMessage(failure, fallback));
      }
    });
  const save = () =>
    run(
      (once) =>
        updateCoachingContact(
          id,
          { ...toRequest(details), internalNotes: notes.trim() || null, expectedVersion: version },
          { once },
        ),
      t('Contact saved'),
      t('Couldn’t save this contact. Try again.'),
    );
  const remove = () => {
    setRemoving(false);
    return run(
      (once) => deleteCoachingContact(id, { expectedVersion: version }, { once }),
      t('Contact removed'),
      t('Couldn’t remove this contact. Try again.'),
    );
  };
  return (
    <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      <ContactFields fields={details} onChange={change} />
      <FormInput
        label={t('Notes for yourself')}
        value={notes}
        onChangeText={(text) => change({ notes: text })}
        maxLength={LONGEST_NOTES}
        multiline
      />
      <Failure text={problem} />
      {hasConflict ? (
        <Button
          size="lg"
          title={t('Show what it is now')}
          onPress={async () => {
            await reload();
            leave();
          }}
        />
      ) : (
        <Button
          size="lg"
          title={t('Save')}
          loading={isBusy}
          disabled={!isContactEmail(fields.email)}
          onPress={save}
        />
      )}
      <Button
        variant="outline"
        textColor="error"
        icon="trash-outline"
        title={t('Remove')}
        disabled={isBusy || hasConflict}
        onPress={() => setRemoving(true)}
      />
      <ConfirmDialog
        open={isRemoving}
        title={t('Remove this contact?')}
        description={t('They leave your list, with your notes about them.')}
        confirmText={t('Remove')}
        destructive
        onConfirm={remove}
        onClose={() => setRemoving(false)}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.md, padding: spacing.lg, paddingBottom: spacing.xl },
});
