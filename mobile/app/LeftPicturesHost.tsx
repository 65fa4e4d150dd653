import { useEffect } from 'react';
import { toast } from '#/components/toast/toast';
import { getT } from '#/lib/localization/chosenLanguage';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { findLeftPictures } from '#/platform/images/images';
import { saveToPhotoLibrary } from '#/platform/images/photoLibrary';

/** A phone with little memory may end the app behind the camera, and the form that the photo was for is gone. */
export function LeftPicturesHost() {
  useEffect(() => void keepLeftPictures().catch(reportUnexpected), []);
  return null;
}

async function keepLeftPictures() {
  for (const { uri, fileName, mimeType } of await findLeftPictures()) {
    const isSaved = await saveToPhotoLibrary({ uri, name: fileName ?? '', type: mimeType ?? '' });
    const t = getT();
    if (isSaved)
      toast.info(t('Saved to your photos'), t('Your phone closed the app while you used the camera.'));
  }
}
