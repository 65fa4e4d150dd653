import { Text } from '#/components/type/Text';

/** A line whose first word carries it. */
export function BoldLead({ text }: { text: string }) {
  const end = text.includes(' ') ? text.indexOf(' ') : text.length;
  return (
    <Text variant="label">
      {text.slice(0, end)}
      <Text variant="bodySmall" color="textSecondary">
        {text.slice(end)}
      </Text>
    </Text>
  );
}
