import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { ImportActions } from './ImportActions';
import { MatchReview } from './matching/MatchReview';
import { answerQuestion, clearImport, importInput, importWork, resumeImport } from './programImport';
import { ReviewQuestion } from './review/ReviewQuestion';
import { ImportSourcePart } from './source/ImportSourcePart';
import { StageBanner } from './StageBanner';
import { toStageBanner } from './stageBanner';
import { useDetectedSource } from './source/useDetectedSource';

/** Makes a program or a workout of what somebody has: a text, a link, photos or a document. */
export function ImportProgramScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const input = useExternalStore(importInput);
  const work = useExternalStore(importWork);
  const detected = useDetectedSource(input);
  const hasProblem = work.stage === 'idle' && work.problem !== null;
  const banner = toStageBanner(work, hasProblem ? null : detected.label);
  useOpenImported();
  useEffect(() => void resumeImport(), []);

  const step = work.stage === 'reviewing' ? work.session.steps[work.step] : undefined;
  const isMatching = work.stage === 'matching' || work.stage === 'finalizing';
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Import a plan')} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        {!step && !isMatching && <ImportSourcePart input={input} work={work} kind={detected.kind} />}
        {banner && <StageBanner title={t(banner.title)} detail={t(banner.detail)} icon={banner.icon} />}
        {work.stage === 'reviewing' && step && (
          <ReviewQuestion
            step={step}
            number={work.step + 1}
            count={work.session.steps.length}
            selectedId={work.session.selectedCandidates[step.id]}
            onSelect={(candidateId) => answerQuestion(step.id, candidateId)}
          />
        )}
        {isMatching && (
          <MatchReview program={work.program} groups={work.groups} conflictIds={work.conflictIds} />
        )}
      </ScrollView>
      <BottomBar>
        <ImportActions input={input} work={work} />
      </BottomBar>
    </View>
  );
}

/** Opens what was made, in this screen's place. */
function useOpenImported() {
  const navigation = useRootStackNavigation();
  const work = useExternalStore(importWork);
  useEffect(() => {
    if (work.stage !== 'done') return;
    const { opens } = work;
    clearImport();
    if ('workoutId' in opens) navigation.replace('WorkoutDetail', opens);
    else navigation.replace('ProgramDetail', { programId: opens.programId, previewProgram: opens.program });
  }, [navigation, work]);
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.sm, paddingBottom: spacing.md },
});
