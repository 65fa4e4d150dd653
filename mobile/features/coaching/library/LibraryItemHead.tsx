import type { CoachingLibraryItem } from '@corvanta/shared/src/coaching/CoachingRecords';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { PlanKindMark } from '../data/PlanKindMark';
import { useLibraryFacts } from './useLibraryFacts';

interface LibraryItemHeadProps {
  item: CoachingLibraryItem;
  /** At the end of the row. */
  children?: ReactNode;
}

/** What a plan of the library is called, and what it is. */
export function LibraryItemHead({ item, children }: LibraryItemHeadProps) {
  return (
    <View style={styles.head}>
      <PlanKindMark kind={item.kind} />
      <View style={styles.texts}>
        <Text variant="h4" numberOfLines={2}>
          {item.name}
        </Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
          {useLibraryFacts(item)}
        </Text>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
