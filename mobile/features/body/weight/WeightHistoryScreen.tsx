import {
  summarizeWeight,
  toProgressPhotos,
  toWeightRows,
  type WeightRow,
} from '@corvanta/shared/src/body/weightHistory';
import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import { mayEatLess } from '@corvanta/shared/src/food/nutrition-target/weightAdvice';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { BottomBar } from '#/components/docked/BottomBar';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { LongList } from '#/components/lists/LongList';
import { Section } from '#/components/rows/Section';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalActiveTarget } from '#/features/food/diary/useLocalNutrition';
import { usePerson } from '#/features/food/targets/usePerson';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { formatDate } from '#/lib/localization/formatDate';
import { useIsYoung } from '#/hooks/useIsYoung';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { consumeCapturedScanPhotos, useCapturedScanPhotos } from '../scans/capturedScanPhotos';
import { PhysiqueIconTile } from '../scans/physiqueMarks';
import { usePhysiqueScores } from '../scans/useBodyScans';
import { MeasurementDetailSheet } from './parts/MeasurementDetailSheet';
import { MeasurementHeroCard } from './parts/MeasurementHeroCard';
import { ProgressPhotoFilmstrip } from './parts/ProgressPhotoFilmstrip';
import { MonthSeparator, WeightEntryRow } from './parts/WeightEntryRow';
import { WeightTrendChart } from './parts/WeightTrendChart';
import { RecordWeightSheet } from './RecordWeightSheet';
import { useWeightEntries } from './useWeightEntries';

/** The weight over time: the curve, the photos and every weigh-in. */
export function WeightHistoryScreen() {
  const { t, language } = useLocalization();
  const { background } = useThemeColors();
  const { entries, isLoading, refresh, remove } = useWeightEntries();
  const { scores, refresh: refreshScans } = usePhysiqueScores();
  const [selected, setSelected] = useState<WeightLogEntry | null>(null);
  const [isAsking, setAsking] = useState(false);
  const { guard, isBusy: isDeleting } = useSubmitGuard();
  const [isRecording, setRecording] = useState(false);
  const scanPhotos = useCapturedScanPhotos();
  const rows = useMemo(() => toWeightRows(entries), [entries]);

  const deleteSelected = () =>
    guard(async () => {
      if (!selected) return;
      setAsking(false);
      if (entries.length <= 1) {
        toast.info(t('You must have at least one weight record.'));
        return;
      }
      try {
        await remove(selected);
        haptics.medium();
        setSelected(null);
      } catch (failure) {
        toast.error(getErrorMessage(failure, t('Failed to delete this entry. Please try again.')));
      }
    });

  const renderRow = useCallback(
    ({ item }: { item: WeightRow }) =>
      item.kind === 'month' ? (
        <MonthSeparator label={formatDate(item.month, language, { month: 'long', year: 'numeric' })} />
      ) : (
        <WeightEntryRow
          entry={item.entry}
          changeKg={item.changeKg}
          score={scores.get(item.entry.id)}
          onOpen={setSelected}
        />
      ),
    [language, scores],
  );

  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Weight')} />
      {isLoading ? (
        <View style={styles.page}>
          <Bone height={176} borderRadius={16} />
          <Bone height={280} borderRadius={16} />
        </View>
      ) : entries.length === 0 ? (
        <View style={styles.empty}>
          <EmptyState
            icon="scale-outline"
            title={t('No weigh-ins yet')}
            message={t('Record your weight now and then, and see here where it goes.')}
          />
          <BodyScanCard />
        </View>
      ) : (
        <LongList
          data={rows}
          keyExtractor={({ key }) => key}
          getItemType={({ kind }) => kind}
          renderItem={renderRow}
          onRefresh={refresh}
          ListHeaderComponent={<Overview entries={entries} scores={scores} onOpen={setSelected} />}
          contentContainerStyle={styles.list}
        />
      )}
      <BottomBar>
        <Button size="lg" icon="add" title={t('Record weight')} onPress={() => setRecording(true)} />
      </BottomBar>
      <RecordWeightSheet
        visible={isRecording || scanPhotos !== null}
        onClose={() => {
          setRecording(false);
          consumeCapturedScanPhotos();
        }}
        onSaved={() => Promise.all([refresh(), refreshScans()])}
        lastKg={entries[0]?.weightKg}
        scanPhotos={scanPhotos}
      />
      <MeasurementDetailSheet
        entry={selected}
        score={selected ? scores.get(selected.id) : undefined}
        isDeleting={isDeleting}
        onDelete={() => setAsking(true)}
        onClose={() => setSelected(null)}
      />
      <ConfirmDialog
        open={isAsking}
        destructive
        title={t('Delete this entry?')}
        description={t('Its photos go with it, on all your devices.')}
        confirmText={t('Delete')}
        onConfirm={deleteSelected}
        onClose={() => setAsking(false)}
      />
    </View>
  );
}

interface OverviewProps {
  entries: readonly WeightLogEntry[];
  scores: ReadonlyMap<string, number>;
  onOpen: (entry: WeightLogEntry) => void;
}

const DAY_MS = 24 * 60 * 60 * 1000;
/** In days. */
const PERIODS: Record<string, number> = { quarter: 91, year: 365, all: Infinity };

/** What stands above the list. */
function Overview({ entries, scores, onOpen }: OverviewProps) {
  const { t } = useLocalization();
  const gainsAreGood = !mayEatLess(useLocalActiveTarget()?.goalType, usePerson());
  const [period, setPeriod] = useState('quarter');
  const periods = useMemo(
    () => [
      { value: 'quarter', label: t('3 months') },
      { value: 'year', label: t('Year') },
      { value: 'all', label: t('All') },
    ],
    [t],
  );
  const summary = useMemo(() => summarizeWeight(entries), [entries]);
  const latest = summary ? Date.parse(summary.latest.recordedAt) : 0;
  const shown = useMemo(() => {
    const from = latest - (PERIODS[period] ?? Infinity) * DAY_MS;
    return entries.filter(({ recordedAt }) => Date.parse(recordedAt) >= from);
  }, [entries, latest, period]);
  const lastScore = entries.map(({ id }) => scores.get(id)).find((score) => score !== undefined);
  const hasPhotos = useMemo(() => toProgressPhotos(entries).length > 0, [entries]);
  return (
    <View style={styles.page}>
      {summary && <MeasurementHeroCard summary={summary} physiqueScore={lastScore} />}
      {entries.length > 1 && (
        <Card style={styles.card}>
          <SegmentedControl items={periods} value={period} onChange={setPeriod} />
          <WeightTrendChart entries={shown} scores={scores} />
        </Card>
      )}
      <BodyScanCard />
      {hasPhotos && (
        <Section title={t('Photos')}>
          <ProgressPhotoFilmstrip entries={entries} gainsAreGood={gainsAreGood} onOpen={onOpen} />
        </Section>
      )}
    </View>
  );
}

function BodyScanCard() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  if (useIsYoung()) return null;
  return (
    <Card onPress={() => navigation.navigate('BodyScan', undefined, { pop: true })} style={styles.scan}>
      <PhysiqueIconTile size={44} />
      <View style={styles.grow}>
        <Text variant="label">{t('Body scan')}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {t('See what the scales miss')}
        </Text>
      </View>
      <Icon name="chevron-forward" size={18} color="textTertiary" />
    </Card>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.sm },
  list: { width: '100%', maxWidth: 720, alignSelf: 'center', paddingBottom: spacing['2xl'] },
  empty: { ...pageColumn, flex: 1, justifyContent: 'center', gap: spacing.xl },
  card: { gap: spacing.lg },
  scan: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1 },
});
