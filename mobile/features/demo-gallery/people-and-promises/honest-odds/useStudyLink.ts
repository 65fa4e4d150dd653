import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { openLink } from '#/platform/links/links';

/** Opens a study in the browser. `alertProps` are for the dialog that says when that fails. */
export function useStudyLink() {
  const { alertProps, showAlert } = useAlertDialog();
  const openStudy = (url: string) =>
    void openLink(url).catch(() =>
      showAlert({ title: 'Could not open the study', description: 'Please try again.' }),
    );
  return { alertProps, openStudy };
}
