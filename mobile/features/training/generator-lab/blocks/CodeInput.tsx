import { parseCodes } from '@corvanta/shared/src/training/optim/labDocument';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface CodeInputProps {
  label: string;
  detail: string;
  value: readonly string[];
  onChange: (codes: string[]) => void;
}

/** Takes a list of codes as they are typed. */
export function CodeInput({ label, detail, value, onChange }: CodeInputProps) {
  const { t } = useLocalization();
  // What is typed stays as it is: a comma at the end is the beginning of the next code.
  const [text, setText] = useState(() => value.join(', '));
  return (
    <View style={styles.input}>
      <FormInput
        label={label}
        value={text}
        placeholder={t('EXERCISE_CODE, OTHER_CODE')}
        autoCapitalize="characters"
        autoCorrect={false}
        maxLength={2000}
        onChangeText={(typed) => {
          setText(typed);
          onChange(parseCodes(typed));
        }}
      />
      <Text variant="caption" color="textSecondary">
        {detail}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ input: { gap: spacing.xs } });
