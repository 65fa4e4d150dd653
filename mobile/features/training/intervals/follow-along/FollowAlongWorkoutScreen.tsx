import {
  videoCueLabel,
  videoCuePhaseDuration,
  type VideoCuePosition,
} from '@corvanta/shared/src/training/video-cues/videoCuePosition';
import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageFoot } from '#/components/docked/PageFoot';
import { ProgressRing } from '#/components/feedback/ProgressRing';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useGoBack } from '#/components/header/ScreenHeaderButton';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useDisplayLock } from '#/features/training/workout-views/displayLock';
import { useLocalization } from '#/lib/localization/useLocalization';
import { IntervalControls } from '../screen/IntervalControls';
import { SoundSettingsButton } from '../screen/SoundSettingsButton';
import type { FollowAlongSession } from './followAlongSession';
import { CuePlayer } from './player/CuePlayer';
import { useFollowAlong } from './useFollowAlong';

/** A video to train along with, and what it shows in large letters. */
export function FollowAlongWorkoutScreen({ session }: { session: FollowAlongSession }) {
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const playback = useFollowAlong(session);
  const { isPlaying, position } = playback;
  const { width, height } = useWindowDimensions();
  const isAcross = width > height;
  useDisplayLock('follow-along', isPlaying);
  return (
    <View style={[styles.screen, { backgroundColor: background, paddingBottom: bottom + spacing.lg }]}>
      <ScreenHeader title={session.title} right={<SoundSettingsButton />} />
      <View style={isAcross ? styles.across : styles.upright}>
        <View style={isAcross && styles.wideVideo}>
          <CuePlayer source={session.source} playback={playback} />
        </View>
        <View style={styles.page}>
          {position.phase === 'complete' ? (
            <VideoEnd onRestart={playback.restart} />
          ) : (
            <>
              <CueStage position={position} cues={session.source.cues} />
              <PageFoot>
                <IntervalControls
                  isRunning={isPlaying}
                  onRewind={playback.previous}
                  onToggle={() => playback.play(!isPlaying)}
                  onSkip={playback.next}
                />
              </PageFoot>
            </>
          )}
        </View>
      </View>
    </View>
  );
}

/** Below this the time doesn't fit into it. */
const LEAST_RING = 112;

interface CueStageProps {
  position: VideoCuePosition;
  cues: FollowAlongSession['source']['cues'];
}

function CueStage({ position, cues }: CueStageProps) {
  const { t } = useLocalization();
  const { height } = useWindowDimensions();
  const { phase, next, remainingSeconds } = position;
  const ringSize = Math.round(Math.max(LEAST_RING, Math.min(200, height * 0.23)));
  const isWork = phase === 'work';
  const shown = isWork ? position.cue : next;
  const duration = videoCuePhaseDuration(position, cues);
  return (
    <View style={styles.stage}>
      <ProgressRing size={ringSize} progress={duration > 0 ? remainingSeconds / duration : 0}>
        <Text variant="label" color="textSecondary" accessibilityLiveRegion="polite">
          {isWork ? t('Work') : phase === 'rest' ? t('Rest') : t('Get ready')}
        </Text>
        <Text variant="numberLarge" style={{ fontSize: ringSize * 0.3, lineHeight: ringSize * 0.36 }}>
          {formatTimerDisplay(remainingSeconds)}
        </Text>
      </ProgressRing>
      {shown && (
        <View style={styles.exercise}>
          <EntryPicture lookup={{ exerciseCode: shown.exerciseCode }} size={64} />
          <View style={styles.texts}>
            <Text variant="h2" numberOfLines={2}>
              {isWork
                ? videoCueLabel(shown, t)
                : t('Up next: {exercise}', { exercise: videoCueLabel(shown, t) })}
            </Text>
            {shown.instruction ? (
              <Text color="textSecondary" numberOfLines={2}>
                {shown.instruction}
              </Text>
            ) : null}
          </View>
        </View>
      )}
    </View>
  );
}

function VideoEnd({ onRestart }: { onRestart: () => void }) {
  const { t } = useLocalization();
  const goBack = useGoBack();
  return (
    <View style={styles.stage}>
      <Text variant="h1" accessibilityLiveRegion="polite">
        {t('All done')}
      </Text>
      <Button size="lg" title={t('Done')} onPress={goBack} style={styles.wide} />
      <Button variant="secondary" title={t('Start again')} onPress={onRestart} style={styles.wide} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  upright: { flex: 1 },
  // A video as wide as the window would leave no room below it.
  across: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  wideVideo: { flex: 3, paddingLeft: spacing.lg },
  page: { ...pageColumn, flex: 2, gap: spacing.xl, paddingTop: spacing.sm },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.xl },
  exercise: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  texts: { flex: 1, gap: spacing.xs },
  wide: { width: '100%' },
});
