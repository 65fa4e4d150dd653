import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { ChoiceFrame, type ChoiceFrameProps } from './ChoiceFrame';

interface ChoiceRowProps extends ChoiceFrameProps {
  label: string;
  detail?: string | null | undefined;
  /** What belongs to it, such as the exercises of a version. */
  names?: readonly string[] | undefined;
  picture?: ReactNode;
}

/** Something to choose that needs a word about it. */
export const ChoiceRow = ({ label, detail, names = [], picture, ...choice }: ChoiceRowProps) => (
  <ChoiceFrame {...choice} tick="end" style={styles.row}>
    {picture}
    <View style={styles.texts}>
      <Text variant="bodyLarge">{label}</Text>
      {detail ? (
        <Text variant="bodySmall" color="textSecondary">
          {detail}
        </Text>
      ) : null}
      {names.length > 0 && (
        <View style={styles.names}>
          {names.map((name) => (
            <NamePill key={name} name={name} />
          ))}
        </View>
      )}
    </View>
  </ChoiceFrame>
);

function NamePill({ name }: { name: string }) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <View style={[styles.name, { backgroundColor: colors.surface, borderRadius: themeShape.radii.sm }]}>
      <Text variant="labelSmall" color="textSecondary">
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.md,
    paddingHorizontal: spacing.lg,
  },
  texts: { flex: 1, gap: 2 },
  names: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs, marginTop: spacing.xs },
  name: { paddingVertical: spacing.xs, paddingHorizontal: spacing.sm },
});
