import { routeFacts } from '@corvanta/shared/src/activity/routes/routeFacts';
import type { SavedRoute } from '@corvanta/shared/src/activity/routes/SavedRoute';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

/** What to expect of a route, in one line. */
export function useRouteMeta(route: SavedRoute): string {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const facts = routeFacts(route, measurementSystem);
  return facts.map((fact) => t(fact)).join('  ·  ');
}
