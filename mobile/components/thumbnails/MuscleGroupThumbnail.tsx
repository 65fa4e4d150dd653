import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { getMuscleGroupSvgXml } from '@corvanta/shared/src/muscles/muscleGroupDrawings';
import { Image } from 'expo-image';
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { useMobileTheme } from '../theme/useMobileTheme';

interface MuscleGroupThumbnailProps {
  muscleGroupCode?: string | null | undefined;
  /** Stands in where the app has no drawing of the group. */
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
  const { colors, isDark } = useMobileTheme();
  const body = isDark ? colors.textTertiary : colors.border;
  const drawing = useMemo(() => {
    const xml = getMuscleGroupSvgXml(muscleGroupCode);
    return xml && fillIn(xml, { 'svg-mg-body': body, ...varOverrides });
  }, [body, muscleGroupCode, varOverrides]);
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
      {drawing && <SvgXml xml={drawing} width={size} height={size} />}
      {address && <Image source={address} contentFit="contain" style={StyleSheet.absoluteFill} />}
    </View>
  );
});

/** Phones draw no CSS variables: each becomes its colour here. */
const fillIn = (xml: string, colours: Readonly<Record<string, string>>) =>
  xml.replace(/var\(--([\w-]+), ([^)]+)\)/g, (_whole, name: string, own: string) => colours[name] ?? own);

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
