import { BottomEditDock } from '../../chrome/BottomEditDock';
import { StudioPrimaryPill } from '../../chrome/StudioPrimaryPill';
import { StudioToolButton } from '../../chrome/StudioToolButton';
import { FLEX_1 } from '#/components/kit/constants';
import { TourZone } from '#/features/tours/guided-tours/TourZone';
import { drawIcon } from '#/features/share-cards/chrome/drawIcon';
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
        renderIcon={drawIcon('download-outline')}
      />
      <StudioToolButton
        label={t('Share')}
        onPress={() => void share()}
        renderIcon={drawIcon('share-outline')}
      />
      <TourZone
        stepKey="finish"
        name={t('Show it')}
        description={t('Save it, share it, or add it to your training.')}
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
