import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import type { BodySide } from '@corvanta/shared/src/body/muscles/bodyFrame';
import type {
  GeneratedBodyImage,
  SavedBodyMap,
  SavedBodyViews,
} from '@corvanta/shared/src/body/muscles/BodyPicture';
import type { ServerContext } from '../context.ts';
import { openMediaAssets } from '../uploads/mediaAssets.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

export const bodyViewsSchema = `
  CREATE TABLE IF NOT EXISTS body_views (
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    view TEXT NOT NULL,
    picture TEXT NOT NULL,
    data_json TEXT NOT NULL,
    hide_head INTEGER NOT NULL,
    PRIMARY KEY (user_id, view)
  ) STRICT;
  CREATE TABLE IF NOT EXISTS body_choices (
    user_id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
    made_at INTEGER NOT NULL,
    choices TEXT NOT NULL
  ) STRICT;`;

interface Choice {
  id: string;
  uri: string;
}
type Choices = Partial<Record<BodySide, Choice[]>>;

/** The pictures that people's body maps show. */
export const openBodyViews = oncePerServer((context: ServerContext) => {
  const { database, now } = context;
  const assets = openMediaAssets(context);
  const select = database.prepare('SELECT * FROM body_views WHERE user_id = ?');
  const write = database.prepare('INSERT OR REPLACE INTO body_views VALUES (?, ?, ?, ?, ?)');
  const forget = database.prepare('DELETE FROM body_views WHERE user_id = ?');
  const selectChoices = database.prepare('SELECT * FROM body_choices WHERE user_id = ?');
  const writeChoices = database.prepare('INSERT OR REPLACE INTO body_choices VALUES (?, ?, ?)');
  const forgetChoices = database.prepare('DELETE FROM body_choices WHERE user_id = ?');

  const keepPicture = (userId: string, bytes: Uint8Array): MediaAsset =>
    assets.keep(userId, { mediaType: 'IMAGE', fileName: 'body.png', fileFormat: 'image/png' }, bytes);
  const pictureOf = (row: Record<string, unknown>) => JSON.parse(String(row.picture)) as MediaAsset;
  const choicesOf = (userId: string): Choices =>
    JSON.parse(String(selectChoices.get(userId)?.choices ?? '{}')) as Choices;
  const remove = (userId: string, ids: readonly (string | undefined)[]) => {
    for (const id of ids) if (id) assets.remove(userId, id);
  };

  return {
    keepPicture,

    read: (userId: string): SavedBodyViews =>
      Object.fromEntries(
        select.all(userId).map((row) => [
          row.view,
          {
            imageUrl: pictureOf(row).fileUrl ?? '',
            dataJson: String(row.data_json),
            hideHead: row.hide_head === 1,
          },
        ]),
      ),

    save(
      userId: string,
      view: BodySide,
      bytes: Uint8Array,
      { dataJson, hideHead }: { dataJson: string; hideHead: boolean },
    ) {
      const before = select.all(userId).filter((row) => row.view === view);
      write.run(userId, view, JSON.stringify(keepPicture(userId, bytes)), dataJson, hideHead ? 1 : 0);
      remove(
        userId,
        before.map((row) => pictureOf(row).mediaAssetId),
      );
    },

    readChoices(
      userId: string,
    ): Pick<SavedBodyMap, 'generatedChoicesAt' | 'generatedChoicesJson'> | undefined {
      const row = selectChoices.get(userId);
      return (
        row && {
          generatedChoicesAt: new Date(Number(row.made_at)).toISOString(),
          generatedChoicesJson: String(row.choices),
        }
      );
    },

    /** A new set for one side. The pictures of the last one go. */
    keepChoices(userId: string, view: BodySide, made: readonly GeneratedBodyImage[]) {
      const choices = choicesOf(userId);
      const next = made.flatMap(({ image }) =>
        image?.mediaAssetId && image.fileUrl ? [{ id: image.mediaAssetId, uri: image.fileUrl }] : [],
      );
      writeChoices.run(userId, now(), JSON.stringify({ ...choices, [view]: next }));
      remove(userId, choices[view]?.map(({ id }) => id) ?? []);
    },

    /** Everything, pictures included. */
    clear(userId: string) {
      remove(
        userId,
        select.all(userId).map((row) => pictureOf(row).mediaAssetId),
      );
      remove(
        userId,
        Object.values(choicesOf(userId)).flatMap((choices) => choices.map(({ id }) => id)),
      );
      forget.run(userId);
      forgetChoices.run(userId);
    },
  };
});
