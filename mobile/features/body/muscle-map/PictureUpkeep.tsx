import { type BodySide, getMuscleDiagramReferenceAnatomy } from '@corvanta/shared/src/body/muscles/bodyFrame';
import { useEffect, useState } from 'react';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { markVisit, personalizationStore, updateMuscleDiagramPersonalization } from './personalizationStore';
import { retryPendingMuscleDiagramSync } from './personalizationSync';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** The maps on show. Only the first one measures. */
const shown = createExternalStore<readonly symbol[]>({ initialValue: [] });

/** Measures what is missing on the person's own pictures while a map shows them. */
export function PictureUpkeep({ isFeminine }: { isFeminine: boolean }) {
  const [self] = useState(() => Symbol('map'));
  useEffect(() => {
    shown.update((maps) => [...maps, self]);
    return () => void shown.update((maps) => maps.filter((map) => map !== self));
  }, [self]);
  const isFirst = useExternalStore(shown)[0] === self;
  return isFirst ? <Measuring isFeminine={isFeminine} /> : null;
}

const SIDES: readonly BodySide[] = ['front', 'back'];
const LEAST_POINTS = 3;
/** Few people need it. */
const loadMeasures = () => import('./cutoutMeasures');

function Measuring({ isFeminine }: { isFeminine: boolean }) {
  const { frontImageUri, backImageUri, frontOutline, backOutline, frontEyeLine } =
    useExternalStore(personalizationStore);
  useEffect(() => {
    let isWanted = true;
    const isSameVisit = markVisit();
    const pictures = { front: frontImageUri, back: backImageUri };
    const outlines = { front: frontOutline, back: backOutline };
    const missing = SIDES.flatMap((side) => {
      const uri = pictures[side];
      return uri && !outlines[side] ? [{ side, uri }] : [];
    });
    const trace = async () => {
      const { traceMuscleDiagramCutoutOutline } = await loadMeasures();
      if (!isSameVisit()) return;
      const traced = await Promise.allSettled(missing.map(({ uri }) => traceMuscleDiagramCutoutOutline(uri)));
      const found = traced.flatMap((result, index) => {
        const side = missing[index]?.side;
        const isOutline = result.status === 'fulfilled' && result.value.length >= LEAST_POINTS;
        return side && isOutline ? [[`${side}Outline`, result.value] as const] : [];
      });
      if (!isWanted || found.length === 0) return;
      updateMuscleDiagramPersonalization(Object.fromEntries(found));
      retryPendingMuscleDiagramSync();
    };
    if (missing.length > 0) trace().catch(reportUnexpected); // the next map tries again
    if (frontImageUri && !frontEyeLine) {
      const reference = getMuscleDiagramReferenceAnatomy('front', isFeminine);
      const look = async () => {
        const { detectMuscleDiagramCutoutEyeLine } = await loadMeasures();
        return isSameVisit() ? detectMuscleDiagramCutoutEyeLine(frontImageUri, reference) : null;
      };
      look().then(
        (eyeLine) => eyeLine && isWanted && updateMuscleDiagramPersonalization({ frontEyeLine: eyeLine }),
        () => {}, // the next map tries again
      );
    }
    return () => {
      isWanted = false;
    };
  }, [backImageUri, backOutline, frontEyeLine, frontImageUri, frontOutline, isFeminine]);
  return null;
}
