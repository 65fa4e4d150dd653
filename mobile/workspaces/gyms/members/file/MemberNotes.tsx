import { addOrgMemberNote } from '@corvanta/shared/src/api/client/addOrgMemberNote.generated';
import { deleteOrgMemberNote } from '@corvanta/shared/src/api/client/deleteOrgMemberNote.generated';
import { agoLabel } from '@corvanta/shared/src/gyms/agoLabel';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { MemberFile, MemberNote } from '@corvanta/shared/src/gyms/members/MemberFile';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Section } from '#/components/rows/Section';
import { Separator } from '#/components/rows/Separator';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ProblemLine } from '../../data/ProblemLine';
import { useGymWrite } from '../../data/useGymWrite';
import { useRefreshOrg } from '../../data/useRefreshOrg';

interface MemberNotesProps {
  org: LiveOrg;
  file: MemberFile;
  canWrite: boolean;
  /** What is being typed. It outlives this part of the file. */
  draft: NoteDraft;
  onDraft: (draft: NoteDraft) => void;
}

export type NoteDraft = Pick<MemberNote, 'body' | 'pinned'>;

export const EMPTY_NOTE: NoteDraft = { body: '', pinned: false };

/** What the staff tell each other about a member. */
export function MemberNotes({ org, file, canWrite, draft, onDraft }: MemberNotesProps) {
  const { t } = useLocalization();
  const { body, pinned } = draft;
  const [asked, setAsked] = useState<MemberNote | null>(null);
  const refresh = useRefreshOrg(org.orgId);
  const { write, isBusy, problem } = useGymWrite();
  if (!canWrite && file.notes.length === 0) return null;

  const saveNote = () => {
    const note = { body: body.trim(), pinned };
    if (!note.body) return;
    void write(
      (once) => addOrgMemberNote(org.orgId, file.memberId, note, { once }),
      t('Could not save note'),
      async () => {
        onDraft(EMPTY_NOTE);
        haptics.success();
        toast.success(pinned ? t('Note pinned to the top') : t('Staff note saved'));
        await refresh();
      },
    );
  };
  const remove = ({ noteId }: MemberNote) =>
    write(
      () => deleteOrgMemberNote(org.orgId, file.memberId, noteId),
      t('Couldn’t delete that note. Try again.'),
      async () => {
        haptics.selection();
        toast.success(t('Note deleted'));
        await refresh();
      },
    );

  return (
    <Section title={t('Staff notes')} detail={t('Only the team sees them.')}>
      <Card style={styles.card}>
        {canWrite && (
          <>
            <FormInput
              accessibilityLabel={t('New note')}
              placeholder={t('What should the others know?')}
              value={body}
              onChangeText={(text) => onDraft({ body: text, pinned })}
              maxLength={2000}
              multiline
              numberOfLines={2}
            />
            {body.trim() !== '' && (
              <>
                <SettingsSwitchRow
                  title={t('Pin to the top')}
                  value={pinned}
                  onValueChange={(value) => onDraft({ body, pinned: value })}
                  paddingHorizontal={0}
                  paddingVertical={0}
                />
                <Button variant="secondary" title={t('Save note')} loading={isBusy} onPress={saveNote} />
              </>
            )}
            <ProblemLine text={problem} />
          </>
        )}
        {file.notes.map((note, place) => (
          <View key={note.noteId} style={styles.note}>
            {(canWrite || place > 0) && <Separator />}
            <View style={styles.head}>
              {note.pinned && <Icon name="pin" size={14} color="primary" />}
              <Text variant="label" numberOfLines={1} style={styles.author}>
                {note.authorName}
              </Text>
              <Text variant="caption" color="textTertiary" style={styles.age}>
                {note.pinned
                  ? t('Pinned · {ago}', { ago: agoLabel(note.createdAt) })
                  : t(agoLabel(note.createdAt))}
              </Text>
              {canWrite && (
                <IconHitboxButton
                  accessibilityLabel={t('Delete note by {name}', { name: note.authorName })}
                  disabled={isBusy}
                  onPress={() => setAsked(note)}
                >
                  <Icon name="trash-outline" size={16} color="textTertiary" />
                </IconHitboxButton>
              )}
            </View>
            <Text>{note.body}</Text>
          </View>
        ))}
      </Card>
      <ConfirmDialog
        open={asked !== null}
        title={t('Delete this note?')}
        description={t('It goes for the whole team.')}
        confirmText={t('Delete')}
        destructive
        onConfirm={() => {
          setAsked(null);
          if (asked) void remove(asked);
        }}
        onClose={() => setAsked(null)}
      />
    </Section>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  note: { gap: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  author: { flexShrink: 1 },
  age: { flex: 1 },
});
