import { getAgeFromDraft } from '@corvanta/shared/src/account/birthDate';
import { PHYSIOLOGY_OPTIONS } from '@corvanta/shared/src/training/find-program/findProgramOptions.table';
import { type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { formatBodyWeight } from '@corvanta/shared/src/training/measurements/bodyWeight';
import { formatHeight } from '@corvanta/shared/src/training/measurements/formatHeight';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import type { IconName } from '#/components/type/Icon';
import { RichText } from '#/components/text-renderers/RichText';
import { spacing } from '#/components/type/tokens';
import { ZivFace } from '#/components/ziv/ZivFace';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { EXPERIENCE_LEVELS, type OnboardingDraft } from '../../draft/onboardingDraft';
import type { OnboardingStepId } from '../../draft/onboardingSteps';
import { StyledCard } from '../../kit/StyledCard';
import { SummaryRow } from '../../kit/SummaryRow';
import { describePerson } from '../describePerson';
import { chosenGoals } from '../offeredGoals';

interface SummaryStepProps {
  draft: OnboardingDraft;
  onChangeStep: (step: OnboardingStepId) => void;
}

interface Line {
  step: OnboardingStepId;
  icon: IconName;
  label: Phrase;
  value: string | null;
}

/** All answers on one page. Each leads back to its question. */
export function SummaryStep({ draft, onChangeStep }: SummaryStepProps) {
  const { t } = useLocalization();
  const today = parseYmd(useToday());
  const age = getAgeFromDraft(draft, today);
  const fitnessGoals = chosenGoals(draft, today);
  const body = PHYSIOLOGY_OPTIONS.find(({ value }) => value === draft.gender);
  const level = EXPERIENCE_LEVELS.find((one) => one.level === draft.experienceLevel);
  const measures = [
    draft.heightCm !== null && formatHeight(draft.heightCm, draft.measurementSystem),
    draft.weightKg !== null &&
      formatBodyWeight(draft.weightKg, draft.measurementSystem, { maximumFractionDigits: 0 }),
  ].filter(Boolean);
  const gym = draft.selectedGymName ?? draft.customGymName;
  const lines: Line[] = [
    { step: 'profile', icon: 'person-outline', label: phrase('Name'), value: draft.displayName.trim() },
    { step: 'gender', icon: 'body-outline', label: phrase('Body'), value: body ? t(body.label) : null },
    {
      step: 'birthDate',
      icon: 'calendar-outline',
      label: phrase('Age'),
      value: age === null ? null : String(age),
    },
    { step: 'bodyProfile', icon: 'resize-outline', label: phrase('Measures'), value: measures.join(' · ') },
    {
      step: 'workoutLocation',
      icon: 'location-outline',
      label: phrase('Place'),
      value: draft.workoutLocation === 'gym' ? gym || t('At the gym') : draft.workoutLocation && t('At home'),
    },
    {
      step: 'goals',
      icon: 'flag-outline',
      label: phrase('Goals'),
      value: fitnessGoals.map((goal) => t(phraseFromData(goal))).join(', '),
    },
    {
      step: 'experience',
      icon: 'trending-up-outline',
      label: phrase('Experience'),
      value: level ? t(phraseFromData(level.level)) : null,
    },
  ];
  return (
    <View style={styles.step}>
      <View style={styles.ziv}>
        <ZivFace face="hello" size={72} />
        <StyledCard style={styles.words}>
          <RichText>{t(describePerson({ ...draft, fitnessGoals }))}</RichText>
        </StyledCard>
      </View>
      <StyledCard style={styles.lines}>
        {lines.map(({ step, icon, label, value }, index) => (
          <SummaryRow
            key={step}
            icon={icon}
            label={t(label)}
            value={value || t('Add')}
            showDivider={index > 0}
            onPress={() => onChangeStep(step)}
          />
        ))}
      </StyledCard>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: spacing.lg },
  ziv: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  words: { flex: 1, padding: spacing.lg },
  lines: { paddingHorizontal: spacing.lg },
});
