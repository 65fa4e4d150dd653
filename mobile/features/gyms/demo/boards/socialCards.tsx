import { StyleSheet, View } from 'react-native';
import { AvatarStack } from '#/components/kit/AvatarStack';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { amountText } from '@corvanta/shared/src/units/numberText';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import type { Gym, GymClass } from '../../world/GymWorld';
import { friendsGoingSummary, privacyLine } from '../../world/socialLines';
import { withFaces } from '../demoFaces';
import type { DEMO_STRIPE_PROGRESS, HIGH_FIVES, LIFTS, SQUAD_CHALLENGE } from '../demoTables';
import { useBrandInk } from '../useBrandInk';
import { BoldLead } from './BoldLead';
import { ProgressBar } from './ProgressBar';
import { TitleRow } from './TitleRow';

/** What a gym's members do together. */
export function SquadChallengeCard({ gym, challenge }: { gym: Gym; challenge: typeof SQUAD_CHALLENGE }) {
  const { t } = useLocalization();
  const ink = useBrandInk(gym.brandColor);
  const { name, done, goal, people, endsIn } = challenge;
  const line = t('{done} of {goal}', {
    done: amountText(done),
    goal: amountText(goal),
  });
  return (
    <Card style={styles.card}>
      <TitleRow title={name} detail={t(endsIn)} />
      <ProgressBar fraction={done / goal} color={ink} label={name} />
      <View style={styles.row}>
        <View style={styles.fill}>
          <BoldLead text={line} />
        </View>
        <AvatarStack people={withFaces(people)} max={4} size={28} />
      </View>
    </Card>
  );
}

/** How far a gym has come with taking payments. */
export function StripeProgressCard({ gym, progress }: { gym: Gym; progress: typeof DEMO_STRIPE_PROGRESS }) {
  const { t } = useLocalization();
  const ink = useBrandInk(gym.brandColor);
  const { done, steps, next } = progress;
  return (
    <Card style={styles.card}>
      <TitleRow title={t('Payments')} detail={t('{done} of {total} steps', { done, total: steps })} />
      <ProgressBar fraction={done / steps} color={ink} label={t('Payments')} />
      <Text variant="bodySmall" color="textSecondary">
        {t('Next: {step}', { step: next })}
      </Text>
    </Card>
  );
}

interface FriendsTrainingCardProps {
  gymClass: GymClass;
  friends: readonly string[];
  highFive?: (typeof HIGH_FIVES)[number] | undefined;
  lift?: (typeof LIFTS)[number] | undefined;
}

/** Friends in a class tonight, and what they thought of one's own lift. */
export function FriendsTrainingCard({ gymClass, friends, highFive, lift }: FriendsTrainingCardProps) {
  const { t } = useLocalization();
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <View style={styles.fill}>
          <TitleRow title={gymClass.title} />
          <Text variant="bodySmall" color="textSecondary">
            {t(formatMinuteClock(gymClass.startMinutes))} · {friendsGoingSummary(friends, t)}
          </Text>
        </View>
        <AvatarStack people={withFaces(friends)} size={36} />
      </View>
      {highFive && lift && (
        <View style={styles.row}>
          <Icon name="hand-left-outline" size={20} color="textSecondary" />
          <View style={styles.fill}>
            <BoldLead
              text={t('{lift} of {count} lb got {total} high fives', {
                lift: lift.lift,
                count: lift.lb,
                total: highFive.from.length,
              })}
            />
          </View>
        </View>
      )}
    </Card>
  );
}

/** What the gym sees of a member's training. */
export function PrivacyFooter({ gym }: { gym: Gym }) {
  const { t } = useLocalization();
  return (
    <View style={styles.footer}>
      <Icon name="lock-closed-outline" size={14} color="textTertiary" />
      <Text variant="caption" color="textTertiary" style={styles.fill}>
        {privacyLine(gym, t)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  fill: { flex: 1 },
  footer: { flexDirection: 'row', gap: spacing.sm, paddingHorizontal: spacing.xs },
});
