import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { EXPERIENCE_LEVELS } from '../../draft/onboardingDraft';
import type { PlanPreviewCard } from '../planPreview';
import { CardTitle } from './CardTitle';
import { Tag } from './Tag';

type CardOf<Kind extends PlanPreviewCard['kind']> = Extract<PlanPreviewCard, { kind: Kind }>;

/** The face of a card. */
export function CardFront({ card, avatarUri }: { card: PlanPreviewCard; avatarUri: string | null }) {
  switch (card.kind) {
    case 'training':
      return <TrainingFront card={card} />;
    case 'focus':
      return <FocusFront card={card} />;
    case 'profile':
      return <ProfileFront card={card} avatarUri={avatarUri} />;
  }
}

function TrainingFront({ card }: { card: CardOf<'training'> }) {
  const { t } = useLocalization();
  const level = EXPERIENCE_LEVELS.find((option) => option.level === card.experienceLevel);
  return (
    <View style={styles.front}>
      <CardTitle icon="barbell-outline" label={t('Your training')} />
      <Text variant="h2" role="none" numberOfLines={1} style={styles.headline}>
        {card.location === 'gym' ? t('At the gym') : t('At home')}
      </Text>
      <View style={styles.tags}>
        {card.placeLabel && <Tag label={card.placeLabel} />}
        {level && <Tag label={t(level.title)} />}
      </View>
    </View>
  );
}

function FocusFront({ card }: { card: CardOf<'focus'> }) {
  const { t } = useLocalization();
  return (
    <View style={styles.front}>
      <CardTitle icon="compass-outline" label={t("What you're working on")} />
      <View style={styles.tags}>
        {card.goals.map((goal) => (
          <Tag key={goal} accent label={t(phraseFromData(goal))} />
        ))}
      </View>
    </View>
  );
}

const ProfileFront = ({ card, avatarUri }: { card: CardOf<'profile'>; avatarUri: string | null }) => (
  <View style={styles.profile}>
    <Avatar isNamed uri={avatarUri} name={card.name} size={52} />
    <View style={styles.names}>
      <Text variant="h3" role="none" numberOfLines={1}>
        {card.name}
      </Text>
      <Text variant="bodySmall" color="textTertiary" numberOfLines={1}>
        {`@${card.handle}`}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  front: { gap: spacing.sm },
  headline: { fontWeight: '800' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  profile: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  names: { flex: 1 },
});
