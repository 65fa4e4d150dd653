import { useEffect, useSyncExternalStore } from 'react';
import { localPresence } from '#/components/amount-keyboard/localPresence';
import { setCellPlaces } from '#/features/training/set-table/setCellPlaces';
import { workoutPlaces } from '#/features/training/workout-screen/workoutPlaces';
import { partnerSession } from '#/features/training/workout-views/partnerPresence';
import { PartnerInputGhost } from './ghost/PartnerInputGhost';
import { LiveLayer } from './live/LiveLayer';
import { PartnerAvatarButton } from './PartnerAvatarButton';
import { partnerStore } from './partnerSessionState';
import { hidePeek } from './peekValues';
import { publishFocus, publishTyping } from './sessionEngine';
import { useStorePartners } from './storeHooks';

/** Brings partners into the open workout as long as there is a session. A session that nobody has joined shows nothing. */
export function LiveParts() {
  const isLive = useSyncExternalStore(partnerStore.subscribeGlobal, partnerStore.getActive);
  const hasPartners = useStorePartners(partnerStore).some(({ status }) => status !== 'left');
  useEffect(() => localPresence.fill({ focus: publishFocus, type: publishTyping }), []);
  useEffect(() => {
    if (!isLive) return undefined;
    hidePeek();
    const takeBacks = [
      partnerSession.fill({ store: partnerStore }),
      setCellPlaces.fill({ Ghost: PartnerInputGhost }),
      workoutPlaces.fill({ Layer: LiveLayer }),
    ];
    return () => takeBacks.forEach((takeBack) => takeBack());
  }, [isLive]);
  useEffect(
    () => (isLive && hasPartners ? workoutPlaces.fill({ HeaderLead: PartnerAvatarButton }) : undefined),
    [hasPartners, isLive],
  );
  return null;
}
