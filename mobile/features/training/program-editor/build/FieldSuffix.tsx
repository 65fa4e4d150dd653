import { Text } from '#/components/type/Text';

/** The unit at the end of a number's field. The field's own name says it to screen readers. */
export const FieldSuffix = ({ text }: { text: string }) => (
  <Text aria-hidden variant="bodySmall" color="textTertiary">
    {text}
  </Text>
);
