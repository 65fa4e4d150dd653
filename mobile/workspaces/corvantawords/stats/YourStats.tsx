import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Bone } from '#/components/kit/Bone';
import { EmptyState } from '#/components/kit/EmptyState';
import { useGetCorvantaWordsLeaderboard } from '#/lib/api/hooks/useGetCorvantaWordsLeaderboard.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FlatCard, Stat } from '../turns/FlatCard';

/** What the person has reached, also against the computer. */
export function YourStats() {
  const { t } = useLocalization();
  const { data, error, mutate } = useGetCorvantaWordsLeaderboard({ period: 'all', sort: 'wins' });
  const own = data?.data?.own;
  if (!own) {
    return error ? (
      <ErrorState title={t('Your numbers could not be loaded')} onRetry={() => void mutate()} />
    ) : (
      <Bone height={220} borderRadius={16} />
    );
  }
  if (own.games === 0) {
    return (
      <EmptyState
        icon="stats-chart-outline"
        title={t('No finished game yet')}
        message={t('Your wins, streaks and best words will stand here.')}
      />
    );
  }
  const average = Math.round(own.totalScore / own.games);
  return (
    <FlatCard>
      <View style={styles.stats}>
        <Stat label={t('Games played')} value={own.games} />
        <Stat label={t('Wins')} value={own.wins} />
        <Stat label={t('Wins in a row')} value={own.streak} />
        <Stat label={t('Points per game')} value={average} />
        <Stat label={t('Best game')} value={own.bestGame} />
        <Stat
          label={own.bestWord ? t('Best word: {word}', { word: own.bestWord }) : t('Best word')}
          value={own.bestWordScore}
        />
      </View>
    </FlatCard>
  );
}

const styles = StyleSheet.create({ stats: { flexDirection: 'row', flexWrap: 'wrap' } });
