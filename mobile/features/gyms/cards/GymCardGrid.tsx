import type { MemberGym } from '@corvanta/shared/src/gyms/MemberGym';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { sortBySavedOrder } from '@corvanta/shared/src/utils/sortBySavedOrder';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { useShownWidth } from '#/hooks/useShownWidth';
import { haptics } from '#/lib/haptics/haptics';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { holdTouches } from '#/platform/touch/TouchHold';
import { cardFrames, nearestFrame } from './cardFrames';
import { gymOrder } from './gymOrder';
import { GymTile } from './GymTile';
import { MovingCard } from './MovingCard';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const CARD_HEIGHT = 72;
const GAP = spacing.md;

const useGymCardHeight = () => Math.round(CARD_HEIGHT * clamp(useWindowDimensions().fontScale, 1, 1.6));

/** The gyms of a person. Held for a moment, a card can be laid elsewhere. */
export function GymCardGrid({ gyms }: { gyms: readonly MemberGym[] }) {
  const [width, onLayout] = useShownWidth();
  const height = useGymCardHeight();
  const saved = useExternalStore(gymOrder);
  /** While a card is dragged: as they would lie if it was let go. */
  const [proposed, setProposed] = useState<readonly string[] | null>(null);
  const [dragged, setDragged] = useState<string | null>(null);
  const sorted = sortBySavedOrder(gyms, proposed ?? saved, ({ org }) => org.orgId);
  const frames = cardFrames(sorted.length, width, GAP, height);
  const ids = sorted.map(({ org }) => org.orgId);

  const pickUp = (id: string) => {
    haptics.medium();
    holdTouches(true);
    setDragged(id);
  };
  const travel = (id: string, x: number, y: number) => {
    const place = nearestFrame(frames, x, y);
    if (ids[place] === id) return;
    haptics.selection();
    setProposed(ids.filter((one) => one !== id).toSpliced(place, 0, id));
  };
  const drop = () => {
    holdTouches(false);
    setDragged(null);
    setProposed(null);
    // On a full device the order holds until the app closes.
    if (proposed) gymOrder.update(() => proposed).catch(reportUnexpected);
  };

  const last = frames.at(-1);
  return (
    <View onLayout={onLayout} style={{ height: last ? last.y + last.height : 0 }}>
      {width > 0 &&
        // In a lasting order, so that no card is taken out of the page while it is held.
        gyms.map((gym) => {
          const id = gym.org.orgId;
          const frame = frames[ids.indexOf(id)];
          return (
            frame && (
              <MovingCard
                key={id}
                frame={frame}
                isDragged={dragged === id}
                canMove={gyms.length > 1}
                onPickUp={() => pickUp(id)}
                onTravel={(x, y) => travel(id, x, y)}
                onDrop={drop}
              >
                <GymTile gym={gym} />
              </MovingCard>
            )
          );
        })}
    </View>
  );
}
