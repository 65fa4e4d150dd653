import { formatAdherence } from '@corvanta/shared/src/coaching/clientStatus';
import { ProgressRing } from '#/components/feedback/ProgressRing';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';

interface AdherenceRingProps {
  adherencePercent: number | null | undefined;
  size?: number;
  stroke?: number;
  /** Without it, the text's colour. */
  color?: string | undefined;
}

/** From here on there is room for the sign behind the number. */
const ROOM_FOR_SIGN = 40;

/** How much of the week's goals was reached. */
export function AdherenceRing({ adherencePercent, size = 40, stroke = 4, color }: AdherenceRingProps) {
  const { text } = useThemeColors();
  const value = formatAdherence(adherencePercent);
  const label = size >= ROOM_FOR_SIGN ? value : value?.replace('%', '');
  return (
    <ProgressRing
      size={size}
      stroke={stroke}
      color={color ?? text}
      progress={value === null ? 0 : (adherencePercent ?? 0) / 100}
    >
      <Text
        variant={size >= 52 ? 'labelSmall' : 'tabLabel'}
        allowFontScaling={false}
        color={value === null ? 'textTertiary' : 'text'}
      >
        {label ?? '–'}
      </Text>
    </ProgressRing>
  );
}
