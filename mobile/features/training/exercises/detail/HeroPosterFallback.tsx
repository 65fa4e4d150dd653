import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface PosterProps {
  posterUrl?: string | null | undefined;
  posterThumbHash?: string | null | undefined;
}

const DIMMED_WHITE = 'rgba(255,255,255,0.62)';

/** Shown without a video: the exercise's picture, or a note that there is none. */
export function HeroPosterFallback({ posterUrl, posterThumbHash }: PosterProps) {
  const { t } = useLocalization();
  if (posterUrl || posterThumbHash) {
    return <Poster posterUrl={posterUrl} posterThumbHash={posterThumbHash} />;
  }
  return (
    <View style={[StyleSheet.absoluteFill, styles.centred]}>
      <Icon name="videocam-outline" size={32} color={DIMMED_WHITE} />
      <Text variant="label" color={DIMMED_WHITE}>
        {t('No video yet')}
      </Text>
    </View>
  );
}

/** A picture as large as its frame allows; a blurred preview first. */
export const Poster = ({ posterUrl, posterThumbHash, share = 1 }: PosterProps & { share?: number }) => (
  <View style={[StyleSheet.absoluteFill, styles.centred]}>
    <Image
      source={posterUrl ?? null}
      placeholder={posterThumbHash ? { thumbhash: posterThumbHash } : null}
      placeholderContentFit="contain"
      contentFit="contain"
      transition={200}
      style={{ width: `${share * 100}%`, height: `${share * 100}%` }}
    />
  </View>
);

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
});
