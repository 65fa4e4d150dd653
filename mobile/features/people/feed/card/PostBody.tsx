import type { FeedItem } from '@corvanta/shared/src/people/FeedItem';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { isStoryVideo } from '@corvanta/shared/src/media/storyMedia';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { PEOPLE_FIRST } from '#/components/image/peopleFirst';
import { HorizontalScroll } from '#/components/lists/HorizontalScroll';
import { PostMediaRow } from '#/components/media-tiles/PostMediaRow';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { VideoPoster } from '#/components/video/VideoPoster';
import { useLocalization } from '#/lib/localization/useLocalization';

const PICTURE_HEIGHT = 300;

interface PostBodyProps {
  feedItem: FeedItem;
  /** Its pictures open and its videos play, in place of the whole card. */
  isPage: boolean;
}

/** What somebody wrote, with their pictures. */
export function PostBody({ feedItem: { feedItemDescription, feedItemMedia }, isPage }: PostBodyProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const media = (feedItemMedia ?? []).filter(({ fileUrl }) => fileUrl);
  return (
    <>
      {feedItemDescription?.trim() && (
        <Text variant="bodyLarge" style={styles.text}>
          {feedItemDescription.trim()}
        </Text>
      )}
      {isPage && <PostMediaRow media={media} title={feedItemDescription?.trim() || t('Post')} />}
      {!isPage && media.length > 0 && (
        <HorizontalScroll
          data={media}
          keyExtractor={({ mediaAssetId }, index) => mediaAssetId ?? String(index)}
          paging
          showDots
          gap={spacing.sm}
          contentPadding={spacing.lg}
          renderItem={({ item }) => (
            <View
              style={[styles.picture, { borderRadius: themeShape.radii.md, backgroundColor: colors.surface }]}
            >
              {isStoryVideo(item) ? (
                <VideoPoster uri={item.fileUrl ?? ''} thumbHash={item.thumbHash} style={styles.fill} />
              ) : (
                <Image
                  source={getMediaAssetImageUrl(item, 800)}
                  contentFit="cover"
                  contentPosition={PEOPLE_FIRST}
                  style={styles.fill}
                />
              )}
            </View>
          )}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  text: { paddingHorizontal: spacing.lg },
  picture: { height: PICTURE_HEIGHT, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
});
