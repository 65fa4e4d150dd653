import { PUBLIC_CHALLENGE_ROOM_ID } from '@corvanta/shared/src/games/pushups/challengeGames';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { shareOrCopy } from '#/components/toast/shareOrCopy';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import type { PushupTracking } from '#/features/training/pushup-counter/usePushupTracking';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { setupProgress } from '../setup/setupProgress';
import { LobbyPanel } from './LobbyPanel';
import { mayStart, waitingHint } from './lobbyRules';
import type { OpenRoom } from './useChallengeRoom';

interface LobbyProps {
  room: OpenRoom;
  tracking: PushupTracking;
}

/** Where everybody gets ready, and one of them begins the round. */
export function Lobby({ room, tracking }: LobbyProps) {
  const { t } = useLocalization();
  const { meta, rows, connection, self, controller, kind, roomId, role } = room;
  const { status, phase, hint, practiceReps } = tracking;
  const [isReady, setIsReady] = useState(false);
  if (status === 'off') {
    return (
      <View style={styles.middle}>
        <Text variant="bodyLarge" color="#FFFFFF" align="center">
          {t('No camera here can count push-ups. You can watch the others.')}
        </Text>
      </View>
    );
  }
  const isSolo = kind === 'solo';
  const isConnected = connection === 'connected';
  const isPublic = roomId === PUBLIC_CHALLENGE_ROOM_ID;
  const isInvited = kind === 'live' && role === 'guest' && !isPublic;
  const isStarter = meta.starterId === self.id;
  const lobby = { rows, selfId: self.id, starterId: meta.starterId, isReady, isInvited, isPublic };
  const waiting = !isSolo && isConnected ? waitingHint(lobby) : null;
  const getReady = (next: boolean) => {
    setIsReady(next);
    controller.current?.setReady(next);
  };
  const share = () =>
    shareOrCopy(
      t('Link copied'),
      t('Push-ups against me? The camera counts.'),
      `${SITE_ORIGIN}/push-ups/room/${encodeURIComponent(roomId)}`,
    ).catch(reportUnexpected);
  return (
    <LobbyPanel
      game={meta.game}
      isSolo={isSolo}
      tracking={tracking}
      progress={setupProgress({ status, phase, setupIssue: hint, practiceReps, game: meta.game })}
      hint={waiting && t(waiting)}
      start={
        isStarter
          ? {
              title: isSolo ? t('Start') : t('Start the battle'),
              isAllowed: isConnected && mayStart(lobby),
              onPress: () => controller.current?.start(),
            }
          : null
      }
      ready={
        isStarter && !isPublic
          ? null
          : { isReady, isAllowed: status === 'running' && isConnected, onChange: getReady }
      }
    >
      {kind === 'live' && (
        <Button
          variant="secondary"
          icon="share-outline"
          title={t('Invite with a link')}
          onPress={() => void share()}
        />
      )}
    </LobbyPanel>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center', paddingHorizontal: spacing.xl },
});
