import { buildBirthDateIso, getAgeFromDraft } from '@corvanta/shared/src/account/birthDate';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { BirthDateWheels } from '#/components/pickers/BirthDateWheels';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useDebounce } from '#/hooks/useDebounce';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { getDailyAgeQuote } from '../../birth-date/ageQuotes';
import { HoroscopeTrail } from '../../birth-date/HoroscopeTrail';
import { StyledCard } from '../../kit/StyledCard';
import type { StepProps } from '../StepProps';

const TURNING_MS = 500; // the stars wait until the wheels rest

/** When a person was born, and what the stars make of it. */
export function BirthDateStep({ draft, onChangeDraft }: StepProps) {
  const { t } = useLocalization();
  const today = parseYmd(useToday());
  const birthDate = useDebounce(buildBirthDateIso(draft), TURNING_MS);
  const age = getAgeFromDraft(draft, today);
  const { birthYear, birthMonth, birthDay } = draft;
  const birth = birthYear && birthMonth && birthDay;
  const quote =
    age !== null && birth
      ? getDailyAgeQuote(age, today, { year: birthYear, month: birthMonth, day: birthDay })
      : null;
  return (
    <View style={styles.step}>
      <StyledCard style={styles.wheels}>
        <BirthDateWheels value={draft} onChange={onChangeDraft} />
      </StyledCard>
      {quote && (
        <>
          <HoroscopeTrail birthDate={birthDate} />
          <View>
            <Text align="center" style={styles.quote}>
              {t('“{quote}”', { quote: quote.quote })}
            </Text>
            <Text variant="bodySmall" color="textSecondary" align="center">
              {t('{author}, {role}', { author: quote.author, role: quote.detail })}
            </Text>
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: spacing.lg },
  wheels: { padding: spacing.md },
  quote: { fontStyle: 'italic' },
});
