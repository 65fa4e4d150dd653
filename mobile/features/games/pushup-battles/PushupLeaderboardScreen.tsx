import type { ChallengeGame } from '@corvanta/shared/src/games/pushups/challengeGames';
import {
  CHALLENGE_GAME_TITLES,
  DEFAULT_CHALLENGE_GAME,
} from '@corvanta/shared/src/games/pushups/challengeGames';
import type { PushupStanding } from '@corvanta/shared/src/people/PushupStanding';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorState } from '#/components/feedback/ErrorState';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Avatar } from '#/components/kit/Avatar';
import { EmptyState } from '#/components/kit/EmptyState';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useGetPushupBattleLeaderboard } from '#/lib/api/hooks/useGetPushupBattleLeaderboard.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

type Period = 'week' | 'all';

const PODIUM = ['#F5B400', '#A7A9AE', '#C77B3B'];

/** Who has done most in battles against others. */
export function PushupLeaderboardScreen() {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const [game, setGame] = useState<ChallengeGame>(DEFAULT_CHALLENGE_GAME);
  const [period, setPeriod] = useState<Period>('week');
  const { data, error, mutate } = useGetPushupBattleLeaderboard({ game, period });
  const board = data?.data;
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Leaderboards')} />
      <View style={styles.choices}>
        <SegmentedControl
          value={game}
          onChange={(value) => setGame(value as ChallengeGame)}
          items={[
            { value: 'ONE_MIN_MAX', label: t(CHALLENGE_GAME_TITLES.ONE_MIN_MAX) },
            { value: 'FLAPPY_BURN', label: t(CHALLENGE_GAME_TITLES.FLAPPY_BURN) },
          ]}
        />
        <SegmentedControl
          value={period}
          onChange={(value) => setPeriod(value as Period)}
          items={[
            { value: 'week', label: t('This Week') },
            { value: 'all', label: t('All time') },
          ]}
        />
      </View>
      {board ? (
        <FlatList
          data={board}
          keyExtractor={({ creatorProfileId = '', userName }) => creatorProfileId || (userName ?? '')}
          renderItem={({ item }) => <StandingRow standing={item} game={game} />}
          contentContainerStyle={[styles.list, { paddingBottom: bottom + spacing.xl }]}
          ListEmptyComponent={
            <EmptyState
              icon="trophy-outline"
              title={t('Nobody is on this board yet')}
              message={t('Battles with two people or more count.')}
              actionLabel={t('Start a battle')}
              onAction={() => navigation.navigate('PushupStart')}
            />
          }
        />
      ) : error ? (
        <ErrorState title={t('The board could not be loaded')} onRetry={() => void mutate()} />
      ) : (
        <LoadingSpinner />
      )}
    </View>
  );
}

function StandingRow({ standing, game }: { standing: PushupStanding; game: ChallengeGame }) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const navigation = useRootStackNavigation();
  const ownId = useAuth().authData?.userInfo.creatorProfileId;
  const { rank, best, battles, creatorProfileId, profilePhoto } = standing;
  const name = getCreatorDisplayName(standing, t('Somebody'));
  const isOwn = creatorProfileId === ownId;
  return (
    <PressableOpacity
      onPress={() => creatorProfileId && navigation.navigate('CreatorProfile', { creatorProfileId })}
      style={[styles.row, isOwn && { backgroundColor: surface }]}
    >
      <Text variant="number" color={PODIUM[rank - 1] ?? 'textSecondary'} style={styles.rank}>
        {rank}
      </Text>
      <Avatar uri={profilePhoto?.fileUrl} thumbHash={profilePhoto?.thumbHash} name={name} isNamed size={44} />
      <View style={styles.name}>
        <Text variant="label" numberOfLines={1}>
          {isOwn ? t('You') : name}
        </Text>
        <Text variant="bodySmall" color="textSecondary">
          {battles === 1 ? t('1 battle') : t('{count} battles', { count: battles })}
        </Text>
      </View>
      <View style={styles.best}>
        <Text variant="number">{best}</Text>
        <Text variant="caption" color="textSecondary">
          {game === 'FLAPPY_BURN' ? t(best === 1 ? 'pipe' : 'pipes') : t(best === 1 ? 'pushup' : 'pushups')}
        </Text>
      </View>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  choices: { ...pageColumn, gap: spacing.sm, paddingBottom: spacing.md },
  list: { ...pageColumn },
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.md,
    borderRadius: 16,
  },
  rank: { minWidth: 32 },
  name: { flex: 1 },
  best: { alignItems: 'flex-end' },
});
