import { useState } from 'react';
import { FormInput, type FormInputProps } from '#/components/inputs/FormInput';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';

/** A password, hidden until its owner wants to read it. */
export function PasswordInput(props: FormInputProps) {
  const { t } = useLocalization();
  const [isShown, setShown] = useState(false);
  return (
    <FormInput
      autoCapitalize="none"
      autoCorrect={false}
      maxLength={200}
      secureTextEntry={!isShown}
      trailing={
        <IconHitboxButton
          accessibilityLabel={t(isShown ? 'Hide password' : 'Show password')}
          onPress={() => setShown(!isShown)}
        >
          <Icon name={isShown ? 'eye-off-outline' : 'eye-outline'} size={20} color="textTertiary" />
        </IconHitboxButton>
      }
      {...props}
    />
  );
}
