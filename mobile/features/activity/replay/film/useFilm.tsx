import InterRegular from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf';
import InterBold from '@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf';
import { toFileBase } from '@corvanta/shared/src/activity/geo/gpxFileName';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { FilmMaker } from '#/components/film/FilmMaker';
import { toast } from '#/components/toast/toast';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { readShippedBase64 } from '#/platform/files/readShippedFile';
import { readMapCredit } from '#/platform/map/readMapCredit';
import { isServedMap } from '#/platform/map/servedStyle';
import { shareFile } from '#/platform/share/share';
import pickle from '../riders/pickle.webp';
import soundtrack from '../stage/soundtrack.mp3';
import { type FilmPlan, type FilmWish, planFilm, toGround } from './filmPlan';
import { REPLAY_PAGE } from './filmPage';

type Export =
  | { state: 'idle' }
  /** What the film needs is read. */
  | { state: 'preparing' }
  | { state: 'making'; plan: FilmPlan; progress: number }
  | { state: 'saving' };

const IDLE: Export = { state: 'idle' };

/** Saves a replay as a video, one at a time. `film` has to be drawn somewhere. */
export function useFilm() {
  const { t } = useLocalization();
  const { showAlert, alertProps } = useAlertDialog();
  const [running, setRunning] = useState<Export>(IDLE);

  const handleExportError = (message: string | undefined, isUnsupported: boolean) => {
    setRunning(IDLE);
    haptics.error();
    showAlert(
      isUnsupported
        ? {
            title: t('Video export not supported'),
            description: t(
              'Saving replays as video needs a newer system WebView. Try again after a system update.',
            ),
          }
        : { title: t('Could not create video'), description: message || t('Please try again.') },
    );
  };

  const make = async (wish: FilmWish) => {
    setRunning({ state: 'preparing' });
    try {
      const plan = await withMap(planFilm(wish, await readFiles()));
      setRunning((current) =>
        current.state === 'preparing' ? { state: 'making', plan, progress: 0 } : current,
      );
    } catch {
      handleExportError(undefined, false);
    }
  };

  const save = async (film: Uint8Array<ArrayBuffer>, title: string) => {
    setRunning({ state: 'saving' });
    try {
      const name = `${toFileBase(title, 'replay')}.mp4`;
      const uri = await (await openDeviceFolder('replays')).write(name, film);
      const shared = await shareFile({ uri, name, type: 'video/mp4' }, t('Save video'));
      if (shared === 'download') toast.success(t('Saved to your downloads'));
      haptics.success();
      setRunning(IDLE);
    } catch {
      handleExportError(undefined, false);
    }
  };

  return {
    /** From 0 to 1, or null while no video is made. */
    progress:
      running.state === 'idle'
        ? null
        : running.state === 'making'
          ? running.progress
          : Number(running.state === 'saving'),
    make,
    cancel: () => setRunning(IDLE),
    film: (
      <>
        {running.state === 'making' && (
          <View aria-hidden style={styles.page}>
            <FilmMaker
              page={REPLAY_PAGE}
              plan={running.plan}
              onProgress={(progress) =>
                setRunning((current) => (current.state === 'making' ? { ...current, progress } : current))
              }
              onMade={(film) => void save(film, running.plan.texts.title)}
              onFailed={handleExportError}
            />
          </View>
        )}
        <AlertDialog {...alertProps} />
      </>
    ),
  };
}

/** Shows the same streets as the screen does. Without a connection the ground stays plain. */
async function withMap(plan: FilmPlan): Promise<FilmPlan> {
  if (!isServedMap) return plan;
  const { wish, place } = toGround(plan);
  try {
    const { takeMapPicture } = await import('#/platform/map/takeMapPicture');
    const [picture, credit] = await Promise.all([takeMapPicture(wish), readMapCredit()]);
    return { ...plan, map: { picture, credit, ...place } };
  } catch {
    return plan;
  }
}

async function readFiles() {
  const [sound, picture, regular, bold] = await Promise.all(
    [soundtrack, pickle, InterRegular, InterBold].map((file) => readShippedBase64(file as number)),
  );
  return {
    sound: sound ?? '',
    pickle: picture ?? '',
    fonts: [
      { weight: '400', data: regular ?? '' },
      { weight: '700', data: bold ?? '' },
    ],
  };
}

// A page without a size or behind others may be put to sleep.
const styles = StyleSheet.create({ page: { position: 'absolute', width: 1, height: 1, opacity: 0.01 } });
