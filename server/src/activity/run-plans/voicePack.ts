/*
 * Lists the clips of the run coach's voice with their sizes. The folder is read once, when the
 * routes are set up, and each request is answered from that list with addresses built for it.
 */
import { readdirSync, statSync } from 'node:fs';
import { join, parse } from 'node:path';
import { RUN_COACH_PROFILE } from '@corvanta/shared/src/activity/run-plans/runCoachScripts';
import { answer } from '../../api/answer.ts';
import type { ServerModule } from '../../context.ts';
import { MEDIA_FOLDER, mediaAddress } from '../../api/content/content.ts';
import { readRecord } from '../../api/input.ts';
import { Refusal } from '../../api/refusal.ts';
import { serve } from '../../api/route.ts';

const { name: voiceName, version } = RUN_COACH_PROFILE;
const FOLDER = `run-coach/${version}`;

/** The run coach's newest voice, with the size of each clip, so that phones know a whole one. */
export const voicePack: ServerModule = {
  routes: (api) => {
    // A missing folder throws here, before the route exists, and a file added later isn't listed
    // until the routes are set up again. A file halfway.mp3 would get the key halfway.
    const clips = readdirSync(join(MEDIA_FOLDER, FOLDER)).map((file) => ({
      cueKey: parse(file).name,
      file,
      fileSize: statSync(join(MEDIA_FOLDER, FOLDER, file)).size,
    }));
    serve(api, 'getCurrentRunningVoicePack', (request) => {
      const { packKey, locale } = readRecord(request.query);
      if (packKey !== 'coach' || locale !== 'en') {
        throw new Refusal(404, 'There is no such voice.', 'not_found');
      }
      const address = `${mediaAddress(request)}/${FOLDER}`;
      return answer({
        version,
        voiceName,
        clips: clips.map(({ file, ...clip }) => ({ ...clip, fileUrl: `${address}/${file}` })),
      });
    });
  },
};
