import type { Sex } from '@corvanta/shared/src/food/nutrition-target/energyNeeds';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PhysiologyCard } from './PhysiologyCard';
import { FEMININE_MUSCLES, MASCULINE_MUSCLES } from './physiologyMuscles';

interface PhysiologyChoiceProps {
  value: Sex;
  onChange: (sex: Sex) => void;
}

/** Which body the energy is reckoned for. */
export function PhysiologyChoice({ value, onChange }: PhysiologyChoiceProps) {
  const { t } = useLocalization();
  return (
    <View role="radiogroup" accessibilityLabel={t('Physiology')} style={styles.cards}>
      <PhysiologyCard
        title={t('Female')}
        isFeminine
        muscles={FEMININE_MUSCLES}
        selected={value === 'female'}
        onPress={() => onChange('female')}
      />
      <PhysiologyCard
        title={t('Male')}
        isFeminine={false}
        muscles={MASCULINE_MUSCLES}
        selected={value === 'male'}
        onPress={() => onChange('male')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ cards: { flexDirection: 'row', gap: spacing.sm } });
