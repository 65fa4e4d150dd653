import { Text } from 'react-native';
import { openInAppBrowser } from '../in-app-browser/inAppBrowser';
import { openLink } from './links';
import type { LinkTextProps } from './linkTextProps';

/** Text that opens an address. The caller has checked that the address is one to open. */
export function LinkText({ href, inApp = false, ...props }: LinkTextProps) {
  const open = inApp ? openInAppBrowser : openLink;
  return <Text {...props} accessibilityRole="link" onPress={() => void open(href).catch(() => {})} />;
}
