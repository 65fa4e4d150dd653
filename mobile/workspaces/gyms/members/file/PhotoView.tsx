import { addOrgMemberPhoto } from '@corvanta/shared/src/api/client/addOrgMemberPhoto.generated';
import type { GymMemberPhotoKindEnum } from '@corvanta/shared/src/api/valueSets/gymMemberPhotoKindEnum.generated';
import { firstNameOf } from '@corvanta/shared/src/text/firstNameOf';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Image } from '#/components/image/Image';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ChipChoice } from '../../data/ChipChoice';
import { ProblemLine } from '../../data/ProblemLine';
import { useGymWrite } from '../../data/useGymWrite';
import { useRefreshOrg } from '../../data/useRefreshOrg';
import type { FileViewProps } from './fileParts';
import { PHOTO_KINDS } from './photoKinds.table';

const KINDS = Object.keys(PHOTO_KINDS) as GymMemberPhotoKindEnum[];

/** A picture that was just taken, before it joins the file. */
export function PhotoView({ org, file, photo, onBack }: FileViewProps & { photo: string }) {
  const { t } = useLocalization();
  const { radii } = useThemeShape();
  const hasDeskPhoto = file.photos.some(({ isPrimaryDeskPhoto }) => isPrimaryDeskPhoto);
  const [kind, setKind] = useState<GymMemberPhotoKindEnum>(hasDeskPhoto ? 'REFERENCE' : 'DESK_ID');
  const [label, setLabel] = useState('');
  const [isForDesk, setForDesk] = useState(!hasDeskPhoto);
  const refresh = useRefreshOrg(org.orgId);
  const { write, isBusy, problem } = useGymWrite();

  const savePhoto = () => {
    const body = {
      kind,
      ...(label.trim() && { label: label.trim() }),
      imageUrl: photo,
      setAsPrimaryDeskPhoto: isForDesk,
    };
    void write(
      (once) => addOrgMemberPhoto(org.orgId, file.memberId, body, { once }),
      t('Couldn’t save the photo. It’s still here, so try again.'),
      async ({ data }) => {
        haptics.success();
        toast.success(
          data.isPrimaryDeskPhoto ? t('Desk ID photo saved') : t('Reference photo saved'),
          t('On {name}’s file at {gym}. Their own profile photo is unchanged.', {
            name: firstNameOf(file.name),
            gym: org.shortName || org.name,
          }),
        );
        await refresh();
        onBack();
      },
    );
  };
  return (
    <>
      <Image source={photo} contentFit="cover" style={[styles.photo, { borderRadius: radii.lg }]} />
      <MenuSection margin="mx-0" marginBottom="mb-0">
        <SettingsSwitchRow
          title={t('Desk ID')}
          description={t('Staff see it when they check {name} in.', { name: firstNameOf(file.name) })}
          value={isForDesk}
          onValueChange={setForDesk}
        />
      </MenuSection>
      <ChipChoice
        label={t('What it shows')}
        options={KINDS.map((value) => ({ value, label: t(PHOTO_KINDS[value]) }))}
        value={kind}
        onChange={setKind}
      />
      <FormInput label={t('Label (optional)')} value={label} onChangeText={setLabel} maxLength={60} />
      <ProblemLine text={problem} />
      <Button size="lg" title={t('Save photo')} loading={isBusy} onPress={savePhoto} />
    </>
  );
}

const styles = StyleSheet.create({ photo: { width: 220, height: 220, alignSelf: 'center' } });
