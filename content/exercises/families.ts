import type { ExerciseFamily } from './source.ts';
import { arms } from './tables/arms.table.ts';
import { back } from './tables/back.table.ts';
import { chest } from './tables/chest.table.ts';
import { conditioning } from './tables/conditioning.table.ts';
import { core } from './tables/core.table.ts';
import { legs } from './tables/legs.table.ts';
import { mobility } from './tables/mobility.table.ts';
import { shoulders } from './tables/shoulders.table.ts';

export const families: readonly ExerciseFamily[] = [
  chest,
  shoulders,
  back,
  arms,
  legs,
  core,
  conditioning,
  mobility,
].flatMap((table) => Object.values<ExerciseFamily>(table));
