import { removeCoachWelcomeVideo } from '@corvanta/shared/src/api/client/removeCoachWelcomeVideo.generated';
import type { CoachSettings } from '@corvanta/shared/src/coaching/practice/CoachSettings';
import { LONGEST_WELCOME_SECONDS } from '@corvanta/shared/src/coaching/practice/welcomeVideo';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Problem } from '#/components/feedback/Problem';
import { ProgressBar } from '#/components/feedback/ProgressBar';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { MenuSection } from '#/components/rows/MenuSection';
import { tellCameraIsOff } from '#/components/toast/tellCameraIsOff';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { canTakeVideos } from '#/platform/images/deviceVideos';
import { pickImages, takeVideo } from '#/platform/images/images';
import { CameraRefused, type PickedMedia } from '#/platform/images/pickedImage';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { WelcomeFilm } from '../data/WelcomeFilm';
import {
  clearWelcomeVideoUpload,
  greetWithUploaded,
  sendWelcomeVideo,
  welcomeVideoUpload,
} from './welcomeVideoUpload';

interface WelcomeVideoProps {
  accountId: string;
  settings: CoachSettings;
  onChanged: (settings: CoachSettings) => void;
}

/** The coach's film for new clients: chosen, sent, shown, and taken back. */
export function WelcomeVideo({ accountId, settings: { welcomeVideo: video }, onChanged }: WelcomeVideoProps) {
  const { t } = useLocalization();
  const { guard, isBusy: isRemoving } = useSubmitGuard();
  const [isChoosing, setChoosing] = useState(false);
  const [problem, setProblem] = useState<string | null>(null);
  const held = useExternalStore(welcomeVideoUpload);
  const upload = held.accountId === accountId ? held.upload : ({ at: 'idle' } as const);
  const isSending = upload.at === 'compressing' || upload.at === 'uploading';

  const send = async (choose: () => Promise<PickedMedia | null | undefined>) => {
    if (isSending) return;
    setProblem(null);
    clearWelcomeVideoUpload();
    try {
      const picked = await choose();
      const saved = picked && (await sendWelcomeVideo(accountId, picked));
      if (saved) onChanged(saved);
    } catch (failure) {
      if (failure instanceof CameraRefused) {
        tellCameraIsOff(t);
      } else setProblem(t('This video can’t be read. Choose another one.'));
    }
  };
  const record = () => send(() => takeVideo(LONGEST_WELCOME_SECONDS));
  const pick = () => send(async () => (await pickImages({ withVideos: 'only' }))[0]);
  const remove = () =>
    guard(async () => {
      setProblem(null);
      clearWelcomeVideoUpload();
      try {
        onChanged((await removeCoachWelcomeVideo()).data);
        haptics.success();
      } catch (failure) {
        setProblem(coachingErrorMessage(failure, t('Couldn’t remove the video. Try again.')));
      }
    });

  const complaint = problem ?? (upload.at === 'failed' ? upload.message : null);
  const uploaded = upload.at === 'failed' ? upload.uploaded : undefined;
  return (
    <>
      {isSending ? (
        <SendingCard isSmall={upload.at === 'uploading'} progress={upload.progress} />
      ) : video ? (
        <Card style={styles.card}>
          {video.status === 'READY' && <WelcomeFilm key={video.mediaAssetId} video={video} />}
          <View style={styles.line}>
            <Icon
              name={STATUS_ICONS[video.status]}
              size={20}
              color={video.status === 'FAILED' ? 'error' : 'textSecondary'}
            />
            <Text variant="bodySmall" color="textSecondary" style={styles.text}>
              {video.status === 'READY' && t('New clients see it on your page.')}
              {video.status === 'PROCESSING' && t('Your video is being made ready for all phones …')}
              {video.status === 'FAILED' && t('This video can’t be played. Choose another one.')}
            </Text>
            <Button
              variant="secondary"
              title={t('Change')}
              accessibilityLabel={t('Change your welcome video')}
              loading={isRemoving}
              onPress={() => setChoosing(true)}
            />
          </View>
        </Card>
      ) : (
        <MenuSection margin="mx-0" marginBottom="mb-0">
          <ListItem
            icon="videocam-outline"
            title={t('Add a welcome video')}
            subtitle={t('Half a minute is enough: who you are, and what comes first.')}
            showChevron
            onPress={pick}
          />
          {canTakeVideos && (
            <ListItem
              icon="radio-button-on-outline"
              title={t('Record one now')}
              showChevron
              onPress={record}
            />
          )}
        </MenuSection>
      )}
      {complaint && (
        <View style={styles.line}>
          <View style={styles.text}>
            <Problem variant="bodySmall">{complaint}</Problem>
          </View>
          {uploaded && (
            <Button
              variant="secondary"
              title={t('Try again')}
              onPress={async () => {
                const saved = await greetWithUploaded(accountId, uploaded);
                if (saved) onChanged(saved);
              }}
            />
          )}
        </View>
      )}
      <SheetMenu
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        title={t('Your welcome video')}
        items={[
          canTakeVideos && { icon: 'radio-button-on-outline', title: t('Record a new one'), onPress: record },
          { icon: 'videocam-outline', title: t('Choose another video'), onPress: pick },
          { icon: 'trash-outline', title: t('Remove the video'), destructive: true, onPress: remove },
        ]}
      />
    </>
  );
}

const STATUS_ICONS = {
  PROCESSING: 'hourglass-outline',
  READY: 'eye-outline',
  FAILED: 'alert-circle-outline',
} as const;

/** Minutes on a slow connection, which needn't be spent here. */
function SendingCard({ isSmall, progress }: { isSmall: boolean; progress: number }) {
  const { t } = useLocalization();
  const title = isSmall ? t('Your video is on its way') : t('Making your video smaller');
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Text variant="label" style={styles.text}>
          {title}
        </Text>
        <Text variant="numberSmall">{`${Math.round(progress * 100)} %`}</Text>
      </View>
      <ProgressBar progress={progress} accessibilityLabel={title} />
      <Text variant="bodySmall" color="textSecondary">
        {t('You can leave this page. Keep the app open until it has arrived.')}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  text: { flex: 1 },
});
