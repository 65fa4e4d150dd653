import { AVOIDANCES } from '@corvanta/shared/src/food/nutrition/avoidances.table';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { spacing } from '#/components/type/tokens';
import { UnknownFoodsLine } from '#/features/food/eater/UnknownFoodsLine';
import { useLocalization } from '#/lib/localization/useLocalization';
import { AvoidanceChip } from '../../kit/AvoidanceChip';
import { toggled } from './stepContext';

interface Avoided {
  avoidances: string[];
  customAvoidances: string[];
}

interface AvoidancesStepProps {
  a: Avoided;
  update: (answer: Partial<Avoided>) => void;
}

const isSame = (a: string, b: string) => a.trim().toLowerCase() === b.trim().toLowerCase();

/** Foods to leave out: those that are offered, and what people write themselves. */
export function AvoidancesStep({ a, update }: AvoidancesStepProps) {
  const { t } = useLocalization();
  const [typed, setTyped] = useState('');
  const add = () => {
    const food = typed.trim();
    setTyped('');
    const offered = AVOIDANCES.find(({ label }) => isSame(label.source, food) || isSame(t(label), food));
    if (offered) {
      const { source } = offered.label;
      if (!a.avoidances.includes(source)) update({ avoidances: [...a.avoidances, source] });
    } else if (food && !a.customAvoidances.some((known) => isSame(known, food))) {
      update({ customAvoidances: [...a.customAvoidances, food] });
    }
  };
  return (
    <View style={styles.step}>
      <View style={styles.chips}>
        {AVOIDANCES.map(({ label }) => (
          <AvoidanceChip
            key={label.source}
            label={t(label)}
            selected={a.avoidances.includes(label.source)}
            onPress={() => update({ avoidances: toggled(a.avoidances, label.source) })}
          />
        ))}
        {a.customAvoidances.map((food) => (
          <AvoidanceChip
            key={food}
            label={food}
            selected
            onPress={() => update({ customAvoidances: toggled(a.customAvoidances, food) })}
          />
        ))}
      </View>
      {/* Below the field, it would be out of sight on small phones. */}
      <UnknownFoodsLine avoided={a.customAvoidances} />
      <View style={styles.other}>
        <View style={styles.field}>
          <FormInput
            label={t('Something else')}
            value={typed}
            onChangeText={setTyped}
            onSubmitEditing={add}
            onLeave={add}
            returnKeyType="done"
            maxLength={200}
          />
        </View>
        <Button variant="secondary" title={t('Add')} disabled={!typed.trim()} onPress={add} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: spacing.xl },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  other: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm },
  field: { flex: 1 },
});
