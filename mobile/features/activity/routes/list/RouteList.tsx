import type { SavedRoute } from '@corvanta/shared/src/activity/routes/SavedRoute';
import { type ReactNode, useCallback } from 'react';
import { Chip } from '#/components/inputs/Chip';
import { EmptyState } from '#/components/kit/EmptyState';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { DrawOwnCard } from './DrawOwnCard';
import { PlanWithClaudeCard } from './PlanWithClaudeCard';
import { RouteCard } from './RouteCard';
import { RouteDrawInsert } from './RouteDrawInsert';
import { useImportRoute } from './useImportRoute';
import { useOpenRoute } from './useOpenRoute';
import { type RouteWishes, useRoutes } from './useWays';
import { WayList } from './WayList';

export interface WayListSectionProps {
  wishes: RouteWishes;
  isFiltered: boolean;
  onClear: () => void;
  /** The page's head, with what a section adds to its row of chips. */
  renderHead: (chips: ReactNode) => ReactNode;
}

/** Ways worth taking again: the person's own and those that others share. */
export function RouteList({ wishes, isFiltered, onClear, renderHead }: WayListSectionProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const answer = useRoutes(wishes);
  const { importRoute, isImporting } = useImportRoute((routeId) => {
    void answer.refresh();
    if (routeId) navigation.navigate('RouteDetail', { routeId });
  });
  const open = useOpenRoute();
  const renderWay = useCallback((route: SavedRoute) => <RouteCard route={route} onPress={open} />, [open]);
  const draw = () => navigation.navigate('RouteBuilder');
  return (
    <WayList
      answer={answer}
      keyOf={({ routeId }) => routeId}
      renderWay={renderWay}
      failure={t('The routes could not be loaded')}
      head={
        <>
          {renderHead(
            <>
              <Chip icon="pencil-outline" label={t('Draw')} onPress={draw} />
              <Chip
                icon="download-outline"
                label={t('Import GPX')}
                disabled={isImporting}
                onPress={importRoute}
              />
            </>,
          )}
          <PlanWithClaudeCard />
        </>
      }
      foot={<DrawOwnCard onPress={draw} />}
      nothing={
        isFiltered ? (
          <EmptyState
            icon="map-outline"
            title={t('No such route yet')}
            message={t('Fewer filters show more.')}
            actionLabel={t('Show all routes')}
            onAction={onClear}
          />
        ) : (
          <EmptyState
            visual={<RouteDrawInsert />}
            title={t('No routes yet')}
            message={t('Draw one on the map, or bring one as a GPX file from a watch or another app.')}
            actionLabel={t('Draw a route')}
            onAction={draw}
          />
        )
      }
    />
  );
}
