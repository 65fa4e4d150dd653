/*
 * Shows a sum as a row of large figures: each gain above its label, plus signs between them, and
 * an animated total after the equals sign. GainsTrial hands it new figures whenever an amount
 * changes. The row also carries the whole sum as one sentence, since loose figures and signs say
 * little when read out one by one.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedNumber } from '#/components/feedback/AnimatedNumber';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { readAs } from '#/platform/accessibility/readAs';
import { usePageAccent } from '../../page-kit/pageAccent';

interface EquationRowProps {
  /**
   * Labels serve as React keys, so no two gains may share one.
   */
  gains: readonly { label: string; value: number }[];
  /**
   * Taken as given: the row doesn't add up the gains itself.
   */
  total: number;
}

/** What a day's points are made of. */
export function EquationRow({ gains, total }: EquationRowProps) {
  const { ink } = usePageAccent();
  // Gains of 80 for walking and 50 for lifting, with a total of 130, give "80 for walking plus 50
  // for lifting is 130".
  const terms = gains.map(({ label, value }) => `${value} for ${label}`).join(' plus ');
  return (
    <View {...readAs(`${terms} is ${total}`)} accessibilityLiveRegion="polite" style={styles.row}>
      {gains.map(({ label, value }, index) => (
        <Fragment key={label}>
          {index > 0 && <Sign text="+" />}
          <View style={styles.term}>
            <Text variant="numberLarge">{value}</Text>
            <Text variant="caption" color="textTertiary">
              {label}
            </Text>
          </View>
        </Fragment>
      ))}
      <Sign text="=" />
      <View style={styles.term}>
        <AnimatedNumber
          variant="numberLarge"
          color={ink}
          value={total}
          duration={240}
          countUpOnMount={false}
        />
        <Text variant="caption" color="textTertiary">
          XP
        </Text>
      </View>
    </View>
  );
}

const Sign = ({ text }: { text: string }) => (
  <Text variant="numberLarge" color="textTertiary">
    {text}
  </Text>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: spacing.md },
  term: { alignItems: 'center' },
});
