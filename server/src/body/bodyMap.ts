/*
 * Serves the muscle map routes: drawing bodies to choose from, cutting a picture out of its
 * ground, and saving, showing and clearing a person's own views. Handlers authenticate first, then
 * check their input, and leave storage to the body views store. Drawn pictures are kept there as
 * choices, apart from the saved views, and only the owner's own route returns both. Runs in
 * progress are held in memory, shared between the generate route, which adds and removes them, and
 * the status route, which reads them.
 */
import type { BodySide } from '@corvanta/shared/src/body/muscles/bodyFrame';
import type {
  CutOutBody,
  GeneratedBodyImage,
  SavedBodyMap,
} from '@corvanta/shared/src/body/muscles/BodyPicture';
import { cutOutPixels } from '@corvanta/shared/src/media/cutOutPixels';
import { decodePng, encodePng } from '@corvanta/shared/src/media/png';
import { openAccess } from '../access/access.ts';
import { authenticate } from '../account/authenticate.ts';
import { isYoung } from '../account/isYoung.ts';
import { requirePerson } from '../account/requirePerson.ts';
import { answer } from '../api/answer.ts';
import { withAddresses } from '../api/content/content.ts';
import type { ServerModule } from '../context.ts';
import { badInput, readChoice, readRecord, readText } from '../api/input.ts';
import { Refusal } from '../api/refusal.ts';
import { serve } from '../api/route.ts';
import { bodyViewsSchema, openBodyViews } from './bodyViews.ts';
import { drawBodies } from './drawBodies.ts';

const SIDES: BodySide[] = ['front', 'back'];
const MOST_PICTURES = 8;

/** The muscle map on people's own bodies: their pictures, and those that they can choose from. */
export const bodyMap: ServerModule = {
  schema: bodyViewsSchema,

  routes: (api, context) => {
    const views = openBodyViews(context);
    const access = openAccess(context);
    /** By person, and as often as it is being made. */
    const running = new Map<string, BodySide[]>();
    const sideOf = (record: Record<string, unknown>) => readChoice(record, 'view', SIDES);
    const readPicture = (text: string, name: string) =>
      decodePng(Buffer.from(text, 'base64')).catch(() => {
        // Turns a failed decode into a bad input refusal that names the field, so callers must
        // pass the name of the field they read.
        throw badInput(name, 'must be a PNG');
      });

    serve(api, 'generateMuscleDiagramBodyImages', async (request) => {
      const { userId } = authenticate(request);
      const body = readRecord(request.body);
      const view = sideOf(body);
      if (!readText(body, 'personPhotoBase64').startsWith('data:image/')) {
        throw badInput('personPhotoBase64', 'must be the data address of a picture');
      }
      const model = await readPicture(readText(body, 'diagramImageBase64'), 'diagramImageBase64');
      // A number is held between 1 and 8, so 20 becomes 8 and 0 becomes 1. Anything that isn't a
      // number gives 5.
      const count = typeof body.count === 'number' ? Math.min(MOST_PICTURES, Math.max(1, body.count)) : 5;
      // Added only after the input checks, since a refusal before the try block would never take
      // the entry out again.
      running.set(userId, [...(running.get(userId) ?? []), view]);
      try {
        // It is finished and kept even if nobody waits for it any more.
        const pictures = await drawBodies(model, count);
        const made = pictures.map((bytes): GeneratedBodyImage => ({
          image: views.keepPicture(userId, bytes),
        }));
        // Stored before answering, so the choices can be read later through the personalization
        // route even if this answer is never received.
        views.keepChoices(userId, view, made);
        return answer(withAddresses(made, request));
      } finally {
        // Runs on failure as well. The list is read afresh because other runs may have changed it
        // during the drawing, and just one entry goes: with front running twice, ending one leaves
        // front in the list once.
        const left = [...(running.get(userId) ?? [])];
        left.splice(left.indexOf(view), 1);
        running.set(userId, left);
      }
    });

    serve(api, 'getMuscleDiagramBodyImageGenerationStatus', (request) => {
      const { userId } = authenticate(request);
      // The set folds repeated runs of a side into one, and a person with no runs gets an empty
      // list.
      return answer({
        runningViews: [...new Set(running.get(userId))],
        generatedChoicesAt: views.readChoices(userId)?.generatedChoicesAt ?? null,
      });
    });

    serve(api, 'removeMuscleDiagramBodyImageBackground', async (request) => {
      authenticate(request);
      const picture = await readPicture(readText(readRecord(request.body), 'imageBase64'), 'imageBase64');
      // A copy that the cutting changes in place; its return value only tells whether a cut was
      // made.
      const pixels = new Uint8ClampedArray(picture.pixels);
      const isCut = cutOutPixels(pixels, picture.width, picture.height);
      // Stays false when nothing was cut, and spreading false adds no field, so the answer is then
      // an empty object rather than an error.
      const cut = isCut && (await encodePng({ ...picture, pixels: new Uint8Array(pixels) }));
      return answer({
        ...(cut && { imagePngBase64: Buffer.from(cut).toString('base64') }),
      } satisfies CutOutBody);
    });

    serve(api, 'getMyMuscleDiagramPersonalization', (request) => {
      const { userId } = authenticate(request);
      const kept: SavedBodyMap = { ...views.read(userId), ...views.readChoices(userId) };
      return answer(withAddresses(kept, request));
    });

    serve(api, 'saveMuscleDiagramPersonalizationView', async (request) => {
      const { userId } = authenticate(request);
      // The side comes from the route's parameters, while the picture and its data come from the
      // body.
      const view = sideOf(readRecord(request.params));
      const body = readRecord(request.body);
      const text = readText(body, 'imagePngBase64');
      // Decoded only as a check, so a broken picture is refused before anything is saved. The
      // bytes as sent are what gets stored.
      await readPicture(text, 'imagePngBase64');
      const dataJson = readText(body, 'dataJson');
      // Only a literal true hides the head; a missing value or the text "true" counts as false.
      views.save(userId, view, Buffer.from(text, 'base64'), { dataJson, hideHead: body.hideHead === true });
      return answer();
    });

    serve(api, 'clearMuscleDiagramPersonalization', (request) => {
      views.clear(authenticate(request).userId);
      return answer();
    });

    serve(api, 'getMuscleDiagramPersonalization', (request) => {
      const { userId } = authenticate(request);
      const { subjectCreatorProfileId } = request.params as { subjectCreatorProfileId: string };
      const owner = requirePerson(context, userId, subjectCreatorProfileId);
      const kept = views.read(owner.userId);
      // The owner's age picks the access subject, not the viewer's, and it is worked out on each
      // request, so a changed age takes effect at once.
      const subject = isYoung(context, owner) ? 'bodyMapOfTheYoung' : 'bodyMap';
      const isShown = access.may(userId, 'read', { subject, userId: owner.userId });
      // Whether somebody has a picture is nobody else's business.
      if (!isShown || Object.keys(kept).length === 0) {
        // A forbidden map and an empty one get the same refusal, so the answer doesn't reveal
        // which it was.
        throw new Refusal(404, 'There is no body map of this person.', 'unknown_body_map');
      }
      return answer(withAddresses(kept, request));
    });
  },
};
