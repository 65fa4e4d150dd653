import { UnbuiltScreen } from './UnbuiltScreen';

export const UnbuiltGymsHub = () => (
  <UnbuiltScreen title="Gyms" icon="barbell-outline" line="Your gym, its classes and your membership." />
);
