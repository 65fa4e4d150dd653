import type { CreatorSquad } from '@corvanta/shared/src/people/squads/CreatorSquad';
import {
  clearUnderSquadChatLayer,
  EMPTY_SQUAD_CHAT_LAYERS,
  nextSquadChatLayers,
} from '@corvanta/shared/src/people/squads/squadChat';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { ErrorState } from '#/components/feedback/ErrorState';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { ConversationView } from '#/features/chat/conversation/ConversationView';
import { getSquadConversationId, openSquadChannel } from '#/features/chat/store/conversations';
import { setMyGuid } from '#/features/chat/store/chatStore';
import { useMessagePageInfo } from '#/features/chat/store/selectors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { SquadArt } from '../art/SquadArt';
import { useSquadVisuals } from '../art/squadVisuals';
import { useSquadUnread } from '../data/squadInbox';
import type { KnownSquad } from '../data/squadQueries';
import { WidgetBadge } from '../widgets/widgetParts';
import { SquadChatSkeleton } from './SquadChatSkeleton';

interface SquadChatPaneProps {
  squadId: string;
  squads: readonly KnownSquad[];
  onPickChatSquad: (squadId: string) => void;
}

const FADE_MS = 180;

/** A squad's chat, and the way to those of the others. */
export function SquadChatPane({ squadId, squads, onPickChatSquad }: SquadChatPaneProps) {
  const { background } = useThemeColors();
  const unread = useSquadUnread();
  const [layers, setLayers] = useState(() => nextSquadChatLayers(EMPTY_SQUAD_CHAT_LAYERS, squadId));
  if (layers.shownId !== squadId) setLayers(nextSquadChatLayers(layers, squadId));
  const shown = [layers.underId, layers.shownId].filter((id) => id !== null);
  return (
    <View style={styles.fill}>
      {squads.length > 1 && (
        <ScrollView
          horizontal
          role="tablist"
          showsHorizontalScrollIndicator={false}
          style={styles.pills}
          contentContainerStyle={styles.pillRow}
        >
          {squads.map((squad) => (
            <SquadPill
              key={squad.creatorSquadId}
              squad={squad}
              unread={unread.get(squad.creatorSquadId) ?? 0}
              isActive={squad.creatorSquadId === squadId}
              onPress={() => onPickChatSquad(squad.creatorSquadId)}
            />
          ))}
        </ScrollView>
      )}
      <View style={styles.fill}>
        {shown.map((id) => (
          <Animated.View
            key={id}
            entering={FadeIn.duration(FADE_MS)}
            style={[StyleSheet.absoluteFill, { backgroundColor: background }]}
          >
            <SquadConversation
              squadId={id}
              onReady={() => setLayers((current) => clearUnderSquadChatLayer(current, id))}
            />
          </Animated.View>
        ))}
      </View>
    </View>
  );
}

interface SquadConversationProps {
  squadId: string;
  onReady: () => void;
}

function SquadConversation({ squadId, onReady }: SquadConversationProps) {
  const { t } = useLocalization();
  const userId = useAuth().authData?.userInfo.userId;
  const [conversationId, setConversationId] = useState(() => getSquadConversationId(squadId) ?? null);
  const [hasFailed, setFailed] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const isLoaded = useMessagePageInfo(conversationId ?? '').loadedAt !== undefined;
  useEffect(() => {
    if (!userId) return;
    let isCurrent = true;
    setMyGuid(userId);
    openSquadChannel(squadId).then(
      (id) => isCurrent && setConversationId(id),
      () => isCurrent && setFailed(true),
    );
    return () => {
      isCurrent = false;
    };
  }, [attempt, squadId, userId]);
  useEffect(() => {
    if (!isLoaded) return;
    const timer = setTimeout(onReady, FADE_MS);
    return () => clearTimeout(timer);
    // Told once for each chat that has come.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isLoaded]);

  if (conversationId) return <ConversationView variant="embedded" conversationId={conversationId} />;
  if (!hasFailed) return <SquadChatSkeleton />;
  return (
    <ErrorState
      title={t('The chat could not be opened')}
      onRetry={() => {
        setFailed(false);
        setAttempt(attempt + 1);
      }}
    />
  );
}

interface SquadPillProps {
  squad: CreatorSquad;
  unread: number;
  isActive: boolean;
  onPress: () => void;
}

function SquadPill({ squad, unread, isActive, onPress }: SquadPillProps) {
  const { text, background, card, border } = useThemeColors();
  const visuals = useSquadVisuals(squad);
  return (
    <PressableOpacity
      accessibilityRole="tab"
      accessibilityState={{ selected: isActive }}
      accessibilityLabel={visuals.name}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.pill,
        { backgroundColor: isActive ? text : card, borderColor: isActive ? text : border },
      ]}
    >
      <SquadArt visuals={visuals} size={26} radius={13} />
      <Text variant="labelSmall" numberOfLines={1} color={isActive ? background : 'text'} style={styles.name}>
        {visuals.name}
      </Text>
      <WidgetBadge count={unread} size={18} />
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  pills: { flexGrow: 0, width: '100%', maxWidth: 720, alignSelf: 'center' },
  pillRow: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
  pill: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingLeft: spacing.sm,
    paddingRight: spacing.md,
    borderRadius: 22,
    borderWidth: 1,
  },
  name: { maxWidth: 140 },
});
