import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import type { StoryViewerFrame } from '@corvanta/shared/src/people/stories/storyFrames';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetStoryActivity } from '#/lib/api/hooks/useGetStoryActivity.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { StoryActivityPanel } from './StoryActivityPanel';
import { StoryOptionsPanel } from './StoryOptionsPanel';
import { StoryViewersButton } from './StoryViewersButton';
import { useStoryEdits } from './useStoryEdits';
import { useStorySave } from './useStorySave';
import type { useStoryFrames } from './useStoryFrames';

interface StoryOwnerBarProps {
  stories: ReturnType<typeof useStoryFrames>;
  frame: StoryViewerFrame;
  capture: () => Promise<Uint8Array<ArrayBuffer>>;
  onCover: (isCovered: boolean) => void;
  onClose: () => void;
  onStoriesChanged?: (() => void) | undefined;
}

/** Who was there, and what the owner can do about the story. */
export function StoryOwnerBar({
  stories,
  frame,
  capture,
  onCover,
  onClose,
  onStoriesChanged,
}: StoryOwnerBarProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const [panel, setPanel] = useState<'viewers' | 'options' | null>(null);
  const { feedItemId, feedItemType } = frame.item;
  const { data } = useGetStoryActivity(feedItemId);
  const viewers = data?.data ?? [];
  const edits = useStoryEdits(stories, frame, onStoriesChanged);

  const open = (next: typeof panel) => {
    setPanel(next);
    onCover(next !== null);
  };
  const { save, isSaving, dialogs } = useStorySave(frame, capture, () => open(null));
  /** The story stands still until it is known how that went. */
  const hold = (work: () => Promise<unknown>) => () => {
    onCover(true);
    void work().finally(() => onCover(false));
  };
  const leaveFor = (go: () => void) => {
    open(null);
    onClose();
    go();
  };
  return (
    <View style={styles.bar}>
      {edits.error && (
        <LiveRegion role="alert" style={styles.error}>
          <Text variant="labelSmall" color="#fff">
            {edits.error}
          </Text>
        </LiveRegion>
      )}
      {stories.isHidden && (
        <View style={styles.hidden}>
          <Icon name="eye-off-outline" size={16} color="#fff" />
          <Text variant="labelSmall" color="#fff">
            {t('Hidden from your story')}
          </Text>
        </View>
      )}
      <View style={styles.row}>
        <StoryViewersButton viewers={viewers} onPress={() => open('viewers')} />
        <IconHitboxButton
          accessibilityLabel={t('More')}
          disabled={edits.isBusy || isSaving}
          onPress={() => open('options')}
          style={styles.more}
        >
          <Icon name="ellipsis-horizontal" size={24} color="#fff" />
        </IconHitboxButton>
      </View>
      <StoryActivityPanel
        visible={panel === 'viewers'}
        viewers={viewers}
        onClose={() => open(null)}
        onOpenProfile={({ creatorProfile }) => {
          const { creatorProfileId } = creatorProfile;
          if (creatorProfileId) {
            leaveFor(() => navigation.navigate('CreatorProfile', { creatorProfileId }));
          }
        }}
        nameOf={({ creatorProfile }) => getCreatorDisplayName(creatorProfile, '')}
      />
      <StoryOptionsPanel
        visible={panel === 'options'}
        frame={frame}
        isHidden={stories.isHidden}
        onClose={() => open(null)}
        onSave={() => {
          // The frame stays until it is kept.
          onCover(true);
          void save();
        }}
        onToggleHidden={hold(edits.toggleHidden)}
        onDelete={hold(edits.deleteMedia)}
        onOpenPost={() =>
          leaveFor(() =>
            feedItemType === 'ACTIVITY'
              ? navigation.navigate('ActivityPost', { fitnessActivityId: feedItemId })
              : navigation.navigate('WorkoutDetail', { workoutId: feedItemId }),
          )
        }
      />
      {dialogs}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { gap: spacing.md, paddingHorizontal: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 46 },
  more: { width: 44, height: 44, borderRadius: 22, backgroundColor: 'rgba(255, 255, 255, 0.16)' },
  error: { padding: spacing.md, borderRadius: 12, backgroundColor: '#8f1d1d' },
  hidden: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
