import { View } from 'react-native';
import { Markdown } from '#/components/text-renderers/Markdown';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SpecialCardFrame, type SpecialCardProps } from './SpecialCardFrame';

/** A text among the exercises. */
export function CalloutCard(props: SpecialCardProps) {
  const { t } = useLocalization();
  const { exerciseName, exerciseNotes } = props.workoutData;
  return (
    <SpecialCardFrame
      {...props}
      icon="chatbox-ellipses-outline"
      title={exerciseName?.trim() || t('Note')}
      canBeDone
    >
      {exerciseNotes?.trim() ? (
        <View style={{ paddingTop: spacing.sm }}>
          <Markdown>{exerciseNotes}</Markdown>
        </View>
      ) : null}
    </SpecialCardFrame>
  );
}
