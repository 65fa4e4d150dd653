import { keepShape } from '../../utils/keepShape.ts';
import type { Exercise } from './Exercise.ts';

const SHAPE = {
  exerciseName: 'text',
  exerciseTypeCode: 'text',
  publishStatusCode: 'text',
  ownerUserId: 'text',
  popularityRating: 'number',
  exerciseMuscles: [{ muscleCode: 'text', targetPercentage: 'number' }],
  exerciseEquipment: { required: [['text']], optional: [['text']] },
  exerciseTags: ['text'],
  exerciseMeasurements: ['text'],
  exerciseMedia: [{ exerciseImages: [{}], exerciseVideos: [{}] }],
  exerciseTranslations: [{ exerciseName: 'text' }],
  exerciseInstructions: [{ steps: ['text'] }],
  recommendedExerciseCodes: ['text'],
  relatedExerciseCodes: ['text'],
} as const;

/** A record from elsewhere as an exercise. What is not of its type is left out, and costs nothing else. */
export const readExercise = (record: object, exerciseCode: string): Exercise => ({
  exerciseName: '',
  ...(keepShape(record, SHAPE) as Partial<Exercise>),
  exerciseCode,
});
