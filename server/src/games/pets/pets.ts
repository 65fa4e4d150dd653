import { isRealPhotoUrl } from '@corvanta/shared/src/media/isRealPhotoUrl';
import type { RevuruRecord } from '@corvanta/shared/src/games/pets/RevuruRecord';
import { REVURU_FRAME } from '@corvanta/shared/src/games/pets/geometry';
import { decodeLook, encodeLook } from '@corvanta/shared/src/games/pets/lookCode';
import { wornIds } from '@corvanta/shared/src/games/pets/look';
import { SPRITE_SCALE } from '@corvanta/shared/src/games/pets/spriteFile';
import { isLocked, ownedIds } from '@corvanta/shared/src/games/pets/wardrobeRules';
import type { FastifyRequest } from 'fastify';
import { requireAccount } from '../../account/accounts.ts';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import { withAddresses } from '../../api/content/content.ts';
import type { ServerContext, ServerModule } from '../../context.ts';
import { badInput, readList, readOptionalText, readRecord, readText } from '../../api/input.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { openMediaAssets } from '../../uploads/mediaAssets.ts';
import { Refusal } from '../../api/refusal.ts';
import { serve } from '../../api/route.ts';
import { readInThread } from '../../utils/threads/inThread.ts';
import { openPets, petsSchema } from './openPets.ts';
import type { PhotoColours } from './photoColours.ts';
import { toReading } from './toReading.ts';
import { readWardrobe } from './wardrobe.ts';

const PHOTO_THREAD = new URL('./photoThread.ts', import.meta.url);
/** A pet wears no more than this. */
const MOST_PIECES = 40;

/** The pets that walk with people: what they wear, and what that costs. */
export const pets: ServerModule = {
  schema: petsSchema,

  routes: (api, context) => {
    const all = openPets(context);
    const assets = openMediaAssets(context);
    const findPhoto = openPhotos(context);
    const answerRecord = (request: FastifyRequest, userId: string) =>
      answer(withAddresses(all.read(userId), request));

    serve(api, 'getRevuru', (request) => answerRecord(request, authenticate(request).userId));

    serve(api, 'unlockRevuruPieces', (request) => {
      const { userId } = authenticate(request);
      const body = readRecord(request.body);
      const ids = new Set(readList(body, 'ids'));
      if (ids.size > MOST_PIECES) throw badInput('ids', 'are too many');
      inTransaction(context, () => {
        const record = all.read(userId);
        const pieces = priceOf([...ids], record);
        const price = pieces.reduce((sum, piece) => sum + piece.price, 0);
        if (typeof body.price === 'number' && body.price !== price && price > 0) {
          throw new Refusal(409, 'The price has changed. Look at it again.', 'price_changed', { price });
        }
        if (price > record.spendableXp) {
          throw new Refusal(409, 'You need more XP for this.', 'not_enough', { price });
        }
        for (const piece of pieces) all.unlock(userId, piece.id, piece.price);
      });
      return answerRecord(request, userId);
    });

    serve(api, 'saveRevuru', (request) => {
      const { userId } = authenticate(request);
      const body = readRecord(request.body);
      const code = readText(body, 'code');
      const wardrobe = readWardrobe();
      const look = decodeLook(code, wardrobe);
      // What isn't known was left out, and then the code is another one.
      if (!look || encodeLook(look) !== code) {
        throw new Refusal(400, 'Your Revuru wears something that isn’t known here.', 'unknown_piece');
      }
      const owned = ownedIds(all.read(userId));
      if (wornIds(look).some((id) => isLocked(id, wardrobe.prices, owned))) {
        throw new Refusal(400, 'Your Revuru wears something that isn’t yours yet.', 'not_owned');
      }
      const { asset, bytes } = assets.readOwn(userId, readText(body, 'mediaAssetId'));
      if (!isPetPicture(bytes) || !asset.fileUrl) {
        throw new Refusal(400, 'This isn’t a picture of a Revuru.', 'wrong_picture');
      }
      all.save(userId, code, asset.fileUrl);
      return answerRecord(request, userId);
    });

    serve(api, 'readRevuruPhoto', async (request) => {
      const { userId } = authenticate(request);
      const photo = findPhoto(userId, readOptionalText(readRecord(request.body ?? {}), 'image'));
      const colours = await readInThread<PhotoColours>(userId, PHOTO_THREAD, photo).catch(() => {
        throw new Refusal(400, 'This photo can’t be read.', 'unreadable_photo');
      });
      if (!colours.skin) {
        const message = 'There is no face in the middle of this photo. Try another one.';
        throw new Refusal(400, message, 'no_face');
      }
      const { skinTones, prices } = readWardrobe();
      const result = toReading(colours, skinTones);
      const { owned } = all.read(userId);
      const given = result.pieces.map(({ id }) => id).filter((id) => isLocked(id, prices, new Set(owned)));
      all.grant(userId, given);
      return answer({ result, revuru: withAddresses(all.read(userId), request) });
    });
  },
};

/** What is still to be paid of these pieces, at the server's own prices. */
function priceOf(ids: readonly unknown[], record: RevuruRecord) {
  const { prices } = readWardrobe();
  const owned = ownedIds(record);
  return ids.flatMap((id) => {
    const price = typeof id === 'string' ? prices.get(id) : undefined;
    if (price === undefined) throw new Refusal(400, 'This piece isn’t known here.', 'unknown_piece');
    return isLocked(String(id), prices, owned) ? [{ id: String(id), price }] : [];
  });
}

/** A PNG says its size in its first bytes. */
function isPetPicture(bytes: Uint8Array): boolean {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const { width, height } = REVURU_FRAME;
  return (
    bytes.length > 24 &&
    view.getUint32(0) === 0x89_50_4e_47 &&
    view.getUint32(16) === width * SPRITE_SCALE &&
    view.getUint32(20) === height * SPRITE_SCALE
  );
}

/** The photo that was sent, or the one on the person's profile if they have uploaded it here. */
function openPhotos(context: ServerContext) {
  const assets = openMediaAssets(context);
  return (userId: string, image: string | undefined): Uint8Array => {
    if (image) return Buffer.from(image.replace(/^data:[^,]*,/, ''), 'base64');
    const photo = requireAccount(context, userId).settings.creatorProfile?.profilePhoto;
    const missing = new Refusal(400, 'There is no photo of you here yet. Choose one.', 'no_photo');
    if (!photo?.mediaAssetId || !isRealPhotoUrl(photo.fileUrl)) throw missing;
    return assets.readOwn(userId, photo.mediaAssetId).bytes;
  };
}
