import type { SavedRoute } from '@corvanta/shared/src/activity/routes/SavedRoute';
import { memo } from 'react';
import { useRouteMeta } from '../useRouteMeta';
import { WayCard } from './WayCard';

interface RouteCardProps {
  route: SavedRoute;
  onPress: (route: SavedRoute) => void;
}

export const RouteCard = memo(function RouteCard({ route, onPress }: RouteCardProps) {
  const meta = useRouteMeta(route);
  return <WayCard way={route} meta={meta} isPrivate={!route.isPublic} onPress={() => onPress(route)} />;
});
