import { isEntryPhoto } from '@corvanta/shared/src/body/weightHistory';
import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import {
  getBodyWeightUnit,
  formatBodyWeightValue,
} from '@corvanta/shared/src/training/measurements/bodyWeight';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { ImageZoomModal } from '#/components/image-zoom/ImageZoomModal';
import { Button } from '#/components/kit/Button';
import { MediaTile } from '#/components/media-tiles/MediaTile';
import { PostMediaStrip } from '#/components/media-tiles/PostMediaStrip';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { PhysiqueScoreBadge } from '../../scans/physiqueMarks';
import { useRisingStyle } from './reveal';

interface MeasurementDetailSheetProps {
  entry: WeightLogEntry | null;
  score: number | undefined;
  isDeleting: boolean;
  onDelete: () => void;
  onClose: () => void;
}

/** One weigh-in with its note and photos, and the way to take it back. */
export function MeasurementDetailSheet({ entry, onClose, ...props }: MeasurementDetailSheetProps) {
  const { language } = useLocalization();
  // The sheet keeps its content while it goes.
  const [shown, setShown] = useState(entry);
  if (entry && entry !== shown) setShown(entry);
  const title =
    shown &&
    formatDate(new Date(shown.recordedAt), language, {
      weekday: 'long',
      day: 'numeric',
      month: 'long',
      year: 'numeric',
    });
  return (
    <BottomSheet visible={entry !== null} onClose={onClose} title={title ?? ''} showCloseButton>
      {shown && <Details key={shown.id} entry={shown} {...props} />}
    </BottomSheet>
  );
}

type DetailsProps = Omit<MeasurementDetailSheetProps, 'entry' | 'onClose'> & { entry: WeightLogEntry };

function Details({ entry, score, isDeleting, onDelete }: DetailsProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const [opened, setOpened] = useState<{ uri: string } | null>(null);
  const photos = (entry.mediaAssets ?? [])
    .filter(isEntryPhoto)
    .flatMap((photo) => getMediaAssetImageUrl(photo) ?? [])
    .map((uri) => ({ uri }));
  return (
    <View style={styles.page}>
      <Reveal delay={0}>
        <View style={styles.weight}>
          <Text variant="numberHero">{formatBodyWeightValue(entry.weightKg, measurementSystem)}</Text>
          <Text variant="h4" color="textSecondary">
            {getBodyWeightUnit(measurementSystem)}
          </Text>
          {score !== undefined && <PhysiqueScoreBadge score={score} />}
        </View>
        {entry.notes ? <Text variant="bodyLarge">{entry.notes}</Text> : null}
      </Reveal>
      {photos.length > 0 && (
        <Reveal delay={60}>
          <PostMediaStrip>
            {photos.map((photo) => (
              <MediaTile
                key={photo.uri}
                uri={photo.uri}
                width={120}
                height={168}
                accessibilityLabel={t('Progress photo')}
                onPress={() => setOpened(photo)}
              />
            ))}
          </PostMediaStrip>
        </Reveal>
      )}
      <Button
        variant="secondary"
        icon="trash-outline"
        title={t('Delete entry')}
        loading={isDeleting}
        onPress={onDelete}
      />
      <ImageZoomModal
        image={opened}
        images={photos}
        visible={opened !== null}
        onClose={() => setOpened(null)}
      />
    </View>
  );
}

const Reveal = ({ delay, children }: { delay: number; children: ReactNode }) => (
  <Animated.View style={useRisingStyle({ delay, duration: 320 })}>{children}</Animated.View>
);

const styles = StyleSheet.create({
  page: { gap: spacing.xl, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
  weight: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
});
