import { FormInput, type FormInputProps } from '#/components/inputs/FormInput';
import { useThemeColors } from '#/components/theme/useMobileTheme';

type EditorFieldProps = Pick<
  FormInputProps,
  'label' | 'value' | 'onChangeText' | 'placeholder' | 'maxLength' | 'autoCapitalize' | 'keyboardType'
>;

/** A text field for names, codes and addresses, which nothing should correct. */
export function EditorField(props: EditorFieldProps) {
  const { card } = useThemeColors();
  return <FormInput {...props} autoCorrect={false} inputBackgroundColor={card} />;
}
