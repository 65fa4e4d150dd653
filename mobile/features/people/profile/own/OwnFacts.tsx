import { ageOn } from '@corvanta/shared/src/account/birthDate';
import {
  EXPERIENCE_OPTIONS,
  FITNESS_GOAL_OPTIONS,
  PHYSIOLOGY_OPTIONS,
} from '@corvanta/shared/src/training/find-program/findProgramOptions.table';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { formatBodyWeight } from '@corvanta/shared/src/training/measurements/bodyWeight';
import { formatHeight } from '@corvanta/shared/src/training/measurements/formatHeight';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ThemedPillScaleButton } from '#/components/pill/ThemedPill';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useKnownGoals } from '#/features/food/targets/useKnownGoals';
import { useToday } from '#/hooks/useToday';
import { useGetCreatorSquads } from '#/lib/api/hooks/useGetCreatorSquads.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { screenOfStatChip } from '#/shell/profile-header/statChips';

/** The person's gym and what their settings say of them. Nobody else sees it. */
export function OwnFacts() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const gym = useOwnGym();
  const facts = useFacts();
  if (!gym && facts.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.pills}
    >
      {gym && (
        <GymPill
          name={gym}
          accessibilityLabel={t('My gyms: {name}', { name: gym })}
          onPress={() => navigation.navigate('MyGyms')}
        />
      )}
      {facts.map(({ chip, icon, label }) => {
        const screen = screenOfStatChip(chip);
        return (
          <DetailPill
            key={chip}
            icon={icon}
            label={label}
            onPress={() => screen && navigation.navigate(screen)}
          />
        );
      })}
    </ScrollView>
  );
}

/** The gym of the settings, or else the first on the person's list. */
function useOwnGym(): string | null {
  const { authData } = useAuth();
  const { data } = useGetCreatorSquads({ shouldFetch: Boolean(authData) });
  const places = data?.data.filter(({ gymLocationId, orgId }) => gymLocationId || orgId) ?? [];
  const chosen = authData?.userInfo.userPrivateMeta?.gymLocationId;
  return (places.find(({ gymLocationId }) => gymLocationId === chosen) ?? places[0])?.name ?? null;
}

interface Fact {
  chip: string;
  icon: IconName;
  label: string;
}

function useFacts(): Fact[] {
  const { t } = useLocalization();
  const { authData, measurementSystem } = useAuth();
  const today = useToday();
  const weightKg = useKnownGoals()?.weighedKg;
  const { experienceLevel, fitnessGoals, gender, birthDate, heightCm } =
    authData?.userInfo.userPrivateMeta ?? {};
  const level = EXPERIENCE_OPTIONS.find(({ value }) => value === experienceLevel)?.value;
  const goals = FITNESS_GOAL_OPTIONS.filter(({ value }) => fitnessGoals?.includes(value));
  const body = PHYSIOLOGY_OPTIONS.find(({ value }) => value === gender);
  const age = ageOn(birthDate?.slice(0, 10), parseYmd(today));
  const facts: (Fact | false)[] = [
    goals.length > 0 && {
      chip: 'goals',
      icon: 'flag-outline',
      label: goals.map(({ label }) => t(label)).join(', '),
    },
    level !== undefined && {
      chip: 'experience',
      icon: 'trending-up-outline',
      label: t(phraseFromData(level)),
    },
    weightKg !== undefined && {
      chip: 'weight',
      icon: 'scale-outline',
      label: formatBodyWeight(weightKg, measurementSystem),
    },
    typeof heightCm === 'number' && {
      chip: 'height',
      icon: 'resize-outline',
      label: formatHeight(heightCm, measurementSystem),
    },
    age !== null && { chip: 'age', icon: 'calendar-outline', label: t('{age} years old', { age }) },
    body !== undefined && { chip: 'gender', icon: 'body-outline', label: t(body.label) },
  ];
  return facts.filter((fact) => fact !== false);
}

interface DetailPillProps {
  icon: IconName;
  label: string;
  onPress: () => void;
}

const DetailPill = ({ icon, label, onPress }: DetailPillProps) => (
  <PillFrame accessibilityLabel={label} onPress={onPress}>
    <Icon name={icon} size={14} color="textSecondary" />
    <Text variant="caption" color="textSecondary">
      {label}
    </Text>
  </PillFrame>
);

interface GymPillProps extends Omit<PillFrameProps, 'children'> {
  name: string;
}

const GymPill = ({ name, ...frame }: GymPillProps) => (
  <PillFrame {...frame}>
    <Icon name="location-outline" size={14} color="info" />
    <Text variant="labelSmall" numberOfLines={1} style={styles.gym}>
      {name}
    </Text>
    <Icon name="chevron-forward" size={12} color="textTertiary" />
  </PillFrame>
);

interface PillFrameProps {
  accessibilityLabel: string;
  onPress: () => void;
  children: ReactNode;
}

function PillFrame(pill: PillFrameProps) {
  const { surface } = useThemeColors();
  return (
    <ThemedPillScaleButton
      {...pill}
      accessibilityRole="button"
      haptic="selection"
      className="px-3 py-1.5"
      contentClassName="gap-1.5"
      style={{ backgroundColor: surface }}
    />
  );
}

const styles = StyleSheet.create({
  // The strip runs to the page's edges.
  strip: { marginHorizontal: -spacing.lg, flexGrow: 0 },
  pills: { gap: spacing.sm, paddingHorizontal: spacing.lg, alignItems: 'center' },
  gym: { maxWidth: 180 },
});
