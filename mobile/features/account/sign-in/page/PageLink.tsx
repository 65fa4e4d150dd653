import { StyleSheet, View } from 'react-native';
import { HIT_SLOP_10 } from '#/components/kit/constants';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface PageLinkProps {
  leadIn?: string;
  text: string;
  /** What screen readers say, where it isn't the text itself. */
  name?: string;
  disabled?: boolean;
  onPress: () => void;
}

/** "New here? Create an account" */
export const PageLink = ({ leadIn, text, name = text, disabled = false, onPress }: PageLinkProps) => (
  <View style={styles.row}>
    {leadIn ? (
      <Text variant="bodySmall" color="textTertiary">
        {leadIn}
      </Text>
    ) : null}
    <PressableOpacity
      accessibilityRole="link"
      accessibilityLabel={name}
      accessibilityState={{ disabled }}
      disabled={disabled}
      haptic="selection"
      hitSlop={HIT_SLOP_10}
      onPress={onPress}
    >
      <Text variant="bodySmall" color={disabled ? 'textTertiary' : 'primaryText'} style={styles.link}>
        {text}
      </Text>
    </PressableOpacity>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.xs, marginLeft: 'auto' },
  link: { fontWeight: '700', fontVariant: ['tabular-nums'] },
});
