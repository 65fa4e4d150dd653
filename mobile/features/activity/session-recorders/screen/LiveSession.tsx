import {
  countTimeAway,
  elapsedMs,
  finishSession,
  mayHaveGoneOn,
  pauseSession,
  resumeSession,
  type SessionDraft,
} from '@corvanta/shared/src/activity/recording/SessionDraft';
import { clockText } from '@corvanta/shared/src/units/formatDuration';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';
import { Button } from '#/components/kit/Button';
import { PageFoot } from '#/components/docked/PageFoot';
import { RoundButton } from '#/components/press/RoundButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useCurrentHeartRate } from '../../heart-rate/heartRateState';
import { LiveHeartRate } from '../../heart-rate/LiveHeartRate';
import { changeSessionDraft } from '../../recording/sessionDrafts';
import { autoPauseText, BACKGROUND_HELP, PAUSED } from './autoPauseTexts';
import { DanceMoments } from './DanceMoments';
import { DiscardSession } from './DiscardSession';
import { SwimLaps } from './SwimLaps';

/** A session's clock with what is counted beside it. */
export function LiveSession({ draft }: { draft: SessionDraft }) {
  const { t } = useLocalization();
  const { surface, text, primaryButton, onPrimaryButton } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const { activityId, phase, pausedBecause } = draft;
  const reading = useCurrentHeartRate();
  const isRunning = phase === 'recording';
  const now = useNow(MINUTE_MS).getTime();
  const change = (next: (now: SessionDraft, at: number) => SessionDraft) => {
    const at = Date.now();
    changeSessionDraft(activityId, (now) => next(now, at));
  };
  return (
    <View style={[styles.page, { paddingBottom: bottom + spacing.xl }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <ActivityIcon name={activityId} size={76} />
        <SessionClock draft={draft} />
        {reading && <LiveHeartRate reading={reading} />}
        <Text color="textSecondary" align="center">
          {t(pausedBecause ? autoPauseText(pausedBecause) : isRunning ? BACKGROUND_HELP : PAUSED)}
        </Text>
        {mayHaveGoneOn(draft, now) && (
          <Button
            variant="secondary"
            icon="time-outline"
            title={t('Count the time until now')}
            onPress={() => change(countTimeAway)}
          />
        )}
        {activityId === 'dance' && <DanceMoments draft={draft} />}
        {activityId === 'swimming' && <SwimLaps draft={draft} />}
      </ScrollView>
      <PageFoot below={bottom + spacing.xl} style={styles.controls}>
        <DiscardSession draft={draft} />
        <RoundButton
          icon={isRunning ? 'pause' : 'play'}
          label={isRunning ? t('Pause') : t('Resume')}
          size={84}
          fill={isRunning ? surface : primaryButton}
          ink={isRunning ? text : onPrimaryButton}
          onPress={() => change(isRunning ? pauseSession : resumeSession)}
        />
        <RoundButton
          icon="stop"
          label={t('Finish')}
          size={64}
          fill={isRunning ? primaryButton : surface}
          ink={isRunning ? onPrimaryButton : text}
          onPress={() => change(finishSession)}
        />
      </PageFoot>
    </View>
  );
}

function SessionClock({ draft }: { draft: SessionDraft }) {
  const now = useNow(TICK_MS);
  // It may have been resumed since the last tick.
  const elapsed = elapsedMs(draft, Math.max(now.getTime(), draft.aliveAt));
  return (
    <Text
      variant="numberLarge"
      color={draft.phase === 'recording' ? 'text' : 'textTertiary'}
      style={styles.clock}
    >
      {clockText(Math.floor(elapsed / 1000))}
    </Text>
  );
}

const TICK_MS = 250;
const MINUTE_MS = 60_000;

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { ...pageColumn, flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.lg },
  clock: { fontSize: 72, lineHeight: 84 },
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xl,
    paddingTop: spacing.lg,
  },
});
