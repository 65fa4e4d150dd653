import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { Image } from '../image/Image';
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Bone } from '../kit/Bone';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { AmbientCopy } from './AmbientCopy';
import { MuscleGroupThumbnail } from './MuscleGroupThumbnail';
import { usePictureAddress } from './usePictureAddress';

interface ExerciseThumbnailProps {
  uri?: string | null | undefined;
  /** What the exercise trains, to be drawn where it has no picture. */
  muscleGroupCode?: string | null | undefined;
  /** The square's side. */
  size: number;
  /** The size of the glyph that replaces a missing picture. */
  iconSize?: number | undefined;
  /** The picture fills the square, without a margin of its own colours around it. */
  edgeToEdge?: boolean | undefined;
  /** How long the picture fades in, in milliseconds. */
  transition?: number | undefined;
  /** The exercise itself is still being read. */
  loading?: boolean | undefined;
  /** There will be a picture, but not yet. */
  pending?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
}

const MARGIN = 4;

/** An exercise's picture. It stands beside the exercise's name, so screen readers skip it. */
export const ExerciseThumbnail = memo(function ExerciseThumbnail({
  uri,
  muscleGroupCode,
  size,
  iconSize = Math.round(size * 0.4),
  edgeToEdge = false,
  transition = 200,
  loading = false,
  pending = false,
  style,
}: ExerciseThumbnailProps) {
  const { colors, themeShape } = useMobileTheme();
  const { address: shownUri, ...picture } = usePictureAddress(uri);
  const radius = Math.min(themeShape.radii.md, size / 4);
  const isWaiting = loading || (pending && !shownUri);
  const inset = edgeToEdge ? 0 : MARGIN;
  if (!uri && !loading && !pending && muscleGroupCode) {
    return (
      <MuscleGroupThumbnail
        muscleGroupCode={muscleGroupCode}
        size={size}
        borderRadius={radius}
        backgroundColor={colors.surface}
      />
    );
  }
  return (
    <View
      aria-hidden
      style={[
        styles.frame,
        { width: size, height: size, borderRadius: radius, backgroundColor: colors.surface },
        style,
      ]}
    >
      {!shownUri && !isWaiting && <Icon name="barbell-outline" size={iconSize} color="textTertiary" />}
      {shownUri && !edgeToEdge && <AmbientCopy uri={shownUri} width={size} height={size} />}
      {shownUri && (
        <Image
          {...picture}
          source={shownUri}
          contentFit="cover"
          cachePolicy="memory-disk"
          transition={transition}
          style={[
            styles.picture,
            {
              top: inset,
              right: inset,
              bottom: inset,
              left: inset,
              borderRadius: Math.max(0, radius - inset),
            },
          ]}
        />
      )}
      {isWaiting && <Bone width={size} height={size} borderRadius={radius} />}
      <View
        style={[
          StyleSheet.absoluteFill,
          {
            borderRadius: radius,
            borderWidth: StyleSheet.hairlineWidth,
            borderColor: colorWithOpacity(colors.text, 0.08),
          },
        ]}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { position: 'absolute' },
});
