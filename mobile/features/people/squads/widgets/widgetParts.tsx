import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import type { CreatorSquad } from '@corvanta/shared/src/people/squads/CreatorSquad';
import {
  firstNameOfPerson,
  type RollCallMember,
  type SquadTopPhoto,
} from '@corvanta/shared/src/people/squads/squadWidget';
import { formatCompactNumber } from '@corvanta/shared/src/units/formatters';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { PEOPLE_FIRST } from '#/components/image/peopleFirst';
import { Avatar } from '#/components/kit/Avatar';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { XpGlyph } from '#/components/xp/XpGlyph';
import { SquadArt } from '../art/SquadArt';
import { useSquadVisuals } from '../art/squadVisuals';
import type { SquadChatLine } from '../data/squadInbox';

const BLACK = '#000000';
const shade = (opacity: number) => colorWithOpacity(BLACK, opacity);

interface WidgetSurfaceProps {
  width: number;
  height: number;
  radius: number;
  children: ReactNode;
}

export function WidgetSurface({ width, height, radius, children }: WidgetSurfaceProps) {
  const { card, borderLight } = useThemeColors();
  return (
    <View
      style={[
        styles.surface,
        { width, height, borderRadius: radius, backgroundColor: card, borderColor: borderLight },
      ]}
    >
      {children}
    </View>
  );
}

/** How many new things there are, on the corner of an icon. */
export function WidgetBadge({ count, size = 22 }: { count: number; size?: number }) {
  const { primaryButton, onPrimaryButton } = useThemeColors();
  if (count <= 0) return null;
  return (
    <View
      style={[
        styles.badge,
        {
          height: size,
          minWidth: size,
          borderRadius: size / 2,
          paddingHorizontal: size * 0.28,
          backgroundColor: primaryButton,
        },
      ]}
    >
      <Text
        variant="tabLabel"
        allowFontScaling={false}
        color={onPrimaryButton}
        style={{ fontSize: size * 0.58, lineHeight: size * 0.8 }}
      >
        {count > 99 ? '99+' : count}
      </Text>
    </View>
  );
}

export function UnreadPill({ count }: { count: number }) {
  const { primaryButton, onPrimaryButton } = useThemeColors();
  if (count <= 0) return null;
  return (
    <View style={[styles.pill, { backgroundColor: primaryButton }]}>
      <Icon name="chatbubble" size={12} color={onPrimaryButton} />
      <Text variant="tabLabel" allowFontScaling={false} color={onPrimaryButton}>
        {count > 99 ? '99+' : count}
      </Text>
    </View>
  );
}

interface XpLabelProps {
  gains: number;
  size?: number;
  color?: string;
}

/** What a squad has earned this week. */
export const XpLabel = ({ gains, size = 13, color = 'success' }: XpLabelProps) => (
  <View style={styles.xp}>
    <XpGlyph size={size + 2} color={color} />
    <Text variant="labelSmall" allowFontScaling={false} color={color} style={styles.digits}>
      {formatCompactNumber(gains)}
    </Text>
  </View>
);

export function ActiveDot() {
  const { success } = useThemeColors();
  return <View style={[styles.dot, { backgroundColor: success }]} />;
}

/** A member, with a ring once they have trained today. */
export function RollCallFace({ member }: { member: RollCallMember }) {
  const { success } = useThemeColors();
  const { displayName, userName, profilePhoto, currentStreak = 0, trainedToday } = member;
  return (
    <View style={[styles.ring, { borderColor: trainedToday ? success : 'transparent' }]}>
      <Avatar
        uri={getMediaAssetImageUrl(profilePhoto, 96)}
        thumbHash={profilePhoto?.thumbHash}
        name={displayName || userName || ''}
        size={30}
        showStreak={currentStreak >= 3}
        streakCount={currentStreak}
      />
    </View>
  );
}

/** A photo that fills its widget. */
export function PhotoFill({ photo, width }: { photo: SquadTopPhoto; width: number }) {
  const uri = getMediaAssetImageUrl(photo.media, Math.round(2 * width));
  const thumb = photo.media?.thumbHash;
  return uri ? <Fill hasPeople uri={uri} thumb={thumb ?? null} /> : null;
}

interface FillProps {
  uri: string;
  thumb: string | null;
  hasPeople?: boolean;
}

const Fill = ({ uri, thumb, hasPeople = false }: FillProps) => (
  <Image
    source={uri}
    placeholder={thumb ? { thumbhash: thumb } : null}
    contentFit="cover"
    contentPosition={hasPeople ? PEOPLE_FIRST : 'center'}
    cachePolicy="memory-disk"
    recyclingKey={uri}
    transition={200}
    style={StyleSheet.absoluteFill}
  />
);

interface SquadBackdropProps {
  squad: CreatorSquad;
  photo?: SquadTopPhoto | null;
  width: number;
}

