import { BH, BW, BX, BY, CW, FULL_W } from '@corvanta/shared/src/games/pets/geometry';
import { isRealPhotoUrl } from '@corvanta/shared/src/media/isRealPhotoUrl';
import { drawScene, SCENE_WIDTH } from '@corvanta/shared/src/games/pets/scenes';
import { stagePix } from '@corvanta/shared/src/games/pets/sprites';
import { useMemo, useState } from 'react';
import { PixelRatio, StyleSheet, useWindowDimensions, View } from 'react-native';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { PixPicture, sharpScale } from './PixPicture';
import { Stage } from './RevuruIntro';
import type { Maker } from './useMaker';
import type { PhotoLook } from './usePhotoLook';

/** So many rows of a place are shown, down to a little below the feet. */
const ROWS = 106;
/** The stage takes this much of the window. */
const SHARE = 0.38;
/** With a companion beside it, the pet stands a little to the right. */
const MIDDLE_OF_BOTH = 70;

interface PetStageProps {
  maker: Maker;
  photo: PhotoLook;
}

/** The pet as it will be, in its place. */
export function PetStage({ maker: { look, wardrobe, setLook }, photo }: PetStageProps) {
  const { t } = useLocalization();
  const { card } = useThemeColors();
  const [width, onLayout] = useShownWidth();
  const { height: windowHeight } = useWindowDimensions();
  const [choosesPhoto, setChoosesPhoto] = useState(false);
  const profilePhoto = useAuth().authData?.userInfo.creatorProfile?.profilePhoto;

  const isFront = look.view === 'stand';
  // It looks up while somebody looks at it. Whoever stands does so anyway.
  const facing = photo.beat === 'reading' && !isFront ? 'ahead' : 'side';
  const pet = useMemo(() => stagePix(look, wardrobe, facing), [facing, look, wardrobe]);
  const scene = useMemo(() => {
    const found = wardrobe.scenes.find(({ id }) => id === look.scene);
    return found ? drawScene(found) : null;
  }, [look.scene, wardrobe]);

  // A place reaches from edge to edge.
  const least = Math.ceil((width * PixelRatio.get()) / SCENE_WIDTH);
  const scale = Math.max(least, sharpScale(windowHeight * SHARE, ROWS));
  const unit = scale / PixelRatio.get();
  const hasCompanion = pet.w === FULL_W;
  const left = width / 2 - (hasCompanion ? MIDDLE_OF_BOTH : CW / 2) * unit;
  const body = (hasCompanion ? FULL_W - CW : 0) + BX;
  const turn = () => {
    const { view: _view, ...running } = look;
    setLook(isFront ? running : { ...look, view: 'stand' });
  };
  return (
    <View onLayout={onLayout} style={{ backgroundColor: look.scene ? card : (look.backdrop ?? card) }}>
      <Stage
        beat={photo.beat}
        height={ROWS * unit}
        unit={unit}
        box={{ left: left + body * unit, top: BY * unit, w: BW * unit, h: BH * unit }}
        scene={
          scene && (
            <View style={[styles.picture, { left: width / 2 - (SCENE_WIDTH / 2) * unit }]}>
              <PixPicture picture={scene} scale={scale} />
            </View>
          )
        }
      >
        <View {...drawingOf(look.name)} style={[styles.picture, { left }]}>
          <PixPicture picture={pet} scale={scale} />
        </View>
      </Stage>
      <View style={styles.buttons}>
        <Button
          size="sm"
          variant="secondary"
          icon="sync"
          title={isFront ? t('Running') : t('Standing')}
          onPress={turn}
        />
        <Button
          size="sm"
          variant="secondary"
          icon="camera-outline"
          title={t('From a photo')}
          loading={photo.beat === 'reading'}
          onPress={() => setChoosesPhoto(true)}
        />
      </View>
      <SheetMenu
        visible={choosesPhoto}
        onClose={() => setChoosesPhoto(false)}
        title={t('Which photo?')}
        items={[
          {
            title: t('Choose a photo'),
            icon: 'image-outline',
            onPress: () => void photo.read('upload'),
          },
          Boolean(profilePhoto?.mediaAssetId) &&
            isRealPhotoUrl(profilePhoto?.fileUrl) && {
              title: t('Take my profile photo'),
              icon: 'person-outline',
              onPress: () => void photo.read('profile'),
            },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0 },
  buttons: {
    position: 'absolute',
    top: spacing.sm,
    left: spacing.lg,
    right: spacing.lg,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
});
