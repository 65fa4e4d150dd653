import { decodeRunningPlanSafe } from '@corvanta/shared/src/coaching/preview/clientPreview';
import type { PreviewRunningPlan } from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Bone } from '#/components/kit/Bone';
import { EmptyState } from '#/components/kit/EmptyState';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { RunPlanBody } from './RunPlanBody';

interface CoachRunPlanSheetProps {
  visible: boolean;
  onClose: () => void;
  title: string;
  source: PreviewRunningPlan | null;
  /** Today where the client is. */
  day: string;
  isLoading?: boolean;
  /** The plan could not be loaded. */
  onRetry?: () => unknown;
}

/** A client's run plan to read: its weeks, and what each run is made of. */
export function CoachRunPlanSheet({
  visible,
  onClose,
  title,
  source,
  day,
  isLoading,
  onRetry,
}: CoachRunPlanSheetProps) {
  const { t } = useLocalization();
  const { document = null, plan = null } = source ? decodeRunningPlanSafe(source) : {};
  return (
    <BottomSheet visible={visible} onClose={onClose} title={title} showCloseButton>
      {document && plan ? (
        <ScrollView contentContainerStyle={styles.page}>
          <RunPlanBody
            document={document}
            plan={plan}
            day={day}
            done={source?.completedSessionIds ? new Set(source.completedSessionIds) : null}
          />
        </ScrollView>
      ) : isLoading ? (
        <View style={styles.page}>
          <Bone height={148} borderRadius={16} />
        </View>
      ) : onRetry ? (
        <ErrorState title={t('This run plan could not be loaded')} onRetry={onRetry} />
      ) : (
        <EmptyState
          compact
          icon="walk-outline"
          title={t('This run plan could not be read.')}
          message={t('It may have been changed or removed since.')}
        />
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ page: { padding: spacing.lg, paddingBottom: spacing.xl } });
