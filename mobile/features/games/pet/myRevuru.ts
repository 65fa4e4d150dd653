import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { getUserId } from '#/lib/session/sessionState';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import { openDeviceFolder } from '#/platform/files/deviceFolder';

interface KeptRevuru {
  /** The look that the picture shows. Null for a pet that nobody has changed yet. */
  code: string | null;
  /** The picture's name in the folder. */
  file: string | null;
}

const NONE: KeptRevuru = { code: null, file: null };
const textOf = (value: unknown) => (typeof value === 'string' ? value : null);

/** The person's own pet as it was saved last, which walks without signal, too. */
export const myRevuru = createPersonalStore(
  NONE,
  personalJson('cv-revuru', (stored): KeptRevuru => {
    const { code, file } = isRecord(stored) ? stored : {};
    return { code: textOf(code), file: textOf(file) };
  }),
);

const openFolder = () => openDeviceFolder('revuru', { isLasting: true });

export const currentOwner = () => getUserId() ?? null;

/** Keeps a picture of the pet on the device, unless somebody else has signed in meanwhile. */
export async function keepMyRevuru(owner: string, code: string, png: Uint8Array<ArrayBuffer>) {
  await myRevuru.whenRead();
  const folder = await openFolder();
  const file = `${createUuidV4()}.png`;
  await folder.write(file, png);
  if (currentOwner() !== owner) return folder.remove(file);
  const before = myRevuru.getSnapshot().file;
  await myRevuru.update(() => ({ code, file }));
  return before ? folder.remove(before) : undefined;
}

/** Where the picture lies. Undefined until that is known, null for the pet that everybody begins with. */
export const myRevuruPicture = createExternalStore<string | null | undefined>({ initialValue: undefined });

async function findPicture() {
  await myRevuru.whenRead();
  const { file } = myRevuru.getSnapshot();
  const address = file ? (await openFolder()).find(file) : null;
  if (file === myRevuru.getSnapshot().file) myRevuruPicture.set(address);
}

/** Follows the kept picture from now on. */
export function followMyRevuru(): () => void {
  const find = () => void findPicture().catch(() => myRevuruPicture.set(null));
  find();
  return myRevuru.subscribe(find);
}
