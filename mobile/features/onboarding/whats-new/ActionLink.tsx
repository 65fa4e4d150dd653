import { StyleSheet } from 'react-native';
import { HIT_SLOP_12 } from '#/components/kit/constants';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ActionLinkProps {
  /** An address of the app. */
  path: string;
  label?: string | undefined;
  onOpenLink: (path: string) => void;
}

/** Leads from a piece of news to what it speaks of. */
export function ActionLink({ path, label, onOpenLink }: ActionLinkProps) {
  const { t } = useLocalization();
  return (
    <PressableOpacity
      accessibilityRole="link"
      hitSlop={HIT_SLOP_12}
      onPress={() => onOpenLink(path)}
      style={styles.link}
    >
      <Text style={styles.label}>{label ?? t('Try it')}</Text>
      <Icon name="arrow-forward" size={15} color="text" />
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  link: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginTop: spacing.sm,
  },
  label: { fontSize: 15, fontWeight: '600' },
});