/** The photo of the day, else the squad's banner, else its colours. */
export function SquadBackdrop({ squad, photo, width }: SquadBackdropProps) {
  const { bannerUri, bannerThumb, bannerColors } = useSquadVisuals(squad);
  if (photo && getMediaAssetImageUrl(photo.media)) return <PhotoFill photo={photo} width={width} />;
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: bannerColors[0] }]}>
      {bannerUri ? (
        <Fill uri={bannerUri} thumb={bannerThumb} />
      ) : (
        <View style={[StyleSheet.absoluteFill, { backgroundColor: bannerColors[1], opacity: 0.55 }]} />
      )}
    </View>
  );
}

/** The banner, dark enough for what is written on it. The drawn colours are so by themselves. */
export function BannerBackdrop({ squad, width }: { squad: CreatorSquad; width: number }) {
  const { bannerUri, bannerColors } = useSquadVisuals(squad);
  if (!bannerUri) {
    const [from, to] = bannerColors;
    return (
      <LinearGradient
        colors={[mixHex(to, '#ffffff', 0.12), from]}
        start={{ x: 1, y: 0 }}
        end={{ x: 0, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
    );
  }
  return (
    <>
      <SquadBackdrop squad={squad} width={width} />
      <LinearGradient colors={[shade(0.5), shade(0.74)]} style={StyleSheet.absoluteFill} />
    </>
  );
}

/** Bright photos shine through what darkens them. */
export const onImageText: TextStyle = {
  textShadowColor: shade(0.75),
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 3,
};

/** Darkens a photo's upper and lower edge, where something is written on it. */
export const PhotoScrims = () => (
  <>
    <LinearGradient colors={[shade(0.62), shade(0)]} style={[styles.scrim, { top: 0, height: 84 }]} />
    <LinearGradient colors={[shade(0), shade(0.78)]} style={[styles.scrim, { bottom: 0, height: 74 }]} />
  </>
);

interface MediumHeaderProps {
  squad: CreatorSquad;
  gains: number;
  unread: number;
  onPhoto?: boolean;
}

/** Whose widget it is. */
export function MediumHeader({ squad, gains, unread, onPhoto = false }: MediumHeaderProps) {
  const visuals = useSquadVisuals(squad);
  return (
    <View style={styles.header}>
      <SquadArt visuals={visuals} size={34} />
      <View style={styles.headerTexts}>
        <Text
          variant="label"
          numberOfLines={1}
          maxFontSizeMultiplier={1.2}
          color={onPhoto ? 'textOnImage' : 'text'}
          style={onPhoto && onImageText}
        >
          {visuals.name}
        </Text>
        <XpLabel gains={gains} {...(onPhoto && { color: 'textOnImage' })} />
      </View>
      <UnreadPill count={unread} />
    </View>
  );
}

interface ChatLinesProps {
  lines: readonly SquadChatLine[];
  /** Where nobody has written yet. */
  emptyLabel: string;
  onArt?: boolean;
}

export const ChatLines = ({ lines, emptyLabel, onArt = false }: ChatLinesProps) => (
  <View style={styles.lines}>
    {lines.length === 0 && (
      <View style={styles.line}>
        <Icon name="chatbubble-outline" size={14} color={onArt ? 'textOnImage' : 'textTertiary'} />
        <Text
          variant="bodySmall"
          numberOfLines={1}
          color={onArt ? 'textOnImage' : 'textSecondary'}
          style={onArt && onImageText}
        >
          {emptyLabel}
        </Text>
      </View>
    )}
    {lines.map(({ id, sender, text }) => (
      <Text
        key={id}
        variant="bodySmall"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        color={onArt ? 'textOnImage' : 'textSecondary'}
        style={onArt && onImageText}
      >
        {sender !== '' && (
          <Text variant="labelSmall" color={onArt ? 'textOnImage' : 'text'}>
            {sender}{' '}
          </Text>
        )}
        {text}
      </Text>
    ))}
  </View>
);

/** Who took the photo, and what it got. */
export function PhotoCredit({ photo }: { photo: SquadTopPhoto }) {
  const { title, highFives = 0 } = photo;
  return (
    <View style={styles.credit}>
      <View style={styles.headerTexts}>
        <Text
          variant="label"
          numberOfLines={1}
          maxFontSizeMultiplier={1.2}
          color="textOnImage"
          style={onImageText}
        >
          {firstNameOfPerson(photo)}
        </Text>
        {title ? (
          <Text
            variant="bodySmall"
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
            color="textOnImage"
            style={onImageText}
          >
            {title}
          </Text>
        ) : null}
      </View>
      {highFives > 0 && (
        <Text variant="label" color="textOnImage">
          🙌 {highFives}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  surface: { overflow: 'hidden', borderWidth: 2 * StyleSheet.hairlineWidth },
  badge: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  pill: {
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
    borderRadius: 11,
  },
  xp: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  digits: { fontVariant: ['tabular-nums'] },
  dot: { width: 6, height: 6, borderRadius: 3 },
  ring: { padding: 2, borderWidth: 2, borderRadius: 20 },
  scrim: { position: 'absolute', left: 0, right: 0 },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  headerTexts: { flex: 1 },
  lines: { gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  credit: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm },
});
