import type { GymTagCode } from '@corvanta/shared/src/gyms/MemberGym';
import { useRef, useState } from 'react';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { ScannerPage } from '#/components/code-scanner/ScannerPage';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ReadCode } from '#/platform/camera/code';
import { readCodes } from '#/platform/camera/readCodes';
import { pickImages } from '#/platform/images/images';
import { isSameCard } from '../keytags';
import { getKeytags } from '../keytagStore';
import { resolveCapture, TAG_CODE_TYPES } from '../resolveCapture';
import { NameTag } from './NameTag';

interface Capture {
  code: GymTagCode;
  /** Under which the person has this card already. */
  name: string;
}

/** Takes a tag's code over into the app: with the camera, from a photo, or typed. */
export function KeytagScannerScreen() {
  const { t } = useLocalization();
  const [capture, setCapture] = useState<Capture | null>(null);
  // The camera reads several times a second, also before the screen has been drawn anew.
  const isCaptured = useRef(false);
  const [photo, setPhoto] = useState<'idle' | 'reading' | 'nocode'>('idle');
  const [typed, setTyped] = useState('');

  const take = (read: ReadCode): boolean => {
    const code = isCaptured.current ? null : resolveCapture(read);
    if (!code) return false;
    isCaptured.current = true;
    haptics.success();
    setCapture({ code, name: getKeytags().find((tag) => isSameCard(tag, code))?.name ?? '' });
    return true;
  };

  const readPhoto = async () => {
    haptics.selection();
    const [picked] = await pickImages().catch(() => []);
    if (!picked || isCaptured.current) return;
    setPhoto('reading');
    const codes = await readCodes(picked.uri, TAG_CODE_TYPES).catch(() => []);
    setPhoto(codes.some(take) || isCaptured.current ? 'idle' : 'nocode');
  };

  const takeTyped = () => {
    const code = resolveCapture({ text: typed.trim(), type: 'code128' });
    if (!code) return;
    isCaptured.current = true;
    setCapture({ code, name: '' });
  };

  const scanAgain = () => {
    isCaptured.current = false;
    setCapture(null);
  };

  if (capture) return <NameTag {...capture} onScanAgain={scanAgain} />;
  return (
    <ScannerPage
      title={t('Add a tag')}
      onScan={take}
      barcodeTypes={TAG_CODE_TYPES}
      hint={t('Point at the code on your tag')}
      permissionText={t('With the camera your phone learns the code of your tag.')}
      input={
        <FormInput
          value={typed}
          onChangeText={setTyped}
          placeholder={t('Or type its number')}
          accessibilityLabel={t('Number on the tag')}
          autoCapitalize="characters"
          autoCorrect={false}
          onSubmitEditing={takeTyped}
        />
      }
      button={
        <Button
          title={t('Continue')}
          disabled={!resolveCapture({ text: typed.trim(), type: 'code128' })}
          onPress={takeTyped}
        />
      }
    >
      {photo === 'nocode' && (
        <LiveRegion>
          <Text color="textSecondary">
            {t('No code was found in this photo. Take one straight from above, or type the number.')}
          </Text>
        </LiveRegion>
      )}
      <Button
        variant="secondary"
        icon="image-outline"
        title={t('Read it from a photo')}
        loading={photo === 'reading'}
        onPress={readPhoto}
      />
    </ScannerPage>
  );
}
