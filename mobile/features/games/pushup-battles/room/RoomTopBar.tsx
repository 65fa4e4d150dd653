import { CHALLENGE_GAME_TITLES, type ChallengeGame } from '@corvanta/shared/src/games/pushups/challengeGames';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { useAnnouncedPage } from '#/components/header/useAnnouncedPage';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { RoomConnection } from './ChallengeRoom';

const CONNECTIONS: Record<Exclude<RoomConnection, 'connected'>, Phrase> = {
  failed: phrase('Can’t connect. Retrying…'),
  reconnecting: phrase('Reconnecting…'),
  connecting: phrase('Connecting…'),
};

interface RoomTopBarProps {
  game: ChallengeGame;
  /** Null in rooms that need no connection. */
  connection: RoomConnection | null;
  /** Null in a game without such a switch. */
  sounds: { isOn: boolean; toggle: () => void } | null;
  onLeave: () => void;
  /** At the end: what is left, or the way to the leaderboards. */
  right: ReactNode;
}

export function RoomTopBar({ game, connection, sounds, onLeave, right }: RoomTopBarProps) {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  const title = t(CHALLENGE_GAME_TITLES[game]);
  useAnnouncedPage(title);
  return (
    <View style={[styles.bar, { paddingTop: top + spacing.sm }]}>
      <View style={styles.side}>
        <ScreenHeaderButton
          icon="close"
          color="#FFFFFF"
          accessibilityLabel={t('Leave challenge')}
          onPress={onLeave}
        />
        {sounds && (
          <IconHitboxButton
            accessibilityRole="switch"
            accessibilityLabel={t('Game sounds')}
            accessibilityState={{ checked: sounds.isOn }}
            onPress={sounds.toggle}
            style={styles.button}
          >
            <Icon name={sounds.isOn ? 'volume-high' : 'volume-mute'} color="#FFFFFF" />
          </IconHitboxButton>
        )}
      </View>
      <View style={styles.middle}>
        <Text variant="barTitle" role="heading" color="#FFFFFF" align="center" numberOfLines={1}>
          {title}
        </Text>
        {connection && connection !== 'connected' && (
          <Text
            variant="caption"
            color={connection === 'failed' ? 'error' : 'rgba(255, 255, 255, 0.75)'}
            align="center"
          >
            {t(CONNECTIONS[connection])}
          </Text>
        )}
      </View>
      <View style={[styles.side, styles.end]}>{right}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingHorizontal: spacing.sm },
  side: { width: 92, flexDirection: 'row', alignItems: 'center' },
  end: { justifyContent: 'flex-end', paddingRight: spacing.sm },
  middle: { flex: 1 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
