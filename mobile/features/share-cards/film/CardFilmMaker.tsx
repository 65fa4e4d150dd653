import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilmMaker } from '#/components/film/FilmMaker';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { readBase64 } from '#/platform/files/readFile';
import { compressVideo } from '#/platform/video/compressVideo';
import { CARD_FILM_PAGE, type CardFilmPlan, planCardFilm } from './cardFilmPage';
import { type ExportTask, exportTask, VideoExportUnsupported } from './videoExport';

/** How much of the work it is to make the clip small enough for the page. */
const COMPRESSING = 0.2;

/** Does the work of `startVaviVideoExport`, unseen. */
export function CardFilmMaker() {
  const task = useExternalStore(exportTask);
  return task && <Maker key={task.request.belowUri} task={task} />;
}

function Maker({ task }: { task: ExportTask }) {
  const { request, onProgress, onMade, onFailed } = task;
  const [plan, setPlan] = useState<CardFilmPlan | null>(null);
  useEffect(() => {
    let isWanted = true;
    const prepare = async () => {
      const clip = await compressVideo(request.clipUri, (share) => onProgress(share * COMPRESSING));
      const files = await Promise.all([clip, request.belowUri, request.aboveUri].map(readBase64));
      if (isWanted) setPlan(planCardFilm(request, files as [string, string, string]));
    };
    prepare().catch(onFailed);
    return () => {
      isWanted = false;
    };
  }, [onFailed, onProgress, request]);
  if (!plan) return null;
  return (
    <View aria-hidden style={styles.page}>
      <FilmMaker
        page={CARD_FILM_PAGE}
        plan={plan}
        onProgress={(share) => onProgress(COMPRESSING + share * (1 - COMPRESSING))}
        onMade={(film) => void request.keep(film).then(onMade, onFailed)}
        onFailed={(message, isUnsupported) =>
          onFailed(
            isUnsupported ? new VideoExportUnsupported() : new Error(message || 'The film page failed.'),
          )
        }
      />
    </View>
  );
}

// A page without a size or behind others may be put to sleep.
const styles = StyleSheet.create({ page: { position: 'absolute', width: 1, height: 1, opacity: 0.01 } });
