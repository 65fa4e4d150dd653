export { KeyboardProvider as KeyboardInsetProvider } from 'react-native-keyboard-controller';
