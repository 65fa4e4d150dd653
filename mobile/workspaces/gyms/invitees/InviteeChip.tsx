import { type Invitee, inviteeLabel } from '@corvanta/shared/src/gyms/members/invitees';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface InviteeChipProps {
  invitee: Invitee;
  /** Why they weren't invited. */
  failure: string | null;
  disabled: boolean;
  onRemove: () => void;
}

/** Somebody who is about to be invited. */
export function InviteeChip({ invitee, failure, disabled, onRemove }: InviteeChipProps) {
  const { t } = useLocalization();
  const { card, borderLight, danger } = useThemeColors();
  const label = inviteeLabel(invitee);
  return (
    <View
      role="group"
      accessibilityLabel={
        failure ? t('{name}, not invited: {reason}', { name: label, reason: failure }) : label
      }
      style={[styles.chip, { backgroundColor: card, borderColor: failure ? danger : borderLight }]}
    >
      {invitee.kind === 'user' ? (
        <Avatar uri={invitee.photoUrl} name={invitee.name} isNamed size={26} />
      ) : (
        <View style={styles.mail}>
          <Icon name="mail-outline" size={16} color={failure ? 'danger' : 'textSecondary'} />
        </View>
      )}
      <Text variant="label" numberOfLines={1} color={failure ? 'danger' : 'text'} style={styles.label}>
        {label}
      </Text>
      <IconHitboxButton
        accessibilityLabel={t('Remove {name}', { name: label })}
        disabled={disabled}
        hitSlop={6}
        onPress={onRemove}
        style={styles.remove}
      >
        <Icon name="close" size={16} color="textSecondary" />
      </IconHitboxButton>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    maxWidth: '100%',
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingLeft: 3,
    borderWidth: 1,
    borderRadius: 17,
  },
  mail: { paddingLeft: spacing.sm },
  label: { flexShrink: 1 },
  remove: { width: 28, height: 28 },
});
