import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { readAs } from '#/platform/accessibility/readAs';
import type { VitalTile } from './useVitalTiles';

interface VitalTilesProps {
  tiles: readonly VitalTile[];
}

/** A day's figures side by side. */
export const VitalTiles = ({ tiles }: VitalTilesProps) => (
  <Card padding="p-2" style={styles.card}>
    <VitalFigures tiles={tiles} />
  </Card>
);

/** The same on a card that has more to say. */
export const VitalFigures = ({ tiles }: VitalTilesProps) =>
  tiles.map((tile, place) => (
    <Fragment key={tile.key}>
      {place > 0 && <Divider />}
      <Tile tile={tile} isAlone={tiles.length === 1} />
    </Fragment>
  ));

function Divider() {
  const { borderLight } = useThemeColors();
  return <View style={[styles.divider, { backgroundColor: borderLight }]} />;
}

interface TileProps {
  tile: VitalTile;
  isAlone: boolean;
}

function Tile({ tile: { key, icon, color, value, label, hint, onPress }, isAlone }: TileProps) {
  const content = (
    <>
      <View style={styles.label}>
        <Icon name={icon} size={14} color={color} />
        <Text variant="label" numberOfLines={1} style={styles.digits}>
          {value}
        </Text>
      </View>
      <View style={styles.label}>
        <Text variant="caption" color="textSecondary" numberOfLines={1}>
          {label}
        </Text>
        {key === 'water' && <Icon name="add" size={12} color={color} />}
      </View>
    </>
  );
  const name = `${label}: ${value}`;
  const style = [styles.tile, isAlone && styles.line];
  return onPress ? (
    <PressableOpacity
      accessibilityLabel={name}
      accessibilityHint={hint}
      haptic="selection"
      onPress={onPress}
      style={style}
    >
      {content}
    </PressableOpacity>
  ) : (
    <View {...readAs(name)} style={style}>
      {content}
    </View>
  );
}

export const VitalsSkeleton = () => (
  <Card padding="p-2" testID="today-vitals-loading" style={styles.card}>
    {[0, 1, 2].map((place) => (
      <Fragment key={place}>
        {place > 0 && <Divider />}
        <View aria-busy style={[styles.tile, styles.skeleton]}>
          <Bone height={16} width="50%" delay={100 * place} />
          <Bone height={10} width="40%" delay={100 * place} />
        </View>
      </Fragment>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row' },
  // As wide as its figure needs, and more where there is room.
  tile: {
    flexGrow: 1,
    flexShrink: 1,
    minWidth: 0,
    paddingHorizontal: spacing.xs,
    overflow: 'hidden',
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  skeleton: { flexBasis: 0 },
  line: { flexDirection: 'row', minHeight: 44, gap: spacing.sm },
  divider: { width: StyleSheet.hairlineWidth, marginVertical: spacing.sm },
  digits: { fontVariant: ['tabular-nums'] },
  label: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 3 },
});
