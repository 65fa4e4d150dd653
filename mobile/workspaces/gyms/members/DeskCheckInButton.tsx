import type { DeskAction } from '@corvanta/shared/src/gyms/classes/deskRules';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useStorePart } from '#/hooks/useStorePart';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { DeskCheckIn } from './useDeskCheckIn';

interface DeskCheckInButtonProps {
  name: string;
  action: DeskAction;
  busy: boolean;
  disabled: boolean;
  /** In gold: the one whom the desk has found. */
  main?: boolean | undefined;
  onPress: () => void;
}

/** Lets somebody in or out, at the end of their row. */
export function DeskCheckInButton({
  name,
  action,
  busy,
  disabled,
  main = false,
  onPress,
}: DeskCheckInButtonProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const isIn = action === 'checkOut';
  const isGold = main && !isIn;
  const ink = isGold ? colors.onPrimaryButton : colors.text;
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={isIn ? t('Check out {name}', { name }) : t('Check in {name}', { name })}
      accessibilityState={{ busy, disabled }}
      disabled={disabled}
      haptic="selection"
      hitSlop={{ top: 4, bottom: 4 }}
      onPress={onPress}
      style={[
        styles.button,
        {
          borderRadius: themeShape.radii.md,
          backgroundColor: isGold ? colors.primaryButton : colors.surface,
        },
      ]}
    >
      {busy ? (
        <ActivityIndicator aria-hidden size="small" color={ink} />
      ) : (
        <>
          <Icon name={isIn ? 'log-out-outline' : 'log-in-outline'} size={18} color={ink} />
          <Text variant="labelSmall" color={ink}>
            {isIn ? t('Out', 'of the gym') : t('In', 'into the gym')}
          </Text>
        </>
      )}
    </PressableOpacity>
  );
}

interface MemberDeskButtonProps {
  memberId: string;
  name: string;
  action: DeskAction;
  desk: DeskCheckIn;
  main?: boolean | undefined;
}

/** The same for a member in a list, whose other buttons rest meanwhile. */
export function MemberDeskButton({ memberId, name, action, desk, main }: MemberDeskButtonProps) {
  const state = useStorePart(desk.busyId, (id) =>
    id === null ? 'free' : id === memberId ? 'busy' : 'waits',
  );
  return (
    <DeskCheckInButton
      name={name}
      action={action}
      busy={state === 'busy'}
      disabled={state !== 'free'}
      main={main}
      onPress={() => void desk.run({ memberId, name }, action)}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: 72,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
  },
});
