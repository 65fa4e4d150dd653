import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { BattleResults } from '../results/BattleResults';
import { SoloResult } from '../results/SoloResult';
import type { OpenRoom } from './useChallengeRoom';

/** What came of a round, and the way to the next one. */
export function RoundEnd({ room, onLeave }: { room: OpenRoom; onLeave: () => void }) {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const { meta, rows, self, own, kind, isPlaying, controller, saving, saveAgain } = room;
  return (
    <ScrollView
      style={styles.scroll}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.lg }]}
    >
      {kind === 'solo' ? (
        <SoloResult
          game={meta.game}
          reps={own?.count ?? 0}
          score={own?.score ?? 0}
          survivedMs={own?.survivedMs ?? null}
          saving={saving ?? 'saving'}
          onRetry={saveAgain}
        />
      ) : (
        <BattleResults
          game={meta.game}
          rows={rows}
          selfId={self.id}
          saving={kind === 'demo' ? 'demo' : isPlaying ? (saving ?? 'saving') : null}
          onRetry={saveAgain}
        />
      )}
      {meta.starterId === self.id ? (
        <Button size="lg" title={t('Play again', 'game')} onPress={() => controller.current?.rematch()} />
      ) : (
        <Text variant="body" color="#FFFFFF" align="center">
          {t('This round is over. Stay for the next one.')}
        </Text>
      )}
      <Button variant="secondary" title={t('Leave')} onPress={onLeave} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroll: { flex: 1 },
  content: {
    ...pageColumn,
    maxWidth: 512,
    flexGrow: 1,
    justifyContent: 'center',
    gap: spacing.md,
    paddingTop: spacing.lg,
  },
});
