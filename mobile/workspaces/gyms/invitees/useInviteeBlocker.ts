import { useLocalization } from '#/lib/localization/useLocalization';

/** Text that is left in the field was never added, so nobody would be invited by it. */
export function useInviteeBlocker(query: string): string | null {
  const { t } = useLocalization();
  const text = query.trim();
  return text ? t('Add “{text}” first, or clear the field.', { text }) : null;
}
