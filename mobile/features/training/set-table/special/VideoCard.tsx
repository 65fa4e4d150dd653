import { extractYouTubeId } from '@corvanta/shared/src/media/youTube';
import { toWebAddress } from '@corvanta/shared/src/utils/toWebAddress';
import { parseAdditionalData } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { getFollowAlong } from '@corvanta/shared/src/training/video-cues/followAlongForGroup';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/kit/Button';
import { ComingSheet } from '#/components/lazy/ComingSheet';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { VideoPlayer } from '#/components/video/VideoPlayer';
import { useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { useLocalization } from '#/lib/localization/useLocalization';
import { openLink } from '#/platform/links/links';
import { trainAlong } from '../trainAlong';
import { SpecialCardFrame, type SpecialCardProps } from './SpecialCardFrame';

// Few people write cues, and the card is part of every workout.
const CueEditorSheet = createLazyPart(
  async () => (await import('#/features/training/cue-editor/CueEditorSheet')).CueEditorSheet,
  ({ onClose }) => <ComingSheet onClose={onClose} />,
);

/** A video to follow. A link to a video site opens there, and a file plays in the card. */
export function VideoCard(props: SpecialCardProps) {
  const { t } = useLocalization();
  const { workoutData: entry } = props;
  const data = parseAdditionalData(entry);
  const link = toWebAddress(data?.exerciseLink);
  const file = toWebAddress(data?.fallbackVideoUrl) ?? (link && isVideoFile(link) ? link : null);
  const source = getFollowAlong(entry);
  const title = entry.exerciseName?.trim() || t('Video');
  const openFilm = trainAlong.use().open;
  const { purpose } = useEntriesHolder();
  const [isEditing, setIsEditing] = useState(false);
  const canTrainAlong = source && openFilm && purpose === 'log' && props.editable !== false;
  const caption = typeof data?.caption === 'string' ? data.caption.trim() : '';
  return (
    <SpecialCardFrame {...props} icon="videocam-outline" title={title} canBeDone>
      {file && !canTrainAlong && (
        <VideoPlayer videoUrl={file} contentFit="contain" showUnavailableLabel style={styles.video} />
      )}
      {caption !== '' && (
        <Text color="textSecondary" style={styles.caption}>
          {caption}
        </Text>
      )}
      {canTrainAlong && (
        <Button title={t('Train along')} icon="play" onPress={() => openFilm(title, source)} />
      )}
      {link && purpose === 'plan' && props.editable !== false && (
        <>
          <Button
            title={t('Exercises in this video')}
            icon="list"
            variant="secondary"
            onPress={() => setIsEditing(true)}
          />
          {isEditing && (
            <CueEditorSheet
              visible
              entryKey={getWorkoutEntryKey(entry)}
              videoUrl={file ?? (link && extractYouTubeId(link) ? link : null)}
              onClose={() => setIsEditing(false)}
            />
          )}
        </>
      )}
      {link && link !== file && !canTrainAlong && (
        <Button title={t('Watch')} icon="play" variant="secondary" onPress={() => openLink(link)} />
      )}
    </SpecialCardFrame>
  );
}

const isVideoFile = (address: string) => /\.(mp4|m4v|mov|webm|m3u8)([?#]|$)/i.test(address);

const styles = StyleSheet.create({
  video: { aspectRatio: 16 / 9, borderRadius: 12, marginVertical: spacing.sm },
  caption: { paddingVertical: spacing.sm },
});
