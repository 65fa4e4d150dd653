import type { ApiFailure } from '@corvanta/shared/src/api/client';
import { refusalCode } from '@corvanta/shared/src/coaching/coachingAssignments';
import { BRAND_COLORS } from '@corvanta/shared/src/gyms/brandColours.table';
import { type CreateOrgDraft, createBlocker, draftSlug } from '@corvanta/shared/src/gyms/createOrgDraft';
import { cleanMonogram } from '@corvanta/shared/src/gyms/orgFields';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDraft } from '#/components/draft/useDraft';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLeaveSheet } from '#/components/sheet/sheetContexts';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { monogramOf } from '#/features/gyms/marks/monogramOf';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { AddressField } from '../form/AddressField';
import { BrandColourField } from '../form/BrandColourField';
import { BrandPreview } from '../form/BrandPreview';
import { SheetForm } from '../form/SheetForm';
import { gymPageAddress } from '../form/gymPageAddress';
import { Hint } from '../form/Hint';
import { LogoField } from '../form/LogoField';
import { NicheField } from '../form/NicheField';
import { useGymSlugCheck } from '../form/useGymSlugCheck';
import { useCreateGym } from './useCreateGym';

const EMPTY: CreateOrgDraft & { logo: string } = {
  name: '',
  shortName: '',
  slug: '',
  niche: 'STRENGTH',
  city: '',
  region: '',
  brandAccent: BRAND_COLORS[0],
  monogram: '',
  floorCapacity: '',
  logo: '',
};

interface CreateGymSheetProps {
  visible: boolean;
  onClose: () => void;
  onCreated: (orgId: string) => void;
}

/** Opens a gym. What was typed stays when the sheet is closed by mistake. */
export function CreateGymSheet({ visible, onClose, onCreated }: CreateGymSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Create your gym')}
      showCloseButton
      keyboardAvoiding
      maxHeight={0.94}
    >
      <CreateGymForm onCreated={onCreated} />
    </BottomSheet>
  );
}

function CreateGymForm({ onCreated }: Pick<CreateGymSheetProps, 'onCreated'>) {
  const { t } = useLocalization();
  const leave = useLeaveSheet();
  const create = useCreateGym();
  const { fields, change, forget, draftId } = useDraft('newGym', EMPTY);
  const { logo, ...draft } = fields;
  const { guard, isBusy } = useSubmitGuard(draftId);
  const [error, setError] = useState<string | null>(null);
  const slug = draftSlug(draft);
  const { state, learn } = useGymSlugCheck(slug);
  const blocker = createBlocker(draft, state);
  const name = draft.name.trim();
  // A name in another script leaves the letters to the address.
  const monogram = cleanMonogram(monogramOf(name)) || monogramOf(slug);

  const submit = () =>
    guard(async (once) => {
      setError(null);
      try {
        const { orgId, isWhole } = await create({ ...draft, monogram }, logo, once);
        haptics.success();
        forget();
        leave();
        onCreated(orgId);
        if (isWhole) toast.success(t('{gym} is open', { gym: name }));
        else {
          toast.info(
            t('{gym} is open', { gym: name }),
            t('Its logo and capacity could not be saved. Add them in the settings.'),
          );
        }
      } catch (failure) {
        haptics.error();
        const reason = coachingErrorMessage(failure, t('Couldn’t create your gym. Try again.'));
        if (refusalCode(failure as ApiFailure) === 'slug_taken') {
          learn({ status: 'taken', slug, reason: { source: reason } });
        } else setError(reason);
      }
    });

  return (
    <SheetForm
      style={styles.form}
      foot={
        <>
          {(error ?? (name && blocker)) && <Hint tone="danger">{error ?? (blocker ? t(blocker) : '')}</Hint>}
          <Button
            size="lg"
            title={t('Open my gym')}
            disabled={blocker !== undefined}
            loading={isBusy}
            onPress={submit}
          />
        </>
      }
    >
      <BrandPreview
        name={draft.name}
        line={slug ? gymPageAddress(slug) : t('Your page, your colors')}
        accent={draft.brandAccent}
        monogram={monogram}
        logo={logo}
      />
      <FormInput
        label={t('Name')}
        value={draft.name}
        onChangeText={(text) => change({ name: text })}
        maxLength={80}
      />
      <AddressField
        value={draft.slug}
        onChange={(text) => change({ slug: text })}
        name={draft.name}
        state={state}
      />
      <NicheField value={draft.niche} onChange={(niche) => change({ niche })} />
      <BrandColourField value={draft.brandAccent} onChange={(brandAccent) => change({ brandAccent })} />
      <LogoField
        logo={logo}
        onChange={(picture) => change({ logo: picture })}
        accent={draft.brandAccent}
        monogram={monogram}
      />
      <View style={styles.pair}>
        <View style={styles.half}>
          <FormInput label={t('City')} value={draft.city} onChangeText={(city) => change({ city })} />
        </View>
        <View style={styles.half}>
          <FormInput
            label={t('State or region')}
            value={draft.region}
            onChangeText={(region) => change({ region })}
          />
        </View>
      </View>
      <FormInput
        label={t('How many people fit in')}
        placeholder={t('Optional')}
        value={draft.floorCapacity}
        onChangeText={(floorCapacity) => change({ floorCapacity })}
        inputMode="numeric"
        maxLength={7}
      />
    </SheetForm>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.xl, paddingTop: 0 },
  pair: { flexDirection: 'row', gap: spacing.md },
  half: { flex: 1 },
});
