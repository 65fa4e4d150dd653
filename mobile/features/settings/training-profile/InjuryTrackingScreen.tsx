import { deriveCoachingAccess } from '@corvanta/shared/src/coaching/coachingAccess';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import {
  addCustomInjury,
  getInjuryTrackingOptions,
  getUserInjuryTracking,
  type InjuryTracking,
  isInjuryEnabled,
  removeCustomInjury,
  toggleInjuryEnabled,
} from '@corvanta/shared/src/training/optim/injuryTracking';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { Chip } from '#/components/inputs/Chip';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { MenuSection } from '#/components/rows/MenuSection';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { InjuryNote } from '#/features/training/made-workout/InjuryNote';
import { useGetCoachingSession } from '#/lib/api/hooks/useGetCoachingSession.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useUserSetting } from '#/lib/session/userSettings';
import { SettingsGroup } from '../SettingsGroup';
import { SettingsPage } from '../SettingsPage';
import { useSaveSetting } from './useSaveSetting';

/** What hurts, so that made workouts remind of it. */
export function InjuryTrackingScreen() {
  const { t } = useLocalization();
  const injuryTracking = useUserSetting('injuryTracking');
  const tracking = getUserInjuryTracking({ injuryTracking });
  const { alertProps, save } = useSaveSetting(t('Your injuries could not be saved'));
  const [typed, setTyped] = useState('');
  const keep = (next: InjuryTracking) => save({ injuryTracking: next });
  const add = () => {
    if (typed.trim() === '') return;
    keep(addCustomInjury(tracking, typed));
    setTyped('');
  };
  const isCoached = deriveCoachingAccess(useGetCoachingSession().data?.data).isActivelyCoached;
  const ours = getInjuryTrackingOptions({ enabledItems: [], customItems: [] });
  return (
    <SettingsPage title={t('Injuries')}>
      <SettingsGroup
        title={t('What hurts?')}
        detail={isCoached ? t('Only you and your coach see this.') : t('Only you see this.')}
      >
        <View role="group" accessibilityLabel={t('What hurts?')} style={styles.chips}>
          {ours.map((label) => {
            const isOn = isInjuryEnabled(tracking, label);
            return (
              <Chip
                key={label}
                label={t(phraseFromData(label))}
                active={isOn}
                accessibilityRole="checkbox"
                accessibilityState={{ checked: isOn }}
                onPress={() => keep(toggleInjuryEnabled(tracking, label))}
              />
            );
          })}
        </View>
      </SettingsGroup>
      {tracking.customItems.length > 0 && (
        <MenuSection title={t('In your own words')} margin="mx-0" dividerInset={spacing.lg}>
          {tracking.customItems.map((label) => (
            <View key={label} style={styles.own}>
              <SettingsSwitchRow
                title={label}
                value={isInjuryEnabled(tracking, label)}
                onValueChange={() => keep(toggleInjuryEnabled(tracking, label))}
                style={styles.ownSwitch}
              />
              <IconHitboxButton
                accessibilityLabel={t('Remove {name}', { name: label })}
                onPress={() => keep(removeCustomInjury(tracking, label))}
              >
                <Icon name="close" size={20} color="textTertiary" />
              </IconHitboxButton>
            </View>
          ))}
        </MenuSection>
      )}
      <View style={styles.add}>
        <FormInput
          label={t('Something else')}
          value={typed}
          onChangeText={setTyped}
          maxLength={200}
          returnKeyType="done"
          onSubmitEditing={add}
          onLeave={add}
        />
        <Button variant="secondary" title={t('Add')} disabled={typed.trim() === ''} onPress={add} />
      </View>
      <InjuryNote />
      <AlertDialog {...alertProps} />
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  own: { flexDirection: 'row', alignItems: 'center', paddingRight: spacing.sm },
  ownSwitch: { flex: 1 },
  add: { gap: spacing.sm, paddingBottom: spacing.xl },
});
