import { Alert } from 'react-native';

export interface NativeQuestion {
  title: string;
  message: string;
  confirm: string;
  cancel: string;
}

/** The phone's own question, whose answer takes something away. */
export const askNatively = ({ title, message, confirm, cancel }: NativeQuestion): Promise<boolean> =>
  new Promise((resolve) => {
    Alert.alert(
      title,
      message,
      [
        { text: cancel, style: 'cancel', onPress: () => resolve(false) },
        { text: confirm, style: 'destructive', onPress: () => resolve(true) },
      ],
      { cancelable: true, onDismiss: () => resolve(false) },
    );
  });

/** The phone's own notice with one button. */
export const tellNatively = (title: string, message: string) => Alert.alert(title, message);
