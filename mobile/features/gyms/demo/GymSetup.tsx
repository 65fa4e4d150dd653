import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { type ComponentType, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useBackWithin } from '#/shell/navigation/useBackWithin';
import { useGymsStore } from '../world/gymsStore';
import { DoorsStep } from './setup/DoorsStep';
import { IdentityStep } from './setup/IdentityStep';
import { MembersStep } from './setup/MembersStep';
import { PaymentsStep } from './setup/PaymentsStep';
import { buildGymFromDraft, canContinue, emptyDraft, stepBlocker } from './setup/setupDraft';
import type { StepProps } from './setup/StepProps';

const STEPS: readonly { title: Phrase; Step: ComponentType<StepProps> }[] = [
  { title: phrase('What is it called?'), Step: IdentityStep },
  { title: phrase('Who trains there?'), Step: MembersStep },
  { title: phrase('How do people pay?'), Step: PaymentsStep },
  { title: phrase('Which doors are there?'), Step: DoorsStep },
];

interface GymSetupProps {
  onBack: () => void;
  onLaunched: () => void;
}

/** A trial gym in four steps. It lives as long as the screen. */
export function GymSetup({ onBack, onLaunched }: GymSetupProps) {
  const { t } = useLocalization();
  const { primaryButton, borderLight } = useThemeColors();
  const { gyms, launchGym } = useGymsStore();
  const [draft, setDraft] = useState(emptyDraft);
  const [step, setStep] = useState(0);
  const current = STEPS[step] ?? STEPS[0];
  const isLast = step === STEPS.length - 1;
  const blocker = stepBlocker(step, draft);

  const back = () => (step > 0 ? setStep(step - 1) : onBack());
  useBackWithin(back);
  const goOn = () => {
    if (!isLast) return setStep(step + 1);
    haptics.success();
    launchGym(
      buildGymFromDraft(
        draft,
        gyms.map(({ id }) => id),
      ),
    );
    onLaunched();
  };
  if (!current) return null;
  const { title, Step } = current;
  return (
    <View style={styles.fill}>
      <ScreenHeader title={t('Trial gym')} onBack={back} />
      <View
        accessible
        role="progressbar"
        aria-label={t('Step {step} of {total}', { step: step + 1, total: STEPS.length })}
        style={styles.steps}
      >
        {STEPS.map((one, index) => (
          <View
            key={one.title.source}
            style={[styles.mark, { backgroundColor: index <= step ? primaryButton : borderLight }]}
          />
        ))}
      </View>
      <ScrollView key={step} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <View style={styles.texts}>
          <Text variant="h2">{t(title)}</Text>
          {step === 0 && (
            <Text color="textSecondary">
              {t('This gym is only for trying out: it is gone when you leave the demo’s screen.')}
            </Text>
          )}
        </View>
        <Step draft={draft} onChange={(fields) => setDraft((before) => ({ ...before, ...fields }))} />
      </ScrollView>
      <View style={styles.foot}>
        {blocker && (
          <Text variant="bodySmall" color="textSecondary" align="center" accessibilityLiveRegion="polite">
            {t(blocker)}
          </Text>
        )}
        <Button
          size="lg"
          title={isLast ? t('Open the trial gym') : t('Continue')}
          disabled={!canContinue(step, draft)}
          onPress={goOn}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  steps: { ...pageColumn, flexDirection: 'row', gap: spacing.xs },
  mark: { flex: 1, height: 4, borderRadius: 2 },
  page: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.xl, paddingBottom: spacing.xl },
  texts: { gap: spacing.xs },
  foot: { ...pageColumn, gap: spacing.sm, paddingVertical: spacing.md },
});
