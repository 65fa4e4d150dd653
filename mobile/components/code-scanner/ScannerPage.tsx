import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardStickyFooter } from '../docked/KeyboardStickyFooter';
import { ScreenHeader } from '../header/ScreenHeader';
import { useThemeColors } from '../theme/useMobileTheme';
import { pageColumn, spacing } from '../type/tokens';
import { CodeScannerView, type CodeScannerViewProps } from './CodeScannerView';

interface ScannerPageProps extends Omit<CodeScannerViewProps, 'accent'> {
  title: string;
  /** What became of the last code, and other ways to one. */
  children?: ReactNode;
  /** For codes that no camera reads: a `FormInput`, and the button beside it. */
  input: ReactNode;
  button: ReactNode;
}

/** A page that reads codes, or has them typed. */
export function ScannerPage({ title, children, input, button, ...scanner }: ScannerPageProps) {
  const { background, primary } = useThemeColors();
  return (
    <View style={[styles.page, { backgroundColor: background }]}>
      <ScreenHeader title={title} />
      <CodeScannerView accent={primary} {...scanner} />
      <KeyboardStickyFooter style={{ backgroundColor: background }}>
        <View style={styles.panel}>
          {children}
          <View style={styles.typing}>
            <View style={styles.input}>{input}</View>
            {button}
          </View>
        </View>
      </KeyboardStickyFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  panel: { ...pageColumn, paddingVertical: spacing.md, gap: spacing.md },
  typing: { flexDirection: 'row', gap: spacing.sm, alignItems: 'center' },
  input: { flex: 1 },
});
