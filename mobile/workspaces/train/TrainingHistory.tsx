import { type HistoryEntry, resolveHistorySelection } from '@corvanta/shared/src/activity/historyEntries';
import { useState } from 'react';
import { View } from 'react-native';
import { useDuoPaneSplit } from '#/components/two-pane/DuoScene';
import { ActivityHistory } from '#/features/activity/activity-history/ActivityHistory';
import { HistoryDetailPane } from '#/features/activity/activity-history/HistoryDetailPane';
import { useHistory } from '#/features/activity/activity-history/useHistory';
import { useOpenHistoryEntry } from '#/features/activity/activity-history/useOpenHistoryEntry';
import { TrainChrome } from './TrainChrome';

/** What was done. Where there is room, the chosen entry's page stands beside the list. */
export function TrainingHistory() {
  const split = useDuoPaneSplit();
  const history = useHistory();
  const openScreen = useOpenHistoryEntry();
  const [picked, setPicked] = useState<HistoryEntry | null>(null);
  /** Its page was swiped away. */
  const [goneKey, setGoneKey] = useState<string | null>(null);
  const { entries, isSettled } = history;
  // The calendar also leads to what the list hasn't reached yet.
  const isFurther = picked !== null && picked.at < (entries.at(-1)?.at ?? 0);
  const selected =
    split &&
    resolveHistorySelection({
      entries: isFurther ? [...entries, picked] : entries,
      pickedKey: picked?.key ?? null,
      hasPage,
      sourcesSettled: isSettled,
    });
  const shown = selected?.key === goneKey ? null : selected;
  const hasPane = split && (selected || !isSettled);
  const pick = (entry: HistoryEntry) => {
    setGoneKey(null);
    setPicked(entry);
  };
  return (
    <>
      <View style={hasPane ? { flex: 1, width: split.first } : { flex: 1 }}>
        <TrainChrome>
          <ActivityHistory
            history={history}
            chosenKey={shown?.key}
            onOpen={(entry) => (split ? pick(entry) : openScreen(entry))}
          />
        </TrainChrome>
      </View>
      {hasPane && <HistoryDetailPane entry={shown} onPageGone={() => setGoneKey(shown?.key ?? null)} />}
    </>
  );
}

const hasPage = (entry: HistoryEntry) => entry.kind === 'activity' || Boolean(entry.workout.workoutId);
