import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { Separator } from '#/components/rows/Separator';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

export interface Shelf {
  code: string;
  label: Phrase;
  description?: Phrase;
}

interface ShelfListProps {
  shelves: readonly Shelf[];
  leading?: ((shelf: Shelf) => ReactNode) | undefined;
  onOpen: (shelf: Shelf) => void;
}

/** The groups of a tab, each of which opens as a list of exercises. */
export function ShelfList({ shelves, leading, onOpen }: ShelfListProps) {
  const { t } = useLocalization();
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <Card padding="py-1">
        {shelves.map((shelf, index) => (
          <View key={shelf.code}>
            {index > 0 && <Separator mx={16} />}
            <ListItem
              title={t(shelf.label)}
              subtitle={shelf.description && t(shelf.description)}
              leading={leading?.(shelf)}
              showChevron
              onPress={() => onOpen(shelf)}
            />
          </View>
        ))}
      </Card>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { ...pageColumn, paddingVertical: spacing.lg },
});
