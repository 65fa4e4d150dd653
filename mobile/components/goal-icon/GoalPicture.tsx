import { iconPath } from '@corvanta/shared/src/goals/goalIcons';
import glyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json';
import { ActivityIcon } from '../activity-icon/ActivityIcon';
import { Image } from '../image/Image';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { ICON_HOST } from './iconHost';

interface GoalPictureProps {
  kind: string | null;
  value: string;
  color: string;
  size: number;
}

const isGlyph = (name: string): name is IconName => Object.hasOwn(glyphs, name);

/** The icon, emoji or picture that somebody chose for a goal. */
export function GoalPicture({ kind, value, color, size }: GoalPictureProps) {
  const path = kind === 'ICONIFY' && iconPath(value);
  if (path) {
    const source = `${ICON_HOST}/${path}?color=${encodeURIComponent(color)}`;
    return <Image source={source} cachePolicy="memory-disk" style={{ width: size, height: size }} />;
  }
  if (kind === 'EMOJI' && value) {
    return (
      <Text allowFontScaling={false} style={{ fontSize: size * 0.92, lineHeight: size * 1.2 }}>
        {value}
      </Text>
    );
  }
  if (kind === 'ACTIVITY_GLYPH' && value)
    return <ActivityIcon name={value} size={size} gradient={[color, color]} glyphOnly />;
  return <Icon name={isGlyph(value) ? value : 'flag'} size={size} color={color} />;
}
