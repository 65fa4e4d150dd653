import {
  applyLabelTextEdit,
  type BriefFact,
  insertLabelToken,
  labelTokenRanges,
} from '@corvanta/shared/src/coaching/plan-writing/briefTemplate';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import type { MarkedRun } from '#/components/inputs/markedText';
import { MarkedTextInput } from '#/components/inputs/MarkedTextInput';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing, typography } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface BriefFieldProps {
  /** With labels in braces, in whose place the client's answers go. */
  text: string;
  facts: readonly BriefFact[];
  onChange: (text: string) => void;
}

/** The brief, with what is known of the client as words that go in and out as a whole. */
export function BriefField({ text, facts, onChange }: BriefFieldProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const caret = useRef<number | null>(null);
  const labels = facts.map(({ label }) => label);
  const answered = facts.filter(({ value }) => value);
  return (
    <View style={styles.field}>
      <Text variant="label" color="textSecondary">
        {t('What Ziv should know')}
      </Text>
      <View
        style={[
          styles.frame,
          {
            backgroundColor: colors.card,
            borderColor: colors.border,
            borderRadius: themeShape.radii.md,
          },
        ]}
      >
        <MarkedTextInput
          accessibilityLabel={t('What Ziv should know')}
          runs={toRuns(text, labels, colors.primaryText)}
          value={text}
          maxLength={6000}
          onChangeText={(next) => onChange(applyLabelTextEdit(text, next, labels))}
          onSelectionChange={({ nativeEvent }) => {
            caret.current = nativeEvent.selection.end;
          }}
          style={[typography.body, styles.input, { color: colors.text }]}
        />
      </View>
      <View style={styles.wide}>
        <ChipScroll>
          {answered.map((fact) => (
            <Chip
              key={fact.id}
              icon="add"
              label={t(phraseFromData(fact.label))}
              onPress={() => {
                const next = insertLabelToken(text, caret.current ?? text.length, fact);
                caret.current = next.caret;
                onChange(next.text);
              }}
            />
          ))}
        </ChipScroll>
      </View>
    </View>
  );
}

function toRuns(text: string, labels: readonly string[], color: string): MarkedRun[] {
  const runs: MarkedRun[] = [];
  let from = 0;
  for (const { start, end } of labelTokenRanges(text, labels)) {
    if (start > from) runs.push({ text: text.slice(from, start), start: from });
    runs.push({ text: text.slice(start, end), start, style: { color } });
    from = end;
  }
  if (from < text.length) runs.push({ text: text.slice(from), start: from });
  return runs;
}

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  frame: { borderWidth: 1, padding: spacing.md },
  input: { minHeight: 160, padding: 0 },
  wide: { marginHorizontal: -spacing.lg },
});
