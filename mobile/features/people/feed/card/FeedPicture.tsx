import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { isStoryVideo, isVaviMedia } from '@corvanta/shared/src/media/storyMedia';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { PEOPLE_FIRST } from '#/components/image/peopleFirst';
import { VideoPoster } from '#/components/video/VideoPoster';

/** A photo or video of a post, as large as its place. Share cards show whole, on their own colours. */
export function FeedPicture({ asset }: { asset: MediaAsset }) {
  if (isStoryVideo(asset))
    return <VideoPoster uri={asset.fileUrl ?? ''} thumbHash={asset.thumbHash} style={styles.fill} />;
  const isCard = isVaviMedia(asset);
  return (
    <View style={styles.fill}>
      {isCard && (
        <Image
          source={getMediaAssetImageUrl(asset, 200)}
          blurRadius={24}
          contentFit="cover"
          style={styles.ground}
        />
      )}
      <Image
        source={getMediaAssetImageUrl(asset, 800)}
        contentFit={isCard ? 'contain' : 'cover'}
        contentPosition={isCard ? 'center' : PEOPLE_FIRST}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  ground: { ...StyleSheet.absoluteFill, opacity: 0.7 },
});
