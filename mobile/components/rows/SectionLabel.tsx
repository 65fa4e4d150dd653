import { Text, type TextProps } from '../type/Text';

const SIZES = { xs: 10, sm: 12, md: 13 };

interface SectionLabelProps extends Omit<TextProps, 'variant'> {
  size?: keyof typeof SIZES | undefined;
}

/** A small upper-case label above a group. */
export function SectionLabel({ size = 'sm', style, ...props }: SectionLabelProps) {
  const fontSize = SIZES[size];
  return (
    <Text
      color="textTertiary"
      {...props}
      style={[
        {
          fontFamily: 'Inter-SemiBold',
          fontWeight: '600',
          fontSize,
          lineHeight: Math.round(fontSize * 1.4),
          letterSpacing: fontSize * 0.05,
          textTransform: 'uppercase',
        },
        style,
      ]}
    />
  );
}
