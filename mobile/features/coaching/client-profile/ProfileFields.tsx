import { buildBirthDateIso, getAgeFromDraft } from '@corvanta/shared/src/account/birthDate';
import { hasInjury, INJURY_AREAS, toggleInjury } from '@corvanta/shared/src/coaching/client/clientInjuries';
import type { ClientProfileForm } from '@corvanta/shared/src/coaching/client/clientProfileForm';
import { coachingOnboardingUpdateRequestExperienceLevelEnum as LEVELS } from '@corvanta/shared/src/api/valueSets/coachingOnboardingUpdateRequestExperienceLevelEnum.generated';
import { FITNESS_GOAL_OPTIONS } from '@corvanta/shared/src/training/find-program/findProgramOptions.table';
import { phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { formatHeight } from '@corvanta/shared/src/training/measurements/formatHeight';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { FormInput } from '#/components/inputs/FormInput';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { SettingRow } from '#/components/kit/SettingRow';
import { BirthDateWheels } from '#/components/pickers/BirthDateWheels';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DietaryPreferencesSection } from '#/features/food/dietary-profile/DietaryPreferencesSection';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { SheetPart } from './SheetParts';

interface ProfileFieldsProps {
  form: ClientProfileForm;
  onChange: (changes: Partial<ClientProfileForm>) => void;
}

const LEVEL_LABELS = {
  [LEVELS.Beginner]: phrase('Beginner'),
  [LEVELS.Intermediate]: phrase('Intermediate'),
  [LEVELS.Advanced]: phrase('Advanced'),
};

export function ProfileFields({ form, onChange }: ProfileFieldsProps) {
  const { t } = useLocalization();
  return (
    <>
      <SheetPart title={t('Experience')}>
        <SegmentedControl
          items={Object.values(LEVELS).map((value) => ({ value, label: t(LEVEL_LABELS[value]) }))}
          value={form.experienceLevel ?? ''}
          onChange={(value) =>
            onChange({ experienceLevel: Object.values(LEVELS).find((level) => level === value) ?? null })
          }
        />
      </SheetPart>
      <SheetPart title={t('Body')}>
        <HeightField heightCm={form.heightCm} onChange={(heightCm) => onChange({ heightCm })} />
        <BirthDateField birthDate={form.birthDate} onChange={(birthDate) => onChange({ birthDate })} />
      </SheetPart>
      <SheetPart title={t('Fitness goals')}>
        <ToggledWords
          offered={FITNESS_GOAL_OPTIONS.map(({ label }) => label.source)}
          chosen={form.fitnessGoals}
          placeholder={t('Another goal')}
          onToggle={(goal) =>
            onChange({
              fitnessGoals: form.fitnessGoals.includes(goal)
                ? form.fitnessGoals.filter((one) => one !== goal)
                : [...form.fitnessGoals, goal],
            })
          }
        />
      </SheetPart>
      <SheetPart title={t('Injuries')}>
        <ToggledWords
          offered={INJURY_AREAS.map(({ label }) => label.source)}
          chosen={[
            ...form.injuries,
            ...INJURY_AREAS.map(({ label }) => label.source).filter((area) => hasInjury(form, area)),
          ]}
          placeholder={t('Another injury')}
          onToggle={(injury) => {
            const { injuries, intake } = toggleInjury(form, injury);
            onChange({ injuries, intake });
          }}
        />
      </SheetPart>
      <SheetPart title={t('Food')}>
        <DietaryPreferencesSection value={form.dietary} onChange={(dietary) => onChange({ dietary })} />
      </SheetPart>
    </>
  );
}

const CM_PER_INCH = 2.54;

function HeightField({
  heightCm,
  onChange,
}: {
  heightCm: number | null;
  onChange: (value: number | null) => void;
}) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  /** While it is being typed. */
  const [text, setText] = useState<string | null>(null);
  const isImperial = measurementSystem === 'imperial';
  const scale = isImperial ? CM_PER_INCH : 1;
  const known = heightCm === null ? '' : String(roundTo(heightCm / scale, 1));
  const type = (next: string) => {
    setText(next);
    const typed = next.trim().replace(',', '.');
    // What is no number is no height either, and refused as one.
    onChange(typed === '' ? null : (Number(typed) || 0) * scale);
  };
  return (
    <FormInput
      label={isImperial ? t('Height in inches') : t('Height in cm')}
      placeholder={t('Not set')}
      inputMode="decimal"
      maxLength={6}
      value={text ?? known}
      onChangeText={type}
      // What is no number stays there beside the message that refuses it.
      onLeave={() => heightCm === 0 || setText(null)}
      trailing={
        isImperial && heightCm ? (
          <Text color="textSecondary" style={styles.aside}>
            {formatHeight(heightCm, 'imperial')}
          </Text>
        ) : undefined
      }
    />
  );
}

function BirthDateField({
  birthDate,
  onChange,
}: {
  birthDate: string | null;
  onChange: (value: string | null) => void;
}) {
  const { t } = useLocalization();
  const [isOpen, setOpen] = useState(false);
  const today = parseYmd(useToday());
  const [birthYear = 1990, birthMonth = 1, birthDay = 1] = (birthDate ?? '')
    .split('-')
    .filter(Boolean)
    .map(Number);
  const value = { birthYear, birthMonth, birthDay };
  const age = birthDate ? getAgeFromDraft(value, today) : null;
  return (
    <SettingRow
      label={t('Date of birth')}
      value={age === null ? null : t('{age} years old', { age })}
      placeholder={t('Not set')}
      open={isOpen}
      onToggle={() => setOpen(!isOpen)}
    >
      <BirthDateWheels
        value={value}
        onChange={(draft) => {
          // The wheels stand on the 31st for a moment while the month turns.
          const next = buildBirthDateIso(draft) ?? buildBirthDateIso({ ...draft, birthDay: 28 });
          onChange(next);
        }}
      />
    </SettingRow>
  );
}

interface ToggledWordsProps {
  /** English, as they are stored. */
  offered: readonly string[];
  chosen: readonly string[];
  placeholder: string;
  onToggle: (word: string) => void;
}

/** Words to choose from, and one's own. */
function ToggledWords({ offered, chosen, placeholder, onToggle }: ToggledWordsProps) {
  const { t } = useLocalization();
  const [text, setText] = useState('');
  const isSame = (one: string, other: string) => one.trim().toLowerCase() === other.trim().toLowerCase();
  const own = chosen.filter((word) => !offered.some((one) => isSame(one, word)));
  const add = () => {
    if (text.trim() && !chosen.some((one) => isSame(one, text))) onToggle(text.trim());
    setText('');
  };
  return (
    <>
      <View style={styles.chips}>
        {[...offered, ...own].map((word) => (
          <Chip
            key={word}
            label={t(phraseFromData(word))}
            active={chosen.some((one) => isSame(one, word))}
            onPress={() => onToggle(word)}
          />
        ))}
      </View>
      <FormInput
        value={text}
        onChangeText={setText}
        placeholder={placeholder}
        accessibilityLabel={placeholder}
        maxLength={200}
        onSubmitEditing={add}
        onLeave={add}
      />
    </>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  aside: { paddingHorizontal: spacing.md },
});
