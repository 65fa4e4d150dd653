import { elapsedSecondsForDraft } from '@corvanta/shared/src/activity/recording/runDraft';
import type { RunTrackingDraft } from '@corvanta/shared/src/activity/recording/RunTrackingDraft';
import type { GuidedRun } from '@corvanta/shared/src/activity/run-plans/GuidedRun';
import {
  guidedRunProgress,
  skipGuidedRunStep,
} from '@corvanta/shared/src/activity/run-plans/guidedRunProgress';
import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { changeActiveRunDraft } from '../../recording/activeRunDraft';

/** Where a guided run is, with the way to its next step. */
export function GuidedStep({ draft, guidedRun }: { draft: RunTrackingDraft; guidedRun: GuidedRun }) {
  const { t } = useLocalization();
  const now = useNow(1000).getTime();
  const { step, next, remainingSeconds } = guidedRunProgress(guidedRun, elapsedSecondsForDraft(draft, now));
  const skip = () =>
    void changeActiveRunDraft((current) => ({
      ...current,
      ...(current.guidedRun && {
        guidedRun: skipGuidedRunStep(current.guidedRun, elapsedSecondsForDraft(current, Date.now())),
      }),
    }));
  if (!step) {
    return (
      <Text variant="h4" role="none" align="center">
        {t('All steps done')}
      </Text>
    );
  }
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text variant="h4" role="none" numberOfLines={1}>
          {t(step.label)}
        </Text>
        {next && (
          <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
            {t('Next: {step}', { step: next.label })}
          </Text>
        )}
      </View>
      <Text variant="number">{formatTimerDisplay(remainingSeconds)}</Text>
      <IconHitboxButton accessibilityLabel={t('Skip this step')} onPress={skip} style={styles.skip}>
        <Icon name="play-skip-forward" size={22} />
      </IconHitboxButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  skip: { width: 44, height: 44 },
});
