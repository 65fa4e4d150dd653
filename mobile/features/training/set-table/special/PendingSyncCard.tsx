import { Bone } from '#/components/kit/Bone';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SpecialCardFrame, type SpecialCardProps } from './SpecialCardFrame';

/** Holds the place of an exercise that the server is still to fill in. */
export function PendingSyncCard(props: SpecialCardProps) {
  const { t } = useLocalization();
  const title = props.workoutData.exerciseName?.trim() || t('This exercise arrives with the next sync.');
  return (
    <SpecialCardFrame {...props} icon="cloud-download-outline" title={title}>
      <Bone height={44} borderRadius={12} />
    </SpecialCardFrame>
  );
}
