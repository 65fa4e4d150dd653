import { nextStepBonus, stepStops } from '@corvanta/shared/src/experience/stepXp';
import { xpLabel } from '@corvanta/shared/src/workout-summary/achievements';
import { useState } from 'react';
import { BottomBar } from '#/components/docked/BottomBar';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { TourZone } from '#/features/onboarding/tours/TourZone';
import { getErrorMessage, getFailureStatus } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { OwnerChanged, saveLook } from './saveLook';
import type { Maker } from './useMaker';
import { useStepsToday } from './useStepsToday';

interface SaveBarProps {
  maker: Maker;
  onSaved: () => void;
  /** A photo is being read. */
  isBusy: boolean;
  /** What went wrong before. */
  error: string | null;
}

/** Keeps the look, and says what it costs. */
export function SaveBar({ maker, onSaved, isBusy, error }: SaveBarProps) {
  const { t } = useLocalization();
  const { plan, record, isSaved, isUndressed, refresh } = maker;
  const steps = useStepsToday();
  const [saving, setSaving] = useState(false);
  const [failure, setFailure] = useState<string | null>(null);

  const save = async () => {
    if (!plan || saving) return;
    setSaving(true);
    setFailure(null);
    try {
      await saveLook({ ...maker, plan });
      haptics.success();
      onSaved();
    } catch (cause) {
      if (cause instanceof OwnerChanged) return;
      setFailure(getErrorMessage(cause, t('Your Revuru could not be saved. Try again.')));
      haptics.error();
      if (getFailureStatus(cause) === 409) refresh(); // the price or the points have changed
    } finally {
      setSaving(false);
    }
  };

  const hint = () => {
    if (failure ?? error) return failure ?? error;
    if (!record) return t('Without signal you can try things on, and save them later.');
    if (isUndressed)
      return t('Your Revuru wears something newer than this app knows. Update the app to change it.');
    if (plan?.kind !== 'short') return null;
    const bonus = nextStepBonus(steps);
    const missing = xpLabel(plan.missing);
    if (!bonus) return t('{missing} more to go.', { missing });
    const xp = stepStops(steps, bonus.at).reduce((sum, stop) => sum + stop.xp, 0);
    return t('{missing} more to go. Your next {steps} steps bring {xp}.', {
      missing,
      steps: bonus.stepsAway,
      xp: xpLabel(xp),
    });
  };
  const said = hint();
  const title =
    plan && plan.kind !== 'ready' ? t('Save for {price}', { price: xpLabel(plan.price) }) : t('Save');
  return (
    <BottomBar>
      {said && (
        <Text
          variant="bodySmall"
          align="center"
          color={failure || error ? 'errorText' : 'textSecondary'}
          aria-live="polite"
        >
          {said}
        </Text>
      )}
      <TourZone
        stepKey="save"
        name={t('Off it goes')}
        description={t('From then on it walks on Today, on your phone and on those of your friends.')}
      >
        <Button
          size="lg"
          title={title}
          loading={saving}
          disabled={!plan || plan.kind === 'short' || isSaved || isUndressed || isBusy}
          onPress={save}
        />
      </TourZone>
    </BottomBar>
  );
}
