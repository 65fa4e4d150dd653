import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import type { RunSession } from '@corvanta/shared/src/running/RunPlan';
import { runMinutesLabel } from '@corvanta/shared/src/running/runPlanLabels';
import { runSessionBlueprint } from '@corvanta/shared/src/running/runSessionBlueprint';
import { ScrollView, StyleSheet, View } from 'react-native';
import { IntervalBlueprintBar } from '#/components/interval-bar/IntervalBlueprintBar';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useLocalization } from '#/lib/localization/useLocalization';
import { RunStepList } from './RunStepList';

interface RunSheetProps {
  run: RunSession;
  visible: boolean;
  onClose: () => void;
  onClosed: () => void;
  /** Without it the run can only be looked at. */
  onStart?: (() => void) | undefined;
}

/** One run: why, step by step, and the way to the recorder. */
export function RunSheet({ run, visible, onClose, onClosed, onStart }: RunSheetProps) {
  const { t, language } = useLocalization();
  const blueprint = runSessionBlueprint(run);
  const date = calendarDayText(run.date, language, { weekday: 'long', day: 'numeric', month: 'long' });
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      onClosed={onClosed}
      title={t(phraseFromData(run.title))}
      subtitle={[date, t(runMinutesLabel(run.minutes))].join(' · ')}
      showCloseButton
    >
      <ScrollView contentContainerStyle={styles.content}>
        {blueprint && <IntervalBlueprintBar blueprint={blueprint} />}
        <Text>{t(phraseFromData(run.why))}</Text>
        <RunStepList run={run} />
      </ScrollView>
      {onStart && (
        <View style={styles.start}>
          <Button size="lg" icon="play" title={t('Start')} onPress={onStart} />
        </View>
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.xl, padding: spacing.lg },
  start: { paddingHorizontal: spacing.lg, paddingTop: spacing.sm },
});
