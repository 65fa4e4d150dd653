import type { TileSize } from '@corvanta/shared/src/people/squads/squadTiles';
import { Fragment, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AnchoredOverlay } from '#/components/anchored-overlay/AnchoredOverlay';
import { raisedShadow } from '#/components/kit/raisedShadow';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { SizeGlyph } from './SizeGlyph';

export interface TileRect {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface SquadMenuItem {
  key: string;
  label: string;
  /** A second line. */
  sub?: string | undefined;
  icon: IconName;
  danger?: boolean | undefined;
  /** It begins a new group. */
  group?: boolean | undefined;
}

interface SquadWidgetMenuProps {
  /** The tile that it belongs to, in the window. */
  rect: TileRect;
  sizes: { choices: readonly TileSize[]; current: TileSize; labels: Record<TileSize, string> };
  items: readonly SquadMenuItem[];
  onSize: (size: TileSize) => void;
  onSelect: (key: string) => void;
  onClose: () => void;
}

const WIDTH = 264;
const MARGIN = 12;

/** What can be done with a tile, beside it. */
export function SquadWidgetMenu({ rect, sizes, items, onSize, onSelect, onClose }: SquadWidgetMenuProps) {
  const { colors, themeShape, isDark } = useMobileTheme();
  const window = useWindowDimensions();
  const [height, setHeight] = useState(0);
  const left = Math.min(Math.max(MARGIN, rect.x), window.width - WIDTH - MARGIN);
  const below = rect.y + rect.height + 8;
  const fits = below + height < window.height - MARGIN;
  const top = fits
    ? below
    : Math.max(MARGIN * 3, Math.min(rect.y - height - 8, window.height - height - MARGIN));
  return (
    <AnchoredOverlay anchorStyle={{ position: 'absolute', left, top }} onClose={onClose}>
      <View
        onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}
        style={[
          styles.menu,
          {
            opacity: height > 0 ? 1 : 0,
            backgroundColor: colors.card,
            borderColor: colors.borderLight,
            borderRadius: themeShape.radii.xl,
          },
          raisedShadow(colors.shadow, isDark),
        ]}
      >
        <View style={styles.sizes}>
          {sizes.choices.map((size) => {
            const isChosen = size === sizes.current;
            return (
              <PressableOpacity
                key={size}
                accessibilityRole="button"
                accessibilityLabel={sizes.labels[size]}
                accessibilityState={{ selected: isChosen }}
                haptic="selection"
                onPress={() => {
                  onClose();
                  if (!isChosen) onSize(size);
                }}
                style={[
                  styles.size,
                  {
                    borderRadius: themeShape.radii.md,
                    borderColor: isChosen ? colors.border : 'transparent',
                    backgroundColor: isChosen ? colors.surface : 'transparent',
                  },
                ]}
              >
                <SizeGlyph size={size} color={isChosen ? 'text' : 'textSecondary'} />
                <Text
                  variant="tabLabel"
                  maxFontSizeMultiplier={1.2}
                  color={isChosen ? 'text' : 'textSecondary'}
                >
                  {sizes.labels[size]}
                </Text>
              </PressableOpacity>
            );
          })}
        </View>
        {items.map(({ key, label, sub, icon, danger, group }, index) => (
          <Fragment key={key}>
            {(group || index === 0) && <View style={[styles.band, { backgroundColor: colors.surface }]} />}
            {!group && index > 0 && <View style={[styles.hairline, { backgroundColor: colors.divider }]} />}
            <PressableOpacity
              accessibilityRole="button"
              accessibilityLabel={sub ? `${label}, ${sub}` : label}
              haptic="selection"
              onPress={() => {
                onClose();
                onSelect(key);
              }}
              style={styles.row}
            >
              <View style={styles.texts}>
                <Text variant="bodyLarge" numberOfLines={1} color={danger ? 'error' : 'text'}>
                  {label}
                </Text>
                {sub && (
                  <Text variant="caption" numberOfLines={1} color="textTertiary">
                    {sub}
                  </Text>
                )}
              </View>
              <Icon name={icon} size={20} color={danger ? 'error' : 'text'} />
            </PressableOpacity>
          </Fragment>
        ))}
      </View>
    </AnchoredOverlay>
  );
}

const styles = StyleSheet.create({
  menu: { width: WIDTH, borderWidth: 1, overflow: 'hidden' },
  sizes: { flexDirection: 'row', padding: spacing.sm, gap: spacing.xs },
  size: { flex: 1, alignItems: 'center', gap: 5, paddingVertical: spacing.sm, borderWidth: 1 },
  band: { height: 8 },
  hairline: { height: StyleSheet.hairlineWidth, marginLeft: spacing.lg },
  row: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  },
  texts: { flex: 1 },
});
