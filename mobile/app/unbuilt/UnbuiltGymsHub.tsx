import { phrase } from '@corvanta/shared/src/localization/phrase';
import { UnbuiltScreen } from './UnbuiltScreen';

export const UnbuiltGymsHub = () => (
  <UnbuiltScreen
    title={phrase('Gyms')}
    icon="barbell-outline"
    line={phrase('Your gym, its classes and your membership.')}
  />
);
