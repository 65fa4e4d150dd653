import { Image } from '../image/Image';
import { StyleSheet, View } from 'react-native';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { PressableScale } from '../press/PressableScale';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { VideoPoster } from '../video/VideoPoster';
import { MEDIA_TILE_HEIGHT, MEDIA_TILE_WIDTH } from './mediaTileSize';
import { RemoveBadge } from './RemoveBadge';

interface MediaTileProps {
  uri?: string | null | undefined;
  thumbHash?: string | null | undefined;
  isVideo?: boolean | undefined;
  onPress?: (() => void) | undefined;
  accessibilityLabel: string;
  onRemove?: (() => void) | undefined;
  removeLabel?: string | undefined;
  width?: number | undefined;
  height?: number | undefined;
}

/** A photo or a video of a post. */
export function MediaTile({
  uri,
  thumbHash,
  isVideo = false,
  onPress,
  accessibilityLabel,
  onRemove,
  removeLabel = '',
  width = MEDIA_TILE_WIDTH,
  height = MEDIA_TILE_HEIGHT,
}: MediaTileProps) {
  const { colors, themeShape } = useMobileTheme();
  const frame = [
    styles.frame,
    {
      width,
      height,
      borderRadius: themeShape.radii.md,
      backgroundColor: colors.surface,
      borderColor: uri ? 'transparent' : colors.border,
    },
  ];
  const content = uri ? (
    isVideo ? (
      <VideoPoster uri={uri} thumbHash={thumbHash} style={StyleSheet.absoluteFill} />
    ) : (
      <Image
        source={uri}
        {...(thumbHash && { placeholder: { thumbhash: thumbHash } })}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
    )
  ) : (
    <Icon name={isVideo ? 'play' : 'image-outline'} size={26} color="textTertiary" />
  );
  return (
    <View>
      {onPress ? (
        <PressableScale
          accessibilityRole="imagebutton"
          accessibilityLabel={accessibilityLabel}
          onPress={onPress}
          style={frame}
        >
          {content}
        </PressableScale>
      ) : (
        <View {...drawingOf(accessibilityLabel)} style={frame}>
          {content}
        </View>
      )}
      {onRemove && <RemoveBadge onPress={onRemove} label={removeLabel} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderWidth: 1, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
});
