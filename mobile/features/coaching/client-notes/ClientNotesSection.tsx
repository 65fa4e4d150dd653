import type { ClientNote } from '@corvanta/shared/src/coaching/client/ClientNote';
import { isNoteDay } from '@corvanta/shared/src/coaching/client/clientNotes';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { AddButton } from '#/components/press/AddButton';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Section } from '#/components/rows/Section';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useLocalization } from '#/lib/localization/useLocalization';
import { TextAction } from '../client-profile/SheetParts';
import type { ClientCardProps } from '../data/clientPlaces';
import { RetryNotice } from '../data/RetryNotice';
import { NoteEditorSheet } from './NoteEditorSheet';
import { useClientNoteJournal } from './useClientNoteJournal';

/** What the coach has written down. Nobody else reads it. */
export function ClientNotesSection({ clientId, detail }: ClientCardProps) {
  const { t } = useLocalization();
  const journal = useClientNoteJournal(clientId);
  const [menuOf, setMenuOf] = useState<ClientNote | null>(null);
  const { notes, paging, notice, hasUnfinished } = journal;
  const shown = notes.data?.data.notes;
  const name = detail.relationship.client.displayName;
  return (
    <Section
      title={paging.archived ? t('Archived notes') : t('Notes')}
      detail={t('Only you read them.')}
      action={
        <AddButton
          accessibilityLabel={hasUnfinished ? t('Go on with your unfinished note') : t('New note')}
          onPress={journal.openNew}
        />
      }
    >
      {notice && (
        <LiveRegion role="alert">
          <Card variant="outline" style={styles.notice}>
            <Text>{notice}</Text>
            {hasUnfinished && (
              <Button variant="secondary" title={t('Go on writing')} onPress={journal.openNew} />
            )}
          </Card>
        </LiveRegion>
      )}
      {hasUnfinished && !notice && (
        <Card padding="p-3" onPress={journal.openNew} style={styles.row}>
          <Icon name="create-outline" size={20} color="textSecondary" />
          <View style={styles.texts}>
            <Text variant="label">{t('Not saved yet')}</Text>
            <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
              {journal.draft?.title?.trim() || journal.draft?.body.trim()}
            </Text>
          </View>
        </Card>
      )}
      {!shown && notes.error && (
        <RetryNotice message={t('The notes could not be loaded')} onRetry={() => notes.mutate()} />
      )}
      {!shown && !notes.error && <Bone height={96} borderRadius={20} />}
      {shown?.length === 0 && !hasUnfinished && (
        <Card>
          <EmptyState
            compact
            icon="document-text-outline"
            title={paging.archived ? t('Nothing archived') : t('No notes yet')}
            message={
              paging.archived
                ? undefined
                : t('Write down what {name} tells you, while you remember it.', { name })
            }
            {...(!paging.archived && { actionLabel: t('Write a note'), onAction: journal.openNew })}
          />
        </Card>
      )}
      {shown?.map((note) => (
        <NoteCard
          key={note.id}
          note={note}
          onPress={note.archivedAt ? undefined : () => journal.openEdit(note)}
          onMore={() => setMenuOf(note)}
        />
      ))}
      <View style={styles.footer}>
        <TextAction
          label={paging.archived ? t('Back to your notes') : t('Show archived notes')}
          onPress={() => journal.showArchived(!paging.archived)}
        />
        <View style={styles.pages}>
          {paging.page > 1 && (
            <TextAction label={t('Newer')} onPress={() => journal.goToPage(paging.page - 1)} />
          )}
          {journal.hasOlder && (
            <TextAction label={t('Older')} onPress={() => journal.goToPage(paging.page + 1)} />
          )}
        </View>
      </View>
      <SheetMenu
        visible={menuOf !== null}
        onClose={() => setMenuOf(null)}
        title={menuOf?.title ?? t('Note')}
        items={
          menuOf
            ? [
                !menuOf.archivedAt && {
                  icon: menuOf.isPinned ? 'pin' : 'pin-outline',
                  title: menuOf.isPinned ? t('Unpin') : t('Pin to the top'),
                  onPress: () => journal.changeRow(menuOf, 'pin'),
                },
                {
                  icon: menuOf.archivedAt ? 'arrow-undo-outline' : 'archive-outline',
                  title: menuOf.archivedAt ? t('Restore') : t('Archive'),
                  onPress: () => journal.changeRow(menuOf, 'archive'),
                },
              ]
            : []
        }
      />
      <NoteEditorSheet journal={journal} />
    </Section>
  );
}

interface NoteCardProps {
  note: ClientNote;
  onPress: (() => void) | undefined;
  onMore: () => void;
}

function NoteCard({ note, onPress, onMore }: NoteCardProps) {
  const { t } = useLocalization();
  const { title, body, isPinned } = note;
  return (
    <Card padding="p-4" onPress={onPress} hasButtons style={styles.note}>
      <View style={styles.head}>
        {isPinned && <Icon name="pin" size={14} color="primary" />}
        <Text variant="bodySmall" color="textTertiary" style={styles.texts}>
          <NoteDay day={note.noteDate} />
        </Text>
        <IconHitboxButton accessibilityLabel={t('More about this note')} onPress={onMore}>
          <Icon name="ellipsis-horizontal" size={20} color="textTertiary" />
        </IconHitboxButton>
      </View>
      {title && <Text variant="h4">{title}</Text>}
      <Text numberOfLines={6}>{body}</Text>
    </Card>
  );
}

function NoteDay({ day }: { day: string }) {
  const { language } = useLocalization();
  return isNoteDay(day)
    ? calendarDayText(day, language, { weekday: 'short', day: 'numeric', month: 'short', year: 'numeric' })
    : day;
}

const styles = StyleSheet.create({
  notice: { gap: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  note: { gap: spacing.xs },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  footer: { flexDirection: 'row', justifyContent: 'space-between' },
  pages: { flexDirection: 'row', gap: spacing.lg },
});
