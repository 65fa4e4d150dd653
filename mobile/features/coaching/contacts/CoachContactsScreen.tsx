import type { CoachingContact } from '@corvanta/shared/src/coaching/CoachingRecords';
import type { CoachingContactInvitationStatusEnum } from '@corvanta/shared/src/api/valueSets/coachingContactInvitationStatusEnum.generated';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { BottomBar } from '#/components/docked/BottomBar';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SearchInput } from '#/components/inputs/SearchInput';
import { Avatar } from '#/components/kit/Avatar';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { LongList } from '#/components/lists/LongList';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useCoachingAccountId } from '../data/coachingAccount';
import { CoachingGuideButton } from '../data/CoachingGuideButton';
import { useDelayedSearch } from '../forms/useDelayedSearch';
import { requestCoachInvite } from '../links/coachInvites';
import { ContactImportSheet } from './ContactImportSheet';
import { ContactSheet } from './ContactSheet';
import { useContacts } from './useContacts';

/** The people whom a coach has noted down. Another account begins with nothing of the first one's. */
export const CoachContactsScreen = () => <Contacts key={useCoachingAccountId() ?? 'signed-out'} />;

type Open = { sheet: 'add' | 'import' } | { sheet: 'edit'; contact: CoachingContact } | null;

export const contactName = ({ firstName, lastName, email }: CoachingContact) =>
  [firstName, lastName].filter(Boolean).join(' ') || email;

function Contacts() {
  const { t } = useLocalization();
  const { typed, setTyped, search } = useDelayedSearch();
  const [open, setOpen] = useState<Open>(null);
  const { contacts, hasFailed, refresh, loadMore } = useContacts(search);
  return (
    <ThemedBackground>
      <ScreenHeader title={t('Contacts')} right={<CoachingGuideButton topic="contacts" />} />
      <LongList
        data={contacts ?? []}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          contacts?.length || typed ? (
            <View style={styles.search}>
              <SearchInput
                placeholder={t('Search your contacts')}
                value={typed}
                onChangeText={setTyped}
                onClear={() => setTyped('')}
              />
            </View>
          ) : null
        }
        ListEmptyComponent={
          <View style={styles.search}>
            {hasFailed ? (
              <ErrorState title={t('Your contacts could not be loaded')} onRetry={refresh} />
            ) : !contacts ? (
              [0, 1, 2, 3].map((place) => <Bone key={place} height={56} borderRadius={16} />)
            ) : search ? (
              <EmptyState icon="search-outline" title={t('Nothing found for “{query}”', { query: search })} />
            ) : (
              <EmptyState
                icon="book-outline"
                title={t('People who may become clients')}
                message={t('A private list. Nobody is invited by standing on it.')}
              />
            )}
          </View>
        }
        renderItem={({ item }) => (
          <View style={styles.column}>
            <ContactRow contact={item} onOpen={(contact) => setOpen({ sheet: 'edit', contact })} />
          </View>
        )}
        contentContainerStyle={styles.list}
        onEndReached={loadMore}
        onRefresh={refresh}
      />
      <BottomBar row>
        <Button
          size="lg"
          variant="secondary"
          title={t('Import')}
          onPress={() => setOpen({ sheet: 'import' })}
        />
        <Button
          size="lg"
          flex={1}
          icon="add"
          title={t('Add contact')}
          onPress={() => setOpen({ sheet: 'add' })}
        />
      </BottomBar>
      <ContactSheet
        contact={open?.sheet === 'edit' ? open.contact : null}
        visible={open?.sheet === 'edit' || open?.sheet === 'add'}
        onClose={() => setOpen(null)}
        reload={refresh}
      />
      <ContactImportSheet
        visible={open?.sheet === 'import'}
        onImported={() => void refresh()}
        onClose={() => setOpen(null)}
      />
    </ThemedBackground>
  );
}

const STATUS: Readonly<Record<CoachingContactInvitationStatusEnum, Phrase | null>> = {
  NONE: null,
  SENT: phrase('Invited'),
  ACCEPTED: phrase('Your client'),
  DECLINED: phrase('Said no'),
};

interface ContactRowProps {
  contact: CoachingContact;
  onOpen: (contact: CoachingContact) => void;
}

const ContactRow = memo(function ContactRow({ contact, onOpen }: ContactRowProps) {
  const { t } = useLocalization();
  const name = contactName(contact);
  const { email, invitationStatus } = contact;
  const status = STATUS[invitationStatus];
  return (
    <View style={styles.row}>
      <PressableOpacity accessibilityLabel={name} onPress={() => onOpen(contact)} style={styles.person}>
        <Avatar name={name} isNamed size={40} />
        <View style={styles.texts}>
          <Text variant="label" numberOfLines={1}>
            {name}
          </Text>
          <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
            {email}
          </Text>
        </View>
      </PressableOpacity>
      {status ? (
        <Text variant="bodySmall" color="textSecondary">
          {t(status)}
        </Text>
      ) : (
        <Button
          variant="secondary"
          title={t('Invite')}
          accessibilityLabel={t('Invite {name}', { name })}
          onPress={() => requestCoachInvite({ email })}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  column: pageColumn,
  search: { ...pageColumn, gap: spacing.sm, paddingVertical: spacing.sm },
  list: { paddingBottom: spacing['2xl'] },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 64 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 56 },
  texts: { flex: 1 },
});
