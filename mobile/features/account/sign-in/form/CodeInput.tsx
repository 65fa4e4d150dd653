import { FormInput, type FormInputProps } from '#/components/inputs/FormInput';
import { expectRefusal } from '#/platform/accessibility/wrongFields';

interface CodeInputProps extends FormInputProps {
  /** Called with the complete code, so that the person needn't press a button. */
  onComplete: (code: string) => void;
}

const CODE_LENGTH = 6;

/** A code from a message, where it may stand as "123 456". */
export const CodeInput = ({ onChangeText, onComplete, ...props }: CodeInputProps) => (
  <FormInput
    autoFocus
    autoComplete="one-time-code"
    autoCorrect={false}
    keyboardType="number-pad"
    maxLength={12}
    returnKeyType="go"
    onChangeText={(text) => {
      const code = text.replace(/\s/g, '');
      onChangeText(code);
      if (code.length !== CODE_LENGTH || code.length <= props.value.length) return;
      expectRefusal();
      onComplete(code);
    }}
    {...props}
  />
);
