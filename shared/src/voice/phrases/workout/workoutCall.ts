import { reading } from '../LocalParse.ts';

export const workoutCall = (name: Parameters<typeof reading>[1], args: object, confidence: number) =>
  reading('workout', name, { ...args }, confidence);
