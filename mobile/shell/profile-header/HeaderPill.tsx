import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useInDuoRail } from '#/components/two-pane/duoContexts';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface HeaderPillProps {
  icon: IconName;
  label: string;
  ink: string;
  /** The pill lies on a cover picture and needs a background of its own. */
  onImage?: boolean | undefined;
  onPress: () => void;
}

/** A header's action with its name; in the rail its glyph alone. */
export function HeaderPill({ icon, label, ink, onImage = false, onPress }: HeaderPillProps) {
  const isInRail = useInDuoRail();
  return (
    <IconHitboxButton
      accessibilityLabel={label}
      onPress={onPress}
      hitSlop={0}
      style={isInRail ? styles.railBox : styles.box}
    >
      <View style={[styles.pill, !isInRail && styles.padded, onImage && styles.onImage]}>
        <Icon name={icon} size={isInRail ? 23 : 19} color={ink} />
        {!isInRail && (
          <Text variant="label" color={ink} numberOfLines={1}>
            {label}
          </Text>
        )}
      </View>
    </IconHitboxButton>
  );
}

const styles = StyleSheet.create({
  railBox: { width: 44, height: 44 },
  box: { height: 44, paddingHorizontal: spacing.xs },
  pill: { height: 34, borderRadius: 17, flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  padded: { paddingHorizontal: spacing.md },
  onImage: { backgroundColor: 'rgba(10,10,10,0.45)' },
});
