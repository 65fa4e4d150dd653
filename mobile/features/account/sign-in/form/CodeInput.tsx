import { FormInput, type FormInputProps } from '#/components/inputs/FormInput';

/** A code from a message, where it may stand as "123 456". */
export const CodeInput = ({ onChangeText, ...props }: FormInputProps) => (
  <FormInput
    autoFocus
    autoComplete="one-time-code"
    autoCorrect={false}
    keyboardType="number-pad"
    maxLength={12}
    returnKeyType="go"
    onChangeText={(text) => onChangeText(text.replace(/\s/g, ''))}
    {...props}
  />
);
