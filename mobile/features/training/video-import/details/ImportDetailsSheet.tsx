import {
  failedVideoImportStatuses,
  videoImportStageLabel,
  videoImportStatusLabel,
  videoImportStepIndex,
  videoImportSteps,
} from '@corvanta/shared/src/training/workout-import/videoImportStages';
import type { WorkoutUrlImportEntry } from '@corvanta/shared/src/training/workout-import/WorkoutUrlImportEntry';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ImportDetailsSheetProps {
  entry: WorkoutUrlImportEntry;
  visible: boolean;
  onClose: () => void;
}

/** What has been done to make a workout of a video, and what is still to come. */
export function ImportDetailsSheet({ entry, visible, onClose }: ImportDetailsSheetProps) {
  const { t } = useLocalization();
  const isStopped = failedVideoImportStatuses.has(entry.conversionStatus);
  const current = videoImportStepIndex(entry);
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t(videoImportStatusLabel(entry))}
      subtitle={entry.errorMessage?.trim() || t(videoImportStageLabel(entry.workerStage))}
      showCloseButton
    >
      <View style={styles.steps}>
        {videoImportSteps.map((step, index) => (
          <View key={index} style={styles.step}>
            <View style={styles.mark}>
              <StepMark isDone={index < current} isNow={index === current} isStopped={isStopped} />
            </View>
            <Text variant="bodyLarge" color={index <= current ? 'text' : 'textTertiary'}>
              {t(step)}
            </Text>
          </View>
        ))}
      </View>
    </BottomSheet>
  );
}

function StepMark({ isDone, isNow, isStopped }: Record<'isDone' | 'isNow' | 'isStopped', boolean>) {
  const { primary } = useThemeColors();
  if (isDone) return <Icon name="checkmark-circle" size={22} color="success" />;
  if (!isNow) return <Icon name="ellipse-outline" size={22} color="textTertiary" />;
  return isStopped ? (
    <Icon name="alert-circle" size={22} color="error" />
  ) : (
    <ActivityIndicator size={18} color={primary} />
  );
}

const styles = StyleSheet.create({
  steps: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingBottom: spacing['2xl'] },
  step: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  mark: { width: 24, alignItems: 'center' },
});
