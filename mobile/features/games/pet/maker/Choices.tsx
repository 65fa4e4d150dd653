/*
 * Shows the tiles of one part of the wardrobe and puts what is pressed on the pet. The place in
 * state picks a section and a part, listTiles turns that part into tiles, and a press goes through
 * choose to setLook, which brings the new look back through maker. Names, prices and marks are
 * worked out from the wardrobe and the look on each render, so the place is the only state kept
 * here besides the measured width.
 */
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { SLOTS } from '@corvanta/shared/src/games/pets/geometry';
import {
  choose,
  isChosen,
  listItems,
  listStyles,
  type MakerTile,
  tileKey,
} from '@corvanta/shared/src/games/pets/makerTiles';
import { isLocked, ownedIds } from '@corvanta/shared/src/games/pets/wardrobeRules';
import { xpLabel } from '@corvanta/shared/src/training/workout-summary/achievements';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { LongList } from '#/components/lists/LongList';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { TourZone } from '#/features/tours/guided-tours/TourZone';
import { useLatest } from '#/hooks/useLatest';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useLocalization } from '#/lib/localization/useLocalization';
import { listColors } from './palettes';
import { PieceTile } from './PieceTile';
import { MAKER_SECTIONS, type MakerPart } from './sections.table';
import { STYLE_NAMES } from './styleNames.table';
import { Swatches } from './Swatches';
import type { Maker } from './useMaker';

/**
 * The least width in points that a tile gets once there are more than three columns; the tiles
 * then stretch to share the row.
 */
const TILE = 84;

function listTiles(part: MakerPart, wardrobe: Maker['wardrobe']): MakerTile[] {
  switch (part.kind) {
    case 'flavors':
      return [...wardrobe.flavors.keys()].map((id) => ({ kind: 'flavor', id }));
    case 'styles':
      return listStyles(part.feature);
    case 'pieces':
      // Taking a piece off is a tile of its own here, placed first. The list of everything has no
      // such tile, because it spans many slots.
      return [{ kind: 'none', slot: part.slot }, ...listItems(wardrobe, [part.slot])];
    case 'everything':
      return listItems(wardrobe, SLOTS);
    case 'scenes':
      // The null at the end becomes a tile with the id null, which stands for a plain colour
      // instead of a scene.
      return [...wardrobe.scenes, null].map((scene) => ({ kind: 'scene', id: scene?.id ?? null }));
  }
}

