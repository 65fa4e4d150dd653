import type { CoachingLibraryItem } from '@corvanta/shared/src/coaching/CoachingRecords';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { TextAction } from '../client-profile/SheetParts';
import { PlanKindMark } from '../data/PlanKindMark';
import { LibraryRunPlan } from '../run-plans/LibraryRunPlan';
import { useLibraryFacts } from './LibraryItemCard';

/** What is about to be handed on. */
export function PickedPlan({ item }: { item: CoachingLibraryItem }) {
  const { t } = useLocalization();
  const facts = useLibraryFacts(item);
  const [isReading, setReading] = useState(false);
  const row = (
    <View style={styles.row}>
      <PlanKindMark kind={item.kind} />
      <View style={styles.texts}>
        <Text variant="h4" numberOfLines={2}>
          {item.name}
        </Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
          {facts}
        </Text>
      </View>
      {item.kind === 'RUN_PLAN' && (
        <TextAction label={isReading ? t('Close') : t('Read it')} onPress={() => setReading(!isReading)} />
      )}
    </View>
  );
  if (!isReading) return row;
  return (
    <>
      {row}
      <LibraryRunPlan planId={item.id} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
