import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { Poster } from './HeroPosterFallback';

interface VideoLoadingOverlayProps {
  posterUrl?: string | null | undefined;
  posterThumbHash?: string | null | undefined;
  label: string;
}

const POSTER_SHARE = 0.62;

/** Covers a video until it plays. */
export const VideoLoadingOverlay = ({ posterUrl, posterThumbHash, label }: VideoLoadingOverlayProps) => (
  <View style={[StyleSheet.absoluteFill, styles.overlay]}>
    <Poster posterUrl={posterUrl} posterThumbHash={posterThumbHash} share={POSTER_SHARE} />
    <View style={[StyleSheet.absoluteFill, styles.veil]} />
    <ActivityIndicator size="small" color="#ffffff" />
    <Text variant="label" color="#ffffff">
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  overlay: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    backgroundColor: '#000000',
    pointerEvents: 'none',
  },
  veil: { backgroundColor: 'rgba(0,0,0,0.28)' },
});
