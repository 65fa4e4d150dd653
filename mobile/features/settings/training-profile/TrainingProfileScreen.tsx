import { getEquipmentFromCodes } from '@corvanta/shared/src/training/equipment/equipment';
import {
  EXPERIENCE_OPTIONS,
  FITNESS_GOAL_OPTIONS,
  PHYSIOLOGY_OPTIONS,
} from '@corvanta/shared/src/training/find-program/findProgramOptions.table';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { getUserInjuryTracking } from '@corvanta/shared/src/training/optim/injuryTracking';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BodyFigure } from '#/components/body-map/BodyFigure';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { EquipmentSheet } from '#/components/pickers/EquipmentSheet';
import { PillBadge } from '#/components/pill/PillBadge';
import { MenuSection } from '#/components/rows/MenuSection';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { FEMININE_MUSCLES, MASCULINE_MUSCLES } from '#/features/account/physiology/physiologyMuscles';
import { FITNESS_GOAL_ART } from '#/features/onboarding/pictures/goalPictures.table';
import { LEVEL_ART } from '#/features/onboarding/pictures/levelPictures.table';
import { MascotPicture } from '#/features/onboarding/pictures/MascotPicture';
import { workoutWishes } from '#/features/training/workout-wishes/workoutWishesStore';
import { useIsFeminineDiagram } from '#/hooks/records/useIsFeminineDiagram';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useUserSetting } from '#/lib/session/userSettings';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { ChoiceSheet } from '../ChoiceSheet';
import { SettingsPage } from '../SettingsPage';
import { ProfileTile } from './ProfileTile';
import { useSaveSetting } from './useSaveSetting';

/** What made workouts, programs and the body map know of the person. */
export function TrainingProfileScreen() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const level = useUserSetting('experienceLevel');
  const gender = useUserSetting('gender');
  const isFeminine = useIsFeminineDiagram();
  const [isChoosingBody, setChoosingBody] = useState(false);
  const { alertProps, save } = useSaveSetting(t('Failed to update physiology'));
  const isLevelKnown = EXPERIENCE_OPTIONS.some(({ value }) => value === level);
  const body = PHYSIOLOGY_OPTIONS.find(({ value }) => value === gender);
  return (
    <SettingsPage title={t('Training profile')}>
      <View style={styles.tiles}>
        <ProfileTile
          art={<MascotPicture pictures={LEVEL_ART} name={level ?? 'Beginner'} size={80} />}
          value={level && isLevelKnown ? t(phraseFromData(level)) : undefined}
          label={t('Experience')}
          onPress={() => navigation.navigate('GymExperience')}
        />
        <ProfileTile
          art={
            <BodyFigure
              side="front"
              isFeminine={isFeminine}
              muscles={isFeminine ? FEMININE_MUSCLES : MASCULINE_MUSCLES}
              height={88}
            />
          }
          value={body && t(body.label)}
          label={t('Physiology')}
          onPress={() => setChoosingBody(true)}
        />
      </View>
      <GoalsCard />
      <MenuSection margin="mx-0" marginBottom="mb-0">
        <InjuriesRow />
        <EquipmentRow />
      </MenuSection>
      <ChoiceSheet
        visible={isChoosingBody}
        title={t('Physiology')}
        choices={PHYSIOLOGY_OPTIONS.map(({ value, label }) => ({ value, label: t(label) }))}
        value={gender}
        onChoose={(next) => next !== gender && save({ gender: next })}
        onClose={() => setChoosingBody(false)}
      />
      <AlertDialog {...alertProps} />
    </SettingsPage>
  );
}

function GoalsCard() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const chosen = useUserSetting('fitnessGoals') ?? [];
  const goals = FITNESS_GOAL_OPTIONS.filter(({ value }) => chosen.includes(value));
  const isSet = goals.length > 0;
  const shown = isSet ? goals : FITNESS_GOAL_OPTIONS.slice(0, 4);
  const names = isSet ? goals.map(({ label }) => t(label)).join(', ') : t('Not set');
  return (
    <Card
      elevated
      accessibilityLabel={[t('What you train for'), names].join('. ')}
      onPress={() => navigation.navigate('FitnessGoals')}
      style={styles.goals}
    >
      <View aria-hidden style={[styles.goalRow, !isSet && styles.dimmed]}>
        {shown.map(({ value, label }) => (
          <View key={value} style={styles.goal}>
            <MascotPicture pictures={FITNESS_GOAL_ART} name={value} size={60} />
            {isSet && (
              <Text variant="caption" align="center" numberOfLines={2}>
                {t(label)}
              </Text>
            )}
          </View>
        ))}
      </View>
      <Text variant="bodySmall" color="textTertiary">
        {isSet ? t('What you train for') : t('What do you train for?')}
      </Text>
    </Card>
  );
}

function InjuriesRow() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { enabledItems } = getUserInjuryTracking({ injuryTracking: useUserSetting('injuryTracking') });
  return (
    <View>
      <ListItem
        icon="bandage-outline"
        title={t('Injuries')}
        subtitle={enabledItems.length === 0 ? t('Nothing hurts') : undefined}
        showChevron
        onPress={() => navigation.navigate('InjuryTracking')}
      />
      {enabledItems.length > 0 && (
        <View style={styles.injuries}>
          {enabledItems.map((label) => (
            <PillBadge key={label} icon="bandage-outline" label={t(phraseFromData(label))} />
          ))}
        </View>
      )}
    </View>
  );
}

function EquipmentRow() {
  const { t } = useLocalization();
  const { customEquipment } = useExternalStore(workoutWishes);
  const [isOpen, setOpen] = useState(false);
  const names = getEquipmentFromCodes(customEquipment).map(({ equipmentName }) =>
    t(phraseFromData(equipmentName)),
  );
  return (
    <>
      <ListItem
        icon="barbell-outline"
        title={t('Your equipment')}
        subtitle={names.join(', ') || t('For workouts with your own pieces')}
        showChevron
        onPress={() => setOpen(true)}
      />
      <EquipmentSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        codes={customEquipment}
        onChange={(codes) =>
          workoutWishes.update((wishes) => ({ ...wishes, customEquipment: [...codes], gymChoice: 'custom' }))
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: spacing.md, paddingBottom: spacing.xs },
  goals: { gap: spacing.sm, marginBottom: spacing.md },
  goalRow: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  dimmed: { opacity: 0.2 },
  goal: { flexGrow: 1, flexBasis: 64, alignItems: 'center', gap: spacing.xs },
  injuries: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.md,
  },
});
