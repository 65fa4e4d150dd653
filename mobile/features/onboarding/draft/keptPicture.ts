import { NetworkError } from '@corvanta/shared/src/api/client';
import { useEffect, useState } from 'react';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { createMediaAssetFixedMobile } from '#/lib/media/createMediaAssetFixedMobile';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import { revuruAvatarUrl } from '#/lib/media/revuruAvatar';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import type { LocalFile } from '#/platform/files/localFile';
import { readBytes } from '#/platform/files/readFile';
import type { PickedImage } from '#/platform/images/pickedImage';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** The picture waits for an account that can have it, and its own address may be gone after a restart. */
const openFolder = () => openDeviceFolder('new-person-picture', { isLasting: true });

/** Keeps a chosen picture and returns the name under which it is found again. */
export async function keepPicture(image: PickedImage): Promise<string> {
  const { uri } = await downscaleImageForUpload(image);
  const name = `${createUuidV4()}.jpg`;
  const folder = await openFolder();
  await folder.write(name, await readBytes(uri));
  return name;
}

const findPicture = async (name: string) => (await openFolder()).find(name);

/** Where a kept picture can be shown from; null until it is found. */
export function useKeptPicture(name: string | null): string | null {
  const [found, setFound] = useState<{ name: string; uri: string | null } | null>(null);
  useEffect(() => {
    if (name === null) return;
    let isWanted = true;
    findPicture(name).then(
      (uri) => isWanted && setFound({ name, uri }),
      () => {},
    );
    return () => {
      isWanted = false;
    };
  }, [name]);
  return name !== null && found?.name === name ? found.uri : null;
}

/** Sends a kept picture. Resolves to its id at the server, or null when the file is gone. */
export async function sendPicture(name: string): Promise<string | null> {
  const uri = await findPicture(name);
  return uri && upload({ uri, name, type: 'image/jpeg' }, 'profile-photos');
}

/** Fetches the face that is drawn from a seed, and sends it like a picture. */
export async function sendFace(seed: string): Promise<string | null> {
  const name = `${createUuidV4()}.png`;
  const folder = await openFolder();
  const uri = await folder.download({ url: revuruAvatarUrl(seed), name }).catch((cause: unknown) => {
    throw new NetworkError('The face could not be fetched.', cause);
  });
  return upload({ uri, name, type: 'image/png' }, 'revuru-avatars');
}

async function upload(file: LocalFile, uploadDirectory: string): Promise<string | null> {
  const { data } = await createMediaAssetFixedMobile({ file, mediaType: 'IMAGE', uploadDirectory });
  return data.data.mediaAssetId ?? null;
}

/** It costs only room when this fails. */
export const dropPictures = () =>
  openFolder()
    .then((folder) => folder.clear())
    .catch(reportUnexpected);
