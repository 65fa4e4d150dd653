/*
 * Sets GrowingInput up as the workout's title, with at most 120 characters.
 */
import { useDismissKeyboardIfOpen } from '#/components/amount-keyboard/useCorvantaKeyboard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GrowingInput } from './GrowingInput';

interface PlanTitleProps {
  value: string;
  onChangeText: (text: string) => void;
}

/** The workout's name, above its exercises. */
export function PlanTitle(props: PlanTitleProps) {
  const { t } = useLocalization();
  // Focus on the title closes the in-app amount keyboard, so that it doesn't stay open beside the
  // system's own.
  const closeKeyboard = useDismissKeyboardIfOpen();
  return (
    <GrowingInput
      {...props}
      variant="h2"
      maxLength={120}
      placeholder={t('Name your workout')}
      onFocus={closeKeyboard}
    />
  );
}
