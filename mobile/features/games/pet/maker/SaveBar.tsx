import { nextStepBonus, stepStops } from '@corvanta/shared/src/games/experience/stepXp';
import { xpLabel } from '@corvanta/shared/src/training/workout-summary/achievements';
import { useState } from 'react';
import { BottomBar } from '#/components/docked/BottomBar';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { TourZone } from '#/features/tours/guided-tours/TourZone';
import { getErrorMessage, getFailureStatus } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { TextLink } from './RevuruIntro';
import { OwnerChanged, saveLook } from './saveLook';
import type { Maker } from './useMaker';
import type { PhotoLook } from './usePhotoLook';
import { useStepsToday } from './useStepsToday';

interface SaveBarProps {
  maker: Maker;
  onSaved: () => void;
  photo: PhotoLook;
}

/** Keeps the look, and says what it costs. */
export function SaveBar({ maker, onSaved, photo }: SaveBarProps) {
  const { t } = useLocalization();
  const { plan, isSaved, isUndressed, refresh } = maker;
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

  const problem = failure ?? photo.error;
  const isReading = photo.beat === 'reading';
  const hint = () => {
    if (problem) return problem;
    if (!plan) return t('Without signal you can try things on, and save them later.');
    if (isUndressed)
      return t('Your Revuru wears something newer than this app knows. Update the app to change it.');
    if (plan.kind !== 'short') return photo.summary;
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
  const mayUndo = said !== null && said === photo.summary;
  const title =
    plan && plan.kind !== 'ready' ? t('Save for {price}', { price: xpLabel(plan.price) }) : t('Save');
  return (
    <BottomBar>
      {said && (
        <Text
          variant="bodySmall"
          align="center"
          color={problem ? 'error' : 'textSecondary'}
          aria-live="polite"
        >
          {said}
        </Text>
      )}
      {mayUndo && <TextLink label={t('Undo')} onPress={photo.undo} />}
      <TourZone
        stepKey="save"
        name={t('Off it goes')}
        description={t('From then on it walks on Today, on your phone and on those of your friends.')}
      >
        <Button
          size="lg"
          title={title}
          loading={saving}
          disabled={!plan || plan.kind === 'short' || isSaved || isUndressed || isReading}
          onPress={save}
        />
      </TourZone>
    </BottomBar>
  );
}
