import {
  describeWidgetSnapshot,
  type SquadTopPhoto,
  type SquadWidgetSnapshot,
} from '@corvanta/shared/src/people/squads/squadWidget';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What a widget shows, for those who listen. */
export function useWidgetDescription(photo: SquadTopPhoto | null, snapshot: SquadWidgetSnapshot | undefined) {
  const { t } = useLocalization();
  return describeWidgetSnapshot(photo, snapshot, t);
}
