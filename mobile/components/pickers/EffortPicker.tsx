import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { Chip } from '../inputs/Chip';
import { ChipScroll } from '../inputs/ChipScroll';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface EffortPickerProps {
  /** What is asked. */
  label: string;
  /** From 1 to 10. */
  value: number | undefined;
  onChange: (value: number | undefined) => void;
}

const RATINGS = Array.from({ length: 10 }, (_none, index) => index + 1);

const FEELINGS: readonly { upTo: number; text: Phrase }[] = [
  { upTo: 2, text: phrase('Very easy') },
  { upTo: 4, text: phrase('Easy') },
  { upTo: 6, text: phrase('Demanding') },
  { upTo: 8, text: phrase('Hard') },
  { upTo: 10, text: phrase('All you had') },
];

/** How hard something felt. A second press takes the answer back. */
export function EffortPicker({ label, value, onChange }: EffortPickerProps) {
  const { t } = useLocalization();
  const feeling = value !== undefined && FEELINGS.find(({ upTo }) => value <= upTo);
  return (
    <View>
      <View style={styles.heading}>
        <Text variant="label" color="textSecondary">
          {label}
        </Text>
        {feeling && <Text variant="label">{t(feeling.text)}</Text>}
      </View>
      <View style={styles.bleed}>
        <ChipScroll>
          {RATINGS.map((rating) => (
            <Chip
              key={rating}
              label={String(rating)}
              active={rating === value}
              accessibilityLabel={t('{rating} of 10', { rating })}
              onPress={() => onChange(rating === value ? undefined : rating)}
            />
          ))}
        </ChipScroll>
      </View>
    </View>
  );
}

/** The row runs to the screen's edges, and begins with the page's other content. */
const styles = StyleSheet.create({
  heading: { flexDirection: 'row', justifyContent: 'space-between' },
  bleed: { marginHorizontal: -spacing.lg },
});
