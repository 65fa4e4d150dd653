import { updatePoopLog } from '@corvanta/shared/src/api/client/updatePoopLog.generated';
import { bristolLabel, VISIBILITY_OPTIONS } from '@corvanta/shared/src/drops/dropOptions';
import type { PoopLog } from '@corvanta/shared/src/drops/PoopLog';
import { historyTimestamp } from '@corvanta/shared/src/training/workout/historyWeeks';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { ListItem } from '#/components/kit/ListItem';
import { LongList } from '#/components/lists/LongList';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { toast } from '#/components/toast/toast';
import { pageColumn, spacing } from '#/components/type/tokens';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { BristolShape } from '../pieces/BristolShape';
import { useRevalidatePoopData, useDrops } from '../poopData';
import { CloseFriendsSummaryRow } from './CloseFriendsSummaryRow';

/** All of the person's drops, and who sees each. */
export function VisibilityManager({ accent }: { accent: string }) {
  const { t, language } = useLocalization();
  const revalidatePoopData = useRevalidatePoopData();
  const { data: drops, error, mutate } = useDrops('mine');
  const [asked, setAsked] = useState<PoopLog>();
  const [isOpen, setIsOpen] = useState(false);
  const ask = useCallback((drop: PoopLog) => {
    setAsked(drop);
    setIsOpen(true);
  }, []);

  const show = async (visibility: PoopLog['visibility']) => {
    if (!asked) return; // also what seems chosen already: an answer may have got lost
    try {
      await updatePoopLog(asked.poopLogId, { visibility });
      revalidatePoopData();
    } catch (failure) {
      reportUnexpected(failure);
      revalidatePoopData();
      toast.error(t('That could not be changed'), t('Check your connection and try again.'));
    }
  };

  const empty = error ? (
    <ErrorState title={t('Your drops could not be read')} onRetry={() => void mutate()} />
  ) : drops ? (
    <EmptyState icon="water-outline" title={t('No drops yet')} />
  ) : (
    <Bone height={220} borderRadius={16} />
  );
  return (
    <>
      <LongList
        data={drops ?? []}
        keyExtractor={({ poopLogId }) => poopLogId}
        contentContainerStyle={styles.page}
        ListHeaderComponent={
          <Card padding="p-0" style={styles.summary}>
            <CloseFriendsSummaryRow accent={accent} />
          </Card>
        }
        ListEmptyComponent={empty}
        renderItem={({ item }) => {
          const type = bristolLabel(item.bristolType);
          const seenBy = VISIBILITY_OPTIONS.find(({ value }) => value === item.visibility);
          return (
            <View style={styles.row}>
              <ListItem
                leading={<BristolShape type={item.bristolType} />}
                title={type ? t(type) : ''}
                subtitle={historyTimestamp(item.loggedAt, t, toDeviceLocale(language))}
                right={seenBy && t(seenBy.label)}
                onPress={() => ask(item)}
              />
            </View>
          );
        }}
      />
      <SheetMenu
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        title={t('Who sees it')}
        items={VISIBILITY_OPTIONS.map(({ value, label, hint }) => ({
          key: value,
          title: t('{label}: {hint}', { label, hint }),
          selected: asked?.visibility === value,
          onPress: () => void show(value),
        }))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, paddingTop: spacing.lg, paddingBottom: spacing['2xl'] },
  summary: { marginBottom: spacing.lg },
  row: { minHeight: 64 },
});
