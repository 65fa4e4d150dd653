import { StyleSheet, View } from 'react-native';
import { VoiceDemoDefaultMic } from '../stage/VoiceDemoDefaultMic';
import { useIsVoiceActive } from '../stage/useVoiceDemo';
import { SEAT_SIZE } from './islandGeometry';

/** The microphone, until it has become the island. Its place in the header stays free. */
export const IslandSeat = () => (useIsVoiceActive() ? <View style={styles.free} /> : <VoiceDemoDefaultMic />);

const styles = StyleSheet.create({ free: { width: SEAT_SIZE, height: SEAT_SIZE } });