/** All that a pet can be given, with the colours of what it has. */
export function Choices({ maker }: { maker: Maker }) {
  const { t } = useLocalization();
  const { look, wardrobe, record, setLook } = maker;
  // The part is an index within its section, so changing the section must set it back to 0.
  // Otherwise an index from a longer section could point past the end of a shorter one.
  const [place, setPlace] = useState({ section: 'body', part: 0 });
  const section = MAKER_SECTIONS.find(({ id }) => id === place.section) ?? MAKER_SECTIONS[0];
  const part = section?.parts[place.part];
  const tiles = part ? listTiles(part, wardrobe) : [];
  // While there is no record, empty lists are passed, so no piece counts as owned through it.
  const owned = ownedIds(record ?? { owned: [], generated: [] });
  const [width, onLayout] = useShownWidth();
  // With 500 points left between the paddings, 500 / 84 gives 5 columns. Anything under 336 gives
  // 3, also a width of 0. The number is part of the list's key, so a change builds the list anew
  // instead of altering its columns in place.
  const columns = Math.max(3, Math.floor((width - 2 * spacing.md) / TILE));

  // With the current values behind a ref, pick stays the same function through all renders, and
  // each tile gets an unchanged onChoose.
  const latest = useLatest({ look, setLook, kind: part?.kind });
  const pick = useCallback(
    (tile: MakerTile) => {
      const { current: now } = latest;
      // Among the pieces of one place "None" takes them off. Here a second press does.
      const isTakenOff = now.kind === 'everything' && tile.kind === 'item' && isChosen(tile, now.look);
      // Pressing a worn hat in the list of everything passes "none" for the hat's slot to choose.
      // In the other parts the tile itself is passed, also when it is already chosen.
      now.setLook(choose(isTakenOff ? { kind: 'none', slot: tile.slot } : tile, now.look));
    },
    [latest],
  );

  // 0 means that no price is shown: the tile cannot be bought, is not locked, or has no price
  // listed. A locked piece listed at 50 gives 50, and labelOf then adds that to its name.
  const priceOf = (tile: MakerTile) =>
    (tile.kind === 'item' || tile.kind === 'flavor') && isLocked(tile.id, wardrobe.prices, owned)
      ? (wardrobe.prices.get(tile.id) ?? 0)
      : 0;
  const nameOf = (tile: MakerTile) => {
    switch (tile.kind) {
      case 'none':
        return t('None');
      case 'face':
        // Names from the table go first; a style without one is called by its id.
        return t(STYLE_NAMES[tile.id] ?? phraseFromData(tile.id));
      case 'item':
        return t(phraseFromData(wardrobe.items.get(tile.id)?.name ?? '', 'pet'));
      case 'scene': {
        // The tile with the id null matches no scene and so gets the name for one colour.
        const scene = wardrobe.scenes.find(({ id }) => id === tile.id);
        return scene ? t(phraseFromData(scene.name, 'pet')) : t('One colour');
      }
      case 'flavor':
        return t(phraseFromData(wardrobe.flavors.get(tile.id)?.name ?? '', 'pet'));
    }
  };
  const labelOf = (tile: MakerTile) => {
    const price = priceOf(tile);
    return price ? t('{name}, {price}', { name: nameOf(tile), price: xpLabel(price) }) : nameOf(tile);
  };
  // This return has to stay below the hooks, which React needs in the same order on each render.
  if (!section || !part) return null;
  // Only a part that stands for a single slot can name the piece worn there. Flavours are looked
  // up by the look's own flavour instead, and what is found heads the list with its name and
  // description.
  const wornId = part.kind === 'pieces' ? look.equip[part.slot]?.id : undefined;
  const worn =
    part.kind === 'flavors' ? wardrobe.flavors.get(look.flavor.id) : wardrobe.items.get(wornId ?? '');
  return (
    <View style={styles.choices} onLayout={onLayout}>
      <TourZone
        stepKey="pieces"
        name={t('Try everything on')}
        description={t('Some pieces cost XP. You only pay when you save.')}
        style={styles.sections}
      >
        <SegmentedControl
          scrollable
          items={MAKER_SECTIONS.map(({ id, label }) => ({ value: id, label: t(label) }))}
          value={section.id}
          onChange={(id) => setPlace({ section: id, part: 0 })}
        />
      </TourZone>
      {section.parts.length > 1 && (
        <ChipScroll>
          {section.parts.map(({ label }, index) => (
            <Chip
              key={label.source}
              label={t(label)}
              active={index === place.part}
              onPress={() => setPlace({ section: section.id, part: index })}
            />
          ))}
        </ChipScroll>
      )}
      <LongList
        key={`${section.id} ${place.part} ${columns}`}
        data={tiles}
        numColumns={columns}
        keyExtractor={tileKey}
        extraData={[look, owned]}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <View style={styles.colors}>
            {worn && (
              <View style={styles.worn}>
                <Text variant="label">{t(phraseFromData(worn.name, 'pet'))}</Text>
                <Text variant="bodySmall" color="textSecondary">
                  {t(phraseFromData(worn.desc, 'pet'))}
                </Text>
              </View>
            )}
            {listColors(part, look, wardrobe).map(({ key, label, pick: paint, ...colors }) => (
              <Swatches key={key} label={t(label)} {...colors} onPick={(color) => setLook(paint(color))} />
            ))}
          </View>
        }
        renderItem={({ item: tile }) => (
          <View style={styles.tile}>
            <PieceTile
              tile={tile}
              wardrobe={wardrobe}
              label={labelOf(tile)}
              price={priceOf(tile)}
              isChosen={isChosen(tile, look)}
              onChoose={pick}
            />
          </View>
        )}
      />
    </View>
  );
}

/**
 * The list's side padding is cancelled for the colours, so the worn piece's text brings its own.
 */
const styles = StyleSheet.create({
  choices: { flex: 1 },
  sections: { paddingHorizontal: spacing.lg, paddingTop: spacing.sm },
  list: { paddingHorizontal: spacing.md, paddingBottom: spacing.xl },
  // The colours scroll sideways from edge to edge.
  colors: { marginHorizontal: -spacing.md, paddingVertical: spacing.xs },
  worn: { paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
  tile: { flex: 1, padding: spacing.xs },
});
