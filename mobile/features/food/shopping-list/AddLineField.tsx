import { readFoodLine } from '@corvanta/shared/src/food/meals/readFoodLine';
import type { IncomingLine } from '@corvanta/shared/src/food/meals/shoppingLines';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface AddLineFieldProps {
  /** What is typed meanwhile stays in the field. */
  disabled: boolean;
  /** Resolves to whether it is on the list. */
  onAdd: (line: IncomingLine) => Promise<boolean>;
}

/** Writes one thing after the other on the list. */
export function AddLineField({ disabled, onAdd }: AddLineFieldProps) {
  const { t } = useLocalization();
  const [text, setText] = useState('');
  const line = readFoodLine(text);
  const add = async () => {
    if (disabled || !line.name) return;
    setText('');
    if (!(await onAdd(line))) setText((typed) => typed || text);
  };
  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <FormInput
          value={text}
          onChangeText={setText}
          placeholder={t('Such as 2 l milk')}
          accessibilityLabel={t('Something to buy')}
          maxLength={100}
          returnKeyType="done"
          submitBehavior="submit"
          onSubmitEditing={add}
        />
      </View>
      <Button icon="add" title={t('Add')} disabled={disabled || !line.name} onPress={add} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  field: { flex: 1 },
});
