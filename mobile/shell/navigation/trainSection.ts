import { phrase } from '@corvanta/shared/src/localization/phrase';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** The sections of the Train screen. */
export const TRAIN_SECTIONS = [
  { value: 'workout', label: phrase('Workout') },
  { value: 'cardio', label: phrase('Cardio') },
  { value: 'history', label: phrase('History') },
  { value: 'library', label: phrase('Library') },
] as const;

export type TrainSection = (typeof TRAIN_SECTIONS)[number]['value'];

/** The open section. Every start begins with the workout. */
const trainSection = createExternalStore<TrainSection>({ initialValue: 'workout' });

export const setTrainSection = (section: TrainSection) => void trainSection.set(section);
export const useTrainSection = () => useExternalStore(trainSection);

/** Where a tab of the former activity workspace lives now: a section, the recorder or the routes screen. */
export function targetForActivityTab(tab?: string): 'history' | 'cardio' | 'record' | 'routes' {
  if (tab === 'history' || tab === 'routes') return tab;
  return tab === 'start' ? 'record' : 'cardio';
}
