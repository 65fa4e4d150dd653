// Draws the assistant while it recovers, into content/media. `node content/recovery/drawZiv.ts`
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { RECOVERY_ACTIVITIES } from '../../shared/src/training/workout/recoveryActivities.ts';
import { root } from '../../scripts/tools.ts';
import { toSvg } from '../ziv/figure.ts';
import { SCENES } from './scenes.table.ts';

const FOLDER = join(root, 'content/media/recovery');

mkdirSync(FOLDER, { recursive: true });
for (const { activityId } of RECOVERY_ACTIVITIES) {
  const scene = SCENES[activityId];
  if (!scene) throw new Error(`Nobody has drawn "${activityId}".`);
  writeFileSync(join(FOLDER, `${activityId}.svg`), toSvg(scene, 240));
}
