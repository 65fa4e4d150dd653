import { REVURU_FRAME, revuruBox } from '@corvanta/shared/src/games/pets/geometry';
import { StyleSheet, View } from 'react-native';
import { OwnPet } from './OwnPet';

const SIDE = 36;
const HEIGHT = 30;

/** The person's own pet in the place of an icon. */
export const OwnPetMark = () => (
  <View style={styles.mark}>
    <OwnPet height={HEIGHT} />
  </View>
);

const styles = StyleSheet.create({
  mark: {
    width: SIDE,
    height: SIDE,
    justifyContent: 'flex-end',
    // A companion has no room here.
    overflow: 'hidden',
    // Pets stand with their leading foot in the middle.
    paddingLeft: (REVURU_FRAME.leadFoot - REVURU_FRAME.middle) * revuruBox(HEIGHT).width,
  },
});
