import { StyleSheet, View } from 'react-native';
import { ListItem } from '#/components/kit/ListItem';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { MuscleGroupThumbnail } from '#/components/thumbnails/MuscleGroupThumbnail';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { NamedShelf } from './namedShelves';

interface ShelfRowProps {
  shelf: NamedShelf;
  onOpen: ((shelf: NamedShelf) => void) | undefined;
}

const SIZE = 56;

/** Among the exercises that were found: the shelf that the search names. */
export function ShelfRow({ shelf, onOpen }: ShelfRowProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const borderRadius = Math.min(themeShape.radii.md, SIZE / 4);
  return (
    <ListItem
      title={t(shelf.label)}
      subtitle={t('See all exercises')}
      leading={
        shelf.tab === 'muscle' ? (
          <MuscleGroupThumbnail
            muscleGroupCode={shelf.code}
            size={SIZE}
            borderRadius={borderRadius}
            backgroundColor={colors.surface}
          />
        ) : (
          <View style={[styles.tag, { borderRadius, backgroundColor: colors.surface }]}>
            <Icon name="pricetag-outline" color="textSecondary" />
          </View>
        )
      }
      showChevron
      onPress={() => onOpen?.(shelf)}
    />
  );
}

const styles = StyleSheet.create({
  tag: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
});
