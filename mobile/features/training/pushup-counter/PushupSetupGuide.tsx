import type { PushupPhase } from '@corvanta/shared/src/games/pushups/PushupRepCounter';
import type { SetupHint } from '@corvanta/shared/src/games/pushups/PushupTracker';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { CameraStatus } from './usePushupTracking';

interface Advice {
  icon: IconName;
  text: Phrase;
}

const HINTS: Record<SetupHint, Advice> = {
  'too-dark': { icon: 'bulb-outline', text: phrase('It’s too dark to see you. Turn on a light.') },
  'no-face': { icon: 'scan-outline', text: phrase('No face in sight. Lay the phone below yours.') },
  'off-center': { icon: 'move-outline', text: phrase('Move the phone until your face is in the middle.') },
};

const PHASES: Record<PushupPhase, Advice> = {
  calibrating: { icon: 'body-outline', text: phrase('Straighten your arms, and hold still for a moment.') },
  up: { icon: 'arrow-down-outline', text: phrase('The camera counts. Go down!') },
  down: { icon: 'arrow-up-outline', text: phrase('And push up!') },
  lost: { icon: 'scan-outline', text: phrase('Looking for your face …') },
};

const STATES: Record<Exclude<CameraStatus, 'running'>, Advice> = {
  off: { icon: 'hand-left-outline', text: phrase('Each touch with your nose counts.') },
  starting: { icon: 'videocam-outline', text: phrase('Starting the camera …') },
  error: {
    icon: 'videocam-off-outline',
    text: phrase('The camera can’t be used. Allow it in the settings.'),
  },
};

interface PushupSetupGuideProps {
  status: CameraStatus;
  phase: PushupPhase;
  hint: SetupHint | null;
}

/** Says what the camera needs, or what comes next. */
export function PushupSetupGuide({ status, phase, hint }: PushupSetupGuideProps) {
  const { t } = useLocalization();
  const { icon, text } = status !== 'running' ? STATES[status] : hint ? HINTS[hint] : PHASES[phase];
  return (
    <LiveRegion style={styles.row}>
      <Icon name={icon} size={20} color={hint ? 'warning' : '#FFFFFF'} />
      <Text variant="label" color="#FFFFFF" style={styles.text}>
        {t(text)}
      </Text>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: spacing.sm,
    minHeight: 40,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderRadius: 20,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  text: { flexShrink: 1 },
});
