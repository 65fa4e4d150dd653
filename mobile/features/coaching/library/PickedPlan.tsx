import type { CoachingLibraryItem } from '@corvanta/shared/src/coaching/CoachingRecords';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { PlanKindMark } from '../data/PlanKindMark';
import { useLibraryFacts } from './LibraryItemCard';

/** What is about to be handed on. */
export function PickedPlan({ item }: { item: CoachingLibraryItem }) {
  const facts = useLibraryFacts(item);
  return (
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
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
