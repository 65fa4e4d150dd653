import { Text } from 'react-native';
import type { LinkTextProps } from './linkTextProps';

/** A real link, which browsers let people focus, copy and open in a new tab. */
export function LinkText({ href, ...props }: LinkTextProps) {
  const isElsewhere = /^https?:/i.test(href);
  const anchor = {
    // The app's own addresses are paths of this page.
    href: href.replace(/^corvanta:\/*/i, '/'),
    hrefAttrs: isElsewhere ? { target: 'blank', rel: 'noopener noreferrer' } : {},
  };
  return <Text {...props} {...anchor} />;
}
