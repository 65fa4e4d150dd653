import { CorvantaTourProvider } from '#/features/tours/guided-tours/CorvantaTourProvider';
import { revuruMakerTour } from '#/features/tours/guided-tours/tourRegistry';
import { RevuruMaker } from './maker/RevuruMaker';

/** Where people dress the pet that walks along with them. */
export const RevuruMakerScreen = () => (
  <CorvantaTourProvider tour={revuruMakerTour}>
    <RevuruMaker />
  </CorvantaTourProvider>
);
