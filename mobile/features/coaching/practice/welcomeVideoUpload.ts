import { updateCoachSettings } from '@corvanta/shared/src/api/client/updateCoachSettings.generated';
import type { CoachSettings } from '@corvanta/shared/src/coaching/practice/CoachSettings';
import { welcomeVideoProblem } from '@corvanta/shared/src/coaching/practice/welcomeVideo';
import { getT } from '#/lib/localization/chosenLanguage';
import { createMediaAssetFixedMobile } from '#/lib/media/createMediaAssetFixedMobile';
import { getUserId } from '#/lib/session/sessionState';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { readSize } from '#/platform/files/readFile';
import type { PickedMedia } from '#/platform/images/pickedImage';
import { compressVideo } from '#/platform/video/compressVideo';
import { coachingHeaders } from '../data/coachingAccount';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';

type Upload =
  | { at: 'idle' }
  | { at: 'compressing' | 'uploading'; progress: number }
  /** With the file, when it is on the server already. */
  | { at: 'failed'; message: string; uploaded?: UploadedVideo };

interface UploadedVideo {
  welcomeVideoId: string;
  /** Width by height. */
  welcomeVideoRatio: number | null;
}

interface OwnUpload {
  accountId: string | null;
  upload: Upload;
}

const UPLOAD_DIRECTORY = 'coach-welcome-source';

/** The welcome video that is on its way. It goes on while the coach is elsewhere in the app. */
export const welcomeVideoUpload = createExternalStore<OwnUpload>({
  initialValue: { accountId: null, upload: { at: 'idle' } },
});

export const clearWelcomeVideoUpload = () =>
  welcomeVideoUpload.set({ accountId: null, upload: { at: 'idle' } });

/** Makes a picked film small, sends it and has it greet clients. Resolves with the new settings, or null without them. */
export async function sendWelcomeVideo(
  accountId: string,
  picked: PickedMedia,
): Promise<CoachSettings | null> {
  const t = getT();
  const tell = (upload: Upload) => welcomeVideoUpload.set({ accountId, upload });
  const refuse = (message: string) => {
    tell({ at: 'failed', message });
    return null;
  };
  const { mimeType, durationSeconds } = picked;
  const problem = welcomeVideoProblem({ mimeType, durationSeconds });
  if (problem) return refuse(t(problem));
  try {
    tell({ at: 'compressing', progress: 0 });
    const uri = await compressVideo(picked.uri, (progress) => tell({ at: 'compressing', progress }));
    const isLarge = welcomeVideoProblem({ bytes: await sizeOf(uri, picked) });
    if (isLarge) return refuse(t(isLarge));
    // Somebody else may have signed in meanwhile.
    if (String(getUserId()) !== accountId) {
      clearWelcomeVideoUpload();
      return null;
    }
    tell({ at: 'uploading', progress: 0 });
    const isSame = uri === picked.uri;
    const type = (isSame && mimeType) || 'video/mp4';
    const name = (isSame && picked.fileName) || `coach-welcome-${Date.now()}.${type.split('/')[1] ?? 'mp4'}`;
    const { data } = await createMediaAssetFixedMobile({
      file: { uri, name, type },
      mediaType: 'VIDEO',
      uploadDirectory: UPLOAD_DIRECTORY,
      enforceMediaLimits: true,
      onProgress: (progress) => tell({ at: 'uploading', progress }),
    });
    const { mediaAssetId } = data.data;
    if (!mediaAssetId) return refuse(t('The upload did not finish.'));
    const { width, height } = picked;
    const welcomeVideoRatio = width > 0 && height > 0 ? width / height : null;
    return await greetWithUploaded(accountId, { welcomeVideoId: mediaAssetId, welcomeVideoRatio });
  } catch (failure) {
    return refuse(coachingErrorMessage(failure, t('Couldn’t upload that video. Try again.')));
  }
}

/** What is on the server needn't be sent again when only the last step fails. */
export async function greetWithUploaded(
  accountId: string,
  uploaded: UploadedVideo,
): Promise<CoachSettings | null> {
  try {
    const { data } = await updateCoachSettings(uploaded, coachingHeaders(accountId));
    clearWelcomeVideoUpload();
    return data;
  } catch (failure) {
    const message = coachingErrorMessage(failure, getT()('Couldn’t upload that video. Try again.'));
    welcomeVideoUpload.set({ accountId, upload: { at: 'failed', message, uploaded } });
    return null;
  }
}

const sizeOf = async (uri: string, { bytes }: PickedMedia) => (await readSize(uri).catch(() => 0)) || bytes;
