import { StyleSheet, View } from 'react-native';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { Card } from './Card';
import { TileGlyph, type TileGlyphProps } from './TileGlyph';

interface DestinationCardProps extends Omit<TileGlyphProps, 'size'> {
  /** "row" is a line across the screen, "tile" one of several side by side. */
  layout?: 'row' | 'tile' | undefined;
  title: string;
  accessibilityLabel?: string | undefined;
  onPress: () => unknown;
}

/** A card that leads to a place in the app. */
export function DestinationCard({
  layout = 'tile',
  title,
  accessibilityLabel = title,
  onPress,
  ...glyph
}: DestinationCardProps) {
  const isRow = layout === 'row';
  const size = isRow ? 28 : 32;
  return (
    <Card
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      padding={isRow ? 'px-4 py-3' : 'p-4'}
      style={isRow ? styles.row : styles.tile}
    >
      <View style={[styles.glyph, { height: size }]}>
        <TileGlyph {...glyph} size={size} />
      </View>
      <Text variant="label" numberOfLines={3} style={isRow && styles.title}>
        {title}
      </Text>
      {isRow && (
        <View>
          <Icon name="chevron-forward" size={18} color="textTertiary" />
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 56 },
  // In a row of tiles it is as high as the highest.
  tile: { flexGrow: 1, gap: spacing.md, minHeight: 96, justifyContent: 'space-between' },
  // Glyphs differ in height; the titles of neighbours stand on one line all the same.
  glyph: { alignItems: 'flex-start', justifyContent: 'center' },
  title: { flex: 1 },
});
