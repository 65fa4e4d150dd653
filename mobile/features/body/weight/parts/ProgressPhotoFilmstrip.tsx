import { isNotableChange, toProgressPhotos } from '@corvanta/shared/src/body/weightHistory';
import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import {
  formatBodyWeight,
  formatBodyWeightDelta,
} from '@corvanta/shared/src/training/measurements/bodyWeight';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { Image } from '#/components/image/Image';
import { memo, useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

interface ProgressPhotoFilmstripProps {
  entries: readonly WeightLogEntry[];
  gainsAreGood: boolean;
  onOpen: (entry: WeightLogEntry) => void;
}

const GAP = spacing.md;
/** A bit of the next photo tells that there is more. */
const PHOTOS_IN_VIEW = 2.2;
const WIDEST = 200;
const MARKER_WIDTH = 200;

/** The photos from the first to the latest, with what the scales said in between. */
export const ProgressPhotoFilmstrip = memo(function ProgressPhotoFilmstrip({
  entries,
  gainsAreGood,
  onOpen,
}: ProgressPhotoFilmstripProps) {
  const window = useWindowDimensions();
  const photos = useMemo(() => toProgressPhotos(entries), [entries]);
  const width = Math.min(WIDEST, Math.round((window.width - 2 * spacing.lg) / PHOTOS_IN_VIEW));
  const height = Math.round(width * 1.4);
  const markers = photos.slice(1).map(({ entry }, index) => ({
    key: entry.id,
    x: spacing.lg + (index + 1) * (width + GAP) - GAP / 2,
    deltaKg: entry.weightKg - (photos[index]?.entry.weightKg ?? entry.weightKg),
  }));
  const offset = useSharedValue(0);
  const follow = useAnimatedScrollHandler((event) => offset.set(event.contentOffset.x));
  const shifted = useAnimatedStyle(() => ({ transform: [{ translateX: -offset.value }] }));
  return (
    <View style={styles.strip}>
      <Animated.ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        onScroll={follow}
        scrollEventThrottle={16}
        contentContainerStyle={styles.photos}
      >
        {photos.map(({ entry, photo }) => (
          <PhotoCell
            key={entry.id}
            entry={entry}
            uri={getMediaAssetImageUrl(photo, width * 2)}
            size={{ width, height }}
            onPress={() => onOpen(entry)}
          />
        ))}
      </Animated.ScrollView>
      <Animated.View style={[styles.markers, shifted]}>
        {markers
          .filter(({ deltaKg }) => isNotableChange(deltaKg))
          .map(({ key, x, deltaKg }) => (
            <View key={key} style={[styles.marker, { left: x - MARKER_WIDTH / 2, top: height * 0.4 - 17 }]}>
              <ChangePill deltaKg={deltaKg} isGood={deltaKg > 0 === gainsAreGood} />
            </View>
          ))}
      </Animated.View>
    </View>
  );
});

function ChangePill({ deltaKg, isGood }: { deltaKg: number; isGood: boolean }) {
  const { success, warning, card, borderLight, shadow } = useMobileTheme().colors;
  const { measurementSystem } = useAuth();
  const color = isGood ? success : warning;
  return (
    <View style={[styles.pill, { backgroundColor: card, borderColor: borderLight, shadowColor: shadow }]}>
      <Icon name={deltaKg > 0 ? 'arrow-up' : 'arrow-down'} size={14} color={color} />
      <Text variant="numberSmall" color={color}>
        {formatBodyWeightDelta(deltaKg, measurementSystem, { absolute: true, showSign: false })}
      </Text>
    </View>
  );
}

interface PhotoCellProps {
  entry: WeightLogEntry;
  uri: string | null;
  size: { width: number; height: number };
  onPress: () => void;
}

function PhotoCell({ entry, uri, size, onPress }: PhotoCellProps) {
  const { t, language } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { measurementSystem } = useAuth();
  const date = formatDate(new Date(entry.recordedAt), language, {
    day: 'numeric',
    month: 'short',
    year: 'numeric',
  });
  const weight = formatBodyWeight(entry.weightKg, measurementSystem);
  return (
    <PressableScale accessibilityLabel={t('{date}: {weight}', { date, weight })} onPress={onPress}>
      <Image
        source={uri}
        contentFit="cover"
        transition={150}
        style={[size, { borderRadius: themeShape.radii.lg, backgroundColor: colors.surface }]}
      />
      <View style={styles.caption}>
        <Text variant="label">{weight}</Text>
        <Text variant="caption" color="textSecondary">
          {date}
        </Text>
      </View>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  strip: { marginHorizontal: -spacing.lg, overflow: 'hidden' },
  photos: { gap: GAP, paddingHorizontal: spacing.lg },
  caption: { paddingTop: spacing.sm },
  markers: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  marker: { position: 'absolute', width: MARKER_WIDTH, alignItems: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 10,
    height: 34,
    borderRadius: 17,
    borderWidth: 1,
    shadowOpacity: 0.18,
    shadowRadius: 10,
    shadowOffset: { width: 0, height: 4 },
    elevation: 5,
  },
});
