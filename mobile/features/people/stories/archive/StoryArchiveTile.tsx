import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { isStoryVideo } from '@corvanta/shared/src/media/storyMedia';
import type { StoryItem } from '@corvanta/shared/src/people/stories/storyGroups';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { PEOPLE_FIRST } from '#/components/image/peopleFirst';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { VideoPoster } from '#/components/video/VideoPoster';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';

const IMAGE_WIDTH = 400;

interface StoryArchiveTileProps {
  item: StoryItem;
  width: number;
  onPress: () => void;
}

export function StoryArchiveTile({ item, width, onPress }: StoryArchiveTileProps) {
  const { t, language } = useLocalization();
  const { surface } = useThemeColors();
  const { radii } = useThemeShape();
  const { eventDateTime, media, title, hiddenFromStory = false } = item;
  const [medium] = media;
  const date = formatDate(new Date(eventDateTime), language, {
    month: 'short',
    day: 'numeric',
    year: 'numeric',
  });
  const count =
    media.length !== 1
      ? t('{count} photos and videos', { count: media.length })
      : medium && isStoryVideo(medium)
        ? t('1 video')
        : t('1 photo');
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={[title?.trim() || t('Story'), date, count].join(', ')}
      onPress={onPress}
      style={[styles.tile, { width }]}
    >
      <View style={[styles.picture, { borderRadius: radii.md, backgroundColor: surface }]}>
        {!medium ? (
          <Icon name="image-outline" color="textTertiary" />
        ) : isStoryVideo(medium) ? (
          <VideoPoster
            uri={medium.fileUrl ?? ''}
            thumbHash={medium.thumbHash}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <Image
            source={getMediaAssetImageUrl(medium, IMAGE_WIDTH)}
            placeholder={medium.thumbHash ? { thumbhash: medium.thumbHash } : null}
            cachePolicy="memory-disk"
            contentFit="cover"
            contentPosition={PEOPLE_FIRST}
            style={StyleSheet.absoluteFill}
          />
        )}
        {hiddenFromStory && (
          <View {...drawingOf(t('Hidden from your story'))} style={[styles.badge, styles.hidden]}>
            <Icon name="eye-off-outline" size={15} color="#fff" />
          </View>
        )}
        {media.length > 1 && (
          <View style={[styles.badge, styles.count]}>
            <Text variant="tabLabel" color="#fff">
              {media.length}
            </Text>
          </View>
        )}
      </View>
      <Text variant="caption" color="textSecondary" numberOfLines={1}>
        {date}
      </Text>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  tile: { gap: spacing.xs, marginHorizontal: spacing.xs, paddingBottom: spacing.md },
  picture: {
    width: '100%',
    aspectRatio: 3 / 4,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: {
    position: 'absolute',
    minWidth: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.62)',
  },
  hidden: { top: 6, left: 6 },
  count: { right: 6, bottom: 6 },
});
