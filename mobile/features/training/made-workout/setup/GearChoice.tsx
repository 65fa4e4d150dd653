import { getEquipmentFromCodes } from '@corvanta/shared/src/training/equipment/equipment';
import { phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { GYM_CHOICE_PREFIX } from '@corvanta/shared/src/training/optim/equipmentChoice';
import type { GymChoice, WorkoutWishes } from '@corvanta/shared/src/training/optim/workoutWishes';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { EquipmentSheet } from '#/components/pickers/EquipmentSheet';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { useGetCreatorSquads } from '#/lib/api/hooks/useGetCreatorSquads.generated';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { isOwnGym, readGymEquipment } from '../plan/gymEquipment';
import { ChoiceRow } from './ChoiceRow';

const GYMS = [
  { value: 'gym', label: phrase('Gym') },
  { value: 'home', label: phrase('Home gym') },
  { value: 'dumbbells', label: phrase('Two dumbbells') },
  { value: 'bodyweight', label: phrase('Nothing') },
  { value: 'custom', label: phrase('My own pieces') },
] as const;

interface GearChoiceProps {
  wishes: WorkoutWishes;
  onChange: (wish: Partial<WorkoutWishes>) => void;
}

/** Where the person trains, or which pieces of equipment there are. */
export function GearChoice({ wishes: { gymChoice, customEquipment }, onChange }: GearChoiceProps) {
  const { t } = useLocalization();
  const [isOpen, setOpen] = useState(false);
  const names = getEquipmentFromCodes(customEquipment).map(({ equipmentName }) =>
    t(phraseFromData(equipmentName)),
  );
  const places = useOwnPlaces();
  const chosen = useLatest(gymChoice);
  const choose = (choice: GymChoice) => {
    onChange({ gymChoice: choice, gymEquipment: null });
    if (isOwnGym(choice)) {
      readGymEquipment(choice).then(
        (gymEquipment) => chosen.current === choice && onChange({ gymEquipment }),
        () => toast.info(t('What this gym has could not be read'), t('Workouts are made for all equipment.')),
      );
    }
    if (choice === 'custom' && customEquipment.length === 0) setOpen(true);
  };
  return (
    <View style={styles.block}>
      <ChoiceRow
        label={t('What you have')}
        options={[...places, ...GYMS.map(({ value, label }) => ({ value, label: t(label) }))]}
        value={gymChoice}
        onChange={choose}
      />
      {gymChoice === 'custom' && (
        <Card padding="py-1">
          <ListItem
            icon="barbell-outline"
            title={names.join(', ') || t('Choose your equipment')}
            showChevron
            accessibilityHint={t('Choose equipment')}
            onPress={() => setOpen(true)}
          />
        </Card>
      )}
      <EquipmentSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        codes={customEquipment}
        onChange={(codes) => onChange({ customEquipment: codes })}
      />
    </View>
  );
}

/** The gyms on the person's list, for whose equipment workouts can be made. */
function useOwnPlaces() {
  const { data } = useGetCreatorSquads();
  return (data?.data ?? []).flatMap(({ gymLocationId, orgId, gymLocation, name }) => {
    const id = gymLocationId ?? orgId;
    return id
      ? [{ value: `${GYM_CHOICE_PREFIX}${id}` as const, label: gymLocation?.locationName || name || '' }]
      : [];
  });
}

const styles = StyleSheet.create({ block: { gap: spacing.sm } });
