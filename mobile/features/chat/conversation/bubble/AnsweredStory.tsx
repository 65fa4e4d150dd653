import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { isStoryVideo } from '@corvanta/shared/src/media/storyMedia';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { PEOPLE_FIRST } from '#/components/image/peopleFirst';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { VideoPoster } from '#/components/video/VideoPoster';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { storyPlaces } from '#/shell/requests/storyPlaces';
import type { ChatMessage } from '../../store/ChatState';

const WIDTH = 96;
const HEIGHT = 150;

interface AnsweredStoryProps {
  message: ChatMessage;
  isMine: boolean;
}

/** The picture that a message is about, above it. It opens the story for as long as that lives. */
export function AnsweredStory({ message: { story, storyReply }, isMine }: AnsweredStoryProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const { radii } = useThemeShape();
  const { openStoryOf } = storyPlaces.use();
  const now = useNow().getTime();
  if (!story || !storyReply) return null;
  const { picture, playsUntil } = story;
  const frame = [styles.picture, { borderRadius: radii.md, backgroundColor: surface }];
  return (
    <View style={[styles.story, isMine && styles.mine]}>
      <Text variant="caption" color="textSecondary">
        {isMine ? t('You answered their story') : t('Answered your story')}
      </Text>
      {picture ? (
        <PressableScale
          accessibilityRole="button"
          accessibilityLabel={t('Open the story')}
          disabled={!openStoryOf || playsUntil <= now}
          onPress={() => openStoryOf?.(storyReply.feedItemId)}
          style={frame}
        >
          {isStoryVideo(picture) ? (
            <VideoPoster
              uri={picture.fileUrl ?? ''}
              thumbHash={picture.thumbHash}
              style={StyleSheet.absoluteFill}
            />
          ) : (
            <Image
              source={getMediaAssetImageUrl(picture, WIDTH * 3)}
              placeholder={picture.thumbHash ? { thumbhash: picture.thumbHash } : null}
              contentFit="cover"
              contentPosition={PEOPLE_FIRST}
              style={StyleSheet.absoluteFill}
            />
          )}
        </PressableScale>
      ) : (
        <View style={styles.gone}>
          <Icon name="image-outline" size={16} color="textTertiary" />
          <Text variant="bodySmall" color="textTertiary">
            {t('The picture is gone')}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  story: { alignItems: 'flex-start', gap: spacing.xs, marginBottom: spacing.xs },
  mine: { alignItems: 'flex-end' },
  picture: { width: WIDTH, height: HEIGHT, overflow: 'hidden' },
  gone: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
