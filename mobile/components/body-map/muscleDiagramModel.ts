import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** A drawn figure, or the picture of a body. */
export type MuscleDiagramModel = 'classic' | 'body';

const DEFAULT_MUSCLE_DIAGRAM_MODEL: MuscleDiagramModel = 'body';
const MUSCLE_DIAGRAM_MODEL_STORAGE_KEY = 'muscle-diagram-model-v1';

export const normalizeMuscleDiagramModel = (value: unknown): MuscleDiagramModel =>
  value === 'classic' ? 'classic' : DEFAULT_MUSCLE_DIAGRAM_MODEL;

const model = createPersistedExternalStore<MuscleDiagramModel>({
  initialValue: DEFAULT_MUSCLE_DIAGRAM_MODEL,
  sanitize: normalizeMuscleDiagramModel,
  ...deviceJson(MUSCLE_DIAGRAM_MODEL_STORAGE_KEY),
});

/** Anything but the two models gives the body. */
export const setMuscleDiagramModel = (value: string) => void model.set(normalizeMuscleDiagramModel(value));

export const useMuscleDiagramModel = () => useExternalStore(model);
