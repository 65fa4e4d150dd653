/*
 * Draws the bottom sheet in which one client note is written. It holds no note text of its own:
 * the fields read journal.draft and pass each edit to journal.change as a partial update, so the
 * draft in the journal is the single source for what is shown and what is saved. The one state
 * kept here is whether the date row is unfolded. Saving, reloading, discarding and copying to a
 * new note are journal calls, and the draft that comes back from them decides which parts of the
 * sheet appear.
 */
import { CLIENT_NOTE_LIMITS } from '@corvanta/shared/src/coaching/client/clientNotes';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DateRow } from '../data/DateRow';
import type { NoteProblem } from './noteDraft';
import type { useClientNoteJournal } from './useClientNoteJournal';

/**
 * Keyed by the full NoteProblem union, so a problem added to that type fails to compile until it
 * has words here. The phrases are translated at render time with t, because no localization is at
 * hand at module level.
 */
const PROBLEMS: Record<NoteProblem, ReturnType<typeof phrase>> = {
  conflict: phrase('This note has changed somewhere else since you opened it.'),
  archived: phrase('This note was archived somewhere else.'),
  missing: phrase('This note is no longer there.'),
};

/** Writes one note. Closing it keeps what isn't saved. */
export function NoteEditorSheet({ journal }: { journal: ReturnType<typeof useClientNoteJournal> }) {
  const { t } = useLocalization();
  // Kept outside the draft because it only concerns the display; unfolding the date row must not
  // count as a change to save.
  const [isDating, setDating] = useState(false);
  const { draft, message, isBusy, change } = journal;
  // The sheet needs both isOpen and a draft, so setting the draft to null hides it as well. A
  // conflict offers the server's copy, while an archived or missing note has no usable copy to
  // load and offers discarding instead. The button that looks for a saved copy sits inside the
  // message block, so typing, which clears the message, removes it too. Save stays disabled while
  // a problem stands; an unconfirmed draft still counts as unfinished, so it can be sent again
  // without another edit.
  return (
    <BottomSheet
      visible={journal.isOpen && draft !== null}
      onClose={journal.close}
      title={draft?.version === null ? t('New note') : t('Edit note')}
      showCloseButton
      keyboardAvoiding
    >
      {draft && (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
          {draft.problem && (
            <LiveRegion role="alert">
              <Card variant="outline" style={styles.problem}>
                <Text>{t(PROBLEMS[draft.problem])}</Text>
                <Button
                  variant="secondary"
                  title={t('Keep mine as a new note')}
                  onPress={journal.keepAsNew}
                />
                {draft.problem === 'conflict' ? (
                  <Button
                    variant="outline"
                    title={t('Load the saved one, and lose my text')}
                    loading={isBusy}
                    onPress={journal.reload}
                  />
                ) : (
                  <Button variant="outline" title={t('Discard my text')} onPress={journal.discard} />
                )}
              </Card>
            </LiveRegion>
          )}
          <FormInput
            label={t('Title')}
            placeholder={t('Optional')}
            maxLength={CLIENT_NOTE_LIMITS.title}
            value={draft.title ?? ''}
            onChangeText={(title) => change({ title })}
          />
          <FormInput
            label={t('Note')}
            placeholder={t('What did you talk about?')}
            multiline
            numberOfLines={7}
            maxLength={CLIENT_NOTE_LIMITS.body}
            value={draft.body}
            onChangeText={(body) => change({ body })}
          />
          <DateRow
            label={t('About this day')}
            value={draft.noteDate}
            isOpen={isDating}
            onToggle={() => setDating(!isDating)}
            onChange={(noteDate) => {
              // The date goes into the draft first, then the row folds up, so one choice completes
              // the step without a second tap.
              change({ noteDate });
              setDating(false);
            }}
          />
          <SettingsSwitchRow
            title={t('Pin to the top')}
            value={draft.isPinned}
            onValueChange={(isPinned) => change({ isPinned })}
            paddingHorizontal={0}
          />
          {message && (
            <LiveRegion role="alert" style={styles.message}>
              <Text color={message.kind === 'error' ? 'error' : 'textSecondary'} align="center">
                {message.text}
              </Text>
              {draft.unconfirmed && (
                <Button
                  variant="outline"
                  title={t('Look whether it was saved')}
                  loading={isBusy}
                  onPress={journal.reload}
                />
              )}
            </LiveRegion>
          )}
          <Button
            size="lg"
            title={t('Save')}
            loading={isBusy}
            disabled={draft.problem !== null || !journal.hasUnfinished}
            onPress={journal.save}
          />
        </ScrollView>
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.lg, padding: spacing.lg, paddingBottom: spacing.xl },
  problem: { gap: spacing.sm },
  message: { gap: spacing.md },
});
