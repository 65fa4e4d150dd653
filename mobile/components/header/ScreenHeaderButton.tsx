import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { StyleSheet } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { IconHitboxButton } from '../press/IconHitboxButton';
import { OnPictureContext } from '../press/PictureGround';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { themeLabelFit } from '../type/themeFontStyle';
import { spacing } from '../type/tokens';

export const SCREEN_HEADER_BUTTON_SIZE = 44;
/** Buttons stand side by side, so the room around them is only above and below. */
const MARGIN = { top: 8, bottom: 8 };

interface ScreenHeaderButtonProps {
  icon: IconName;
  onPress?: (() => unknown) | undefined;
  color?: string | undefined;
  /** The icon's size. */
  size?: number | undefined;
  accessibilityLabel: string;
  disabled?: boolean | undefined;
  /** Over a picture the icon has a ground of its own, on which it reads whatever the picture shows. */
  onPicture?: boolean | undefined;
}

export function ScreenHeaderButton({
  icon,
  onPress,
  color = 'text',
  size = 24,
  accessibilityLabel,
  disabled = false,
  onPicture,
}: ScreenHeaderButtonProps) {
  const isAround = use(OnPictureContext);
  const isOnPicture = onPicture ?? isAround;
  return (
    <OnPictureContext value={isOnPicture}>
      <IconHitboxButton
        accessibilityLabel={accessibilityLabel}
        accessibilityState={{ disabled }}
        disabled={disabled}
        hitSlop={MARGIN}
        onPress={() => void onPress?.()}
        style={styles.icon}
      >
        <Icon name={icon} size={isOnPicture ? 20 : size} color={disabled ? 'textTertiary' : color} />
      </IconHitboxButton>
    </OnPictureContext>
  );
}

type ScreenHeaderBackButtonProps = Partial<
  Pick<ScreenHeaderButtonProps, 'onPress' | 'onPicture' | 'icon' | 'accessibilityLabel'>
>;

/** Goes back one screen, or calls `onPress` if it is given. */
export function ScreenHeaderBackButton({
  onPress,
  icon = 'chevron-back',
  accessibilityLabel,
  ...props
}: ScreenHeaderBackButtonProps) {
  const { t } = useLocalization();
  const goBack = useGoBack();
  return (
    <ScreenHeaderButton
      {...props}
      icon={icon}
      accessibilityLabel={accessibilityLabel ?? t('Go back')}
      onPress={onPress ?? goBack}
    />
  );
}

/** Goes back in the current stack; does nothing outside one. */
export function useGoBack() {
  const navigation = use(NavigationContext);
  return () => navigation?.goBack();
}

interface ScreenHeaderTextButtonProps {
  label: string;
  onPress: () => unknown;
  color?: string | undefined;
  disabled?: boolean | undefined;
}

export function ScreenHeaderTextButton({
  label,
  onPress,
  color = 'primaryText',
  disabled = false,
}: ScreenHeaderTextButtonProps) {
  const { themeFont } = useMobileTheme();
  return (
    <IconHitboxButton
      accessibilityLabel={label}
      accessibilityState={{ disabled }}
      disabled={disabled}
      hitSlop={MARGIN}
      onPress={() => void onPress()}
      style={styles.text}
    >
      <Text variant="button" color={disabled ? 'textTertiary' : color} {...themeLabelFit(themeFont)}>
        {label}
      </Text>
    </IconHitboxButton>
  );
}

const styles = StyleSheet.create({
  icon: { width: SCREEN_HEADER_BUTTON_SIZE, height: SCREEN_HEADER_BUTTON_SIZE },
  text: {
    height: SCREEN_HEADER_BUTTON_SIZE,
    minWidth: SCREEN_HEADER_BUTTON_SIZE,
    paddingHorizontal: spacing.sm,
  },
});
