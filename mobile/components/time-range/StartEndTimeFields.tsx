import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { DayTimeField } from './DayTimeField';
import { type TimeRangeProblem, deriveDurationSeconds, validateStartEnd } from './validateStartEnd';

interface StartEndTimeFieldsProps {
  start: Date;
  end: Date;
  onStartChange: (start: Date) => void;
  onEndChange: (end: Date) => void;
}

const PROBLEMS: Record<TimeRangeProblem, Phrase> = {
  'start-in-future': phrase('The start is in the future.'),
  'end-in-future': phrase('The end is in the future.'),
  'end-before-start': phrase('The end must come after the start.'),
  'too-long': phrase('A session can last 24 hours at most.'),
};

/** Says when something started and ended. Callers ask `validateStartEnd` before they save. */
export function StartEndTimeFields({ start, end, onStartChange, onEndChange }: StartEndTimeFieldsProps) {
  const { t } = useLocalization();
  const [now] = useState(() => new Date());
  const problem = validateStartEnd(start, end);
  return (
    <View style={styles.fields}>
      <DayTimeField label={t('Start')} value={start} onChange={onStartChange} now={now} />
      <DayTimeField label={t('End')} value={end} onChange={onEndChange} now={now} />
      <Text variant="bodySmall" color={problem ? 'error' : 'textSecondary'} accessibilityLiveRegion="polite">
        {problem ? t(PROBLEMS[problem]) : spanText(deriveDurationSeconds(start, end))}
      </Text>
    </View>
  );
}

function spanText(seconds: number): string {
  const minutes = Math.round(seconds / 60);
  const hours = Math.floor(minutes / 60);
  return hours > 0 ? `${hours} h ${minutes % 60} min` : `${minutes} min`;
}

const styles = StyleSheet.create({ fields: { gap: spacing.sm } });
