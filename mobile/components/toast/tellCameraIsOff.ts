import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { toast } from './toast';

export const tellCameraIsOff = (t: Translate) =>
  toast.info(t('The camera is off for this app'), t('You can allow it in the settings of your phone.'));
