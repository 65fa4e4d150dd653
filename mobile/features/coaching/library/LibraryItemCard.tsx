import type { CoachingLibraryItem } from '@corvanta/shared/src/coaching/CoachingRecords';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { libraryItemExercisePreview } from './libraryCopy';
import { LibraryItemHead } from './LibraryItemHead';

const PICTURE = 44;

interface LibraryItemCardProps {
  item: CoachingLibraryItem;
  onPress: (item: CoachingLibraryItem) => void;
}

/** Something to hand to clients: what it is, what is in it, and who has it. */
export const LibraryItemCard = memo(function LibraryItemCard({ item, onPress }: LibraryItemCardProps) {
  const { t } = useLocalization();
  const preview = libraryItemExercisePreview(item);
  return (
    <Card padding="p-3" onPress={() => onPress(item)} style={styles.card}>
      <LibraryItemHead item={item}>
        {(item.activeClientCount ?? 0) > 0 && (
          <View
            collapsable={false}
            accessibilityLabel={
              item.activeClientCount === 1
                ? t('1 client has it')
                : t('{count} clients have it', { count: item.activeClientCount ?? 0 })
            }
            style={styles.followers}
          >
            <Icon name="people" size={16} color="textSecondary" />
            <Text variant="label" color="textSecondary">
              {item.activeClientCount}
            </Text>
          </View>
        )}
      </LibraryItemHead>
      {preview && (
        <View style={styles.pictures}>
          {preview.exercises.map(({ exerciseCode }, place) => (
            <EntryPicture key={`${exerciseCode}-${place}`} lookup={{ exerciseCode }} size={PICTURE} />
          ))}
          {preview.remaining > 0 && <More count={preview.remaining} />}
        </View>
      )}
    </Card>
  );
});

function More({ count }: { count: number }) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const { radii } = useThemeShape();
  return (
    <View
      accessibilityLabel={count === 1 ? t('1 more exercise') : t('{count} more exercises', { count })}
      style={[styles.more, { backgroundColor: surface, borderRadius: radii.md }]}
    >
      <Text variant="label" color="textSecondary">
        +{count}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  followers: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  pictures: { flexDirection: 'row', gap: spacing.sm },
  more: { width: PICTURE, height: PICTURE, alignItems: 'center', justifyContent: 'center' },
});
