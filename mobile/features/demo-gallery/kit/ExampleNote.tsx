import { Text } from '#/components/type/Text';

/** People and numbers of the gallery are made up, and each page that shows some says so. */
export const ExampleNote = ({ children }: { children: string }) => (
  <Text variant="caption" align="center" color="textTertiary">
    {children}
  </Text>
);
