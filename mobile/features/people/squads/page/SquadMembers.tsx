import { removeCreatorSquadItem } from '@corvanta/shared/src/api/client/removeCreatorSquadItem.generated';
import { refusalCode } from '@corvanta/shared/src/coaching/coachingAssignments';
import type { CreatorSquadItem } from '@corvanta/shared/src/people/squads/CreatorSquad';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { Button } from '#/components/kit/Button';
import { LongList } from '#/components/lists/LongList';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { passIfGone } from '#/lib/client/apiErrors';
import { type KnownSquad, useRefreshSquads } from '../data/squadQueries';
import { MemberRow } from './MemberRow';

interface SquadMembersProps {
  squad: KnownSquad;
  onInvite: (() => void) | undefined;
}

/** Who belongs to a squad. Admins can take others out. */
export function SquadMembers({ squad, onInvite }: SquadMembersProps) {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const refresh = useRefreshSquads();
  const ownId = useAuth().authData?.userInfo?.creatorProfileId;
  const [isEditing, setEditing] = useState(false);
  const [asked, setAsked] = useState<{ id: string; name: string } | null>(null);
  const { creatorSquadId: squadId, isAdmin, creatorSquadItems = [] } = squad;

  const remove = async () => {
    if (!asked) return;
    setAsked(null);
    try {
      await removeCreatorSquadItem(squadId, asked.id, { once: {} }).catch(passIfGone);
      await refresh(squadId);
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(
        t('Remove failed'),
        refusalCode(failure) === 'gym_staff'
          ? t('Whoever works at this gym stays in its squad.')
          : t('Could not remove this member right now.'),
      );
    }
  };
  return (
    <>
      <LongList
        data={creatorSquadItems}
        keyExtractor={({ creatorProfileId }, index) => creatorProfileId ?? `m-${index}`}
        renderItem={({ item }: { item: CreatorSquadItem }) => {
          const { creatorProfileId: id } = item;
          const name = getCreatorDisplayName(item.creatorProfile, t('Creator'));
          return (
            <View style={styles.row}>
              <MemberRow
                member={item}
                onPress={
                  id ? () => navigation.navigate('CreatorProfile', { creatorProfileId: id }) : undefined
                }
              >
                {isEditing && id && id !== ownId && (
                  <IconHitboxButton
                    accessibilityLabel={t('Remove {name}', { name })}
                    onPress={() => setAsked({ id, name })}
                    style={styles.remove}
                  >
                    <Icon name="remove-circle-outline" color="error" />
                  </IconHitboxButton>
                )}
              </MemberRow>
            </View>
          );
        }}
        ListHeaderComponent={
          <View style={[styles.row, styles.head]}>
            {onInvite && (
              <Button
                flex={1}
                variant="secondary"
                icon="person-add-outline"
                title={t('Invite')}
                onPress={onInvite}
              />
            )}
            {isAdmin && creatorSquadItems.length > 1 && (
              <Button
                variant="secondary"
                title={isEditing ? t('Done') : t('Edit')}
                onPress={() => setEditing(!isEditing)}
              />
            )}
          </View>
        }
        extraData={isEditing}
        contentContainerStyle={{ paddingBottom: bottom + spacing['2xl'] }}
        onRefresh={() => refresh(squadId)}
      />
      <ConfirmDialog
        open={asked !== null}
        title={t('Remove {name}?', { name: asked?.name ?? '' })}
        description={t('They no longer see the chat, the posts and the board.')}
        confirmText={t('Remove')}
        destructive
        onConfirm={remove}
        onClose={() => setAsked(null)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: pageColumn,
  head: { flexDirection: 'row', gap: spacing.sm, paddingTop: spacing.sm, paddingBottom: spacing.md },
  remove: { width: 44, height: 44 },
});
