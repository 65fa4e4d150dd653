import 'react-native-gesture-handler';
import './start';
// The phone may wake the app for background work alone, which must find its tasks as soon as the script has run.
import './startRecords';
// Notes the time zone in which the script has begun, also when no screen is drawn yet.
import '#/platform/restart/timeZone';
