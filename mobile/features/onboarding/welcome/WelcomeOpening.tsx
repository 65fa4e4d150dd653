import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { spacing, typography } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** From here on the words stand beside the pictures. */
export const WIDE_WELCOME = 900;
/** How large the app's name is in the greeting. */
export const nameSizeIn = (width: number) => (width >= WIDE_WELCOME ? 84 : 46);
/** What the greeting has above its first line, the name's own height aside. */
const ABOVE = 10 + spacing.lg + spacing.xs;

/**
 * What the app is for, while the rest of the greeting is still on its way. It stands where the greeting has it, and needs
 * nothing that isn't there from the start.
 */
export function WelcomeOpening({ color }: { color: string }) {
  const { t } = useLocalization();
  const { width } = useWindowDimensions();
  // Beside the pictures the words stand in the middle, whose height nobody knows yet.
  const isBeside = width >= WIDE_WELCOME;
  return (
    <View style={styles.page}>
      {!isBeside && (
        <Text
          style={[
            typography.bodyLarge,
            styles.line,
            { color, marginTop: ABOVE + Math.round(nameSizeIn(width) * 1.02) },
          ]}
        >
          {t('Your training, your runs, your food and your days. In one place.')}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 24 },
  line: { width: '100%', maxWidth: 520, alignSelf: 'center' },
});
