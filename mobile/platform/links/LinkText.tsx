import { Text } from 'react-native';
import { openLink } from './links';
import type { LinkTextProps } from './linkTextProps';

/** Text that opens an address. The caller has checked that the address is one to open. */
export const LinkText = ({ href, ...props }: LinkTextProps) => (
  <Text {...props} accessibilityRole="link" onPress={() => void openLink(href).catch(() => {})} />
);
