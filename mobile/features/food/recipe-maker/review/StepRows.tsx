import type { StepRow } from '@corvanta/shared/src/food/meals/RecipePreview';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';

interface StepRowsProps {
  steps: readonly StepRow[];
  onChange: (steps: StepRow[]) => void;
  onFocus: () => void;
}

/** The steps of a recipe, each to be written anew. */
export function StepRows({ steps, onChange, onFocus }: StepRowsProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.steps}>
      {steps.map((step, place) => (
        <View key={step.key} style={styles.row}>
          <Text variant="numberSmall" color="textTertiary" style={styles.number}>
            {place + 1}
          </Text>
          <View style={styles.field}>
            <FormInput
              value={step.text}
              onChangeText={(text) =>
                onChange(steps.map((one) => (one.key === step.key ? { ...one, text } : one)))
              }
              onFocus={onFocus}
              accessibilityLabel={t('Step {number}', { number: place + 1 })}
              multiline
              numberOfLines={2}
              maxLength={2000}
            />
          </View>
          <IconHitboxButton
            accessibilityLabel={t('Remove step {number}', { number: place + 1 })}
            onPress={() => onChange(steps.filter(({ key }) => key !== step.key))}
          >
            <Icon name="close" size={20} color="textSecondary" />
          </IconHitboxButton>
        </View>
      ))}
      <Button
        variant="secondary"
        icon="add"
        title={t('Add a step')}
        onPress={() => onChange([...steps, { key: createUuidV4(), type: 'step', text: '' }])}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  number: { width: 20, textAlign: 'center' },
  field: { flex: 1 },
});
