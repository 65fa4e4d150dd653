import {
  failedVideoImportStatuses,
  videoImportStatusLabel,
  videoImportStepIndex,
  videoImportSteps,
} from '@corvanta/shared/src/training/workout-import/videoImportStages';
import type { WorkoutUrlImportEntry } from '@corvanta/shared/src/training/workout-import/WorkoutUrlImportEntry';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface VideoImportStatusChipProps {
  entry: WorkoutUrlImportEntry;
  onPress: () => void;
}

/** How far a workout is that is made of a linked video. It stands on the workout's cover. */
export function VideoImportStatusChip({ entry, onPress }: VideoImportStatusChipProps) {
  const { t } = useLocalization();
  const label = t(videoImportStatusLabel(entry));
  return (
    <PressableOpacity
      accessibilityLabel={t('{status}. Show import details', { status: label })}
      hitSlop={8}
      onPress={onPress}
      style={styles.chip}
    >
      <StatusIcon entry={entry} />
      <Text variant="labelSmall" color="textOnImage" numberOfLines={1} style={styles.label}>
        {label}
      </Text>
      <Icon name="chevron-forward" size={12} color="rgba(255,255,255,0.7)" />
    </PressableOpacity>
  );
}

function StatusIcon({ entry }: { entry: WorkoutUrlImportEntry }) {
  if (failedVideoImportStatuses.has(entry.conversionStatus)) {
    return <Icon name="alert-circle" size={14} color="error" />;
  }
  return videoImportStepIndex(entry) === videoImportSteps.length ? (
    <Icon name="checkmark-circle" size={14} color="success" />
  ) : (
    <ActivityIndicator size={14} color="#ffffff" />
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing.sm,
    minHeight: 32,
    paddingHorizontal: spacing.md,
    borderRadius: 16,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  label: { flexShrink: 1 },
});
