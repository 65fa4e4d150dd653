import type { CreatorProfileLink } from '@corvanta/shared/src/people/profile/CreatorProfileLink';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { isIconName } from '#/components/type/isIconName';
import { Text } from '#/components/type/Text';

const SIZE = 44;

/** Up to eight units without letters or digits: an emoji, however it is put together. */
const EMOJI = /^[^a-z0-9-]{1,8}$/i;

interface LinkAvatarProps {
  link: CreatorProfileLink;
  fallbackColor: string;
}

/** A link's own picture, its emoji or its glyph. */
export function LinkAvatar({ link, fallbackColor }: LinkAvatarProps) {
  const { surface } = useThemeColors();
  const { thumbnail, linkType, accentColor = fallbackColor } = link;
  if (thumbnail?.fileUrl) {
    return <Image source={thumbnail.fileUrl} contentFit="cover" style={styles.avatar} />;
  }
  const name = link.iconName?.trim() ?? '';
  const glyph = linkType === 'content' ? 'document-text-outline' : isIconName(name) ? name : 'link';
  return (
    <View style={[styles.avatar, styles.middle, { backgroundColor: surface }]}>
      {linkType !== 'content' && EMOJI.test(name) ? (
        <Text style={styles.emoji}>{name}</Text>
      ) : (
        <Icon name={glyph} size={20} color={accentColor} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  avatar: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, overflow: 'hidden' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 20, lineHeight: 26 },
});
