import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { shareOrCopy } from '#/components/toast/shareOrCopy';
import { toast } from '#/components/toast/toast';
import { setExerciseFavorite } from '#/db/exercises/exerciseUserData';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { openLink } from '#/platform/links/links';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useFavoriteCodes } from '../list/useFavoriteCodes';

const FEEDBACK_EMAIL = process.env.EXPO_PUBLIC_FEEDBACK_EMAIL || 'feedback@corvanta.example';

export function useExerciseActions(exercise: ExerciseListItem | null) {
  const { t } = useLocalization();
  const { guard, isBusy: isChanging } = useSubmitGuard();
  const favorites = useFavoriteCodes();
  const code = normalizeCode(exercise?.exerciseCode);
  const name = nameExercise(exercise ?? {}, t);
  const isFavorite = favorites.has(code);

  const toggleFavorite = () =>
    guard(async () => {
      try {
        await setExerciseFavorite(code, !isFavorite);
      } catch (failure) {
        toast.error(t('Your favorites could not be changed'), getErrorMessage(failure));
      }
    });
  const giveFeedback = () =>
    openLink(`mailto:${FEEDBACK_EMAIL}?subject=${encodeURIComponent(`${name} (${code})`)}`).catch(() =>
      toast.info(t('Write to us'), FEEDBACK_EMAIL),
    );
  const share = async () => {
    try {
      await shareOrCopy(t('Link copied'), name, `${SITE_ORIGIN}/e/${encodeURIComponent(code)}`, name);
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('This could not be shared'));
    }
  };
  return { isFavorite, isChanging, toggleFavorite, giveFeedback, share };
}
