import { getProgramImportMatchStats } from '@corvanta/shared/src/training/program-import/exerciseMatches';
import { StyleSheet, View } from 'react-native';
import { Problem } from '#/components/feedback/Problem';
import { Button } from '#/components/kit/Button';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ImportWork, ProgramReview } from './importWork';
import { finishImport, goToQuestion, matchExercises, restartImport, startImport } from './programImport';
import { hasContent, type ImportInput } from './source/ImportInput';

/** The next step of an import, in the thumb's reach. */
export function ImportActions({ input, work }: { input: ImportInput; work: ImportWork }) {
  const { t } = useLocalization();
  switch (work.stage) {
    case 'idle':
    case 'done':
      return (
        <Button
          size="lg"
          icon="download-outline"
          title={t('Import')}
          disabled={!hasContent(input)}
          onPress={startImport}
        />
      );
    case 'detecting':
    case 'program-importing':
    case 'generating':
    case 'video-importing':
      return <Button size="lg" variant="secondary" title={t('Stop')} onPress={restartImport} />;
    case 'reviewing':
      return <ReviewActions work={work} />;
    case 'matching':
    case 'finalizing': {
      const { unresolved } = getProgramImportMatchStats(work.groups);
      const last = work.session.steps.length - 1;
      return (
        <View style={styles.actions}>
          {work.problem && <Problem>{t(work.problem)}</Problem>}
          <View style={styles.row}>
            <BackButton onPress={() => (last >= 0 ? goToQuestion(last) : restartImport())} />
            <Button
              flex={1}
              size="lg"
              icon="checkmark"
              title={work.isWorkout ? t('Create workout') : t('Create program')}
              loading={work.stage === 'finalizing'}
              disabled={unresolved > 0}
              onPress={finishImport}
            />
          </View>
        </View>
      );
    }
  }
}

function ReviewActions({ work }: { work: ProgramReview }) {
  const { t } = useLocalization();
  const { session, step } = work;
  const id = session.steps[step]?.id ?? '';
  const isLast = step === session.steps.length - 1;
  return (
    <View style={styles.row}>
      <BackButton onPress={() => (step > 0 ? goToQuestion(step - 1) : restartImport())} />
      <Button
        flex={1}
        size="lg"
        title={isLast ? t('Next: exercises') : t('Next')}
        disabled={!session.selectedCandidates[id]}
        onPress={() => (isLast ? matchExercises(work) : goToQuestion(step + 1))}
      />
    </View>
  );
}

function BackButton({ onPress }: { onPress: () => void }) {
  const { t } = useLocalization();
  return <Button size="lg" variant="secondary" title={t('Back')} onPress={onPress} />;
}

const styles = StyleSheet.create({
  actions: { gap: spacing.md },
  row: { flexDirection: 'row', gap: spacing.md },
});
