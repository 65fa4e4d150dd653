import { getMuscleDiagramPersonalization } from '@corvanta/shared/src/api/client/getMuscleDiagramPersonalization.generated';
import type { SavedBodyView } from '@corvanta/shared/src/body/muscles/BodyPicture';
import { parseMuscleDiagramViewDataJson } from '@corvanta/shared/src/body/muscles/bodyViewData';
import type { BodyViews, MuscleDiagramView } from '#/components/body-map/MuscleDiagramView';
import { getFailureStatus } from '#/lib/client/apiErrors';
import { onUserChange, registerSignOutCleanup } from '#/lib/session/userChange';
import { createExternalStore, type ExternalStore } from '#/lib/stores/createExternalStore';

const known = new Map<string, ExternalStore<BodyViews>>();
const forget = () => known.clear();
registerSignOutCleanup(forget);
onUserChange(forget);

const NOTHING_THERE = 404;

/** Another person's body. Each is asked for once, also where there is none: a feed is full of maps. */
export function findBodyViewsOf(creatorProfileId: string): ExternalStore<BodyViews> {
  const found = known.get(creatorProfileId);
  if (found) return found;
  const views = createExternalStore<BodyViews>({ initialValue: { front: null, back: null } });
  known.set(creatorProfileId, views);
  getMuscleDiagramPersonalization(creatorProfileId).then(
    ({ data }) => views.set({ front: toView(data.front), back: toView(data.back) }),
    (failure: unknown) => {
      // Without a network the next map asks again.
      if (getFailureStatus(failure) !== NOTHING_THERE) known.delete(creatorProfileId);
    },
  );
  return views;
}

function toView(saved: SavedBodyView | null | undefined): MuscleDiagramView | null {
  const data = saved && parseMuscleDiagramViewDataJson(saved.dataJson);
  return saved && data
    ? { ...data, imageUri: saved.imageUrl, hideHead: saved.hideHead, showGlasses: false }
    : null;
}
