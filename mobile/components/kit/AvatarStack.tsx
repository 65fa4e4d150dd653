import { StyleSheet, View } from 'react-native';
import type { ThemeColors } from '../theme/themeTypes';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { themeColor } from '../type/themeColor';
import { Avatar, type AvatarPicture } from './Avatar';

export interface AvatarStackPerson {
  key: string;
  name: string;
  uri?: AvatarPicture | null | undefined;
  thumbHash?: string | null | undefined;
}

interface AvatarStackProps {
  people: readonly AvatarStackPerson[];
  /** How many have a face here. The others become a number. */
  max?: number | undefined;
  /** How many there are, when the list has only the first of them. */
  total?: number | undefined;
  /** The diameter. */
  size?: number | undefined;
  /** How much of each face lies below the one before. */
  overlap?: number | undefined;
  /** What the stack stands on, drawn as a ring that keeps the faces apart. */
  ground?: keyof ThemeColors | (string & {}) | undefined;
  /** For a stack that stands alone. Beside a text that names the people, screen readers skip it. */
  accessibilityLabel?: string | undefined;
}

const RING = 2;

/** A few people as faces that overlap, the first on top. */
export function AvatarStack({
  people,
  max = 3,
  total = people.length,
  size = 24,
  overlap = size * 0.24,
  ground = 'card',
  accessibilityLabel,
}: AvatarStackProps) {
  const colors = useThemeColors();
  const shown = people.slice(0, max);
  const more = total - shown.length;
  const ring = {
    borderRadius: size,
    borderWidth: RING,
    borderColor: themeColor(ground, colors),
    backgroundColor: themeColor(ground, colors),
  };
  const place = (index: number) => ({
    zIndex: shown.length - index,
    marginLeft: index > 0 ? -(overlap + 2 * RING) : 0,
  });
  return (
    <View
      {...(accessibilityLabel
        ? { role: 'img', accessible: true, accessibilityLabel }
        : { 'aria-hidden': true })}
      style={styles.row}
    >
      {shown.map(({ key, ...person }, index) => (
        <View key={key} style={[ring, place(index)]}>
          <Avatar {...person} size={size} />
        </View>
      ))}
      {more > 0 && (
        <View style={[ring, place(shown.length)]}>
          <View
            style={[
              styles.more,
              {
                minWidth: size,
                height: size,
                borderRadius: size / 2,
                // The face before lies over its beginning.
                paddingLeft: overlap + size * 0.12,
                paddingRight: size * 0.16,
                backgroundColor: colors.surface,
              },
            ]}
          >
            <Text
              variant="tabLabel"
              color="textSecondary"
              allowFontScaling={false}
              style={{ fontSize: size * 0.42, lineHeight: size * 0.6 }}
            >
              +{more}
            </Text>
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  more: { alignItems: 'center', justifyContent: 'center' },
});
