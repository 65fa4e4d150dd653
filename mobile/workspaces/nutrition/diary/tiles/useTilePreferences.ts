import { useMemo, useState } from 'react';
import { toast } from '#/components/toast/toast';
import { useLocalActiveDietaryProfileState } from '#/features/food/diary/useLocalNutrition';
import { useNutritionIdentity } from '#/features/food/diary/useNutritionIdentity';
import { useNutritionRestoreStatus } from '#/features/food/diary/useNutritionRestoreStatus';
import { saveDietaryProfile } from '#/features/food/dietary-profile/saveDietaryProfile';
import { useLocalization } from '#/lib/localization/useLocalization';
import { createTurns } from '#/lib/turns/createTurns';
import { buildProfilePrefsPayload, normalizePrefs, type TilePreferences } from './tilePreferences';

const inTurn = createTurns();

/** Which nutrients the person wants to see. A change shows at once, and goes back when the server can't be reached. */
export function useTilePreferences() {
  const { t } = useLocalization();
  const { creatorProfileId, userId } = useNutritionIdentity();
  const { profile, ready } = useLocalActiveDietaryProfileState(userId ?? '');
  const restoreStatus = useNutritionRestoreStatus();
  const stored = useMemo(() => normalizePrefs(profile?.macroDisplay), [profile]);
  const [pending, setPending] = useState<TilePreferences | null>(null);

  const save = async (prefs: TilePreferences) => {
    // A person whose profile is still on its way has allergies in it, which a new one would replace.
    if (!profile && !(ready && restoreStatus === 'ready')) {
      toast.info(t('Your diary is still loading'), t('You can change this in a moment.'));
      return;
    }
    setPending(prefs);
    try {
      await inTurn(() => saveDietaryProfile(creatorProfileId, buildProfilePrefsPayload(profile, prefs)));
    } catch {
      toast.error(t('Not saved'), t('This needs a connection. Please try again.'));
    }
    setPending((latest) => (latest === prefs ? null : latest));
  };
  return { prefs: pending ?? stored, save: (prefs: TilePreferences) => void save(prefs) };
}
