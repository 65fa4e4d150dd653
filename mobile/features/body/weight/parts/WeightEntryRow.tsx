import { isEntryPhoto } from '@corvanta/shared/src/body/weightHistory';
import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import {
  formatBodyWeight,
  formatBodyWeightDelta,
} from '@corvanta/shared/src/training/measurements/bodyWeight';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { Image } from '#/components/image/Image';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme, useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { PhysiqueScoreBadge } from '../../scans/physiqueMarks';

interface WeightEntryRowProps {
  entry: WeightLogEntry;
  /** Against the entry before; null for the first. */
  changeKg: number | null;
  score: number | undefined;
  onOpen: (entry: WeightLogEntry) => void;
}

const PICTURE = 48;

/** One weigh-in of the list. */
export const WeightEntryRow = memo(function WeightEntryRow({
  entry,
  changeKg,
  score,
  onOpen,
}: WeightEntryRowProps) {
  const { language } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { measurementSystem } = useAuth();
  const { recordedAt, weightKg, notes, mediaAssets } = entry;
  const date = new Date(recordedAt);
  const photo = mediaAssets?.find(isEntryPhoto);
  return (
    <PressableOpacity onPress={() => onOpen(entry)} style={styles.row}>
      <View style={[styles.day, { backgroundColor: colors.surface, borderRadius: themeShape.radii.md }]}>
        {photo ? (
          <Image
            source={getMediaAssetImageUrl(photo, PICTURE * 2)}
            contentFit="cover"
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <>
            <Text variant="numberSmall">{formatDate(date, language, { day: 'numeric' })}</Text>
            <Text variant="tabLabel" color="textTertiary">
              {formatDate(date, language, { weekday: 'short' })}
            </Text>
          </>
        )}
      </View>
      <View style={styles.texts}>
        <View style={styles.weight}>
          <Text variant="numberSmall">{formatBodyWeight(weightKg, measurementSystem)}</Text>
          {score !== undefined && <PhysiqueScoreBadge score={score} />}
        </View>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
          {notes || formatDate(date, language, { weekday: 'long', hour: 'numeric', minute: '2-digit' })}
        </Text>
      </View>
      <Text variant="labelSmall" color="textSecondary">
        {formatBodyWeightDelta(changeKg, measurementSystem, { includeUnit: false, fallback: '' })}
      </Text>
    </PressableOpacity>
  );
});

/** Heads a month of the list. */
export function MonthSeparator({ label }: { label: string }) {
  const { textTertiary, borderLight } = useThemeColors();
  return (
    <View role="heading" accessibilityLabel={label} style={styles.month}>
      <Text variant="labelSmall" style={[styles.monthLabel, { color: textTertiary }]}>
        {label}
      </Text>
      <View style={[styles.line, { backgroundColor: borderLight }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  },
  day: {
    width: PICTURE,
    height: PICTURE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  texts: { flex: 1 },
  weight: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  month: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 24,
    paddingBottom: 8,
  },
  monthLabel: { fontSize: 12, letterSpacing: 1.4, textTransform: 'uppercase' },
  line: { flex: 1, height: 1 },
});
