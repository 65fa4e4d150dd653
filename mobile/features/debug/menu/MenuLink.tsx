import { ListItem } from '#/components/kit/ListItem';
import type { IconName } from '#/components/type/Icon';

interface MenuLinkProps {
  title: string;
  subtitle?: string;
  icon: IconName;
  /** It shows something here, and leads nowhere. */
  staysHere?: boolean;
  onPress: () => unknown;
}

/** Opens a tool of the menu. */
export const MenuLink = ({ staysHere = false, ...link }: MenuLinkProps) => (
  <ListItem {...link} showChevron={!staysHere} />
);
