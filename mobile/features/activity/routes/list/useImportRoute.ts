import { importRouteGpx } from '@corvanta/shared/src/api/client/importRouteGpx.generated';
import { MOST_GPX_BYTES } from '@corvanta/shared/src/activity/geo/gpxTrack';
import { useState } from 'react';
import { toast } from '#/components/toast/toast';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { createTries } from '#/lib/client/createTries';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickDocuments } from '#/platform/files/documents';
import { readText } from '#/platform/files/readFile';

const TYPES = ['application/gpx+xml', 'application/xml', 'text/xml', '*/*'];

/** Brings a GPX file as a private route. */
export function useImportRoute(onImported: (routeId: string | undefined) => void) {
  const { t } = useLocalization();
  const { guard, isBusy: isImporting } = useSubmitGuard();
  const [tries] = useState(createTries);
  const importRoute = () =>
    guard(async () => {
      try {
        const [file] = await pickDocuments({ types: TYPES });
        if (!file) return;
        // Reading a film that was picked by mistake would stop the app.
        if ((file.bytes ?? 0) > MOST_GPX_BYTES) {
          toast.error(t('This file is too large. A GPX file may have 5 MB.'));
          return;
        }
        const name = file.name.replace(/\.gpx$/i, '');
        const route = { gpx: await readText(file.uri), ...(name && { name }), isPublic: false };
        // Another file is another route, also after a lost answer.
        const { data } = await tries.run((once) => importRouteGpx(route, { once }), route);
        onImported(data?.routeId);
      } catch (failure) {
        toast.error(getErrorMessage(failure, t('Could not import this GPX file.')));
      }
    });
  return { importRoute, isImporting };
}
