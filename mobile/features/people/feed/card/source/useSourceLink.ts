import type { AlertInfo } from '#/components/dialog/useAlertDialog';
import { useLocalization } from '#/lib/localization/useLocalization';
import { openLink } from '#/platform/links/links';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const WEB_ADDRESS = /^https?:\/\/[^\s/?#]+([/?#]\S*)?$/i;

/** The page that a workout was made from, if its address is one of the web. */
export function useSourceLink(url: string | null | undefined, showAlert: (alert: AlertInfo) => void) {
  const { t } = useLocalization();
  const sourceUrl = url?.trim() ?? '';
  if (!WEB_ADDRESS.test(sourceUrl)) return null;
  const displayUrl = sourceUrl.replace(/^https?:\/\//i, '').replace(/^www\./i, '');
  return {
    displayUrl,
    host: displayUrl.split(/[/?#]/)[0] ?? '',
    label: t('Original source: {address}', { address: sourceUrl }),
    openSource: () =>
      openLink(sourceUrl).catch((failure: unknown) => {
        reportUnexpected(failure);
        showAlert({ title: t('Could not open link'), description: t('Please try again.') });
      }),
  };
}
