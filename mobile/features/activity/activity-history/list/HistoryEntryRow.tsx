import type { HistoryEntry } from '@corvanta/shared/src/activity/historyEntries';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { WorkoutHistoryCard } from '#/features/training/workout-history/WorkoutHistoryCard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { storyPlaces } from '#/shell/requests/storyPlaces';
import { ActivityHistoryCard } from '../ActivityHistoryCard';

interface HistoryEntryRowProps {
  entry: HistoryEntry;
  onOpen: (entry: HistoryEntry) => void;
  onOpenMenu: (entry: HistoryEntry) => void;
  isChosen: boolean;
}

/** One thing that somebody did, with what may be done with it. */
export const HistoryEntryRow = memo(function HistoryEntryRow({
  entry,
  onOpen,
  onOpenMenu,
  isChosen,
}: HistoryEntryRowProps) {
  const { t } = useLocalization();
  const { openOwnWorkout, openOwnActivity } = storyPlaces.use();
  const menu = (label: string) => (
    <IconHitboxButton accessibilityLabel={label} onPress={() => onOpenMenu(entry)} style={styles.menu}>
      <Icon name="ellipsis-horizontal" size={20} color="textSecondary" />
    </IconHitboxButton>
  );
  const common = { isChosen, onPress: () => onOpen(entry) };
  return entry.kind === 'workout' ? (
    <WorkoutHistoryCard
      {...common}
      workout={entry.workout}
      onOpenPhotos={openOwnWorkout}
      source={t('Corvanta')}
      trailing={menu(t('Workout options'))}
    />
  ) : (
    <ActivityHistoryCard
      {...common}
      past={entry.past}
      onOpenPhotos={openOwnActivity}
      // Nothing can be done with what the server doesn't have yet.
      trailing={entry.past.post && menu(t('Activity options'))}
    />
  );
});

const styles = StyleSheet.create({ menu: { width: 36, height: 44 } });
