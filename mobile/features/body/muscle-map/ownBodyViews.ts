import type { BodySide } from '@corvanta/shared/src/body/muscles/bodyFrame';
import type { BodyViews, MuscleDiagramView } from '#/components/body-map/MuscleDiagramView';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { findBodyPicture } from './bodyFiles';
import type { MuscleDiagramPersonalization } from './personalization';
import { personalizationStore } from './personalizationStore';

/** The person's own pictures as the map draws them. */
export const ownBodyViews = createExternalStore<BodyViews>({ initialValue: { front: null, back: null } });

const toView = async (
  record: MuscleDiagramPersonalization,
  side: BodySide,
): Promise<MuscleDiagramView | null> => {
  const uri = record[`${side}ImageUri`];
  // A phone that ran out of room may have lost the file. Then the app's own body stands in.
  const imageUri = uri ? await findBodyPicture(uri).catch(() => null) : null;
  if (!imageUri) return null;
  return {
    imageUri,
    outline: record[`${side}Outline`],
    muscleWarp: record[`${side}MuscleWarp`],
    neckYMap: record[`${side}NeckYMap`],
    eyeLine: side === 'front' ? record.frontEyeLine : null,
    hideHead: record.hideHead,
    showGlasses: false,
  };
};

async function follow() {
  const record = personalizationStore.getSnapshot();
  const [front, back] = await Promise.all([toView(record, 'front'), toView(record, 'back')]);
  if (personalizationStore.getSnapshot() === record) ownBodyViews.set({ front, back });
}

/** Keeps the pictures in step with the record. Returns a function that stops. */
export function followOwnBody(): () => void {
  void follow();
  return personalizationStore.subscribe(() => void follow());
}
