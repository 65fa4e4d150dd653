import { Button, type ButtonProps } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';

/** The app's button, whose main form stands out by contrast alone, whatever theme is on. */
export function DemoButton({
  variant = 'primary',
  disabled = false,
  textColor,
  style,
  ...props
}: ButtonProps) {
  const { text, background } = useThemeColors();
  const isMain = variant === 'primary';
  return (
    <Button
      {...props}
      variant={variant}
      disabled={disabled}
      textColor={isMain ? background : textColor}
      style={[style, { minHeight: 52 }, isMain && !disabled && { backgroundColor: text, borderColor: text }]}
    />
  );
}
