import type { RevuruWardrobe } from '@corvanta/shared/src/games/pets/catalogue';
import { type MakerTile, tileKey, tilePix } from '@corvanta/shared/src/games/pets/makerTiles';
import { xpLabel } from '@corvanta/shared/src/training/workout-summary/achievements';
import { memo, useEffect, useState } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { ChoiceFrame } from '#/components/inputs/ChoiceFrame';
import { Icon } from '#/components/type/Icon';
import { XPBadge } from '#/components/xp/XPBadge';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { createTurns } from '#/lib/turns/createTurns';
import { sharpScale, toAddress } from './PixPicture';

/** So wide is what is drawn in a tile, in points. */
const PICTURE = 72;

interface TilePicture {
  address: string;
  side: number;
}

const pictures = new WeakMap<RevuruWardrobe, Map<string, Promise<TilePicture>>>();
const inTurn = createTurns();

/** Each piece is drawn once, and a list that is thrown by goes on moving meanwhile. */
function findPicture(tile: MakerTile, wardrobe: RevuruWardrobe): Promise<TilePicture> {
  const known = pictures.get(wardrobe) ?? new Map<string, Promise<TilePicture>>();
  pictures.set(wardrobe, known);
  const key = tile.kind === 'face' ? `${tile.feature} ${tile.id}` : tileKey(tile);
  const picture =
    known.get(key) ??
    inTurn(async () => {
      await new Promise<void>((resolve) => void scheduleIdleTask(resolve));
      const piece = tilePix(tile, wardrobe);
      const scale = sharpScale(PICTURE, piece.w);
      return { address: await toAddress(piece, scale), side: (piece.w * scale) / PixelRatio.get() };
    });
  known.set(key, picture);
  return picture;
}

interface PieceTileProps {
  tile: MakerTile;
  wardrobe: RevuruWardrobe;
  label: string;
  /** In experience points; 0 for what is free or paid. */
  price: number;
  isChosen: boolean;
  onChoose: (tile: MakerTile) => void;
}

/** A piece close up. */
export const PieceTile = memo(function PieceTile({
  tile,
  wardrobe,
  label,
  price,
  isChosen,
  onChoose,
}: PieceTileProps) {
  const [shown, setShown] = useState<{ tile: MakerTile; picture: TilePicture }>();
  useEffect(() => {
    let isWanted = true;
    if (tile.kind !== 'none')
      void findPicture(tile, wardrobe).then((picture) => isWanted && setShown({ tile, picture }));
    return () => {
      isWanted = false;
    };
  }, [tile, wardrobe]);
  return (
    <ChoiceFrame
      selected={isChosen}
      accessibilityLabel={label}
      onPress={() => onChoose(tile)}
      style={styles.tile}
    >
      {tile.kind === 'none' ? (
        <Icon name="close" size={28} color="textTertiary" />
      ) : (
        // A row is used again for other pieces, which must not show the one before.
        shown?.tile === tile && (
          <Image
            source={{ uri: shown.picture.address }}
            contentFit="fill"
            style={{ width: shown.picture.side, height: shown.picture.side }}
          />
        )
      )}
      {price > 0 && (
        <View style={styles.price}>
          <XPBadge still size="sm" text={xpLabel(price)} />
        </View>
      )}
    </ChoiceFrame>
  );
});

const styles = StyleSheet.create({
  // Below the picture there is room for the price.
  tile: { flex: 1, aspectRatio: 0.85, alignItems: 'center', justifyContent: 'center', paddingBottom: 14 },
  price: { position: 'absolute', bottom: 3, left: 0, right: 0, alignItems: 'center' },
});
