import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import {
  getMuscleGroupCrop,
  getMuscleGroupSvgXml,
  MUSCLE_DRAWING_COLOURS,
} from '@corvanta/shared/src/body/muscles/muscleGroupDrawings';
import { Image } from '../image/Image';
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type JsxAST, parse, SvgAst } from 'react-native-svg';
import { BODY_PARTS } from './bodyParts';

interface MuscleGroupThumbnailProps {
  muscleGroupCode?: string | null | undefined;
  /** Replaces the picture of a group that the app has no drawing of. */
  muscleGroupThumbnail?: MediaAsset | null | undefined;
  size: number;
  borderRadius?: number | undefined;
  backgroundColor?: string | undefined;
  /** Other colours for the drawing, by their names in it. */
  varOverrides?: Readonly<Record<string, string>> | undefined;
}

/** The part of the body that a muscle group is. Its name stands beside it, so screen readers skip it. */
export const MuscleGroupThumbnail = memo(function MuscleGroupThumbnail({
  muscleGroupCode,
  muscleGroupThumbnail,
  size,
  borderRadius = 0,
  backgroundColor,
  varOverrides,
}: MuscleGroupThumbnailProps) {
  const drawing = useMemo(
    () => getDrawing(muscleGroupCode, withFullColour({ ...MUSCLE_DRAWING_COLOURS, ...varOverrides })),
    [muscleGroupCode, varOverrides],
  );
  const crop = getMuscleGroupCrop(muscleGroupCode);
  const address = drawing ? null : getMediaAssetImageUrl(muscleGroupThumbnail, size);
  return (
    <View
      aria-hidden
      style={[
        styles.frame,
        { width: size, height: size, borderRadius },
        backgroundColor !== undefined && { backgroundColor },
      ]}
    >
      {crop && <Image source={BODY_PARTS[crop]} style={StyleSheet.absoluteFill} />}
      {drawing && (
        <View style={styles.tint}>
          <SvgAst ast={drawing} override={{ width: size, height: size }} />
        </View>
      )}
      {address && <Image source={address} contentFit="contain" style={StyleSheet.absoluteFill} />}
    </View>
  );
});

type Colours = Readonly<Record<string, string>>;

/** The drawings' own colours are for paper. Over a body the muscle has its full colour, and nothing else has any. */
const withFullColour = ({ 'svg-mg-outline': full }: typeof MUSCLE_DRAWING_COLOURS): Colours => ({
  'svg-mg-accent': full,
  'svg-mg-outline': 'none',
  'svg-mg-body': 'none',
});

const drawings = new Map<string, JsxAST | null>();

/** Lists show the same few drawings again and again, so each is read once. */
function getDrawing(muscleGroupCode: string | null | undefined, colours: Colours): JsxAST | null {
  const key = JSON.stringify([muscleGroupCode, colours]);
  const known = drawings.get(key);
  if (known !== undefined) return known;
  const xml = getMuscleGroupSvgXml(muscleGroupCode);
  const drawing = xml ? parse(fillIn(xml, colours)) : null;
  drawings.set(key, drawing);
  return drawing;
}

/** Phones draw no CSS variables: each becomes its colour here. */
const fillIn = (xml: string, colours: Colours) =>
  xml.replace(/var\(--([\w-]+), ([^)]+)\)/g, (_whole, name: string, own: string) => colours[name] ?? own);

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', isolation: 'isolate' },
  // Colours the muscle as light falls on it.
  tint: { mixBlendMode: 'multiply' },
});
