import {
  type CoachIntakeAnswers,
  type CoachIntakeStepId,
  scheduleShortfallNote,
} from '@corvanta/shared/src/coaching/intake/coachIntake';
import {
  HOME_EQUIPMENT_OPTIONS,
  INJURY_AREA_OPTIONS,
  PAST_ATTEMPT_OPTIONS,
  PAST_STRUGGLE_OPTIONS,
  PREFERRED_DAY_OPTIONS,
  SLEEP_HOURS_OPTIONS,
  SLEEP_PATTERN_OPTIONS,
  STRESS_LEVEL_OPTIONS,
  SUCCESS_MARKER_OPTIONS,
  TRAINING_DAYS_OPTIONS,
  TRAVEL_OPTIONS,
} from '@corvanta/shared/src/coaching/intake/coachIntakeOptions.table';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { MultiList } from './fields/MultiList';
import { Note } from './fields/Note';
import { OptionRow } from './fields/OptionRow';
import { PillGroup } from './fields/PillGroup';
import { SingleList } from './fields/SingleList';

interface CoachIntakeFieldsProps {
  stepId: CoachIntakeStepId;
  answers: CoachIntakeAnswers | null;
  /** Gets the fields that changed. */
  onChange: (answers: CoachIntakeAnswers) => void;
}

/** What is asked in one step of a coach's intake. */
export function CoachIntakeFields({ stepId, answers, onChange }: CoachIntakeFieldsProps) {
  const { t } = useLocalization();
  const known = answers ?? {};
  switch (stepId) {
    case 'trainingDays':
      return (
        <SingleList
          options={TRAINING_DAYS_OPTIONS}
          value={known.trainingDaysPerWeek}
          onChange={(trainingDaysPerWeek) => onChange({ trainingDaysPerWeek })}
        />
      );
    case 'trainingSchedule': {
      const shortfall = scheduleShortfallNote(known);
      return (
        <View style={styles.fields}>
          <PillGroup
            options={PREFERRED_DAY_OPTIONS}
            values={known.preferredDays}
            onChange={(preferredDays) => onChange({ preferredDays })}
          />
          <Text accessibilityLiveRegion="polite" variant="bodySmall" color="textSecondary">
            {shortfall ? t(shortfall) : ' '}
          </Text>
          <OptionRow
            isMulti
            label={t('Any day works')}
            selected={known.scheduleFlexible === true}
            onPress={() => onChange({ scheduleFlexible: known.scheduleFlexible !== true })}
          />
        </View>
      );
    }
    case 'homeEquipment':
      return (
        <PillGroup
          options={HOME_EQUIPMENT_OPTIONS}
          values={known.homeEquipment}
          onChange={(homeEquipment) => onChange({ homeEquipment })}
        />
      );
    case 'injuries':
      return (
        <View style={styles.fields}>
          <PillGroup
            options={INJURY_AREA_OPTIONS}
            values={known.injuryAreas}
            onChange={(injuryAreas) => onChange({ injuryAreas })}
          />
          <Note
            label={t('About what hurts')}
            placeholder={t('What happened, and what do you avoid?')}
            value={known.injuryNote}
            onChange={(injuryNote) => onChange({ injuryNote })}
          />
        </View>
      );
    case 'sleep':
      return (
        <View style={styles.fields}>
          <SubLabel>{t('How long')}</SubLabel>
          <SingleList
            options={SLEEP_HOURS_OPTIONS}
            value={known.sleepHours}
            onChange={(sleepHours) => onChange({ sleepHours })}
          />
          <SubLabel>{t('How regularly')}</SubLabel>
          <SingleList
            options={SLEEP_PATTERN_OPTIONS}
            value={known.sleepPattern}
            onChange={(sleepPattern) => onChange({ sleepPattern })}
          />
        </View>
      );
    case 'stress':
      return (
        <SingleList
          options={STRESS_LEVEL_OPTIONS}
          value={known.stressLevel}
          onChange={(stressLevel) => onChange({ stressLevel })}
        />
      );
    case 'travel':
      return (
        <SingleList
          options={TRAVEL_OPTIONS}
          value={known.travelFrequency}
          onChange={(travelFrequency) => onChange({ travelFrequency })}
        />
      );
    case 'pastAttempts':
      return (
        <MultiList
          options={PAST_ATTEMPT_OPTIONS}
          values={known.pastAttempts}
          onChange={(pastAttempts) => onChange({ pastAttempts })}
        />
      );
    case 'pastStruggles':
      return (
        <MultiList
          options={PAST_STRUGGLE_OPTIONS}
          values={known.pastStruggles}
          onChange={(pastStruggles) => onChange({ pastStruggles })}
        />
      );
    case 'successVision':
      return (
        <View style={styles.fields}>
          <MultiList
            options={SUCCESS_MARKER_OPTIONS}
            values={known.successMarkers}
            onChange={(successMarkers) => onChange({ successMarkers })}
          />
          <Note
            label={t('In your own words')}
            placeholder={t('What would you tell a friend in a year?')}
            value={known.successNote}
            onChange={(successNote) => onChange({ successNote })}
          />
        </View>
      );
  }
}

const SubLabel = ({ children }: { children: string }) => (
  <Text variant="label" role="heading" aria-level={2} style={styles.label}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  fields: { gap: spacing.md },
  label: { fontSize: 15 },
});
