import { createPoopLog } from '@corvanta/shared/src/api/client/createPoopLog.generated';
import {
  BRISTOL_TYPES,
  dropMoment,
  RATING_LABELS,
  VISIBILITY_OPTIONS,
} from '@corvanta/shared/src/drops/dropOptions';
import type { NewDrop } from '@corvanta/shared/src/drops/PoopLog';
import { clockText } from '@corvanta/shared/src/units/formatDuration';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { Chip } from '#/components/inputs/Chip';
import { ChoiceTile } from '#/components/inputs/ChoiceTile';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { TileGrid } from '#/components/lists/TileGrid';
import { Section } from '#/components/rows/Section';
import { DayTimeField } from '#/components/time-range/DayTimeField';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { findHere } from '#/lib/places/findHere';
import { changeUserSettings, useUserSetting } from '#/lib/session/userSettings';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { BristolShape } from '../pieces/BristolShape';
import { poopLogDefaults, useRevalidatePoopData } from '../poopData';
import { setThroneTimer } from '../throne/throneTimerStore';
import { RatingNumeral } from './RatingNumeral';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface LogDropFormProps {
  durationSeconds?: number | undefined;
  onLogged: () => void;
}

const LONGEST_PLACE = 120;

/** Takes what there is to say about a drop. */
export function LogDropForm({ durationSeconds, onLogged }: LogDropFormProps) {
  const { t } = useLocalization();
  const revalidatePoopData = useRevalidatePoopData();
  const isStill = useReducedMotion();
  const defaults = useExternalStore(poopLogDefaults);
  const { guard, isBusy } = useSubmitGuard();
  const [bristolType, setBristolType] = useState(4);
  const [rating, setRating] = useState(3);
  /** Not of the second try to send it. */
  const [now] = useState(() => new Date());
  const [chosenTime, setChosenTime] = useState(now);
  const { includeLocation, locationName } = defaults;
  const chosen = useUserSetting('dropVisibility');
  // What an older version has kept on this device counts until the account has a choice.
  const visibility = chosen ?? defaults.visibility;
  const change = (next: Partial<typeof defaults>) =>
    void poopLogDefaults.update((now) => ({ ...now, ...next })).catch(reportUnexpected);

  const log = () =>
    guard(async () => {
      const here = includeLocation ? await findHere().catch(() => null) : null;
      if (includeLocation && !here) toast.info(t('Your place could not be found'));
      const drop: NewDrop = {
        bristolType,
        rating,
        loggedAt: dropMoment(chosenTime, now).toISOString(),
        visibility,
        ...(durationSeconds && { durationSeconds: Math.round(durationSeconds) }),
        ...(here && { latitude: here[1], longitude: here[0] }),
        ...(locationName.trim() && { locationName: locationName.trim() }),
      };
      try {
        await createPoopLog(drop);
      } catch (failure) {
        reportUnexpected(failure);
        toast.error(t('The drop could not be logged'), t('Check your connection and try again.'));
        return;
      }
      if (!chosen) void changeUserSettings({ dropVisibility: visibility });
      if (durationSeconds !== undefined) setThroneTimer(null);
      haptics.success();
      revalidatePoopData();
      onLogged();
    });

  return (
    <>
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        {durationSeconds ? (
          <Text variant="numberLarge" align="center">
            {clockText(Math.round(durationSeconds))}
          </Text>
        ) : null}
        <View>
          <View style={styles.ratings}>
            {RATING_LABELS.map((_label, index) => (
              <RatingNumeral
                key={index}
                value={index + 1}
                selected={rating === index + 1}
                reduced={isStill}
                onPress={() => setRating(index + 1)}
              />
            ))}
          </View>
          <Text align="center" color="textSecondary">
            {t(RATING_LABELS[rating - 1] ?? RATING_LABELS[2] ?? { source: '' })}
          </Text>
        </View>
        <Section title={t('Who sees it')}>
          <View style={styles.chips}>
            {VISIBILITY_OPTIONS.map(({ value, label }) => (
              <Chip
                key={value}
                label={t(label)}
                active={visibility === value}
                onPress={() => void changeUserSettings({ dropVisibility: value })}
              />
            ))}
          </View>
        </Section>
        <Section title={t('Its type')}>
          <TileGrid leastWidth={100}>
            {BRISTOL_TYPES.map(({ type, label, hint }) => (
              <ChoiceTile
                key={type}
                role="radio"
                picture={<BristolShape type={type} />}
                label={t(label)}
                accessibilityLabel={t('{label}: {hint}', { label, hint })}
                selected={bristolType === type}
                onPress={() => setBristolType(type)}
              />
            ))}
          </TileGrid>
        </Section>
        <DayTimeField label={t('When')} value={chosenTime} now={now} onChange={setChosenTime} />
        <Section title={t('Where')}>
          <FormInput
            accessibilityLabel={t('Name of the place')}
            placeholder={t('Home, the office, a bush …')}
            value={locationName}
            maxLength={LONGEST_PLACE}
            onChangeText={(text) => change({ locationName: text })}
          />
          <SettingsSwitchRow
            title={t('Put it on the map')}
            description={t('Sends where you are now.')}
            value={includeLocation}
            onValueChange={(value) => change({ includeLocation: value })}
            paddingHorizontal={0}
          />
        </Section>
      </ScrollView>
      <BottomBar>
        <Button
          title={t('Log it')}
          size="lg"
          loading={isBusy}
          onPress={log}
          accessibilityLabel={t('Log it')}
        />
      </BottomBar>
    </>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.lg, paddingBottom: spacing['2xl'] },
  ratings: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
