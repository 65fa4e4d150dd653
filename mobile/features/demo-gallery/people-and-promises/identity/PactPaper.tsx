import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DoodleUnderline } from '#/components/journal/doodles';
import { HandwrittenText } from '#/components/journal/HandwrittenText';
import { JOURNAL, journalPaper } from '#/components/journal/journal';
import { useMobileTheme } from '#/components/theme/useMobileTheme';

const MARGIN = 18;

interface PactPaperProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** How wide the writing may be. */
  onWidth?: (width: number) => void;
}

/** Paper stays light when the app is dark. */
export function PactPaper({ children, style, onWidth }: PactPaperProps) {
  const { isDark } = useMobileTheme();
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => onWidth?.(Math.round(layout.width) - 2 * MARGIN)}
      style={[styles.paper, { backgroundColor: journalPaper(isDark) }, style]}
    >
      {children}
    </View>
  );
}

interface PactBodyProps {
  sentence: string;
  /** May be empty. */
  stakesSentence: string;
  size: number;
}

export const PactBody = ({ sentence, stakesSentence, size }: PactBodyProps) => (
  <View>
    <HandwrittenText size={size + 6}>My pact</HandwrittenText>
    <DoodleUnderline width={104} height={12} color={JOURNAL.redPen} strokeWidth={2.6} />
    <HandwrittenText size={size} style={styles.sentence}>
      {sentence}
    </HandwrittenText>
    {stakesSentence !== '' && (
      <HandwrittenText size={size - 2} color={JOURNAL.inkSoft} style={styles.stakes}>
        {stakesSentence}
      </HandwrittenText>
    )}
  </View>
);

const styles = StyleSheet.create({
  paper: {
    padding: MARGIN,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: 'rgba(63,78,156,0.12)',
    overflow: 'hidden',
  },
  sentence: { marginTop: 10 },
  stakes: { marginTop: 8 },
});
