import { encodeLook } from '@corvanta/shared/src/games/pets/lookCode';
import { sanitize, STARTER, wornIds } from '@corvanta/shared/src/games/pets/look';
import { toPng } from '@corvanta/shared/src/games/pets/spriteFile';
import { pathPix } from '@corvanta/shared/src/games/pets/sprites';
import { isLocked, ownedIds } from '@corvanta/shared/src/games/pets/wardrobeRules';
import { findAccount, requireAccount } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { openMediaAssets } from '../uploads/mediaAssets.ts';
import { openPets } from '../games/pets/openPets.ts';
import { readWardrobe } from '../games/pets/wardrobe.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { dailyHistory } from './dailyHistory.ts';
import { DRESSED } from './pets.table.ts';

/** Some friends have dressed their pets, and walk with them on the day of each start. */
export async function givePets(context: ServerContext) {
  const [pets, assets, wardrobe] = [openPets(context), openMediaAssets(context), readWardrobe()];
  for (const { userName, body, face, wears } of DRESSED) {
    const userId = findAccount(context, { column: 'user_name', value: userName })?.userId;
    if (!userId) continue;
    inTransaction(context, () => walkToday(context, userId));
    if (pets.pictureOf(userId)) continue;
    const equip = Object.fromEntries(
      Object.entries(wears).map(([id, colors]) => [wardrobe.items.get(id)?.slot, { id, colors }]),
    );
    const look = sanitize({ ...STARTER, flavor: body, face: { ...STARTER.face, ...face }, equip }, wardrobe);
    const picture = await toPng(pathPix(look, wardrobe));
    inTransaction(context, () => {
      const owned = ownedIds(pets.read(userId));
      for (const id of wornIds(look)) {
        if (isLocked(id, wardrobe.prices, owned)) pets.unlock(userId, id, wardrobe.prices.get(id) ?? 0);
      }
      const description = { mediaType: 'IMAGE', fileName: 'revuru.png', fileFormat: 'image/png' };
      const { fileUrl } = assets.keep(userId, description, picture);
      pets.save(userId, encodeLook(look), fileUrl ?? '');
    });
  }
}

/** As many steps as their handle says, so that they aren't all in one place. */
function walkToday(context: ServerContext, userId: string) {
  const { creatorProfileId, userName } = requireAccount(context, userId);
  const [day] = dailyHistory(creatorProfileId, 1, new Map(), context.now());
  if (!day) return;
  const steps = 2000 + ((userName ?? '').length % 5) * 1700;
  openSyncRows(context).put(
    userId,
    'daily_activities',
    day.dailyActivityId,
    JSON.stringify({ ...day, steps }),
  );
}
