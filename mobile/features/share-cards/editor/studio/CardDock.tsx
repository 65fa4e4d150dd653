import { BottomEditDock } from '../../chrome/BottomEditDock';
import { StudioPrimaryPill } from '../../chrome/StudioPrimaryPill';
import { StudioToolButton } from '../../chrome/StudioToolButton';
import { FLEX_1 } from '#/components/kit/constants';
import { Icon } from '#/components/type/Icon';
import { TourZone } from '#/features/onboarding/tours/TourZone';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { useCardOutput } from '../output/useCardOutput';
import type { CardSubject } from '../subject/CardSubject';

interface CardDockProps {
  subject: CardSubject;
  output: ReturnType<typeof useCardOutput>;
}

/** Where a finished card goes. */
export function CardDock({ subject, output: { save, share, add, isAdded } }: CardDockProps) {
  const { t } = useLocalization();
  return (
    <BottomEditDock>
      <StudioToolButton
        label={t('Save')}
        onPress={() => void save()}
        renderIcon={(color) => <Icon name="download-outline" size={21} color={color} />}
      />
      <StudioToolButton
        label={t('Share')}
        onPress={() => void share()}
        renderIcon={(color) => <Icon name="share-outline" size={21} color={color} />}
      />
      <TourZone
        stepKey="finish"
        name={t('Show it')}
        description={t('Save it, share it, or add it to your training for your friends.')}
        style={FLEX_1}
      >
        <StudioPrimaryPill
          icon={isAdded ? 'checkmark-circle' : 'add-circle'}
          label={
            isAdded ? t('Added') : subject.kind === 'workout' ? t('Add to workout') : t('Add to activity')
          }
          disabled={isAdded}
          onPress={() => void add()}
        />
      </TourZone>
    </BottomEditDock>
  );
}
