import { onAccentFor } from '@corvanta/shared/src/gyms/onAccentFor';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Avatar } from '#/components/kit/Avatar';
import { AvatarStack } from '#/components/kit/AvatarStack';
import { Card } from '#/components/kit/Card';
import { PressableScale } from '#/components/press/PressableScale';
import { Section } from '#/components/rows/Section';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { Gym, RunGymContext } from '../world/GymWorld';
import { useGymsStore } from '../world/gymsStore';
import { GymBanner } from './boards/GymBanner';
import { DEMO_ACCOUNT } from './demoAccount.table';
import { faceOf, withFaces } from './demoFaces';

interface DemoLobbyProps {
  onBack: () => void;
  onOpen: (contextId: string) => void;
  onMember: () => void;
  onSetUp: () => void;
}

/** Where people choose what they want to see of the demo. */
export function DemoLobby({ onBack, onOpen, onMember, onSetUp }: DemoLobbyProps) {
  const { t } = useLocalization();
  const { contexts, gyms } = useGymsStore();
  return (
    <View style={styles.fill}>
      <ScreenHeader title={t('Look around')} onBack={onBack} />
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.intro}>
          <Text variant="h2">{t('It’s Wednesday evening, and people are training')}</Text>
          <Text color="textSecondary">
            {t('Open a door, check people into class, see the month. Whose gym shall it be?')}
          </Text>
        </View>
        {contexts.map((context) => {
          const gym = context.kind === 'gym' && gyms.find(({ id }) => id === context.gymId);
          return gym ? (
            <GymCard key={context.id} gym={gym} context={context} onPress={() => onOpen(context.id)} />
          ) : null;
        })}
        <Section title={t('From the other side')}>
          <Card onPress={onMember} style={styles.row}>
            <Avatar isNamed name={DEMO_ACCOUNT.name} uri={faceOf(DEMO_ACCOUNT.name)} size={52} />
            <View style={styles.fill}>
              <Text variant="h4">{t('As a member')}</Text>
              <Text variant="bodySmall" color="textSecondary">
                {t('The key in their phone, tonight’s classes, the boards and the spa.')}
              </Text>
            </View>
            <Icon name="chevron-forward" size={18} color="textTertiary" />
          </Card>
        </Section>
        <Section title={t('With your own name on it')}>
          <Card onPress={onSetUp} style={styles.row}>
            <Icon name="construct-outline" size={32} color="textSecondary" />
            <View style={styles.fill}>
              <Text variant="h4">{t('Set up a trial gym')}</Text>
              <Text variant="bodySmall" color="textSecondary">
                {t('Four steps, and you stand in it as its owner.')}
              </Text>
            </View>
            <Icon name="chevron-forward" size={18} color="textTertiary" />
          </Card>
        </Section>
      </ScrollView>
    </View>
  );
}

interface GymCardProps {
  gym: Gym;
  context: RunGymContext;
  onPress: () => void;
}

function GymCard({ gym, context, onPress }: GymCardProps) {
  const { t } = useLocalization();
  const ink = gym.onBrandText ?? onAccentFor(gym.brandColor);
  const { current = 0, people = [] } = gym.floor ?? {};
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={t('Open {gym} as its owner', { gym: context.name })}
      scaleTo={0.985}
      onPress={onPress}
    >
      <GymBanner gym={gym}>
        <View style={styles.crowd}>
          <AvatarStack people={withFaces(people)} total={current} max={4} size={32} ground={gym.brandColor} />
          <Text variant="label" color={ink} style={styles.fill}>
            {t('{count} in now', { count: current })}
          </Text>
          <Icon name="arrow-forward" size={22} color={ink} />
        </View>
      </GymBanner>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { ...pageColumn, gap: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing['2xl'] },
  intro: { gap: spacing.xs, marginBottom: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  crowd: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, marginTop: spacing.lg },
});
