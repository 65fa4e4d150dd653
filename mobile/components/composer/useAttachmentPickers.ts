import { inferContentTypeFromUri } from '@corvanta/shared/src/media/inferContentType';
import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickDocuments } from '#/platform/files/documents';
import { pickImages, takePhoto } from '#/platform/images/images';
import { CameraRefused, type PickedImage } from '#/platform/images/pickedImage';
import { tellCameraIsOff } from '../toast/tellCameraIsOff';
import type { Attachment } from './Attachment';

const LARGEST_DOCUMENT_BYTES = 10_485_760;

/** Ways to add photos and documents of a plan, as many as there is room for. */
export function useAttachmentPickers(room: number, onAdd: (attachments: Attachment[]) => void) {
  const { t } = useLocalization();
  const add = (pick: () => Promise<Attachment[]>) => async () => {
    try {
      onAdd((await pick()).slice(0, room));
    } catch (failure) {
      if (failure instanceof CameraRefused) {
        tellCameraIsOff(t);
      } else {
        toast.error(t('The file could not be opened'));
      }
    }
  };
  const toPhoto = ({ uri, width, height, mimeType, fileName }: PickedImage): Attachment => ({
    uri,
    name: fileName || t('Photo'),
    type: mimeType || inferContentTypeFromUri(uri, fileName),
    isDocument: false,
    width,
    height,
  });
  return {
    fromCamera: add(async () => {
      const photo = await takePhoto();
      return photo ? [toPhoto(photo)] : [];
    }),
    fromLibrary: add(async () => (await pickImages({ limit: room })).map(toPhoto)),
    fromFiles: add(async () => {
      const documents = await pickDocuments({
        types: ['application/pdf', 'image/*', 'text/plain'],
        several: true,
      });
      const readable = documents.filter(({ bytes }) => (bytes ?? 0) <= LARGEST_DOCUMENT_BYTES);
      if (readable.length < documents.length) {
        toast.info(t('File Too Large'), t('Please select a file smaller than 10MB.'));
      }
      return readable.map(({ uri, name, type }) => ({
        uri,
        name,
        type,
        isDocument: !type.startsWith('image/'),
      }));
    }),
  };
}
