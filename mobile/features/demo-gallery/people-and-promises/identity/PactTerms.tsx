import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { FormInput } from '#/components/inputs/FormInput';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { PACT_ACCENT, PACT_ACTIONS, PACT_STAKE_SUGGESTIONS, PACT_WEEK_OPTIONS } from './pact';

export interface Terms {
  action: string;
  /** A week. */
  times: number;
  weeks: number;
  reason: string;
}

interface PactTermsProps {
  terms: Terms;
  onChange: (terms: Terms) => void;
}

export function PactTerms({ terms, onChange }: PactTermsProps) {
  const change = (next: Partial<Terms>) => onChange({ ...terms, ...next });
  return (
    <View style={styles.terms}>
      <FieldLabel>I will</FieldLabel>
      <Chips>
        {PACT_ACTIONS.map((action) => (
          <PactChip
            key={action}
            label={action}
            active={terms.action === action}
            onPress={() => change({ action })}
          />
        ))}
      </Chips>
      <FieldLabel>How often a week</FieldLabel>
      <NumberStepper
        accessibilityLabel="How often a week"
        value={terms.times}
        min={1}
        max={6}
        accent={PACT_ACCENT}
        onChange={(times) => change({ times })}
      />
      <FieldLabel>For how many weeks</FieldLabel>
      <Chips>
        {PACT_WEEK_OPTIONS.map((weeks) => (
          <PactChip
            key={weeks}
            label={String(weeks)}
            active={terms.weeks === weeks}
            onPress={() => change({ weeks })}
          />
        ))}
      </Chips>
      <FieldLabel>Because</FieldLabel>
      <Chips>
        {PACT_STAKE_SUGGESTIONS.map(({ label, text }) => (
          <PactChip
            key={label}
            label={label}
            active={terms.reason === text}
            onPress={() => change({ reason: text })}
          />
        ))}
      </Chips>
      <FormInput
        accessibilityLabel="Your reason, in your own words"
        placeholder="In your own words"
        value={terms.reason}
        onChangeText={(reason) => change({ reason })}
        maxLength={140}
        multiline
      />
    </View>
  );
}

const FieldLabel = ({ children }: { children: string }) => <Text variant="label">{children}</Text>;

const Chips = ({ children }: { children: ReactNode }) => <View style={styles.chips}>{children}</View>;

const PactChip = (chip: { label: string; active: boolean; onPress: () => void }) => (
  <Chip {...chip} accent={PACT_ACCENT} />
);

const styles = StyleSheet.create({
  terms: { gap: spacing.md },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginBottom: spacing.sm },
});
