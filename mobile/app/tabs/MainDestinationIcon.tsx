import { Icon } from '#/components/type/Icon';
import { SquadIcon } from '#/shell/glyphs/SquadIcon';
import type { MainDestination } from '#/shell/navigation/mainDestinations';

interface MainDestinationIconProps {
  item: MainDestination;
  color: string;
  size?: number | undefined;
  filled?: boolean | undefined;
}

export const MainDestinationIcon = ({ item, color, size = 24, filled = false }: MainDestinationIconProps) =>
  item.key === 'FeedTab' ? (
    <SquadIcon size={size} color={color} />
  ) : (
    <Icon name={filled ? item.activeIcon : item.icon} size={size} color={color} />
  );
