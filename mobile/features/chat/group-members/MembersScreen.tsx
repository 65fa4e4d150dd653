import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { NamePromptSheet } from '#/components/inputs/NamePromptSheet';
import { ListItem } from '#/components/kit/ListItem';
import { LongList } from '#/components/lists/LongList';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { MAX_GROUP_TITLE_LENGTH } from '@corvanta/shared/src/chat/chatLimits';
import { useStorePart } from '#/hooks/useStorePart';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useChatLook } from '../conversation/useChatLook';
import { useLeaveRemoved } from '../conversation/useLeaveRemoved';
import { UserRow } from '../new-message/UserRow';
import type { ChatConversation, ChatUser } from '../store/ChatState';
import { describeChatFailure } from '../store/chatFailure';
import { chatStore, CURRENT_USER_ID } from '../store/chatStore';
import { leaveGroup, removeMember, renameGroup, setGroupAdmin } from '../store/conversations';
import { getUser, profileParamForUser, useConversation } from '../store/selectors';
import { AddPeopleSheet } from './AddPeopleSheet';

/** Who is in a group, and what its admins can do about that. */
export function MembersScreen() {
  const { t } = useLocalization();
  const { conversationId } = useRootRouteParams<'ChatMembers'>();
  const conversation = useConversation(conversationId);
  useLeaveRemoved(conversationId);
  return (
    <ThemedBackground>
      {conversation ? <Members conversation={conversation} /> : <ScreenHeader title={t('Members')} />}
    </ThemedBackground>
  );
}

function Members({ conversation }: { conversation: ChatConversation }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { id, title = '', memberIds, adminIds, squadId } = conversation;
  // The members of a squad's channel are the squad's.
  const isManaging = adminIds.includes(CURRENT_USER_ID) && !squadId;
  const [chosen, setChosen] = useState<ChatUser | null>(null);
  const [open, setOpen] = useState<'menu' | 'name' | 'add' | 'leave' | null>(null);
  const close = () => setOpen(null);
  const orTell = (work: Promise<unknown>) =>
    work.catch((failure: unknown) => toast.error(t("That didn't work"), describeChatFailure(failure)));
  const isAdmin = chosen !== null && adminIds.includes(chosen.id);

  return (
    <>
      <ScreenHeader
        title={title || t('Members')}
        right={
          isManaging && (
            <ScreenHeaderButton
              icon="pencil-outline"
              size={21}
              accessibilityLabel={t('Rename the group')}
              onPress={() => setOpen('name')}
            />
          )
        }
      />
      <LongList
        data={memberIds}
        keyExtractor={(memberId) => memberId}
        extraData={adminIds}
        renderItem={({ item }) => (
          <Member
            userId={item}
            isAdmin={adminIds.includes(item)}
            canManage={isManaging}
            onManage={(user) => {
              setChosen(user);
              setOpen('menu');
            }}
          />
        )}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          isManaging ? (
            <ListItem icon="person-add-outline" title={t('Add people')} onPress={() => setOpen('add')} />
          ) : null
        }
        ListFooterComponent={
          squadId ? null : (
            <ListItem
              icon="exit-outline"
              title={t('Leave the group')}
              iconColor="danger"
              titleColor="danger"
              onPress={() => setOpen('leave')}
            />
          )
        }
      />
      <SheetMenu
        visible={open === 'menu'}
        onClose={close}
        title={chosen?.displayName}
        items={[
          {
            title: isAdmin ? t('No longer an admin') : t('Make an admin'),
            icon: 'shield-outline',
            onPress: () => chosen && orTell(setGroupAdmin(id, chosen.id, !isAdmin)),
          },
          {
            title: t('Remove from the group'),
            icon: 'person-remove-outline',
            destructive: true,
            onPress: () => chosen && orTell(removeMember(id, chosen.id)),
            confirm: {
              title: t('Remove {name}?', { name: chosen?.displayName ?? '' }),
              message: t('They lose all that was written, also if you add them again.'),
              confirmLabel: t('Remove'),
            },
          },
        ]}
      />
      <NamePromptSheet
        visible={open === 'name'}
        title={t('Rename the group')}
        initialValue={title}
        maxLength={MAX_GROUP_TITLE_LENGTH}
        onClose={close}
        onSubmit={(name) => void orTell(renameGroup(id, name))}
      />
      <AddPeopleSheet visible={open === 'add'} conversation={conversation} onClose={close} />
      <ConfirmDialog
        destructive
        open={open === 'leave'}
        title={t('Leave this group?')}
        description={t('Only an admin can bring you back.')}
        confirmText={t('Leave', 'group')}
        onClose={close}
        onConfirm={() => {
          close();
          void orTell(leaveGroup(id));
          navigation.popTo('MainTabs');
        }}
      />
    </>
  );
}

interface MemberProps {
  userId: string;
  isAdmin: boolean;
  canManage: boolean;
  onManage: (user: ChatUser) => void;
}

function Member({ userId, isAdmin, canManage, onManage }: MemberProps) {
  const { t } = useLocalization();
  const { ink } = useChatLook();
  const navigation = useRootStackNavigation();
  const user = useStorePart(chatStore, (state) => getUser(state, userId));
  const isSelf = userId === CURRENT_USER_ID;
  const isManaged = canManage && !isSelf;
  const profile = profileParamForUser(user);
  const showProfile = profile && (() => navigation.navigate('CreatorProfile', profile));
  return (
    <UserRow
      user={user}
      subtitle={isSelf ? t('You') : `@${user.username}`}
      onPress={isManaged ? () => onManage(user) : showProfile}
      right={
        <View style={styles.marks}>
          {isAdmin && (
            <Text variant="tabLabel" color={ink} style={styles.admin}>
              {t('Admin')}
            </Text>
          )}
          {isManaged && <Icon name="ellipsis-horizontal" size={18} color="textTertiary" />}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  list: { ...pageColumn, paddingHorizontal: 0, paddingBottom: spacing.xl },
  marks: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  admin: { fontWeight: '700' },
});
