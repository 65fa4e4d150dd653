import {
  formatGooglePlaceAddress,
  formatGymAddress,
  type GooglePlaceSuggestion,
} from '@corvanta/shared/src/gyms/googlePlaces';
import type { GymLocation } from '@corvanta/shared/src/people/squads/GymLocation';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { SearchInput } from '#/components/inputs/SearchInput';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { GymSearchResultsList } from '#/features/gyms/gym-search/GymSearchResultsList';
import { useGymSearch } from '#/features/gyms/gym-search/useGymSearch';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StyledCard } from '../../kit/StyledCard';
import type { StepProps } from '../StepProps';

const NO_GYM = {
  selectedGymId: null,
  selectedGymName: null,
  selectedGymAddress: null,
  selectedGooglePlace: null,
  customGymName: '',
};

/** Finds the gym where a person trains, or takes its name as they type it. */
export function GymFinder({ draft, onChangeDraft }: StepProps) {
  const { t } = useLocalization();
  const { textTertiary } = useThemeColors();
  const [text, setText] = useState('');
  const [pendingPlaceId, setPendingPlaceId] = useState<string | null>(null);
  const { gyms, isSearching, findDetails, dropDetails } = useGymSearch(text);
  const { alertProps, showAlert } = useAlertDialog();
  const name = draft.selectedGymName ?? draft.customGymName;
  const typed = text.trim();

  const choose = (gym: Partial<typeof draft>) => {
    // A place that was asked for before must not take this one's place when it arrives.
    dropDetails();
    setPendingPlaceId(null);
    setText('');
    onChangeDraft({ ...NO_GYM, ...gym });
  };

  const chooseKnown = (gym: GymLocation) =>
    choose({
      selectedGymId: gym.gymLocationId ?? null,
      selectedGymName: gym.locationName ?? null,
      selectedGymAddress: formatGymAddress(gym),
    });

  const handleSelectGooglePlace = async ({ placeId, mainText, description }: GooglePlaceSuggestion) => {
    haptics.selection();
    setPendingPlaceId(placeId);
    const details = await findDetails(placeId);
    if (details === 'superseded') return;
    if (details) {
      choose({
        selectedGymName: details.name || mainText || description,
        selectedGymAddress: formatGooglePlaceAddress(details),
        selectedGooglePlace: details,
      });
      return;
    }
    setPendingPlaceId(null);
    showAlert({
      title: t('Gym details unavailable'),
      description: t('We could not load that Google Maps result. Try another gym or add it manually.'),
    });
  };

  if (name) {
    return (
      <StyledCard style={styles.chosen}>
        <Icon name="location" color="primary" />
        <View style={styles.texts}>
          <Text variant="label">{name}</Text>
          {draft.selectedGymAddress ? (
            <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
              {draft.selectedGymAddress}
            </Text>
          ) : null}
        </View>
        <IconHitboxButton accessibilityLabel={t('Choose another gym')} onPress={() => choose({})}>
          <Icon name="close" size={20} color="textSecondary" />
        </IconHitboxButton>
      </StyledCard>
    );
  }
  return (
    <View style={styles.finder}>
      <SearchInput value={text} onChangeText={setText} placeholder={t('Which gym? You can skip this.')} />
      {typed !== '' && (
        <StyledCard style={styles.results}>
          <GymSearchResultsList
            gyms={gyms}
            pendingPlaceId={pendingPlaceId}
            onChoose={(found) =>
              found.kind === 'known' ? chooseKnown(found.gym) : void handleSelectGooglePlace(found.place)
            }
          />
          {isSearching && gyms.length === 0 && (
            <ActivityIndicator color={textTertiary} style={styles.waiting} />
          )}
          <PressableOpacity
            accessibilityRole="button"
            haptic="selection"
            onPress={() => choose({ customGymName: typed })}
            style={styles.own}
          >
            <Icon name="add-circle-outline" color="textSecondary" />
            <Text variant="label" style={styles.texts}>
              {t('Add “{name}”', { name: typed })}
            </Text>
          </PressableOpacity>
        </StyledCard>
      )}
      <AlertDialog {...alertProps} />
    </View>
  );
}

const styles = StyleSheet.create({
  finder: { gap: spacing.md },
  results: { paddingHorizontal: spacing.lg },
  waiting: { padding: spacing.md },
  own: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  chosen: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
  },
  texts: { flex: 1, gap: 2 },
});
