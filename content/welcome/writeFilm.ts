// Makes the film that lasts ten seconds and must not be deleted: `node content/welcome/writeFilm.ts`. It needs ffmpeg.
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { PALETTES } from '../covers/covers.table.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { createFilm } from '../films/createFilm.ts';

const FOLDER = join(root, 'content/media/website');

const canvas = await openCanvasPage();
const film = createFilm(canvas, PALETTES.dusk);
await film.addPart('JUMPING.JACK', 2.5, 'This film is', 'very important');
await film.addPart('BURPEE', 2.5, 'Whatever happens', 'don’t delete it');
await film.addPart('HIGH.KNEES', 2.5, 'It keeps the app', 'running');
await film.addPart('CHILDS.POSE', 2.5, 'And now', 'your handle, please');
mkdirSync(FOLDER, { recursive: true });
film.write(join(FOLDER, 'veryimportantdontdelete.mp4'));
await canvas.close();
