import { ageOn } from '@corvanta/shared/src/account/birthDate';
import {
  type ClientBreakdown,
  type ClientListKey,
  summarizeClientBreakdown,
} from '@corvanta/shared/src/coaching/client/clientBreakdown';
import type { ClientProfile } from '@corvanta/shared/src/coaching/client/ClientProfile';
import { profileCardLists } from '@corvanta/shared/src/coaching/client/profileCardLists';
import { COACH_INTAKE_LABELS } from '@corvanta/shared/src/coaching/intake/summarizeIntake';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Section } from '#/components/rows/Section';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import type { ClientCardProps } from '../data/clientPlaces';
import { useGetCoachingClientProfile } from '../data/clientReads';
import { RetryNotice } from '../data/RetryNotice';
import { ClientBreakdownSheet } from './ClientBreakdownSheet';

/** Who the client is: what they want, what hurts, what they eat, and what they have told. */
export function ClientBreakdownSection({ clientId, detail }: ClientCardProps) {
  const { t } = useLocalization();
  const [isOpen, setOpen] = useState(false);
  const { data, error, mutate } = useGetCoachingClientProfile(clientId);
  const profile = data?.data;
  const name = detail.relationship.client.displayName;
  return (
    <Section
      title={t('About {name}', { name })}
      {...(profile && {
        onAction: () => setOpen(true),
        actionLabel: t('Edit {name}’s profile', { name }),
        action: t('Edit'),
      })}
    >
      {profile ? (
        <ClientProfileCard profile={profile} detail={detail} onAsk={() => setOpen(true)} />
      ) : error ? (
        <RetryNotice message={t('The profile could not be loaded')} onRetry={() => mutate()} />
      ) : (
        <Bone height={220} borderRadius={20} />
      )}
      {profile && (
        <ClientBreakdownSheet
          visible={isOpen}
          onClose={() => setOpen(false)}
          clientId={clientId}
          clientName={name}
          profile={profile}
          reload={() => mutate()}
        />
      )}
    </Section>
  );
}

const LIST_ICONS: Record<ClientListKey, IconName> = {
  injuries: 'warning-outline',
  allergens: 'alert-circle-outline',
  avoidFoods: 'nutrition-outline',
  diet: 'restaurant-outline',
  fitnessGoals: 'flag-outline',
};
const WARNINGS: readonly ClientListKey[] = ['injuries', 'allergens', 'avoidFoods'];

interface ClientProfileCardProps extends Pick<ClientCardProps, 'detail'> {
  profile: ClientProfile;
  onAsk: () => void;
}

function ClientProfileCard({ profile, detail, onAsk }: ClientProfileCardProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const { weightKg = null, hasWeighedIn = weightKg !== null, day } = detail;
  const age = ageOn(profile.birthDate?.slice(0, 10), parseYmd(day));
  const breakdown = summarizeClientBreakdown({ ...profile.progress, age, weightKg }, measurementSystem, t);
  const { shared, notSharedLine } = profileCardLists(
    breakdown,
    { weightHistory: hasWeighedIn && weightKg !== null ? [weightKg] : [] },
    t,
  );
  // In their own words, what all of it is for.
  const dream = breakdown.intake.find(({ id }) => id === 'successVision')?.note;
  if (breakdown.isEmpty) {
    return (
      <Card>
        <EmptyState
          compact
          icon="person-outline"
          title={t('Nothing told yet')}
          message={t('Ask in your first talk, and write it down here.')}
          actionLabel={t('Fill in the profile')}
          onAction={onAsk}
        />
      </Card>
    );
  }
  return (
    <Card style={styles.card}>
      {dream && (
        <Text variant="bodyLarge" style={styles.quote}>
          {t('“{words}”', { words: dream })}
        </Text>
      )}
      {breakdown.facts.length > 0 && <Facts facts={breakdown.facts} />}
      {shared.map((list) => (
        <ToldList key={list.key} list={list} />
      ))}
      {breakdown.intake.length > 0 && <Answers intake={breakdown.intake} />}
      {notSharedLine && (
        <Text variant="bodySmall" color="textTertiary">
          {t(notSharedLine)}
        </Text>
      )}
    </Card>
  );
}

/** What they have told, once the coach wants to read it all. */
function Answers({ intake }: Pick<ClientBreakdown, 'intake'>) {
  const { t } = useLocalization();
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.answers}>
      <PressableOpacity
        accessibilityRole="button"
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setOpen(!isOpen)}
        style={styles.toggle}
      >
        <Icon name="chatbubble-ellipses-outline" size={20} color="textSecondary" />
        <Text variant="label" style={styles.texts}>
          {t('What they told you')}
        </Text>
        <Text variant="bodySmall" color="textTertiary">
          {intake.length}
        </Text>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color="textTertiary" />
      </PressableOpacity>
      {isOpen &&
        intake.map(({ id, value, note }) => (
          <View key={id} style={styles.answer}>
            <Text variant="bodySmall" color="textTertiary">
              {t(COACH_INTAKE_LABELS[id])}
            </Text>
            {value !== '' && <Text>{value}</Text>}
            {note && (
              <Text color="textSecondary" style={styles.quote}>
                {t('“{words}”', { words: note })}
              </Text>
            )}
          </View>
        ))}
    </View>
  );
}

const Facts = ({ facts }: Pick<ClientBreakdown, 'facts'>) => {
  const { t } = useLocalization();
  return (
    <View style={styles.facts}>
      {facts.map(({ key, label, value }) => (
        <View key={key} style={styles.fact}>
          <Text variant="caption" color="textTertiary">
            {t(label)}
          </Text>
          <Text variant="label">{value}</Text>
        </View>
      ))}
    </View>
  );
};

function ToldList({ list }: { list: ClientBreakdown['lists'][number] }) {
  const { t } = useLocalization();
  const { key, label, items, note } = list;
  const isWarning = WARNINGS.includes(key);
  return (
    <View style={styles.list}>
      <Icon name={LIST_ICONS[key]} size={20} color={isWarning ? 'warning' : 'textSecondary'} />
      <View style={styles.texts}>
        <Text variant="bodySmall" color="textTertiary">
          {t(label)}
        </Text>
        <View style={styles.chips}>
          {items.map((item) => (
            <Chip key={item} label={item} />
          ))}
        </View>
        {note && (
          <Text variant="bodySmall" color="textSecondary">
            {t(note)}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.xl, rowGap: spacing.md },
  fact: { gap: 2 },
  list: { flexDirection: 'row', gap: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  answers: { gap: spacing.md },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 44 },
  answer: { gap: 2 },
  quote: { fontStyle: 'italic' },
});
