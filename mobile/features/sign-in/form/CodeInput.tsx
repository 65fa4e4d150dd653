import { FormInput, type FormInputProps } from '#/components/inputs/FormInput';

/** A code from a message. Room is left for the blanks that come along when it is pasted. */
export const CodeInput = (props: FormInputProps) => (
  <FormInput
    autoFocus
    autoComplete="one-time-code"
    autoCorrect={false}
    keyboardType="number-pad"
    maxLength={12}
    returnKeyType="go"
    {...props}
  />
);
