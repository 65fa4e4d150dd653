import type { Translate } from '@corvanta/shared/src/localization/phrase';
import {
  copyProgressionTargets,
  progressionCopyIssue,
} from '@corvanta/shared/src/training/programs/progression/progressionCopy';
import type { ProgressionOccurrence } from '@corvanta/shared/src/training/programs/progression/progressionOccurrences';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Button } from '#/components/kit/Button';
import { ChoiceMark } from '#/components/kit/ChoiceMark';
import { ListItem } from '#/components/kit/ListItem';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { changeWeeks, type OpenProgramStore } from '../openPrograms';
import { nameWeek } from './nameWeek';
import type { CopyView, ProgressionPanel } from './progressionView';

interface CopyTargetsSheetProps {
  store: OpenProgramStore;
  dayNumber: number;
  panel: ProgressionPanel;
  setPanel: (change: (now: ProgressionPanel) => ProgressionPanel) => void;
  occurrences: readonly ProgressionOccurrence[];
  source: ProgressionOccurrence | undefined;
}

/** Picks the later weeks that take over one week's targets, and says why others can't. */
export function CopyTargetsSheet({
  store,
  dayNumber,
  panel,
  setPanel,
  occurrences,
  source,
}: CopyTargetsSheetProps) {
  const { t } = useLocalization();
  const { view } = panel;
  const chosen = view.at === 'copy' ? view.destinationWeekIds : [];
  // A year of weeks takes a moment to check, so it is done once it is asked for.
  const later =
    source && view.at === 'copy'
      ? occurrences
          .filter((week) => week.weekNumber > source.weekNumber)
          .map((week) => ({ week, issue: progressionCopyIssue(source, week) }))
      : [];
  const fitting = later.filter(({ issue }) => !issue).map(({ week }) => week.weekId);
  const change = (part: Partial<CopyView>) =>
    setPanel((now) => (now.view.at === 'copy' ? { ...now, view: { ...now.view, ...part } } : now));
  const toggle = (weekId: string) =>
    change({
      error: null,
      destinationWeekIds: chosen.includes(weekId)
        ? chosen.filter((one) => one !== weekId)
        : [...chosen, weekId],
    });

  const confirm = () => {
    if (view.at !== 'copy' || !source) return;
    const { draft, enrollment } = store.getSnapshot();
    const copied = copyProgressionTargets({
      weeks: draft.weeks,
      dayNumber,
      enrollment,
      sourceWeekId: source.weekId,
      destinationWeekIds: chosen,
    });
    if (!copied.ok) return change({ error: copied.reason });
    changeWeeks(store, () => copied.weeks);
    const [week, count] = [source.weekNumber, chosen.length];
    const notice =
      count === 1
        ? t('Week {week} targets copied to 1 week. Save the program to keep them.', { week })
        : t('Week {week} targets copied to {count} weeks. Save the program to keep them.', { week, count });
    setPanel((now) => ({ ...now, view: { at: 'compare' }, notice }));
  };
  return (
    <BottomSheet
      visible={view.at === 'copy'}
      onClose={() => setPanel((now) => ({ ...now, view: { at: 'compare' } }))}
      title={source && t('Copy week {week}', { week: source.weekNumber })}
      subtitle={t('Its sets replace those of the weeks you pick.')}
    >
      <ScrollView style={styles.list}>
        {later.length === 0 && (
          <Text color="textSecondary" style={styles.nothing}>
            {t('There are no weeks after this one.')}
          </Text>
        )}
        {fitting.length > 1 && (
          <ListItem
            title={t('All that fit')}
            right={<ChoiceMark selected={fitting.every((id) => chosen.includes(id))} />}
            onPress={() =>
              change({
                error: null,
                destinationWeekIds: fitting.every((id) => chosen.includes(id)) ? [] : fitting,
              })
            }
          />
        )}
        {later.map(({ week, issue }) => (
          <ListItem
            key={week.weekId}
            title={nameWeek(week, t)}
            subtitle={issue ? t(issue) : undefined}
            disabled={issue !== null}
            right={!issue && <ChoiceMark selected={chosen.includes(week.weekId)} />}
            onPress={() => toggle(week.weekId)}
          />
        ))}
      </ScrollView>
      <View style={styles.footer}>
        {view.at === 'copy' && view.error && (
          <LiveRegion>
            <Text color="error">{t(view.error)}</Text>
          </LiveRegion>
        )}
        <Button
          size="lg"
          title={copyLabel(chosen.length, t)}
          disabled={chosen.length === 0}
          onPress={confirm}
        />
      </View>
    </BottomSheet>
  );
}

function copyLabel(count: number, t: Translate): string {
  if (count === 0) return t('Pick the weeks');
  return count === 1 ? t('Copy to 1 week') : t('Copy to {count} weeks', { count });
}

const styles = StyleSheet.create({
  list: { flexShrink: 1 },
  nothing: { paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
  footer: { gap: spacing.sm, padding: spacing.lg },
});
