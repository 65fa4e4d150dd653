import type { GymOrg } from '@corvanta/shared/src/gyms/GymOrg';
import type { MemberGymClass } from '@corvanta/shared/src/gyms/MemberGym';
import { classWhen, placeText } from '@corvanta/shared/src/gyms/classes/memberClassWords';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { PressableScale } from '#/components/press/PressableScale';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { classKey, placesOf } from './classKey';

interface SpotPickerSheetProps {
  /** The sheet is open while there is a class. */
  entry: MemberGymClass | null;
  /** The gym's day. */
  today: string;
  look: Pick<GymOrg, 'brandAccent' | 'brandOnAccent'>;
  isBusy: boolean;
  onClose: () => void;
  onConfirm: (spot: number) => void;
}

/** The places of a room. Others may take some while somebody still chooses. */
export function SpotPickerSheet({ entry, today, onClose, ...places }: SpotPickerSheetProps) {
  const { t } = useLocalization();
  const [shown, setShown] = useState(entry);
  // It stays while the sheet slides away.
  if (entry && entry !== shown) setShown(entry);
  return (
    <BottomSheet
      visible={entry !== null}
      onClose={onClose}
      onClosed={() => setShown(null)}
      title={shown?.title}
      subtitle={shown ? t(classWhen(shown, today)) : undefined}
      showCloseButton
    >
      {shown && <Places key={classKey(shown)} {...places} entry={shown} />}
    </BottomSheet>
  );
}

type PlacesProps = Omit<SpotPickerSheetProps, 'entry' | 'today' | 'onClose'> & { entry: MemberGymClass };

function Places({ entry, look, isBusy, onConfirm }: PlacesProps) {
  const { t } = useLocalization();
  const { card, text, border, surface } = useThemeColors();
  const [chosen, setChosen] = useState<number | null>(null);
  const say = (spot: number) => {
    const words = placeText(entry.spotLabel, spot);
    return typeof words === 'string' ? words : t(words);
  };
  const isTaken = (spot: number) => entry.takenSpots?.includes(spot) ?? false;
  const spot = chosen !== null && !isTaken(chosen) ? chosen : null;
  return (
    <>
      <ScrollView contentContainerStyle={styles.room}>
        <View style={[styles.front, { backgroundColor: look.brandAccent, borderColor: border }]}>
          <Text variant="labelSmall" color={look.brandOnAccent}>
            {entry.coachName ?? t('Front of the room')}
          </Text>
        </View>
        <View accessibilityRole="radiogroup" style={styles.places}>
          {placesOf(entry).map((place) => {
            const isChosen = place === spot;
            const isOff = isTaken(place);
            return (
              <PressableScale
                key={place}
                accessibilityRole="radio"
                accessibilityLabel={say(place)}
                accessibilityState={{ checked: isChosen, disabled: isOff }}
                disabled={isOff}
                haptic="selection"
                onPress={() => setChosen(place)}
                style={[
                  styles.place,
                  { backgroundColor: card, borderColor: border },
                  isChosen && { borderColor: text, borderWidth: 2 },
                  isOff && { backgroundColor: surface, borderColor: surface },
                ]}
              >
                <Text
                  variant="numberSmall"
                  color={isOff ? 'textTertiary' : 'text'}
                  style={isOff && styles.taken}
                >
                  {place}
                </Text>
              </PressableScale>
            );
          })}
        </View>
      </ScrollView>
      <View style={styles.foot}>
        <Button
          size="lg"
          title={spot === null ? t('Choose a place') : t('Book {place}', { place: say(spot) })}
          disabled={spot === null}
          loading={isBusy}
          onPress={() => spot !== null && onConfirm(spot)}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  room: { paddingHorizontal: spacing.lg, paddingTop: spacing.md, gap: spacing.xl, alignItems: 'center' },
  front: {
    minWidth: 160,
    alignItems: 'center',
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.xl,
    borderRadius: 12,
    borderWidth: 1,
  },
  places: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: spacing.sm,
    maxWidth: 360,
  },
  place: {
    width: 52,
    height: 52,
    borderRadius: 12,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  taken: { textDecorationLine: 'line-through' },
  foot: { padding: spacing.lg, alignItems: 'stretch' },
});
