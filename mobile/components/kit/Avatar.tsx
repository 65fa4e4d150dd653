import { useLocalization } from '#/lib/localization/useLocalization';
import { getContrastingTextColor } from '@corvanta/shared/src/utils/colour/contrast';
import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import { formatCompactNumber } from '@corvanta/shared/src/units/formatters';
import { Image } from '../image/Image';
import type { ImageSource } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '../theme/useMobileTheme';
import { avatarBadgeColor, avatarBadgeLabel } from '../type/avatarBadge';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { initialsOf } from './initialsOf';

export type AvatarPicture = string | number | ImageSource;

interface AvatarProps {
  /** An address, or a picture that the app ships. */
  uri?: AvatarPicture | null | undefined;
  name: string;
  /** The name stands beside it already: nothing reads it out a second time. */
  isNamed?: boolean | undefined;
  /** The diameter. */
  size?: number | undefined;
  /** The ground of the letters that stand in for a picture. */
  color?: string | undefined;
  /** Shown while the picture loads. */
  thumbHash?: string | null | undefined;
  showVerified?: boolean | undefined;
  showStreak?: boolean | undefined;
  streakCount?: number | undefined;
}

export function Avatar({
  uri,
  name,
  isNamed = false,
  size = 40,
  color,
  thumbHash,
  showVerified = false,
  showStreak = false,
  streakCount = 0,
}: AvatarProps) {
  const { t } = useLocalization();
  const { colors } = useMobileTheme();
  const round = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View
      {...(name && !isNamed ? { role: 'img' } : { 'aria-hidden': true })}
      accessibilityLabel={
        showVerified ? t('{name}, {badge}', { name, badge: avatarBadgeLabel('verified') }) : name
      }
      style={round}
    >
      <View
        style={[
          round,
          styles.face,
          { backgroundColor: color ?? mixHex(colors.surface, colors.primary, 0.16) },
        ]}
      >
        <Text
          aria-hidden
          allowFontScaling={false}
          color={color ? getContrastingTextColor(color) : 'text'}
          style={{ fontFamily: 'Inter-SemiBold', fontSize: size * 0.38, lineHeight: size * 0.5 }}
        >
          {initialsOf(name)}
        </Text>
        {uri ? (
          <Image
            source={uri}
            placeholder={thumbHash ? { thumbhash: thumbHash } : null}
            contentFit="cover"
            transition={150}
            style={StyleSheet.absoluteFill}
          />
        ) : null}
      </View>
      {showVerified && (
        <View style={[styles.badge, { backgroundColor: colors.card }]}>
          <Icon
            name="checkmark-circle"
            size={Math.max(12, size * 0.38)}
            color={avatarBadgeColor('verified')}
          />
        </View>
      )}
      {showStreak && streakCount > 0 && (
        <View style={[styles.streak, { backgroundColor: colors.card, borderColor: colors.borderLight }]}>
          <Icon name="flame" size={10} color="warning" />
          <Text variant="tabLabel" allowFontScaling={false} color="text">
            {formatCompactNumber(streakCount)}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  face: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  badge: { position: 'absolute', right: -3, bottom: -3, borderRadius: 99 },
  streak: {
    position: 'absolute',
    left: '50%',
    bottom: -12, // the face stays free
    transform: [{ translateX: '-50%' }],
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1,
    paddingHorizontal: spacing.xs,
    borderRadius: 99,
    borderWidth: 1,
  },
});
