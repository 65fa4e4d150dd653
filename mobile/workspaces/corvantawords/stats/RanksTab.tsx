import type { CorvantaWordsLeaderboardPeriodEnum } from '@corvanta/shared/src/api/valueSets/corvantaWordsLeaderboardPeriodEnum.generated';
import type { CorvantaWordsLeaderboardSortEnum } from '@corvanta/shared/src/api/valueSets/corvantaWordsLeaderboardSortEnum.generated';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { WordsStanding } from '@corvanta/shared/src/games/words/WordsStanding';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Chip } from '#/components/inputs/Chip';
import { Bone } from '#/components/kit/Bone';
import { EmptyState } from '#/components/kit/EmptyState';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetCorvantaWordsLeaderboard } from '#/lib/api/hooks/useGetCorvantaWordsLeaderboard.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FlatCard } from '../turns/FlatCard';
import { PlayerAvatar } from '../turns/PlayerAvatar';
import { PlayerPress } from '../turns/PlayerPress';

type Sort = CorvantaWordsLeaderboardSortEnum;

const SORTS: Record<Sort, Phrase> = {
  wins: phrase('Wins'),
  totalScore: phrase('Points'),
  bestGame: phrase('Best game'),
  bestWord: phrase('Best word'),
};
const PERIODS: Record<CorvantaWordsLeaderboardPeriodEnum, Phrase> = {
  week: phrase('This Week'),
  all: phrase('All time'),
};

const keysOf = <Key extends string>(table: Record<Key, unknown>) => Object.keys(table) as Key[];

/** Who leads among all who play against people. */
export function RanksTab({ accent }: { accent: string }) {
  const { t } = useLocalization();
  const [period, setPeriod] = useState<CorvantaWordsLeaderboardPeriodEnum>('week');
  const [sort, setSort] = useState<Sort>('wins');
  const { data, error, mutate } = useGetCorvantaWordsLeaderboard({ period, sort });
  const standings = data?.data?.standings;
  return (
    <>
      <View style={styles.chips}>
        {keysOf(PERIODS).map((key) => (
          <Chip key={key} label={t(PERIODS[key])} active={key === period} onPress={() => setPeriod(key)} />
        ))}
      </View>
      <View style={styles.chips}>
        {keysOf(SORTS).map((key) => (
          <Chip key={key} label={t(SORTS[key])} active={key === sort} onPress={() => setSort(key)} />
        ))}
      </View>
      {!standings ? (
        error ? (
          <ErrorState title={t('The board could not be loaded')} onRetry={() => void mutate()} />
        ) : (
          <Bone height={220} borderRadius={16} />
        )
      ) : standings.length === 0 ? (
        <EmptyState
          icon="trophy-outline"
          title={t('Nobody is on this board yet')}
          message={t('Games between people count, once they are over.')}
        />
      ) : (
        <FlatCard gap={4} padding={8}>
          {standings.map((standing) => (
            <StandingRow
              key={standing.profile.userId ?? standing.rank}
              standing={standing}
              sort={sort}
              accent={accent}
            />
          ))}
        </FlatCard>
      )}
    </>
  );
}

function StandingRow({ standing, sort, accent }: { standing: WordsStanding; sort: Sort; accent: string }) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const { rank, profile, isYou, games, bestWord, bestWordScore } = standing;
  return (
    <PlayerPress profile={profile} isYou={isYou} style={[styles.row, isYou && { backgroundColor: surface }]}>
      <Text variant="number" color={rank === 1 ? accent : 'textSecondary'} style={styles.rank}>
        {rank}
      </Text>
      <PlayerAvatar player={{ isBot: false }} profile={profile} size={40} />
      <View style={styles.name}>
        <Text variant="label" numberOfLines={1}>
          {isYou ? t('You') : profile.displayName}
        </Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
          {sort === 'bestWord' && bestWord
            ? bestWord
            : games === 1
              ? t('1 game')
              : t('{count} games', { count: games })}
        </Text>
      </View>
      <Text variant="number">{sort === 'bestWord' ? bestWordScore : standing[sort]}</Text>
    </PlayerPress>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 56,
    paddingHorizontal: spacing.sm,
    borderRadius: 12,
  },
  rank: { minWidth: 28 },
  name: { flex: 1, minWidth: 0 },
});
