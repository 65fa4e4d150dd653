import { type AddressState, isLongEnough, slugLine } from '@corvanta/shared/src/gyms/addressState';
import { slugify } from '@corvanta/shared/src/gyms/gymAddress';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { gymPageAddress } from './gymPageAddress';
import { Hint } from './Hint';

interface AddressFieldProps {
  value: string;
  onChange: (text: string) => void;
  /** Gives the address while none is typed. */
  name?: string;
  state: AddressState;
  /** The address that the gym has. */
  current?: string;
}

/** A gym's public address, and whether it is free. */
export function AddressField({ value, onChange, name = '', state, current }: AddressFieldProps) {
  const { t } = useLocalization();
  // A name in another script makes none.
  const isNameUseless = name.trim() !== '' && value.trim() === '' && !isLongEnough(slugify(name));
  return (
    <View style={styles.field}>
      <FormInput
        label={t('Public address')}
        placeholder={slugify(name) || t('your-gym')}
        value={value}
        onChangeText={onChange}
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={60}
        trailing={<StateMark state={state} />}
      />
      {isNameUseless ? (
        <Hint tone="danger">{t('Type an address in the letters a to z, like my-gym.')}</Hint>
      ) : (
        <Hint tone={state.status === 'taken' ? 'danger' : 'quiet'}>
          {t(slugLine(state, gymPageAddress, current))}
        </Hint>
      )}
    </View>
  );
}

function StateMark({ state }: { state: AddressState }) {
  const { textTertiary } = useThemeColors();
  switch (state.status) {
    case 'idle':
    case 'failed':
      return null;
    case 'checking':
      return <ActivityIndicator aria-hidden size="small" color={textTertiary} />;
    case 'free':
      return <Icon name="checkmark-circle" size={20} color="success" />;
    case 'taken':
      return <Icon name="close-circle" size={20} color="error" />;
  }
}

const styles = StyleSheet.create({ field: { gap: spacing.xs } });
