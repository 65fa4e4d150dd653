import type { CreatorSquad } from '@corvanta/shared/src/people/squads/CreatorSquad';
import {
  buildSquadStarterChecklist,
  type SquadStarterId,
} from '@corvanta/shared/src/people/squads/squadStarter';
import { addDaysYmd, todayIso } from '@corvanta/shared/src/utils/localDay';
import { Fragment, useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { chatStore, CURRENT_USER_ID } from '#/features/chat/store/chatStore';
import { Card } from '#/components/kit/Card';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { Separator } from '#/components/rows/Separator';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { observeLocalDiaryEntriesInRange } from '#/db/nutrition/nutritionTables';
import { useLive } from '#/hooks/useLive';
import { useStorePart } from '#/hooks/useStorePart';
import { useGetBuddyLeaderboard } from '#/lib/api/hooks/useGetBuddyLeaderboard.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useIsWorkspaceEnabled } from '#/shell/visibility/workspaceVisibility';
import { STARTER_STEPS } from './starterSteps.table';
import { useStarterFlag } from './starterFlag';

interface SquadStarterChecklistProps {
  squad: CreatorSquad;
  squadId: string;
  /** Missing for whoever may not invite. */
  onInvite: (() => void) | undefined;
  onChat: () => void;
  /** Called once it is known whether anything is left to do. */
  onKnown: () => void;
}

const observeLatestMeals = () => observeLocalDiaryEntriesInRange(addDaysYmd(todayIso(), -30), todayIso());

/** The first steps of a new member, until they are done or put away. */
export function SquadStarterChecklist({
  squad,
  squadId,
  onInvite,
  onChat,
  onKnown,
}: SquadStarterChecklistProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const userInfo = useAuth().authData?.userInfo;
  const { isDone, finish } = useStarterFlag(userInfo?.userId, squadId);
  const { own, isRead } = useOwnYear(squadId, isDone === false);
  const nutritionEnabled = useIsWorkspaceEnabled('nutrition');
  const { value: meals } = useLive(useMemo(() => observeLatestMeals(), []));
  const chat = useStarterFlag(userInfo?.userId, squadId, 'chat');
  // Only those messages are there that were loaded since the app's start.
  const hasMessage = useStorePart(chatStore, ({ conversations, messagesByConversation }) => {
    const channel = Object.values(conversations).find((one) => one.squadId === squadId);
    const messages = channel && messagesByConversation[channel.id];
    return messages?.some(({ senderId, kind }) => senderId === CURRENT_USER_ID && kind !== 'system') === true;
  });
  const { finish: keepChatted } = chat;
  const isNews = hasMessage && chat.isDone === false;
  useEffect(() => {
    if (isNews) keepChatted();
  }, [isNews, keepChatted]);
  const isKnown = isDone === true || (isDone === false && chat.isDone !== null && isRead);
  useEffect(() => {
    if (isKnown) onKnown();
  }, [isKnown, onKnown]);
  if (isDone !== false || chat.isDone === null || !own) return null;
  const steps = buildSquadStarterChecklist({
    hasChatted: hasMessage || chat.isDone,
    hasLoggedWorkout: (own.workouts ?? 0) > 0,
    hasHighFived: (own.cheers ?? 0) > 0,
    canInvite: onInvite !== undefined,
    hasTeammate: (squad.memberCount ?? 0) > 1,
    nutritionEnabled,
    hasLoggedMeal: (meals?.length ?? 0) > 0,
  });
  if (steps.every(({ completed }) => completed)) return null;
  const actions: Partial<Record<SquadStarterId, () => void>> = {
    chat: onChat,
    workout: () => navigation.popTo('MainTabs', { screen: 'WorkoutTab' }),
    ...(onInvite && { invite: onInvite }),
    meal: () => navigation.popTo('MainTabs', { screen: 'NutritionTab' }),
  };
  return (
    <View style={styles.section}>
      <SectionTitle
        title={t('First steps')}
        action={
          <IconHitboxButton accessibilityLabel={t('Put the first steps away')} onPress={finish}>
            <Icon name="close" size={20} color="textTertiary" />
          </IconHitboxButton>
        }
      />
      <Card padding="px-4 py-1">
        {steps.map(({ id, completed }, index) => {
          const { icon, title } = STARTER_STEPS[id];
          const act = completed ? undefined : actions[id];
          return (
            <Fragment key={id}>
              {index > 0 && <Separator />}
              <PressableOpacity
                accessibilityRole="button"
                accessibilityState={{ disabled: !act, checked: completed }}
                disabled={!act}
                {...(act && { onPress: act })}
                style={styles.row}
              >
                <Icon
                  name={completed ? 'checkmark-circle' : icon}
                  size={20}
                  color={completed ? 'success' : 'textSecondary'}
                />
                <Text
                  variant="bodyLarge"
                  color={completed ? 'textTertiary' : 'text'}
                  style={[styles.title, completed && styles.done]}
                >
                  {t(title)}
                </Text>
                {act && <Icon name="chevron-forward" size={18} color="textTertiary" />}
              </PressableOpacity>
            </Fragment>
          );
        })}
      </Card>
    </View>
  );
}

/** What the person has done this year, as the squad's board counts it. */
function useOwnYear(squadId: string, shouldFetch: boolean) {
  const ownId = useAuth().authData?.userInfo?.creatorProfileId;
  const { data, error } = useGetBuddyLeaderboard(
    { period: 'year', feedType: 'list', squadId },
    { shouldFetch },
  );
  const own = data?.data.find(({ creatorProfileId }) => creatorProfileId === ownId)?.stats;
  return { own, isRead: Boolean(data ?? error) };
}

const styles = StyleSheet.create({
  section: { gap: spacing.sm },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
  done: { textDecorationLine: 'line-through' },
});
