import { isStoryVideo } from '@corvanta/shared/src/media/storyMedia';
import type { StoryViewerFrame } from '@corvanta/shared/src/people/stories/storyFrames';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { ListItem } from '#/components/kit/ListItem';
import { PressableScale } from '#/components/press/PressableScale';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { savedPlace } from '#/platform/images/photoLibrary';

interface StoryOptionsPanelProps {
  visible: boolean;
  frame: StoryViewerFrame;
  isHidden: boolean;
  onSave: () => unknown;
  onToggleHidden: () => unknown;
  onDelete: () => unknown;
  onOpenPost: () => void;
  onClose: () => void;
}

/** What owners do with the frame on show. */
export function StoryOptionsPanel({ visible, frame, isHidden, onClose, ...on }: StoryOptionsPanelProps) {
  const { t } = useLocalization();
  const [asks, setAsks] = useState(false);
  const isVideo = isStoryVideo(frame.media);
  const isActivity = frame.item.feedItemType === 'ACTIVITY';
  const after = (act: () => unknown) => () => {
    onClose();
    void act();
  };
  return (
    <>
      <BottomSheet visible={visible && !asks} onClose={onClose} title={t('Your story')} showCloseButton>
        <ListItem
          icon="download-outline"
          title={savedPlace === 'photos' ? t('Save to your photos') : t('Download')}
          onPress={after(on.onSave)}
        />
        <ListItem
          icon={isHidden ? 'eye-outline' : 'eye-off-outline'}
          title={isHidden ? t('Show in your story') : t('Hide from your story')}
          subtitle={t('It stays in the feed and in your archive.')}
          onPress={after(on.onToggleHidden)}
        />
        <ListItem
          icon={isActivity ? 'map-outline' : 'barbell-outline'}
          title={isActivity ? t('Open the activity') : t('Open the workout')}
          onPress={on.onOpenPost}
        />
        <View style={styles.foot}>
          <PressableScale
            accessibilityRole="button"
            accessibilityLabel={isVideo ? t('Delete video') : t('Delete photo')}
            onPress={() => setAsks(true)}
            style={styles.delete}
          >
            <Icon name="trash-outline" size={20} color={INK} />
            <Text variant="button" color={INK}>
              {isVideo ? t('Delete video') : t('Delete photo')}
            </Text>
          </PressableScale>
        </View>
      </BottomSheet>
      <ConfirmDialog
        open={visible && asks}
        destructive
        title={isVideo ? t('Delete this video?') : t('Delete this photo?')}
        description={
          isActivity
            ? t('It is taken off the activity itself, on all your devices.')
            : t('It is taken off the workout itself and off its cover, on all your devices.')
        }
        confirmText={t('Delete')}
        onConfirm={() => {
          setAsks(false);
          after(on.onDelete)();
        }}
        onClose={() => {
          setAsks(false);
          onClose();
        }}
      />
    </>
  );
}

const RED = '#FF6B6B';
const INK = '#2a0808';

const styles = StyleSheet.create({
  foot: { padding: spacing.lg },
  delete: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    borderRadius: 25,
    backgroundColor: RED,
  },
});
