import { getAgeFromDraft } from '@corvanta/shared/src/account/birthDate';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { BirthDateWheels } from '#/components/pickers/BirthDateWheels';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StyledCard } from '../../kit/StyledCard';
import type { StepProps } from '../StepProps';

/** When a person was born. */
export function BirthDateStep({ draft, onChangeDraft }: StepProps) {
  const { t } = useLocalization();
  const age = getAgeFromDraft(draft, parseYmd(useToday()));
  return (
    <View style={styles.step}>
      <StyledCard style={styles.wheels}>
        <BirthDateWheels value={draft} onChange={onChangeDraft} />
      </StyledCard>
      {age !== null && <Text align="center">{t('{age} years old', { age })}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: spacing.lg },
  wheels: { padding: spacing.md },
});
