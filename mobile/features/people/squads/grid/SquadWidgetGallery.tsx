import { gridMetrics, type TileSize, tileFrame } from '@corvanta/shared/src/people/squads/squadTiles';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { PressableScale } from '#/components/press/PressableScale';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SquadArt } from '../art/SquadArt';
import { useSquadVisuals } from '../art/squadVisuals';
import type { KnownSquad } from '../data/squadQueries';
import { WidgetContent } from '../widgets/WidgetContent';
import { WidgetSurface } from '../widgets/widgetParts';

interface SquadWidgetGalleryProps {
  visible: boolean;
  onClose: () => void;
  squads: readonly KnownSquad[];
  gainsById: ReadonlyMap<string, number>;
  sizeLabels: Record<TileSize, string>;
  onAdd: (squadId: string, size: TileSize) => void;
}

const SIZES = ['small', 'medium', 'large'] as const;
/** The width of a phone on which the previews are as large as the tiles. */
const PREVIEW = gridMetrics(360);

/** Shows what a squad's widget would look like in each size. */
export function SquadWidgetGallery(props: SquadWidgetGalleryProps) {
  const { visible, onClose, squads, gainsById, sizeLabels, onAdd } = props;
  const { t } = useLocalization();
  const [picked, setPicked] = useState<string | null>(null);
  const squad = squads.find(({ creatorSquadId }) => creatorSquadId === picked) ?? squads[0];
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Add a widget')} showCloseButton deferContent>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.chipRow}
        contentContainerStyle={styles.chips}
      >
        {squads.map((one) => (
          <SquadChip
            key={one.creatorSquadId}
            squad={one}
            selected={one === squad}
            onPress={() => setPicked(one.creatorSquadId)}
          />
        ))}
      </ScrollView>
      <ScrollView contentContainerStyle={styles.previews}>
        {squad &&
          SIZES.map((size) => {
            const { width, height } = tileFrame({ size }, { col: 0, row: 0 }, PREVIEW);
            return (
              <View key={size} style={styles.preview}>
                <PressableScale
                  accessibilityRole="button"
                  accessibilityLabel={sizeLabels[size]}
                  onPress={() => {
                    onClose();
                    onAdd(squad.creatorSquadId, size);
                  }}
                >
                  <WidgetSurface width={width} height={height} radius={PREVIEW.widgetRadius}>
                    <WidgetContent
                      size={size}
                      active={visible}
                      squad={squad}
                      gains={gainsById.get(squad.creatorSquadId) ?? 0}
                      width={width}
                      height={height}
                    />
                  </WidgetSurface>
                </PressableScale>
                <Text variant="labelSmall" color="textSecondary">
                  {sizeLabels[size]}
                </Text>
              </View>
            );
          })}
      </ScrollView>
    </BottomSheet>
  );
}

interface SquadChipProps {
  squad: KnownSquad;
  selected: boolean;
  onPress: () => void;
}

function SquadChip({ squad, selected, onPress }: SquadChipProps) {
  const { surface, border } = useThemeColors();
  const visuals = useSquadVisuals(squad);
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={visuals.name}
      accessibilityState={{ selected }}
      onPress={onPress}
      style={[
        styles.chip,
        {
          backgroundColor: selected ? surface : 'transparent',
          borderColor: selected ? border : 'transparent',
        },
      ]}
    >
      <SquadArt visuals={visuals} size={48} radius={11} />
      <Text
        variant="tabLabel"
        numberOfLines={1}
        color={selected ? 'text' : 'textSecondary'}
        style={styles.name}
      >
        {visuals.name}
      </Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  chipRow: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: spacing.xs, paddingHorizontal: spacing.lg, paddingTop: spacing.md },
  chip: { width: 76, alignItems: 'center', gap: 6, paddingVertical: 8, borderRadius: 16, borderWidth: 1 },
  name: { maxWidth: 68 },
  previews: { alignItems: 'center', gap: spacing.xl, padding: spacing.lg, paddingBottom: spacing['2xl'] },
  preview: { alignItems: 'center', gap: spacing.sm },
});
