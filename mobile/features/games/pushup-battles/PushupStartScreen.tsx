import {
  CHALLENGE_GAME_TITLES,
  type ChallengeGame,
  DEFAULT_CHALLENGE_GAME,
  PUBLIC_CHALLENGE_ROOM_ID,
} from '@corvanta/shared/src/games/pushups/challengeGames';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { PageFoot } from '#/components/docked/PageFoot';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { ChoiceRow } from '#/components/inputs/ChoiceRow';
import { Button } from '#/components/kit/Button';
import { ListItem } from '#/components/kit/ListItem';
import { SelectionRing } from '#/components/kit/SelectionRing';
import { PressableScale } from '#/components/press/PressableScale';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useIsAdmin } from '#/lib/session/useIsAdmin';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { sendPushupInvites } from './invites/sendPushupInvites';
import { loadBattleSounds, unloadBattleSounds } from './sounds/battleSounds';
import { creatorChallengeRouteParams } from './start/creatorChallengeRouteParams';
import { GamePicture } from './start/GamePicture';

const GAMES: Record<ChallengeGame, Phrase> = {
  ONE_MIN_MAX: phrase('As many push-ups as you can in a minute'),
  FLAPPY_BURN: phrase('Your push-ups fly a bird through pipes'),
};

type Opponents = 'alone' | 'drawn' | 'public';

const OPPONENTS: Record<Opponents, { icon: IconName; title: Phrase; description: Phrase }> = {
  alone: {
    icon: 'person-outline',
    title: phrase('Alone'),
    description: phrase('Saved to your workouts. Needs no signal.'),
  },
  drawn: {
    icon: 'happy-outline',
    title: phrase('Against drawn opponents'),
    description: phrase('Just for fun: these rounds aren’t saved.'),
  },
  public: {
    icon: 'earth-outline',
    title: phrase('In the public room'),
    description: phrase('Against whoever is there right now.'),
  },
};

const RADIUS = 20;

/** Who does push-ups against whom, and in which game. */
export function PushupStartScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const isAdmin = useIsAdmin();
  const target = useRootRouteParams<'PushupStart'>()?.target;
  const [game, setGame] = useState<ChallengeGame>(DEFAULT_CHALLENGE_GAME);
  const [opponents, setOpponents] = useState<Opponents>('alone');
  const { guard, isBusy: isSending } = useSubmitGuard();
  const { showAlert, alertProps } = useAlertDialog();
  useEffect(() => {
    loadBattleSounds();
    return () => unloadBattleSounds();
  }, []);
  const isPublic = !target && opponents === 'public';
  const played = isPublic ? DEFAULT_CHALLENGE_GAME : game; // the public room has one game

  const start = () =>
    guard(async () => {
      haptics.medium();
      if (!target) {
        if (isPublic) {
          navigation.replace('PushupChallenge', { roomId: PUBLIC_CHALLENGE_ROOM_ID, role: 'guest' });
          return;
        }
        const isDrawn = opponents === 'drawn';
        const roomId = `${isDrawn ? 'demo' : 'solo'}-${Date.now().toString(36)}`;
        const kind = isDrawn ? { demo: true } : { solo: true };
        navigation.replace('PushupChallenge', { roomId, role: 'creator', ...kind, game });
        return;
      }
      try {
        const roomId = await sendPushupInvites(target);
        navigation.replace('PushupChallenge', creatorChallengeRouteParams(roomId, target, game));
      } catch (failure) {
        const description = getErrorMessage(
          failure,
          t("The challenge couldn't be sent. Try again in a moment."),
        );
        showAlert({ title: t('Challenge not sent'), description });
      }
    });

  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader
        title={t('Push-up battle')}
        right={
          <ScreenHeaderButton
            icon="trophy-outline"
            accessibilityLabel={t('Leaderboards')}
            onPress={() => navigation.navigate('PushupLeaderboard')}
          />
        }
      />
      <ScrollView contentContainerStyle={styles.content}>
        {target?.label && (
          <Text variant="h3" align="center">
            {t('You challenge {name}', { name: target.label })}
          </Text>
        )}
        <View style={styles.games} accessibilityRole="radiogroup">
          {(['ONE_MIN_MAX', 'FLAPPY_BURN'] as const).map((name) => (
            <PressableScale
              key={name}
              accessibilityRole="radio"
              accessibilityState={{ checked: name === played, disabled: isPublic && name !== played }}
              accessibilityLabel={t(CHALLENGE_GAME_TITLES[name])}
              disabled={isPublic && name !== played}
              onPress={() => setGame(name)}
              style={[styles.game, isPublic && name !== played && styles.off]}
            >
              <View>
                <View style={styles.picture}>
                  <GamePicture game={name} />
                </View>
                {name === played && <SelectionRing radius={RADIUS} />}
              </View>
              <Text variant="label">{t(CHALLENGE_GAME_TITLES[name])}</Text>
              <Text variant="bodySmall" color="textSecondary">
                {t(GAMES[name])}
              </Text>
            </PressableScale>
          ))}
        </View>
        {!target && (
          <View style={styles.opponents} accessibilityRole="radiogroup">
            <SectionTitle title={t('Opponents')} />
            {(['alone', 'drawn', 'public'] as const).map((kind) => {
              const { icon, title, description } = OPPONENTS[kind];
              return (
                <ChoiceRow
                  key={kind}
                  picture={<Icon name={icon} size={24} />}
                  label={t(title)}
                  detail={t(description)}
                  selected={kind === opponents}
                  onPress={() => setOpponents(kind)}
                />
              );
            })}
            <Text variant="bodySmall" color="textSecondary">
              {t('To challenge friends, open their profile or your chat with them.')}
            </Text>
          </View>
        )}
        {isAdmin && (
          <ListItem
            icon="flask-outline"
            title={t('Tracking lab')}
            onPress={() => navigation.navigate('TrackingLab')}
          />
        )}
      </ScrollView>
      <PageFoot below={0} style={[styles.footer, { paddingBottom: bottom + spacing.lg }]}>
        <Button
          size="lg"
          title={target ? t('Send challenge') : t('Continue')}
          loading={isSending}
          haptic="none"
          onPress={() => void start()}
        />
      </PageFoot>
      <AlertDialog {...alertProps} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.md, paddingBottom: spacing.xl },
  games: { flexDirection: 'row', gap: spacing.lg, paddingHorizontal: 4 },
  game: { flex: 1, gap: 2 },
  off: { opacity: 0.4 },
  picture: { aspectRatio: 1.3, borderRadius: RADIUS, overflow: 'hidden', marginBottom: spacing.sm },
  opponents: { gap: spacing.sm },
  footer: { ...pageColumn, maxWidth: 512, paddingTop: spacing.sm },
});
