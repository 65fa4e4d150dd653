/*
 * Takes the user from the offer, through an imitation of the system dialog, to a result card. The
 * step moves from pending to asked, then to allowed or denied, and nothing here leads back. All of
 * it is local state: no permission is requested and no reminder is stored. Days and time come from
 * the parent on each render, so the result card shows their current values.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { AccentButton } from '../../kit/AccentButton';
import { DemoButton } from '../../kit/DemoButton';
import { ExampleNote } from '../../kit/ExampleNote';
import { SystemAlertDialog } from '../../kit/SystemAlertDialog';
import { useShownOnPage } from '../../kit/useShownOnPage';

const ACCENT = '#8B5CF6';

/**
 * Both texts arrive ready to show; this component doesn't format days or times. An empty days text
 * disables the main button, so the dialog can't be opened without a day.
 */
interface ReminderActionProps {
  /** Empty while no day is chosen. */
  days: string;
  time: string;
  onClose: () => void;
}

/** Asks, and tells what the answer means. */
export function ReminderAction({ days, time, onClose }: ReminderActionProps) {
  const [step, setStep] = useState<'pending' | 'asked' | 'allowed' | 'denied'>('pending');
  // Once answered, the result replaces the buttons and the dialog. It is a component of its own,
  // so its hooks first run when the answer is there.
  if (step === 'allowed' || step === 'denied') {
    return <Result isAllowed={step === 'allowed'} days={days} time={time} onClose={onClose} />;
  }
  return (
    <View style={styles.buttons}>
      <AccentButton
        label="Turn on my reminder"
        icon="notifications-outline"
        accent={ACCENT}
        disabled={!days}
        onPress={() => setStep('asked')}
      />
      <DemoButton variant="outline" title="Not now" onPress={onClose} />
      <Text variant="bodySmall" align="center" color="textSecondary">
        Your choice. You can manage notifications in Settings.
      </Text>
      {step === 'asked' && (
        <SystemAlertDialog
          title={'"Corvanta" Would Like to Send You Notifications'}
          message="Notifications may include alerts, sounds and icon badges. These can be configured in Settings."
          allowLabel="Allow"
          denyLabel="Don't Allow"
          onAllow={() => setStep('allowed')}
          onDeny={() => setStep('denied')}
        />
      )}
    </View>
  );
}

/**
 * Built once at module level, because it depends on no props; Result leaves it out under reduced
 * motion.
 */
const ENTER = ZoomIn.duration(360).springify().damping(15);

/**
 * Both answers share one layout and differ in icon, heading, colour and text. Being denied is
 * shown in the secondary text colour, not as an error.
 */
function Result({ isAllowed, days, time, onClose }: ReminderActionProps & { isAllowed: boolean }) {
  const reducedMotion = useReducedMotion();
  const shown = useShownOnPage();
  // When allowed, the days open the sentence and need a capital: "weekdays" would become
  // "Weekdays". When denied, they stand mid-sentence and stay as they are.
  const body = isAllowed
    ? `${days.charAt(0).toUpperCase()}${days.slice(1)} at ${time}. That is the only push switched on, and Settings can change it any time.`
    : `We saved ${days} at ${time} anyway. Flip notifications on in Settings whenever you want it, and we will not ask again.`;
  return (
    <View {...shown}>
      <Animated.View {...(!reducedMotion && { entering: ENTER })}>
        <Card style={styles.result}>
          <LiveRegion style={styles.buttons}>
            <View style={styles.head}>
              <Icon
                name={isAllowed ? 'checkmark-circle' : 'notifications-off-outline'}
                size={26}
                color={isAllowed ? ACCENT : 'textSecondary'}
              />
              <Text variant="h4">{isAllowed ? 'Your reminder is live' : 'Kept quiet'}</Text>
            </View>
            <Text color="textSecondary">{body}</Text>
          </LiveRegion>
          <AccentButton label="Done" accent={ACCENT} onPress={onClose} />
          <ExampleNote>This is an example: no reminder was planned.</ExampleNote>
        </Card>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: spacing.md },
  result: { gap: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
