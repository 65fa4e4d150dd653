import 'react-native-gesture-handler';
import './start';
// The phone may wake the app for background work alone, which must find its tasks as soon as the script has run.
import './startRecords';
